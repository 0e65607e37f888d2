namespace Client;

/// <summary>Shows the key of the control above it while mouse or keyboard was used last.</summary>
public sealed class KeyCap : Component
{
    const float Margin = 8;

    public Sprite cap = null!;
    public Label caption = null!;

    /// <summary>For a cap that has no control above it.</summary>
    public BattleAction action;

    /// <summary>For a page that explains the keys: it shows to those who touch, too.</summary>
    public bool isFixed;

    protected override void OnShow()
    {
        caption.Text = BattleKeys.Caption(action != BattleAction.None ? action : Node.Up<PadControl>()!.action);
        cap.Width = MathF.Max(cap.SpriteSize.X, 2 * MathF.Ceiling((caption.TextSize.X / 2) + Margin));
        LateFrame();
    }

    protected override void LateFrame() => cap.Node.Active = isFixed || Input.LastUsed == InputDevice.MouseAndKeys;
}
