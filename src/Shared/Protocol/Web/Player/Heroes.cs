using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's heroes.</summary>
[MessagePackObject]
public sealed class HeroListReq : Protocol<HeroListRes>
{
    [Key(1)] public bool CheckReconnectBattle;
}

/// <summary>The heroes and, if asked for, a battle to return to.</summary>
[MessagePackObject]
public sealed class HeroListRes : ProtocolRes
{
    [Key(2)] public List<HeroEquipInfo>? Heroes;
    [Key(3)] public ReconnectBattleServerInfo? ReconnectBattleServerInfo;
}

/// <summary>Creates the first hero with its starting equipment.</summary>
[MessagePackObject]
public sealed class HeroCreateReq : Protocol<HeroCreateRes>
{
    [Key(1)] public int HeroId;
    [Key(3)] public int gearId;
    [Key(4)] public int headId;
    [Key(5)] public int bodyId;
    [Key(6)] public int capeId;
}

/// <summary>The hero that was created.</summary>
[MessagePackObject]
public sealed class HeroCreateRes : ProtocolRes
{
    [Key(2)] public HeroEquipInfo? Hero;
    [Key(3)] public string? Nickname;
}

/// <summary>Asks for the player's drones.</summary>
[MessagePackObject]
public sealed class DroneListReq : Protocol<DroneListRes>;

/// <summary>The drones that the player owns.</summary>
[MessagePackObject]
public sealed class DroneListRes : ProtocolRes
{
    [Key(2)] public List<DroneInfo>? Drones;
}

/// <summary>Selects the drone that follows the hero, or none with 0.</summary>
[MessagePackObject]
public sealed class DroneSelectReq : Protocol<DroneSelectRes>
{
    [Key(1)] public int DroneId;
}

/// <summary>The drone now selected.</summary>
[MessagePackObject]
public sealed class DroneSelectRes : ProtocolRes
{
    [Key(2)] public int DroneId;
}

/// <summary>Claims the drone that every player is given.</summary>
[MessagePackObject]
public sealed class DroneGiftReq : Protocol<DroneGiftRes>;

/// <summary>The drone that was given.</summary>
[MessagePackObject]
public sealed class DroneGiftRes : ProtocolRes
{
    [Key(2)] public int DroneId;
}

/// <summary>Asks for the player's skins.</summary>
[MessagePackObject]
public sealed class SkinListReq : Protocol<SkinListRes>;

/// <summary>The skins that the player owns.</summary>
[MessagePackObject]
public sealed class SkinListRes : ProtocolRes
{
    [Key(2)] public List<SkinInfo>? SkinInfos;
}

/// <summary>Puts skins on the parts named, or takes them off with 0.</summary>
[MessagePackObject]
public sealed class SkinChangeReq : Protocol<SkinChangeRes>
{
    [Key(1)] public int HeroId;
    [Key(2)] public Dictionary<eEquipParts, int>? SkinIds;
}

/// <summary>The skins now worn on those parts.</summary>
[MessagePackObject]
public sealed class SkinChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
    [Key(3)] public Dictionary<eEquipParts, int>? SkinIds;
}

/// <summary>Selects a colour of a skin.</summary>
[MessagePackObject]
public sealed class SkinColorChangeReq : Protocol<SkinColorChangeRes>
{
    [Key(1)] public int SkinId;
    [Key(2)] public ushort SelColor;
}

/// <summary>The skin's colour now.</summary>
[MessagePackObject]
public sealed class SkinColorChangeRes : ProtocolRes
{
    [Key(2)] public int SkinId;
    [Key(3)] public ushort SelColor;
}
