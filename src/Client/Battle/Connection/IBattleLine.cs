using TolvanBattle;

namespace Client;

/// <summary>The way to a battle server.</summary>
public interface IBattleLine
{
    /// <summary>Whether it is connected and the server has accepted the player.</summary>
    bool IsSendable { get; }

    /// <summary>Encodes the request before it returns: callers fill the same object again.</summary>
    void Send(Protocol protocol);
}
