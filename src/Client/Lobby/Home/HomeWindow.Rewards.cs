/*
 * Plays the home page's reward animations and moves the counters as the icons land. After a
 * battle, PlayBattleReward works out the gains against the values kept from before it, and
 * ShowBattleRewardNotice sends off energy, stars, coins and experience in overlapping turns.
 * Launch makes a starter that takes a landing callback, which is how a counter learns that an icon
 * has arrived. The challenge path takes its gains from three counts in Lobby and clears them at
 * once. The battle path ends by clearing the battle's flag and kept values and reporting true,
 * whether or not there was anything to show.
 */
using Tolvan;
using static LobbyUIEffectController;

// What a battle or the challenges have brought flies to where it is kept. The models have it already; only the counters lag.
public sealed partial class HomeWindow
{
    const float LeadSeconds = 0.2f;
    const float PhaseSeconds = 0.3f;
    const float TailSeconds = 0.5f;
    /// <summary>
    /// This and MostCoins limit how many icons fly, not the amount that is gained.
    /// </summary>
    const int MostStars = 20;
    const int MostCoins = 50;
    const int GoldACoin = 10;

    public Node rewardNotice = null!;
    public Node rewardNoticeStartPosition = null!;
    public Tween rewardNotice_tweenAlpha = null!;
    public Tween rewardNotice_tweenPosition = null!;
    public Label rewardText = null!;
    public Node fx_SeasonChip_Receive = null!;

    public bool IsPlayedBattleRewardEffect { get; private set; }

    static InventoryModel Inventory => ModelCenter.Inventory;

    public void BattleRewardEffect(Action<bool> onFinished) => Run(PlayBattleReward(onFinished));

    public void UpdateChallengeResult()
    {
        Run(ChallengeToRirer(normalRirerButton, Lobby.challengeRewardCount_energy1));
        Run(ChallengeToRirer(specialRirerButton, Lobby.challengeRewardCount_energy2));
        if (Lobby.challengeRewardCount_season > 0)
            fx_SeasonChip_Receive.Restart();

        // Can be cleared right away, because the routines above took their gains as arguments when
        // they were made.
        Lobby.challengeRewardCount_energy1 = Lobby.challengeRewardCount_energy2 = Lobby.challengeRewardCount_season = 0;
    }

    /// <summary>
    /// Nothing flies until the returned action is called, and both positions are read at that
    /// moment, so one starter can serve many icons even if a node moves.
    /// </summary>
    static Action<Action> Launch(EffectType icon, Node from, Node to) =>
        landed => Lobby.lobbyUIEffectController.PlayEffect(icon, from.WorldPosition, to.WorldPosition, onFinished: landed);

    IEnumerator<Wait> PlayBattleReward(Action<bool> onFinished)
    {
        if (Battle is { isLobbyEffectBattleReward: true, PreBattleData: { didHomeUpdateUI: false } before })
        {
            // The gain is the present stock less what was kept from before the battle: 12 now and
            // 9 before gives 3.
            var energy = Inventory.Energy1 - before.rirerEnergy1;
            // The subtraction binds tighter than the ??, so the difference in gold is used only
            // when the battle left no reward to read.
            var gold = Battle.BattleReward?.GoldAll ?? Inventory.Gold - before.playerGold;
            // A level gained stands in when the experience figure has dropped. From 900 at level 4
            // to 50 at level 5 gives Max(-850, 1) = 1, which still counts as a gain.
            var exp = Battle.BattleReward?.ExpAll ?? Math.Max(Player.Expe - before.playerExp, Player.Level - before.playerLv);
            // Stars are tested against zero and not for a rise, so a loss of stars also brings up
            // the notice.
            if (energy > 0 || gold > 0 || exp > 0 || leagueTwoButton.AddBattleStar != 0)
                yield return Wait.For(ShowBattleRewardNotice(energy, leagueTwoButton.AddBattleStar, gold, exp));
        }

        // Reached with or without a notice, so that the same gains are not shown twice and the
        // caller's chain goes on.
        Battle.isLobbyEffectBattleReward = false;
        Battle.SaveInitializePreBattleData();
        IsPlayedBattleRewardEffect = true;
        leagueTwoButton.ResetUI();
        SetRirerButton();
        onFinished(true);
    }

