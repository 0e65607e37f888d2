/// <summary>A log of chat lines, the newest at the bottom. Only the lines in and near the view have a row.</summary>
/// <remarks>Whose log it is does not matter here: the owner binds a list, and passes on every line that is added to it.</remarks>
public sealed class ChattingScrollView : Component
{
    /// <summary>How far beyond the view's edges lines still have a row.</summary>
    const float PADDING = 200;
    const float Gap = 10;

    public Node mainGroup = null!;
    public Node loadingGroup = null!;
    public Scroll scrollView = null!;

    /// <summary>As large as all lines together, so that wheel and thumb know of those without a row.</summary>
    public Widget extent = null!;
    public Node emptyHint = null!;
    public Button newMessageButton = null!;
    public Label newMessageLabel = null!;
    public Button moveToBottomButton = null!;

    readonly List<ChattingLogElement> _elements = [];
    readonly List<Line> lines = [];
    LinkedList<ChattingLog> _logs = [];
    eState _state = eState.Hide;
    int _unreadCnt;
    float _offset;
    bool isRebuilding;

    public enum eState
    {
        Show = 0,
        Hide = 1,
    }

    /// <summary>The chat of a party, where every line of the others is named, and none of the player's own.</summary>
    public bool isParty;

    /// <summary>The language that most lines are written in, as for <see cref="Label.Language"/>.</summary>
    public string? Language { get; set; }

    float ScrollViewTopY => scrollView.Rect.Max.Y + scrollView.Softness.Y;

    float ScrollViewBottomY => scrollView.Rect.Min.Y + scrollView.Softness.Y;

    /// <summary>Whether the player is looking at the newest line.</summary>
    bool IsAtNewest => lines.Count == 0 || lines[^1].TopY > ScrollViewBottomY;

    public void SetLogs(LinkedList<ChattingLog> logs)
    {
        _logs = logs;
        ResetUI();
    }

    /// <param name="entry">The line in the list of its own category. The bound list may hold a copy of it, or nothing.</param>
    public void OnReceiveLog(LinkedListNode<ChattingLog> entry)
    {
        if (_state == eState.Hide || _logs.Last is not { } newest || newest.Value != entry.Value)
            return;

        if (lines.Count == 0 || (!IsAtNewest && entry.Value.playerId == ModelCenter.Player.PlayerId))
        {
            ResetUI();
            return;
        }

        var wasAtNewest = IsAtNewest;
        ForgetDropped();
        Append(newest);
        FitExtent();
        if (wasAtNewest)
            scrollView.ResetPosition();
        else
            SetUnread(_unreadCnt + 1);

        ArrangeLog();
    }

    /// <summary>Whether the lines have been dragged down, towards the older ones, since this was asked last.</summary>
    public bool IsDragDown()
    {
        var before = _offset;
        _offset = scrollView.ClipOffset.Y;
        return _offset > before;
    }

    /// <summary>Begins afresh with the newest lines. A hidden view does so when it is shown.</summary>
    public void ResetUI()
    {
        if (!IsShown)
            return;

        isRebuilding = true;
        InitUI();
        for (var entry = _logs.First; entry != null; entry = entry.Next)
            Append(entry);

        _state = eState.Show;
        (mainGroup.Active, loadingGroup.Active) = (true, false);
        FitExtent();
        scrollView.ResetPosition();
        isRebuilding = false;
        ArrangeLog();
    }

    protected override void OnCreate()
    {
        Node.Collect(_elements, hidden: true);
        _elements.ForEach(row => row.Node.Active = false);
    }

    protected override void OnShow()
    {
        Listen(scrollView.ClipMoved, OnMoved);
        ResetUI();
    }

    protected override void OnHide() => InitUI();

    void InitUI()
    {
        _state = eState.Hide;
        SetUnread(0);
        (mainGroup.Active, loadingGroup.Active) = (false, true);
        lines.ForEach(line => line.Release());
        lines.Clear();
    }

    void OnMoved()
    {
        if (isRebuilding || _state == eState.Hide)
            return;

        // The view has come to lines that the log has dropped meanwhile: what follows them is no longer known.
        if (lines is [{ Row: not null, IsDropped: true }, ..])
            ResetUI();
        else
            ArrangeLog();
    }

