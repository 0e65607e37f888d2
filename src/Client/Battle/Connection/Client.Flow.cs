/*
 * Leads the client through loading, start and rounds, and handles errors and departures on the
 * way. LoadingEndA sets the state to BattleLoadingEnd, from which BattleStart moves it on to
 * BattleStart; a battle already under way skips straight to that last state. In round matches
 * RoundReadyWait, RoundStart and RoundEnd then drive the scene, with the server clock set anew
 * before each ready and start. The other methods answer refusals, a second login and heroes who
 * leave.
 */
using Brimzel.String.Notification;
using Tolvan;
using eProcessState = BattleNetManager.eProcessState;

namespace TolvanBattle;

// The course of the battle from its loading through its rounds.
public sealed partial class Client
{
    static readonly TimeSpan ClockTolerance = TimeSpan.FromSeconds(1);

    public void Process(Alive message)
    {
        // Duration drops the sign, so a clock ahead is treated like one behind: 0.8 seconds off is
        // let be, 1.5 seconds either way is corrected.
        if ((message.ServerUTCNow - GameConfig.GetServerTime()).Duration() > ClockTolerance)
            GameConfig.ServerTime = message.ServerUTCNow;
    }

    public void Process(ReqError message)
    {
        // Noted for every result, before the switch, even for those that need nothing more.
        NoteRefusal((int)message.ReqId);
        switch (message.ReqResult)
        {
            // The server no longer counts the player as part of the battle, so it is left for the
            // lobby. After the end this is no surprise and the result screen may stay.
            case Result.BattleMembershipNull:
                if (Net.ProcessState != eProcessState.BattleEnd)
                    GameManager.Instance.BattleEndToLobby(true);

                break;

            case Result.ChestInfoNull:
                // The same error can answer other requests about chests; only a refused list has
                // to release the looting hero.
                if (message.ReqId == ProtocolId.ChestItemListQ)
                    GiveUpChest();

                break;

            case Result.OK or Result.AiControlRemoteId or Result.SpecialSkillChargeTime or Result.CharacterInfoNull:
                break;

            default:
                // A refused request to watch brings no ObserveHeroA, so the busy indicator must be
                // ended here.
                if (message.ReqId == ProtocolId.ObserveHeroQ)
                    Net.EndWaiting();

                break;
        }
    }

    public void Process(DuplicateUser message)
    {
        Scene?.BattleLeave(isDisconnect: true);
        // Stops the hero and hides the controls, so that no more moves are made under the message.
        // Quitting is handed to the popup as its action.
        if (Heroes.MyHero is { IsDead: false } myHero)
        {
            myHero.StopJoyStickHero();
            myHero.StopMove(isNetSyncClear: false);
            DPad.Instance?.HideUI();
        }

        Popups.Inform(GameTextTag.double_connect_text_1, Device.Current.Quit);
    }

    public void Process(BattleMatch message) => Net.BattlMatchStart(message);

    public void Process(LoadingPercentA message)
    {
        // Another panel may be on the screen when this arrives, and then the percentage is
        // dropped.
        if (DialogManager.Instance.CurrentSceneLoadingPanel is BattleLoadingPanel panel)
            panel.SetUserLoadingPecent(message.HeroIndex, message.Percent);
    }

    public void Process(LoadingEndA message)
    {
        // The battle ended while this client was loading, so neither camera nor state is set.
        if (message.GameState == eLoadingGameState.GameEnd)
        {
            GameManager.Instance.BattleEndToLobby(false);
            return;
        }

        SetCameraTarget(message.ObserveHeroIndex);
        // Whoever joins a running battle is put in BattleStart at once, and a BattleStart message
        // that still comes is then ignored.
        var isUnderWay = message.GameState == eLoadingGameState.Gaming;
        Net.SetProcessState(isUnderWay ? eProcessState.BattleStart : eProcessState.BattleLoadingEnd);
    }

    public void Process(BattleStart message)
    {
        // Lets the start through only once and only after loading has ended; a repeat finds
        // another state and returns.
        if (Net.ProcessState != eProcessState.BattleLoadingEnd)
            return;

        Net.SetProcessState(eProcessState.BattleStart);
        Scene.BattleStart(message.ServerTime);
        SceneControlManager.Instance.GameLoadingEnd();
        Heroes.BattleReadyAllHero();
        // Round matches stop here with a ping: the supply time, the GameReady message and the
        // bonus notice are for battles without rounds.
        if (MatchInfo.IsRoundMatch)
        {
            Net.PingPong();
            return;
        }

        MapObjects.SetSupplyActiveTime(message.SupplyActiveTime);
        Post(GameMessage.GameReady);
        if (Heroes.MyHero?.HeroInfo is { SelectedBonusTpId: > 0 } info)
            BattleScreen.gameTPGetTopNotice.SetTP(info.SelectedBonusTpId, info.SelectedBonusTpAmount);
    }

    public void Process(RoundReadyWait message)
    {
        MapObjects.ResetRoundReady();
        // The clock is set before RoundReady, so that the end time is measured against the
        // server's present time.
        GameConfig.ServerTime = message.ServerTime;
        Scene.RoundReady(message.ReadyEndTime, isReConnect: false);
    }

    public void Process(RoundStart message)
    {
        MapObjects.ResetOrbDeviceActiveTimeForRoundStart();
        GameConfig.ServerTime = message.ServerTime;
        Scene.RoundStart(message.RoundEndTime, isReConnect: false);
        Heroes.MyHero?.SpecialSkill?.SetUseTime(message.SpecialSkillUseTime);
    }

    public void Process(RoundEnd message)
    {
        Scene.MatchInfo?.SetScores(message.TeamRoundWins);
        Scene.LimitZone?.StopLimitZone();
        Post(GameMessage.RoundEnd);
        Heroes.MyHero?.SpecialSkill?.Cancel();
    }

    public void Process(BattleNotice message) => Scene.BattleNotice(message.BattleNoticeType);

    /// <summary>
    /// Returns whether the server let the player go. The busy indicator ends on either answer, or a
    /// refusal would leave the screen blocked.
    /// </summary>
    public bool Process(BattleLeaveA message)
    {
        var mayLeave = message.Result == Result.OK;
        if (mayLeave)
        {
            Net.OnLeaveGranted();
            Scene.Run(Scene.ForceBattleLeave());
        }

        Net.EndWaiting();
        return mayLeave;
    }

    public void Process(BattleLeave message)
    {
        // The player's own departure goes through BattleLeaveA, so it is ignored here, as are
        // unknown heroes.
        if (Heroes.FindHero(message.HeroIndex) is not { IsMe: false } leaver)
            return;

        // The nickname is a player's own text and is escaped, so that signs in it are not read as
        // markup.
        NotifyAbout(Markup.Escape(leaver.HeroInfo.Nickname), GameTextTag.endgame1);
        Heroes.HideHero(leaver.Index);
    }

    /// <summary>
    /// A spectator's camera follows the hero that the server names, a player's the own hero.
    /// </summary>
    static void SetCameraTarget(short observeHeroIndex) =>
        Rig?.SetTarget(ModelCenter.Battle.IsObserverUser ? Heroes.FindHero(observeHeroIndex) : Heroes.MyHero);

    static void GiveUpChest()
    {
        Scene.ClearFunction();
        // Only a hero still looting is moved to the end of it; any other animation is left to run.
        if (Heroes.MyHero is { animationController.AnimState: eHeroAnimationState.Looting } looter)
            looter.SetAnimationState(eHeroAnimationState.LootingEnd);
    }
}
