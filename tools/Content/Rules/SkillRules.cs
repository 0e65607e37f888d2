/*
 * Checks the chain of ids from skill sets to skills and on to their hits, and from projectiles to
 * hits, along with the effects and projectiles that some skills name in their variable values.
 * Nothing in a value's column tells whether it holds an id, so the lists at the top of the class
 * pair skill ids with value numbers, and CheckSpecialSkills walks through them. A skill whose
 * values change their meaning needs its entry there changed too.
 */
using Tolvan;

namespace Content;

/// <summary>Skill sets, skills, hits and projectiles, with the ids that hide in a skill's variable values.</summary>
sealed class SkillRules : Rules
{
    /// <summary>Which variable values of a special skill are conditions, by the skill's id.</summary>
    static readonly (int[] Skills, int[] Values)[] ConditionValues =
    [
        ([10013, 20013, 10023, 20023, 10031, 20031, 10021, 10043, 10044, 20044], [1]),
        ([10083, 20083, 10087, 20084], [2]),
        ([10071, 20071, 20074], [3]),
        ([10010, 10012, 20012, 20041], [4]),
        ([20021, 10052, 10064, 10073, 20073], [1, 2]),
        ([20052], [1, 2, 3]),
        ([10033, 20033], [1, 4]),
        ([10034, 20034], [3, 4]),
        ([20043], [1, 5]),
    ];

    /// <summary>The special skills whose first variable value is a projectile.</summary>
    static readonly int[] Launchers = [10011, 20011, 10014, 20014, 10054, 20054, 10082, 20082];

    /// <summary>The special skills that take their later hits as they stand, with how many they strike.</summary>
    static readonly (int[] Skills, int Hits)[] HitCounts = [([10042, 20042, 10074, 20074], 2), ([10061, 20061], 4)];

    protected override void Check()
    {
        CheckSets();
        CheckSkills();
        CheckSpecialSkills();

        ReferIfSet(Tables.HitReference, hit => hit.ConditionEffectIndex, Tables.ConditionEffect);
        RequireMember<HitReference, eHitEffectType>(Tables.HitReference, hit => hit.HitEffectType);
        RequireMember<HitReference, eDamageEffect>(Tables.HitReference, hit => hit.DamageEffectIndex);

        Refer(Tables.Projectile, row => row.HitReference, Tables.HitReference);
        RequireMember<Projectile, eProjectileType>(Tables.Projectile, row => row.ProjectileType);
        RequirePositive(Tables.Projectile, row => row.Speed, row => row.MaxDistance);
    }

    void CheckSets()
    {
        foreach (var set in Tables.SkillSet.Rows)
        {
            // Each int column but Id is taken for a skill slot, so a new int column in SkillSet is
            // checked without a change here; 0 or less is an empty slot.
            foreach (var (field, id) in Columns<int>(set, name => name != nameof(set.Id)).Where(slot => slot.Value > 0))
                Refer(set, field, id, Tables.Skill);

            if (set.Skill1 < 1)
                Fail(set, nameof(set.Skill1), "a set needs a first attack");

            // The pairs compare which special slots are filled, not with what: (true, true)
            // against (true, false) fails, as the second skill would vanish on awakening, while
            // different ids in the same slots pass.
            if ((set.SpecialSkillIndex1 > 0, set.SpecialSkillIndex2 > 0)
                != (set.AwakeningSpecialSkillIndex1 > 0, set.AwakeningSpecialSkillIndex2 > 0))
                Fail(set, nameof(set.AwakeningSpecialSkillIndex1), "awakening would take a special skill away or add one");
        }
    }

    void CheckSkills()
    {
        Texts(Tables.Skill, row => row.NameKey, row => row.ExplanationKey, row => row.SkillTypeKey);
        Formats(Tables.Skill, arguments: 1, row => row.ExplanationKey2);
        RequireMember<Skill, eGuideUIPointerType>(Tables.Skill, row => row.GuideUiPointerType);
        RequireMember<Skill, eGuideUIRangeType>(Tables.Skill, row => row.GuideUiRangeType);
        foreach (var skill in Tables.Skill.Rows)
        {
            // The set is made anew for each skill, so two skills may share a hit row, while one
            // skill may not use it twice.
            var taken = new HashSet<int>();
            foreach (var (field, id) in HitsOf(skill))
            {
                Refer(skill, field, id, Tables.HitReference);
                if (!taken.Add(id))
                    Fail(skill, field, "needs a row of its own, or its targets are settled only once");
            }

            if (skill.ExplanationKey2 != "")
                Resource(ResourceKind.Sprite, skill, nameof(skill.NameKey), skill.NameKey);
        }
    }

    void CheckSpecialSkills()
    {
        foreach (var (skills, values) in ConditionValues)
        {
            foreach (var skill in Named(skills))
            {
                foreach (var value in values)
                    ReferByValue(skill, value, Tables.ConditionEffect);
            }
        }

        foreach (var skill in Named(Launchers))
            ReferByValue(skill, 1, Tables.Projectile);

        foreach (var (skills, hits) in HitCounts)
        {
            // A skill listed with 4 strikes but only three filled hit columns is reported under
            // Hit4; more hits than listed pass.
            foreach (var skill in Named(skills).Where(skill => HitsOf(skill).Count() < hits))
                Fail(skill, $"Hit{hits}", $"the skill strikes {hits} times");
        }
    }

    /// <summary>
    /// A column with 0 is an empty slot; a negative number still counts as a hit and goes on to
    /// Refer.
    /// </summary>
    static IEnumerable<(string Field, int Value)> HitsOf(Skill skill) =>
        Columns<int>(skill, name => name.StartsWith("Hit")).Where(hit => hit.Value != 0);

    /// <summary>
    /// Leaves the ids without a row to RequireIds to report and drops them from the result, so
    /// callers handle only rows that exist.
    /// </summary>
    IEnumerable<Skill> Named(int[] ids)
    {
        RequireIds(Tables.Skill, ids);
        return ids.Select(Tables.Skill.GetData).OfType<Skill>();
    }

    /// <summary>
    /// The values are floats, so the id is cut to a whole number, 12.0 to 12. Single throws unless
    /// exactly one float column bears the name, so the number must be one that Skill has.
    /// </summary>
    void ReferByValue<TTarget>(Skill skill, int number, Table<TTarget> target) where TTarget : class, IRow
    {
        var (field, id) = Columns<float>(skill, name => name == $"VariableValue{number}").Single();
        Refer(skill, field, (int)id, target);
    }
}
