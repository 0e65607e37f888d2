/*
 * Hands out the day's gifts in order, one for each video. OpenReady settles which league's gifts
 * are offered and refuses to open if one of them has no data, on which Redraw relies. Redraw
 * derives the state of each step from the number already used. A click on the active step shows
 * the video, whose callback sends the request. The callback of the goods popup then announces the
 * gains, may let money fly to the wallet, and draws the steps again.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static FreeRewardElement;

/// <summary>The day's gifts for watching videos, taken one after another.</summary>
public sealed class FreeRewardWindow : LobbyPopup
{
    const int MAX_COUNT = 10;

    public Sprite leagueIcon = null!;
    public Sprite leagueIconFrame = null!;
    public Label leagueTitle = null!;
    public RemainingTime remainTimeLabel = null!;
    public FreeRewardElement[] steps = [];
    public Color _frameColor_1 = Color.FromBytes(115, 229, 0);
    public Color _frameColor_2 = Color.FromBytes(0, 174, 255);
    public Color _frameColor_3 = Color.FromBytes(255, 0, 0);

    LeagueTwo _league = null!;

    protected override ISignal[] Signals => Lobby.adDateTimer is { } timer ? [timer.OnTimeEnd] : [];

    static int Used => ModelCenter.Player.CurrentFreeRirer();

    Reward?[] Gifts => Array.ConvertAll(_league.FreeGifts, RewardData.Instance.GetData);

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var league = ModelCenter.League.GiftLeague;
        if (league != null)
            _league = league;

        // Gifts reads _league, so the field is set beforehand. Without a league the left side is
        // false and Gifts is not evaluated, which matters while the field is still null.
        onFinished?.Invoke(league != null && !Gifts.Contains(null));
    }

    public void OnClickReceive(FreeRewardElement step)
    {
        if (step.State != eState.Active)
            return;

        // The daily limit is checked before the video starts: with a limit of 5 and 5 used, the
        // player gets a toast instead.
        if (Used < FactorREFData.Instance.data.AdRirerMaxViewCount)
            VideoADManager.Instance.Show(VideoADManager.ePlacement.Rirer, () => RequestFreeRirerOpen(step));
        else
            Popups.Toast(GameTextTag.shop_freeRirer_Time);
    }

    protected override void Redraw()
    {
        // A player in no league is still offered the gifts of _league, but the title, emblem and
        // frame are drawn without one.
        var shown = ModelCenter.League.League == eLeague.None ? null : _league;
        (leagueTitle.Text, leagueIcon.SpriteName) = (LeagueStanding.NameOf(shown), LeagueStanding.EmblemOf(shown));
        leagueIconFrame.Color = shown?.LeagueTier switch
        {
            1 => _frameColor_1,
            2 => _frameColor_2,
            3 => _frameColor_3,
            _ => Color.White,
        };

        var coins = LeagueGifts.BonusesOf(FestivalPage.Running(eEventContentChangeType.FreeRewardAD));
        foreach (var (index, gift) in Gifts.Index())
        {
            // With 2 used, steps 0 and 1 are complete, step 2 is active and the later ones are
            // locked.
            var state = index < Used ? eState.Complete : index == Used ? eState.Active : eState.Lock;
            // There must be at least as many steps as gifts, or the index is out of range. The
            // bonuses may be fewer, as a missing one becomes the default.
            steps[index].Set(gift!, RewardData.Instance.GetData(coins.ElementAtOrDefault(index)), state);
        }

        remainTimeLabel.Node.Active = Lobby.freeRewardTimer != null;
        remainTimeLabel.Show(() => Lobby.freeRewardTimer?.EndTime ?? default, text: Utils.ToStringBrimzel);
    }

    /// <summary>The models have the gift when its flight begins.</summary>
    void RequestFreeRirerOpen(FreeRewardElement step) =>
        this.Send(new RirerTimeOpenReq { FreeOpenCycle = (sbyte)(Used + 1) }, answer =>
            DialogManager.Instance.ShowGoodsInfoPopup(answer.Takes, answer.RirerTakes, _ =>
            {
                var goods = answer.Takes ?? [];
                // At most one entry flies, the first of a wallet type, and only while the window
                // is shown and the answer holds no boxes.
                var money = IsShown && answer.RirerTakes is not { Count: > 0 } ? goods.Find(gain => FliesToWallet(gain.Type)) : null;
                // The flying entry is left out here because the animation hands it to the wallet.
                // If none flies, all goods are announced.
                ModelCenter.Inventory.Announce(goods.FindAll(gain => gain != money));
                if (money != null)
                    Run(IncMoneyAnimation(step, money), nameof(IncMoneyAnimation));
                if (IsShown)
                    Redraw();
            }));

    static bool FliesToWallet(eGoodsType type) =>
        type is eGoodsType.FreeGold or eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.DroneBattery or eGoodsType.Gold;

    static IEnumerator<Wait> IncMoneyAnimation(FreeRewardElement step, GoodsInfo money)
    {
        step.PlayCompleteEffect();
        // Caps the icons, not the amount: a gain of 3 flies as 3 icons and one of 500 as 10, while
        // the wallet is given the full count.
        var icons = Math.Min(money.Cnt, MAX_COUNT);
        yield return Wait.For(Lobby.commonWindow.walletController.Receive(
            money.Type, money.Cnt, step.thumbnail.Node.WorldPosition, icons, sparksAtEach: false));
        step.StopCompleteEffect();
    }
}
