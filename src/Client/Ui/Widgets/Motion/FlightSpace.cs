namespace Client;

/// <summary>A node's place as a flight measures it: in the world, or in its parent.</summary>
static class FlightSpace
{
    public static Vector3 PlaceIn(this Node node, bool world) => world ? node.WorldPosition : node.Position;

    public static void PutIn(this Node node, bool world, Vector3 place)
    {
        if (world)
            node.WorldPosition = place;
        else
            node.Position = place;
    }
}
