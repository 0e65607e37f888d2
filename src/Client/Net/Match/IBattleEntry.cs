using TolvanGame;
using TolvanMatch;

namespace Client;

/// <summary>The connection to the battle server, as the match server's client and the models know it.</summary>
public interface IBattleEntry
{
    static IBattleEntry? Current { get; set; }

    bool IsConnected { get; }

    /// <summary>The server inside the game decides, and no other tells how a hero starts.</summary>
    bool IsSingleServer { get; }

    /// <summary>Between the match and the end of the battle.</summary>
    bool IsOccupied { get; }

    /// <summary>Takes the player over from the match server.</summary>
    void MatchOk(MatchOK matchInfo);

    /// <summary>Notes a battle that the player left unfinished.</summary>
    void OfferReconnect(ReconnectBattleServerInfo battle);
}
