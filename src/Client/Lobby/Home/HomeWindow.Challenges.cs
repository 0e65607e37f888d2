using static LobbyUIEffectController;

// What a battle or the challenges have brought flies to where it is kept. The models have it already; only the counters lag.
public sealed partial class HomeWindow
{
    const float LeadSeconds = 0.2f;
    const float PhaseSeconds = 0.3f;
    const float TailSeconds = 0.5f;
    const int MostStars = 20;
    const int MostCoins = 50;
    const int GoldACoin = 10;
    const float SparkSeconds = 0.2f;
    const float ShortestPause = 0.01f;
    const float LongestPause = 0.05f;

    public Node rewardNotice = null!;
    public Node rewardNoticeStartPosition = null!;
    public Tween rewardNotice_tweenAlpha = null!;
    public Tween rewardNotice_tweenPosition = null!;
    public Label rewardText = null!;
    public HomingObjectUI fx_SeasonChip_Get = null!;
    public HomingObjectUI fx_RirerEnergy_Normal_Get = null!;
    public Node fx_SeasonChip_Receive = null!;

    public bool IsPlayedBattleRewardEffect { get; private set; }

    static InventoryModel Inventory => ModelCenter.Inventory;

    public void BattleRewardEffect(Action<bool> onFinished) => Run(PlayBattleReward(onFinished));

    public void UpdateChallengeResult()
    {
        if (Lobby.challengeRewardCount_energy1 > 0)
            Run(ChallengeToNormalRirer(), nameof(ChallengeToNormalRirer));

        if (Lobby.challengeRewardCount_energy2 > 0)
            Run(ChallengeToSpecialRirer(), nameof(ChallengeToSpecialRirer));

        if (Lobby.challengeRewardCount_season > 0)
            Run(ChallengeToSeason(), nameof(ChallengeToSeason));
    }

    static Action<Action> Launch(EffectType icon, Node from, Node to) =>
        landed => Lobby.lobbyUIEffectController.PlayEffect(icon, from.WorldPosition, to.WorldPosition, onFinished: landed);

    /// <summary>Waits while icons set off, one a frame, and pauses. They are still in the air afterwards.</summary>
    static IEnumerator<Wait> SeeOff(int icons)
    {
        for (var i = 0; i < icons; i++)
            yield return Wait.Frame;

        yield return Wait.Seconds(PhaseSeconds);
    }

    void InitEffectUI()
    {
        rewardNotice.Active = fx_SeasonChip_Receive.Active = false;
        fx_SeasonChip_Get.Node.Active = fx_RirerEnergy_Normal_Get.Node.Active = false;
    }

    IEnumerator<Wait> PlayBattleReward(Action<bool> onFinished)
    {
        if (Battle is { isLobbyEffectBattleReward: true, PreBattleData: { didHomeUpdateUI: false } before })
        {
            var energy = Inventory.Energy1 - before.rirerEnergy1;
            var gold = Battle.BattleReward?.GoldAll ?? Inventory.Gold - before.playerGold;
            var exp = Battle.BattleReward?.ExpAll ?? Math.Max(Player.Expe - before.playerExp, Player.Level - before.playerLv);
            if (energy > 0 || gold > 0 || exp > 0 || leagueTwoButton.AddBattleStar != 0)
                yield return Wait.For(ShowBattleRewardNotice(energy, leagueTwoButton.AddBattleStar, gold, exp));
        }

        Battle.isLobbyEffectBattleReward = false;
        Battle.SaveInitializePreBattleData();
        IsPlayedBattleRewardEffect = true;
        leagueTwoButton.ResetUI();
        UpdateRirerButtons();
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

        var energy = Run(PlayNormalEnergyEffect(addRirerEnergy));
        yield return Wait.For(SeeOff(addRirerEnergy));

        var starCount = Math.Clamp(addWinPoint, 0, MostStars);
        var stars = Run(PlayBattleStarAddEffect(addWinPoint, starCount));
        if (addWinPoint != 0)
            yield return Wait.For(SeeOff(starCount));

        var coinCount = (int)Math.Clamp((addGold + GoldACoin - 1) / GoldACoin, 0, MostCoins);
        var coins = Run(PlayCoinEffect(coinCount));
        yield return Wait.For(SeeOff(coinCount));

        if (addExp > 0)
            yield return Wait.For(PlayExpEffect());

        yield return Wait.Until(() => energy.Done && stars.Done && coins.Done);
        yield return Wait.Seconds(TailSeconds);

        rewardNotice_tweenAlpha.PlayBackward();
        rewardNotice_tweenPosition.PlayBackward();
        yield return Wait.Seconds(rewardNotice_tweenPosition.Duration);

        rewardNotice.Active = false;
    }

