using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for another player's profile, by id or else by nickname.</summary>
[MessagePackObject]
public sealed class OtherPlayerInfoReq : Protocol<OtherPlayerInfoRes>
{
    [Key(1)] public long OtherPlayerId;
    [Key(2)] public string? OtherPlayerNickName;
}

/// <summary>That player's profile and what their hero wears.</summary>
[MessagePackObject]
public sealed class OtherPlayerInfoRes : ProtocolRes
{
    [Key(2)] public OtherPlayerInfo? OtherPlayerInfo;
    [Key(3)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(4)] public List<SkinSimpleInfo>? SkinInfos;
}

/// <summary>Changes the nickname, free or for gems.</summary>
[MessagePackObject]
public sealed class NicknameChangeReq : Protocol<NicknameChangeRes>
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int UseCash;
}

/// <summary>The nickname now in force and its price, which a free change does not pay.</summary>
[MessagePackObject]
public sealed class NicknameChangeRes : ProtocolRes
{
    [Key(2)] public string? Nickname;
    [Key(3)] public int UseCash;
}

/// <summary>Asks for nicknames to suggest.</summary>
[MessagePackObject]
public sealed class NicknameRecommandReq : Protocol<NicknameRecommandRes>
{
    [Key(1)] public string? Language;
}

/// <summary>Nicknames that the player might like.</summary>
[MessagePackObject]
public sealed class NicknameRecommandRes : ProtocolRes
{
    [Key(2)] public List<string>? Recommands;
}

/// <summary>Changes the flag, free or for gems.</summary>
[MessagePackObject]
public sealed class CountryChangeReq : Protocol<CountryChangeRes>
{
    [Key(1)] public string? Country;
    [Key(2)] public int UseCash;
}

/// <summary>The country now in force and the gems charged; 0 used up a free change.</summary>
[MessagePackObject]
public sealed class CountryChangeRes : ProtocolRes
{
    [Key(2)] public string? Country;
    [Key(3)] public int UseCash;
}

/// <summary>Changes to the hero of the other sex.</summary>
[MessagePackObject]
public sealed class GenderChangeReq : Protocol<GenderChangeRes>
{
    [Key(1)] public int HeroId;
}

/// <summary>The hero that the player now has.</summary>
[MessagePackObject]
public sealed class GenderChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
}

/// <summary>Claims the rewards of levels reached.</summary>
[MessagePackObject]
public sealed class PlayerLvUpRewardReq : Protocol<PlayerLvUpRewardRes>
{
    [Key(1)] public List<short>? Lvs;
}

/// <summary>The levels rewarded and what they gave.</summary>
[MessagePackObject]
public sealed class PlayerLvUpRewardRes : ProtocolRes
{
    [Key(2)] public List<short>? Lvs;
    [Key(3)] public List<GoodsInfo>? GoodsInfos;
    [Key(4)] public List<RirerTakeInfo>? RirerTakes;
}

/// <summary>Selects the emoticon used in battle.</summary>
[MessagePackObject]
public sealed class EmoticonChangeReq : Protocol<EmoticonChangeRes>
{
    [Key(1)] public short EmoticonId;
}

/// <summary>The emoticon now selected.</summary>
[MessagePackObject]
public sealed class EmoticonChangeRes : ProtocolRes
{
    [Key(2)] public short EmoticonId;
}

/// <summary>Asks for the player's icons and frames.</summary>
[MessagePackObject]
public sealed class PIconListReq : Protocol<PIconListRes>;

/// <summary>The icons and frames that the player owns.</summary>
[MessagePackObject]
public sealed class PIconListRes : ProtocolRes
{
    [Key(2)] public List<PIconInfo>? PIcons;
    [Key(3)] public List<PIconFrameInfo>? PIconFrames;
}

/// <summary>Selects the profile icon.</summary>
[MessagePackObject]
public sealed class PIconSelectReq : Protocol<PIconSelectRes>
{
    [Key(1)] public int SelPIcon;
}

/// <summary>The icon now selected.</summary>
[MessagePackObject]
public sealed class PIconSelectRes : ProtocolRes
{
    [Key(2)] public int SelPIcon;
}

/// <summary>Selects the frame around the profile icon.</summary>
[MessagePackObject]
public sealed class PIconFrameSelectReq : Protocol<PIconFrameSelectRes>
{
    [Key(1)] public int SelPIconFrame;
}

/// <summary>The frame now selected.</summary>
[MessagePackObject]
public sealed class PIconFrameSelectRes : ProtocolRes
{
    [Key(2)] public int SelPIconFrame;
}

/// <summary>Reports the player's answer to the review prompt.</summary>
[MessagePackObject]
public sealed class ReviewPopupReq : Protocol<ReviewPopupRes>
{
    [Key(1)] public byte ReviewDone;
}

/// <summary>Confirms the answer to the review prompt.</summary>
[MessagePackObject]
public sealed class ReviewPopupRes : ProtocolRes;
