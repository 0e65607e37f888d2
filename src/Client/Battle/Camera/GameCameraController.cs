/*
 * Shows one of two camera rigs by switching their nodes on and off. The hero's rig must be
 * assigned beforehand, while the tutorial's is spawned the first time it is asked for and then
 * kept for later showings. From the start until it is destroyed, it also listens for heroes'
 * deaths and passes the player's own on to the hero's rig.
 */
using Brimzel.String.Notification;

/// <summary>The battle's cameras: it switches between the one that follows a hero and that of a map's tutorial.</summary>
public sealed class GameCameraController : SingletonBehaviour<GameCameraController>
{
    public const string RES_MAP_TUTORIAL_CAMERA_PATH = "Prefabs/Camera/MapTutorialCameraController";

    public HeroCameraController heroCameraController = null!;
    public Node? mouseTouchPad;

    public MapTutorialCameraController? mapTutorialCam { get; private set; }

    public void ShowMapTutorialCam()
    {
        heroCameraController.Node.Active = false;
        if (mapTutorialCam == null)
        {
            mapTutorialCam = Node.Spawn(RES_MAP_TUTORIAL_CAMERA_PATH, Node).Ensure<MapTutorialCameraController>();
            // Only a new rig is placed where the hero's camera stands; a later showing begins
            // wherever it was left.
            mapTutorialCam.Node.Position = heroCameraController.Node.Position;
        }

        mapTutorialCam.Node.Active = true;
    }

    public void ShowHeroCam()
    {
        heroCameraController.Node.Active = true;
        mapTutorialCam?.Node.Active = false;
    }

    public void ShowSpectatorMode()
    {
        heroCameraController.Node.Active = true;
        heroCameraController.ShowSpectatorMode();
    }

    protected override void OnStart()
    {
        heroCameraController.mainCamera.Bloom = Option.Instance.Quality == Option.eQuality.High;
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
        mouseTouchPad?.Active = false;
    }

    protected override void OnDestroy()
    {
        if (NotificationCenter.IsLive())
            NotificationCenter.Instance.RemoveObserver(this, GameMessage.DeadHero);
    }

    void DeadHero(NotificationCenter.Notification isMyHero)
    {
        // With the flag false, the hero's rig keeps its usual offset and damping.
        if (isMyHero.bValue)
            heroCameraController.DeadHero();
    }
}
