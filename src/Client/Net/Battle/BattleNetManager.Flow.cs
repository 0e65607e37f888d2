using TolvanBattle;

// Requests about the course of the battle, and signals to the other players.
public sealed partial class BattleNetManager
{
    static short MyHeroIndex => HeroManager.Instance.MyHeroIndex;

    /// <summary>The first map's tutorial holds the battle back, and calls this again when it is over.</summary>
    public void SendLoadingEnd()
    {
        var isTutorialDue = ModelCenter.Battle.BattleModeData?.Id == GameConfig.BattleModeId_Tutorial_AncientTemple
            && !ModelCenter.Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple);
        if (!isTutorialDue)
            Send(new LoadingEndQ());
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

        Send(new BattleLeaveQ());
        if (!IsSingleServer && CheckTcpSendableState())
            GameSceneManager.Instance.BattleLeave(isDisconnect: false);
    }

    public void SendObserveHero(short heroIndex) => Line?.Send(new ObserveHeroQ { ObserveHeroIndex = heroIndex });

    public void SendLoadingPercent(sbyte percent) => Send(new LoadingPercentQ { Percent = percent }, Route.RemoteOnly);

    public void SendRoundReady() => Send(new RoundReadyQ(), Route.RemoteOnly);

    public void SendReMatchAsk(bool isRematch) => Send(new ReMatchAskQ { IsReMatch = isRematch }, Route.RemoteOnly);

    public void SendActionDetectedTimeOut() => Send(new ActionDetectedTimeOutQ(), Route.RemoteOnly);

    public void SendEmoticon(short doHeroIndex, eEmoticonType type) =>
        Send(new EmoticonQ { DoHeroIndex = doHeroIndex, Emoticon = (short)type });

    public void SendTeamPin(ePinType type, float mapPosX, float mapPosZ) =>
        Send(new PinQ
        {
            DoHeroIndex = MyHeroIndex,
            PinType = (byte)type,
            MapPosX = mapPosX,
            MapPosZ = mapPosZ,
        }, Route.RemoteOnly);
}
