/*
 * Lets the player choose how many points of one item to trade, and shows the coins gained and the
 * gold fee as the choice moves. OpenReady must accept the item first; then the slider, step and
 * maximum buttons all go through Choose, which clamps the number and refreshes the figures.
 * OnClickExchangeButton sends the request, and its answer redraws the popup and runs the coin
 * flight, which closes the popup once the item has no points left.
 */
using Brimzel.Character;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>Trades points of an item that the player can spare for X coins. Gold pays the fee.</summary>
public sealed class ExchangeXCoinPopup : LobbyPopup
{
    /// <summary>The boost that lowers the fee.</summary>
    const int XCOIN_BOOST_ID = 7;
    const int MIN_COUNT = 1;
    const int MAX_COUNT = 15;
    const int CoinsAnIcon = 3;

    /// <summary>With fewer points the slider has a notch for each.</summary>
    const int SmoothFrom = 20;
    const float CountingSeconds = 1.5f;

    public EquipmentCard card = null!;
    public Label exchangeInfo = null!;
    public Bar slider = null!;
    public Label tpProgressValue = null!;
    public Table gain = null!;
    public Label getXcoinAmount = null!;
    public PriceButton exchangeButton = null!;
    public Table originalPriceGroup = null!;
    public Label originalPrice = null!;
    public Node xCoin_from = null!;

    EquipmentModel item = null!;
    int _curTP;

    protected override ISignal[] Signals => Lobby.boostTimer is { } boosts
        ? [Inventory.ChangeGold, boosts.OnTimeEnd]
        : [Inventory.ChangeGold];

    static InventoryModel Inventory => ModelCenter.Inventory;

    static bool HasDiscount => ModelCenter.Player.IsHaveBoostFromCategory(eBoostCategory.BattleStarEvent_XCoin);

    int Coins => item.EquipmentData.XCoinRate * _curTP;

    long Fee => FeeWith(HasDiscount ? BoostData.Instance.GetData(XCOIN_BOOST_ID) : null);

    bool CanExchange => _curTP > 0 && Inventory.Gold >= Fee;

    public static bool IsAvilableOpen(EquipmentModel item) => item is { Count: > 0, EquipmentData.XCoinRate: > 0 };

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        if (args is not [EquipmentModel given, ..] || !IsAvilableOpen(given))
        {
            onFinished?.Invoke(false);
            return;
        }

        item = given;
        onFinished?.Invoke(true);
    }

    /// <summary>
    /// A share of 0.3 of 12 points is 3.6 and chooses 4. The flag keeps Choose from moving the
    /// slider that is being dragged.
    /// </summary>
    public void OnChangeSlider(float share) => Choose((int)MathF.Round(share * item.Count), isBySlider: true);

    public void Step(int by) => Choose(_curTP + by);

    public void OnClickMAXButton() => Choose(item.Count);

    public void OnClickExchangeButton()
    {
        if (!CanExchange)
        {
            Popups.Toast(xcoin_exchange_failed);
            return;
        }

        // Both are read before sending: the Redraw in the answer sets _curTP to 0, which would
        // make Coins 0, and the purse has to count up from the old balance.
        var (coins, before) = (Coins, (long)Inventory.XCoin);
        this.Send(new EquipTpToXCoinReq { EquipTpCnts = new() { [item.Id] = _curTP } }, _ =>
        {
            Popups.Toast(xcoin_exchange_complete);
            Redraw();
            // One icon stands for three coins, within 1 to 15: 2 coins give 1 icon, 30 give 10 and
            // 60 give 15.
            Run(PlayXCoinEffect(Math.Clamp(coins / CoinsAnIcon, MIN_COUNT, MAX_COUNT), before), nameof(PlayXCoinEffect));
        });
    }

    /// <summary>Begins with nothing chosen, since the fee or the points may have changed.</summary>
    protected override void Redraw()
    {
        card.isUseMarkUI = false;
        card.SetEquipmentModel(item);
        exchangeInfo.Text = GameTextManager.GetText("equip_rate", item.EquipmentData.XCoinRate);
        // Zero needs a notch too: 5 points make 6.
        slider.Steps = item.Count < SmoothFrom ? item.Count + 1 : 0;
        Choose(0);
    }

    long FeeWith(Brimzel.Design.Boost? discount) => PointExchange.Fee(Coins, FactorREFData.Instance.data, discount);

    void Choose(int points, bool isBySlider = false)
    {
        _curTP = Math.Clamp(points, 0, item.Count);
        // With no points left the division would give NaN, so the slider goes to 0.
        if (!isBySlider)
            slider.Set(item.Count > 0 ? _curTP / (float)item.Count : 0, notify: false);

        card.UpdateMaterialCount(item.Count - _curTP, _curTP == 0 ? Color.White : Color.Red);
        tpProgressValue.Text = $"({_curTP}/{item.Count})";
        getXcoinAmount.Text = Coins.ToString("n0");
        gain.Reposition();
        originalPriceGroup.Node.Active = HasDiscount;
        originalPrice.Text = FeeWith(null).ToString("n0");
        originalPriceGroup.Reposition();
        // Only the look changes here; OnClickExchangeButton tests CanExchange again and answers a
        // failed test with a toast.
        exchangeButton.Button.LooksUsable = CanExchange;
        exchangeButton.Show(new Price(eGoodsType.Gold, Fee));
    }

    IEnumerator<Wait> PlayXCoinEffect(int icons, long before)
    {
        using (DialogManager.BlockTouches(this))
        {
            var purse = Lobby.commonWindow.walletController.xCoin;
            // The balance has already changed, so the purse is put back to the old figure and the
            // flight counts it up to the new one.
            purse.SetMoney(before, isPlaySound: false);
            var launch = Lobby.lobbyUIEffectController.Launch(
                LobbyUIEffectController.EffectType.XCoin, xCoin_from.WorldPosition, purse.icon.Node);
            yield return Wait.For(RewardFlight.Fly(before, () => Inventory.XCoin, launch, Show, icons));
            yield return Wait.Seconds(CountingSeconds);

            void Show(long coins)
            {
                purse.SetMoney(coins);
                purse.PlayReceiveEffect();
            }
        }

        // Comes after the using block, so touches are free again before the popup closes.
        if (item.Count < 1)
            Close();
    }
}
