/// <summary>Covers the first battle while its map is shown. The battle waits until that is over.</summary>
public sealed class MapTutorialWindow : FrameWindow
{
    const float OpeningSeconds = 1;

    /// <summary>Only the temple has a tour.</summary>
    public void StartTutorial()
    {
        if (ModelCenter.Battle.BattleModeData is not { } mode)
            GameSceneUIController.Instance.EndMapTutorial();
        else if (mode.Id == GameConfig.BattleModeId_Tutorial_AncientTemple)
            TutorialManager.Instance.StartTutorial(
                TutorialManager.eTutorialType.MapTutorial, FactorREFData.Instance.data.EventTutorialAncienttemple, EndWhenDone);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        TutorialManager.Prepare(
            TutorialManager.eTutorialType.MapTutorial, FactorREFData.Instance.data.EventTutorialAncienttemple);
    }

    protected override void OnStart() => After(OpeningSeconds, StartTutorial);

    static void EndWhenDone(bool isDone)
    {
        if (isDone)
            GameSceneUIController.Instance.EndMapTutorial();
    }
}
