using TolvanMatch;

namespace Server.Tests;

/// <summary>
/// What the tests of the match server's rooms share. Each message is read in turn, so one that went astray fails the next reading.
/// </summary>
public abstract class RoomTest : ServerTest
{
    protected const int OwnWeapon = GameConstants.DefaultWeaponId;
    protected const int Field = GameConstants.BattleModeId_TogetherSinglePlay_OverField;

    private protected static TeamRoomEnterQ NewParty => new() { NeedCreate = true, BattleModeId = GameConstants.BattleModeId_TeamPlay };

    private protected static void HearAll<T>(SocketPlayer<Protocol>[] members, Action<T>? check = null) =>
        Array.ForEach(members, member =>
        {
            var news = member.Receive<T>();
            check?.Invoke(news);
        });

    private protected static void Refuse(SocketPlayer<Protocol> player, Result code, params Protocol[] requests) =>
        Assert.All(requests, request =>
        {
            var refusal = player.Ask<ReqError>(request);
            Assert.Equal((request.ProtocolId, code), (refusal.ReqId, refusal.ReqResult));
        });
}
