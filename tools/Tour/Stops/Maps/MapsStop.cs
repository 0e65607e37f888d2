using Client;

namespace Tour;

/// <summary>Each battle map: its minimap beside its photographs, and what the battle camera sees at some of its marks.</summary>
sealed class MapsStop : Stop
{
    static readonly string[] Sights = ["start", "shop", "monsters", "final-gate", "obstruct-gate", "warp", "bush", "roof"];

    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        foreach (var map in MapData.Instance.Rows)
        {
            var sheet = new Node("Sheet").Add<Panel>().Node;
            new Node("Thumbnail", sheet).Add(new Picture { Texture = MapPictures.Thumbnail(map), Size = new Vector2(1280, 720) });
            new Node("Minimap", sheet)
            {
                Position =
                new Vector3(-390, 110, 0)
            }.Add(new Sprite { SpriteName = map.MinimapResourceName });
            MapPictures.Finish();
            stage.Shoot(map.SceneName);
            sheet.DestroyNow();

            var load = Scenes.Load($"{map.SceneName}_01");
            stage.Until(() => load.Done);
            var camera = new Node("Camera").Add(new Camera { Fov = 34 }).Node;
            camera.Angles = new Vector3(40, 0, 0);
            foreach (var mark in Scenes.FindOne<Scenery>()!.Plan!.Marks.Where(mark =>
                Sights.Contains(mark.Name)).DistinctBy(mark => mark.Name))
            {
                camera.Position = mark.Place + Vector3.UnitY - camera.Forward * 15;
                stage.Shoot($"{map.SceneName}-{mark.Name}");
            }

            camera.DestroyNow();
        }
    }
}
