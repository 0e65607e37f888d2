/*
 * Starts the battle's repeated work, passes round events on to the screen and takes everything
 * down at the end. BattleStart sets the clock and starts the sync timer and the footprints, and
 * Frame keeps the hunt going while IsPlaying is true. BattleEnd leads to End, at once or after the
 * team notice, and End and ExitToLobby both go through LeaveFor. That calls BattleLeave, which
 * undoes what BattleStart began, before the pools are cleared and the next scene loads.
 */
using Brimzel.String.Notification;
using TolvanBattle;

/// <summary>Carries one battle from its start, through its rounds, to the result screen or the lobby.</summary>
public sealed partial class GameSceneManager : SingletonBehaviour<GameSceneManager>
{
    const float LeaveDelay = 3;

    public DateTime startServerTime { get; private set; }

    /// <summary>The player's hero died by leaving, so there is nobody to go on watching.</summary>
    public bool isForceBattleLeave { get; private set; }

    public bool IsPlaying { get; private set; }

    public bool MonoStarted { get; private set; }

    /// <summary>Null where each fights for himself, and before the battle starts.</summary>
    public MatchInfo? MatchInfo { get; private set; }

    static HeroManager Heroes => HeroManager.Instance;

    static GameSceneUIController BattleScreen => GameSceneUIController.Instance;

    static GameNotificationUI Notices => GameNotificationUI.Instance;

    static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    /// <param name="startServerTime">Given when the battle has been running for a while.</param>
    public void BattleStart(DateTime serverTime, DateTime? startServerTime = null)
    {
        GameConfig.ServerTime = serverTime;
        // Without a start time of its own the battle counts as starting now.
        this.startServerTime = startServerTime ?? serverTime;
        if (MatchInfo.IsTeamMatch || MatchInfo.IsRoundMatch)
            MatchInfo ??= new MatchInfo();

        // A second call renews the clock above but must not start a second timer and a second
        // footprint loop.
        if (IsPlaying)
            return;

        IsPlaying = true;
        Every(GameConfig.SYNC_DELAY, GameConfig.SYNC_DELAY, SendProtocol);
        Run(PrintHeroFootMark(), nameof(PrintHeroFootMark));
    }

    public void RoundReady(DateTime readyEndTime, bool isReConnect)
    {
        // The end time first holds the end of the preparation; RoundStart replaces it with the end
        // of the round.
        MatchInfo?.SetEndTime(readyEndTime);
        LimitZone?.StopLimitZone();
        // Items, fever and a running special skill must not carry over into the next round.
        if (Heroes.MyHero is { } myHero)
        {
            myHero.PlayItemMgr.Clear();
            myHero.HeroInfo.SetFeverPoint(0);
            myHero.SpecialSkill?.Cancel();
        }

        Post(GameMessage.RoundReady);
    }

    public void RoundStart(DateTime endTime, bool isReConnect)
    {
        MatchInfo?.SetEndTime(endTime);
        // Whoever comes back into a running round is not shown its opening.
        if (!isReConnect)
            Notices.ShowRoundFight();

        Post(GameMessage.RoundStart);
    }

    public void BattleNotice(Tolvan.eBattleNoticeType type)
    {
        if (type != Tolvan.eBattleNoticeType.SuddenDeath)
            return;

        Notices.ShowSuddenDeathEffec();
        PlayVoice(eSound.V_SuddenDeath, isPref: true);
        MatchInfo?.IsSuddenDeath = true;
    }

    public void SettingRebirthMyHero()
    {
        Heroes.MyHero?.MyHeroActionDetect();
        BattleScreen.battleWindow.RebirthGameUI();
        Notices.HideMyDeathNotification();
        HeroCameraController.Current?.RebirthHero();
        HeroCameraController.Current?.SetTarget(Heroes.MyHero);
    }

    public void BattleReward(BattleReward reward)
    {
        BattleScreen.BattleReward();
        BattleScreen.battleWindow.myHeroActionDetect.DetectClear();
    }

