using static TutorialManager;

// The tours that begin on this page.
public sealed partial class HomeWindow
{
    /// <summary>Those that could not go on. They are not tried again before the next visit to the lobby.</summary>
    readonly HashSet<uint> stuckTours = [];

    /// <summary>Shows the way into a battle. It is no part of what the page tells by itself.</summary>
    public void FirstTutorialCheck(Action<bool> onFinished) => TourStep(Factors.EventTutorialBattle, isDue: true, onFinished);

    /// <summary>Shows the rewards of the player's levels. It is no part of what the page tells by itself.</summary>
    public void CheckProfileTutorial(Action<bool> onFinished) => TourStep(Factors.EventTutorialProfile, isDue: true, onFinished);

    void CheckFreeRirerTutorial(Action<bool> onFinished) =>
        TourStep(Factors.EventTutorialFreerirer, ModelCenter.Product.Free1Ticket != 0, onFinished);

    void CharacterTutorialCheck(Action<bool> onFinished) => TourStep(Factors.EventTutorialCharacter, isDue: true, onFinished);

    /// <summary>Starts a tour that is due, and ends the page's chain with it.</summary>
    void TourStep(uint tour, bool isDue, Action<bool> onFinished)
    {
        if (GameManager.Instance.isTutorial && !Battle.IsConnectingRoom)
        {
            TutorialManager.Instance.ContinueTutorial();
            onFinished(true);
            return;
        }

        var starts = isDue && !Battle.IsConnectingRoom && !Player.CheckTutorial(tour) && !stuckTours.Contains(tour);
        onFinished(!starts);
        if (starts)
            TutorialManager.Instance.StartTutorial(eTutorialType.EventTutorial, tour, isDone => EndTour(tour, isDone));
    }

    /// <summary>The page goes on with what it has to tell, unless the tour has led away from it.</summary>
    void EndTour(uint tour, bool isDone)
    {
        if (!isDone)
            stuckTours.Add(tour);

        if (IsAlive && Lobby.CurrentFrameWindow == this && Lobby.ShownShop == null)
            StartProcess();
    }
}
