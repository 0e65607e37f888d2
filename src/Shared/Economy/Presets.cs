using Tolvan;

namespace Shared;

/// <summary>Finds the field of a hero's record that holds what is worn on a part.</summary>
public static class Presets
{
    /// <summary>The id of the item worn on a part in a preset. Any preset but 2 and 3 is the first.</summary>
    public static ref int ItemId(this HeroEquipInfo hero, eEquipParts part, int preset)
    {
        switch (part)
        {
            case eEquipParts.Head:
                return ref Pick(preset, ref hero.HeadId, ref hero.HeadId2, ref hero.HeadId3);
            case eEquipParts.Body:
                return ref Pick(preset, ref hero.BodyId, ref hero.BodyId2, ref hero.BodyId3);
            case eEquipParts.Cape:
                return ref Pick(preset, ref hero.CapeId, ref hero.CapeId2, ref hero.CapeId3);
            default:
                return ref Pick(preset, ref hero.WeaponId, ref hero.WeaponId2, ref hero.WeaponId3);
        }
    }

    /// <summary>The id of the skin worn on a part, which all presets share.</summary>
    public static ref int SkinId(this HeroEquipInfo hero, eEquipParts part)
    {
        switch (part)
        {
            case eEquipParts.Head:
                return ref hero.HeadSkinId;
            case eEquipParts.Body:
                return ref hero.BodySkinId;
            case eEquipParts.Cape:
                return ref hero.CapeSkinId;
            default:
                return ref hero.WeaponSkinId;
        }
    }

    static ref int Pick(int preset, ref int first, ref int second, ref int third) =>
        ref preset == 3 ? ref third : ref preset == 2 ? ref second : ref first;
}
