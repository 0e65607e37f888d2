namespace Tour;

/// <summary>The fresh game that a stop plays in, on a clock that the stop moves. Frames are drawn only for its pictures.</summary>
sealed class Stage : IDisposable
{
    const double FrameTime = 1.0 / 60;
    const int LongestRealWaitMilliseconds = 60_000;

    /// <summary>Art that was just moving is drawn at its exact size from the second frame on.</summary>
    const int FramesForAPicture = 2;

    readonly string name;
    readonly string? folder;
    readonly Stack<IDisposable> held = [];

    /// <param name="folder">Where the pictures go; null to take none, and only to look at the texts.</param>
    public Stage(string name, string? folder, SystemLanguage language = SystemLanguage.English)
    {
        (this.name, this.folder) = (name, folder);
        Game.Start(DataFolder);
        Settings.Set(nameof(Option.Language), (int)language);
        Option.Instance.Apply(Option.eOptionType.Language);
        Rand.Seed(1);
        Option.Instance.Quality = Option.eQuality.High;
        Gpu.SkipsFrames = true;
    }

    /// <summary>False when the stop is only played, which spares it the drawing.</summary>
    public bool TakesPictures => folder is not null;

    /// <summary>The data folder of this stop alone.</summary>
    public string DataFolder { get; } = Directory.CreateTempSubdirectory("brimzel-tour-").FullName;

    /// <summary>The files of the pictures taken so far.</summary>
    public List<string> Pictures { get; } = [];

    /// <summary>True once a picture was asked for.</summary>
    public bool HasShot { get; private set; }

    /// <summary>
    /// True from a real battle on: no two take the same course, so its labels cannot be held against those of the English one.
    /// </summary>
    public bool IsByChance { get; set; }

    /// <summary>What does not fit its place, by picture.</summary>
    public List<(string View, LabelFault Fault)> Misfits { get; } = [];

    /// <summary>The names of the panels and classes in those pictures, which tell the screens that need no further visit.</summary>
    public HashSet<string> Panels { get; } = [];

    /// <summary>Fills the screen with one colour, for what has no scene behind it.</summary>
    public void Backdrop(Color? color = null)
    {
        var panel = new Node(nameof(Backdrop)).Add(new Panel { Depth = short.MinValue });
        new Node("color", panel.Node).Add(new Picture { Texture = Texture.White, Color = color ?? UiColors.Basalt1, Size = Ui.Size });
    }

    /// <summary>Lays a popup's scrim over the screen, for parts of popups that are shown without theirs.</summary>
    public static Node Dim()
    {
        var scrim = new Node(nameof(Dim), DialogManager.Instance.popupParents);
        scrim.Add(new Sprite { SpriteName = "Scrim", Size = Ui.Size });
        return scrim;
    }

    /// <summary>Lets the game run for so many of its real seconds, as fast as it can.</summary>
    public void Play(double seconds)
    {
        for (var frame = 0; frame < Math.Ceiling(seconds / FrameTime); frame++)
            Game.Step(FrameTime);
    }

    /// <summary>Plays until the condition holds; the stop fails when that takes more than so many of the game's seconds.</summary>
    public void Until(Func<bool> holds, double seconds = 30)
    {
        for (var end = Time.Real + seconds; !holds(); Game.Step(FrameTime))
        {
            if (Time.Real > end)
                throw new TimeoutException($"What the stop waits for did not happen within {seconds} s of play.");
        }
    }

    /// <summary>Runs frames without moving the clock until a worker or a server has made the condition hold.</summary>
    public void Await(Func<bool> holds)
    {
        for (var end = Environment.TickCount64 + LongestRealWaitMilliseconds; !holds(); Thread.Sleep(1))
        {
            if (Environment.TickCount64 > end)
                throw new TimeoutException("What the stop waits for did not arrive.");
            Game.Step(0);
        }
    }

    /// <summary>Saves a picture of a camera of its own as "name.jpg".</summary>
    public void Save(Texture picture, string pictureName)
    {
        HasShot = true;
        if (folder is null)
            return;

        var file = Path.Combine(folder, $"{pictureName}.jpg");
        File.WriteAllBytes(file, picture.ToJpeg());
        Pictures.Add(file);
    }

    /// <summary>Clicks the middle of the shown widget of that name, as a player would.</summary>
    public void Click(string node)
    {
        var widget = Scenes.Find(node)?.Get<Widget>() ?? throw new InvalidOperationException($"No widget '{node}' is shown.");
        Inject.Click(Ui.ToScreen(widget.Bounds.Center));
        Game.Step(FrameTime);
    }

    /// <summary>Saves the screen as it is now, as "Name.png" or "Name-view.png".</summary>
    public void Shoot(string? view = null)
    {
        HasShot = true;
        Panels.UnionWith(Scenes.FindAll<Panel>().Select(panel => panel.Node.Name));
        Panels.UnionWith(Scenes.FindAll<Component>().Select(component => component.GetType().Name));
        if (folder is null)
        {
            Game.Step(0);
            Measure(view);
            return;
        }

        using var picture = Draw();
        Measure(view);
        var file = Path.Combine(folder, view is null ? $"{name}.png" : $"{name}-{view}.png");
        File.WriteAllBytes(file, picture.ToPng());
        Pictures.Add(file);
    }

    /// <summary>The screen as it is now.</summary>
    public Texture Draw()
    {
        Gpu.SkipsFrames = false;
        for (var frame = 0; frame < FramesForAPicture || WidgetRenderer.IsPhotographing; frame++)
            Game.Step(0);

        Gpu.SkipsFrames = true;
        return Screen.Capture()!;
    }

    /// <summary>Saves the screen as it is after so many more seconds of the <see cref="Playthrough"/> that the stop holds.</summary>
    public void Look(string view, double after)
    {
        held.OfType<Playthrough>().First().Seconds(after);
        Shoot(view);
    }

    /// <summary>Looks at a motion several times, always after the same pause.</summary>
    public void Film(string view, int frames, double each)
    {
        for (var frame = 1; frame <= frames; frame++)
            Look($"{view}-{frame}", each);
    }

    /// <summary>Keeps something, such as a server, until the stop has ended.</summary>
    public T Hold<T>(T thing) where T : IDisposable
    {
        held.Push(thing);
        return thing;
    }

    public void Dispose()
    {
        Game.Reset();

        // Whatever the stop has drawn or loaded waits in a software driver until then.
        GameWindow.Current?.Present();
        while (held.TryPop(out var thing))
            thing.Dispose();
        Directory.Delete(DataFolder, recursive: true);

        // The collector would wait until the games of many stops fill gigabytes.
        SystemHeap.Tidy();
    }

    void Measure(string? view)
    {
        var labels = Scenes.FindAll<Label>().Where(label => label.InView).ToList();

        // What hangs over a hero or stands in the world may pass any other text.
        var passing = labels.FindAll(label =>
            IsByChance || label.Node.Up<FollowTargetHUD>() is not null || label.Node.Up<Sign>() is not null);
        var faults = LabelFit.Inspect(labels.Except(passing))
            .Concat(LabelFit.Inspect(passing).Where(fault => !fault.IsByGrowth))
            .Concat(labels.FindAll(label => label.Text.StartsWith("Unknown:"))
                .Select(label => new LabelFault(label.Node.ToString(), label.Text, "has no text", IsByGrowth: false)));
        Misfits.AddRange(faults.Select(fault => (view ?? name, fault)));
    }
}
