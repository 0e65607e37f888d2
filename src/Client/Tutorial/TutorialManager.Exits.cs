// The back key, and the two questions that it asks.
public sealed partial class TutorialManager
{
    public bool BackPress()
    {
        if (CurrentTutorial is not { } module)
        {
            CurrentTutorial = null;
            return true;
        }

        if (tutorialType == eTutorialType.EventTutorial)
            exitPopup.Active = !exitPopup.Active;
        else if (tutorialType == eTutorialType.MainTutorial && module.IsSkippable)
            AskToSkip(!skipPopup.Active);

        return tutorialType == eTutorialType.OpeningMission;
    }

    /// <summary>Ends a tour of the lobby for good, also under a card that has stopped the game.</summary>
    public void OnClickExitPopup_Yes()
    {
        exitPopup.Active = false;
        SetPace(1);
        OnClickSkipButton();
    }

    public void OnClickExitPopup_No() => exitPopup.Active = false;

    public void OnClickSkipPopup_Yes()
    {
        AskToSkip(false);
        SkipTutorial(0);
    }

    public void OnClickSkipPopup_No() => AskToSkip(false);

    /// <summary>Shows or closes the question whether to skip the main tutorial. The game stands meanwhile.</summary>
    /// <remarks>The script may change its pace under the question, so the one that it wants by then is the one that returns.</remarks>
    public void AskToSkip(bool isAsked)
    {
        if (isAsked)
            _timeScale = Time.Scale;

        skipPopup.Active = isAsked;
        GameManager.Instance.SetTimeScale(isAsked ? 0 : _timeScale, 1);
    }
}
