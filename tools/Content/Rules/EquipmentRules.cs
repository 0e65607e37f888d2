/*
 * Checks weapons, armour, sets, souls and awakening against one another. CheckCatalogue walks the
 * common Equipment table and sends each row to the weapon or the armour check, which demands its
 * partner in Gear or Armor. CheckWeapons and CheckArmor then go the other way, from Gear and Armor
 * back to Equipment, so neither side can have a row alone. CheckCurves serves both, as it finds
 * its columns by name.
 */
using Tolvan;

namespace Content;

/// <summary>Weapons and armour: their ids, their growth, their sets and their awakening.</summary>
sealed class EquipmentRules : Rules
{
    const int LegendSword = 10150;
    const int LegendHalberd = 10650;

    // The levels at which the opening missions lend their equipment.
    const int MissionWeaponLevel = 11;
    const int MissionArmorLevel = 25;

    static readonly int[] PracticeBotArmor = [20121, 20122, 20123];

    protected override void Check()
    {
        CheckCatalogue();
        CheckWeapons();
        CheckArmor();
        CheckSets();
        CheckAwakening();
    }

    void CheckCatalogue()
    {
        // The enum of weapon effects doubles as the list of weapons that must exist: each of its
        // values that is a weapon's id needs a row in Equipment.
        var weapons = Enum.GetValues<ePrefabResourceType>().Select(group => (int)group).Where(Loadout.IsWeaponId);
        RequireIds(Tables.Equipment, [.. weapons, .. Enum.GetValues<eBasicEquipment>().Cast<int>(), .. PracticeBotArmor]);
        Texts(Tables.Equipment, item => item.NameKey, item => item.ExplanationKey, item => item.DefaultExplanationKey);
        RequireMember<Equipment, eEquipmentRarity>(Tables.Equipment, item => item.Rarity);

        foreach (var item in Tables.Equipment.Rows)
        {
            if (EquipmentData.IsWeapon(item))
                CheckWeaponItem(item);
            else
                CheckArmorItem(item);

            var levels = Tables.TrainingCourse.GetDatas(item.TrainingCourse).Select(step => step.Level);
            // Both ends count, so levels 1 to 25 make 25. A maximum below the start would give a
            // negative count, at which Enumerable.Range throws, so it is held at 0.
            var count = Math.Max(0, item.TrainingMaxLevel - item.TrainingStartLevel + 1);
            var reachable = Enumerable.Range(item.TrainingStartLevel, count);
            // Steps outside the item's own levels are ignored, as courses may reach further.
            // Within them order and number matter: for levels 1 to 3, a course of 1, 2, 2, 3 fails
            // just as 1, 3 or 2, 1, 3 does.
            if (!levels.Where(reachable.Contains).SequenceEqual(reachable))
                Fail(item, nameof(item.TrainingCourse), "the course needs one row for each of the item's levels, ascending");

            if (item.TrainingMaxLevel < (Loadout.IsWeaponId(item.Id) ? MissionWeaponLevel : MissionArmorLevel))
                Fail(item, nameof(item.TrainingMaxLevel), "lies below the level at which the opening missions use it");
        }
    }

    void CheckWeaponItem(Equipment item)
    {
        Refer(item, nameof(item.Id), item.Id, Tables.Gear);
        Resource(ResourceKind.Sprite, item, nameof(item.ResourceName), item.ResourceName);

        // An id that the enum does not define turns into its bare digits here, which have no
        // rarity at the end, so the test below fails it as well.
        var effects = ((ePrefabResourceType)item.Id).ToString();
        // The hundreds and thousands of the id are the category: 10150 / 100 is 101, and 101 % 100
        // leaves 1.
        if (item.Id / 100 % 100 != item.EquipmentCategory || !effects.EndsWith($"_{(eEquipmentRarity)item.Rarity}"))
            Fail(item, nameof(item.Id), "does not fit the category and rarity, by which the weapon's effects are found");
    }

