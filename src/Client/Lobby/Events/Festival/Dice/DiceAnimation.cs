/// <summary>The die, thrown so that it comes to rest on the face that the server has rolled.</summary>
public sealed class DiceAnimation : Component
{
    const float Scatter = 0.35f;
    const float BeforeSparks = 0.1f;
    const float RollSeconds = 1.5f;

    public Node animationGroup = null!;
    public Animator animator = null!;
    public Node dice = null!;
    public Node fx_dice = null!;

    /// <summary>The die stays on its face until the next throw.</summary>
    public IEnumerator<Wait> ThrowDice(int diceNo)
    {
        animationGroup.Active = true;
        animator.Reset();
        animator.Set("Number", diceNo);
        dice.Position = new Vector3(Rand.Range(-Scatter, Scatter), 0, Rand.Range(-Scatter, Scatter));
        yield return Wait.Seconds(BeforeSparks);

        fx_dice.Restart();
        yield return Wait.Seconds(RollSeconds);
        fx_dice.Active = false;
    }

    protected override void OnShow() => animationGroup.Active = fx_dice.Active = false;
}
