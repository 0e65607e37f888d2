/*
 * Turns entries of the chat into one line of markup and moves it leftwards through the strip.
 * OnReceiveLog gives both labels the same line and calls Play, which puts the first at the left
 * edge and runs Flow; showing the button plays the line it already holds. OnDestroy leaves the
 * logs in ModelCenter.Etc, where OnCreate of the next button finds them.
 */
using static ChattingButton.eFlowType;
using static ChattingServerManager;

/// <summary>The home page's way into the chat: a strip through which the latest call to all players or notice runs.</summary>
public sealed class ChattingButton : Component
{
    const float Gap = 10;

    public eFlowType flowType;
    public float startDelay = 2;
    public float endDelay = 1;
    public float speed = 75;
    public Panel strip = null!;
    public Label text = null!;
    public Label textCopy = null!;
    public Node caption = null!;

    public enum eFlowType
    {
        /// <summary>Two copies of the line follow one another without end.</summary>
        Rolling = 0,

        /// <summary>The line runs to its end, waits, and begins again.</summary>
        Loop = 1,
    }

    static ChattingServerManager Chat => ChattingServerManager.Instance;

    float Start => strip.Rect.Min.X;

    public void OnReceiveLog(ChattingLog log)
    {
        // Names and texts of players are escaped, so markup typed by them is not applied, while a
        // notice keeps its own. The emoticon case must stand before the plain ALL_TYPE case, which
        // would otherwise take its entries too. Other types give null and leave the strip
        // unchanged.
        var line = log.type switch
        {
            ALL_TYPE when IsEmoticonFormat(log.text) =>
                $"{Markup.Escape(log.nickname)} : ({GameTextManager.GetText(GameTextTag.emoji)})",
            ALL_TYPE => $"{Markup.Escape(log.nickname)} : {Markup.Escape(log.text)}",
            NOTICE_TYPE => log.text,
            _ => null,
        };
        if (line == null)
            return;

        caption.Active = false;
        foreach (var copy in (ReadOnlySpan<Label>)[text, textCopy])
        {
            (copy.Text, copy.Language) = (line, Chat.LanguageType.FontLanguage);
            ChatColors.Paint(copy, log.textColorType);
        }

        Play();
    }

    public void Play()
    {
        (text.Node.Active, textCopy.Node.Active) = (true, false);
        MoveTo(text, Start);
        Run(Flow(), nameof(Flow));
    }

    /// <summary>It listens while it is hidden, too, so that nothing is missed behind another page.</summary>
    protected override void OnCreate()
    {
        ListenForLife(Chat.OnReceiveLog, entry => OnReceiveLog(entry.Value));
        var earlier = ModelCenter.Etc.PrevLobbyChatLogs?.GetValueOrDefault(ALL_TYPE)?.LastOrDefault(log => log.type != SYSTEM_ALL_TYPE);
        // Fails alike when nothing was stored, when the list has no fitting entry, and when that
        // entry has no text; the caption then stays.
        if (earlier is { text: not null } log)
            OnReceiveLog(log);
    }

    protected override void OnShow() => Play();

    /// <summary>The line outlasts a battle.</summary>
    protected override void OnDestroy()
    {
        if (ChattingServerManager.IsLive())
            ModelCenter.Etc.PrevLobbyChatLogs = new() { [ALL_TYPE] = new(Chat.GetLogs(ALL_TYPE)) };
    }

    static void MoveTo(Label label, float x) => label.Node.Position = label.Node.Position with { X = x };

    static float RightOf(Label label) => label.Node.Position.X + label.Width;

    IEnumerator<Wait> Flow()
    {
        // A line that fits stands still at the left edge, whatever the flow type.
        if (text.Width <= strip.Width)
            yield break;

        MoveTo(textCopy, RightOf(text) + Gap);
        textCopy.Node.Active = flowType == Rolling;
        yield return Wait.Seconds(startDelay);

        while (flowType == Rolling)
        {
            Roll(text, behind: textCopy);
            Roll(textCopy, behind: text);
            yield return Wait.Frame;
        }

        while (true)
        {
            for (; RightOf(text) > strip.Rect.Max.X; MoveTo(text, text.Node.Position.X - (speed * Time.Delta)))
                yield return Wait.Frame;

            yield return Wait.Seconds(endDelay);
            MoveTo(text, Start);
            yield return Wait.Seconds(startDelay);
        }
    }

    void Roll(Label copy, Label behind)
    {
        if (RightOf(copy) > Start)
            MoveTo(copy, copy.Node.Position.X - (speed * Time.Delta));
        else
            MoveTo(copy, RightOf(behind) + Gap);
    }
}
