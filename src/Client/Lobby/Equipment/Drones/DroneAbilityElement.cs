/// <summary>One ability of a drone.</summary>
public sealed class DroneAbilityElement : Component
{
    public Sprite square = null!;
    public Label text = null!;

    public void Set(string ability, bool isEmphasised)
    {
        text.Text = ability;
        // One assignment colours both the square and the text, so the two match after each call.
        text.Color = square.Color = isEmphasised ? GameConfig.SKYBLUECOLOR : Color.White;
    }
}
