namespace Staging;

/// <summary>
/// Somebody who has never played: he does only what the tutorials' layer tells him to. He reads on when a line stands complete,
/// and clicks on what a card rings.
/// </summary>
public sealed class Newcomer(Playthrough play)
{
    const double TurnSeconds = 0.25;

    /// <summary>Every line that he was told, without its colours.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>Signs in as a guest on an empty data folder.</summary>
    public void Arrive()
    {
        play.ReachSignInButtons();
        play.Tap("Guest");
    }

    /// <summary>Does as he is told until the condition holds.</summary>
    /// <param name="seconds">Of play, in which something must have come of it.</param>
    public void FollowUntil(Func<bool> holds, double seconds = 120)
    {
        for (var end = Time.Real + seconds; !holds();)
        {
            if (Time.Real > end)
                throw new TimeoutException($"The newcomer stands lost. He last heard: {Heard.LastOrDefault()}");

            Act();
            var turnEnd = Time.Real + TurnSeconds;
            play.Until(() => holds() || Time.Real >= turnEnd);
        }
    }

    static T? Shown<T>(Predicate<T>? wanted = null) where T : Component =>
        Node.Roots.SelectMany(root => root.All<T>(hidden: false)).FirstOrDefault(found => wanted?.Invoke(found) != false);

    static void Click(Widget widget) => Inject.Click(Ui.ToScreen(widget.Bounds.Center));

    void Act()
    {
        if (Shown<SpeechBubbleTypeA>(bubble => bubble._nextMark.Node.Shown) is { } bubble)
        {
            Heard.Add(Markup.Strip(bubble._messageTypingEffect.Node.Get<Label>()!.Text));
            Click(bubble._nextMark);
        }
        else if (Shown<PointerCard>(card => card.caption.Node.Shown) is { } card)
        {
            Heard.Add(Markup.Strip(card.caption.Text));
            Click(card.answer.Widget);
        }
    }
}
