using Brimzel.Character;
using Brimzel.Design;
using Brimzel.Shop;
using Tolvan;
using static GameTextTag;

/// <summary>The skins page: the hero tries skins on, singly or as a set, and keeps those that the player owns.</summary>
/// <remarks>Until it is saved, a look exists on this page alone. Leaving drops it.</remarks>
public sealed class SkinWindow : DressingRoomPage
{
    public SkinEquippedGroup skinEquippedGroup = null!;
    public SkinListPanel skinListPanel = null!;
    public TwinButton saveSkinButton = null!;
    public SkinBuyPopup skinBuyPopup = null!;

    /// <summary>Further away, so that such a weapon is in the picture as a whole.</summary>
    public Node giantWeaponCamPosition = null!;

    readonly Dictionary<eEquipParts, SkinModel?> tried = [];

    public SkinModel? HeadSkin => SkinOn(eEquipParts.Head);

    public SkinModel? BodySkin => SkinOn(eEquipParts.Body);

    public SkinModel? CapeSkin => SkinOn(eEquipParts.Cape);

    /// <summary>The set that was tried on as a whole; none as soon as anything else is tried on or taken off.</summary>
    public SkinSetInfo? EquippedSkinSet { get; private set; }

    /// <summary>The skin whose card was tapped last, until anything else is chosen or taken off.</summary>
    public Skin? SelectedSkin { get; private set; }

    /// <summary>What is tried on has changed, or which card is chosen.</summary>
    public Signal ChangeSkin { get; } = new();

    static Hero Hero => ModelCenter.Player.CurrentHero!;

    static LobbyHero StageHero => Lobby.lobbyHeroController.hero;

    public override void StartProcess()
    {
        Listen(ChangeSkin, ShowWhetherSavable);
        Listen(Hero.ChangeEquippedSkin, part => TakeWorn(part is { } one ? [one] : Hero.ArmorParts));
        WhenHidden(() =>
        {
            if (StageHero is { IsAlive: true } hero)
                hero.UpdateEquipment();
        });
        OnClickResetCharacterButton();
        if (skinListPanel.tabController.CurrentTabIndex != 0)
            skinListPanel.tabController.SetTab(0);
    }

    public override IEnumerator<Wait> EnterStage(bool isStartWindow)
    {
        Lobby.PoseDrone(eDroneAnimationState.Equipment_In);
        return base.EnterStage(isStartWindow);
    }

    /// <summary>Asks before a look is lost that was only tried on.</summary>
    public override bool BackPress()
    {
        if (!base.BackPress())
            return false;
        if (IsCanExit())
            return true;

        LeaveFor(Lobby.GoHomewWindow);
        return false;
    }

    public override void OnClickHomeButton() => LeaveFor(base.OnClickHomeButton);

    public void OnClickGoEquipmentWindowButton() => LeaveFor(() => Lobby.GoEquipmentWindow());

    /// <summary>Goes on at once, or when the player agrees to lose the look that was tried on.</summary>
    public void LeaveFor(Action go)
    {
        if (IsCanExit())
            go();
        else
            Popups.Confirm(skin_nonSaveExit_popup_txt, go);
    }

    /// <summary>The hero looks as it is saved.</summary>
    public void OnClickResetCharacterButton()
    {
        (EquippedSkinSet, SelectedSkin) = (null, null);
        StageHero.UpdateEquipment();
        TakeWorn(Hero.ArmorParts);
    }

    public void OnClickSaveSkinButton() => SaveSkin(null);

    /// <summary>
    /// Tries the card's skin on; a second tap takes it off. The card of a set that is not owned stands for the whole set.
    /// </summary>
    public void OnClickSkinCard(SkinCard card)
    {
        if (card.Set is { isLock: true } set)
        {
            OnClickSkinSetElement(set);
            return;
        }

        if (card.skinModel is not { skinData: { } skin } model)
            return;

        if (!IsEquipSkin(model))
        {
            Popups.Inform(skin_equip_desc);
            return;
        }

        (EquippedSkinSet, SelectedSkin) = (null, skin);
        if (Hero.ArmorParts.Contains((eEquipParts)skin.EquipParts))
            TryOn((eEquipParts)skin.EquipParts, IsTriedOn(skin) ? null : model);

        ChangeSkin.Raise();
    }

    /// <summary>A skin that is not owned is also tried on by a tap beside its card.</summary>
    public void OnClickSpecialSkinElement(SpecialSkinElement element) => OnClickSkinCard(element.skinCard);

