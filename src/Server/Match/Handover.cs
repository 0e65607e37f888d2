using TolvanMatch;

namespace Server;

/// <summary>The way from the match server to a battle.</summary>
static class Handover
{
    public static void SendOn(this LocalServers servers, Connection<Protocol> player, long battleIdx) => player.Send(new MatchOK
    {
        BattleServer = servers.Presence.HostAsked.GetValueOrDefault(player.PlayerId, player.Host),
        BattlePort = servers.Battle.Port,
        BattleKey = servers.Battle.Key,
        BattleIdx = battleIdx,
    });
}
