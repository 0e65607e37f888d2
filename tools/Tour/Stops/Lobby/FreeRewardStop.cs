namespace Tour;

/// <summary>The day's free gifts: the first due, the money on its way to the wallet, the third due, and all taken.</summary>
sealed class FreeRewardStop : LobbyStop
{
    protected override void Visit()
    {
        var state = ModelCenter.Player.rirerState;
        play.Tap("freeRewardButton");
        Look("first");

        play.Tap("receiveButton");
        play.Until(() => DialogManager.Instance.IsShowPopup);
        play.Tap("OkayButton");
        play.Seconds(0.7);
        stage.Shoot("flight");

        state.FreeOpenedCycle = 3;
        Scenes.FindOne<FreeRewardWindow>()!.UpdateUI();
        Look("fourth");

        state.FreeOpenedCycle = 5;
        Scenes.FindOne<FreeRewardWindow>()!.UpdateUI();
        Look("all");
    }
}
