namespace Brimzel.Map;

/// <summary>Sets of the ground's areas.</summary>
public static class GroundAreas
{
    /// <summary>Where one may be put without a pass: neither the final stage nor a team's start.</summary>
    public const int Open = (int)(eNavMeshLayer.Walkable | eNavMeshLayer.Room);
}
