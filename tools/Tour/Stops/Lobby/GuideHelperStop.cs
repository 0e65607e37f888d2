/*
 * Turns on every kind of guide line, pictures the list at both ends, then turns all lines off to
 * show it empty.
 */
namespace Tour;

/// <summary>The list of what waits in the lobby: its button, all fourteen lines, and nothing.</summary>
sealed class GuideHelperStop : LobbyStop
{
    protected override void Visit()
    {
        var guide = ModelCenter.Guide;
        // Set in reverse, so the list isn't handed its lines in the enum's order.
        foreach (var type in Enum.GetValues<eGuideHelperType>().Reverse())
            guide.SetGuideHelper(type, 1, isSet: true, isActive: true);

        play.Seconds(0.5);
        stage.Shoot("button");
        play.Tap("guideHelperButton");
        play.Seconds(1);
        stage.Shoot("top");
        Scenes.FindOne<GuideHelperWindow>()!.scrollView.Amount = 1;
        play.Seconds(0.5);
        stage.Shoot("end");

        LobbySceneUIController.Instance.BackPress();
        // The lines stay in the list but inactive, and the window is opened by call instead of by
        // its button.
        guide.guideHelperList.ForEach(line => line.isActive = false);
        LobbySceneUIController.Instance.OpenGuideHelperWindow();
        play.Seconds(1);
        stage.Shoot("nothing");
    }
}