    /// <summary>Tells who won the last round, then asks for a rematch until the given time.</summary>
    public void ShowRoundResultUI(BattleReward reward, DateTime endTime)
    {
        // The last entry of the history is the round just played: from 1, 2, 2 it takes 2. A null
        // or empty history shows nothing.
        if (MatchType != eBattleMatchType.SingleRoundMatch || reward.WinTeamHistorys is not [.., var winner])
            return;

        Heroes.Stop();
        // The result screen opens from the callback, so that it follows the notice instead of
        // covering it.
        Notices.ShowTeamWinNotification(
            isTimeOut: false, Heroes.IsMyTeam(winner), () => BattleScreen.battleWindow.roundMatchResult.Show(reward, endTime));
    }

    public void ReMatchBattleStart()
    {
        // The server took the batteries at the vote, and would have given them back without a game.
        ModelCenter.Inventory.UseBattery(RoundMatchResult.BatteryCost ?? 0);
        BattleScreen.battleWindow.specialCreditShop.ClearSoldOutShopInfo();
        BattleScreen.battleWindow.roundMatchResult.Hide();
        Notices.HideTeamWinNotification();
        // Resets the scores in the same MatchInfo, which BattleStart then keeps.
        MatchInfo?.InitScore();
    }

    public void BattleEnd(bool isWin)
    {
        LimitZone?.StopLimitZone();
        GameManager.Instance.SetTimeScale(1, 1);
        // Gives up the bots and monsters driven here while the battle is still connected; LeaveFor
        // clears the connection later.
        Heroes.InitAiControlAll();
        BattleScreen.BattleEnd();
        BattleScreen.battleWindow.myHeroActionDetect.DetectClear();

        if (MatchType is eBattleMatchType.TeamDeathMatch or eBattleMatchType.SingleRoundMatch)
        {
            // Only a team deathmatch can end by time here; a missing MatchInfo counts as no
            // timeout.
            var isTimeOut = MatchType == eBattleMatchType.TeamDeathMatch && MatchInfo?.IsTimeOut() == true;
            Heroes.Stop();
            // End is handed over as the callback, so the scene is left when the notice calls it.
            // The other modes leave at once.
            Notices.ShowTeamWinNotification(isTimeOut, isWin, End);
        }
        else
        {
            End();
        }
    }

    public void End() => LeaveFor(eScene.GameResult);

    public void ExitToLobby()
    {
        Heroes.InitAiControlAll();
        LeaveFor(eScene.Lobby);
    }

    public void BattleLeave(bool isDisconnect)
    {
        BattleScreen.BattleEnd();
        Heroes.Stop();
        // Stops the hunt in Frame and further reports, and lets a later BattleStart begin its
        // timer and loop again.
        IsPlaying = false;
        Cancel(SendProtocol);
        Stop(nameof(PrintHeroFootMark));
        LimitZone?.StopLimitZone();

        // Otherwise the connection stays up and only the play on this side ends.
        if (isDisconnect)
            BattleNetManager.Instance.Clear();
    }

    public IEnumerator<Wait> ForceBattleLeave()
    {
        // The connection is dropped at once, the scene three seconds later. End comes to Clear
        // again through BattleLeave, so Clear runs twice on this way.
        BattleNetManager.Instance.Clear();
        yield return Wait.Seconds(LeaveDelay);

        End();
    }

    public static void PlayVoice(eSound sound, bool isPref = false, float volume = 1, float pitch = 1)
    {
        // Outside a battle scene the pool may not exist, and the voice then goes straight to the
        // sound manager.
        if (GameResourcePool.IsLive())
            GameResourcePool.Instance.PlayVoice(sound, isPref, volume, pitch);
        else
            SoundManager.Instance.PlayVoice(sound, isPref, volume, pitch);
    }

    public void SetActiveFogVision(bool active) => FogPlan.Instance?.SetActiveFogVision(active);

    protected override void OnStart()
    {
        MonoStarted = true;
        SetActiveFogVision(true);
    }

    protected override void Frame()
    {
        if (IsPlaying)
            UpdateWanted();
    }

    void LeaveFor(eScene scene)
    {
        // First, because the timer and the footprint loop still use the pool that is cleared next.
        BattleLeave(isDisconnect: true);
        GameResourcePool.Instance.Clear();
        DungeonComponentManager.Instance.Clear();
        SceneControlManager.Instance.LoadScene(scene);
    }

    void Post(string message) => NotificationCenter.Instance.PostNotification(this, message);
}
