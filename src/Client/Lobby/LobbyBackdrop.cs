namespace Client;

/// <summary>What the lobby's stage shows behind a page.</summary>
public enum LobbyBackdrop
{
    /// <summary>Nothing but what the page brings itself.</summary>
    None,

    /// <summary>The hall of the home page, through which the camera travels instead of fading.</summary>
    Hall,

    /// <summary>Whatever stood behind the page before.</summary>
    AsBefore,
}
