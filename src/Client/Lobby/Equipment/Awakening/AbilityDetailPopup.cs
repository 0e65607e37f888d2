/*
 * Lets the player pick one of an item's two abilities and pay to have it replaced. OpenReady takes
 * the item and decides whether the popup may open, StartProcess clears what the last visit left
 * and hooks up the tabs, and Redraw paints everything from the item and the chosen slot. Either
 * button checks CanPay, then sends the request or tells of the lack. A reply starts
 * ChangeAbilityUpdateUI, which redraws only once the effect has played. Slots count from 1 and
 * tabs from 0, so each crossing between them shifts by one.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

namespace Brimzel.UI.AwakeningUI;

/// <summary>Draws one ability of an awakened item anew, for a module or for gold.</summary>
public sealed class AbilityDetailPopup : LobbyPopup
{
    /// <summary>
    /// The old ability stays on view for this long, then the new one for SettleSeconds; touches are
    /// blocked for both, 2 seconds in all.
    /// </summary>
    const float ChangeSeconds = 1.5f;
    const float SettleSeconds = 0.5f;

    public EquipmentCard equipmentCard = null!;
    public UITabController abilityTabController = null!;
    public AbilityProgressBar abilityProgressBar1 = null!;
    public AbilityProgressBar abilityProgressBar2 = null!;
    public Table holdings = null!;
    public Table modules = null!;
    public Table gold = null!;
    public Label abilityModuleCount = null!;
    public Label goldCount = null!;
    public PriceButton abilityModuleButton = null!;
    public PriceButton goldButton = null!;
    public Node fx_Ability1_Change = null!;
    public Node fx_Ability2_Change = null!;

    EquipmentModel _equipmentModel = null!;
    Playing? changeSound;

    /// <summary>1 or 2; 0 while the player has yet to choose one.</summary>
    byte _targetAbilitySlot;

    protected override ISignal[] Signals => [PopupWindow.ClosedOverPage];

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Built anew at each read, so the check, the button and the count go by the same current row.
    /// </summary>
    static Price ModulePrice => new(eGoodsType.AbilityChangeModule, Factors.AwakeningAbilityChangeCostModule[0]);

    static Price GoldPrice => new(eGoodsType.Gold, Factors.AwakeningAbilityChangeCostGold[0]);

    /// <param name="args">The item, which must have an ability.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // The first ability is chosen beforehand if there is one. An item with only the second
        // starts at 0, so the player must pick its tab before CanPay can hold.
        if (args is [EquipmentModel item, ..])
            (_equipmentModel, _targetAbilitySlot) = (item, (byte)(item.Awakening1Type != 0 ? 1 : 0));

        // Refuses when the first argument is missing, is no EquipmentModel, or has neither
        // ability.
        onFinished?.Invoke(args is [EquipmentModel { Awakening1Type: not 0 } or EquipmentModel { Awakening2Type: not 0 }, ..]);
    }

    public override void StartProcess()
    {
        changeSound?.Stop();
        // ChangeAbilityUpdateUI leaves its effect active, so without this a reopened popup would
        // show the last one again.
        fx_Ability1_Change.Active = fx_Ability2_Change.Active = false;
        abilityTabController.OnChange += OnChangeAbilityTabController;
    }

    public void OnClickAbilityModuleButton()
    {
        if (CanPay(ModulePrice))
            RequestEquipAwakeningAbility(useGold: 0);
        else
            Popups.Outcome(
                GameTextManager.GetText(shop_purchase_fail_money, GameTextManager.GetText(ability_change_module)), isGood: false);
    }

    public void OnClickGoldButton()
    {
        if (CanPay(GoldPrice))
            RequestEquipAwakeningAbility(Factors.AwakeningAbilityChangeCostGold[0]);
        else
            ShopTrip.ForLack(eGoodsType.Gold, Redraw, equipmentCard);
    }

    protected override void Redraw()
    {
        equipmentCard.SetEquipmentModel(_equipmentModel);
        equipmentCard.SetActiveMaterialGroup(false);
        AbilityProgressBar.ShowBoth(_equipmentModel, abilityProgressBar1, abilityProgressBar2);
        abilityTabController.GetTab(0)!.SetAvailable(_equipmentModel.Awakening1Type != 0);
        abilityTabController.GetTab(1)!.SetAvailable(_equipmentModel.Awakening2Type != 0);
        // Slot 2 selects tab 1. With notify on, the handler would call Redraw, which would set the
        // tab again without end.
        if (_targetAbilitySlot != 0)
            abilityTabController.SetTab(_targetAbilitySlot - 1, notify: false);

        var held = ModelCenter.Inventory.CountOf(eGoodsType.AbilityChangeModule);
        Show(ModulePrice, held, abilityModuleCount, abilityModuleButton);
        Show(GoldPrice, ModelCenter.Inventory.Gold, goldCount, goldButton);
        foreach (var line in (Table[])[modules, gold, holdings])
            line.Reposition();
    }

    /// <summary>
    /// False while no slot is chosen, however much the player holds, so the counts are red until
    /// then.
    /// </summary>
    bool CanPay(Price price) => _targetAbilitySlot != 0 && price.IsAffordable;

    void Show(Price price, long held, Label count, PriceButton button)
    {
        (count.Text, count.Color) = (held.ToString("n0"), CanPay(price) ? Color.White : Color.Red);
        button.Show(price);
    }

    /// <summary>
    /// Tab 0 becomes slot 1. The redraw is needed because CanPay, and with it the colour of both
    /// counts, depends on the slot.
    /// </summary>
    void OnChangeAbilityTabController(int currentTabIndex, bool notify)
    {
        if (!notify)
            return;

        _targetAbilitySlot = (byte)(currentTabIndex + 1);
        Redraw();
    }

    /// <summary>
    /// UseGold tells the two payments apart: 0 for the module, the gold price otherwise. The slot
    /// must be 1 or 2, which CanPay has ensured for both callers.
    /// </summary>
    void RequestEquipAwakeningAbility(int useGold) => this.Send(
        new EquipAwakeningAbilityReq { EquipId = _equipmentModel.Id, AbilitySlot = _targetAbilitySlot, UseGold = useGold },
        _ => Run(ChangeAbilityUpdateUI(), nameof(ChangeAbilityUpdateUI)));

    /// <summary>The ability changes behind a flourish, which no touch disturbs.</summary>
    IEnumerator<Wait> ChangeAbilityUpdateUI()
    {
        using (DialogManager.BlockTouches(this))
        {
            changeSound?.Stop();
            changeSound = UiSound.Play(eSound.Awakening_Change);
            // Both go off first, since the effect of an earlier change is still active; setting it
            // active again would otherwise change nothing for a second try on the same slot.
            fx_Ability1_Change.Active = fx_Ability2_Change.Active = false;
            (_targetAbilitySlot == 1 ? fx_Ability1_Change : fx_Ability2_Change).Active = true;
            yield return Wait.Seconds(ChangeSeconds);

            // Counts, prices and ability change together here, not when the reply arrives, so the
            // effect comes before the result.
            Redraw();
            yield return Wait.Seconds(SettleSeconds);
        }
    }
}
