namespace Client;

/// <summary>Keeps the lobby's camera from passing the hero so far that a narrow screen cuts him.</summary>
public sealed class HeroInView : Component
{
    /// <summary>From the middle of the hero to the edge of the screen, as a share of its height.</summary>
    const float Room = 0.24f;

    public Camera charater3DCamera = null!;

    // The camera's place as the page has set it, and what was left of it here.
    Vector3 place;
    Vector3 limited;

    protected override void LateFrame()
    {
        if (Node.Position != limited)
            place = Node.Position;

        var height = 2 * MathF.Tan(float.DegreesToRadians(charater3DCamera.Fov / 2)) * MathF.Abs(place.Z);
        var furthest = height * Math.Max(0, (DisplayManager.SCREENRATIO / 2) - Room);
        Node.Position = limited = place with { X = Math.Clamp(place.X, -furthest, furthest) };
    }
}
