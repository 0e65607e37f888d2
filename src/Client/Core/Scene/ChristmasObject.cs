/// <summary>The lobby's seasonal decoration, hidden until the lobby shows it.</summary>
public sealed class ChristmasObject : Component
{
    public Node main = null!;

    public void SetActiveObejct(bool state) => main.Active = state;

    protected override void OnCreate() => main.Active = false;
}
