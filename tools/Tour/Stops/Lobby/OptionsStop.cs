/*
 * Opens the options window once for each main tab and pictures every page in it. GiveHistory runs
 * first, so the profile has a photograph and battles to show. ShootPages goes through a tab's
 * pages, and only the Option tab goes on to ShootPopups, where ShootPopup opens, pictures and
 * closes one popup at a time. ShootPings varies the server list while its popup is open.
 */
namespace Tour;

/// <summary>The options: every page of every main tab.</summary>
sealed class OptionsStop : LobbyStop
{
    protected override void Visit()
    {
        GiveHistory();
        foreach (var tab in Enum.GetValues<OptionWindow.eMainTab_Lobby>())
        {
            LobbySceneUIController.Instance.OpenOptionWindow(null, tab);
            play.Seconds(1);
            var window = Scenes.FindOne<OptionWindow>()!;
            ShootPages(window, tab);
            if (tab is OptionWindow.eMainTab_Lobby.Option)
                ShootPopups(window);

            // Also clears away what ShootPopups leaves open, as the nickname view has no closing
            // step of its own.
            window.CloseAtOnce();
            play.Seconds(0.5);
        }
    }

    /// <summary>A photograph and some battles, for the profile to show.</summary>
    void GiveHistory()
    {
        // Ordered by name, so each run takes the same still. First throws if the folder has no
        // such picture.
        var photo = File.ReadAllBytes(Directory.GetFiles(Path.Combine(Assets.ContentFolder, "sprites/stills"), "*.jpg").Order().First());
        // A small local server answers each request with the photograph, and the stage holds it
        // while the profile loads from its address.
        ModelCenter.Player.PlayerInfo.PhotoUrl = stage.Hold(new PlainServer((_, _) => ScriptedServer.Http(photo))).Address;
        var records = ModelCenter.Player.RecordData;
        for (var battle = 1; battle <= 6; battle++)
        {
            // Values run against each other: battle 2 passes 2, 5, 180 and the list 1, 2, while
            // battle 6 passes 6, 1, 540 and 1 to 6.
            records.ModifyData(battle, (sbyte)battle, null, (sbyte)(7 - battle), 90 * battle, [.. Enumerable.Range(1, battle)],
                eBattleVariation.NormalMode);
        }

        // The last three cover other cases: a team battle, a ranked one without a list, and one
        // with only its number.
        records.ModifyData(7, 1, null, 9, 400, [1, 2], eBattleVariation.TeamMode);
        records.ModifyData(8, 2, null, 3, 250, null, eBattleVariation.NormalMode, eMatchMode.RankingTwo);
        records.ModifyData(9);
    }

    void ShootPages(OptionWindow window, OptionWindow.eMainTab_Lobby tab)
    {
        // Indexed by the tab's enum value, so the order here must match the enum's.
        UITabController[] pages =
            [window.profileSubTabController, window.iconSubTabController, window.guideTabController, window.optionSubTabController];
        foreach (var page in pages[(int)tab].TabList)
        {
            play.Tap(page.Node);
            play.Seconds(0.5);
            stage.Shoot($"{tab}-{page.Node.Name}");
            // Only a page that shows an emoticon goes on to have it tapped and pictured.
            if (Scenes.FindOne<EmoticonImage>() is not { IsShown: true } face)
                continue;

            play.Tap(face.Node);
            play.Seconds(0.5);
            stage.Shoot("emoticon");
            play.Seconds(2);
        }
    }

    void ShootPopups(OptionWindow window)
    {
        ShootPopup("account", "deleteAccountButton");
        foreach (var button in (string[])["languageButton", "servetButton", "pushButton", "couponButton"])
            ShootPopup("game", button);

        window.OnClickNicknameChangeButton();
        play.Seconds(1);
        play.Tap("diceButton");
        play.Seconds(1);
        stage.Shoot("nickname");
    }

    void ShootPopup(string page, string button)
    {
        // The popup's button lies on a page of its own, which has to be chosen first.
        play.Tap(Scenes.FindOne<OptionWindow>()!.optionSubTabController.Node.Search(page, hidden: false)!);
        play.Seconds(0.5);
        play.Tap(button);
        // Waits until the loading indicator is gone, so it isn't in the picture.
        play.Until(() => !DialogManager.IsShowIndicator);
        play.Seconds(1);
        if (Scenes.FindOne<ChoicePopup>() is { IsShown: true } choice)
        {
            // Takes the second choice, so the picture shows a selection being made; the grid needs
            // at least two entries.
            play.Tap(choice.grid.Node.Children[1].Search("background")!);
            play.Seconds(0.3);
        }

        stage.Shoot(button);
        if (Scenes.FindOne<SelectServerPopup>() is { IsShown: true } servers)
            ShootPings(servers);

        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
    }

    void ShootPings(SelectServerPopup servers)
    {
        // Two rounds give the first two locations different speeds, 40 and 250, then 480 and -1.
        // The pictures are named after the first, ping-40 and ping-480.
        foreach (var (first, second) in ((int, int)[])[(40, 250), (480, -1)])
        {
            var locations = Option.Instance.ServerLocations;
            (locations[0].PingSpeed, locations[1].PingSpeed) = (first, second);
            servers.UpdateUI();
            stage.Shoot($"ping-{first}");
        }
    }
}
