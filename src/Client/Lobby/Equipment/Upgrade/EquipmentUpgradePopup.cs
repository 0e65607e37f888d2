/*
 * Shows one item's figures and raises its level through the server, or previews further levels in
 * test mode. OpenReady takes the mode and the item; Redraw picks _targetLevel and calls ShowBasic,
 * which stops both animations and clears _isUpgradeReady. ShowReady then marks the rows that gain
 * and, outside test mode, sets that flag, so that the next tap on the button acts on the cost
 * check. ReqEquipUpgrade sends the request, and its answer runs UpgradeAnimation, which ends in
 * Redraw and so brings the page back to rest. In test mode OnClickLevel moves _targetLevel
 * instead.
 */
using Brimzel.Character;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>Raises an item by one level: the first tap shows what that brings, the second pays for it.</summary>
/// <remarks>Without its buttons it tries out the levels that a player's points would reach, for boxes that let them choose.</remarks>
public sealed class EquipmentUpgradePopup : LobbyPopup
{
    const float RowSeconds = 0.3f;

    public EquipmentCard card = null!;
    public Label rarityTypeLabel = null!;
    public Label equipmentTypeLabel = null!;
    public Label textLabel = null!;
    public Node expertnessGroup = null!;
    public Node[] expertnessList = null!;
    public EquipmentUpgradeStatElement[] stats = null!;
    public Node addStatListGroup = null!;
    public Label addStatListLabel = null!;
    public Node cardUpgradeEffect = null!;
    public Node buttonGroup = null!;
    public Label buttonGroupInformationLabel = null!;
    public PriceButton upgradeButton = null!;

    /// <summary>Marks the button when the player has all that the next level costs.</summary>
    public Node upgradeStateGroup = null!;
    public Node maxButton = null!;
    public Widget cancelTrigger = null!;
    public LevelTrial levelControllerGroup = null!;

    ePopupMode _popupMode;
    EquipmentModel item = null!;
    int _targetLevel;
    bool _isUpgradeReady;

    public enum ePopupMode
    {
        Normal,
        EquipmentTestMode,
    }

    /// <summary>What the next level lacks.</summary>
    [Flags]
    public enum eCheckUpgrade
    {
        /// <summary>
        /// As -1 it has all bits set, so a test for a single flag would match it too; compare whole
        /// values or a range.
        /// </summary>
        Error = -1,
        CanUpgrade = 0,
        DontHavePoint = 1,
        DontHaveMoney = 2,
        DontHavePointAndMoney = DontHavePoint | DontHaveMoney,
        MaxLevel = 4,
    }

    /// <summary>The shop may have sold what was lacking. A level that is only tried out stays chosen.</summary>
    protected override ISignal[] Signals => IsTest ? [] : [ClosedOverPage];

    static MyUserInfoUI Experience => Lobby.commonWindow.myUserInfo;

    /// <summary>The player only tries levels out, with the arrows, and cannot buy one.</summary>
    bool IsTest => _popupMode == ePopupMode.EquipmentTestMode;

    IReadOnlyList<ItemStat> Rows => ItemStat.Of(item.EquipParts);

    Price Price => new(eGoodsType.Gold, GetUpgradePrice(item));

    public static eCheckUpgrade IsCheckUpgradeTrainingPoint(EquipmentModel item)
    {
        // Tested first, so that a finished item gives MaxLevel and not Error, whatever the lookup
        // of a next step returns.
        if (item.IsMaxLevel())
            return eCheckUpgrade.MaxLevel;
        if (item.GetNextTrainingCourseData() is not { } next)
            return eCheckUpgrade.Error;

        // CanUpgrade is 0 and adds nothing to the sum of flags. With 3 of 5 points and 100 of 200
        // gold the result is 1 | 2 = DontHavePointAndMoney.
        return (item.Count < next.RequireTrainingPoint ? eCheckUpgrade.DontHavePoint : eCheckUpgrade.CanUpgrade)
            | (ModelCenter.Inventory.Gold < next.RequireCost ? eCheckUpgrade.DontHaveMoney : eCheckUpgrade.CanUpgrade);
    }

    /// <summary>
    /// 0 also stands for "no next level", so it does not by itself mean that the upgrade is free.
    /// </summary>
    public static int GetUpgradePrice(EquipmentModel item) =>
        item.IsMaxLevel() ? 0 : item.GetNextTrainingCourseData()?.RequireCost ?? 0;

    /// <param name="args">The mode and the item.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // A null item fails the type pattern as well, and then the fields keep their former
        // values. Arguments after the second are ignored.
        if (args is not [ePopupMode mode, EquipmentModel given, ..])
        {
            onFinished?.Invoke(false);
            return;
        }

        (_popupMode, item) = (mode, given);
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        Lobby.OrderMyUserInfoUI(this);
        Lobby.commonWindow.ShowMyUserInfoUI();

