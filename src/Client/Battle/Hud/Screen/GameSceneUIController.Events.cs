/*
 * Passes battle events on to the parts of the screen: it switches the controls at start, death and
 * end, and turns rewards into things that fly to a counter or slot. Flights need both ends in the
 * same flat coordinates, which the two OnScreen overloads supply, one for points of the world and
 * one for widgets. A ticket or buff with nowhere to start or land calls its onFinished at once, so
 * whoever waits for it can go on. Opening a chest is a routine, because it has to wait for another
 * display to close first.
 */
using Tolvan;
using TolvanBattle;

// What happens in the battle, handed on to the pieces of the screen that show it. Places are in the screen's units.
public sealed partial class GameSceneUIController
{
    // Both are asked at each flight, since they move with the window's size.
    public Vector3 freePassTicketPosition => OnScreen(freePassPosition);

    public Vector3 labelCreditPosition => OnScreen(creditBar.creditText.Node);

    public void ShowGameUI()
    {
        dPad.ShowUI();
        heroInfoUI.ShowUI();
        creditBar.ShowUI();
        // BattleWindow puts up the round score board for this match type, and the timer stays
        // hidden.
        if (MatchType == eBattleMatchType.SingleRoundMatch)
            battleTimer.HideUI();
        else
            battleTimer.ShowUI();
    }

    public void MyHeroDeadUI()
    {
        battleWindow.MyHeroDeadUI();
        // A fallen hero can no longer use a map object, so any window of one is closed.
        foreach (var window in MapObjectWindows)
            window.Closed();

        gameTPGet.FinishTPGet();
        // Items and skills in use are called off while the pad is still up; it is hidden only
        // after that.
        foreach (var button in dPad.ItemAndSkillButtons)
            button.UseCancel();

        dPad.HideUI();
        // The hero will be reborn in a team death match, so his info, the credit and the timer
        // stay. The function button is switched on after HideUI, which would otherwise undo it.
        if (MatchType == eBattleMatchType.TeamDeathMatch)
        {
            dPad.functionButton.Node.Active = true;
            return;
        }

        heroInfoUI.HideUI();
        creditBar.HideUI();
        battleTimer.HideUI();
    }

    public void BattleEnd()
    {
        dPad.HideUI();
        // Told of the end while its node is still active; the node is switched off further down.
        specialRelicTimer.BattleEnd();
        heroInfoUI.Close();
        battleWindow.BattleEnd();
        battleTimer.Node.Active = specialRelicTimer.Node.Active = false;
        foreach (var window in MapObjectWindows)
            window.Node.Active = false;

        gameTPGetUI.Node.Active = gameTPGetTopNotice.Node.Active = gameTPGet.Node.Active = false;
        followHUDUIPool.ClearHUD();
    }

    public void BattleReward()
    {
        heroInfoUI.Close();
        creditBar.HideUI();
    }

    public void OpenChest(ChestItemListA protocol) => Run(OpeningChest(protocol), nameof(OpeningChest));

    public void TakeChestFreePass(int pos, Action? onFinished) => TakeFreePass(chestItemSelect, pos, onFinished);

    public void TakeJarOfSoulsFreePass(int pos, Action? onFinished) => TakeFreePass(jarOfSoulsSelect, pos, onFinished);

    /// <summary>
    /// The target is worked out at the call, so a ticket already in flight does not follow a change
    /// of the window's size.
    /// </summary>
    public void GetFreePass(Vector3 from, Action? onFinished) =>
        relicBuffEffectPool.Play(isPositive: true, from, freePassTicketPosition, onFinished);

    public void GetRelic(BuffInfo buffInfo, Vector3 from, int index, Action? onFinished)
    {
        UiSound.Play(eSound.Object9);
        // An index outside the table gives no slot, and FlyBuff then reports the arrival without a
        // flight.
        FlyBuff(buffInfo, from, heroInfoUI.relicBuffTable.buffItems.ElementAtOrDefault(index)?.Node, onFinished);
    }

    /// <summary>
    /// Works like GetRelic, but lands in the condition table and plays no sound here.
    /// </summary>
    public void GetSpecialRelic(BuffInfo buffInfo, Vector3 from, int index, Action? onFinished) =>
        FlyBuff(buffInfo, from, heroInfoUI.conditionTable.conditionList.ElementAtOrDefault(index)?.Node, onFinished);

    public void GetCredit(int addCredit) => followHUDUIPool.myHeroHp.goldDisplay.AddCredit(addCredit);

    public void GetItem(eGetItemType type, int count) => followHUDUIPool.GetItem(type, count);

    public void FireDash() => followHUDUIPool.myHeroHp.dashDisPlay.CoolTimeDash();

    public void ShowSpecialRelicTimer(DateTime expireTime)
    {
        // A new end time is taken only while the timer shows; otherwise it is dropped.
        if (specialRelicTimer.Node.Shown)
            specialRelicTimer.SetExpireTime(expireTime);
    }

    public void ShowSpecialRelicEffect(int conditionType) =>
        followHUDUIPool.myHeroHp.specialRelicEffect.ShowEffect((eConditionType)conditionType);

