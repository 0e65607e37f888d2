/*
 * Stages a lone hero with an awakened weapon and checks that the weapon's own animator follows his
 * attack, and that its lights and meshes follow his cloak on and off.
 */
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class WeaponLookTests : GameTest
{
    const int LegendGiantHammer = 10550;

    [Fact]
    public void ALegendPlaysAlongWithItsHeroAndNothingOfItBetraysACloak()
    {
        var record = Fighter(1, weapon: LegendGiantHammer);
        record.EquipInfos![0].Awakening = (byte)eEquipmentAwakening.Great;
        var hero = new StagedBattle().Start(record).Me;
        var weapon = hero.Node.Down<HeroGearAnimState>()!;
        var lights = weapon.Node.All<Particles>(hidden: false);
        var meshes = weapon.Node.All<Renderer>(hidden: false).FindAll(renderer => renderer.Mesh is not null);
        // Fixes the counts first, because Assert.All passes on an empty list. Both lists are
        // gathered before cloaking, so they still hold the lights once those are hidden.
        Assert.Equal((2, 2), (lights.Count, meshes.Count));

        hero.FireAttack();
        Seconds(0.1);
        Assert.Equal("Attack1", weapon.animator!.State);

        hero.Cloaking(true);
        Seconds(0.5);
        Assert.All(lights, light => Assert.False(light.IsShown));
        Assert.All(meshes, mesh => Assert.Equal(1, mesh.GetFloat(ShaderPropertyToID.Instance.Cloaking)));

        hero.Cloaking(false);
        Seconds(0.5);
        Assert.All(lights, light => Assert.True(light.IsShown));
    }
}
