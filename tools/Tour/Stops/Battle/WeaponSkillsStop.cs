/*
 * Films each weapon's basic attacks and special skill against one opponent, and shoots one page
 * per weapon category. Visit puts all fighters in a single battle and parks them in the wings;
 * each performer is called to the middle by FaceOff, filmed twice and sent back. The opponent
 * stays for all of them, so FaceOff must restore both fighters before each take.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>For each family a page: every weapon's chain and skill against an opponent, judged by the local server.</summary>
sealed class WeaponSkillsStop : Stop
{
    const int FirstPerformer = 3;
    const float Wings = -14;

    public override void Visit(Stage stage)
    {
        Boot();
        // Gear ids without an equipment row are dropped, as a fighter is made for each id that
        // remains.
        var weapons = GearData.Instance.Rows.Select(gear => gear.Id).Where(id => EquipmentData.Instance.GetData(id) is not null);
        // Performers count up from 3 because 1 is the player and 2 the opponent.
        var performers = weapons.Select((id, i) => Fighter(FirstPerformer + i, weapon: id, team: 1, isBot: true));
        var battle = new StagedBattle { Mode = eGameMode.OpeningMission }
            .Start([Fighter(1), Fighter(2, isBot: true).Dress(2), .. performers]);
        var strips = new FilmStrips(stage);
        var foe = battle[2];
        battle.Me.SetFovMesh(false);
        battle.Me.MoveController.SetForcePosition(0, Wings / 2, 0);
        foreach (var hero in HeroManager.Instance.OtherHeros.Values)
        {
            hero.ControlHeroIndex = battle.Me.Index;
            hero.MoveController.SetForcePosition(0, Wings, 0);
        }

        foreach (var family in HeroManager.Instance.OtherHeros.Values.Except([foe]).GroupBy(hero => hero.WeaponCategory))
        {
            foreach (var hero in family)
            {
                FaceOff(stage, hero, foe, apart: 2);
                // The film grows with the chain: a combo of 4 lasts 2.2 seconds.
                strips.FilmAsInBattle(new Vector3(-1.6f, 0.6f, 0), 0.55 * hero.HeroInfo.AttackComboMax, () => hero.FireAttackDirection(90));

                // Seventy per cent of the skill's range, at most 5, and at least 1.5 apart: a
                // range of 10 gives 5, a range of 1 gives 1.5.
                var reach = Math.Min(hero.SpecialSkill!.GetCurrentSkillData().InvokeAttackDistance * 0.7f, 5);
                FaceOff(stage, hero, foe, apart: Math.Max(reach, 1.5f));
                var isAimed = hero.SpecialSkill.GetCurrentSkillData().GuideUiPointerType > 0;
                hero.FireSpecialSkillForAI(isAimed ? foe.Node.WorldPosition.X : hero.Node.WorldPosition.X, 0, 90);
                // The camera aims midway between the two: with a reach of 5 they stand at -3 and
                // 2, and the centre is -0.5.
                strips.FilmAsInBattle(new Vector3(reach / 2 - 3, 0.6f, 0), 1.3);

                stage.Play(6);
                hero.MoveController.SetForcePosition(0, Wings, 0);
            }

            strips.Shoot(family.Key.ToString());
        }
    }

    static void FaceOff(Stage stage, BattleHero hero, BattleHero foe, float apart)
    {
        stage.Play(1.5);
        foreach (var fighter in (BattleHero[])[hero, foe])
        {
            // Buffs, wounds and spent stamina from the last take would otherwise carry into this
            // one.
            fighter.BuffMgr.Clear();
            (fighter.HitPoint, fighter.SyncInfo.Stamina) = (fighter.Stat.HitPointMax, fighter.Stat.StaminaMax);
            fighter.SetAnimationState(eHeroAnimationState.ImmediatelyCombat);
        }

        hero.MoveController.SetForcePosition(-3, 0, 90);
        foe.MoveController.SetForcePosition(apart - 3, 0, 270);
        stage.Play(0.3);
    }
}
