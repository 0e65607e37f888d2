/*
 * Edits a room's member list in place, then raises the signal it was given. It holds only those
 * two references, and BattleModel builds a new one from the current room whenever it reads Team or
 * Arena, so a change of room is picked up at once.
 */
using Tolvan;

namespace Client;

/// <summary>What happens to the members of a team room and of an arena room alike. Without a room nothing does.</summary>
readonly struct RoomMembers<TMember>(List<TMember>? members, Signal changed) where TMember : RoomMember
{
    public TMember? Find(long playerId) => members?.Find(member => member.PlayerId == playerId);

    public void Enter(TMember member)
    {
        // A player already listed keeps the old record and the new one is dropped, but the signal
        // goes out either way.
        if (Find(member.PlayerId) is null)
            members?.Add(member);

        Announce();
    }

    public void Leave(long playerId)
    {
        if (Find(playerId) is { } member)
            members?.Remove(member);

        Announce();
    }

    public void SetReady(long playerId, bool isReady)
    {
        Find(playerId)?.IsReady = isReady;
        Announce();
    }

    public void FlipReady(long playerId)
    {
        if (Find(playerId) is { } member)
            SetReady(playerId, !member.IsReady);
    }

    public void Dress(long playerId, List<EquipSimpleInfo>? items, List<SkinSimpleInfo>? skins, int droneId, int icon)
    {
        // For an unknown player nothing changes, so no signal goes out.
        if (Find(playerId) is not { } member)
            return;

        member.EquipInfos = items;
        member.SkinInfos = skins;
        member.SelDroneId = droneId;
        member.PlayerIconInfo?.SelPIcon = icon;
        Announce();
    }

    public void Announce()
    {
        if (members is not null)
            changed.Raise();
    }
}
