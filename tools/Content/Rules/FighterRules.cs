/*
 * Checks the table of characters, the pauses of bots and the weight classes. The three passes
 * stand alone, but the last joins two tables: it adds the heaviest body to the heaviest equipment
 * and asks whether a class still holds the sum.
 */
namespace Content;

/// <summary>Heroes, monsters, bots and weight classes.</summary>
sealed class FighterRules : Rules
{
    const int MaleHero = 1;
    const int FemaleHero = 2;
    const int SummonedMonster = 3;
    const int TrainingMonster = 999;

    public static IReadOnlyList<int> PracticeMonsters { get; } = [6, 10, 11];

    protected override void Check()
    {
        CheckCharacters();
        CheckBots();
        CheckWeights();
    }

    void CheckCharacters()
    {
        RequireIds(Tables.Character, GameConstants.MainTutorialHeroMaleId, GameConstants.MainTutorialHeroFeMaleId);
        RequireIds(Tables.Character, [SummonedMonster, TrainingMonster, .. PracticeMonsters]);
        // The pattern goes by position: the first two rows must be these heroes in this order, and
        // whatever follows is free. Sorting the table otherwise fails, even with both rows
        // present.
        if (Tables.Character.Rows is not [{ Id: MaleHero, Sex: (int)eSex.Male }, { Id: FemaleHero, Sex: (int)eSex.Female }, ..])
            Fail(Tables.Character, $"the heroes {MaleHero} (male) and {FemaleHero} (female) must come first");

        RequirePositive(Tables.Character, row => row.HitPoint, row => row.Bodysize, row => row.SpeedNormal, row => row.Visibility);
        foreach (var row in Tables.Character.Rows)
        {
            // A hero needs a behaviour for when a bot plays it, every other character a skill set
            // of its own.
            if (row.Type == (int)eCharacterType.Hero)
                Refer(row, nameof(row.AiCharacterStep), row.AiCharacterStep, Tables.AiCharacterBehavior);
            else
                Refer(row, nameof(row.SkillSetIndex), row.SkillSetIndex, Tables.SkillSet);
        }
    }

    void CheckBots()
    {
        foreach (var row in Tables.AiCharacterBehavior.Rows)
        {
            // Equal pairs fall together in the set: (1, 2), (1, 2), (3, 4) leave two and fail.
            // Pairs that share only one end, such as (1, 2) and (1, 3), count as different.
            HashSet<(float, float)> pauses =
            [
                (row.AttackDelay1Min, row.AttackDelay1Max),
                (row.AttackDelay2Min, row.AttackDelay2Max),
                (row.AttackDelay3Min, row.AttackDelay3Max),
            ];
            if (pauses.Count < 3)
                Fail(row, nameof(row.AttackDelay1Min), "the three pauses must differ");
        }
    }

    void CheckWeights()
    {
        var classes = Tables.WeightAlteration;
        Texts(classes, row => row.NameKey);
        RequirePositive(
            classes, row => row.StaminaAlteration, row => row.SpeedNormalAlteration, row => row.SpeedCombatAlteration,
            row => row.DashDistanceAlteration, row => row.DashCoolTimeAlteration, row => row.DamageAlteration);
        RequireRising(classes.Rows, nameof(WeightAlteration.WeightDivision), row => row.WeightDivision);

        // An empty table gives a body of 0 instead of an exception.
        var body = Tables.Character.Rows.Select(row => row.Weight).DefaultIfEmpty().Max();
        // One item is worn for each part, so the heaviest of each is added up: 20 and 30 in one
        // part and 5 in another make 35.
        var loadout = Tables.Equipment.Rows.GroupBy(item => item.EquipParts).Sum(part => part.Max(item => item.Weight));
        if (classes.GetData2Weight(body + loadout) is null)
            Fail(classes, $"no class holds the heaviest loadout, which weighs {body + loadout}");
    }
}
