/*
 * Turns an effect's layers into triangles for one view and one age. The static Emit skips effects
 * that are over or out of sight, then builds a shape for each layer that is alive; the constructor
 * works out the values its pieces share, and the instance Emit draws them piece by piece into the
 * batch. Nothing is kept between frames: variation comes from ArtSpace.Chance, asked with the
 * number of the piece or of the play. Ground shapes pass through the place matrix, while those
 * facing the camera are built in world space and multiply by scale themselves.
 */
namespace Engine;

/// <summary>One layer of an effect at one moment of its life, and its triangles.</summary>
readonly struct LayerShape
{
    /// <summary>Above the ground and what is inlaid in it.</summary>
    const float Lift = .02f;

    /// <summary>Pixels.</summary>
    const float ThinnestRing = 2;

    /// <summary>
    /// Degrees above the ground.
    /// </summary>
    const float SteepestSpark = 70;

    /// <summary>The brightness of the side of a spike that looks away from the light.</summary>
    const float Shade = .62f;

    readonly FlatBatch batch;
    readonly EffectLayer layer;
    readonly Matrix4x4 place;
    readonly Vector3 colour;
    readonly float growth;
    /// <summary>
    /// In the node's units, as is width; either the place matrix or a factor of scale brings them
    /// to metres.
    /// </summary>
    readonly float radius;
    readonly float opacity;
    readonly float width;
    readonly float turn;

    /// <summary>The node's scale, for what faces the camera and so has no axes of its own.</summary>
    readonly float scale;

    LayerShape(FlatBatch batch, EffectLayer layer, in Matrix4x4 node, Vector4 owner, float age, float progress, int play)
    {
        this.batch = batch;
        this.layer = layer;
        // Measured along one axis only, so the node is taken to be scaled evenly.
        scale = node.X.Length();
        // Fast at first, then slowing: halfway through its life a layer has made .875 of its
        // growth. Steady layers grow evenly.
        growth = layer.IsSteady ? progress : 1 - (1 - progress) * (1 - progress) * (1 - progress);
        radius = float.Lerp(layer.FromRadius, layer.ToRadius, growth);
        colour = layer.Colour ?? owner.AsVector3();
        // Fades late: .75 of the opacity is left at half the life. Steady layers do not fade.
        opacity = layer.Alpha * owner.W * (layer.IsSteady ? 1 : 1 - progress * progress);
        // Dividing by the scale cancels the later multiplication by it, which keeps a thin layer's
        // width in metres.
        width = layer.Width * (layer.IsSteady ? 1 : 1 - progress) / (layer.IsThin && scale > 0 ? scale : 1);
        // Maps a chance of 0 to 1 onto -Tilt to +Tilt. It depends on the play and not on the age,
        // so the tilt holds while the effect runs.
        turn = layer.Turn + layer.Spin * age + layer.Tilt * (2 * ArtSpace.Chance(play, 1) - 1);

        var heading = layer.IsUnturned ? Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(node.Translation) : node;
        // The offset comes before the node's matrix, so At and Rise turn and scale with the node.
        place = Matrix4x4.CreateTranslation(layer.At + Vector3.UnitY * layer.Rise * progress) * heading;
        // Applied after the node's matrix, so that Near stays in world metres at any scale.
        place.Translation -= batch.Forward * layer.Near;
    }

    /// <param name="owner">The colour of <c>team</c> layers, and the opacity of all.</param>
    /// <param name="play">How often it has been played; its tilt differs each time.</param>
    public static void Emit(FlatBatch batch, EffectRecipe recipe, in Matrix4x4 node, Vector4 owner, float age, int play = 0)
    {
        // Tests a cube that encloses all layers at any age, so the whole effect is skipped or
        // drawn together.
        var reach = new Vector3(recipe.Reach);
        if (age >= recipe.Seconds || !batch.Frustum.Touches(new Bounds3(-reach, reach).Transformed(node)))
            return;

        foreach (var layer in recipe.Layers)
        {
            // Must be set before the layer's triangles are added, since the batch sorts them by
            // this flag as they come.
            batch.IsOnGround = layer.Kind is LayerKind.Ring or LayerKind.Disc or LayerKind.Lane;
            if (layer.ProgressAt(age) is { } progress)
                new LayerShape(batch, layer, node, owner, age, progress, play).Emit();
        }

        // Whatever is added to the batch next must not end up among the ground triangles.
        batch.IsOnGround = false;
    }

    void Emit()
    {
        // These three are one figure each; repeating them by Count would only stack copies in the
        // same place.
        var pieces = layer.Kind is LayerKind.Lane or LayerKind.Slash or LayerKind.Beam ? 1 : layer.Count;
        for (var i = 0; i < pieces; i++)
        {
            switch (layer.Kind)
            {
                case LayerKind.Ring:
                    RingPiece(Yaw(i), Yaw(i + 1));
                    break;
                case LayerKind.Disc:
                    DiscPiece(Yaw(i), Yaw(i + 1));
                    break;
                case LayerKind.Lane:
                    Lane();
                    break;
                case LayerKind.Glow:
                    GlowPiece(batch.Across(Yaw(i)), batch.Across(Yaw(i + 1)));
                    break;
                case LayerKind.Star:
                    StarPoint(i);
                    break;
                case LayerKind.Sparks:
                    Spark(i);
                    break;
                case LayerKind.Puffs:
                    Puff(i);
                    break;
                case LayerKind.Slash:
                    Slash();
                    break;
                case LayerKind.Hoop:
                    HoopPiece(batch.Across(Yaw(i)), batch.Across(Yaw(i + 1)));
                    break;
                case LayerKind.Beam:
                    Beam();
                    break;
                case LayerKind.Spikes:
                    Spike(i);
                    break;
                case LayerKind.Motes:
                    Mote(i);
                    break;
                case LayerKind.Chunks:
                    Chunk(i);
                    break;
            }
        }
    }

    /// <summary>Its edges fade over a pixel, so that they have no teeth, and from afar it keeps the width of a line.</summary>
    void RingPiece(float from, float to)
    {
        // The size of a pixel in the node's units, because the radii are scaled again by the place
        // matrix.
        var pixel = scale > 0 ? batch.PixelAt(place.Translation) / scale : 0;
        var (first, second) = (ArtSpace.Heading(from), ArtSpace.Heading(to));
        // With radius 2, width .06 and a pixel of .05, the two-pixel minimum of .1 wins: inner is
        // 1.9, and the soft edges run from 1.85 and out to 2.05.
        var inner = MathF.Max(0, radius - MathF.Max(width, ThinnestRing * pixel));
        Band(first, second, (MathF.Max(0, inner - pixel), 0), (inner, 1));
        Band(first, second, (inner, 1), (radius, 1));
        Band(first, second, (radius, 1), (radius + pixel, 0));
    }

    void Band(Vector3 first, Vector3 second, (float Radius, float Share) near, (float Radius, float Share) far)
    {
        // Drops bands without breadth, such as the inner fade once the ring has closed to a disc.
        if (near.Radius < far.Radius)
        {
            batch.Quad(
                OnGround(first * near.Radius, near.Share), OnGround(first * far.Radius, far.Share),
                OnGround(second * far.Radius, far.Share), OnGround(second * near.Radius, near.Share));
        }
    }

    void DiscPiece(float from, float to) => batch.Triangle(
        OnGround(Vector3.Zero, layer.Core),
        OnGround(ArtSpace.Heading(from) * radius, layer.Brim),
        OnGround(ArtSpace.Heading(to) * radius, layer.Brim));

    void Lane()
    {
        const float AtStart = .3f;
        // Runs along the node's Z axis from its origin. With radius 4 and width 1 the sides end at
        // 3.5 and the point at 4; the length never goes below 0 for a short lane.
        var (side, shoulder) = (Vector3.UnitX * width / 2, Vector3.UnitZ * MathF.Max(0, radius - width / 2));
        batch.Quad(OnGround(-side, AtStart), OnGround(side, AtStart), OnGround(shoulder + side), OnGround(shoulder - side));
        batch.Triangle(OnGround(shoulder - side), OnGround(shoulder + side), OnGround(Vector3.UnitZ * radius));
    }

    void GlowPiece(Vector3 first, Vector3 second)
    {
        const float Knee = .35f;
        const float AtKnee = .3f;
        var (middle, reach) = (place.Translation, radius * scale);
        // Opacity drops to .3 at 35 percent of the radius and then slowly to 0, which gives a
        // bright core with a wide, faint halo.
        var (a, b) = (Vertex(middle + first * reach * Knee, AtKnee), Vertex(middle + second * reach * Knee, AtKnee));
        batch.Triangle(Vertex(middle), a, b);
        batch.Quad(a, Vertex(middle + first * reach, 0), Vertex(middle + second * reach, 0), b);
    }

    void StarPoint(int i)
    {
        // Counted from the node's own heading, so that two blows in a row do not look alike.
        var degrees = Yaw(i) - float.RadiansToDegrees(MathF.Atan2(place.M31, place.M33));
        var (middle, side) = (place.Translation, batch.Across(degrees + 90) * width * scale);
        batch.Triangle(Vertex(middle - side), Vertex(middle + side), Vertex(middle + batch.Across(degrees) * Reach(i) * scale));
    }

    void Spark(int i)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(SteepestSpark * ArtSpace.Chance(i, 2)));
        var way = ArtSpace.Heading(Yaw(i)) * cos + Vector3.UnitY * sin;
        var (middle, ahead) = (Vector3.Transform(way * Reach(i), place), Vector3.TransformNormal(way * width, place));
        // Square to both the flight and the view, so the spark shows its full width. It is zero
        // when the spark flies straight along the view, and could not be normalised below.
        var side = Vector3.Cross(ahead, batch.Forward);
        if (side == Vector3.Zero)
            return;

        side *= width * scale / 2 / side.Length();
        // A kite with its tip one width ahead and a tail five widths long behind.
        batch.Quad(Vertex(middle + ahead), Vertex(middle + side), Vertex(middle - 5 * ahead), Vertex(middle - side));
    }

    void Puff(int i)
    {
        var height = width / 2 + .3f * growth * ArtSpace.Chance(i, 2);
        var middle = Vector3.Transform(ArtSpace.Heading(Yaw(i)) * Reach(i) + Vector3.UnitY * height, place);
        var size = width * scale * (.5f + .5f * ArtSpace.Chance(i, 3));
        Solid(EffectSolid.Ball, middle, new Vector3(size), Tumbled(i, 40 * growth));
    }

    void Chunk(int i)
    {
        // Thrown up and fallen back at the end of its life, at which it is small but still whole.
        const float ShrinksFrom = .7f;
        // Undoes the easing of growth, which gives back the plain progress: a growth of .875
        // becomes .5. A thrown piece then moves outward at an even pace.
        var flown = layer.IsSteady ? growth : 1 - MathF.Cbrt(1 - growth);
        // The factor 4f(1 - f) is a parabola: 0 at both ends and 1 halfway, where the piece is
        // highest.
        var height = layer.Height * (.4f + .6f * ArtSpace.Chance(i, 2)) * 4 * flown * (1 - flown);
        var distance = float.Lerp(layer.FromRadius, layer.ToRadius, flown) * (.5f + .5f * ArtSpace.Chance(i, 1));
        var middle = Vector3.Transform(ArtSpace.Heading(Yaw(i)) * distance + Vector3.UnitY * height, place);
        // Full size until .7 of the flight, half at .85. It starts from layer.Width because width
        // already shrinks over the whole life.
        var size = layer.Width * scale * (.55f + .45f * ArtSpace.Chance(i, 3)) * MathF.Min(1, (1 - flown) / (1 - ShrinksFrom));
        Solid(EffectSolid.Chunk, middle, new Vector3(1, .75f, .6f) * size, Tumbled(i, 540 * flown));
    }

    void Solid(EffectSolid solid, Vector3 middle, Vector3 size, Quaternion turned)
    {
        // The light is fixed to the camera: from above, from the left and from the viewer's side.
        var light = Vector3.Normalize(batch.Up - batch.Right * .7f - batch.Forward * .5f);
        foreach (var (a, b, c, normal) in solid.Faces)
        {
            var outward = normal.Turned(turned);
            // Faces turned away would show through a translucent body. Those left on a convex one
            // hardly overlap, so they need no sorting.
            if (Vector3.Dot(outward, batch.Forward) > 0)
                continue;

            var bright = float.Lerp(Shade * .8f, 1.08f, MathF.Max(0, Vector3.Dot(outward, light)));
            batch.Triangle(
                Toned(middle + (a * size).Turned(turned), bright),
                Toned(middle + (b * size).Turned(turned), bright),
                Toned(middle + (c * size).Turned(turned), bright));
        }
    }

    void Slash() => Diamond(place.Translation, batch.Across(turn) * radius * scale, batch.Across(turn + 90) * width * scale);

    void HoopPiece(Vector3 first, Vector3 second)
    {
        var (middle, outer, inner) = (place.Translation, radius * scale, MathF.Max(0, radius - width) * scale);
        batch.Quad(
            Vertex(middle + first * inner), Vertex(middle + first * outer),
            Vertex(middle + second * outer), Vertex(middle + second * inner));
    }

    void Beam()
    {
        var (foot, top) = (place.Translation, Vector3.Transform(Vector3.UnitY * layer.Height, place));
        // A beam's half breadth is its radius; Width plays no part in it.
        var side = batch.Right * radius * scale;
        batch.Quad(Vertex(foot - side), Vertex(foot + side), Vertex(top + side, 0), Vertex(top - side, 0));
    }

    void Spike(int i)
    {
        const float Lean = .3f;
        var outward = ArtSpace.Heading(Yaw(i));
        // Core sets where spikes may stand: at 1 all are on the rim, at 0 they spread from the
        // centre outwards.
        var spot = outward * radius * float.Lerp(layer.Core, 1, ArtSpace.Chance(i, 1));
        var height = layer.Height * (.55f + .45f * ArtSpace.Chance(i, 2)) * (layer.IsSteady ? 1 : growth);
        var foot = Vector3.Transform(spot, place);
        var tip = Vector3.Transform(spot + (Vector3.UnitY + outward * Lean) * height, place);
        var side = batch.Right * width * scale;

        // A splinter: broadest above its foot, with a ridge between its light side and its dark one.
        var (left, right) = (Vector3.Lerp(foot, tip, .22f) - side, Vector3.Lerp(foot, tip, .36f) + side);
        // The light half and the dark half share the edge from foot to tip, which forms the ridge.
        batch.Quad(Vertex(foot - side * .6f), Vertex(foot), Vertex(tip), Vertex(left));
        batch.Quad(Toned(foot, Shade), Toned(foot + side * .6f, Shade), Toned(right, Shade), Toned(tip, Shade));
    }

    void Mote(int i)
    {
        // Each climbs in its own time, swelling and dwindling on the way, so that a loop shows no seam.
        var climbed = (growth + ArtSpace.Chance(i, 1)) % 1;
        // Size is 0 at the bottom and top of the climb, which hides the jump back. Motes without a
        // height do not climb and keep their size.
        var size = width * scale * (layer.Height == 0 ? 1 : MathF.Sin(MathF.PI * climbed));
        var middle = Vector3.Transform(ArtSpace.Heading(Yaw(i)) * radius + Vector3.UnitY * layer.Height * climbed, place);
        Diamond(middle, batch.Up * size * 1.6f, batch.Right * size);
    }

    void Diamond(Vector3 middle, Vector3 along, Vector3 across) =>
        batch.Quad(Vertex(middle + along), Vertex(middle + across), Vertex(middle - along), Vertex(middle - across));

    /// <summary>
    /// Pieces are centred on turn. Span 90 with Count 3 starts them at -45, -15 and 15; asking for
    /// piece 3 gives 45, the end of the last one, so neighbours share an edge.
    /// </summary>
    float Yaw(int piece) => turn + layer.Span * ((float)piece / layer.Count - .5f);

    /// <summary>
    /// Between half and all of the radius, by the piece's number.
    /// </summary>
    float Reach(int piece) => radius * (.5f + .5f * ArtSpace.Chance(piece, 1));

    /// <summary>
    /// The lift is added in world space, so neither scale nor tilt of the node changes it.
    /// </summary>
    FlatVertex OnGround(Vector3 local, float share = 1) => Vertex(Vector3.Transform(local, place) + Vector3.UnitY * Lift, share);

    /// <summary>
    /// The fixed .3 keeps the axis from being zero, which could not be normalised. Each piece
    /// starts at its own angle and turns on by the given degrees.
    /// </summary>
    static Quaternion Tumbled(int piece, float degrees) => Quaternion.CreateFromAxisAngle(
        Vector3.Normalize(new Vector3(ArtSpace.Chance(piece, 4) - .5f, .3f, ArtSpace.Chance(piece, 5) - .5f)),
        float.DegreesToRadians(360 * ArtSpace.Chance(piece, 6) + degrees));

    FlatVertex Toned(Vector3 at, float bright) => new(at, colour * bright, opacity, layer.Adds ? 0 : 1);

    /// <summary>
    /// A cover of 0 makes the layer only add light, while 1 lets it hide what is behind by its
    /// opacity.
    /// </summary>
    FlatVertex Vertex(Vector3 at, float share = 1) => new(at, colour, opacity * share, layer.Adds ? 0 : 1);
}
