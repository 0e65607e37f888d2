/*
 * Shows the stored energy of one mode and offers a refill by video or by purchase. The flag isTeam
 * selects the terms, the lobby timer and the purchase request, so one class serves both modes.
 * OnShow subscribes to the timer and draws everything; ticks then renew only the remaining time,
 * and the end of a countdown renews the count and the offers. Both refills end in OnRefilled, once
 * the server has answered.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

namespace Client;

/// <summary>The energy that a mode's battles draw on: how much is stored, when more comes, and two ways to refill it.</summary>
public sealed class EnergyCard : Component
{
    public bool isTeam;
    public Label currentEnergyLabel = null!;
    public Label energyLabel = null!;
    public Label energyRemainTime = null!;
    public Button adButton = null!;
    public Label countLabel = null!;
    public Label amountLabel = null!;
    public Button gem2EnergeButton = null!;
    public Label gemCountLabel = null!;
    public Label energeAmountLabel = null!;

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Built anew at each read, so the values follow isTeam and the current factors.
    /// </summary>
    Terms Mode => isTeam
        ? new(eAdType.Energy1Team, Factors.RegainEnergyPerUnitTimeTeamMode, Factors.AdNormalEnergyLimitCountTeamMode,
            Factors.AdNormalEnergyLimitAmountTeamMode, Factors.AdNormalEnergyLimitConditionTeamMode,
            Factors.NormalEnergyPurchaseTeamMode)
        : new(eAdType.Energy1, Factors.RegainEnergyPerUnitTime, Factors.AdNormalEnergyLimitCount,
            Factors.AdNormalEnergyLimitAmount, Factors.AdNormalEnergyLimitCondition, Factors.NormalEnergyPurchase);

    /// <summary>
    /// May be null. The card then hears no ticks and leaves the remaining time blank.
    /// </summary>
    MultiTimer? Countdown =>
        isTeam ? LobbySceneUIController.Instance.teamEnergyCountTimer : LobbySceneUIController.Instance.energyCountTimer;

    int VideosLeft => Mode.Videos - ModelCenter.Player.GetAdCount(Mode.AdType);

    public void OnClickAdButton()
    {
        // On a card off the centre the first tap only centres it. Without a BattleModeElement
        // above, the result is null, which is not false, so the tap goes on.
        if (Node.Up<BattleModeElement>()?.TakeCentre() == false || VideosLeft <= 0)
            return;

        // The reward is requested only in the callback, and the amount announced is the one in the
        // server's answer.
        VideoADManager.Instance.Show(VideoADManager.ePlacement.GameMode,
            () => this.Send(new AdRewardGetReq { AdType = (byte)Mode.AdType }, answer =>
                OnRefilled(answer.RewardCnt)));
    }

    public void OnClickGem2EnergeButton() => new Price(eGoodsType.Cash, Mode.Price).Ask(
        GameTextManager.GetText(purchase_energy, Mode.Price, Mode.Bought), Buy);

    protected override void OnShow()
    {
        if (Countdown is { } countdown)
        {
            Listen(countdown.OnChangedTime, UpdateEnergyRemainUI);
            Listen(countdown.OnTimeEnd, UpdateEnergyCountUI);
        }

        if (!isTeam)
            Listen(ModelCenter.League.ChangeLeagueTwo, UpdateUI);

        UpdateUI();
    }

    void Buy()
    {
        if (isTeam)
        {
            this.Send(new RirerEnergy1TeamStackBuyReq { UseCash = Mode.Price },
                answer => OnRefilled(answer.AddEnergy1TeamStackCnt));
            return;
        }

        this.Send(new RirerEnergy1StackBuyReq { UseCash = Mode.Price }, answer =>
        {
            Device.Current.Report(ReportKind.Attribution, "content_energy af_success=yes");
            OnRefilled(answer.AddEnergy1StackCnt);
        });
    }

    void OnRefilled(int energy)
    {
        // A full redraw, because it is what can withdraw the offers once the energy has risen.
        UpdateUI();
        Popups.Outcome(GameTextManager.GetText(ad_normal_energy_limit, energy), isGood: true);
    }

    void UpdateUI()
    {
        // Both offers are cleared first, since UpdateEnergyCountUI below only ever adds them.
        adButton.Node.Active = gem2EnergeButton.Node.Active = false;
        (gemCountLabel.Text, energeAmountLabel.Text) = ($"{Mode.Price}", $"+{Mode.Bought}");
        (countLabel.Text, amountLabel.Text) = ($"({VideosLeft}/{Mode.Videos})", $"+{Mode.PerVideo}");
        energyLabel.Text = GameTextManager.GetText(battlemode_normal_text2, Mode.Refill);
        UpdateEnergyRemainUI();
        UpdateEnergyCountUI();
    }

    void UpdateEnergyRemainUI() => energyRemainTime.Text = Countdown is { } countdown
        ? GameTextManager.GetText(battlemode_normal_text1, countdown.RemainTime.ToStringBrimzel())
        : "";

    /// <summary>Never takes an offer away: the player may be about to tap it.</summary>
    void UpdateEnergyCountUI()
    {
        var stack = new EnergyStack(ModelCenter.Player.rirerState, Factors, isTeam);
        currentEnergyLabel.Text = $"[01DFFD]{stack.Count}[-]/{stack.Max}";
        energyLabel.Node.Active = energyRemainTime.Node.Active = stack.Count < stack.Max;
        // Math.Min keeps a full stack from getting an offer. With Max 10 and OfferedBelow 3 the
        // offers start at 2; with OfferedBelow 15 they start at 9.
        if (stack.Count >= Math.Min(stack.Max, Mode.OfferedBelow))
            return;

        gem2EnergeButton.Node.Active = true;
        // The operator keeps a button that is already shown, even when no video is left;
        // OnClickAdButton checks the number again.
        adButton.Node.Active |= VideosLeft > 0;
    }

    /// <summary>
    /// Purchase needs at least two entries, the price and then the energy bought for it; a shorter
    /// array fails on reading.
    /// </summary>
    readonly record struct Terms(eAdType AdType, int Refill, int Videos, int PerVideo, int OfferedBelow, int[] Purchase)
    {
        public int Price => Purchase[0];

        public int Bought => Purchase[1];
    }
}
