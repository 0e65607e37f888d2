/*
 * Plays what each weapon can do, alone and cut short by each reaction, and then lets two heroes
 * fight a seeded duel to the end. Play is the common path of the first test: it resets the hero,
 * runs the action, makes sure that something began and leaves the verdict to AssertComesToRest.
 * Duel calls Act for both heroes in turn and returns figures that can be compared between runs.
 * Both tests restart the engine before a new battle, so that runs do not build on each other.
 */
namespace Client.Tests;

/// <summary>Hero, graph, rules and scene together: whatever a weapon does, and whatever is done to it, comes to an end.</summary>
public sealed class WeaponRoundTests : SparringTest
{
    static readonly eBehaviourState[] Reactions =
    [
        eBehaviourState.BeHit, eBehaviourState.Impact, eBehaviourState.KnockBack, eBehaviourState.KnockDown, eBehaviourState.Blow,
        eBehaviourState.BeParried, eBehaviourState.GuardBreak, eBehaviourState.HalberdNormalSkillTarget,
        eBehaviourState.HalberdRareSkillTarget,
    ];

    /// <summary>Seconds into an action: its first frame, its wind-up, its middle and its end.</summary>
    static readonly double[] Moments = [0, 0.1, 0.45, 0.9];

    [Fact]
    public void EveryWeaponComesToRestAfterAllItDoesUndisturbedOrInterrupted()
    {
        StagedBattle.Boot();
        var weapons = GearData.Instance.Rows.Select(gear => gear.Id)
            .Where(id => EquipmentData.Instance.GetData(id) is not null).ToList();
        // A short or empty list would let the loops below pass with little or nothing played.
        Assert.True(weapons.Count >= 38);

        foreach (var weapon in weapons)
        {
            RestartEngine();
            Start(weapon, foeAhead: -12);
            foreach (var (name, action) in Actions())
            {
                Play(action, $"{weapon} {name}");
                foreach (var (i, reaction) in Reactions.Index())
                {
                    // Spreads the moments over weapons and reactions instead of trying every
                    // pairing: for 10110 the first reaction gives (0 + 1011) % 4 = 3, so 0.9 s,
                    // and the second wraps round to 0 s.
                    var moment = Moments[(i + weapon / 10) % Moments.Length];
                    Play(() => Interrupt(action, moment, reaction), $"{weapon} {name}, {reaction} after {moment} s");
                }
            }
        }
    }

    [Fact]
    public void ADuelIsFoughtToItsEndTheSameWayForTheSameSeed()
    {
        var first = Duel(seed: 7);

        Assert.Equal(first, Duel(seed: 7));
        // A different outcome for another seed shows that chance really steers the duel; otherwise
        // the equality above would prove little.
        Assert.NotEqual(first, Duel(seed: 8));
    }

    (string Name, Action Action)[] Actions() =>
    [
        ("blow", () => Me.FireAttackDirection(0)),
        ("chain", Chain),
        ("guard", Me.FireGuardOn),
        ("dash", Me.FireDash),
        ("skill", () => UseSkill(Me, ahead: 4)),
        ("skill after a blow", SkillAfterBlow),
    ];

    void Chain()
    {
        for (var blow = 0; blow < Me.HeroInfo.AttackComboMax; blow++)
        {
            // Waits before each blow and not after it, so the last one is still under way when
            // Play looks for a sign of action.
            Until(() => Me.IsCanAction);
            Me.FireAttackDirection(0);
        }
    }

    void SkillAfterBlow()
    {
        Me.FireAttackDirection(0);
        Until(() => Me.IsCanAction);
        UseSkill(Me, ahead: 4);
    }

    void Interrupt(Action action, double moment, eBehaviourState reaction)
    {
        action();
        Seconds(moment);
        Me.SetBehaviourState(reaction, isClient: true, time: 0.3f, time2: 0.2f, distance: 1);
    }

    void Play(Action action, string name)
    {
        Place(Me, 0, 0);
        Me.BuffMgr.Clear();
        Me.PlayItemMgr.Clear();
        Me.SyncInfo.Stamina = Me.Stat.StaminaMax;

        action();
        // Place has just set the hero at the origin, so either a new state or any shift counts as
        // a start.
        Assert.True(Me.behaviourState != eBehaviourState.Idle || Me.Node.WorldPosition != Vector3.Zero, $"{name}: did nothing");
        Seconds(0.2);
        // Called after every action, though it matters for the guard, which nothing else here lets
        // go.
        Me.FireGuardOff();
        AssertComesToRest(Me, name);
    }

    /// <summary>Two heroes who strike, guard, dash and use their skills by lot, until one has no hit points left.</summary>
    (int Frames, float Mine, float Theirs) Duel(int seed)
    {
        RestartEngine();
        Start(weapon: 10610, foeAhead: 3, foeWeapon: 10430);
        // Seeding after Start keeps any numbers drawn during the set-up from shifting the duel.
        Rand.Seed(seed);

        var frames = 0;
        for (; Me.HitPoint > 0 && Foe.HitPoint > 0; frames += 6)
        {
            // Gives up after 300 seconds of battle, so that a stalemate fails instead of looping
            // on.
            Assert.True(frames < 300 / FrameTime, $"Nobody has fallen: {Me.HitPoint} against {Foe.HitPoint}.");
            Act(Me, Foe);
            Act(Foe, Me);
            Frames(6);
        }

        return (frames, Me.HitPoint, Foe.HitPoint);
    }

    static void Act(BattleHero hero, BattleHero foe)
    {
        hero.FireGuardOff();
        if (!hero.IsCanAction)
            return;

        hero.MoveController.LookRotation(foe.Node);
        var distance = Vector3.Distance(hero.Node.WorldPosition, foe.Node.WorldPosition);
        // The order sets the priorities: skill, then closing in from beyond 4, then chance. With
        // even draws from 0 to 1, a hero within reach guards in 20% of turns, strikes in 0.8 × 0.7
        // = 56% and waits in the rest.
        if (hero.SpecialSkill!.IsCanUse)
            UseSkill(hero, distance);
        else if (distance > 4)
            hero.FireDash();
        else if (Rand.Value < 0.2f)
            hero.FireGuardOn();
        else if (Rand.Value < 0.7f)
            hero.FireAttackDirection(hero.Node.Yaw);
    }
}
