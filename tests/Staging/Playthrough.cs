using Server;
using Tolvan;

namespace Staging;

/// <summary>
/// The whole game against real local servers, on a manual clock that stands still while a request is on its way.
/// Tests, the tour and the bench all reach the lobby through it, by the player's own road.
/// </summary>
public sealed partial class Playthrough : IDisposable
{
    const double FrameTime = 1.0 / 60;
    const int MostPopupsInARow = 50;

    /// <summary>The buttons by which a player goes on from a popup that opened by itself, in the order in which they are tried.</summary>
    static readonly string[] WaysOn =
        ["OkayButton", "okButton", "yesButton", "declineButton", "confirmButton", "takeGiftButton", "receiveButton"];

    /// <summary>A Wednesday morning, far from any midnight and weekend.</summary>
    static readonly DateTimeOffset UsualStart = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);

    readonly GameClock clock = new();
    readonly bool seasoned;
    LocalServers? servers;
    int nextSeed;

    /// <summary>Starts the servers in the data folder of the started game, and the client at its first splash.</summary>
    /// <param name="seed">Of all that the servers draw.</param>
    /// <param name="seasoned">Whether new accounts have their tutorials behind them.</param>
    /// <param name="application">Starts something else than the game.</param>
    public Playthrough(DateTimeOffset? start = null, int seed = 1, bool seasoned = true, Action? application = null)
    {
        this.seasoned = seasoned;
        nextSeed = seed;
        clock.Start = start ?? UsualStart;
        StartServers();
        ProjectSettings.GateAddress = Servers.GateAddress;
        (application ?? StartUp.Begin)();
    }

    /// <summary>Plays on the servers of another process, to which the action leads the client.</summary>
    public Playthrough(Action begin) => begin();

    public LocalServers Servers => servers ?? throw new InvalidOperationException("The servers run in another process.");

    public static bool IsPopupOpen => DialogManager.Instance.IsShowPopup || IsLobbyCovered
        || Scenes.FindOne<ResultWindow>() is { childrenWindows.Count: > 0 };

    /// <summary>Runs one frame of so many seconds; a measurement puts its clock around it.</summary>
    public Action<double> Step { get; set; } = Game.Step;

    public long PlayerId => WebManager.Instance.webClient!.Suid;

    /// <summary>The scene is in, no panel covers it and nothing holds the screen.</summary>
    public static bool IsSettledIn(eScene scene) =>
        SceneControlManager.Instance is { IsChangingScene: false } scenes && scenes.CurrentScene == scene
        && DialogManager.Instance.CurrentSceneLoadingPanel == null && !DialogManager.IsShowIndicator;

    /// <summary>It has faded in, and a tap on its middle would land on it and count.</summary>
    public static bool CanTap(Node node) => node.Get<Widget>() is { FinalAlpha: 1 } widget
        && Ui.TouchableAt(widget.Bounds.Center)?.Node is { } touched && touched.IsAtOrBelow(node)
        && touched.Get<Button>() is not { TakesPresses: false };

    /// <summary>Agrees to the terms and plays as a guest where the game asks for that, and waits for the lobby.</summary>
    public Playthrough EnterLobby()
    {
        if (Option.Instance.IsNew)
        {
            ReachSignInButtons();
            Tap("Guest");
        }

        return ArriveInLobby();
    }

    /// <summary>Enters the lobby once more after a change to the player's account, as after a long absence.</summary>
    public Playthrough EnterLobbyAs(Action<Player> change)
    {
        EnterLobby().Servers.Accounts.Change(PlayerId, change);
        RestartClient();
        return EnterLobby();
    }

    /// <summary>Waits for the lobby, and goes on from whatever its home page tells or offers, until the page lies bare.</summary>
    public Playthrough ArriveInLobby()
    {
        Until(() => IsSettledIn(eScene.Lobby));
        AnswerPopups();
        return this;
    }

    /// <summary>
    /// Closes every popup that is open or that follows one, as a player in a hurry does: by its button, or else by Escape.
    /// </summary>
    public void AnswerPopups() => AnswerWhile(() => IsPopupOpen);

    /// <summary>As above, but leaves the screen below as it is: only what lies above every scene is answered.</summary>
    public void AnswerDialogs() => AnswerWhile(() => DialogManager.Instance.IsShowPopup);

    /// <summary>Waits for a dialog, and answers it and those that follow.</summary>
    public void AnswerNextDialog()
    {
        Until(() => DialogManager.Instance.IsShowPopup, what: "a dialog");
        AnswerDialogs();
    }

    public void ReachSignInButtons()
    {
        Tap("firstButton");
        Until(() => CanTap("Guest"));
    }

    /// <summary>Answers a platform's question who is playing, with somebody new.</summary>
    public void CreateIdentity(string name)
    {
        Until(() => Scenes.FindOne<IdentityChooser>() != null);
        Scenes.FindOne<IdentityChooser>()!.newName.SetText(name, notify: true);
        Tap("create");
    }

    /// <summary>Waits until a shown widget of that name takes touches, and taps it.</summary>
    public void Tap(string node)
    {
        Until(() => CanTap(node), what: $"a touchable '{node}'");
        Tap(Scenes.Find(node)!);
    }

    public void Tap(Node node)
    {
        Inject.Click(Ui.ToScreen(node.Get<Widget>()!.Bounds.Center));
        Frame();
    }

    public void Seconds(double seconds)
    {
        for (var frame = 0; frame < Math.Round(seconds / FrameTime); frame++)
            Frame();
    }

    /// <exception cref="TimeoutException">The game's clock has run for that long in vain.</exception>
    public void Until(Func<bool> holds, double seconds = 30, string what = "the condition")
    {
        for (var end = Time.Real + seconds; !holds(); Frame())
        {
            if (Time.Real > end)
                throw new TimeoutException($"Waited {seconds} s of play for {what}, in the scene {Scenes.Current}.");
        }
    }

    /// <summary>Moves the servers' clock on. The client hears of it with its next alive call, which is made at once.</summary>
    public void Skip(TimeSpan time)
    {
        clock.Start += time;
        WebManager.Instance.webClient?.RequestAlive();
        Frame();
    }

    /// <summary>Starts the client afresh, while the servers and their battles go on.</summary>
    public void RestartClient()
    {
        var (folder, played) = (Game.DataFolder, TimeSpan.FromSeconds(Time.Real));
        Game.Reset();
        clock.Start += played;
        clock.Release();
        Game.Start(folder);
        ProjectSettings.GateAddress = Servers.GateAddress;
        StartUp.Begin();
    }

    /// <summary>
    /// The servers die and start again on other ports, while the client goes on. They find their files as they lay on the disk
    /// at that moment: whatever an orderly end would still have written is lost.
    /// </summary>
    public void KillServers()
    {
        var remains = Directory.GetFiles(Game.DataFolder, "accounts.db*").ToDictionary(file => file, File.ReadAllBytes);
        Servers.Dispose();
        foreach (var (file, bytes) in remains)
            File.WriteAllBytes(file, bytes);

        StartServers();
    }

    public void Dispose() => servers?.Dispose();

    static bool IsLobbyCovered => LobbySceneUIController.Instance is { } lobby
        && (lobby.commonWindow.childrenWindows.Count > 0 || lobby.CurrentFrameWindow is { childrenWindows.Count: > 0 }
            || lobby.homeWindow.leagueUpdateAnimation.resultGroup.Shown);

    /// <summary>The home page still has something to tell or to offer, though nothing is open at this moment.</summary>
    static bool IsMoreToCome => !IsPopupOpen && LobbySceneUIController.Instance is { homeWindow.IsStartProcessing: true };

    static IEnumerable<string> OpenPopups => Node.Roots.SelectMany(root => root.All<PopupWindow>(hidden: false))
        .Select(popup => popup.Node.Name);

    /// <summary>Between two answers it gives the next popup time to open.</summary>
    void AnswerWhile(Func<bool> isOpen)
    {
        for (var answers = 0; ; answers++)
        {
            Until(() => !DialogManager.IsShowIndicator && !DialogManager.Instance.shopResult._blockTouch.Shown && !IsMoreToCome);
            if (!isOpen())
                return;
            if (answers == MostPopupsInARow)
                throw new TimeoutException($"There is always another popup, now {string.Join(", ", OpenPopups)}.");

            if (DialogManager.Instance.dialogWindow.IsOpenRirer)
                OpenBoxes();
            else if (Array.Find(WaysOn, CanTap) is { } button)
                Tap(button);
            else
                Inject.Tap(Key.Escape);

            Seconds(0.5);
        }
    }

    /// <summary>One key opens each box, skips what it can and closes the last.</summary>
    void OpenBoxes()
    {
        while (DialogManager.Instance.dialogWindow.IsOpenRirer)
        {
            Inject.Tap(Key.Enter);
            Seconds(0.1);
        }
    }

    void StartServers() => servers = LocalServers.StartAsync(
        Game.DataFolder, clock: clock, seed: nextSeed++, seasoned: seasoned, log: line => Log.Info($"Server: {line}")).Result;

    static bool CanTap(string name) => Scenes.Find(name) is { } node && CanTap(node);
}
