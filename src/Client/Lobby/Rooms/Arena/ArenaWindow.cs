/*
 * Shows the arena room and turns the player's taps into messages for the match server. Redraw
 * draws from Me, the player's arena record held by Room, and OpenReady refuses the window while
 * that record has no arena info. A chosen armour set goes from equipmentSets through
 * OnSelectEquipmentSet to the server, and the hero changes clothes when OnReceiveArenaRoomArmorSet
 * hears the answer. While a search runs, the match button, the shop and the sets are hidden and
 * the home button does nothing.
 */
using Tolvan;
using TolvanMatch;
using static GameTextTag;

/// <summary>The arena's room, where the player chooses armour, visits the shop and searches for a duel.</summary>
public sealed class ArenaWindow : SearchPage
{
    public ArenaPlayerSlot playerSlot = null!;
    public FreeRecommendEquipmentSetController equipmentSets = null!;
    public Node matchButton = null!;
    public Node shopButton = null!;
    public Node winStreakGroup = null!;
    public Label winStreak = null!;
    public Label dailyGold = null!;
    public ArenaHelpPopup helpPopup = null!;

    /// <summary>
    /// The record whose armour set was last put on. It spares Redraw from dressing the hero anew
    /// each time, and OnHide empties it so that the next showing dresses him again.
    /// </summary>
    PlayerArenaMatchInfo? shown;

    protected override ISignal[] Signals => [Room.ChangeMatchState, Room.OnChangedArenaMember, Room.ChangePartyState];

    protected override eSound? Music => eSound.BGM_Arena;

    static PlayerArenaMatchInfo? Me => Room.myPlayerArenaMatchInfo;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
        onFinished?.Invoke(Me?.PlayerArenaInfo != null);

    public override void StartProcess()
    {
        Listen(Match.OnReceiveArenaRoomArmorSet, OnReceiveArenaRoomArmorSet);
        Listen(Game.PauseChanged, OnPauseChanged);
    }

    /// <summary>Only the home button leads out of the arena.</summary>
    public override bool BackPress()
    {
        base.BackPress();
        return false;
    }

    public void OnClickMatchButton()
    {
        if (!IsMatching && Me is { IsReady: false })
            Room.SendMyReadyState_ArenaRoom();
    }

    public override void OnClickHomeButton()
    {
        if (IsMatching)
            return;

        // The leave message needs the connection, so it goes out before the disconnect.
        Match.SendArenaRoomLeave();
        Match.ForceDisconnect();
    }

    public void OnClickShopButton() => Lobby.OpenArenaShopWindow();

    public void OnClickHelpButton() => helpPopup.Open(null, this);

    /// <summary>
    /// The id travels as a byte, so set ids have to stay within 0 to 255.
    /// </summary>
    public void OnSelectEquipmentSet(int arenaArmorSetId) => Match.SendArenaRoomArmorSetQ((byte)arenaArmorSetId);

    public void OnReceiveArenaRoomArmorSet(ArenaRoomArmorSet message)
    {
        // Without a record Me?.PlayerId is null and matches no player, so this return also keeps
        // the lines below from a null Me.
        if (message.PlayerId != Me?.PlayerId)
            return;

        // Kept in the record too, because Redraw reads the set from there after the window was
        // hidden.
        Me.ArenaArmorSetId = message.ArenaArmorSetId;
        Wear(message.ArenaArmorSetId);
    }

    protected override void CancelSearch() => Match.SendArenaRoomMatchCancel();

    protected override void OnCreate() => equipmentSets.onSelect = OnSelectEquipmentSet;

    protected override void Redraw()
    {
        if (Me is not { PlayerArenaInfo: { } record } me)
            return;

        base.Redraw();
        matchButton.Active = equipmentSets.Node.Active = shopButton.Active = !IsMatching;
        winStreakGroup.Active = !IsMatching && record.StraightWinSingle > 0;
        winStreak.Text = GameTextManager.GetText(arena_victory_count, record.StraightWinSingle);
        dailyGold.Text = $"{record.DayGoldSingle:n0}";
        if (!IsMatching)
            bannerValue.Text = "";

        playerSlot.SetLobbyHero(me);
        if (shown == me)
            return;

        // A room that is entered again after a drop knows of no set.
        shown = me;
        Wear(me.ArenaArmorSetId);
    }

    protected override void OnHide() => shown = null;

    void Wear(int arenaArmorSetId)
    {
        playerSlot.Wear(arenaArmorSetId);
        equipmentSets.Mark(arenaArmorSetId);
    }

    /// <summary>Nobody is there who could take the duel.</summary>
    void OnPauseChanged(bool isPaused)
    {
        if (!isPaused || !IsMatching)
            return;

        CancelSearch();
        Popups.Inform(error_matching_failed);
    }
}