    IEnumerator<Wait> PlayNormalEnergyEffect(int gain) =>
        normalRirerButton.Receive(gain, Launch(EffectType.RirerEnergyNormal, rewardNoticeStartPosition, normalRirerButton.goal));

    // A loss sends no star, and shows at once.
    IEnumerator<Wait> PlayBattleStarAddEffect(int gain, int stars)
    {
        if (gain == 0)
            yield break;

        var launch = Launch(EffectType.BattleStar, rewardNoticeStartPosition, leagueTwoButton.battleStarEffect);
        yield return Wait.For(RewardFlight.Fly(
            leagueTwoButton.CurrentBattleStar, () => leagueTwoButton.FinalBattleStar, launch, SetWinPoint, stars, worth: 1));
        leagueTwoButton.ShowGetBattleStarText(gain);
    }

    void SetWinPoint(long value)
    {
        UiSound.Play(eSound.Battle_Reward_get);
        leagueTwoButton.SetBattleStarPoint((int)value, isPlayEffect: true);
    }

    IEnumerator<Wait> PlayCoinEffect(int coins)
    {
        if (coins == 0)
            yield break;

        var purse = Lobby.commonWindow.walletController.gold;
        var launch = Launch(EffectType.Coin, rewardNoticeStartPosition, purse.icon.Node);
        yield return Wait.For(RewardFlight.Fly(purse.GetValue(), () => Inventory.Gold, launch, Show, coins, GoldACoin));

        void Show(long gold)
        {
            if (!purse.IsShown)
                return;

            purse.SetMoney(gold);
            purse.PlayReceiveEffect();
        }
    }

    IEnumerator<Wait> PlayExpEffect()
    {
        var (bar, hasLanded, hasCounted) = (Lobby.commonWindow.myUserInfo, false, false);
        Launch(EffectType.UserLevelExp, rewardNoticeStartPosition, bar.exp.Node)(() => hasLanded = true);
        yield return Wait.Until(() => hasLanded);

        UiSound.Play(eSound.Battle_Reward_get);
        bar.SetLevelExp(Player.Level, Player.Expe, isPlayFx: true, () => hasCounted = true);
        yield return Wait.Until(() => hasCounted || !bar.IsShown);
    }

    IEnumerator<Wait> ChallengeToNormalRirer()
    {
        yield return Wait.For(Deliver(fx_RirerEnergy_Normal_Get, normalRirerButton.fx_receive, Lobby.challengeRewardCount_energy1));
        Lobby.challengeRewardCount_energy1 = 0;
    }

    IEnumerator<Wait> ChallengeToSeason()
    {
        yield return Wait.For(Deliver(fx_SeasonChip_Get, fx_SeasonChip_Receive, Lobby.challengeRewardCount_season));
        Lobby.challengeRewardCount_season = 0;
    }

    /// <summary>One icon flies from the challenges to a spark, which then flashes once for each unit.</summary>
    IEnumerator<Wait> Deliver(HomingObjectUI icon, Node spark, int units)
    {
        if (AnimationCurveManager.Instance.Pick() is { } bow)
        {
            icon.SetHomingObjectUI(challengeButton.Node.WorldPosition, spark.WorldPosition, bow);
            icon.Play(landed => landed.Node.Active = false);
            yield return Wait.Seconds(bow.duration);
        }

        for (var i = 0; i < units; i++)
        {
            spark.Restart();
            yield return Wait.Seconds(SparkSeconds);
        }
    }

    IEnumerator<Wait> ChallengeToSpecialRirer()
    {
        using var hold = DialogManager.BlockTouches();
        var (box, units) = (specialRirerButton, Lobby.challengeRewardCount_energy2);
        var launch = Launch(EffectType.RirerEnergySpecial, challengeButton.Node, box.goal);
        box.SetRirerGuage(Math.Max(Inventory.Energy2 - units, 0));
        for (var i = 0; i < units; i++)
        {
            if (isMenuUIOpen)
                Land();
            else
                launch(Land);

            yield return Wait.Seconds(Rand.Range(ShortestPause, LongestPause));
        }

        Lobby.challengeRewardCount_energy2 = 0;

        // A redraw in between has counted what is still in the air.
        void Land() => box.SetEnergy(Math.Min(box.ShownEnergy + 1, Inventory.Energy2));
    }
}
