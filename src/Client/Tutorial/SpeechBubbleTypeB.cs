/// <summary>Somebody says a single line, which a script places where it likes.</summary>
public sealed class SpeechBubbleTypeB : Component
{
    public Label speaker = null!;
    public Sprite nextMark = null!;
    public CustomTypingEffect messageTypingEffect = null!;
    public AnswerArea answer = null!;

    bool isCanNext;

    public IEnumerator<Wait> Speak(string speaker, string message)
    {
        isCanNext = false;
        Node.Active = nextMark.Node.Active = messageTypingEffect.Node.Active = false;
        messageTypingEffect.onFinished.Clear();
        messageTypingEffect.onFinished.Add(() => nextMark.Node.Active = true);
        messageTypingEffect.SetText(message);
        this.speaker.Text = speaker;
        Node.Active = true;
        yield return Wait.Frame;

        messageTypingEffect.Node.Active = true;
        yield return Wait.Until(() => isCanNext);
        Node.Active = false;
    }

    /// <summary>Completes the line while it is being typed, and then ends the speech.</summary>
    public void OnClick()
    {
        if (nextMark.Node.Active)
            isCanNext = true;
        else
            messageTypingEffect.Finish();
    }

    protected override void OnShow() => Listen(answer.Answered, OnClick);
}
