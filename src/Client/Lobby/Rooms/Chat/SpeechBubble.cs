/// <summary>Shows the newest line of a room whose chat is folded away, for a moment.</summary>
public sealed class SpeechBubble : Component
{
    const float _duration = 2.5f;
    const float WidestText = 300;

    static readonly Vector2 Padding = new(40, 24);
    static readonly Vector2 EmoticonPadding = new(40, 16);

    public Widget main = null!;
    public Tween alphaTween = null!;
    public Sprite textGroup = null!;
    public Label speech = null!;
    public Sprite emoticonGroup = null!;
    public Table emoticonLine = null!;
    public Label nickname = null!;
    public Sprite emoticon = null!;

    /// <summary>A newer line takes the place of the one that is shown.</summary>
    public void Speak(string speaker, string message)
    {
        // The name is null for plain text, and that alone decides which of the two groups is
        // shown.
        var (emoticonName, text) = ChattingServerManager.Read(message);
        (textGroup.Node.Active, emoticonGroup.Node.Active) = (emoticonName == null, emoticonName != null);
        nickname.Text = $"{speaker} : ";
        if (emoticonName != null)
            emoticon.SpriteName = emoticonName;
        // Has to follow the nickname and the sprite, since the group below is sized from the
        // laid-out line.
        emoticonLine.Reposition();
        emoticonGroup.Size = emoticonLine.Size + EmoticonPadding;

        // The limit and the text are set before TextSize is read, so the background fits the
        // wrapped text.
        speech.MaxWidth = WidestText;
        // Escaping keeps brackets in a name or message from being read as colour markup.
        speech.Text = $"[4A23F4][{Markup.Escape(speaker)}][-] [000000]{Markup.Escape(text)}[-]";
        textGroup.Size = speech.TextSize + Padding;
        Run(Showing(), nameof(Showing));
    }

    public void Hush()
    {
        // Stops a Showing that is still waiting, which would otherwise play the fade later on a
        // bubble already reset.
        StopRoutines();
        textGroup.Node.Active = emoticonGroup.Node.Active = false;
        alphaTween.ToStart();
    }

    protected override void OnShow() => Hush();

    IEnumerator<Wait> Showing()
    {
        alphaTween.PlayForward();
        // The fade-in is added to the wait: with a tween of 0.3 seconds the bubble starts to fade
        // out after 2.8, having been fully visible for 2.5.
        yield return Wait.Seconds(alphaTween.Duration + _duration);
        alphaTween.PlayBackward();
    }
}
