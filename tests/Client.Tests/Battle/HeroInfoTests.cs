/*
 * Checks the numbers behind a hero and its gear: stats, abilities, caps and upgrades. The tests
 * build a hero record with the two helpers at the end, turn it into a client HeroInfo and compare
 * its HeroStat with the server's Fighter, with a plainer hero or with the design tables. The
 * constructor loads those tables first, because both the model and the tests read them.
 */
using Brimzel.Character;
using Server;
using Tolvan;
using HeroInfo = Brimzel.Character.HeroInfo;

namespace Client.Tests;

public sealed class HeroInfoTests : GameTest
{
    const int Weapon = (int)eBasicEquipment.Weapon;
    const int Head = (int)eBasicEquipment.Head;
    const int Body = (int)eBasicEquipment.Body;
    const int Cape = (int)eBasicEquipment.Cape;

    public HeroInfoTests() => DesignDataManager.LoadAtOnce();

    static DesignTables Tables => DesignDataManager.Tables;

    [Fact]
    public void ClientAndServerComeToTheSameNumbersForEveryWeapon()
    {
        foreach (var gear in Tables.Gear.Rows)
        {
            // The loadout mixes awakened and plain parts, a drone and all skins, so that each
            // source of stats has to agree on both sides.
            var record = Record(
                new() { Id = gear.Id, Lv = 12, Awakening = 2, Awakening1Type = (byte)eAbilityType.CriticalChance, Awk1Value = 500 },
                new() { Id = Head, Lv = 3 }, new() { Id = Body, Lv = 4, Awakening = 1 }, new() { Id = Cape, Lv = 5 },
                new() { Id = 40000 });
            record.SelDroneId = GameConfig.DRONEID_ZEPHYR;
            record.SkinInfos = [.. Tables.Skin.Rows.Select(skin => new SkinSimpleInfo { Id = skin.Id })];

            var hero = new HeroInfo(record);
            var server = new Fighter(ServerContent.Tables, TimeProvider.System, 1, 0, Loadout.Of(record, ServerContent.Tables));

            // The strict comparison also fails on a member that only one side has, so a stat added
            // to one of them alone is noticed.
            Assert.Equivalent(server.Hero!.Current, hero.HeroStat, strict: true);
            Assert.Equal(gear.MaxCombo, hero.AttackComboMax);
            Assert.Equal(server.SkillOf(eAttackNum.SpecialSkill1)!.Id, hero.GetSkillData(eAttackNum.SpecialSkill1)!.Id);
        }
    }

    [Fact]
    public void AbilitiesFoldByTheirTypeAndTheCapsComeLast()
    {
        var plain = new HeroInfo(Record(new() { Id = Head, Lv = 1 }, new() { Id = Body, Lv = 1 }, new() { Id = Weapon, Lv = 1 }));
        var hero = new HeroInfo(Record(
            Awakened(Head, eAbilityType.Weight_SubRate, 0.1f, eAbilityType.FootPrintTime, 1),
            Awakened(Body, eAbilityType.Weight_SubRate, 0.2f, eAbilityType.FootPrintTime, 3),
            Awakened(Weapon, eAbilityType.SpeedAll_Rate, 3, eAbilityType.HpMax_Rate, 3.2f)));
        // The cap is twice the plain hero's hit points, which the 3.2 rate exceeds. The hero was
        // already computed when the cap changed, so ResetStat has to work the stats out again.
        Tables.Factors.IngameLimitMaxHp = (int)plain.HeroStat.HitPointMax * 2;
        hero.ResetStat();

        // Weight reductions multiply: 0.9 times 0.8 leaves 0.72, where adding them would leave
        // 0.7. Footprint times of 1 and 3 yield 1 and are not summed.
        Assert.Equal(plain.HeroStat.Weight * 0.72f, hero.HeroStat.Weight, 0.001f);
        Assert.Equal(1, hero.HeroStat.FootMarkDuration, 0.001f);
        Assert.Equal(Tables.Factors.IngameLimitMaxHp, hero.HeroStat.HitPointMax);
        Assert.Equal(Tables.Factors.SpeedMax,
            new[] { hero.HeroStat.SpeedNormal, hero.HeroStat.SpeedCombat, hero.HeroStat.SpeedGuard });
    }

    [Fact]
    public void TheServersValuesHoldThroughALevelGainedAndBonusesEndWithTheLife()
    {
        var record = Record(new EquipSimpleInfo { Id = Weapon, Lv = 1 });
        // A record that brings its own stats overrides the computed ones, so damage stays 77 even
        // after the gear level changes.
        record.HeroStat = new HeroStat { Damage = 77, CriticalChance = 0.25f };
        var hero = new HeroInfo(record);

        hero.ChangeGearLevel(9, isChangeGear: false);
        hero.SetCriticalValue(0.5f, 0);
        // The second call replaces the first bonus: 0.25 plus 0.5 gives 0.75, not 1.25.
        hero.SetCriticalValue(0.5f, 0);
        Assert.Equal((77f, 0.75f), (hero.HeroStat.Damage, hero.HeroStat.CriticalChance));

        hero.Rebirth();
        hero.UpdateStat();
        Assert.Equal(0.25f, hero.HeroStat.CriticalChance);
    }

    [Fact]
    public void AnItemKnowsItsColoursItsNextUpgradeAndWhatThatAdds()
    {
        var item = new EquipmentModel(eEquipParts.Weapon, Weapon, EquipmentModel.StartLevel);
        item.AddHaveColor(3);
        item.AddHaveColor(3);
        // Colour 3 sets the third bit beside the first one, which is set from the start. Adding it
        // twice changes nothing.
        Assert.Equal(0b101, item.HaveColor);

        item.Count = item.GetNextTrainingCourseData()!.RequireTrainingPoint - 1;
        Assert.False(item.IsReadyForUpgrade());
        item.Count++;
        Assert.True(item.IsReadyForUpgrade());

        // The gain is the status at the next level minus the present one. It must equal the
        // table's step for the present level, not for the next.
        var gain = EquipmentStatusInfo.Of(Weapon, (short)(item.Level + 1), item.Awakening) - item.EquipmentStatusInfo;
        var step = Tables.TrainingConstants.TrainingEquipmentData(item.GearData!.DamageTrainingConstantsId, item.Level);
        Assert.Equal(step, gain.Damage, 0.001f);
    }

    /// <summary>
    /// The full type name is needed because the alias above gives the short name to the client's
    /// model.
    /// </summary>
    static Tolvan.HeroInfo Record(params EquipSimpleInfo[] worn) => new() { HeroId = 1, EquipInfos = [.. worn] };

    static EquipSimpleInfo Awakened(int id, eAbilityType first, float firstValue, eAbilityType second, float secondValue) => new()
    {
        Id = id,
        Lv = 1,
        Awakening = (byte)eEquipmentAwakening.Normal,
        Awakening1Type = (byte)first,
        Awakening1Value = firstValue,
        Awakening2Type = (byte)second,
        Awakening2Value = secondValue,
    };
}
