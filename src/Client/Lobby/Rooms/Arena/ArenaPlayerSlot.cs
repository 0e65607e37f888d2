using Tolvan;

/// <summary>The player in the arena, as they will step into the ring.</summary>
public sealed class ArenaPlayerSlot : Component
{
    public RoomStand stand = null!;
    public UserIconInfo userIconInfo = null!;
    public Label readyState = null!;

    long? playerId;

    public void SetLobbyHero(PlayerArenaMatchInfo member)
    {
        stand.Show(member, isNew: playerId != member.PlayerId);
        playerId = member.PlayerId;
        userIconInfo.Set(member.PlayerIconInfo ?? new());
        MemberState.ShowIn(readyState, member);
    }

    /// <summary>Dresses the hero in a lent set, or for 0 in what is theirs. An unknown set changes nothing.</summary>
    public void Wear(int armorSetId)
    {
        if (armorSetId == 0)
            stand.RestoreRender();
        else if (ArenaArmorSetData.Instance.GetData(armorSetId) is { } set)
            Array.ForEach([set.EquipmentId1, set.EquipmentId2, set.EquipmentId3], stand.ChangeRender);
    }

    protected override void OnHide()
    {
        if (RoomPage.IsOffToBattle)
            return;

        playerId = null;
        stand.Clear(isLit: false);
    }
}
