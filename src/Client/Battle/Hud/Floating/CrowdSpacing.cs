namespace Client;

/// <summary>
/// Keeps names, bars, words and numbers readable over a crowd. Of two plates that would lie on each other, that of whoever stands
/// further north gives way upwards; whatever soon goes keeps clear of all plates and of what came before it. What lies over the body
/// of another hero leaves out what can be spared, except for the player's own bar, which he must find at a glance.
/// </summary>
sealed class CrowdSpacing
{
    /// <summary>Units a second: fast enough to be clear of a passer-by, slow enough to be followed with the eye.</summary>
    const float Speed = 260;
    const float Gap = 1;

    /// <summary>Where the lines of notices end, in units below the upper edge.</summary>
    const float NoticesEnd = 205;

    /// <summary>A hero as the battle's camera shows him, measured from his feet.</summary>
    static readonly Rect Body = Rect.Between(new Vector2(-24, 4), new Vector2(24, 112));

    /// <summary>Hat, chest and legs without the arms, beside which his own numbers stand.</summary>
    static readonly Rect Trunk = Rect.Between(new Vector2(-20, 4), new Vector2(20, 118));

    static readonly Comparison<FollowTargetHUD> FromSouthToNorth =
        static (one, other) => one.Node.Position.Y.CompareTo(other.Node.Position.Y);

    readonly List<FollowTargetHUD> plates = [];
    readonly List<Rect> taken = [];
    readonly List<(Node Hero, Vector2 Feet)> heroes = [];

    public void Add(FollowTargetHUD plate)
    {
        if (plate.Node.Active && !plate.Room.IsEmpty)
            plates.Add(plate);
    }

    /// <summary>The heroes in view are told anew in each frame, before the plates are moved.</summary>
    public void ForgetHeroes() => heroes.Clear();

    public void AddHero(Node hero, Vector2 feet) => heroes.Add((hero, feet));

    /// <summary>Moves the plates that were added since the last time towards places of their own.</summary>
    public void SpreadPlates()
    {
        foreach (var plate in plates)
        {
            plate.IsInTheWay = plate is not UIMyHp && !plate.WholeRoom.IsEmpty
                && IsCovered(plate.TargetObj, plate.WholeRoom.Moved(plate.Node.Position.AsVector2() + new Vector2(0, plate.Lift)));
        }

        taken.Clear();
        plates.Sort(FromSouthToNorth);
        foreach (var plate in plates)
        {
            var lift = FreeLift(plate, 0, isUpwards: true);
            taken.Add(RoomOf(plate, lift));
            plate.Lift = Maths.MoveTowards(plate.Lift, lift, Speed * Time.Delta);
        }

        // All else keeps clear of where the plates are by now.
        taken.Clear();
        foreach (var plate in plates)
            taken.Add(RoomOf(plate, plate.Lift));

        plates.Clear();
    }

    /// <summary>Whatever is placed from now on in this frame leaves that hero's trunk free.</summary>
    public void KeepFree(Node? hero)
    {
        foreach (var (other, feet) in heroes)
        {
            if (other == hero)
                taken.Add(Trunk.Moved(feet));
        }
    }

    /// <summary>
    /// Gives a place to what soon goes, from where it is. Words rise above the plates, and so stay with their own, but not behind
    /// the notices: there they go below. What tells of a blow keeps as close as it can to where that landed.
    /// </summary>
    public void Place(FollowTargetHUD text)
    {
        if (!text.Node.Active)
            return;

        var isOfABlow = text.positionType == FollowTargetHUD.ePositionType.WolrdPosition;
        var held = text.Lift;
        var up = FreeLift(text, held, isUpwards: true);

        // A balloon points at its hero from above.
        var canRise = up == held || text is EmoticonAnimHUD || RoomOf(text, up).Top <= Ui.Rect.Max.Y - NoticesEnd;
        var down = isOfABlow || !canRise ? FreeLift(text, held, isUpwards: false) : float.MinValue;
        text.Lift = canRise && up - held <= held - down ? up : down;
        taken.Add(RoomOf(text, text.Lift));
    }

    static Rect RoomOf(FollowTargetHUD piece, float lift) => piece.Room.Moved(piece.Node.Position.AsVector2() + new Vector2(0, lift));

    /// <summary>Whether a place on the screen covers another hero than its own.</summary>
    bool IsCovered(Node? own, Rect place)
    {
        foreach (var (hero, feet) in heroes)
        {
            if (hero != own && Body.Moved(feet).Overlaps(place))
                return true;
        }

        return false;
    }

    float FreeLift(FollowTargetHUD piece, float lift, bool isUpwards)
    {
        var room = RoomOf(piece, 0);
        for (var i = 0; i < taken.Count; i++)
        {
            if (!taken[i].Overlaps(room.Moved(new Vector2(0, lift))))
                continue;

            // Further on it may meet one that it has passed already.
            lift = isUpwards ? taken[i].Top - room.Bottom + Gap : taken[i].Bottom - room.Top - Gap;
            i = -1;
        }

        return lift;
    }
}
