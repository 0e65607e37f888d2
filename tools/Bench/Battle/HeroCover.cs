using Fighter = Brimzel.Character.Character;

namespace Bench;

/// <summary>How often and how long other fighters stand between the camera and the player's hero while he has an enemy near.</summary>
sealed class HeroCover
{
    const int FramesBetweenLooks = 6;
    const double LookSeconds = FramesBetweenLooks / 60.0;
    const float Near = 4;

    /// <summary>The points of a body at which it is tested, as shares of its width and height.</summary>
    static readonly Vector2[] Spots =
        [.. from x in Enumerable.Range(0, 8) from y in Enumerable.Range(0, 16) select new Vector2((x + .5f) / 8, (y + .5f) / 16)];

    int frames;
    int looks;
    int coveredLooks;
    int coveredInARow;

    /// <summary>The share of these moments in which more than half of him is covered.</summary>
    public double Share => coveredLooks / Math.Max(looks, 1.0);

    public double LongestSeconds { get; private set; }

    /// <summary>To be called after each frame of the game.</summary>
    public void Watch()
    {
        if (++frames % FramesBetweenLooks != 0)
            return;

        var enemy = HeroManager.Instance?.MyHero is { IsDead: false } me
            ? HeroManager.Instance.FindNearCharacter(me.Node.WorldPosition, Near, isVibleCheck: true, HeroManager.eTarget.Enemy)
            : null;
        looks += enemy is null ? 0 : 1;
        coveredInARow = enemy is not null && IsCovered() ? coveredInARow + 1 : 0;
        coveredLooks += Math.Min(coveredInARow, 1);
        LongestSeconds = Math.Max(LongestSeconds, coveredInARow * LookSeconds);
    }

    static bool IsCovered()
    {
        var me = HeroManager.Instance.MyHero!;
        var (body, distance) = AsSeen(me);
        var others = HeroManager.Instance.FindNearCharacters(
            me.Node.WorldPosition, Near, isVibleCheck: true, HeroManager.eTarget.Enemy | HeroManager.eTarget.Friend);
        var covers = (others ?? []).Select(AsSeen).Where(other => other.Distance < distance).Select(other => other.Body).ToList();
        return Spots.Count(spot => covers.Exists(cover => cover.Contains(body.PointAt(spot)))) > Spots.Length / 2;
    }

    /// <summary>The upright rectangle that a body fills on the screen, and how far from the camera its feet are.</summary>
    static (Rect Body, float Distance) AsSeen(Fighter fighter)
    {
        var camera = Camera.Main!;
        var rig = fighter.Node.Down<Skeleton>()!.Rig;
        var size = fighter.Node.All<Renderer>().Where(part => part.Mesh?.Rig == rig)
            .Aggregate(Bounds3.Empty, (all, part) => all.With(part.Mesh!.Bounds)).Size * fighter.Node.WorldScale;
        var (feet, side) = (camera.ToUi(fighter.Node.WorldPosition), camera.Node.Right * (size.X / 2));
        var body = Rect.Between(
            camera.ToUi(fighter.Node.WorldPosition - side).AsVector2(),
            camera.ToUi(fighter.Node.WorldPosition + side + (Vector3.UnitY * size.Y)).AsVector2());
        return (body, feet.Z);
    }
}