        // The player's level stands where the page has its name.
        Lobby.commonWindow.topLeftTween.PlayBackward();
        // Test mode hides the button whose first tap would show the gains, so they are shown at
        // once. ShowReady reads _targetLevel, which Redraw must have set by then.
        if (IsTest)
            ShowReady();
    }

    public override void Close()
    {
        Lobby.commonWindow.HideMyUserInfoUI();
        Lobby.commonWindow.topLeftTween.PlayForward();
        ModelCenter.Guide.CheckEquipment(notify: true);
        base.Close();
    }

    public void OnClickUpdateButton()
    {
        // Redraw has to come before ShowReady: it sets the target level and clears the flag that
        // ShowReady then raises.
        if (!_isUpgradeReady)
        {
            Redraw();
            ShowReady();
            return;
        }

        // Cleared before anything is sent, so a further tap while the answer is pending leads back
        // to the preview and not straight to a second request.
        _isUpgradeReady = false;
        // Checked again at the second tap, because gold and points may have changed since the
        // preview. MaxLevel and Error do nothing here.
        switch (IsCheckUpgradeTrainingPoint(item))
        {
            case eCheckUpgrade.CanUpgrade:
                ReqEquipUpgrade();
                break;
            case eCheckUpgrade.DontHavePoint:
                ShopTrip.ForPoints(Redraw, card);
                break;
            // When both are lacking the trip is for gold; a later pair of taps repeats the check
            // and then comes to the points.
            case eCheckUpgrade.DontHaveMoney or eCheckUpgrade.DontHavePointAndMoney:
                ShopTrip.ForLack(eGoodsType.Gold, Redraw, card);
                break;
        }
    }

    /// <summary>A tap beside the button takes the first one back.</summary>
    public void OnClickCancelTrigger() => Redraw();

    public void OnClickLevel(int step)
    {
        // From level 5, a step of -1 at target 5 stays at 5. Points are not looked at here:
        // LevelTrial limits the way up by making its arrow unusable.
        _targetLevel = Math.Clamp(_targetLevel + step, item.Level, item.EquipmentData.TrainingMaxLevel);
        // ShowBasic and not Redraw, which would put the target back to its starting level.
        ShowBasic();
        if (_targetLevel > item.Level)
            ShowReady();
    }

    /// <summary>
    /// The item as it is, with its next level in view. While levels are only tried out, its points must reach that one.
    /// </summary>
    protected override void Redraw()
    {
        // Level 5 of 20 gives target 6, while at level 20 the smaller of 21 and 20 keeps it at 20.
        _targetLevel = IsTest && !item.IsReadyForUpgrade()
            ? item.Level
            : Math.Min(item.Level + 1, item.EquipmentData.TrainingMaxLevel);
        // Takes back the experience that ShowReady added to the player's bar as a preview.
        Experience.HideReadyProgressBar();
        ShowBasic();
    }

    EquipmentStatusInfo StatusAt(int level) => EquipmentStatusInfo.Of(item.Id, (short)level, item.Awakening);

    void ShowBasic()
    {
        // Both must stop before the rows are reset, or they would go on animating them, and
        // UpgradeAnimation would later redraw the page once more.
        Stop(nameof(ShowGains));
        Stop(nameof(UpgradeAnimation));
        _isUpgradeReady = false;
        addStatListGroup.Active = cardUpgradeEffect.Active = cancelTrigger.Node.Active = false;

        card.SetEquipmentModel(item);
        card.UpdateMainAbility();
        ItemPicture.ShowKind(item.EquipmentData, rarityTypeLabel, equipmentTypeLabel);
        textLabel.Text = GameTextManager.GetText(item.EquipmentData.ExplanationKey);

        var now = StatusAt(item.Level);
        for (var i = 0; i < stats.Length; i++)
        {
            // Rows beyond the item's figures are hidden but still reset, so that an old IsUpgrade
            // does not draw them into the animations.
            stats[i].Node.Active = i < Rows.Count;
            stats[i].InitUI();
            if (i < Rows.Count)
                stats[i].SetCurrentValue(Rows[i].Name, Rows[i].Value(now), Rows[i].UpgradeFormat);
        }

        ShowMastery();
        UpdateButtonUI();

        (buttonGroup.Active, levelControllerGroup.Node.Active) = (!IsTest, IsTest);
        card.SetActiveStatsGroup(!IsTest);
        if (IsTest)
            levelControllerGroup.Show(item, _targetLevel, card);
    }

    void ShowMastery()
    {
        expertnessGroup.Active = item.GearData is not null;
        // Without data for this level one mark is lit. An Expertness of 3 lights the marks at
        // index 0 to 2.
        var marks = TrainingCourseData.Instance.GetData(item.EquipmentData.TrainingCourse, item.Level)?.Expertness ?? 1;
        for (var i = 0; i < expertnessList.Length; i++)
            expertnessList[i].Active = i < marks;
    }

    void UpdateButtonUI()
    {
        var check = IsCheckUpgradeTrainingPoint(item);
        // The range 0 to 3 keeps out Error (-1) and MaxLevel (4). The button stays when something
        // is lacking, since its second tap then leads to the shop.
        upgradeButton.Node.Active = check is >= eCheckUpgrade.CanUpgrade and <= eCheckUpgrade.DontHavePointAndMoney;
        upgradeStateGroup.Active = check == eCheckUpgrade.CanUpgrade;
        maxButton.Active = check == eCheckUpgrade.MaxLevel;
        upgradeButton.Show(Price);
        buttonGroupInformationLabel.Text = item.IsMaxLevel()
            ? GameTextManager.GetText(upgrade_maxLv)
            : GameTextManager.GetText(upgrade_lv, item.Level + 1);
    }

    /// <summary>What the target level adds counts up, row by row.</summary>
    void ShowReady()
    {
        // The difference of two statuses is itself a status, so each row reads its gain from it
        // just as it reads its current figure.
        var gains = StatusAt(_targetLevel) - StatusAt(item.Level);
        // Indexes stats by the item's figures, so stats needs at least as many elements as Rows.
        for (var i = 0; i < Rows.Count; i++)
        {
            if (Rows[i].Value(gains) > 0)
                stats[i].SetReadyData(Rows[i].Value(gains), Rows[i].UpgradeFormat);
        }

        Run(ShowGains(), nameof(ShowGains));
        if (IsTest)
            return;

        // The flag and the trigger go up together: while a tap would pay, a tap beside the button
        // can take it back.
        _isUpgradeReady = cancelTrigger.Node.Active = true;
        Ui.EndDoubleClick();
        buttonGroupInformationLabel.Text = GameTextManager.GetText(upgrade_confirm);
        Experience.AddTargetExp(
            UserLevelExpReferenceData.Instance.GetExp(item.Level + 1, (eEquipmentRarity)item.EquipmentData.Rarity));
    }

    IEnumerator<Wait> ShowGains()
    {
        // Rows start 0.3 seconds apart and count for 0.5, so neighbours overlap: three rows start
        // at 0, 0.3 and 0.6.
        foreach (var row in stats.Where(row => row.IsUpgrade))
        {
            row.UpgradeReadyAnimation();
            yield return Wait.Seconds(RowSeconds);
        }
    }

    void ReqEquipUpgrade()
    {
        // Taken before sending, because item.Level is already the new level when the answer is
        // handled, and the gains are the difference of the two.
        var before = StatusAt(item.Level);
        this.Send(new EquipLvUpReq { EquipId = item.Id, EquipLv = (short)(item.Level + 1) }, answer =>
        {
            Experience.SetLevelExp(answer.PlayerLv, answer.PlayerExpe, isPlayFx: true);
            // Only the card, marks and button are refreshed. ShowBasic would reset the rows, whose
            // gains UpgradeAnimation still has to count into the figures.
            card.SetEquipmentModel(item);
            ShowMastery();
            UpdateButtonUI();
            ListGains(StatusAt(item.Level) - before);
            Run(UpgradeAnimation(), nameof(UpgradeAnimation));
            ModelCenter.Player.CurrentHero?.UpdateEquipped_All();
            (Lobby.CurrentFrameWindow as EquipmentWindow)?.equipmentListController.OnFinished();
        });
    }

    void ListGains(EquipmentStatusInfo gains)
    {
        addStatListLabel.Text = string.Join('\n', Rows.Where(row => row.Value(gains) > 0)
            .Select(row => $"{GameTextManager.GetText(row.Name)} : +{row.Value(gains).ToString(row.UpgradeFormat)}"));
        addStatListGroup.Restart();
    }

    IEnumerator<Wait> UpgradeAnimation()
    {
        // After two quick taps the gains may still be counting up.
        Stop(nameof(ShowGains));
        // A tap on the trigger calls Redraw, which would cut this animation short.
        cancelTrigger.Node.Active = false;
        UiSound.Play(eSound.Equip_upgrade);
        cardUpgradeEffect.Restart();
        var raised = stats.Where(row => row.IsUpgrade).ToList();
        // Lights all raised rows with their whole gain first, since ShowGains may have been
        // stopped before it reached the last ones.
        raised.ForEach(row => row.Refresh_Upgrade());
        foreach (var row in raised)
        {
            row.UpgradeRunningAnimation();
            yield return Wait.Seconds(RowSeconds);
        }

        // With the wait in the loop, the last row has 0.3 + 0.5 + 0.3 = 1.1 seconds before Redraw
        // resets it, enough for its sweep of twice 0.5.
        yield return Wait.Seconds(EquipmentUpgradeStatElement.DURATION_TIME + RowSeconds);
        Redraw();
    }
}
