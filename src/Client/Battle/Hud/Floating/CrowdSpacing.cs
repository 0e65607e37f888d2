/// <summary>
/// Keeps names, bars, words and numbers readable over a crowd. Of two plates that would lie on each other, that of whoever stands
/// further north gives way upwards; whatever soon goes keeps clear of all plates and of what came before it.
/// </summary>
sealed class CrowdSpacing
{
    /// <summary>Units a second: fast enough to be clear of a passer-by, slow enough to be followed with the eye.</summary>
    const float Speed = 260;
    const float Gap = 1;

    static readonly Comparison<FollowTargetHUD> FromSouthToNorth =
        static (one, other) => one.Node.Position.Y.CompareTo(other.Node.Position.Y);

    readonly List<FollowTargetHUD> plates = [];
    readonly List<Rect> taken = [];

    public void Add(FollowTargetHUD plate)
    {
        if (plate.Node.Active && !plate.Room.IsEmpty)
            plates.Add(plate);
    }

    /// <summary>Moves the plates that were added since the last time towards places of their own.</summary>
    public void SpreadPlates()
    {
        taken.Clear();
        plates.Sort(FromSouthToNorth);
        foreach (var plate in plates)
        {
            var lift = FreeLift(plate, 0);
            taken.Add(RoomOf(plate, lift));
            plate.Lift = Maths.MoveTowards(plate.Lift, lift, Speed * Time.Delta);
        }

        // All else keeps clear of where the plates are by now.
        taken.Clear();
        foreach (var plate in plates)
            taken.Add(RoomOf(plate, plate.Lift));

        plates.Clear();
    }

    /// <summary>Gives a place to what soon goes. It never comes down again, or it would jump as others vanish.</summary>
    public void Place(FollowTargetHUD text)
    {
        if (!text.Node.Active)
            return;

        text.Lift = FreeLift(text, text.Lift);
        taken.Add(RoomOf(text, text.Lift));
    }

    static Rect RoomOf(FollowTargetHUD piece, float lift) => piece.Room.Moved(piece.Node.Position.AsVector2() + new Vector2(0, lift));

    float FreeLift(FollowTargetHUD piece, float lift)
    {
        var room = RoomOf(piece, 0);
        for (var i = 0; i < taken.Count; i++)
        {
            if (!taken[i].Overlaps(room.Moved(new Vector2(0, lift))))
                continue;

            // Higher up it may meet one that it has passed already.
            lift = taken[i].Top - room.Bottom + Gap;
            i = -1;
        }

        return lift;
    }
}
