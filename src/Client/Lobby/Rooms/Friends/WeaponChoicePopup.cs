namespace Client;

/// <summary>A popup over a friend room that lists weapons by family, with the forbidden ones locked.</summary>
public abstract class WeaponChoicePopup : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid rows = null!;

    /// <summary>Whether weapons are listed that the player does not own.</summary>
    protected abstract bool ShowsAll { get; }

    protected abstract IReadOnlyCollection<int> Locked { get; }

    protected List<MiniEquipmentCard> Cards { get; private set; } = [];

    public override void StartProcess() => scrollView.ResetPosition();

    public abstract void OnClickCard(MiniEquipmentCard card);

    protected override void Redraw()
    {
        var families = Enumerable.Range(1, EquipmentData.Instance.GetMaxCategory(eEquipType.Weapon));
        Cards =
        [
            .. Lists.Bind(rows, families, (MiniWeaponList row, int family) => row.SetCategory((eWeaponCategory)family, ShowsAll))
                .SelectMany(row => row.MiniCards),
        ];
        Cards.ForEach(card => card.SetLock(Locked.Contains(card.WeaponId)));
    }

    protected void BringIntoView(MiniEquipmentCard card) => Utils.TargetSpringScroll(card.Node, padding: 0, withHidden: true);
}
