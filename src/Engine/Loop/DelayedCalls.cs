/*
 * Keeps all waiting calls in one list, in the order they were asked for, from which RunDue runs
 * those whose time has come.
 */
namespace Engine;

/// <summary>The calls that components have asked for later, once or again and again.</summary>
static class DelayedCalls
{
    static readonly List<Entry> Entries = [];

    public static void Add(Component owner, Action call, float delay, float? period, bool real) =>
        Entries.Add(new Entry(owner, call, Time.Read(real) + delay, period, real, Time.FrameCount));

    public static bool Has(Component owner, Action? call)
    {
        foreach (var entry in Entries)
        {
            if (entry.Matches(owner, call))
                return true;
        }

        return false;
    }

    public static void Cancel(Component owner, Action? call)
    {
        for (var i = 0; i < Entries.Count; i++)
        {
            // Blanked, not removed, since a running call may cancel others and RunDue's index must
            // not shift; RunDue sweeps up at its end.
            if (Entries[i].Matches(owner, call))
                Entries[i] = default;
        }
    }

    public static void RunDue()
    {
        for (var i = 0; i < Entries.Count; i++)
        {
            var entry = Entries[i];
            var now = Time.Read(entry.Real);
            // A call added in this frame waits for a later one, even with no delay.
            if (entry.Call is null || entry.AskedInFrame == Time.FrameCount || now + Time.Slack < entry.Due)
                continue;

            // Updated before the call, so that it can cancel itself. Due 5 with period 1, run at
            // 7.5, is next due at 7.5, not 6.
            Entries[i] = entry.Period is { } period ? entry with { Due = Math.Max(entry.Due + period, now) } : default;
            Guarded.Call(entry.Call, "A delayed call");
        }

        Entries.RemoveAll(static entry => entry.Call is null);
    }

    public static void Reset() => Entries.Clear();

    readonly record struct Entry(Component? Owner, Action? Call, double Due, float? Period, bool Real, long AskedInFrame)
    {
        public bool Matches(Component owner, Action? call) => Owner == owner && (call is null || call == Call);
    }
}
