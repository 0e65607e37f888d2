using Brimzel.Character;
using Tolvan;

/// <summary>The row of items of one part. One card rests in the middle, and below it stands what can be done with it.</summary>
public sealed partial class EquipmentListController : Component
{
    const int CardsAFrame = 6;

    public EquipmentCategoryController categoryController = null!;
    public Scroll scrollView = null!;
    public Grid cards = null!;
    public Node equipmentListGroup = null!;
    public Node detailStatsGroup = null!;
    public Node commonUI = null!;
    public Node nextButton = null!;
    public Node prevButton = null!;

    readonly HashSet<int> visited = [];
    List<EquipmentElement> shown = [];
    eEquipParts listedPart;
    int listedCategory;
    bool isFiltered;

    SnapList snapList => scrollView.Node.Get<SnapList>()!;

    /// <summary>The orders in which items can be asked for. Only the basic one is made so far; the others keep a list as it is.</summary>
    public enum eSort
    {
        Basic = 0,
        Id = 1,
        MainStat = 2,
        Rarity = 3,
        Revers_Rarity = 4,
        Level = 5,
        Revers_Level = 6,
        TrainingPoint = 7,
        Revers_TrainingPoint = 8,
    }

    /// <summary>Another part is listed, or the same one anew.</summary>
    public Signal OnChangedCurrentEquipType { get; } = new();

    /// <summary>An item can no longer be improved.</summary>
    public Signal OnUpdateTab { get; } = new();

    /// <summary>A card has come to rest in the middle.</summary>
    public Signal<EquipmentCard> OnChangedCard { get; } = new();

    /// <summary>The card in the middle leaves it.</summary>
    public Signal OnScrollViewMove { get; } = new();

    public eEquipParts CurrentEquipmentType { get; private set; } = eEquipParts.Weapon;

    /// <summary>The items that were new when the part was listed.</summary>
    public List<int> NewIndexs { get; private set; } = [];

    /// <summary>The card in the middle, or on its way there.</summary>
    public EquipmentElement? Centred => shown.Find(element => element.Node == snapList.Current);

    /// <summary>No card rests in the middle.</summary>
    public bool IsMoving => !commonUI.Active;

    static InventoryModel Inventory => ModelCenter.Inventory;

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    /// <param name="isCheckLockList">What is not unlocked yet follows all the rest.</param>
    public static IEnumerable<EquipmentModel> SortEquipemntModelList(
        IEnumerable<EquipmentModel> items, eSort sort, bool isCheckLockList)
    {
        var unlockedFirst = items.OrderBy(item => isCheckLockList && item.Level < 1);
        return sort != eSort.Basic
            ? unlockedFirst
            : unlockedFirst.ThenByDescending(item => item.EquipmentData.Rarity)
                .ThenByDescending(item => item.Level)
                .ThenByDescending(item => item.Count)
                .ThenBy(item => item.EquipmentData.Order)
                .ThenByDescending(item => item.Id);
    }

    /// <summary>Lists a part. The same part again leads on to the next item that wants attention.</summary>
    /// <param name="isInitSwitching">Begins at the worn item, also when the part was listed already.</param>
    public void SwitchingEquipmentCategory(eEquipParts equipParts, bool isOnEnable, bool isInitSwitching)
    {
        SwitchingGroup(isEquipmentGroupOn: true);
        if (isOnEnable || equipParts != CurrentEquipmentType)
        {
            SetNewEquipmentIDList();
            CurrentEquipmentType = equipParts;
            OnChangedCurrentEquipType.Raise();
        }

        categoryController.SetUpdateTab(equipParts);
        FilterElementList(equipParts, category: 0, isOnEnable || isInitSwitching);
        categoryController.SetTab(0, notify: false);
    }

    /// <param name="category">0 for all.</param>
    public void FilterElementList(eEquipParts equipParts, int category, bool isInitSwitching)
    {
        isFiltered = true;
        commonUI.Active = false;
        var items = Inventory.GetEquipmentList(equipParts)!
            .Where(item => category == 0 || item.EquipmentData.EquipmentCategory == category);
        var sorted = SortEquipemntModelList(items, eSort.Basic, isCheckLockList: true);
        shown = Lists.Bind(cards, sorted, (EquipmentElement element, EquipmentModel item) =>
        {
            element.SetEquipmentModel(item);
            element.equipmentCard.UpdateNewMark(NewIndexs.Contains(item.Id));
            element.equipmentCard.UpdateMainAbility();
        });
        scrollView.AlwaysDrags = shown.Count > 1;

        var isSameList = (equipParts, category) == (listedPart, listedCategory);
        (listedPart, listedCategory) = (equipParts, category);
        if (SearchNextFocus(isInitSwitching || !isSameList) is { } next)
            CenterOn(next);
    }

