/*
 * Rebuilds names that the client composes at run time, by filling format strings with enum
 * members, table columns and short lists. Check runs the sprites first, then sounds and clips, and
 * all of them go through Expect, which crosses every value with every form and hands each result
 * to the inherited Resource. Enums and tables are read afresh, so a new member or row inside a
 * range is covered by itself. The forms and the literal lists must follow the client's code by
 * hand.
 */
extern alias game;

namespace Content;

/// <summary>The sprites, clips and sounds whose names the code puts together, or picks from a list.</summary>
sealed class ComposedNameRules : Rules
{
    const int SkillNotches = 4;

    static readonly string[] Moods = ["Happy", "Surprise", "Sad", "Angry"];

    static readonly IEnumerable<eWeaponCategory> Families = Between(eWeaponCategory.Sword, eWeaponCategory.LongSword);

    protected override void Check()
    {
        CheckSprites();
        // GetNames sorts by value, so Skip(1) leaves out the first member, and the first member
        // must remain one that has no sound.
        Expect(ResourceKind.Sound, Enum.GetNames<game::eSound>().Skip(1), "{0}");
        // The D format writes a category's number, not its name.
        Expect(ResourceKind.Clip, Families, "VictoryCam_F_{0:D}", "VictoryCam_M_{0:D}");
        Expect(ResourceKind.Clip, Moods, "Emoticon{0}");
        Expect(ResourceKind.Clip, ["ChallengerWinCam", "ThirdCam", "DefeatCam"], "{0}");
    }

    /// <summary>
    /// Both ends are included and members compare by value, so a member inserted between them joins
    /// the range, and moving an end changes what is demanded.
    /// </summary>
    static IEnumerable<T> Between<T>(T first, T last) where T : struct, Enum =>
        Enum.GetValues<T>().Where(member => member.CompareTo(first) >= 0 && member.CompareTo(last) <= 0);

    void CheckSprites()
    {
        const ResourceKind Sprite = ResourceKind.Sprite;
        var rarities = Between(eEquipmentRarity.Basic, eEquipmentRarity.Legend);
        var armour = Tables.Equipment.Rows.Where(item => !EquipmentData.IsWeapon(item));
        Expect(Sprite, rarities, "CardFrame_{0}", "CardFrame_{0}_02", "Icon_Card_{0}");
        Expect(Sprite, rarities, "Shop_Item_Tag_{0}", "Userslot_Grade_BG_{0}");
        Expect(Sprite, Families, "Icon_{0}", "Icon_{0}_02");
        Expect(Sprite, armour.Select(item => item.EquipmentCategory), "armorBrand_icon_{0}");

        // D2 pads to two digits, so type 3 asks for "drone_Frame_03".
        Expect(Sprite, Tables.Drone.Rows.Select(drone => drone.DroneType), "drone_Frame_{0:D2}");
        Expect(Sprite, Tables.PlayItem.Rows.Select(item => item.ItemType), "PlayItem_{0:D2}");
        Expect(Sprite, Between(eSkillConditionEffectIcon.Burn, eSkillConditionEffectIcon.Exhaustion), "AttackInfo_Icon_{0}");
        Expect(Sprite, Between(eSkillDamageEffectIcon.KnockBack, eSkillDamageEffectIcon.Taken), "AttackInfo_Icon_{0}");
        Expect(Sprite, Enumerable.Range(1, SkillNotches), "Btn_item_SpecialSkillEdge_{0}", "Btn_item_SpecialSkillEdge_{0}_2");

        Expect(Sprite, game::GameConfig.countryCodes_NamesMapping.Keys.Select(code => code.ToLowerInvariant()), "flag_{0}");
        Expect(Sprite, ["WIFI", "LTE"], "{0}_001", "{0}_002", "{0}_003");
        Expect(Sprite, ["Normal", "Active"], "RewardBox_{0}", "RewardBox_{0}_02", "RewardBox_{0}_PG");
        // The row's name becomes part of the form, and only the mood is filled in.
        foreach (var set in Tables.Emoticon.Rows)
            Expect(Sprite, Moods, set.ResourceName + "_{0}");
    }

    void Expect<T>(ResourceKind kind, IEnumerable<T> values, params string[] forms)
    {
        foreach (var value in values)
        {
            foreach (var form in forms)
                Resource(kind, string.Format(form, value), $"src/Client: {form} of {typeof(T).Name}");
        }
    }
}