    /// <summary>
    /// The last digit of an armour's id is its part. Each row also asks for its neighbour: 20121
    /// for 20122, and the cape, whose remainder is 0, for the id ending in 1. So the parts of a
    /// family form a ring, and one that is missing is reported by the part before it.
    /// </summary>
    void CheckArmorItem(Equipment item)
    {
        Refer(item, nameof(item.Id), item.Id, Tables.Armor);
        Refer(item, nameof(item.EquipmentCategory), item.EquipmentCategory, Tables.ArmorBrand);
        if (item.Id < (int)eEquipType.Armor || item.Id % 10 != item.EquipParts)
            Fail(item, nameof(item.Id), "armour begins at 20000, and its id ends in its part");

        // The opening missions dress their opponent in the three ids from a head on.
        Refer(item, nameof(item.Id), item.Id / 10 * 10 + item.EquipParts % (int)eEquipParts.Cape + 1, Tables.Equipment);
    }

    void CheckWeapons()
    {
        Refer(Tables.Gear, gear => gear.Id, Tables.Equipment);
        Refer(Tables.Gear, gear => gear.SkillSetIndex, Tables.SkillSet);
        RequirePositive(Tables.Gear, gear => gear.DamageBase, gear => gear.GuardRange, gear => gear.SpecialSkillChargeTime);
        Texts(Tables.Gear, gear => gear.FeverTitle, gear => gear.FeverExplanation);
        Sprites(Tables.Gear, gear => gear.FeverIcon, gear => gear.LegendAbilityIcon);
        foreach (var gear in Tables.Gear.Rows)
        {
            CheckCurves(gear);

            // The number of figures in the text hangs on the ability: bleeding damage quotes one,
            // all others two.
            var abilityValues = gear.Ability1Type == (int)eAbilityType.BleedDamageAdd_Rate ? 1 : 2;
            Text(gear, nameof(gear.LegendAbilityExplanation), gear.LegendAbilityExplanation, abilityValues);

            // FeverReferenceIndex is a condition or a hit depending on FeverType; for other types
            // it is not looked at.
            if (gear.FeverType == (int)eGearFeverType.Buff)
                Refer(gear, nameof(gear.FeverReferenceIndex), gear.FeverReferenceIndex, Tables.ConditionEffect);
            else if (gear.FeverType == (int)eGearFeverType.HitReference)
                CheckWave(gear);
        }

        // Skill5 opens the second chain, after the four skills of the first. A missing halberd or
        // skill set does not match the patterns and passes here; the missing skill set is already
        // reported by the Refer on SkillSetIndex above.
        if (Tables.Gear.GetData(LegendHalberd) is { } halberd && Tables.SkillSet.GetData(halberd.SkillSetIndex) is { Skill5: < 1 })
            Fail(halberd, nameof(halberd.SkillSetIndex), "the transformed hero needs a second chain");

        // Here a null counts as a failure: a chain too short to have an attack before its last one
        // cannot hold the grab either.
        if (Tables.Gear.GetData(LegendSword) is { } sword && HitBeforeLast(sword)?.DamageEffectIndex != (int)eDamageEffect.Grab)
            Fail(sword, nameof(sword.SkillSetIndex), "its last attack follows only a grab");
    }

    void CheckWave(Gear gear)
    {
        Refer(gear, nameof(gear.FeverReferenceIndex), gear.FeverReferenceIndex, Tables.HitReference);
        // A weapon without an Equipment row yields null, which is neither of the two categories,
        // so it fails here too.
        if ((eWeaponCategory?)Tables.Equipment.GetData(gear.Id)?.EquipmentCategory is not (eWeaponCategory.Hammer or eWeaponCategory.Halberd))
            Fail(gear, nameof(gear.FeverType), "only the wave of a hammer or a halberd can be seen");
    }

    /// <summary>
    /// Finds the hit of the last attack but one in the first chain, which is at most four skills
    /// and ends at the first null. A chain of A, B, C, null is cut to A, B, C, then to A, B, and
    /// gives the first hit of B. With one skill or none the result is null.
    /// </summary>
    HitReference? HitBeforeLast(Gear weapon)
    {
        Tables.SkillSet.MakeSkillSet(weapon.SkillSetIndex, isAwakening: false, out var skills);
        var attack = skills?.Take(4).TakeWhile(skill => skill is not null).SkipLast(1).LastOrDefault();
        return attack is null ? null : Tables.HitReference.GetData(attack.Hit1);
    }

