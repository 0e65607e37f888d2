using Brimzel.Design;
using Shared;

/// <summary>Which skills each weapon and monster has.</summary>
public sealed class SkillSetData : Table<SkillSet>
{
    /// <summary>The place of the first special skill in a set that was made.</summary>
    public const int FirstSpecialSkill = 8;

    /// <param name="skillSet">Eight attacks and two special skills, empty slots null; null when there is no such set.</param>
    public void MakeSkillSet(int skillSetId, bool isAwakening, out Skill?[]? skillSet)
    {
        skillSet = null;
        if (skillSetId == 0 || GetData(skillSetId) is not { } set || !Tables.Skill.IsLoaded())
            return;

        int[] ids =
        [
            set.Skill1, set.Skill2, set.Skill3, set.Skill4, set.Skill5, set.Skill6, set.Skill7, set.Skill8,
            isAwakening ? set.AwakeningSpecialSkillIndex1 : set.SpecialSkillIndex1,
            isAwakening ? set.AwakeningSpecialSkillIndex2 : set.SpecialSkillIndex2,
        ];
        skillSet = Array.ConvertAll(ids, id => id < 1 ? null : Tables.Skill.GetData(id));
    }
}

/// <summary>The attacks and special skills of weapons and monsters.</summary>
public sealed class SkillData : Table<Skill>
{
    /// <summary>The id of hit 0 to 3 of a skill; its first hit stands in for one that it lacks.</summary>
    public int GetHitReferenceData(Skill skill, int index) => index switch
    {
        1 when skill.Hit2 != 0 => skill.Hit2,
        2 when skill.Hit3 != 0 => skill.Hit3,
        3 when skill.Hit4 != 0 => skill.Hit4,
        _ => skill.Hit1,
    };
}

/// <summary>The single hits of all attacks.</summary>
public sealed class HitReferenceData : Table<HitReference>;

/// <summary>The missiles of special skills.</summary>
public sealed class ProjectileData : Table<Projectile>;
