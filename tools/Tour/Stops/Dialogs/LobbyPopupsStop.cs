namespace Tour;

/// <summary>The choice of a ticket box, and the notice board without its page.</summary>
sealed class LobbyPopupsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        var choice = Spawn<SelectableRewardPopup>();
        choice.Open(null, Dialogs.dialogWindow, args: [SelectableRewardData.Instance.Rows[2].Id, 5]);
        stage.Play(1);
        stage.Click("plusButton");
        stage.Play(0.5);
        stage.Shoot("choice");
        choice.CloseAtOnce();

        Spawn<NoticePopup>().Open(null, Dialogs.dialogWindow, isAlreadyOpenReady: true);
        stage.Play(1);
        stage.Await(() => Scenes.Find("failed") != null);
        stage.Shoot("notice");
    }

    static T Spawn<T>() where T : PopupWindow => Prefab.Find(typeof(T).Name)!.Spawn(Dialogs.popupParents, active: false).Get<T>()!;
}
