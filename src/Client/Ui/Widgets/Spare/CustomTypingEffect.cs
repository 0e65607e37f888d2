using System.Globalization;

/// <summary>
/// Types a text into the label on its node whenever it is shown: letter by letter, each with its marks, and each tag whole.
/// </summary>
public sealed class CustomTypingEffect : Component
{
    public float typingDelay = 0.1f;

    string _fullText = "";

    /// <summary>Each is called once, when the text stands complete, and then forgotten.</summary>
    public List<Action> onFinished { get; } = [];

    Label Label => Node.Get<Label>()!;

    /// <summary>Stores the text for the next showing. One that is being typed goes on with the new words.</summary>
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

    /// <summary>Where frames are slow, each brings all letters that were due since the last.</summary>
    IEnumerator<Wait> Type()
    {
        var (typed, due) = (0, Time.Real);
        do
        {
            due += typingDelay;
            if (due > Time.Real)
            {
                Label.Text = _fullText[..typed];
                yield return Wait.RealSeconds((float)(due - Time.Real));
                typed = Math.Min(typed, _fullText.Length);
            }

            typed += NextLength(_fullText.AsSpan(typed));
        }
        while (typed < _fullText.Length);

        Complete();
    }

    static int NextLength(ReadOnlySpan<char> rest) => Math.Max(Markup.TagLength(rest), StringInfo.GetNextTextElementLength(rest));

    void Complete()
    {
        Label.Text = _fullText;
        var waiting = onFinished.ToArray();
        onFinished.Clear();
        foreach (var call in waiting)
            call();
    }
}
