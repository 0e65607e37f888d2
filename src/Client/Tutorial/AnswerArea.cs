namespace Client;

/// <summary>Where a tutorial takes the player's answer: by a click, or by a key wherever a click would count.</summary>
public sealed class AnswerArea : Component
{
    Key? heldKey;

    /// <summary>The keys that do the same as a click.</summary>
    public List<Key> Keys { get; } = [Key.Enter];

    public Signal Answered { get; } = new();

    /// <summary>True when a finger or key goes down here, false when it is let go or the window loses the focus.</summary>
    public Signal<bool> Held { get; } = new();

    public Widget Widget => field ??= Node.Ensure<Widget>();

    protected override void OnShow()
    {
        Listen(Widget.Clicked, _ => Answered.Raise());
        Listen(Widget.Pressed, Held.Raise);
    }

    protected override void OnHide() => LetGo();

    // Only a press that begins here counts, so a key that was already down answers nothing.
    protected override void Frame()
    {
        if (heldKey is { } held && !Input.IsHeld(held))
            LetGo();

        if (heldKey != null || !Keys.Exists(Input.IsDown) || Ui.TouchableAt(Widget.Bounds.Center) != Widget)
            return;

        heldKey = Keys.Find(Input.IsDown);
        Held.Raise(true);
        Answered.Raise();
    }

    void LetGo()
    {
        if (heldKey == null)
            return;

        heldKey = null;
        Held.Raise(false);
    }
}
