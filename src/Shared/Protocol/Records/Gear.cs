using MessagePack;

namespace Tolvan;

/// <summary>Where on a hero a piece of equipment is worn.</summary>
public enum eEquipParts
{
    Head = 1,
    Body = 2,
    Cape = 3,
    Weapon = 4,
}

/// <summary>How a player came by the equipment that the chat announces.</summary>
public enum eEquipTpGetType : byte
{
    Battle = 1,
    RirerEnergy1Open = 11,
    RirerEnergy2Open = 12,
    ProductBuy = 21,
}

/// <summary>A piece of equipment that the player owns, with its look in each of the three presets.</summary>
[MessagePackObject]
public sealed class EquipInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;

    /// <summary>Copies held, which are the piece's training points.</summary>
    [Key(2)] public int Cnt;

    /// <summary>A bit for each colour owned; a selected colour is one such bit, 1 the first.</summary>
    [Key(3)] public ushort HaveColor;

    [Key(4)] public ushort SelColor;
    [Key(5)] public ushort SelColor2;
    [Key(6)] public ushort SelColor3;
    [Key(7)] public int ArmorSoulId;

    /// <summary>The grade: 0 none, 1 normal, 2 great.</summary>
    [Key(8)] public byte Awakening;

    [Key(9)] public byte Awakening1Type;
    [Key(10)] public short Awk1Value;
    [Key(11)] public byte Awakening2Type;
    [Key(12)] public short Awk2Value;

    /// <summary>A bit for each costume owned; a selected costume is one such bit, or 0.</summary>
    [Key(13)] public byte HaveCostume;

    [Key(14)] public byte SelCostume1;
    [Key(15)] public byte SelCostume2;
    [Key(16)] public byte SelCostume3;

    [IgnoreMember] public float Awakening1Value => AwakeningValue.FromWire(Awk1Value);
    [IgnoreMember] public float Awakening2Value => AwakeningValue.FromWire(Awk2Value);
}

/// <summary>A piece of equipment as it is worn, which is what others and the battle see.</summary>
[MessagePackObject]
public sealed class EquipSimpleInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;
    [Key(2)] public ushort SelColor;
    [Key(3)] public int ArmorSoulId;
    [Key(4)] public byte Awakening;
    [Key(5)] public byte Awakening1Type;
    [Key(6)] public short Awk1Value;
    [Key(7)] public byte Awakening2Type;
    [Key(8)] public short Awk2Value;
    [Key(9)] public byte SelCostume;

    [IgnoreMember]
    public float Awakening1Value
    {
        get => AwakeningValue.FromWire(Awk1Value);
        set => Awk1Value = AwakeningValue.ToWire(value);
    }

    [IgnoreMember]
    public float Awakening2Value
    {
        get => AwakeningValue.FromWire(Awk2Value);
        set => Awk2Value = AwakeningValue.ToWire(value);
    }
}

/// <summary>A hero with its three equipment presets and the skins that it wears over all of them.</summary>
[MessagePackObject]
public sealed class HeroEquipInfo
{
    [Key(0)] public int Id;
    [Key(1)] public short Lv;
    [Key(2)] public int WeaponId;
    [Key(3)] public int HeadId;
    [Key(4)] public int BodyId;
    [Key(5)] public int CapeId;
    [Key(6)] public int WeaponSkinId;
    [Key(7)] public int HeadSkinId;
    [Key(8)] public int BodySkinId;
    [Key(9)] public int CapeSkinId;

    /// <summary>The preset in use; anything but 2 and 3 means the first.</summary>
    [Key(10)] public byte SelSlot;

    [Key(11)] public int WeaponId2;
    [Key(12)] public int HeadId2;
    [Key(13)] public int BodyId2;
    [Key(14)] public int CapeId2;
    [Key(15)] public int WeaponId3;
    [Key(16)] public int HeadId3;
    [Key(17)] public int BodyId3;
    [Key(18)] public int CapeId3;
}

/// <summary>A skin that the player owns.</summary>
[MessagePackObject]
public sealed class SkinInfo
{
    [Key(0)] public int Id;

    /// <summary>A bit for each colour owned; the selected colour is one such bit, 1 the first.</summary>
    [Key(1)] public ushort HaveColor;

    [Key(2)] public ushort SelColor;
}

/// <summary>A skin as it is worn.</summary>
[MessagePackObject]
public sealed class SkinSimpleInfo
{
    [Key(0)] public int Id;
    [Key(2)] public ushort SelColor;
}

/// <summary>A drone that the player owns.</summary>
[MessagePackObject]
public sealed class DroneInfo
{
    [Key(0)] public int Id;
}

/// <summary>An armour soul that the player has made.</summary>
[MessagePackObject]
public sealed class ArmorSoulInfo
{
    [Key(0)] public int Id;
}