    /// <summary>Tries the whole set on; a second tap takes it off.</summary>
    public void OnClickSkinSetElement(SkinSetElement element)
    {
        if (element.Skins.TrueForAll(IsEquipSkin))
            TryOn(element, isOn: EquippedSkinSet?.setId != element.SkinSetInfo.setId);
        else
            Popups.Inform(skin_equip_desc);
    }

    public void Unequip(eEquipParts part)
    {
        (EquippedSkinSet, SelectedSkin) = (null, null);
        TryOn(part, null);
        ChangeSkin.Raise();
    }

    /// <summary>The hero already wears the set when the player is asked to buy it.</summary>
    public void OnBuySkinSetProduct(SkinSetElement element)
    {
        if (element.Skins.TrueForAll(IsEquipSkin))
            TryOn(element, isOn: true);

        Buy(element.Offer);
    }

    public void OnBuySkinProduct(SpecialSkinElement element) => Buy(element.Offer);

    /// <summary>Leads to the event whose prize the skin is.</summary>
    public void OnClickGoEventPageButton(SpecialSkinElement element) => LeaveFor(() =>
    {
        if (element.IsPrizeOf(eEventContentChangeType.EventPage))
            Lobby.GoEventPageWindow();
        if (element.IsPrizeOf(eEventContentChangeType.GachaBoardEvent))
            Lobby.GoGachaBoardWindow();
    });

    public bool IsTriedOn(Skin skin) => SkinOn((eEquipParts)skin.EquipParts)?.skinData?.Id == skin.Id;

    protected override void TakeCamera()
    {
        if (Hero.EquippedGear is { } weapon && EquipmentUtil.IsGiantWeapon((eWeaponCategory)weapon.EquipmentData.EquipmentCategory))
            Lobby.SetMainCameraPosition(giantWeaponCamPosition);
        else
            base.TakeCamera();
    }

    static bool IsEquipSkin(SkinModel? skin) => skin is null || HeroRenderController.CheckEquipSkin(Hero.Sex, skin);

    static bool IsOwned(SkinModel? skin) =>
        skin?.skinData is not { Id: var id } || ModelCenter.Inventory.HasSkin(id);

    SkinModel? SkinOn(eEquipParts part) => tried.GetValueOrDefault(part);

    bool IsCanExit() => Hero.ArmorParts.All(part => SkinOn(part)?.skinData?.Id == Hero.SkinOn(part)?.skinData?.Id);

    bool IsCanSaveSkin() => tried.Values.All(IsOwned);

    void ShowWhetherSavable() => saveSkinButton.Usable = IsCanSaveSkin();

    void TakeWorn(eEquipParts[] parts)
    {
        foreach (var part in parts)
            tried[part] = IsEquipSkin(Hero.SkinOn(part)) ? Hero.SkinOn(part) : null;

        ChangeSkin.Raise();
    }

    void TryOn(SkinSetElement element, bool isOn)
    {
        (EquippedSkinSet, SelectedSkin) = (isOn ? element.SkinSetInfo : null, null);
        foreach (var part in Hero.ArmorParts)
            TryOn(part, EquippedSkinSet?.GetSkinModel(part));

        ChangeSkin.Raise();
    }

    void TryOn(eEquipParts part, SkinModel? skin)
    {
        tried[part] = skin;
        Ui.EndDoubleClick();
        if (skin is not null)
            StageHero.HeroRenderController.ChangeRenderParts(Hero.Sex, skin, isLobby: true);
        else if (Hero.ItemOn(part) is { } armor)
            StageHero.HeroRenderController.ChangeRenderParts(Hero.Sex, armor, isLobby: true, Hero.SelSlot);
    }

    /// <summary>Keeps the look, if the player owns all of it. A part without a skin shows its armour.</summary>
    void SaveSkin(Action? onAnswer)
    {
        if (!IsCanSaveSkin())
            return;

        var skins = Hero.ArmorParts.ToDictionary(part => part, part => SkinOn(part)?.skinData?.Id ?? 0);
        ModelCenter.Inventory.ReqSkinChange(skins, answer =>
        {
            if (answer.Succeeded)
                Popups.Toast(skin_save_complete);

            onAnswer?.Invoke();
        });
    }

    /// <summary>
    /// The shop sells some skins as part of something else. After it, a look is saved that has become the player's own.
    /// </summary>
    void Buy(SkinOffer offer)
    {
        if (offer.IsInShop)
            Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Special, () => SaveSkin(skinListPanel.Refresh));
        else if (offer.Product is { } product)
            skinBuyPopup.Open(null, this, _ => skinListPanel.Refresh(), args: product);
    }
}
