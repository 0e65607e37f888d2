namespace Client;

/// <summary>What the connections tell the screen on which the player waits for a match.</summary>
static class MatchNews
{
    public static Signal Queued { get; } = new();

    public static Signal Made { get; } = new();

    public static Signal Failed { get; } = new();

    /// <summary>The match was made, but its battle server could not be reached.</summary>
    public static Signal BattleUnreachable { get; } = new();

    public static Signal BattleBegins { get; } = new();
}
