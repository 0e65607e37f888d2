using Tolvan;

namespace Client;

/// <summary>Tells the weapons among what a hero brings to a battle.</summary>
static class CarriedWeapons
{
    const int FirstWeaponId = 10000;
    const int LastWeaponId = 19999;

    public static IEnumerable<EquipSimpleInfo> Weapons(this HeroInfo user) =>
        user.EquipInfos?.Where(equipment => equipment.Id is >= FirstWeaponId and <= LastWeaponId) ?? [];
}
