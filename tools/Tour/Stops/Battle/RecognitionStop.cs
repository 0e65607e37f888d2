/*
 * Dresses a cast with every weapon in the equipment table, one hero each, and presents them one by
 * one in galleries of weapons and armour, then in a ring of both teams. All wait in the wings, out
 * of the picture, and Present brings a hero to the middle and sends him back. ShowSides comes last
 * because it leaves its heroes on stage.
 */
using Brimzel.Design;
using Tolvan;
using static Staging.StagedBattle;

namespace Tour;

/// <summary>What a player must tell apart at a glance, as large as it is in battle: weapons, rarities, armour and sides.</summary>
sealed class RecognitionStop : Stop
{
    const int OwnTeam = 1;
    const int OtherTeam = 2;
    const float Wings = -14;

    public override void Visit(Stage stage)
    {
        Boot();
        // This order carries through to the pictures: within a weapon family the heroes run from
        // low to high rarity.
        var items = EquipmentData.Instance.Rows.OrderBy(item => item.Rarity).ThenBy(item => item.EquipmentCategory).ToList();
        var weapons = items.FindAll(item => item.EquipParts == (int)eEquipParts.Weapon);
        // A set is whatever armour shares both rarity and category. There must be at least one, or
        // the remainder below would divide by zero.
        var sets = items.Except(weapons).GroupBy(item => (item.Rarity, item.EquipmentCategory)).ToList();

        // Each hero shows one weapon and one set, and every other one is an enemy.
        var cast = weapons.Select((weapon, i) => Dressed(i + 2, weapon, sets[i % sets.Count]));
        var battle = new StagedBattle { Match = eBattleMatchType.TeamBattleRoyal }.Start([Fighter(1, team: OwnTeam), .. cast]);
        var heroes = weapons.Select((_, i) => battle[i + 2]).ToList();
        battle.Me.SetFovMesh(false);
        foreach (var hero in heroes.Append(battle.Me))
        {
            hero.SetAnimationState(eHeroAnimationState.ImmediatelyCombat);
            hero.SetGearAnimationState(HeroGearAnimState.eHeroGearAnimationState.CombatStance);
            hero.MoveController.SetForcePosition(0, Wings, 0);
        }

        battle.Me.MoveController.SetForcePosition(Wings / 3, 0, 0);
        stage.Play(3);

        var armoury = new Gallery(stage, columns: 5, width: 290, height: 205);
        // Puts four weapon families on a page; a family is never split between pages.
        foreach (var (page, families) in heroes.GroupBy(hero => hero.WeaponCategory).Chunk(4).Index())
        {
            foreach (var hero in families.SelectMany(family => family))
                Present(stage, armoury, hero, $"{hero.WeaponCategory} {hero.WeaponRarity}", YawOf(hero.WeaponCategory));

            armoury.Shoot($"weapons{page + 1}");
        }

        var wardrobe = new Gallery(stage, columns: 6, width: 200, height: 190);
        // Works because the first heroes wear the sets in order: with 10 sets, heroes 0 to 9 of
        // the list show each once. Zip stops at the shorter list, so sets beyond the number of
        // weapons would go unshown.
        foreach (var (hero, set) in heroes.Zip(sets))
            Present(stage, wardrobe, hero, set.First().ResourceName, yaw: 40 + 70 * set.Key.Rarity);

        wardrobe.Shoot("armour");
        ShowSides(stage, battle.Me, heroes);
    }

    static HeroInfo Dressed(int index, Equipment weapon, IEnumerable<Equipment> set)
    {
        // Even indexes join the player's team and odd ones the enemy, so hero 2 is a friend and
        // hero 3 a foe.
        var hero = Fighter(index, weapon: weapon.Id, team: index % 2 == 0 ? OwnTeam : OtherTeam);
        hero.EquipInfos = [.. set.Prepend(weapon).Select(item => new EquipSimpleInfo { Id = item.Id, Lv = 1, SelColor = 2 })];
        return hero;
    }

    /// <summary>Turns the weapon aside from the body that would hide it.</summary>
    static float YawOf(eWeaponCategory family) =>
        family is eWeaponCategory.GiantSword or eWeaponCategory.GiantHammer or eWeaponCategory.QuarterStaff ? 150 : 85;

    static void Present(Stage stage, Gallery gallery, BattleHero hero, string caption, float yaw)
    {
        hero.MoveController.SetForcePosition(0, 0, yaw);
        stage.Play(0.3);
        var weapon = hero.Node.Down<WeaponLustre>()!.Node.WorldPosition;
        // Aims 0.4 of the way from the body to the weapon, which keeps both in the frame.
        gallery.TakeAsInBattle(new Vector3(weapon.X * 0.4f, 1.15f, 0), caption);
        hero.MoveController.SetForcePosition(0, Wings, 0);
    }

    static void ShowSides(Stage stage, BattleHero me, List<BattleHero> heroes)
    {
        me.MoveController.SetForcePosition(0, 0, 90);
        // Picks places 1, 4, 8, 11 and so on, which are heroes 3, 6, 10 and 13, and so draws from
        // both teams. Index then counts them afresh from 0 for their places in the ring.
        foreach (var (i, hero) in heroes.Where((_, i) => i % 7 is 1 or 4).Index())
        {
            // Each stands 33 degrees on from the last, alternately near and far, and faces the
            // player in the middle.
            var place = Maths.Heading(i * 33) * (i % 2 == 0 ? 2.6f : 3.8f);
            hero.MoveController.SetForcePosition(1.3f * place.X, place.Z, Maths.YawOf(-place));
        }

        stage.Play(1);
        stage.Shoot("sides");
    }
}
