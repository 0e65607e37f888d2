/*
 * Builds the explanation texts of condition effects and play items from a row's text key and the
 * numbers in that row. Each kind of row has its own ArgumentsOf, which picks, scales and orders
 * the values: by condition id for effects, by type and level for items. Some variables of an item
 * hold the id of a condition, and its time or strength is then looked up in the condition table of
 * the same set.
 */
using Brimzel.Design;
using static ConditionEffectData;
using static GameTextManager;
using PlayItemRow = Brimzel.Design.PlayItem;

namespace Client;

/// <summary>The texts that describe conditions and play items.</summary>
public static class ConditionLookups
{
    const int PlainLevel = 1;

    extension(ConditionEffectData _)
    {
        public string GetDesciption(ConditionEffect? conditionEffectData) =>
            conditionEffectData is null ? "" : GetText(conditionEffectData.ExplanationKey, ArgumentsOf(conditionEffectData));
    }

    extension(PlayItemData items)
    {
        public string GetDescription(ePlayItemType type, bool isSpecial) =>
            items.GetDescription(items.GetLevelData(type, isSpecial ? GameConfig.MaxPlayItemLevel : PlainLevel));

        /// <summary>Empty for the dash, and for an item that names a condition which does not exist.</summary>
        public string GetDescription(PlayItemRow? playItemData)
        {
            if (playItemData is null)
                return "";

            // Effect clears this while ArgumentsOf runs, so it must be read only afterwards. A
            // single missing condition empties the whole text.
            var isWhole = true;
            var arguments = ArgumentsOf(playItemData, Effect);
            return isWhole && arguments is not null ? GetText(playItemData.ExplanationKey, arguments) : "";

            ConditionEffect Effect(float id)
            {
                if (items.Tables.ConditionEffect.GetData((int)id) is { } effect)
                    return effect;

                Log.Warning($"Play item {playItemData.Id} cannot be described: there is no condition effect {(int)id}.");
                isWhole = false;
                // A blank row lets the remaining arguments be worked out without a null check; the
                // result is then discarded.
                return new ConditionEffect();
            }
        }
    }

    static object[] ArgumentsOf(ConditionEffect effect)
    {
        // An effect without a positive time is described by its count instead.
        var duration = effect.DurationTime > 0 ? effect.DurationTime : effect.DurationCount;
        // Factors become percentages. For frostbite and exhaustion the loss is shown, so 0.75
        // gives (1 - 0.75) * 100 = 25; the general case would show 75.
        return effect.Id switch
        {
            GameConfig.BurnConditionID => [effect.Variable2],
            GameConfig.FrostBiteConditionID or GameConfig.ExhaustionConditionID => [(1 - effect.Variable1) * 100],
            GameConfig.BleedingConditionID => [effect.Variable1 + 1],
            GameConfig.ElectricShockCondtionID => [],
            CONDITIONEFFECTID_FEVER_BIKE => [effect.DurationTime],
            CONDITIONEFFECTID_SWIFT_LV3 or CONDITIONEFFECTID_CRITICAL_LV3 or CONDITIONEFFECTID_FEVER_MASIN =>
                [effect.Variable1 * 100, duration, effect.Variable2 * 100],
            _ => [effect.Variable1 * 100, duration, effect.Variable2],
        };
    }

    /// <summary>Null for the types that have no description.</summary>
    static object[]? ArgumentsOf(PlayItemRow item, Func<float, ConditionEffect> effect)
    {
        var (first, second, third, fourth) = (item.Variable1, item.Variable2, item.Variable3, item.Variable4);
        var isPlain = item.ItemLevel == PlainLevel;
        // The order matters: the level 1 cases come first, and a later case of the same type takes
        // the other levels. Heal with a first variable of 0.25 gives just 25 at level 1; above it,
        // the condition named by the third variable adds its percentage and seconds.
        return (ePlayItemType)item.ItemType switch
        {
            ePlayItemType.Cure or ePlayItemType.Blink when isPlain => [],
            ePlayItemType.Obstacle when isPlain => [item.DurationTime, fourth],
            ePlayItemType.Heal when isPlain => [first * 100],
            ePlayItemType.Confuse when isPlain => [Seconds(second)],

            ePlayItemType.Cure or ePlayItemType.TeamConfuse => [Seconds(second)],
            ePlayItemType.Obstacle => [item.DurationTime, Percent(second), Seconds(second)],
            ePlayItemType.Snare => [item.DurationTime, Seconds(second)],
            ePlayItemType.Cloudkill => [item.DurationTime, first, Seconds(second)],
            ePlayItemType.Heal => [first * 100, Percent(third), Seconds(third)],
            ePlayItemType.Mark => [Seconds(first), Seconds(second)],
            ePlayItemType.Blink => [first],
            ePlayItemType.Confuse => [Seconds(second), Seconds(first)],
            ePlayItemType.Blackhole => [(1 - first) * 100],
            ePlayItemType.Silence or ePlayItemType.TeamRangeSilence => [Seconds(first)],
            ePlayItemType.TeamRangeSlow => [item.DurationTime, 100 - Percent(first)],
            ePlayItemType.TeamRangeSpeedAttackUp => [Seconds(first), Percent(first) - 100, Percent(second)],
            ePlayItemType.TeamRangeDefenseUp => [100 - Percent(first), Seconds(first)],
            ePlayItemType.TeamRangeHeal => [first * 100],
            ePlayItemType.TeamTeamObstacle => [item.DurationTime, third, fourth],
            ePlayItemType.TeamRangeCure or ePlayItemType.TeamBlink => [],
            _ => null,
        };

        float Seconds(float id) => effect(id).DurationTime;

        // Gives the factor itself, which the cases above turn into a change where they need one:
        // 0.75 gives 75 and reads as 100 - 75 = 25 less, 1.25 gives 125 and reads as 125 - 100 =
        // 25 more.
        float Percent(float id) => effect(id).Variable1 * 100;
    }
}
