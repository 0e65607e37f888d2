using Brimzel.Character;

namespace Client;

/// <summary>A grid of items to choose from. New cards are made a few at a time, so that a long list does not hold a frame up.</summary>
public sealed class ItemCardList : Component
{
    const int NewCardsInFrame = 4;

    public Scroll scrollView = null!;
    public Grid grid = null!;

    IReadOnlyList<EquipmentModel> items = [];
    EquipmentModel? selected;

    /// <summary>The shown cards, in the order of the list.</summary>
    public List<ItemCard> Cards { get; private set; } = [];

    /// <summary>The items of one type and category, the rarest first.</summary>
    /// <param name="category">0 for all.</param>
    public static List<EquipmentModel> Choose(IEnumerable<EquipmentModel> items, eEquipType type, int category) =>
    [
        .. items.Where(item => EquipmentData.IsWeapon(item.EquipmentData) == (type == eEquipType.Weapon))
            .Where(item => category == 0 || item.EquipmentData.EquipmentCategory == category)
            .OrderByDescending(item => item.EquipmentData.Rarity)
            .ThenBy(item => item.EquipmentData.Order)
            .ThenBy(item => item.Id),
    ];

    /// <param name="draw">Gives a card its item, and whatever else it is to show.</param>
    public void Show(IReadOnlyList<EquipmentModel> items, Action<ItemCard, EquipmentModel> draw)
    {
        this.items = items;
        Stop(nameof(MakeCards));
        Fill(0, Math.Min(items.Count, Math.Max(NewCardsInFrame, grid.Node.Children.Count)), draw);
        scrollView.ResetPosition();
        Run(MakeCards(draw), nameof(MakeCards));
    }

    /// <summary>Marks the item and brings it into view. One that is not listed leaves no card marked.</summary>
    public void Select(EquipmentModel? item)
    {
        selected = item;
        Cards.ForEach(card => card.SetSelectUI(card.EquipmentModel == item));
        if (Cards.Find(card => card.EquipmentModel == item) is { } chosen)
            Utils.TargetSpringScroll(chosen.Node, padding: 0, withHidden: false);
    }

    void Fill(int from, int to, Action<ItemCard, EquipmentModel> draw)
    {
        Cards = Lists.Bind(grid, items.Take(to), (ItemCard card, EquipmentModel item, int index) =>
        {
            if (index < from)
                return;

            draw(card, item);
            card.SetSelectUI(item == selected);
        });
        scrollView.Refresh();
    }

    IEnumerator<Wait> MakeCards(Action<ItemCard, EquipmentModel> draw)
    {
        while (Cards.Count < items.Count)
        {
            yield return Wait.Frame;
            var made = Cards.Count;
            Fill(made, Math.Min(items.Count, made + NewCardsInFrame), draw);
            if (Cards.FindIndex(card => card.EquipmentModel == selected) >= made)
                Select(selected);
        }
    }
}
