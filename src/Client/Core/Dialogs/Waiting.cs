namespace Client;

/// <summary>How the screen is held while somebody waits for an answer.</summary>
public enum Waiting
{
    /// <summary>The player may go on.</summary>
    Free,

    /// <summary>Touches are blocked, and nothing shows it.</summary>
    Unseen,

    /// <summary>A faint veil, for answers that are expected at once.</summary>
    Dimmed,

    Spinner,
}
