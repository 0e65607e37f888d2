using System.Collections.Concurrent;

namespace Server;

/// <summary>The battle in which a player has not been settled yet.</summary>
public sealed record BattleSeat(long BattleIdx, int BattleModeId);

/// <summary>Who is where. The listeners write it, and any thread may read it.</summary>
public sealed class Presence
{
    /// <summary>The players who are connected to the chat, each with the connection that holds the place.</summary>
    public ConcurrentDictionary<long, object> InChat { get; } = [];

    /// <summary>The same for the match server.</summary>
    public ConcurrentDictionary<long, object> InMatch { get; } = [];

    /// <summary>Outlasts a dropped connection, so that the player finds back.</summary>
    public ConcurrentDictionary<long, BattleSeat> InBattle { get; } = [];

    /// <summary>The code of the team room to which a player belongs.</summary>
    public ConcurrentDictionary<long, string> InTeamRoom { get; } = [];

    /// <summary>
    /// The host at which a player has last asked the web server for something. A rented machine may know only an address of its own,
    /// which nobody reaches from outside.
    /// </summary>
    public ConcurrentDictionary<long, string> HostAsked { get; } = [];

    public int PlayerCount => InChat.Keys.Union(InMatch.Keys).Union(InBattle.Keys).Count();

    /// <summary>Robots are always in the lobby, ready to be invited.</summary>
    public ePlayerConnectionType ConnectionOf(AccountRecord account)
    {
        if (InBattle.ContainsKey(account.Id))
            return ePlayerConnectionType.Battle;

        return account.IsRobot || InChat.ContainsKey(account.Id) ? ePlayerConnectionType.Chat : ePlayerConnectionType.NoConnect;
    }
}
