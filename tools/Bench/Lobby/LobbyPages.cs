namespace Bench;

/// <summary>
/// A rich player opens each of the lobby's screens, scrolls its lists to their ends and closes it: the longest frame of it all,
/// and the garbage of an ordinary frame while a screen is looked at or scrolled for the second time.
/// </summary>
sealed class LobbyPages : Measurement
{
    const double SecondsAtRest = 1;
    const int FramesANotch = 6;

    public override string[] Names => ["lobby.pages", "lobby.alloc"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        using var play = new Playthrough();
        var visits = new LobbyVisits(play);
        var frames = new WatchedFrames(play);

        List<(double Longest, double Garbage, LobbyTarget Target)> costs = [];
        foreach (var target in LobbyVisits.Targets)
        {
            frames.Milliseconds.Clear();
            var screen = visits.Open(target);
            if (screen is OptionWindow options)
                VisitTabs(play, options);
            else
                screen.Node.All<UITabController>(hidden: false).ForEach(tabs => VisitTabs(play, tabs));

            var lists = screen.Node.All<Scroll>().FindAll(list => list is { Node.Shown: true, MustScroll: true });
            lists.ForEach(list => ScrollToEnd(play, list));

            var garbage = GarbageOf(frames, () => play.Seconds(SecondsAtRest));
            foreach (var list in lists)
            {
                list.ResetPosition();
                garbage = Math.Max(garbage, GarbageOf(frames, () =>
                {
                    ScrollToEnd(play, list);
                    play.Seconds(SecondsAtRest);
                }));
            }

            visits.Leave(target);
            costs.Add((frames.Milliseconds.Max(), garbage, target));
            Console.Error.WriteLine($"{target,-20} {frames.Milliseconds.Max(),6:0.0} ms {garbage,8:0} bytes");
        }

        var slowest = costs.MaxBy(cost => cost.Longest);
        report.Hitch("lobby.pages", slowest.Longest, slowest.Target);

        var dirtiest = costs.MaxBy(cost => cost.Garbage);
        report.Figure("lobby.alloc", dirtiest.Garbage, $"bytes ({dirtiest.Target})");
    }

    /// <summary>Each page of the options is made when its tab is first shown.</summary>
    static void VisitTabs(Playthrough play, OptionWindow options)
    {
        foreach (var mainTab in Enum.GetValues<OptionWindow.eMainTab_Lobby>())
        {
            options.SetTab(mainTab);
            VisitTabs(play, options.Node.All<UITabController>(hidden: false).Last());
        }

        // The longest list of all stays, to be scrolled.
        options.SetTab(OptionWindow.eMainTab_Lobby.Icon);
        options.iconSubTabController.SetTab(int.MaxValue);
        play.Seconds(SecondsAtRest);
    }

    static void VisitTabs(Playthrough play, UITabController tabs)
    {
        for (var tab = 0; tab < tabs.TabList.Count; tab++)
        {
            tabs.SetTab(tab);
            play.Seconds(SecondsAtRest);
        }
    }

    internal static void ScrollToEnd(Playthrough play, Scroll list)
    {
        for (var frame = 0; list.Amount < 0.999f; frame++)
        {
            if (frame % FramesANotch == 0)
                Inject.Wheel(Ui.ToScreen(list.Bounds.Center), -1);

            play.Seconds(FrameTime);
        }
    }

    internal static double GarbageOf(WatchedFrames frames, Action play)
    {
        frames.Bytes.Clear();
        play();
        return Median(frames.Bytes);
    }
}
