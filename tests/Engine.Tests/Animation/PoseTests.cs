/*
 * Plays the hero's animation graphs and checks what comes of them: strikes reach a target ahead,
 * hands and foot settle in place, and a fight allocates nothing. Hero builds a skeleton, an
 * animator and one blade for each hand. Events reached in a clip switch a blade's swept box on and
 * off, and Blade notes whether it met something solid. The tests fire a state by name, let time
 * run with Seconds, then read blades, bones or the animator's state.
 */
namespace Engine.Tests;

/// <summary>The game's own graphs and clips on its own skeleton, without a picture.</summary>
public sealed class PoseTests : GameTest
{
    /// <summary>
    /// The order matters: a category is the one-based place in this list, so category 4 arms the
    /// hero with a greatsword.
    /// </summary>
    static readonly string[] Families =
        ["sword", "hammer", "twinblade", "greatsword", "greathammer", "halberd", "staff", "longsword"];

    /// <summary>
    /// Combinations without a graph are left out silently, which is why the strike test also
    /// demands at least 38 weapons; an empty list would otherwise pass.
    /// </summary>
    static IEnumerable<(int Category, string Rarity)> Weapons =>
        from category in Enumerable.Range(1, Families.Length)
        from rarity in new[] { "Basic", "Normal", "Rare", "Epic", "Legend" }
        where Assets.Exists<StateGraph>(GraphOf(category, rarity))
        select (category, rarity);

    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void EveryStrikeOfEveryWeaponHitsWhatStandsAhead(int framesASecond)
    {
        // With a radius of .45 the target's near side is at z 1.05, so a strike has to reach that
        // far.
        var target = new Node("target") { Position = new Vector3(0, 1, 1.5f) };
        target.Add(new RoundCollider { Radius = .45f, Height = 2, Solid = true });

        var misses = new List<string>();
        foreach (var (category, rarity) in Weapons)
        {
            var (hero, blades) = Hero(category, rarity);
            foreach (var attack in hero.Graph!.States.Where(state => state.Name.StartsWith("Attack")))
            {
                // Enter only ever raises the flag, so a hit from the previous attack would count
                // for this one if it stayed.
                blades.ForEach(blade => blade.HasHit = false);
                hero.Fire(attack.Name);
                Seconds(2, 1.0 / framesASecond);
                // One blade of the two is enough, but an attack that hits and is not back in
                // CombatMoving after two seconds counts as a miss too.
                if (!blades.Exists(blade => blade.HasHit) || hero.State != "CombatMoving")
                    misses.Add($"{hero.Graph.Name} {attack.Name} ({attack.Clip.Name})");
            }

            hero.Node.DestroyNow();
        }

        Assert.True(Weapons.Count() >= 38);
        Assert.True(misses.Count == 0, string.Join('\n', misses));
    }

    [Fact]
    public void TheFeetStandOnTheGroundAndBothFistsOnATwoHandedWeapon()
    {
        var (hero, _) = Hero(4, "Rare");
        var bones = hero.Node.Get<Skeleton>()!;
        var ankle = bones.Find("footL")!.WorldPosition.Y;

        hero.Fire("ImmediatelyCombat");
        Seconds(.5);
        hero.Pose();

        var (right, left) = (bones.Find("weaponR")!, bones.Find("weaponL")!);
        // The second grip is a height along the weapon's own y axis, carried into the world by the
        // right hand's bone.
        var onHaft = right.ToWorld(Vector3.UnitY * Model.Load("greatsword")!.Second!.Value);
        Assert.Equal(ankle, bones.Find("footL")!.WorldPosition.Y, .02f);
        Assert.True(right.WorldPosition.X > 0, "Facing +z, the right hand is at +x.");
        Assert.InRange(Vector3.Distance(left.WorldPosition, onHaft), 0, .08f);
    }

    [Fact]
    public void RunningAndStrikingMakeNoGarbage()
    {
        var (hero, _) = Hero(1, "Rare");
        hero.Set("Velocity Z", 4);
        // Two fights run unmeasured, so what is allocated only on first use does not count against
        // the third.
        Fight();
        Fight();

        Assert.Equal(0, Garbage(Fight));

        void Fight()
        {
            hero.Fire("Attack1");
            Seconds(2);
        }
    }

    static string GraphOf(int category, string rarity) => $"Prefabs/Hero/Animator/Hero_Female_{category}_{rarity}";

    static (Animator Hero, List<Blade> Blades) Hero(int category, string rarity)
    {
        var skeleton = new Node("hero").Add(new Skeleton { Model = "hero-male" });
        var hero = skeleton.Node.Add(new Animator { States = GraphOf(category, rarity) });
        return (hero, [Arm("weaponR", '1'), Arm("weaponL", '2')]);

        Blade Arm(string bone, char slot)
        {
            var weapon = new Node("weapon", skeleton.Find(bone)).Add(new Renderer { Model = Families[category - 1] });
            var tip = weapon.Mesh!.Source!.Armed!.Value.To;
            // The box runs from the grip at 0 up to the tip, hence its centre at half that height.
            var volume = new BoxCollider { Center = new(0, tip / 2, 0), Size = new(.3f, tip, .3f), Sweeps = true, Enabled = false };
            weapon.Node.Add(volume);
            hero.EventReached.Add(reached =>
            {
                // The last character picks the hand: a name such as OnAttackBegin1 opens the right
                // blade, and the same without Begin closes it.
                if (reached.Name.StartsWith("OnAttack", StringComparison.Ordinal) && reached.Name[^1] == slot)
                    volume.Enabled = reached.Name.Contains("Begin");
            });
            return weapon.Node.Add<Blade>();
        }
    }

    sealed class Blade : Component, IContact
    {
        public bool HasHit { get; set; }

        public void Enter(Collider mine, Collider other) => HasHit |= other.Solid;
    }
}
