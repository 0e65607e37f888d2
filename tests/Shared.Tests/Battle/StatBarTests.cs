/*
 * Checks the bar lengths in the factor table against the full design tables, from both sides: a
 * bar must hold the best value found for a hero, yet not be far longer than it. Each row of Bars
 * pairs a length with a reader for one stat, and the test hands that reader to BestOf. BestOf
 * climbs greedily: it tries choices for one place at a time, measures each loadout through one
 * reused HeroBuild and keeps only improvements, so the order of the places can affect the result.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared.Tests;

/// <summary>
/// The full length of a stat's bar also cuts the number beside it, so it must hold the best that a hero can put on for that stat.
/// </summary>
public sealed class StatBarTests
{
    const int HeroId = 1;

    /// <summary>
    /// Must stay above Factors, since static fields are initialised in the order they are written
    /// and Factors reads this one.
    /// </summary>
    static readonly DesignTables Tables = RealTables.Full;

    static readonly FactorREF Factors = Tables.Factors;

    public static TheoryData<string, float, Func<HeroStats, float>> Bars => new()
    {
        { "damage", Factors.CharacterDamageMax, stats => stats.Damage },
        { "hit points", Factors.CharacterHitpointMax, stats => stats.HitPointMax },
        { "stamina", Factors.CharacterStaminaMax, stats => stats.StaminaMax },
        { "stability", Factors.CharacterStabilityMax, stats => stats.Stability },
        { "visibility", Factors.CharacterVisivilityMax, stats => stats.Visibility },
        { "toughness", Factors.CharacterToughnessMax, stats => stats.Toughness },
        { "guard", Factors.CharacterGuardrangeMax, stats => stats.GuardRange },
        { "critical resistance", Factors.CharacterCriticalresistMax, stats => stats.CriticaltResist },
        { "posture", Factors.CharacterFastposturerecoveryMax, stats => stats.FastPostureRecovery },
        { "damage effects", Factors.CharacterDamageeffectresistMax, stats => stats.DamageEffectResist },
        { "parried", Factors.CharacterDamageeffectrecoveryMax, stats => stats.BeParriedRecorvery },
        { "conditions", Factors.CharacterConditionrecoveryMax, stats => stats.ConditionRecorvery },

        // The rules of battle cut these two themselves.
        { "critical chance", Factors.CharacterCriticalchanceMax, stats => Math.Min(stats.CriticalChance, Factors.CriticalChanceMax) },
        {
            "critical damage", Factors.CharacterCriticaldamageMax,
            stats => Math.Min(stats.CriticalDamageRate, Factors.CriticalDamagerateMax)
        },
    };

    /// <summary>
    /// Delegates cannot be serialised for test discovery, so the rows are enumerated only when the
    /// test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Bars), DisableDiscoveryEnumeration = true)]
    public void TheBestDressedHeroFitsHisBars(string name, float length, Func<HeroStats, float> stat)
    {
        var best = BestOf(stat);
        Assert.True(best <= length, $"{name}: a hero can reach {best}, and the bar ends at {length}.");
        // Catches a bar that is far too long: with a length of 1000, a best of 100 fails and 101
        // passes. A best of 0 is let through, because no positive length could suit it.
        Assert.True(best > length / 10 || best == 0, $"{name}: a hero reaches at most {best}, and the bar ends at {length}.");
    }

    /// <summary>Dresses a hero for one stat, a place after the other, in finished items with the most helpful abilities.</summary>
    static float BestOf(Func<HeroStats, float> stat)
    {
        var build = new HeroBuild(Tables);
        var best = new Loadout(HeroId);
        // The bare hero sets the mark, so a stat that no item raises still returns the hero's own
        // value.
        var reached = Reach(best);

        Choose(Tables.Gear.Rows.SelectMany(gear => Finished(gear.Id)), item => best with { Weapon = item });
        Choose(Tables.GearCostume.Rows, costume => best with { Costume = costume });
        Choose(Tables.Drone.Rows, drone => best with { DroneId = drone.Id });

        // Twice, since a set counts only when it is whole.
        for (var round = 0; round < 2; round++)
        {
            ChooseArmor(eEquipParts.Head, () => best.Head, piece => best with { Head = piece });
            ChooseArmor(eEquipParts.Body, () => best.Body, piece => best with { Body = piece });
            ChooseArmor(eEquipParts.Cape, () => best.Cape, piece => best with { Cape = piece });
        }

        return reached;

        float Reach(Loadout loadout)
        {
            build.Wear(loadout);
            build.Update();
            return stat(build.Current);
        }

        void Choose<T>(IEnumerable<T> choices, Func<T, Loadout> put)
        {
            // ToList builds all the candidates from the best loadout as it stood at the start;
            // otherwise a win midway would change what the closures read for the rest.
            foreach (var loadout in choices.Select(put).ToList())
            {
                var value = Reach(loadout);
                // Only a strict gain counts, so a place stays empty when nothing in it helps, and
                // the earlier of two equals is kept.
                if (value > reached)
                    (best, reached) = (loadout, value);
            }
        }

        void ChooseArmor(eEquipParts part, Func<WornItem?> worn, Func<WornItem, Loadout> put)
        {
            var pieces = Tables.Equipment.Rows.Where(item => item.EquipParts == (int)part).SelectMany(item => Finished(item.Id));
            // A new piece takes over the soul and skin worn here, so that the second round
            // compares pieces on equal terms.
            Choose(pieces.Select(piece => piece with { SoulId = worn()?.SoulId ?? 0, Skin = worn()?.Skin }), put);
            if (worn() is not { } piece)
                return;

            // A soul worn in any of the three places is not offered again.
            var taken = new[] { best.Head?.SoulId, best.Body?.SoulId, best.Cape?.SoulId };
            Choose(Tables.ArmorSouls.Rows.Where(soul => !taken.Contains(soul.Id)), soul => put(piece with { SoulId = soul.Id }));
            // Read again, because the soul just chosen sits in the new loadout; skins put on the
            // old piece would drop it.
            piece = worn()!;
            Choose(Tables.Skin.Rows.Where(skin => skin.EquipParts == (int)part), skin => put(piece with { Skin = skin }));
        }
    }

    /// <summary>
    /// Yields one fully trained item for each ability row, with that ability at its top value in
    /// both slots, so BestOf weighs items and abilities together.
    /// </summary>
    static IEnumerable<WornItem> Finished(int id) => Tables.AwakeningAbility.Rows.Select(row =>
    {
        var ability = ((byte)row.AbilityType, row.AbilityValueMax);
        return new WornItem(id, Tables.Equipment.GetData(id)!.TrainingMaxLevel, eEquipmentAwakening.Great)
        {
            Awakening1 = ability,
            Awakening2 = ability,
        };
    });
}
