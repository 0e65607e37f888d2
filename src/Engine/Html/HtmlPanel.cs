namespace Engine;

/// <summary>
/// Shows a web page in the look of the screens: help, terms, notices and adverts. It runs no scripts. A page posts a message with
/// <c>&lt;meta name="message" content="TEXT" data-at="SECONDS"&gt;</c>, or when a link to "message:TEXT" is tapped.
/// </summary>
public sealed partial class HtmlPanel : Widget
{
    /// <summary>Above every window, as a phone's web view is.</summary>
    const int TopDepth = 900_000;
    const int BlocksAFrame = 24;
    const float Margin = 24;
    const float ThumbWidth = 8;

    Widget sheet = null!;
    Widget back = null!;
    Widget track = null!;
    Scroll scroll = null!;
    Node content = null!;
    HtmlLoad? load;
    HtmlPage? page;
    HtmlView? view;
    bool announced;
    float age;
    int messagesPosted;
    Rect arrangedFor;

    /// <summary>Raised with the address when a page stands complete and its fields can be set.</summary>
    public Signal<string> Loaded { get; } = new();

    /// <summary>Raised with the reason.</summary>
    public Signal<string> Failed { get; } = new();

    /// <summary>A tap beside the page's links and fields, from (0, 0) at the top left to (1, 1).</summary>
    public Signal<Vector2> Tapped { get; } = new();

    public Signal<string> Message { get; } = new();

    /// <summary>False at first: a page loads unseen, and its owner shows it when it is ready.</summary>
    public bool Visible
    {
        get => sheet.Alpha > 0;
        set
        {
            (sheet.Alpha, sheet.Node.Deaf) = (value ? 1 : 0, !value);
            if (!value && TextBox.Focused is { } box && box.Node.IsAtOrBelow(Node))
                box.Blur();
        }
    }

    /// <summary>While set, loading and the page's messages stand still.</summary>
    public bool Paused { get; set; }

    /// <summary>The address that was last asked for.</summary>
    public string Address { get; private set; } = "";

    float TextWidth => Math.Max(Margin, MathF.Round(Width) - 2 * Margin);

    /// <summary>A panel on a node of its own, above everything, which fills the window until it is given margins.</summary>
    public static HtmlPanel Create(string nodeName)
    {
        var panel = new Node(nodeName).Add<HtmlPanel>();
        panel.sheet.Depth = TopDepth;
        panel.SetMargins(0, 0, 0, 0);
        return panel;
    }

    /// <summary>Places a panel of its own by its distances from the window's edges, in pixels.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        var area = Rect.Between(Ui.ToUnits(new Vector2(left, bottom)), Ui.ToUnits(Screen.Size - new Vector2(right, top)));
        (Size, Stretch) = (area.Size, Vector2.One);
        Node.Position = new Vector3(area.PointAt(Pivot), 0);
    }

    /// <summary>Fetches a page over HTTP or HTTPS; any other address fails.</summary>
    public void Load(string address) => Begin(new HtmlLoad(address, null));

    public void LoadHtml(string html, string baseAddress = "") => Begin(new HtmlLoad(baseAddress, html));

    protected internal override void OnAdded()
    {
        sheet = new Node("sheet", Node).Add<Panel>();
        back = new Node("back", sheet.Node).Add(new Picture { Texture = Texture.White, Color = UiColors.Basalt1 });
        scroll = new Node("scroll", sheet.Node).Add(new Scroll { Padding = Margin, Softness = new Vector2(0, Margin / 2) });
        scroll.Clicked.Add(_ => Tapped.Raise(ShareAt(Finger.Current!.PointIn(Node))));
        content = new Node("content", scroll.Node);

        track = new Node("track", sheet.Node).Add<Widget>();
        scroll.Thumb = new Node("thumb", track.Node).Add(new Sprite { SpriteName = "Scroll_Thumb", Enabled = false });
        Visible = false;
    }

    protected override void Frame()
    {
        Arrange();
        if (Paused)
            return;

        if (load is { } running && !running.Continue())
            Finish(running);
        if (page is null)
            return;

        if (view?.Width != TextWidth)
            StartView(page);
        if (!view!.IsComplete || !announced)
            ContinueView(view);
        else
            PostDueMessages(page);
    }

    protected override void OnDestroy() => Leave();

    void Begin(HtmlLoad next)
    {
        load?.Cancel();
        (load, Address) = (next, next.Address);
    }

    void Finish(HtmlLoad ended)
    {
        load = null;
        if (ended.Page is null)
        {
            Failed.Raise(ended.Error);
            return;
        }

        Leave();
        (page, view, announced, age, messagesPosted) = (ended.Page, null, false, 0, 0);
    }

    void Leave()
    {
        load?.Cancel();
        foreach (var picture in page?.Pictures.Values.AsEnumerable() ?? [])
            picture.Dispose();
    }

    void StartView(HtmlPage shown)
    {
        while (content.Children.Count > 0)
            content.Children[^1].DestroyNow();
        view = new HtmlView(shown, content, TextWidth, Activate);
    }

    void ContinueView(HtmlView building)
    {
        building.Build(BlocksAFrame);
        if (announced)
        {
            scroll.Refresh();
            return;
        }

        scroll.ResetPosition();
        announced = building.IsComplete;
        if (announced)
            Loaded.Raise(Address);
    }

    void PostDueMessages(HtmlPage shown)
    {
        age += Time.RealDelta;
        while (IsAlive && messagesPosted < shown.Messages.Count && shown.Messages[messagesPosted].At <= age)
            Message.Raise(shown.Messages[messagesPosted++].Text);
    }

    /// <summary>Fits the parts to the panel's rectangle.</summary>
    void Arrange()
    {
        if (arrangedFor == Rect)
            return;

        var area = Rect;
        arrangedFor = area;
        sheet.Node.Position = new Vector3(area.Center, 0);
        back.Size = scroll.Size = area.Size;
        content.Position = new Vector3(Margin - area.Width / 2, area.Height / 2 - Margin, 0);
        track.Size = new Vector2(ThumbWidth, area.Height - Margin);
        track.Node.Position = new Vector3((area.Width - Margin) / 2, 0, 0);
        scroll.Refresh();
    }

    Vector2 ShareAt(Vector2 point) => new((point.X - Rect.Left) / Width, (Rect.Top - point.Y) / Height);
}
