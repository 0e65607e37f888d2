using Brimzel.Character;

/// <summary>A set of skins. One that is not owned is tried on and bought as a whole, an owned one is worn piece by piece.</summary>
public sealed class SkinSetElement : View
{
    public Label skinSetNameLabel = null!;
    public Label sexType = null!;
    public Grid cards = null!;
    public Node lockGroup = null!;
    public PriceButton buyButton = null!;
    public Node cardEquippedMark = null!;

    public bool isLock { get; private set; } = true;

    public SkinSetInfo SkinSetInfo { get; private set; } = null!;

    /// <summary>Head, body and cape, as far as the set has them.</summary>
    public List<SkinModel> Skins { get; private set; } = [];

    public SkinOffer Offer => new(null, SkinSetInfo.skinSetData);

    protected override ISignal[] Signals => [Page.ChangeSkin];

    SkinWindow Page => Node.Up<SkinWindow>()!;

    public void SetSkinCard(SkinSetInfo set)
    {
        SkinSetInfo = set;
        Skins = [.. ((SkinModel?[])[set.skinModel_Head, set.skinModel_Body, set.skinModel_Cape]).OfType<SkinModel>()];
        isLock = !ModelCenter.Inventory.SkinSetDic.ContainsKey(set.setId);
        skinSetNameLabel.Text = GameTextManager.GetText(set.skinSetData!.NameKey);
        sexType.Text = SkinCard.SexOf(set.skinModel_Head?.skinData);
        lockGroup.Active = Node.Get<Widget>()!.Touchable = isLock;
        Offer.ShowIn(buyButton);
        Lists.Bind(cards, Skins, (SkinCard card, SkinModel skin) => card.SetSkinData(skin, this));
        Redraw();
    }

    /// <summary>Makes the element as large as its cards.</summary>
    public void CalculateRelative()
    {
        if (Widget.BoundsBelow(cards.Node, cards.Node) is { Size: var size })
            Node.Get<Widget>()!.SetSize(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
    }

    protected override void Redraw() =>
        cardEquippedMark.Active = isLock && Page.EquippedSkinSet is { } set && set.setId == SkinSetInfo?.setId;
}
