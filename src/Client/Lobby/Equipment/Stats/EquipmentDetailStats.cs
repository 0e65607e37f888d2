/// <summary>All sixteen figures of the hero. They count up when the panel opens, and anew at each change of what is worn.</summary>
public sealed class EquipmentDetailStats : Component
{
    const float CountSeconds = 2.5f;

    public StatElement[] stats = null!;

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    protected override void OnShow()
    {
        if (Hero is not { } hero)
            return;

        Listen(hero.ChangeEquippedEquipment, _ => PlayUITween());
        PlayUITween();
    }

    void PlayUITween()
    {
        Tween.StopAll(Node, below: false);
        Array.ForEach(stats, row => row.Empty());
        Tween.Value(Node, 0, 1, CountSeconds, share => Array.ForEach(stats, row => row.Show(Hero!, share)), Ease.OutQuart);
    }
}
