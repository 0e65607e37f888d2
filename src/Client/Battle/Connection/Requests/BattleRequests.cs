/*
 * Builds the requests that steer a battle as a whole, such as entering, loading, observing and
 * leaving, and holds the two shortcuts that the other parts of this class use. Values the caller
 * does not pass are read from the managers when the request is sent.
 */
namespace TolvanBattle;

/// <summary>One sender for each request of a battle, shared by the <see cref="Client"/> and every other line to a server.</summary>
public static partial class BattleRequests
{
    /// <summary>
    /// Must exist before SendMatchEnterQ, which takes the battle index and reconnect type from it.
    /// </summary>
    static BattleNetManager Net => BattleNetManager.Instance;

    /// <summary>
    /// Looked up on each use, so a request carries the index that is current when it is sent.
    /// </summary>
    static short MyHeroIndex => HeroManager.Instance.MyHeroIndex;

    extension(IBattleLine line)
    {
        public void SendMatchEnterQ() =>
            line.Send(new MatchEnterQ { BattleIdx = Net.BattleIdx, ReconnectType = Net.ReconnectType });

        public void SendLoadingEndQ() => line.Send(new LoadingEndQ());

        public void SendSyncAllQ() => line.Send(new SyncAllQ { DoHeroIndex = MyHeroIndex });

        public void SendBattleLeaveQ() => line.Send(new BattleLeaveQ());

        public void SendObserveHeroQ(short heroIndex) => line.Send(new ObserveHeroQ { ObserveHeroIndex = heroIndex });

        public void SendLoadingPercentQ(sbyte percent) => line.Send(new LoadingPercentQ { Percent = percent });

        public void SendRoundReadyQ() => line.Send(new RoundReadyQ());

        public void SendReMatchAskQ(bool isRematch) => line.Send(new ReMatchAskQ { IsReMatch = isRematch });

        public void SendActionDetectedTimeOutQ() => line.Send(new ActionDetectedTimeOutQ());

        // The enum is narrowed to a short for the message.
        public void SendEmoticonQ(short doHeroIndex, eEmoticonType type) =>
            line.Send(new EmoticonQ { DoHeroIndex = doHeroIndex, Emoticon = (short)type });

        public void SendPinQ(ePinType type, float mapPosX, float mapPosZ) =>
            line.Send(new PinQ { DoHeroIndex = MyHeroIndex, PinType = (byte)type, MapPosX = mapPosX, MapPosZ = mapPosZ });
    }
}
