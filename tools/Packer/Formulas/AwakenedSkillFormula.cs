using Tolvan;

namespace Content;

/// <summary>Makes the awakened special skills: the plain ones with harder hits, changed further by a sheet.</summary>
sealed class AwakenedSkillFormula : Formula
{
    /// <summary>An awakened skill's id above the plain one's, and so its projectile's, which has its skill's id.</summary>
    public const int IdOffset = 10000;

    // The text "skill_awakened_harder" tells the player this figure.
    const float Harder = 1.15f;

    public override FormulaStage Stage => FormulaStage.Derived;

    protected override void Generate()
    {
        var changes = Sheet<Skill>("tables/sheets/awakened-skills.json").ToDictionary(change => change.Id);
        foreach (var set in Rows<SkillSet>().Where(set => set.AwakeningSpecialSkillIndex1 != set.SpecialSkillIndex1))
        {
            // What is missing here is for the checker to report, with its row.
            if (Rows<Skill>().FirstOrDefault(skill => skill.Id == set.SpecialSkillIndex1) is not { } plain)
                continue;

            var skill = Add(Awaken(plain, set.AwakeningSpecialSkillIndex1));
            if (changes.TryGetValue(skill.Id, out var change))
                Overlay(skill, change);
        }
    }

    static void Overlay(Skill skill, Skill change)
    {
        var blank = new Skill();
        foreach (var field in typeof(Skill).GetProperties().Where(field => !Equals(field.GetValue(change), field.GetValue(blank))))
            field.SetValue(skill, field.GetValue(change));
    }

    Skill Awaken(Skill plain, int id)
    {
        var skill = Codec.Copy(plain);
        skill.Id = id;
        skill.ExplanationKey2 = "skill_awakened_harder";
        skill.Hit1 = Harden(plain.Hit1, id);
        skill.Hit2 = Harden(plain.Hit2, id);
        skill.Hit3 = Harden(plain.Hit3, id);
        skill.Hit4 = Harden(plain.Hit4, id);

        if (Rows<Projectile>().FirstOrDefault(projectile => projectile.Id == plain.Id) is { } missile)
            skill.VariableValue1 = Add(Awaken(missile, id)).Id;

        return skill;
    }

    Projectile Awaken(Projectile plain, int id)
    {
        var projectile = Codec.Copy(plain);
        projectile.Id = id;
        projectile.HitReference = Harden(plain.HitReference, id);
        projectile.ProjectileType = (int)((eProjectileType)plain.ProjectileType switch
        {
            eProjectileType.SwordNormalSpeicalSkill => eProjectileType.SwordNormalSpeicalSkill_Awakening,
            eProjectileType.LongSwordRareSpeicalSkill => eProjectileType.LongSwordRareSpeicalSkill_Awakening,
            var same => same,
        });
        return projectile;
    }

    /// <summary>The id of the awakened form of a hit, made on first use; 0 for no hit.</summary>
    int Harden(int plainId, int skillId)
    {
        var hits = Rows<HitReference>();
        if (hits.FirstOrDefault(hit => hit.Id == plainId) is not { } plain)
            return 0;

        var id = 10 * skillId + plainId % 10;
        if (hits.All(hit => hit.Id != id))
        {
            var hit = Add(Codec.Copy(plain));
            hit.Id = id;
            hit.DamageVariable *= Harder;
        }

        return id;
    }
}