    IEnumerator<Wait> ShowBattleRewardNotice(int addRirerEnergy, int addWinPoint, long addGold, int addExp)
    {
        yield return Wait.Seconds(LeadSeconds);
        rewardText.Text = GameTextManager.GetText(GameTextTag.home_battle_gains, Math.Max(addGold, 0), Math.Max(addExp, 0));
        rewardNotice.Active = true;
        rewardNotice_tweenAlpha.Play();
        rewardNotice_tweenPosition.Play();
        yield return Wait.Seconds(rewardNotice_tweenPosition.Duration);

        // Each kind sets off while the one before is still in the air.
        var launch = Launch(EffectType.RirerEnergyNormal, rewardNoticeStartPosition, normalRirerButton.goal);
        var energy = Run(normalRirerButton.Receive(addRirerEnergy, launch));
        yield return Wait.Seconds(PhaseSeconds);

        var stars = Run(FlyStars(addWinPoint));
        // Without stars there is no pause, and the coins set off at once.
        yield return Wait.Seconds(addWinPoint == 0 ? 0 : PhaseSeconds);

        var coins = Run(FlyCoins(addGold));
        yield return Wait.Seconds(PhaseSeconds);

        if (addExp > 0)
            yield return Wait.For(FlyExperience());

        // The icons start from the notice, so it stays until all three kinds are done.
        yield return Wait.Until(() => energy.Done && stars.Done && coins.Done);
        yield return Wait.Seconds(TailSeconds);

        rewardNotice_tweenAlpha.PlayBackward();
        rewardNotice_tweenPosition.PlayBackward();
        // The notice is hidden only after it has slid back; hiding it sooner would cut the
        // movement short.
        yield return Wait.Seconds(rewardNotice_tweenPosition.Duration);

        rewardNotice.Active = false;
    }

    IEnumerator<Wait> FlyStars(int gain)
    {
        if (gain == 0)
            yield break;

        var from = leagueTwoButton.CurrentBattleStar;
        var launch = Launch(EffectType.BattleStar, rewardNoticeStartPosition, leagueTwoButton.battleStarEffect);
        // 35 stars fly as 20 icons and a loss of 3 as none, while the target keeps the whole
        // change.
        yield return Wait.For(RewardFlight.Fly(from, () => from + gain, launch, SetWinPoint, Math.Clamp(gain, 0, MostStars)));
        leagueTwoButton.ShowGetBattleStarText(gain);
    }

    void SetWinPoint(long value)
    {
        UiSound.Play(eSound.Battle_Reward_get);
        leagueTwoButton.SetBattleStarPoint((int)value, isPlayEffect: true);
    }

    IEnumerator<Wait> FlyCoins(long gain)
    {
        if (gain <= 0)
            yield break;

        var purse = Lobby.commonWindow.walletController.gold;
        var launch = Launch(EffectType.Coin, rewardNoticeStartPosition, purse.icon.Node);
        // Rounded up, so 1 gold still sends a coin, 95 gold sends 10, and 5000 would make 500 but
        // stops at 50. Min works on longs, so a huge gain is cut down before the cast to int.
        var coins = (int)Math.Min((gain + GoldACoin - 1) / GoldACoin, MostCoins);
        yield return Wait.For(RewardFlight.Fly(purse.GetValue(), () => Inventory.Gold, launch, Show, coins));

        void Show(long gold)
        {
            // The purse may have gone while coins were in the air.
            if (!purse.IsLive)
                return;

            purse.SetMoney(gold);
            purse.PlayReceiveEffect();
        }
    }

    IEnumerator<Wait> FlyExperience()
    {
        var (bar, hasLanded, hasCounted) = (Lobby.commonWindow.myUserInfo, false, false);
        Launch(EffectType.UserLevelExp, rewardNoticeStartPosition, bar.exp.Node)(() => hasLanded = true);
        yield return Wait.Until(() => hasLanded);

        UiSound.Play(eSound.Battle_Reward_get);
        bar.SetLevelExp(Player.Level, Player.Expe, isPlayFx: true, () => hasCounted = true);
        // The second test lets the routine end if the bar goes away before it has reported, or the
        // notice would wait for good.
        yield return Wait.Until(() => hasCounted || !bar.IsLive);
    }

    IEnumerator<Wait> ChallengeToRirer(RirerButton box, int gain)
    {
        using var hold = DialogManager.BlockTouches();
        var icon = box.isSpecial ? EffectType.RirerEnergySpecial : EffectType.RirerEnergyNormal;
        // The menu is looked at once, at the start. With it open, the starter calls the landing
        // straight away and nothing flies.
        yield return Wait.For(box.Receive(gain, isMenuUIOpen ? landed => landed() : Launch(icon, challengeButton.Node, box.goal)));
    }
}
