/*
 * Tests the queries of the battle tables: equipment lists, set bonuses, training growth, skills,
 * drones, prize draws and hints. Where a few rows are enough to show a rule, a test puts them into
 * the empty tables field through Fill, which encodes them and hands them to SetData. xUnit makes a
 * new instance for each test, so those rows do not carry over. The tests of balance and of skills
 * read the shared Real tables instead and must leave them unchanged.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared.Tests;

public sealed class BattleTableTests
{
    static readonly ServerTables Real = RealTables.Full;

    readonly DesignTables tables = new();

    [Fact]
    public void CatalogueListsLeaveOutWithdrawnItemsButTheDefaultListsDoNot()
    {
        // Items 2 and 4 lack an Available of 1 but are default equipment, so they appear only in
        // the default lists.
        Fill(
            tables.Equipment,
            new() { Id = 1, EquipParts = 4, EquipmentCategory = 3, Available = 1 },
            new() { Id = 2, EquipParts = 4, EquipmentCategory = 8, Available = 2, DefaultEquip = 1 },
            new() { Id = 3, EquipParts = 1, EquipmentCategory = 5, Available = 1 },
            new() { Id = 4, EquipParts = 1, EquipmentCategory = 6, DefaultEquip = 1 });
        // Id 9 has no equipment row, and the valid lists must drop it along with the withdrawn
        // ids.
        Fill(tables.Gear, new() { Id = 2 }, new() { Id = 1 }, new() { Id = 9 });
        Fill(tables.Armor, new() { Id = 4 }, new() { Id = 3 }, new() { Id = 9 });

        var items = tables.Equipment;
        Assert.Equal([1], Ids(items.GetGearList()));
        Assert.Equal([2], Ids(items.GetDefaultGearList()));
        Assert.Equal([3], Ids(items.GetArmorList(eEquipParts.Head)));
        Assert.Equal([4], Ids(items.GetDefaultArmorList()));
        // Categories 8 and 6 belong to withdrawn items, so the highest that count are 3 and 5; a
        // type that is neither gives 0.
        Assert.Equal([3, 5, 0], new[] { eEquipType.Weapon, eEquipType.Armor, default }.Select(items.GetMaxCategory));
        Assert.Equal([1], Ids(tables.Gear.GetValidData()));
        Assert.Equal([3], Ids(tables.Armor.GetData(eEquipParts.Head)!));
        // For a part without armour, Equipment answers with an empty list but Armor with null, so
        // callers cannot treat the two alike.
        Assert.Empty(items.GetArmorList(eEquipParts.Weapon));
        Assert.Null(tables.Armor.GetData(eEquipParts.Weapon));
    }

    /// <summary>
    /// The count must match exactly, so three pieces miss a requirement of two. Bonuses follow the
    /// order worn, pieces that are unknown or have no set are passed over, and no bonus at all is
    /// null rather than an empty list.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 5, 5 }, null)]
    [InlineData(new[] { 5, 5, 7 }, new[] { 5 })]
    [InlineData(new[] { 6, 5, 5 }, new[] { 6, 5 })]
    [InlineData(new[] { 9, 9, 9 }, null)]
    public void ASetBonusNeedsExactlyItsCountOfPieces(int[] worn, int[]? bonuses)
    {
        Fill(tables.Equipment, [.. Enumerable.Range(5, 3).Select(id => new Equipment { Id = id, EquipmentCategory = id })]);
        Fill(tables.EquipmentSetAbility, new() { Id = 5, SetRequireCount = 2 }, new() { Id = 6, SetRequireCount = 1 });

        Assert.Equal(bonuses, tables.EquipmentSetAbility.FindSetAbilityData(worn)?.Select(bonus => bonus.Id));
    }

    /// <summary>
    /// Level 3 has taken steps 1 and 2: 2 + 3 = 5. Level 25 adds the 10 of step 24, with nothing
    /// from the unset steps between, which makes 15. Each later step adds 0.5, so level 27 gives
    /// 16.
    /// </summary>
    [Theory]
    [InlineData(-3, 0)]
    [InlineData(1, 0)]
    [InlineData(3, 5)]
    [InlineData(25, 15)]
    [InlineData(27, 16)]
    public void GrowthIsTheSumOfTheStepsBelowALevel(int level, float growth)
    {
        Fill(tables.TrainingConstants, new TrainingConstants
        {
            Id = 1,
            Level1Constant = 2,
            Level2Constant = 3,
            Level24Constant = 10,
            LevelAddtoryConstant = 0.5f,
        });

        Assert.Equal(growth, tables.TrainingConstants.UpgradeEquipment(1, level));
        Assert.Equal(0, tables.TrainingConstants.UpgradeEquipment(2, level));
    }

    [Fact]
    public void ACourseGrantsByItsLastRowReachedAndAWeightClassIncludesItsBound()
    {
        Fill(tables.TrainingCourse, new() { Id = 1, Level = 10 }, new() { Id = 2, Level = 1 }, new() { Id = 3, Level = 5 });
        Fill(tables.WeightAlteration, new() { Id = 1, WeightDivision = 80 }, new() { Id = 2, WeightDivision = 120 });

        // The last row in table order whose level is reached wins, not the highest: at 20 all
        // three are reached and the result is row 3, of level 5.
        Assert.Equal([null, 2, 3], new[] { 0, 4, 20 }.Select(level => tables.TrainingCourse.GetData(0, level)?.Id));
        // The first bound not below the weight is taken, so 80 is still in class 1, 80.5 is in
        // class 2 and 121 is beyond both.
        Assert.Equal([1, 2, null], new[] { 80, 80.5f, 121 }.Select(weight => tables.WeightAlteration.GetData2Weight(weight)?.Id));
    }

    /// <summary>
    /// The skill 10064 stays as it is when awakened, and 10087 turns into 20084 rather than 20087,
    /// so the pairs cannot be worked out by adding 10000.
    /// </summary>
    [Theory]
    [InlineData(10140, 10010, 10010, null)]
    [InlineData(10110, 10011, 20011, null)]
    [InlineData(10650, 10064, 10064, null)]
    [InlineData(10850, 10087, 20084, 10089)]
    public void AwakeningSwapsOnlyTheSpecialSkillForTheOneThatTheRulesKnow(int weapon, int plain, int awakened, int? second)
    {
        var set = Real.Gear.GetData(weapon)!.SkillSetIndex;
        Real.SkillSet.MakeSkillSet(set, isAwakening: false, out var before);
        Real.SkillSet.MakeSkillSet(set, isAwakening: true, out var after);

        // Awakening may change slot 8 and fill slot 9; the eight slots before them must come out
        // the same.
        Assert.Equal((plain, awakened, second), (before![8]!.Id, after![8]!.Id, after[9]?.Id));
        Assert.Equal(before[..8], after[..8]);
    }

    [Fact]
    public void AHitThatASkillLacksFallsBackToItsFirst()
    {
        var skill = new Skill { Hit1 = 11, Hit2 = 12, Hit4 = 14 };

        // Hits count from 0, so 1 reads Hit2. Hit3 is unset, and it falls back to Hit1 just as the
        // out-of-range -1 and 4 do.
        Assert.Equal([11, 11, 12, 11, 14, 11], Enumerable.Range(-1, 6).Select(hit => Real.Skill.GetHitReferenceData(skill, hit)));
    }

    [Fact]
    public void ADronesAbilitiesFollowItsGroupsAndSkipEmptyMembers()
    {
        Fill(tables.Drone, new Drone { Id = 1, PassiveAbilityGroupId = 4, ActiveAbilityGroupId = 9 });
        Fill(tables.DroneAbility, new() { Id = 1 }, new() { Id = 2 }, new() { Id = 3 });
        (int Group, int Ability)[] members = [(9, 1), (0, 3), (4, 2), (4, 0), (4, 77), (4, 1)];
        Fill(tables.DroneAbilityGroup, [.. members.Select(
            member => new DroneAbilityGroup { DroneAbilityGroupId = member.Group, AbilityId = member.Ability })]);

        // The passive group 4 comes first, in row order, then the active group 9. Ability 0 and
        // the unknown 77 are skipped, while ability 1 is listed twice because both groups hold it.
        Assert.Equal([2, 1, 1], Ids(tables.Drone.GetAbilityList(1)));
        Assert.Empty(tables.Drone.GetAbilityList(2));
    }

    [Fact]
    public void TheFeverDrawFollowsTheWeightsOfAllGroups()
    {
        var prizes = tables.FeverItemSelect;
        // Drawing from the empty table gives null and must not spoil the draws made after it is
        // filled.
        Assert.Null(prizes.RandomSelect());
        Fill(prizes, new() { Id = 1, Probability = 1 }, new() { Id = 2 }, new() { Id = 3, GroupId = 2, Probability = 3 });

        var random = new Random(1);
        var drawn = Enumerable.Range(0, 4000).Select(_ => prizes.RandomSelect(random)!.Id).ToLookup(id => id);

        // Weights 1 and 3 split 4000 draws into about 1000 and 3000, with a standard deviation
        // near 27, so 100 either way is ample; the fixed seed makes the outcome repeatable. Rows
        // of different groups share one draw, and a weight of 0 is not drawn.
        Assert.InRange(drawn[1].Count(), 900, 1100);
        Assert.InRange(drawn[3].Count(), 2900, 3100);
        Assert.Empty(drawn[2]);
    }

    [Fact]
    public void AConditionIsFoundByItsTypeSoThatStacksCanBeRestored() =>
        Assert.Equal(GameConstants.ExhaustionConditionID, Real.ConditionEffect.GetData(eConditionType.Drained)?.Id);

    [Fact]
    public void HintsAlternateEvenWhenFirstAskedForBeforeTheirTableWasLoaded()
    {
        const byte Matching = (byte)ePlayHintCategory.Matching;
        // This early request must not leave behind an empty list that hides the rows loaded next.
        Assert.Null(tables.PlayHint.DrawHint(ePlayHintCategory.Matching));
        Fill(
            tables.PlayHint,
            new() { Id = 1, Category = Matching, Available = 1 },
            new() { Id = 2, Category = Matching, Available = 1 },
            new() { Id = 3, Category = Matching, Available = 2 },
            new() { Id = 4, Category = (byte)ePlayHintCategory.Team, Available = 1 });

        var drawn = Enumerable.Range(0, 20).Select(_ => tables.PlayHint.DrawHint(ePlayHintCategory.Matching)!.Id).ToList();

        // Only hints 1 and 2 qualify, so neighbours that differ add up to 3, while a repeat would
        // give 2 or 4.
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.Equal(3, pair.First + pair.Second));
        Assert.Null(tables.PlayHint.DrawHint(ePlayHintCategory.Practice));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    [InlineData(25)]
    public void AmongEqualsEveryWeaponNeedsAboutThreeChainsThatItsBearerCanAfford(int level)
    {
        const int AverageBrand = 20400;
        var hero = Real.Character.GetDataFromHeroBase(eSex.Male)!;
        Assert.All(Real.Gear.Rows, weapon =>
        {
            // Finds three armour pieces to match the weapon's rarity by their ids: rarity 0 gives
            // 20410, and so the pieces 20411 to 20413.
            var set = AverageBrand + 10 * (Real.Equipment.GetData(weapon.Id)!.Rarity + 1);
            var health = hero.HitPoint + Enumerable.Range(set + 1, 3).Select(id => Real.Armor.GetData(id)!)
                .Sum(piece => piece.HitPoint + Real.TrainingConstants.UpgradeEquipment(piece.HitPointTrainingConstantsId, level));

            Real.SkillSet.MakeSkillSet(weapon.SkillSetIndex, isAwakening: false, out var skills);
            // Empty slots among the first four are dropped, so a shorter chain is summed over the
            // attacks it has.
            var chain = skills!.Take(4).OfType<Skill>().ToList();
            var damage = (weapon.DamageBase + Real.TrainingConstants.UpgradeEquipment(weapon.DamageTrainingConstantsId, level))
                * chain.Sum(attack => Real.HitReference.GetData(attack.Hit1)!.DamageVariable);

            // Health divided by the damage of one whole chain is the number of chains needed to
            // win. The check after it keeps a chain from costing more stamina than the hero has,
            // or less than 40% of it.
            Assert.InRange(health / damage, 1.9, 4.4);
            Assert.InRange(chain.Sum(attack => attack.UseStamina), 0.4 * hero.Stamina, hero.Stamina);
        });
    }

    /// <summary>The equipment screens write it partly with decimals and partly without.</summary>
    [Fact]
    public void AWeaponsAttackIsWholeAtEveryLevelAndGrade() => Assert.All(Real.Gear.Rows, weapon =>
    {
        foreach (var grade in Enum.GetValues<eEquipmentAwakening>())
        {
            for (var level = 1; level <= Real.Equipment.GetData(weapon.Id)!.TrainingMaxLevel; level++)
                Assert.True(float.IsInteger(GearValues.Of(weapon, level, grade, Real).Damage));
        }
    });

    static void Fill<TRow>(Table<TRow> table, params TRow[] rows) where TRow : class, IRow => table.SetData(Codec.Encode(rows));

    static IEnumerable<int> Ids(IEnumerable<IRow> rows) => rows.Select(row => row.Id);
}
