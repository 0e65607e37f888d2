/*
 * Checks the texts that are put together from the design tables: that their values are filled in,
 * that they fit their labels in the languages on offer, and that items and orbs show the right
 * numbers. The constructor loads the tables and English before each test, because descriptions
 * read both from shared instances. Places pairs a label in a layout with the texts it may show,
 * and the fitting test walks these pairs once per language. The tests on single values put their
 * own numbers into copies or new rows instead of relying on the real ones.
 */
using System.Text.RegularExpressions;
using Brimzel.Design;
using Tolvan;

namespace Client.Tests;

public sealed class DescriptionTests : GameTest
{
    public DescriptionTests()
    {
        DesignDataManager.LoadAtOnce();
        GameTextManager.Instance.SetLanguageSetting("English");
    }

    [Fact]
    public void EveryRowIsDescribedWithAllItsValuesFilledIn()
    {
        var tables = DesignDataManager.Tables;
        // Skills without a second explanation key and armor abilities of type 0 are left out, so
        // they need no text. For hints one call is made per category, and only the hint it returns
        // is checked. A value such as 12.5 passes, while 12.50001 fails.
        string[] texts =
        [
            .. tables.PlayItem.GetPracticeData().Select(item => tables.PlayItem.GetDescription(item)),
            .. tables.ConditionEffect.Rows.Select(effect => tables.ConditionEffect.GetDesciption(effect)),
            .. tables.Skill.Rows.Where(skill => skill.ExplanationKey2 != "")
                .Select(skill => tables.Skill.GetSpecialSkillDesc(skill)),
            .. tables.Skin.Rows.Select(skin => tables.Skin.GetPassiveAbilityText(skin)),
            .. tables.Armor.Rows.Where(armor => armor.Ability1Type != 0)
                .Select(armor => tables.Armor.GetArmorPassiveAbliltyText(armor, ArmorData.ePassiveAbility.Type1)),
            .. tables.Armor.Rows.Where(armor => armor.Ability2Type != 0)
                .Select(armor => tables.Armor.GetArmorPassiveAbliltyText(armor, ArmorData.ePassiveAbility.Type2)),
            .. tables.CreditShopData.Rows
                .Select(row => tables.CreditShopData.GetName(row) + tables.CreditShopData.GetDescription(row)),
            .. tables.TeamCreditShop.Rows
                .Select(row => tables.TeamCreditShop.GetName(row) + tables.TeamCreditShop.GetDescription(row)),
            .. Enum.GetValues<ePlayHintCategory>().Select(category => tables.PlayHint.GetRandomHint(category)),
        ];

        // Empty, unknown, a placeholder left over, or a float printed with its rounding error.
        Assert.All(texts, text => Assert.DoesNotMatch(@"^$|Unknown:|\{|\.\d{3}", text));
    }

    [Fact]
    public void EveryDescriptionFitsItsPlaceInAllLanguages()
    {
        var misfits = new List<string>();
        foreach (var language in Option.TextLanguages)
        {
            // The language must be set before Places is called, because the item texts are built
            // right there and the others while the loop reads them.
            GameTextManager.Instance.SetLanguageSetting(language.ToString());
            Fonts.Language = Utils.FontLanguageOf(language);
            foreach (var (layout, name, texts) in Places())
            {
                var root = Assets.Load<Prefab>($"Prefabs/UI/{layout}")!.Spawn(active: false);
                // The prefab is spawned inactive, so hidden labels have to be searched too. The
                // slash before the name makes the last part match as a whole, and a name such as
                // QuestElement/title tells apart labels that share their own name but not their
                // parent.
                var label = root.All<Label>(hidden: true).First(label => label.Node.ToString().EndsWith($"/{name}"));
                foreach (var text in texts.Distinct())
                {
                    label.Text = text;
                    // Faults marked as IsByGrowth are let pass. The rest are gathered instead of
                    // asserted at once, so that one run names the misfits of all languages.
                    misfits.AddRange(LabelFit.Inspect([label]).Where(fault => !fault.IsByGrowth).Select(fault => $"{language}, {fault}"));
                }

                root.DestroyNow();
            }
        }

        Assert.True(misfits.Count == 0, string.Join('\n', misfits));
    }

    /// <summary>
    /// The item refers to conditions 1 and 2. Confuse lists the durations 3 and 2, Mark the same
    /// two the other way round. For TeamRangeSpeedAttackUp the 2 is the first condition's duration,
    /// 50 comes from its factor 1.5 and 25 from the second one's 0.25. Obstacle begins with the
    /// item's own duration, 7.
    /// </summary>
    [Theory]
    [InlineData(ePlayItemType.Confuse, 2, "3 2")]
    [InlineData(ePlayItemType.Mark, 1, "2 3")]
    [InlineData(ePlayItemType.TeamRangeSpeedAttackUp, 1, "2 50 25")]
    [InlineData(ePlayItemType.TeamRangeDefenseUp, 1, "-50 2")]
    [InlineData(ePlayItemType.Obstacle, 3, "7 25 3")]
    public void AnItemTakesItsValuesFromItsConditionsInTheOrderOfItsType(ePlayItemType type, int level, string values)
    {
        // The real conditions are cleared first, so that ids 1 and 2 can mean only the two rows
        // given here.
        ConditionEffectData.Instance.Clear();
        ConditionEffectData.Instance.SetData(Codec.Encode(new ConditionEffect[]
        {
            new() { Id = 1, DurationTime = 2, Variable1 = 1.5f },
            new() { Id = 2, DurationTime = 3, Variable1 = 0.25f },
        }));
        // A copy is changed, because the row that GetLevelData returns belongs to the shared
        // table.
        var item = Codec.Copy(PlayItemData.Instance.GetLevelData(type, level)!);
        (item.DurationTime, item.Variable1, item.Variable2) = (7, 1, 2.9f);

        var numbers = Regex.Matches(PlayItemData.Instance.GetDescription(item), @"-?\d+");

        Assert.Equal(values, string.Join(' ', numbers));
    }

