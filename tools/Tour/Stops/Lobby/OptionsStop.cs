namespace Tour;

/// <summary>The options: every page of every main tab.</summary>
sealed class OptionsStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        foreach (var tab in Enum.GetValues<OptionWindow.eMainTab_Lobby>())
        {
            LobbySceneUIController.Instance.OpenOptionWindow(null, tab);
            play.Seconds(1);
            var window = Scenes.FindOne<OptionWindow>()!;
            var pages = (UITabController[])
                [window.profileSubTabController, window.iconSubTabController, window.guideTabController, window.optionSubTabController];
            foreach (var page in pages[(int)tab].TabList)
            {
                play.Tap(page.Node);
                play.Seconds(0.5);
                stage.Shoot($"{tab}-{page.Node.Name}");
            }

            window.CloseAtOnce();
        }
    }
}
