/*
 * Drives a new playthrough up to the lobby, waiting for a screen to appear and pausing before its
 * picture. The waits follow the order of the game's own screens, so they can't be swapped.
 */
namespace Tour;

/// <summary>What a new player sees, from the maker's splash to the lobby.</summary>
sealed class FirstStartStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough());
        play.Seconds(1.5);
        stage.Shoot("splash");

        play.Until(() => Scenes.Find(nameof(EULAPopup)) != null);
        play.Seconds(1);
        stage.Shoot("terms");

        play.ReachSignInButtons();
        play.Seconds(1);
        stage.Shoot("title");

        play.Tap("Guest");
        play.Until(() => DialogManager.Instance.CurrentSceneLoadingPanel != null);
        play.Seconds(0.5);
        var pictures = Scenes.FindOne<NormalSceneLoadingPanel>()!.backgrounds;
        foreach (var (index, picture) in pictures.Index())
        {
            // Leaves one background active at a time, so a single loading screen yields a picture
            // of each.
            Array.ForEach(pictures, each => each.Active = each == picture);
            stage.Shoot($"loading{index + 1}");
        }

        play.ArriveInLobby();
        stage.Shoot("lobby");
    }
}
