namespace Client;

/// <summary>Lights a button of the pad while a finger or its key holds it.</summary>
public sealed class HeldLook : Component
{
    PadControl control = null!;
    Sprite light = null!;

    protected override void OnCreate() => (control, light) = (Node.Up<PadControl>()!, Node.Get<Sprite>()!);

    protected override void LateFrame() =>
        light.Enabled = control is PressFireButton { IsHeld: true } or DirectionController { Pressed: true };
}
