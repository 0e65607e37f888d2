namespace Client;

/// <summary>Shows the key of the control above it while mouse or keyboard was used last.</summary>
public sealed class KeyCap : Component
{
    const float Margin = 8;

    public Sprite cap = null!;
    public Label caption = null!;
    public Sprite mouse = null!;

    /// <summary>For a cap that has no control above it.</summary>
    public BattleAction action;

    /// <summary>For a page that explains the keys: it shows to those who touch, too.</summary>
    public bool isFixed;

    bool isMouseButton;

    protected override void OnShow()
    {
        var shown = action != BattleAction.None ? action : Node.Up<PadControl>()!.action;
        isMouseButton = BattleKeys.Of(shown) is Key.MouseLeft or Key.MouseRight;
        mouse.SpriteName = BattleKeys.Of(shown) == Key.MouseRight ? "Key_MouseRight" : "Key_MouseLeft";
        caption.Text = BattleKeys.Caption(shown);
        cap.Width = MathF.Max(cap.SpriteSize.X, 2 * MathF.Ceiling((caption.TextSize.X / 2) + Margin));
        LateFrame();
    }

    protected override void LateFrame()
    {
        var isShown = isFixed || Input.LastUsed == InputDevice.MouseAndKeys;
        cap.Node.Active = isShown && !isMouseButton;
        mouse.Node.Active = isShown && isMouseButton;
    }
}
