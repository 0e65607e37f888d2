namespace Client;

/// <summary>Marks on the map's picture how the player's hero gets to the middle. Its first child is the footstep.</summary>
public sealed class MapRoute : Component
{
    const float Stride = 4;

    protected override void OnCreate()
    {
        var template = Node.Children[0];
        template.Active = false;
        if (HeroManager.Instance?.MyHero is not { } hero)
            return;

        var last = hero.Node.WorldPosition;
        List<Vector3> corners = [];
        Ground.FindPath(last, Vector3.Zero, Ground.AllAreas, corners);
        foreach (var corner in corners)
        {
            var way = corner - last;
            for (var gone = Stride; gone < way.Length(); gone += Stride)
                AddStep(last + (way.Normalized() * gone));

            last = corner;
        }

        void AddStep(Vector3 place)
        {
            var step = template.CopyAtOrigin(Node);
            step.Position = MinimapScale.Of(place, zoom: 1);
            step.Active = true;
        }
    }
}
