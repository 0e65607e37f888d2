/*
 * ShowBattleRewardNotice plays one timeline: the notice drops in, energy, stars, coins and
 * experience set off in turn, and the notice leaves once they have landed. Energy, stars and coins
 * each fly in a routine of their own on the home page, so the phases overlap: SeeOff waits only
 * for the icons to depart. Each flight gets the figure to start from and a function that reads the
 * final one.
 */
using static LobbyUIEffectController;

namespace Client;

/// <summary>What the last battle has brought: its notice drops in, and the goods fly from there to where they are kept.</summary>
/// <remarks>The models have them already; only the counters lag.</remarks>
public sealed class BattleRewardNotice : Component
{
    const float LeadSeconds = 0.2f;
    const float PhaseSeconds = 0.3f;
    const float TailSeconds = 0.5f;
    const int MostStars = 20;
    const int MostCoins = 50;
    const int GoldACoin = 10;

    public Node rewardNotice = null!;
    public Node rewardNoticeStartPosition = null!;
    public Tween rewardNotice_tweenAlpha = null!;
    public Tween rewardNotice_tweenPosition = null!;
    public Label rewardText = null!;

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <summary>It also runs the flights, which end when the page stops its routines.</summary>
    static HomeWindow Page => Lobby.homeWindow;

    public IEnumerator<Wait> ShowBattleRewardNotice(int addRirerEnergy, int addWinPoint, long addGold, int addExp)
    {
        yield return Wait.Seconds(LeadSeconds);
        // Losses are written as 0 here; a loss of stars is told by the league button instead.
        rewardText.Text = GameTextManager.GetText(GameTextTag.home_battle_gains, $"{Math.Max(addGold, 0):n0}", $"{Math.Max(addExp, 0):n0}");
        rewardNotice.Active = true;
        rewardNotice_tweenAlpha.Play();
        rewardNotice_tweenPosition.Play();
        yield return Wait.Seconds(rewardNotice_tweenPosition.Duration);

        // Run starts the flight without waiting for it. The handle is kept so that the notice can
        // wait for the landing further down.
        var energy = Page.Run(PlayNormalEnergyEffect(addRirerEnergy));
        yield return Wait.For(SeeOff(addRirerEnergy));

        // A loss of 3 stars gives 0 icons, but the routine still gets the true gain of -3 and
        // shows it.
        var starCount = Math.Clamp(addWinPoint, 0, MostStars);
        var stars = Page.Run(PlayBattleStarAddEffect(addWinPoint, starCount));
        // After a loss SeeOff(0) still makes the pause of a phase; only an unchanged score skips
        // it.
        if (addWinPoint != 0)
            yield return Wait.For(SeeOff(starCount));

        // Rounds up, so that a small gain still sends a coin: 1 gold gives 1 coin, 95 gold give
        // (95 + 9) / 10 = 10, and 1000 gold would give 100 but are held at 50. The clamp comes
        // before the cast, so a large sum cannot overflow the int.
        var coinCount = (int)Math.Clamp((addGold + GoldACoin - 1) / GoldACoin, 0, MostCoins);
        var coins = Page.Run(PlayCoinEffect(coinCount));
        yield return Wait.For(SeeOff(coinCount));

        if (addExp > 0)
            yield return Wait.For(PlayExpEffect());

        // Experience is not in this list because it was waited for in full above.
        yield return Wait.Until(() => energy.Done && stars.Done && coins.Done);
        yield return Wait.Seconds(TailSeconds);

        rewardNotice_tweenAlpha.PlayBackward();
        rewardNotice_tweenPosition.PlayBackward();
        yield return Wait.Seconds(rewardNotice_tweenPosition.Duration);

        rewardNotice.Active = false;
    }

    protected override void OnShow() => rewardNotice.Active = false;

    /// <summary>Waits while icons set off, one a frame, and pauses. They are still in the air afterwards.</summary>
    static IEnumerator<Wait> SeeOff(int icons)
    {
        for (var i = 0; i < icons; i++)
            yield return Wait.Frame;

        yield return Wait.Seconds(PhaseSeconds);
    }

    /// <summary>
    /// Returns a function that sends off one icon and takes what to do when it lands. The starting
    /// point is read here, once for the whole flight.
    /// </summary>
    Action<Action> Launch(EffectType icon, Node goal) =>
        Lobby.lobbyUIEffectController.Launch(icon, rewardNoticeStartPosition.WorldPosition, goal);

    IEnumerator<Wait> PlayNormalEnergyEffect(int gain) =>
        Page.normalRirerButton.Receive(gain, Launch(EffectType.RirerEnergyNormal, Page.normalRirerButton.goal));

    // A loss sends no star, and shows at once.
    IEnumerator<Wait> PlayBattleStarAddEffect(int gain, int stars)
    {
        if (gain == 0)
            yield break;

        var league = Page.leagueTwoButton;
        var launch = Launch(EffectType.BattleStar, league.battleStarEffect);
        // The final figure is passed as a function, so it can be read late, while the starting one
        // is taken now.
        yield return Wait.For(RewardFlight.Fly(
            league.CurrentBattleStar, () => league.FinalBattleStar, launch, SetWinPoint, stars, worth: 1));
        league.ShowGetBattleStarText(gain);

        void SetWinPoint(long value)
        {
            UiSound.Play(eSound.Battle_Reward_get);
            league.SetBattleStarPoint((int)value, isPlayEffect: true);
        }
    }

    IEnumerator<Wait> PlayCoinEffect(int coins)
    {
        if (coins == 0)
            yield break;

        var purse = Lobby.commonWindow.walletController.gold;
        var launch = Launch(EffectType.Coin, purse.icon.Node);
        // Flies from the figure on the counter to the gold that the model already holds, with each
        // coin standing for GoldACoin.
        yield return Wait.For(RewardFlight.Fly(purse.GetValue(), () => ModelCenter.Inventory.Gold, launch, Show, coins, GoldACoin));

        void Show(long gold)
        {
            // The wallet can be hidden while coins are in the air; they then land without touching
            // it.
            if (!purse.IsShown)
                return;

            purse.SetMoney(gold);
            purse.PlayReceiveEffect();
        }
    }

    IEnumerator<Wait> PlayExpEffect()
    {
        var (bar, hasLanded, hasCounted) = (Lobby.commonWindow.myUserInfo, false, false);
        // Launch only prepares the flight; the second call sends the single icon.
        Launch(EffectType.UserLevelExp, bar.exp.Node)(() => hasLanded = true);
        yield return Wait.Until(() => hasLanded);

        UiSound.Play(eSound.Battle_Reward_get);
        bar.SetLevelExp(ModelCenter.Player.Level, ModelCenter.Player.Expe, isPlayFx: true, () => hasCounted = true);
        // A hidden bar also ends the wait, so that the notice is not held up by a count that
        // nobody sees.
        yield return Wait.Until(() => hasCounted || !bar.IsShown);
    }
}
