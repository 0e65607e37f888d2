/*
 * Puts one weapon of each category into the lobby hero's hands and pictures the stance.
 */
using Tolvan;

namespace Tour;

/// <summary>The hero on the home page with a weapon of each family.</summary>
sealed class HeroStancesStop : LobbyStop
{
    protected override void Visit()
    {
        var hero = LobbySceneUIController.Instance.lobbyHeroController.hero;
        var weapons = EquipmentData.Instance.Rows.Where(row => (eEquipParts)row.EquipParts == eEquipParts.Weapon);
        // DistinctBy keeps the first row of each category, so each gives one picture, named after
        // the hero's weapon category.
        foreach (var weapon in weapons.DistinctBy(row => row.EquipmentCategory))
        {
            hero.ChangeRenderGear(weapon.Id, eEquipmentAwakening.None, costumeId: 0, playAnimation: false);
            hero.SetAnimState(LobbyHero.eAnimState.Equipment_Out);
            play.Seconds(1);
            stage.Shoot($"{hero.WeaponCategory}");
        }
    }
}
