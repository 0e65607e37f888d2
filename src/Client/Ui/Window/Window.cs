/// <summary>A part of the screen that opens and closes as a whole: it is prepared, shown, closed, and tells who waited.</summary>
public abstract class Window : View
{
    /// <summary>As a depth: leave the panels where they are.</summary>
    public const int KeepDepth = -1;

    /// <summary>Covers what lies behind; a popup closes when it is tapped.</summary>
    public Widget? blockTouch;
    public bool isEnableBackKey = true;

    /// <summary>Makes <see cref="SortPanelDepth"/> start from <see cref="standardDepth"/> as it stands.</summary>
    public bool manual;
    public int standardDepth;

    ChageWindowStatus? _onClosedWindow;

    /// <summary>Told once that a window has closed.</summary>
    public delegate void ChageWindowStatus(object? param);

    /// <summary>Is called at the next close only, and once however often it was added.</summary>
    public event ChageWindowStatus? OnClosedWindow
    {
        add => _onClosedWindow = _onClosedWindow - value + value;
        remove => _onClosedWindow -= value;
    }

    /// <summary>The popups that are open over this window, the newest last.</summary>
    public List<PopupWindow> childrenWindows { get; } = [];

    public int parentDepth { get; private set; }
    public int minDepth { get; private set; }
    public int maxDepth { get; private set; }

    /// <summary>The window's panels in the order of the tree, hidden ones too, as last collected.</summary>
    public Panels[] panels { get; private set; } = [];

    /// <summary>Popups over this window lie above that depth.</summary>
    public virtual int DepthBelowPopups => maxDepth;

    /// <summary>Whether the player may open it at all; asked before <see cref="OpenReady"/>.</summary>
    private protected virtual bool IsAdmitted => true;

    /// <summary>The popup that the back key reaches first.</summary>
    protected PopupWindow? NewestChild
    {
        get
        {
            childrenWindows.RemoveAll(child => !child.IsAlive);
            return childrenWindows.LastOrDefault();
        }
    }

    /// <summary>Fetches what the window needs while it is still hidden; it opens only when this answers true.</summary>
    public virtual void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(true);

    /// <returns>True when the key was <b>not</b> handled here.</returns>
    public virtual bool BackPress() => isEnableBackKey;

    public virtual void Close() => CloseSafely();

    /// <summary>Collects the panels and their depths afresh.</summary>
    public void GetPanelDepth()
    {
        parentDepth = Node.Parent?.Up<Panel>()?.Depth ?? parentDepth;
        panels = [.. Node.All<Panel>().Select(panel => new Panels(panel, panel.Depth))];
        if (panels.Length > 0)
            (minDepth, maxDepth) = (panels.Min(entry => entry.depth), panels.Max(entry => entry.depth));
    }

    /// <summary>Gives the panels depths without gaps, in the order of the tree.</summary>
    public void SortPanelDepth()
    {
        GetPanelDepth();
        if (!manual)
            standardDepth = Node.Parent?.Up<Panel>()?.Depth + 1 ?? 0;
        for (var i = 0; i < panels.Length; i++)
            panels[i].panel.Depth = standardDepth + i;
        GetPanelDepth();
    }

    /// <summary>Moves all panels as a block, so that the first lies at this depth.</summary>
    public void UpdatePanelDepth(int defaultDepth)
    {
        if (Node.Down<Panel>() is { } first)
        {
            standardDepth = first.Depth;
            if (defaultDepth != KeepDepth)
                Panel.ShiftDepths(Node, defaultDepth - standardDepth);
        }

        GetPanelDepth();
    }

    protected override void OnDestroy() => _onClosedWindow = null;

    /// <summary>The last step of closing, after any animation: it hides the window and runs the closed callbacks.</summary>
    protected virtual void CloseProcess() => Leave();

    /// <summary>Runs the preparation, then <paramref name="open"/> if that succeeded, and reports exactly once.</summary>
    /// <returns>False when the preparation threw.</returns>
    private protected bool Prepare(Action open, Action<bool>? onFinished, bool isAlreadyOpenReady, object[] args)
    {
        var reported = false;
        var isSound = Guarded.Call(GetReady, $"Preparing {Node.Name}");
        if (!isSound)
            Report(false);
        return isSound;

        void GetReady()
        {
            if (isAlreadyOpenReady || !IsAdmitted)
                Report(isAlreadyOpenReady);
            else
                OpenReady(Report, args);
        }

        void Report(bool isReady)
        {
            if (reported)
                return;

            reported = true;
            var isOpen = isReady && IsAlive && Guarded.Call(open, $"Opening {Node.Name}");
            if (onFinished != null)
                Guarded.Call(onFinished, isOpen, $"The opener of {Node.Name}");
        }
    }

    /// <summary>Whatever an override of <see cref="CloseProcess"/> throws, the window ends up closed.</summary>
    private protected void CloseSafely()
    {
        if (!Guarded.Call(CloseProcess, $"Closing {Node.Name}"))
            Leave();
    }

    private protected virtual void Leave()
    {
        blockTouch?.Node.Active = false;
        UpdatePanelDepth(0);

        // Taken first: a callback may open the window again, with callbacks of its own.
        var waiting = _onClosedWindow;
        _onClosedWindow = null;
        Node.Active = false;
        foreach (var callback in Delegate.EnumerateInvocationList(waiting))
            Guarded.Call(() => callback(null), $"A closed callback of {Node.Name}");
    }

    /// <summary>Closes these popups without their animations, the newest first.</summary>
    private protected void CloseChildren(Predicate<PopupWindow> which)
    {
        foreach (var child in Enumerable.Reverse(childrenWindows.FindAll(child => child.IsAlive && which(child))))
        {
            if (childrenWindows.Contains(child))
                child.CloseAtOnce();
        }
    }

    /// <summary>A panel, and the depth that it had when it was collected.</summary>
    public readonly record struct Panels(Panel panel, int depth);
}
