namespace Server;

/// <summary>Bounds what one client sends, so that a flood ends its own connection and not those that it is relayed to.</summary>
/// <remarks>
/// A client that drives every bot of a battle sends up to 350 messages and 25 kB a second, and a lag brings ten seconds of that
/// at once. What the gate lets through at once still fits into a listener's queue.
/// </remarks>
sealed class FloodGate(TimeProvider clock)
{
    const int MessagesPerSecond = 800;
    const int BytesPerSecond = 64 * 1024;

    readonly Allowance messages = new(clock, MessagesPerSecond, MessagesPerSecond * Allowance.LongestLag);
    readonly Allowance bytes = new(clock, BytesPerSecond, BytesPerSecond * Allowance.LongestLag);

    public bool LetsIn(int frameLength)
    {
        messages.Refill();
        bytes.Refill();
        return messages.TryTake(1) && bytes.TryTake(frameLength);
    }
}
