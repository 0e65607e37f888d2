using System.Numerics;

namespace Server;

/// <summary>Where an actor has stood, or was thrown, lately. On a slow line it is still seen there, and struck.</summary>
sealed class Trail
{
    public const double LongestSeconds = 8;

    readonly Queue<(DateTime Time, Vector2 Place)> places = [];

    public IEnumerable<Vector2> Places => places.Select(stay => stay.Place);

    public void Note(DateTime now, Vector2 place)
    {
        while (places.TryPeek(out var oldest) && SecondsBetween(oldest.Time, now) > LongestSeconds)
            places.Dequeue();

        places.Enqueue((now, place));
    }

    /// <returns>How many seconds ago it was last in that circle; null when it has not been there.</returns>
    public double? SecondsSince(Vector2 centre, float radius, DateTime now)
    {
        double? seconds = null;
        foreach (var (time, place) in places)
        {
            if (Vector2.DistanceSquared(place, centre) <= radius * radius)
                seconds = SecondsBetween(time, now);
        }

        return seconds;
    }

    static double SecondsBetween(DateTime from, DateTime to) => (to - from).TotalSeconds;
}
