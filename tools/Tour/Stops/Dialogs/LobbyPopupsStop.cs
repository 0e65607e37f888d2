/*
 * Opens the notice popup with no page to show, and waits for the node "failed" so that the picture
 * holds the fallback view.
 */
namespace Tour;

/// <summary>The notice board without its page.</summary>
sealed class LobbyPopupsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        Prefab.Find(nameof(NoticePopup))!.Spawn(Dialogs.popupParents, active: false).Get<NoticePopup>()!
            .Open(null, Dialogs.dialogWindow, isAlreadyOpenReady: true);
        stage.Play(1);
        stage.Await(() => Scenes.Find("failed") != null);
        stage.Shoot("notice");
    }
}
