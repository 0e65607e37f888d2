namespace Engine;

// Tweens that code starts. Each kind is added to a node once and used again, so a new run replaces the one before.
public abstract partial class Tween
{
    bool startedByCode;

    public static FadeTween Fade(Widget widget, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<FadeTween, float>(widget.Node, widget.Alpha, to, seconds, ease, delay);

    public static ScaleTween Scale(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<ScaleTween, Vector3>(node, node.Scale, to, seconds, ease, delay);

    public static MoveTween Move(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<MoveTween, Vector3>(node, node.Position, to, seconds, ease, delay, tween => tween.World = false);

    public static MoveTween MoveInWorld(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<MoveTween, Vector3>(node, node.WorldPosition, to, seconds, ease, delay, tween => tween.World = true);

    /// <summary>
    /// Turns angle by angle from the present ones, each between 0 and 360: a target of 720 is more than one turn away.
    /// </summary>
    public static TurnTween Turn(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<TurnTween, Vector3>(node, node.Angles, to, seconds, ease, delay);

    /// <summary>Fills the bar or the sprite on a node.</summary>
    public static FillTween Fill(Node node, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        Start<FillTween, float>(node, node.Get<Bar>()?.Value ?? node.Get<Sprite>()!.Fill, to, seconds, ease, delay);

    /// <summary>Hands a changing number to a call. Unlike the other kinds, several run on one node at once.</summary>
    public static ValueTween Value(
        Node owner, float from, float to, float seconds, Action<float> show, Ease ease = Ease.Linear, float delay = 0) =>
        Start<ValueTween, float>(owner, from, to, seconds, ease, delay, tween => tween.Changed.Set(show));

    /// <summary>Plays every tween at and below a node from its start.</summary>
    public static void PlayAll(Node root) =>
        AllAt(root, below: true).FindAll(tween => !tween.startedByCode).ForEach(tween => tween.Play());

    /// <summary>Stops every tween on a node and, if asked, below it.</summary>
    public static void StopAll(Node root, bool below = true) => AllAt(root, below).ForEach(tween => tween.Stop());

    /// <summary>Calls once when this run finishes. On a hidden node that was at once, and so is the call.</summary>
    public Tween Then(Action call)
    {
        if (Playing)
            afterThisRun += call;
        else
            call();

        return this;
    }

    /// <summary>Lets it run on real time, while the game stands still.</summary>
    public Tween InRealTime()
    {
        Clock = TweenClock.Real;
        return this;
    }

    static List<Tween> AllAt(Node root, bool below) =>
        root.All<Tween>().FindAll(tween => !tween.IsInternal && (below || tween.Node == root));

    static TTween Start<TTween, T>(Node node, T from, T to, float seconds, Ease ease, float delay, Action<TTween>? prepare = null)
        where TTween : Tween<T>, new() where T : struct
    {
        var tween = Reusable<TTween>(node) ?? node.Add(new TTween { startedByCode = true });
        (tween.From, tween.To, tween.Duration, tween.Delay) = (from, to, seconds, delay);
        (tween.Ease, tween.Curve, tween.Style, tween.Clock) = (ease, null, TweenStyle.Once, TweenClock.Game);
        tween.Finished.Set(null);
        prepare?.Invoke(tween);
        tween.Play();
        return tween;
    }

    static TTween? Reusable<TTween>(Node node) where TTween : Tween
    {
        foreach (var component in node.Components)
        {
            if (component is TTween { startedByCode: true } tween and not ValueTween { Playing: true })
                return tween;
        }

        return null;
    }
}
