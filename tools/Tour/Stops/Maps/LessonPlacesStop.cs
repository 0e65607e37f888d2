/*
 * Loads the tutorial's scene without starting a battle, adds a camera and gathers a view of each
 * start position into one gallery of three columns.
 */
namespace Tour;

/// <summary>The places of the main tutorial's map, as the battle's camera sees them.</summary>
sealed class LessonPlacesStop : Stop
{
    const float CameraDistance = 13.5f;

    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        var load = Scenes.Load($"{MapData.Instance.GetData(GameConfig.MainTutorialMapId)!.SceneName}_01");
        stage.Until(() => load.Done);
        new Node("Camera").Add<Camera>();

        var page = new Gallery(stage, columns: 3, width: 640, height: 360);
        // Aims one unit above each position and labels the views from 0.
        foreach (var (number, place) in Scenes.FindOne<TutorialPositionsManager>()!.startPositions.Index())
            page.Take(place.WorldPosition + Vector3.UnitY, CameraDistance, $"{number}");

        page.Shoot("places");
    }
}
