using TolvanBattle;

// Requests about the course of the battle, and signals to the other players.
public sealed partial class BattleNetManager
{
    static short MyHeroIndex => HeroManager.Instance.MyHeroIndex;

    /// <summary>
    /// The first map's tutorial holds the battle back, and calls this again when it is over. A connection that is made anew
    /// meanwhile must not begin the battle under it, although the tutorial counts as done since the map was loaded.
    /// </summary>
    public void SendLoadingEnd()
    {
        if (!ModelCenter.Battle.IsFirstTourDue && GameSceneUIController.Instance?.mapTutorialWindow == null)
            Either?.SendLoadingEndQ();
        else if (HeroManager.Instance.MyHero is { } myHero)
            HeroCameraController.Current?.SetTarget(myHero);
    }

    public void SendBattleLeaveQ()
    {
        // A request that cannot go out gets no answer to wait for.
        if (CheckTcpSendableState())
            BeginWaiting();

        if (!IsSingleServer)
            After(LeaveAnswerSeconds, GiveUpLeaving, realTime: true);

        Either?.SendBattleLeaveQ();
        if (Remote != null)
            GameSceneManager.Instance.BattleLeave(isDisconnect: false);
    }

    public void SendObserveHero(short heroIndex) => Line?.SendObserveHeroQ(heroIndex);

    public void SendLoadingPercent(sbyte percent) => Remote?.SendLoadingPercentQ(percent);

    public void SendRoundReady() => Remote?.SendRoundReadyQ();

    public void SendReMatchAsk(bool isRematch) => Remote?.SendReMatchAskQ(isRematch);

    public void SendActionDetectedTimeOut() => Remote?.SendActionDetectedTimeOutQ();

    public void SendEmoticon(short doHeroIndex, eEmoticonType type) => Either?.SendEmoticonQ(doHeroIndex, type);

    public void SendTeamPin(ePinType type, float mapPosX, float mapPosZ) => Remote?.SendPinQ(type, mapPosX, mapPosZ);
}
