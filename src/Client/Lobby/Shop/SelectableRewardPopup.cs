/*
 * Gathers the items of a box in OpenReady, binds a card to each in StartProcess, and from then on
 * keeps the player's choice in _selectableRewardReqUnitList, with one unit for each reward that
 * has tickets. OnChangeCount updates that list and the card. Redraw derives from the list the
 * tickets left, the limit of each counter and whether the okay button is usable. OnClickOkay sends
 * the choice and closes the popup once it has succeeded.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>Lets the player spend choice tickets on the items of their box, one item a ticket.</summary>
public sealed class SelectableRewardPopup : LobbyPopup
{
    public Sprite ticketThumbnail = null!;
    public Label remainCount = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public TwinButton okayButton = null!;

    readonly List<SelectableRewardItemUseReqUnit> _selectableRewardReqUnitList = [];
    List<RewardEquipmentModel> _equipmentModels = [];
    List<SelectableRewardElement> _elelments = [];
    SelectableReward _selectableRewardData = null!;
    int _maxTicketCount;

    /// <summary>
    /// Worked out from the choice and not stored, so the two cannot drift apart: of 10 tickets,
    /// units of 3 and 2 leave 5.
    /// </summary>
    int RemainTicketCount => _maxTicketCount - _selectableRewardReqUnitList.Sum(unit => unit.Cnt);

    /// <param name="args">The box's id, and the number of tickets that the player holds.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        if (args is not [int id, int tickets, ..] || SelectableRewardData.Instance.GetData(id) is not { } box)
        {
            onFinished?.Invoke(false);
            return;
        }

        (_selectableRewardData, _maxTicketCount) = (box, tickets);
        _selectableRewardReqUnitList.Clear();
        // Candidates makes new models on each run, so it is run once into a list that the cards
        // then share.
        _equipmentModels = [.. Candidates(id)];
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        ticketThumbnail.SpriteName = _selectableRewardData.ResourceName;
        _elelments = Lists.Bind(grid, _equipmentModels, (SelectableRewardElement card, RewardEquipmentModel candidate) =>
            card.SetData(candidate.rewardId, candidate.equipmentModel));
        Redraw();

        scrollView.ResetPosition();
        // A row that fits without scrolling is centred: with the clip at x 0 and the grid's centre
        // at 120, it moves by -120.
        if (!scrollView.MustScroll)
            scrollView.MoveBy(new Vector2(scrollView.ClipOffset.X - Ui.Carry(grid.Rect, grid.Node, scrollView.Node).Center.X, 0));
    }

    public void OnChangeCount(SelectableRewardElement card, int count)
    {
        var unit = _selectableRewardReqUnitList.Find(chosen => chosen.RewardId == card.RewardId);
        if (unit == null)
            _selectableRewardReqUnitList.Add(unit = new SelectableRewardItemUseReqUnit { RewardId = card.RewardId });

        unit.Cnt = count;
        // An item without tickets leaves the list, so that the request holds no empty units and
        // the okay button is usable only while something is chosen.
        if (count == 0)
            _selectableRewardReqUnitList.Remove(unit);

        card.SetCount(count);
        Redraw();
    }

    public void OnClickOkay() => ModelCenter.Inventory.RequestSelectableRewardItemUse(
        _selectableRewardData.Id, [.. _selectableRewardReqUnitList], isUsed =>
        {
            if (!isUsed)
                return;

            if (RewardData.Instance.GetData(eGoodsType.SelectableReward, _selectableRewardData.Id) is { } box)
            {
                var name = GameTextManager.GetText(box.InventoryNameKey);
                Popups.Outcome(GameTextManager.GetText(GameTextTag.inventory_itemuse_success, name), isGood: true);
            }

            // The player may have closed the popup before the answer came; the message above
            // appears all the same.
            if (IsShown)
                Close();
        });

    protected override void Redraw()
    {
        var left = RemainTicketCount;
        (remainCount.Text, remainCount.Color) = ($"x{left:n0}", left > 0 ? UiColors.Bone : Color.Red);
        okayButton.Usable = _selectableRewardReqUnitList.Count > 0;
        // A card may keep its own tickets and take those left: of 10, with 3 here and 2 on another
        // card, 5 are left, so this counter goes to 8 and the other to 7.
        foreach (var card in _elelments)
            card.counter.Show(card.Count, most: card.Count + left);
    }

    /// <summary>The box's items, each as a copy of the player's own or as one that they do not have yet.</summary>
    static IEnumerable<RewardEquipmentModel> Candidates(int boxId)
    {
        foreach (var rewardId in SelectableRewardData.Instance.GetRewardIdList(boxId) ?? [])
        {
            // A reward without a row of its own, or whose item has none, is passed over and gets
            // no card.
            if (RewardData.Instance.GetData(rewardId) is not { } reward
                || EquipmentData.Instance.GetData(reward.ReferenceIndex) is not { } item)
            {
                continue;
            }

            // The cards write the tickets into the model's Count, so without the copy a mere
            // choice would change the player's own item. A new one starts at 0, so that its count
            // shows just the tickets given.
            yield return new RewardEquipmentModel(
                rewardId,
                ModelCenter.Inventory.GetEquipmentModel(item.Id)?.Clone()
                ?? new EquipmentModel((eEquipParts)item.EquipParts, item.Id, EquipmentModel.StartLevel) { Count = 0 });
        }
    }

    /// <summary>An item to choose, and the reward that grants it.</summary>
    /// <remarks>PERF: lists of a struct are compiled only when the popup opens, which takes longer than all the rest of it.</remarks>
    public sealed record RewardEquipmentModel(int rewardId, EquipmentModel equipmentModel);
}
