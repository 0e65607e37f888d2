/*
 * Carries a player's look from a room member, or from separate values, to HeroModel, which turns
 * it into a hero record. Every way of filling it ends in the long Set, which replaces all the
 * fields together.
 */
using Tolvan;

/// <summary>What it takes to show a member of a room. The icon and the lists are the room's own.</summary>
public sealed class PlayerInfoModel
{
    public long playerId;
    public int selectHeroId;
    public PlayerIconInfo? playerIconInfo;
    /// <summary>
    /// May be null or empty; HeroModel.MakeHeroInfo then stores the default equipment in this
    /// field, changing the model it was given.
    /// </summary>
    public List<EquipSimpleInfo>? equipInfos;
    public List<SkinSimpleInfo>? skinInfos;
    public int selDroneId;
    public short selEmoticonId;

    public PlayerInfoModel(long playerId, int selectHeroId, PlayerIconInfo? playerIconInfo, List<EquipSimpleInfo>? equipInfos,
        List<SkinSimpleInfo>? skinInfos, int selDroneId, short selEmoticonId) =>
        Set(playerId, selectHeroId, playerIconInfo, equipInfos, skinInfos, selDroneId, selEmoticonId);

    public PlayerInfoModel(RoomMember? member) => Set(member);

    public void Set(RoomMember? member)
    {
        // A null member leaves the former values standing; Clear is what empties the model.
        if (member is null)
            return;

        Set(member.PlayerId, member.SelectHeroId, member.PlayerIconInfo, member.EquipInfos, member.SkinInfos, member.SelDroneId,
            HeroModel.FirstEmoticon);
    }

    public void Set(long playerId, int selectHeroId, PlayerIconInfo? playerIconInfo, List<EquipSimpleInfo>? equipInfos,
        List<SkinSimpleInfo>? skinInfos, int selDroneId, short selEmoticonId)
    {
        this.playerId = playerId;
        this.selectHeroId = selectHeroId;
        this.playerIconInfo = playerIconInfo;
        this.equipInfos = equipInfos;
        this.skinInfos = skinInfos;
        this.selDroneId = selDroneId;
        this.selEmoticonId = selEmoticonId;
    }

    /// <summary>
    /// Lets go of the icon and the lists without emptying them, so the room's own stay whole.
    /// </summary>
    public void Clear() => Set(0, 0, null, null, null, 0, 0);
}
