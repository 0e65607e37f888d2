/// <summary>Types a text into the label on its node, letter by letter and each mark-up tag whole, whenever it is shown.</summary>
public sealed class CustomTypingEffect : Component
{
    public float typingDelay = 0.1f;

    string _fullText = "";

    /// <summary>Each is called once, when the text stands complete, and then forgotten.</summary>
    public List<Action> onFinished { get; } = [];

    Label Label => Node.Get<Label>()!;

    /// <summary>Stores the text for the next showing.</summary>
    public void SetText(string text) => _fullText = text;

    public void ResetToBeginning() => Label.Text = "";

    public void Finish()
    {
        StopRoutines();
        Complete();
    }

    protected override void OnShow()
    {
        ResetToBeginning();
        Run(Type(), nameof(Type));
    }

    IEnumerator<Wait> Type()
    {
        var typed = 0;
        do
        {
            yield return Wait.RealSeconds(typingDelay);
            var isTag = typed < _fullText.Length && _fullText[typed] == '[';
            typed = Math.Min(_fullText.Length, Math.Max(typed, isTag ? _fullText.IndexOf(']', typed) : 0) + 1);
            Label.Text = _fullText[..typed];
        }
        while (typed < _fullText.Length);

        Complete();
    }

    void Complete()
    {
        Label.Text = _fullText;
        var waiting = onFinished.ToArray();
        onFinished.Clear();
        foreach (var call in waiting)
            call();
    }
}
