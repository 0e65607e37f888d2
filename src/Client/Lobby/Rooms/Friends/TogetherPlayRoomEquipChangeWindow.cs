/*
 * Lists the player's own weapons and asks the server to equip the chosen one on the current hero.
 * Choices go through Select, which marks the card, fills the large card and sets the equip button.
 * The chosen id is kept in selected, because a redraw binds the cards anew and clears their marks.
 */
using TolvanGame;

/// <summary>Changes the weapon of the player's hero without leaving the friend room.</summary>
public sealed class TogetherPlayRoomEquipChangeWindow : WeaponChoicePopup
{
    public Button equipButton = null!;

    /// <summary>The chosen weapon in full, as the player owns it.</summary>
    public EquipmentCard card = null!;

    int? selected;

    protected override ISignal[] Signals => [Match.OnReceiveFriendRoomBanEquip];

    protected override bool ShowsAll => false;

    protected override IReadOnlyCollection<int> Locked => Match.BanEquips;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static Hero? Wearer => ModelCenter.Player.CurrentHero;

    public override void StartProcess()
    {
        // The base scrolls to the top, so it has to run before the worn weapon is brought into
        // view.
        base.StartProcess();
        AutoSelectCard();
    }

    public override void OnClickCard(MiniEquipmentCard card)
    {
        if (!card.IsLock)
            Select(card);

        BringIntoView(card);
    }

    public void OnClickEquipButton()
    {
        if (Wearer is not { } hero || Cards.Find(card => card.IsSelect)?.EquipmentModel is not { } weapon)
            return;

        var request = new EquipChangeReq { HeroId = hero.Id, Pos = weapon.EquipParts, EquipId = weapon.Id, SelSlot = hero.SelSlot };
        this.Send(request, _ =>
        {
            AutoSelectCard();
            Lobby.lobbyHeroController.hero.SetAnimState(LobbyHero.eAnimState.BattleLobby_In);
            Match.SendFriendRoomChange();
        });
    }

    /// <summary>A weapon that the leader forbids while it is chosen loses the choice.</summary>
    protected override void Redraw()
    {
        base.Redraw();
        // A chosen card that is now locked is not found, so selected becomes null and lifting the
        // ban later does not bring the choice back.
        Select(Cards.Find(card => card.WeaponId == selected && !card.IsLock));
    }

    void AutoSelectCard()
    {
        // Without a hero or gear the id is null, which equals no card's, and the present choice
        // stays.
        if (Cards.Find(card => card.WeaponId == Wearer?.EquippedGear?.Id) is not { } worn)
            return;

        Select(worn);
        BringIntoView(worn);
    }

    void Select(MiniEquipmentCard? chosen)
    {
        selected = chosen?.WeaponId;
        Cards.ForEach(weapon => weapon.SetSelect(weapon == chosen));
        card.Node.Active = chosen is not null;
        card.SetEquipmentModel(ModelCenter.Inventory.GearList.Find(weapon => weapon.Id == chosen?.WeaponId));
        // A worn weapon can be selected even while locked, but neither a locked nor a worn one can
        // be equipped.
        equipButton.Usable = chosen is { IsLock: false } && chosen.WeaponId != Wearer?.EquippedGear?.Id;
    }
}
