namespace Engine;

/// <summary>All that stands still on one square of a map, as one mesh: props first, then the ground, which casts no shadow.</summary>
sealed record MapCell(Mesh Mesh, int PropIndices)
{
    /// <summary>Metres; a view takes in a dozen cells or two.</summary>
    public const float Side = 10;

    /// <summary>Builds all cells of a map, on all cores.</summary>
    public static MapCell[] BuildAll(MapPlan plan)
    {
        var props = plan.Props.Select(prop => (Prop: prop, Mesh: prop.Order.Make()!)).ToList();
        var surroundings = CellLight.Of(props);
        var ground = new GroundPlan(plan);

        var propsByCell = props.ToLookup(placed => CellOf(placed.Prop.Place));
        var stonesByCell = ground.Stones().ToLookup(stone => CellOf(ArtSpace.ToWorld(stone.Middle.OnGround())));
        var soilByCell = ground.SoilSquares().ToLookup(square => CellOf(ArtSpace.ToWorld(GroundPlan.SoilPoint(square).OnGround())));
        var cells = propsByCell.Select(cell => cell.Key).Union(stonesByCell.Select(cell => cell.Key))
            .Union(soilByCell.Select(cell => cell.Key));

        return [.. cells.AsParallel().AsOrdered().Select(cell =>
        {
            var middle = (new Vector2(cell.X, cell.Z) + new Vector2(.5f)) * Side;
            var builder = new CellBuilder(surroundings.Near(middle.OnGround(), Side));
            foreach (var (prop, mesh) in propsByCell[cell])
                builder.AddProp(prop, mesh);

            var propIndices = builder.Mesh.IndexCount;

            // From the top down, so that what is covered fails the depth test before it is shaded.
            foreach (var stone in stonesByCell[cell].OrderByDescending(stone => stone.Height))
                builder.AddStone(stone);

            foreach (var square in soilByCell[cell])
                builder.AddSoil(ground, square);

            var whole = builder.Mesh.ToMesh($"cell {cell}");
            whole.PrepareSieve();
            return new MapCell(whole, propIndices);
        })];
    }

    static (int X, int Z) CellOf(Vector3 place) => ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Z / Side));
}
