/*
 * Loads the design data, then photographs the plan of each map twice from one unit above its
 * `view` mark, larger for the thumbnail and smaller for the flag. A plan without that mark throws.
 */
namespace Tour;

/// <summary>Photographs the maps at their <c>view</c> marks, as files for <c>content/maps/pictures</c>.</summary>
sealed class MapPicturesStop : Stop
{
    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        foreach (var map in MapData.Instance.Rows)
        {
            var plan = Assets.Load<MapPlan>($"battle/{map.SceneName}")!;
            var view = plan.Marks.First(mark => mark.Name == "view").Place + Vector3.UnitY;
            stage.Save(new MapPhoto(plan, view, Pitch: 20, Distance: 19).Take(1280, 720), map.ThumbnailName);
            stage.Save(new MapPhoto(plan, view, Pitch: 28, Distance: 20).Take(480, 270), map.FlagName);
            Assets.Trim();
        }
    }
}
