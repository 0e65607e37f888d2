using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using static GameTextTag;

/// <summary>One skin: its picture, its name, and whether the hero has it on.</summary>
public sealed class SkinCard : View
{
    public Node cover = null!;
    public Node cardSelectFrame = null!;
    public Node cardEquippedMark = null!;
    public Sprite cardThumbnail = null!;
    public Sprite equipType = null!;
    public Label cardName = null!;
    public Label sexName = null!;

    public SkinModel? skinModel { get; private set; }

    /// <summary>The set that the card belongs to; none for a single skin.</summary>
    public SkinSetElement? Set { get; private set; }

    protected override ISignal[] Signals => [Page.ChangeSkin];

    SkinWindow Page => Node.Up<SkinWindow>()!;

    /// <summary>Whom a skin is made for, if not for both heroes.</summary>
    public static string SexOf(Skin? skin) => (eAvailableSex?)skin?.AvailableSex switch
    {
        eAvailableSex.Male => GameTextManager.GetText(skin_equip_male_desc),
        eAvailableSex.Female => GameTextManager.GetText(skin_equip_female_desc),
        _ => "",
    };

    public void SetSkinData(SkinModel? model, SkinSetElement? set = null)
    {
        (skinModel, Set) = (model, set);
        Redraw();
    }

    protected override void Redraw()
    {
        if (skinModel?.skinData is not { } skin)
            return;

        var isOwned = ModelCenter.Inventory.HasSkin(skin.Id);
        cardThumbnail.SpriteName = Utils.GetGoodsSprite(eGoodsType.Skin, skin.Id);
        equipType.SpriteName = SkinUtil.GetTypeSpriteName(skin.Id);
        cardName.Text = GameTextManager.GetText(skin.NameKey);
        sexName.Text = SexOf(skin);
        cover.Active = !isOwned && Set is null;
        cardEquippedMark.Active = isOwned && Page.IsTriedOn(skin);
        cardSelectFrame.Active = Page.SelectedSkin == skin;
    }
}