    /// <summary>Brings a card to the middle.</summary>
    public void CenterOn(EquipmentElement element) => snapList.CenterOn(element.Node);

    public void OnClickNextEquipment() => snapList.Step(1);

    public void OnClickPrevEquipment() => snapList.Step(-1);

    /// <summary>Shows the cards, or else the hero's figures in their place; with false it changes from one to the other.</summary>
    public void SwitchingGroup(bool isEquipmentGroupOn)
    {
        Ui.EndDoubleClick();
        RestEffects();
        equipmentListGroup.Active = isEquipmentGroupOn || !equipmentListGroup.Active;
        detailStatsGroup.Active = !equipmentListGroup.Active;
    }

    /// <summary>Draws the card in the middle afresh, with its buttons.</summary>
    public void OnFinished()
    {
        if (Centred is not { } element)
            return;

        Draw(element);
        commonUI.Active = true;
        OnChangedCard.Raise(element.equipmentCard);
        if (!isFiltered)
            return;

        isFiltered = false;
        shown.ForEach(card => card.OnRemoveNew());
    }

    /// <summary>Lists the part anew, for the player has been to the shop. The card in the middle stays there.</summary>
    public void Restock()
    {
        var item = Centred?.equipmentModel;
        categoryController.SetUpdateTab(CurrentEquipmentType);
        SetNewEquipmentIDList();
        FilterElementList(listedPart, listedCategory, isInitSwitching: true);
        if (shown.Find(element => element.equipmentModel == item) is { } same)
            CenterOn(same);

        OnUpdateTab.Raise();
    }

    protected override void OnShow()
    {
        Listen(snapList.Centring, _ => OnLeave());
        Listen(snapList.Centred, _ => OnFinished());
        Listen(scrollView.DragStarted, _ => OnLeave());
        RestEffects();
        commonUI.Active = false;
        Run(Fill(), nameof(Fill));
    }

    protected override void Frame()
    {
        var step = (Input.IsDown(Key.Right) ? 1 : 0) - (Input.IsDown(Key.Left) ? 1 : 0);
        if (step == 0 || !scrollView.IsShown || Ui.TouchableAt(scrollView.Bounds.Center)?.Node is not { } top)
            return;

        // The strip of looks stays in reach while one of them is explained; the cards have the page's own popups above them.
        if (top.IsAtOrBelow(Page.Node) && Page.costumeChangeTool.HasKeys)
            Page.costumeChangeTool.OnClickStep(step);
        else if (top.IsAtOrBelow(Node))
            snapList.Step(step);
    }

    // PERF: a card has some forty widgets, and a player some forty weapons: made in one frame, they would stop the game.
    IEnumerator<Wait> Fill()
    {
        var template = cards.Node.Children[0];
        template.Active &= shown.Count > 0;
        while (cards.Node.Children.Count < Enum.GetValues<eEquipParts>().Max(part => Inventory.GetEquipmentList(part)!.Count))
        {
            for (var i = 0; i < CardsAFrame; i++)
                template.Clone(cards.Node).Active = false;

            yield return Wait.Frame;
        }

        SwitchingEquipmentCategory(eEquipParts.Weapon, isOnEnable: true, isInitSwitching: false);
    }

    void SetNewEquipmentIDList() => NewIndexs = [.. ModelCenter.Guide.GetIndexList(eGuideType.Equipment) ?? []];

    // Else a button would stand under one card and act on another.
    void OnLeave()
    {
        commonUI.Active = false;
        OnScrollViewMove.Raise();
    }

    /// <summary>The worn item first; then, time after time, the new ones, or else those that can be improved.</summary>
    EquipmentElement? SearchNextFocus(bool isInit)
    {
        var worn = shown.Find(element => Hero?.IsEquipped(element.equipmentModel) == true);
        if (isInit)
            visited.Clear();
        if (shown.Count == 0 || (isInit && worn != null))
            return worn;

        if (NextUnvisited(worn) is { } next)
            return next;

        if (visited.Count == 0)
            return null;

        visited.Clear();
        return NextUnvisited(worn);
    }

    EquipmentElement? NextUnvisited(EquipmentElement? worn)
    {
        IEnumerable<EquipmentElement?> inTurn = shown.Exists(element => element.IsEnableNew)
            ? shown.Where(element => element.IsEnableNew).Append(worn)
            : shown.Exists(element => element.IsEnableUpgrade)
                ? shown.Where(element => element.IsEnableUpgrade).Append(worn)
                : [worn, shown[0]];
        var next = inTurn.FirstOrDefault(element => element != null && !visited.Contains(element.equipmentModel!.Id));
        if (next != null)
            visited.Add(next.equipmentModel!.Id);

        return next;
    }
}