    [Fact]
    public void AnItemWhoseConditionIsMissingHasNoTextButALogLine()
    {
        var mine = Codec.Copy(PlayItemData.Instance.GetLevelData(ePlayItemType.Snare, 1)!);
        mine.Variable2 = 77;

        Assert.Equal("", PlayItemData.Instance.GetDescription(mine));
        // Exactly one warning is expected, and it has to name the id that was looked up, so that
        // the faulty row can be found.
        Assert.Contains("77", Assert.Single(TakeLog(LogLevel.Warning)));
    }

    /// <summary>
    /// 30 percent of 1000 is 300, and the weapon's 20 percent on top makes 360. 411.53 gives
    /// 123.459, told as 123. The Hp type tells its 30 as it stands, even with the weapon's ability.
    /// </summary>
    [Theory]
    [InlineData(eOrbType.PerHp, 1000, eAbilityType.None, "HP +300")]
    [InlineData(eOrbType.PerHp, 1000, eAbilityType.HealAddPlus, "HP +360")]
    [InlineData(eOrbType.PerHp, 411.53f, eAbilityType.None, "HP +123")]
    [InlineData(eOrbType.Hp, 1000, eAbilityType.HealAddPlus, "HP +30")]
    public void AnOrbThatHealsAPercentageTellsTheHitPoints(eOrbType type, float hitPointMax, eAbilityType ability, string notice)
    {
        var orb = new Brimzel.Design.Orb { OrbType = (int)type, Variable = 30, CharacterNoticeKey = "orb_notice_Hp" };
        var weapon = new Gear { Ability1Type = (int)ability, Ability1Value1 = 20 };

        Assert.Equal(notice, OrbData.Instance.GetDescription(orb, hitPointMax, weapon));
    }

    /// <summary>The labels that show the texts of items, skills and quests, with all that they may have to show.</summary>
    static (string Layout, string Label, IEnumerable<string> Texts)[] Places()
    {
        var tables = DesignDataManager.Tables;
        // Two of the places show the items, so their texts are built once and kept in a list.
        var items = tables.PlayItem.GetPracticeData().Select(item => tables.PlayItem.GetDescription(item)).ToList();
        // Where a text takes an argument, it gets one from its row or a fixed value. Quest titles
        // without a weapon get VIII, season quests 20,000 and the legend abilities 12.5, so the
        // label is measured with a number in it and not with a bare placeholder.
        return
        [
            ("Battle/Hud/Info/InfoScreenUI", "playItemDescriptionLabel", items),
            ("Battle/Menu/Guide/GuideFrame", "descLabel",
                [.. items, .. tables.ConditionEffect.Rows.Select(effect => tables.ConditionEffect.GetDesciption(effect))]),
            ("Battle/Menu/Guide/GuideTextElement", "descLabel",
                tables.SupplySkill.Rows.Select(supply => GameTextManager.GetText(supply.ExplanationKey))),
            ("Lobby/Equipment/Info/AttackInfoPopup", "specialSkillDescription",
                tables.Skill.Rows.Where(skill => skill.ExplanationKey2 != "").Select(skill => tables.Skill.GetSpecialSkillDesc(skill))),
            ("Lobby/Equipment/Info/GearInfoController", "equipmentDescription", Texts("equipment_desc_")),
            ("Lobby/Equipment/Upgrade/EquipmentUpgradePopup", "textLabel", Texts("equipment_desc_")),
            ("Lobby/Equipment/Info/GearDetail", "additionalEffect_desc", Texts("legend_ability_", 12.5f, 12.5f)),
            ("Lobby/Events/Quests/QuestWindowController", "QuestElement/title",
                tables.Quest.Rows.Select(step => About(step, step.NameKey, "VIII"))),
            ("Lobby/Events/Quests/QuestWindowController", "QuestElement/descriptionLabel",
                tables.Quest.Rows.Select(step => About(step, step.ExplanationKey, step.QuestGoal))),
            ("Lobby/Events/Season/SeasonQuestWindow", "questTitle",
                tables.SeasonQuest.Rows.Select(quest => GameTextManager.GetText(quest.NameKey))),
            ("Lobby/Events/Season/SeasonQuestWindow", "desc",
                tables.SeasonQuest.Rows.Select(quest => GameTextManager.GetText(quest.ExplanationKey, 20_000))),
            ("Lobby/Events/Challenges/ChallengeDailyElement", "title",
                tables.ChallengeDaily.Rows.Select(challenge => GameTextManager.GetText(challenge.ExplanationKey, challenge.CheckCount))),
        ];
    }

    /// <summary>A quest's text takes its weapon's name, or else its number.</summary>
    static string About(Quest step, string key, object number) => GameTextManager.GetText(
        key, EquipmentData.Instance.GetData(step.ConditionValue1) is { } weapon ? GameTextManager.GetText(weapon.NameKey) : number);

    /// <summary>
    /// The keys are found by their prefix among the names of GameTextTag, so a tag added to the
    /// family is measured without a change here.
    /// </summary>
    static IEnumerable<string> Texts(string family, params object?[] arguments) =>
        Enum.GetNames<GameTextTag>().Where(key => key.StartsWith(family)).Select(key => GameTextManager.GetText(key, arguments));
}