    public void ShowEffectChangeGearLevel()
    {
        followHUDUIPool.myHeroHp.specialRelicEffect.ShowEffectChangeGearLevel();
        UiSound.Play(eSound.SpecialRelic3);
    }

    public void TakeChestCredit(int pos)
    {
        // With no button at that position no coin flies, and no sound is played.
        if (PlaceIn(chestItemSelect, pos) is { } place)
            EatCredit(place);
    }

    public void EatCredit(Vector3 from)
    {
        UiSound.Play(eSound.Object14);
        // The counter is told when the coin lands and not now: the pool posts UpdateGameCredit at
        // the end of the flight.
        coinEffectPool.Play(from, labelCreditPosition);
    }

    public void SuccessWanted() => EatCredit(OnScreen(wantedUI.baseUI));

    /// <summary>
    /// The object stands in the world, so its position goes through the camera. Passing the node
    /// itself would pick the widget overload and take world units for screen units.
    /// </summary>
    public void BreakableObject(DungeonComponentBase breakObj) => EatCredit(OnScreen(breakObj.Node.WorldPosition));

    public void NotificationFailReason(eBuyCreditShopResult result, eGameNotificationUIType notiType)
    {
        // Success has a text as well, not only the failures. A result without an entry gives null,
        // and no notice appears.
        GameTextTag? reason = result switch
        {
            eBuyCreditShopResult.Success => GameTextTag.creditshop_complete,
            eBuyCreditShopResult.LackMoney => GameTextTag.creditshop_failed_credit,
            eBuyCreditShopResult.SpecialSkillMaxCount => GameTextTag.creditshop_failed_maxSkill,
            eBuyCreditShopResult.GearLevelMax => GameTextTag.creditshop_failed_maxLV,
            eBuyCreditShopResult.FullHP => GameTextTag.creditshop_failed_fullHP,
            eBuyCreditShopResult.LimitMaxHp => GameTextTag.creditshop_failed_maxHP,
            eBuyCreditShopResult.PlayItemLevel => GameTextTag.creditshop_failed_itemLV,
            eBuyCreditShopResult.AlreadyPassFinalGate => GameTextTag.creditshop_failed_pass,
            eBuyCreditShopResult.SoldOut => GameTextTag.shop_purchase_soldout,
            eBuyCreditShopResult.Bleeding => GameTextTag.characterNotice_27,
            _ => null,
        };

        if (reason != null)
            GameNotificationUI.Instance.Text(GameTextManager.GetText(reason.Value), 1, notiType);
    }

    /// <summary>Where the screen shows a point of the world.</summary>
    public static Vector3 OnScreen(Vector3 world) => (Camera.Main?.ToUi(world) ?? Vector3.Zero) with { Z = 0 };

    /// <summary>
    /// A widget's position is already in screen units, so only its depth is dropped.
    /// </summary>
    static Vector3 OnScreen(Node widget) => widget.WorldPosition with { Z = 0 };

    /// <summary>Null when the window has no button at that position.</summary>
    static Vector3? PlaceIn(ItemSelectWindow window, int pos) =>
        window.productItems.ElementAtOrDefault(pos) is { } button ? OnScreen(button.Node) : null;

    /// <summary>A pass without a button does not fly, but is granted all the same.</summary>
    void TakeFreePass(ItemSelectWindow window, int pos, Action? onFinished)
    {
        // The callback grants the pass, so it has to run on both ways: after the flight, or at
        // once when there is no button.
        if (PlaceIn(window, pos) is { } place)
            GetFreePass(place, onFinished);
        else
            onFinished?.Invoke();
    }

    IEnumerator<Wait> OpeningChest(ChestItemListA chest)
    {
        // The window gets its content before the wait, so it is ready when the bonus display
        // closes.
        chestItemSelect.SetChest(chest);
        if (chest.BonusTpEquipId != 0)
            gameTPGet.TPGet(chest.BonusTpEquipId, chest.BonusTpEquipAmount);

        // Checks once a frame. With no bonus, and the display closed, the routine goes straight
        // on.
        while (gameTPGet.IsOpened)
            yield return Wait.Frame;

        // The hero may have died or left the chest during the wait, and then the chest must not
        // open on his screen.
        if (HeroManager.Instance.MyHero is not { IsLive: true } || !chestItemSelect.Node.Shown)
            yield break;

        // The event coins are shown from the window's callback, not as soon as the opening is
        // asked for.
        chestItemSelect.OpenChestUI(() =>
        {
            if (chest.EventInGameBoxBonus is { } bonus)
                GetItem(eGetItemType.EventCoin, bonus.Cnt);
        });
    }

    /// <summary>A buff without a slot does not fly, but still arrives: its taker waits for that.</summary>
    void FlyBuff(BuffInfo buffInfo, Vector3 from, Node? slot, Action? onFinished)
    {
        // A buff without a row in the condition table compares null with a number, which is false,
        // so it flies as a bad one.
        var isGood = ConditionEffectData.Instance.GetData(buffInfo.DataIndex)?.Side == (int)eConditionSide.GoodSide;
        if (slot != null)
            relicBuffEffectPool.Play(isGood, from, OnScreen(slot), onFinished);
        else
            onFinished?.Invoke();
    }
}
