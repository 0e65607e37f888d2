namespace Client;

/// <summary>The one mapping between the ground and the pictures of the map; the world's z is a picture's y.</summary>
public static class MinimapScale
{
    /// <summary>The zoom of the pin map and the warp maps.</summary>
    public const float Doubled = 2;

    /// <summary>Units of the map's picture a metre.</summary>
    public static float Ratio => MapManager.Instance.CurrentMapData?.MinimapRatio ?? 1;

    public static Vector3 Of(Vector3 world, float zoom) => new(world.XZ() * zoom * Ratio, 0);

    public static Vector3 ToWorld(Vector2 onMap, float zoom) => (onMap / (zoom * Ratio)).OnGround();
}
