/// <summary>Marks the part of the pad that belongs to keyboard and mouse.</summary>
public sealed class KeyboardMouseController : Component;

/// <summary>The crosshair that follows the mouse while a key holds an aim.</summary>
public sealed class AttackPointer : Component
{
    public Node crosshair = null!;

    AimedButton[] aimedButtons = [];

    protected override void OnStart() => aimedButtons = [.. Node.Up<DPad>()!.Node.All<AimedButton>()];

    protected override void LateFrame()
    {
        Node.WorldPosition = new Vector3(Ui.ToUnits(Input.Pointer), 0);
        crosshair.Active = Array.Exists(aimedButtons, static button => button is { Pressed: true, isPressedAxis: true });
    }
}
