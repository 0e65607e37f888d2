namespace Client;

/// <summary>
/// Keeps names, bars, words and numbers readable over a crowd. Of two plates that would lie on each other, that of whoever stands
/// further north gives way upwards; whatever soon goes keeps clear of all plates, of the screen's panels and of what came before.
/// What lies over the body of another hero, or reaches under a panel, leaves out what can be spared, except for the player's own
/// bar, which he must find at a glance.
/// </summary>
sealed class CrowdSpacing
{
    /// <summary>Units a second: fast enough to be clear of a passer-by, slow enough to be followed with the eye.</summary>
    const float Speed = 260;

    /// <summary>Seconds in which a bar fades out under a panel.</summary>
    const float FadingTime = 0.15f;

    /// <summary>A name that comes so close to a panel seems to look out from under it.</summary>
    const float PanelMargin = 8;

    /// <summary>Where the lines of notices end, in units below the upper edge.</summary>
    const float NoticesEnd = 205;

    /// <summary>Two numbers that stood closer side by side would read as one.</summary>
    static readonly Vector2 Gap = new(14, 1);

    /// <summary>A hero as the battle's camera shows him, measured from his feet.</summary>
    static readonly Rect Body = Rect.Between(new Vector2(-24, 4), new Vector2(24, 112));

    /// <summary>Hat, chest and legs without the arms, beside which his own numbers stand.</summary>
    static readonly Rect Trunk = Rect.Between(new Vector2(-20, 4), new Vector2(20, 118));

    static readonly Vector2[] Directions = [Vector2.UnitY, -Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];

    static readonly Comparison<FollowTargetHUD> FromSouthToNorth =
        static (one, other) => one.Node.Position.Y.CompareTo(other.Node.Position.Y);

    readonly List<FollowTargetHUD> plates = [];
    readonly List<Rect> taken = [];
    readonly List<Rect> panels = [];
    readonly List<(Node Hero, Vector2 Feet)> heroes = [];

    public void Add(FollowTargetHUD plate)
    {
        if (plate.Node.Active && !plate.Room.IsEmpty)
            plates.Add(plate);
    }

    /// <summary>The heroes and panels in view are told anew in each frame, before the plates are moved.</summary>
    public void ForgetView()
    {
        heroes.Clear();
        panels.Clear();
    }

    public void AddHero(Node hero, Vector2 feet) => heroes.Add((hero, feet));

    public void AddPanel(Rect bounds) => panels.Add(bounds);

    /// <summary>Moves the plates that were added since the last time towards places of their own.</summary>
    public void SpreadPlates()
    {
        foreach (var plate in plates)
        {
            if (plate is not UIMyHp)
                MakeWay(plate);
        }

        taken.Clear();
        plates.Sort(FromSouthToNorth);
        foreach (var plate in plates)
        {
            var free = FreeShift(plate, Vector2.Zero, Vector2.UnitY);
            taken.Add(RoomOf(plate, free));
            plate.Shift = new Vector2(0, Maths.MoveTowards(plate.Shift.Y, free.Y, Speed * Time.Delta));
        }

        // All else keeps clear of the panels, and of where the plates are by now.
        taken.Clear();
        taken.AddRange(panels);
        foreach (var plate in plates)
            taken.Add(RoomOf(plate, plate.Shift));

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
    /// Gives a place to what soon goes, from where it is. Words rise above the plates, and so stay with their own, but not to the
    /// lines of notices. What tells of a blow keeps as close as it can to where that landed.
    /// </summary>
    public void Place(FollowTargetHUD text)
    {
        // Where nobody sees it, it needs no room.
        if (!text.Node.Active || !Ui.Rect.Contains(RoomOf(text, text.Shift).Center))
            return;

        var isOfABlow = text.positionType == FollowTargetHUD.ePositionType.WolrdPosition;
        var up = FreeShift(text, text.Shift, Vector2.UnitY);
        var isRising = text is EmoticonAnimHUD || (!isOfABlow && CanStand(text, up));
        text.Shift = isRising ? up : NearestFreeShift(text);
        taken.Add(RoomOf(text, text.Shift));
    }

    static Rect RoomOf(FollowTargetHUD piece, Vector2 shift) => piece.Room.Moved(piece.Node.Position.AsVector2() + shift);

    /// <summary>Over a body or partly under a panel only its bar is left, and with its middle under one not even that.</summary>
    void MakeWay(FollowTargetHUD plate)
    {
        var middle = plate.Node.Position.AsVector2() + plate.Shift;
        var whole = plate.WholeRoom.Moved(middle);
        plate.IsInTheWay = !whole.IsEmpty && (IsOverBody(whole, plate.TargetObj) || IsUnderPanel(whole));

        var isHidden = IsUnderPanel(Rect.At(middle, Vector2.Zero));
        plate.Alpha = Maths.MoveTowards(plate.Alpha, isHidden ? 0 : 1, Time.Delta / FadingTime);
    }

    /// <summary>Whether a place on the screen covers another hero than its own.</summary>
    bool IsOverBody(Rect place, Node? own)
    {
        foreach (var (hero, feet) in heroes)
        {
            if (hero != own && Body.Moved(feet).Overlaps(place))
                return true;
        }

        return false;
    }

    bool IsUnderPanel(Rect place)
    {
        foreach (var panel in panels)
        {
            if (panel.Grown(PanelMargin).Overlaps(place))
                return true;
        }

        return false;
    }

    /// <summary>Whether it would still be seen, now and when the next notices come.</summary>
    static bool CanStand(FollowTargetHUD text, Vector2 shift)
    {
        var room = RoomOf(text, shift);
        return Ui.Rect.Contains(room.Center) && (shift.Y <= text.Shift.Y || room.Top <= Ui.Rect.Max.Y - NoticesEnd);
    }

    /// <summary>Where it has room with the least change.</summary>
    Vector2 NearestFreeShift(FollowTargetHUD text)
    {
        var nearest = text.Shift;
        var least = float.MaxValue;
        foreach (var direction in Directions)
        {
            var free = FreeShift(text, text.Shift, direction);
            var change = Vector2.Distance(text.Shift, free);
            if (change < least && CanStand(text, free))
                (nearest, least) = (free, change);
        }

        return nearest;
    }

    /// <summary>Where it has room, if it only moves in one direction.</summary>
    Vector2 FreeShift(FollowTargetHUD piece, Vector2 shift, Vector2 direction)
    {
        // A balloon points at its hero from above, even from behind a panel.
        var first = piece is EmoticonAnimHUD ? panels.Count : 0;
        var room = RoomOf(piece, Vector2.Zero);
        for (var i = first; i < taken.Count; i++)
        {
            var other = taken[i];
            if (!other.Overlaps(room.Moved(shift)))
                continue;

            // Between their middles.
            var wanted = Vector2.Dot(((room.Size + other.Size) / 2) + Gap, Vector2.Abs(direction));
            var distance = Vector2.Dot(room.Center + shift - other.Center, direction);
            shift += direction * (wanted - distance);

            // Further on it may meet one that it has passed already.
            i = first - 1;
        }

        return shift;
    }
}
