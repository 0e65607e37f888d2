namespace Bench;

/// <summary>
/// Twelve heroes run round an arena behind a panel of controls. It logs where the controls are and what is done to them,
/// so that a test can work the window from outside.
/// </summary>
sealed class ProvingScene : Component
{
    public const string Command = "--proving-scene";

    const float TopSpeed = 7;

    readonly List<Runner> runners = [];
    Node sheet = null!;
    int cheers;
    bool wasTyping;

    public static ProvingScene Build() => new Node(nameof(ProvingScene)).Add<ProvingScene>();

    protected override void OnCreate()
    {
        runners.AddRange(Diorama.Build("proving").Root.All<Skeleton>().Select(hero => hero.Node.Add<Runner>()));
        sheet = Node.Spawn("Prefabs/ProvingPanel");

        var (pace, name, list) = (Control<Bar>("pace"), sheet.Down<TextBox>()!, Control<Scroll>("list"));
        SetPace(pace);
        pace.Changed.Add(SetPace);
        pace.Released.Add(_ => Tell($"pace {pace.Value:0.00}"));
        name.Changed.Add(text => Tell($"name {text}"));
        list.SpringEnded.Add(_ => Tell($"list {list.Amount:0.00}"));
        Control<Button>("cheer").Clicked.Add(_ => Cheer());
        ListenForLife(Screen.Resized, _ => After(0, TellPlaces, realTime: true));
        After(0, TellPlaces, realTime: true);
    }

    protected override void Frame()
    {
        if (Input.IsTyping && !wasTyping)
            Log.Info("typing");

        wasTyping = Input.IsTyping;
        if (Input.Back)
            Game.Quit();
    }

    static void Tell(FormattableString text) => Log.Info(FormattableString.Invariant(text));

    T Control<T>(string name) where T : class => sheet.Search(name)!.Get<T>()!;

    void SetPace(Bar pace) => runners.ForEach(runner => runner.Speed = pace.Value * TopSpeed);

    void Cheer()
    {
        Audio.Play(Assets.Load<Sound>("Sounds/Effect/UI13")!);
        Tell($"cheers {++cheers}");
    }

    /// <summary>In pixels from the upper left, as the window system counts.</summary>
    void TellPlaces()
    {
        foreach (var name in new[] { "name", "pace", "list", "cheer" })
        {
            var center = Ui.ToScreen(Control<Widget>(name).Bounds.Center);
            Tell($"place of {name} {center.X:0} {Screen.Height - center.Y:0}");
        }

        Tell($"screen {Screen.Width} {Screen.Height}");
    }
}
