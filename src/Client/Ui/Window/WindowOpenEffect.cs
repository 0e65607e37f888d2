/// <summary>
/// How a popup comes and goes: an empty copy of its frame unfolds and the content fades in over it. It runs on real time.
/// </summary>
public sealed class WindowOpenEffect : Component
{
    const float UnfoldSeconds = 0.18f;
    const float FadeDelay = 0.08f;
    const float FadeSeconds = 0.15f;
    const float MotionSeconds = FadeDelay + FadeSeconds;
    const float CloseSeconds = 0.12f;

    /// <summary>The opening counts as finished after this long, whatever the motion takes.</summary>
    const float OpenSeconds = 0.45f;

    /// <summary>Never nothing: a group without alpha lets touches through.</summary>
    const float Faint = 0.01f;

    public Widget? mainGroup;
    public Sprite? mainBackgroundSprite;
    public Sprite? mainTitleSprite;

    /// <summary>Darkens what lies behind, and fades with the motion.</summary>
    public Sprite? blockTouch;

    /// <summary>Keeps the frame's colours in the copy, in place of those of the dialog service.</summary>
    public bool isUseMyColor;

    /// <summary>Where the frame unfolds from.</summary>
    public Pivot pivot = Pivot.Center;

    Node? openEffectGroup;
    float? scrimAlpha;
    Action? _onClose;
    BusyHold? closingHold;

    /// <summary>A point of the frame, row by row from the top left.</summary>
    public enum Pivot
    {
        TopLeft,
        Top,
        TopRight,
        Left,
        Center,
        Right,
        BottomLeft,
        Bottom,
        BottomRight,
    }

    /// <summary>The opening has ended, or was cut short by a close.</summary>
    public Signal OnFinished { get; } = new();

    bool HasFrame => mainGroup != null && mainBackgroundSprite != null;

    /// <summary>Corners grow from a point, the sides open sideways, the middle column opens up and down.</summary>
    Vector3 FoldedScale => new(
        pivot is Pivot.Top or Pivot.Center or Pivot.Bottom ? 1 : Faint, pivot is Pivot.Left or Pivot.Right ? 1 : Faint, 1);

    /// <summary>Plays the motion backwards while touches are blocked. A second call meanwhile ends it at once.</summary>
    public void Close(Action? onClosed)
    {
        var isSecond = closingHold != null;
        _onClose = onClosed;
        StopRoutines();
        if (isSecond || !HasFrame || !IsShown)
        {
            EndClose();
            return;
        }

        closingHold = DialogManager.ShowIndicator(this, alpha: 0, showSprite: false);
        OnFinished.Raise();
        Run(SetCloseEffect());
    }

    /// <summary>Cuts a running close short, and says whether there was one.</summary>
    public bool FinishClose()
    {
        if (closingHold == null)
            return false;

        StopRoutines();
        EndClose();
        return true;
    }

    protected override void OnShow() => Run(SetOpenEffect());

    protected override void OnHide() => (closingHold, _onClose) = (null, null);

    IEnumerator<Wait> SetOpenEffect()
    {
        if (HasFrame)
        {
            scrimAlpha ??= blockTouch?.Alpha;
            for (var time = 0f; time < OpenSeconds; time += Time.RealDelta)
            {
                Show(time);
                yield return Wait.Frame;
            }

            Show(MotionSeconds);
        }

        OnFinished.Raise();
    }

    IEnumerator<Wait> SetCloseEffect()
    {
        for (var time = 0f; time < CloseSeconds; time += Time.RealDelta)
        {
            Show(MotionSeconds * (1 - (time / CloseSeconds)));
            yield return Wait.Frame;
        }

        EndClose();
    }

    void EndClose()
    {
        var onClosed = _onClose;
        closingHold?.Dispose();
        (closingHold, _onClose) = (null, null);
        openEffectGroup?.Active = false;
        onClosed?.Invoke();
    }

    /// <summary>Shows the motion as it stands so many seconds into the opening.</summary>
    void Show(float time)
    {
        var unfolded = Ease.OutCubic.Apply(Maths.Clamp01(time / UnfoldSeconds));
        mainGroup!.Alpha = Math.Max(Faint, (time - FadeDelay) / FadeSeconds);
        blockTouch?.Alpha = (scrimAlpha ?? 1) * Math.Max(Faint, unfolded);

        var copy = openEffectGroup ??= new Node(nameof(openEffectGroup), mainGroup.Node.Parent) { Index = mainGroup.Node.Index };
        copy.Active = time < MotionSeconds;
        if (!copy.Active)
            return;

        // The frame is measured anew each time, since a popup may size itself to its content while it opens.
        var frame = Ui.Carry(mainBackgroundSprite!.Rect, mainBackgroundSprite.Node, copy.Parent);
        var origin = frame.PointAt(new Vector2((int)pivot % 3, 2 - ((int)pivot / 3)) / 2);
        copy.Position = new Vector3(origin, 0);
        copy.Scale = Vector3.Lerp(FoldedScale, Vector3.One, unfolded);

        var dialogs = isUseMyColor ? null : DialogManager.Instance;
        Mirror(copy, "openEffectBackgroudSprite", mainBackgroundSprite, dialogs?.openEffectBackgroundColor);
        if (mainTitleSprite != null)
            Mirror(copy, "openEffectTileSprite", mainTitleSprite, dialogs?.openEffectTitleColor);
    }

    static void Mirror(Node group, string name, Sprite original, Color? tint)
    {
        var place = Ui.Carry(original.Rect, original.Node, group.Parent);
        var sprite = (group.Find(name) ?? new Node(name, group)).Ensure<Sprite>();
        sprite.Enabled = original.Node.Shown;
        sprite.SpriteName = original.SpriteName;
        sprite.Color = tint ?? original.Color;
        sprite.Size = place.Size;
        sprite.Node.Position = new Vector3(place.Center, 0) - group.Position;
    }
}
