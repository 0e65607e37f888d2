// Starting afresh without ending the process.
public partial class GameManager
{
    /// <summary>Drops the connections and the models and goes back to the splash, as soon as no scene is loading.</summary>
    public void RestartGame() => Run(Restart(), nameof(Restart));

    /// <summary>Wipes all that the game has stored on this device.</summary>
    public void InitializeDeviceData()
    {
        Settings.DeleteAll();
        Settings.Flush();
        Option.Instance.Load();
        RecordData.DeleteFile();
        GuideModel.DeleteFile();
    }

    IEnumerator<Wait> Restart()
    {
        var scenes = SceneControlManager.Instance;
        yield return Wait.Until(() => !scenes.IsChangingScene);

        // The arrival of the splash voids this hold.
        DialogManager.ShowIndicator();

        FriendsModel.PlayerOccupied.Raise();
        LobbyTimers.Instance?.DestroyMultiTimers();
        isTutorial = false;
        GameConfig.isShowProductPromotion = true;

        WebManager.Instance.Clear();
        BattleMatchManager.Instance.Clear();
        BattleNetManager.Instance.Clear();
        ChattingServerManager.Instance.ForceDisconnect();
        DialogManager.Instance.dialogWindow.ClearPopup();
        if (DialogManager.Instance.webViewPopup is { IsShown: true } page)
            page.CloseAtOnce();

        // Its screens must not draw themselves from models that are nobody's.
        foreach (var scene in Node.Roots.Where(root => !root.OutlivesScenes).ToList())
            scene.Active = false;

        ModelCenter.ReleaseInstance();
        Assets.Trim();
        GC.Collect();

        scenes.LoadScene(eScene.Splash);
        ModelCenter.Etc.CurrentLobbyWindow = eLobbyFrameWindow.Home;
    }
}