    void CheckArmor()
    {
        Refer(Tables.Armor, armor => armor.Id, Tables.Equipment);
        Formats(Tables.Armor, arguments: 2, armor => armor.ArmorPassiveAbility1Key, armor => armor.ArmorPassiveAbility2Key);
        foreach (var armor in Tables.Armor.Rows)
        {
            CheckCurves(armor);
            // The value is a plain figure for other abilities, but an orb's id for this one,
            // stored as a float and therefore cast.
            if (armor.Ability2Type == (int)eAbilityType.TimeOrbGet)
                Refer(armor, nameof(armor.Ability2Value2), (int)armor.Ability2Value2, Tables.Orb);
        }
    }

    void CheckCurves(IRow row)
    {
        // Gear and Armor name their growth columns alike, so one search by suffix serves both. A 0
        // means that the value has no curve.
        foreach (var (field, id) in Columns<int>(row, name => name.EndsWith("TrainingConstantsId")).Where(cell => cell.Value != 0))
            Refer(row, field, id, Tables.TrainingConstants);
    }

    void CheckSets()
    {
        RequireIds(Tables.ArmorBrand, Enum.GetValues<eEquipmentCategory>().Cast<int>().Where(brand => brand > 0));
        Texts(Tables.ArmorBrand, brand => brand.NameKey, brand => brand.ExplanationKey);
        Sprites(Tables.ArmorBrand, brand => brand.ResourceName);
        // This key is put together from the id and stands in no column, so a new brand 12 needs a
        // text armor_brand_12 besides its NameKey.
        foreach (var brand in Tables.ArmorBrand.Rows)
            Text(brand, nameof(brand.Id), $"armor_brand_{brand.Id}");

        Refer(Tables.EquipmentSetAbility, bonus => bonus.Id, Tables.ArmorBrand);
        Formats(Tables.EquipmentSetAbility, arguments: 1, bonus => bonus.ExplanationKey);

        RequireRows(Tables.ArmorSouls, 1, "or the soul slots of legend armour stay empty");
        Refer(Tables.ArmorSouls, soul => soul.RelatedArmorId1, Tables.Armor);
        Refer(Tables.ArmorSouls, soul => soul.RelatedArmorId2, Tables.Armor);
        Refer(Tables.ArmorSouls, soul => soul.RelatedArmorId3, Tables.Armor);
        Texts(Tables.ArmorSouls, soul => soul.AbilityNameKey, soul => soul.EquipmentNameKey);
        Formats(Tables.ArmorSouls, arguments: 2, soul => soul.AbilityTextKey);
        Sprites(Tables.ArmorSouls, soul => soul.ResouceName);

        // The id travels as one byte, which holds no more than 255, and 0 is not allowed either.
        Require(Tables.ArenaArmorSet, set => set.Id, id => id is > 0 and <= byte.MaxValue, "must fit the byte of the messages");
        Refer(Tables.ArenaArmorSet, set => set.EquipmentId1, Tables.Armor);
        Refer(Tables.ArenaArmorSet, set => set.EquipmentId2, Tables.Armor);
        Refer(Tables.ArenaArmorSet, set => set.EquipmentId3, Tables.Armor);
    }

    void CheckAwakening()
    {
        // The second argument is a count, not a last id. The run ends at TRY_ARMOR_LEGEND only as
        // long as TRY_GEAR_NORAL is 1.
        RequireIds(Tables.Awakening, Enumerable.Range(AwakeningData.TRY_GEAR_NORAL, AwakeningData.TRY_ARMOR_LEGEND));
        foreach (var row in Tables.Awakening.Rows)
        {
            // Sums of floats such as 0.7, 0.2 and 0.1 may miss 1 by a hair, so a thousandth is
            // forgiven; a sum of 0.99 is not.
            if (MathF.Abs(row.ProbabilityFailed + row.ProbabilityAwakening + row.ProbabilityGreatAwakening - 1) > 0.001f)
                Fail(row, nameof(row.ProbabilityFailed), "the three chances must add up to 1");
        }

        RequireUnique(Tables.AwakeningAbility, ability => ability.AbilityType);
        RequirePositive(Tables.AwakeningAbility, ability => ability.AbilityValueMax, ability => ability.Probability);
        Formats(Tables.AwakeningAbility, arguments: 1, ability => ability.AbilityNameKey);
    }
}