    /// <summary>Gives every line in reach a row, and takes it from the others.</summary>
    void ArrangeLog()
    {
        var (highest, lowest) = (ScrollViewTopY + PADDING, ScrollViewBottomY - PADDING);
        foreach (var line in lines)
        {
            if (line.BottomY > highest || line.TopY < lowest)
                line.Release();
        }

        foreach (var line in lines)
        {
            if (line.Row == null && line.BottomY <= highest && line.TopY >= lowest)
                line.Show(GetElement());
        }

        if (IsAtNewest && _unreadCnt > 0)
            SetUnread(0);

        newMessageButton.Node.Active = !IsAtNewest && (isParty || _unreadCnt > 0);
        moveToBottomButton.Node.Active = !IsAtNewest && !newMessageButton.Node.Active;
    }

    void SetUnread(int count)
    {
        _unreadCnt = count;
        newMessageLabel.Text = count > 0
            ? GameTextManager.GetText(GameTextTag.chat_new_messages, count)
            : GameTextManager.GetText(GameTextTag.chat_new_message);
    }

    void Append(LinkedListNode<ChattingLog> entry)
    {
        var above = lines.LastOrDefault();
        var line = new Line(entry, showsNickname: isParty
            ? entry.Value.playerId != ModelCenter.Player.PlayerId
            : above == null || !above.IsContinuedBy(entry.Value));
        line.Place(above?.BottomY - Gap ?? 0, _elements[0]);
        lines.Add(line);
    }

    /// <summary>Lines that have left the log stay only as long as they are in view.</summary>
    void ForgetDropped()
    {
        while (lines is [{ Row: null, IsDropped: true }, ..])
            lines.RemoveAt(0);

        if (!isParty && lines is [{ IsDropped: false } oldest, ..])
            oldest.ShowNickname(_elements[0]);
    }

    void FitExtent()
    {
        var (top, bottom) = lines is [var first, ..] ? (first.TopY, lines[^1].BottomY) : (0, 0);
        extent.Height = top - bottom;
        extent.Node.Position = extent.Node.Position with { Y = top };
        scrollView.Refresh();
        emptyHint.Active = lines.Count == 0;
    }

    ChattingLogElement GetElement()
    {
        // The first is kept for measuring.
        for (var i = 1; i < _elements.Count; i++)
        {
            if (!_elements[i].Node.Active)
                return _elements[i];
        }

        var row = _elements[0].Node.Clone(scrollView.Node).Get<ChattingLogElement>()!;
        _elements.Add(row);
        return row;
    }

    /// <summary>A line at its place, with its row while it has one.</summary>
    sealed class Line(LinkedListNode<ChattingLog> entry, bool showsNickname)
    {
        readonly ChattingLog log = entry.Value;
        bool showsNickname = showsNickname;

        public float TopY { get; private set; }
        public float BottomY { get; private set; }
        public ChattingLogElement? Row { get; private set; }

        public bool IsDropped => entry.List == null;

        /// <summary>The nickname stands above the first of several lines that one player wrote in a row.</summary>
        public bool IsContinuedBy(in ChattingLog next) => (log.playerId, log.uiType) == (next.playerId, next.uiType);

        public void Place(float top, ChattingLogElement measure)
        {
            measure.Set(log, showsNickname);
            (TopY, BottomY) = (top, top - measure.Height);
        }

        /// <summary>The line above it has gone, so it grows upwards by the nickname.</summary>
        public void ShowNickname(ChattingLogElement measure)
        {
            if (showsNickname)
                return;

            showsNickname = true;
            measure.Set(log, showsNickname);
            TopY = BottomY + measure.Height;
            if (Row is { } row)
                Show(row);
        }

        public void Show(ChattingLogElement row)
        {
            // Placed first: the scroll view looks at where its content lies as soon as the row is shown.
            Row = row;
            row.Node.Position = row.Node.Position with { Y = TopY };
            row.Node.Active = true;
            row.Set(log, showsNickname);
        }

        public void Release()
        {
            Row?.Node.Active = false;
            Row = null;
        }
    }
}
