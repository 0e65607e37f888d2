/*
 * Compares the effects that code and clips ask for by name with the prefabs that lie in the effect
 * folders, and spawns every prefab once. Folders is the common starting point, and
 * GameResourcePool supplies the path and the names of each folder.
 */
using System.Text.RegularExpressions;

namespace Client.Tests;

/// <summary>The battle passes over a missing effect in silence, so only these tests notice one.</summary>
public sealed partial class EffectContentTests : GameTest
{
    static readonly ePrefabResourceType[] Folders =
        [.. Enum.GetValues<ePrefabResourceType>().Where(type => GameResourcePool.FolderOf(type).StartsWith("Prefabs/Effect/"))];

    [Fact]
    public void EveryMemberOfAnEffectEnumerationLiesInItsFolder()
    {
        // A lookup gives an empty sequence for a folder without an enumeration, where a dictionary
        // would throw. The folder Game_Common, for example, leads to eGame_CommonEffect.
        var enumerations = typeof(EffectSystem).Assembly.GetTypes().Where(type => type.IsEnum).ToLookup(type => type.Name);
        var named = Folders
            .SelectMany(folder => enumerations[$"e{folder}Effect"].SelectMany(Enum.GetNames).Select(name => (folder, name)))
            .ToList();

        // Assert.All passes on an empty list, so a search that finds nothing has to fail here.
        Assert.NotEmpty(named);
        Assert.All(named, effect => Assert.Contains(effect.name, GameResourcePool.NamesIn(effect.folder)));
    }

    [Fact]
    public void WhatAClipAsksForExistsAndEveryWeaponHasTheSwings()
    {
        var asked = Assets.List("clips", ".clips")
            .SelectMany(path => AskedEffect().Matches(Assets.Text(path + ".clips")!))
            .Select(match => match.Value)
            .ToHashSet();
        // The swings are gathered from all clips together, so each weapon's folder must hold every
        // one of them.
        var swings = asked.Where(name => name.StartsWith("Fx_Swing_")).ToHashSet();

        Assert.NotEmpty(swings);
        // Assert.Subset takes the larger set first and the one to be contained in it second.
        Assert.Subset(Folders.SelectMany(GameResourcePool.NamesIn).ToHashSet(), asked);
        Assert.All(
            Folders.Where(folder => $"{folder}".StartsWith("Hero_")),
            weapon => Assert.Subset(GameResourcePool.NamesIn(weapon).ToHashSet(), swings));
    }

    [Fact]
    public void EveryEffectCanBePooledAndShowsSomething() => Assert.All(
        Folders.SelectMany(folder => GameResourcePool.NamesIn(folder).Select(name => GameResourcePool.FolderOf(folder) + name)),
        path =>
        {
            // Spawned inactive, so that no effect starts to play.
            var effect = Assets.Load<Prefab>(path)!.Spawn(active: false);

            Assert.NotNull(effect.Get<EffectSystem>());
            Assert.Contains(effect.All<Particles>(), particles => particles.Recipe is not null);
        });

    /// <summary>
    /// Matches only the word after the marker: "AttackEffect Fx_Swing_A" gives "Fx_Swing_A".
    /// </summary>
    [GeneratedRegex(@"(?<=AttackEffect )\w+")]
    private static partial Regex AskedEffect();
}
