/*
 * Checks how monsters fight, move, die and are replaced, with one hero as their target. A monster
 * summoned with isDriven is run by this client and its attacks are read from the requests sent;
 * one without it only follows states received from elsewhere. Many tests wait for a target first,
 * then set an attack directly and place both sides by hand, so that distance and timing are known.
 * Take removes what it returns, so a later call sees only newer requests.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class MonsterTests : GameTest
{
    const int Crawler = 6;
    const int Sentinel = 10;

    readonly StagedBattle battle = new();

    /// <summary>
    /// Wandering and the choice of attacks depend on chance; the fixed seed makes them repeatable.
    /// </summary>
    public MonsterTests() => Rand.Seed(1);

    [Theory]
    [InlineData(Crawler)]
    [InlineData(Sentinel)]
    public void EachBlowReachesATargetAtTheEdgeOfItsReachAndEndsInIdle(int id)
    {
        battle.Start(Fighter(1));
        var monster = battle.Summon(id, z: 9, isDriven: true);
        Frames(2);
        // From here the test sets the attacks itself, and a running AI would put in its own.
        monster.AI!.StopAI();

        foreach (var attack in new[] { eAttackNum.Attack1, eAttackNum.Attack2, eAttackNum.Attack3, eAttackNum.Attack4 })
        {
            // Tries a blow from just inside its full reach and from close up, where it could pass
            // over or beyond the target.
            foreach (var distance in new[] { monster.Row.AttackDistance * 0.95f, monster.ColliderRadius + 0.6f })
            {
                monster.MoveController.SetForcePosition(0, distance, 180);
                monster.SetBehaviourState(attack.State, isClient: true);
                Until(() => monster.behaviourState == eBehaviourState.Idle, 3);

                // Taking the reports out empties the record for the next blow, so a miss there
                // cannot hide behind an earlier hit.
                var hits = battle.Take<AttackDamageQ>();
                Assert.True(hits.Count > 0, $"{attack} misses at {distance}");
                Assert.All(hits, hit => Assert.Equal(attack, hit.AttackNum));
            }
        }
    }

    [Theory]
    [InlineData(eBehaviourState.Attack1, 1)]
    [InlineData(eBehaviourState.SpecialSkill1, 0)]
    public void ALimbHurtsOnlyInTheAttacksMadeWithIt(eBehaviourState state, int reports)
    {
        battle.Start(Fighter(1));
        var monster = battle.Summon(Crawler, z: 2, isDriven: true);
        Until(() => monster.aiDetectTarget.Target is not null, 1);
        monster.SetBehaviourState(state, isClient: true);
        var limb = monster.Node.Down<MonsterAttackTrigger>()!;

        // The touch is reported by hand, so the outcome depends on the current attack alone and
        // not on where the animation has carried the limb.
        limb.Enter(limb.Node.Get<Collider>()!, battle.Me.MoveController.Capsule);

        // Had the attack ended meanwhile, the number of reports would say nothing about it.
        Assert.Equal(state, monster.behaviourState);
        Assert.Equal(reports, battle.Take<AttackDamageQ>().Count);
    }

    [Theory]
    [InlineData(Crawler, eAttackNum.SpecialSkill1, 6, 0, true)]
    [InlineData(Crawler, eAttackNum.SpecialSkill1, 6, 2, false)]
    [InlineData(Sentinel, eAttackNum.SpecialSkill1, 4, 3, true)]
    [InlineData(Sentinel, eAttackNum.SpecialSkill1, 3, 3.5f, false)]
    [InlineData(Sentinel, eAttackNum.SpecialSkill2, 7, 2, true)]
    [InlineData(Sentinel, eAttackNum.SpecialSkill2, 7, 7, false)]
    public void ASpecialAttackGoesWhereItsTargetStood(int id, eAttackNum special, float distance, float sidestep, bool isHit)
    {
        battle.Start(Fighter(1));
        var monster = battle.Summon(id, z: distance, isDriven: true);
        Until(() => monster.aiDetectTarget.Target is not null, 1);
        // The monster may have moved while it looked for a target; this restores the exact
        // distance of the case.
        monster.MoveController.SetForcePosition(0, distance, 180);
        monster.AI!.ChangeState(special == eAttackNum.SpecialSkill1 ? MonsterAI.FirstSpecial : MonsterAI.SecondSpecial);

        // After the beam has stopped following him, and before anything lands.
        Seconds(id == Crawler ? 1.15 : 0.8);
        // He steps aside after the aim is fixed. Against the crawler 2 units are enough to escape,
        // while the first special of the sentinel still catches him at 3 units from a distance of
        // 4.
        battle.Me.MoveController.SetForcePosition(sidestep, 0, 0);
        Until(() => monster.IsCanAction, 3);

        // A hit must be reported exactly once, so a second report of the same attack fails as
        // well.
        Assert.Equal(isHit ? [special] : [], battle.Take<AttackDamageQ>().Select(hit => hit.AttackNum));
    }

    [Fact]
    public void ItDoesNotLeapAfterAHeroWhoHasJustLeftTheMap()
    {
        battle.Start(Fighter(1));
        var monster = battle.Summon(Sentinel, z: 7, isDriven: true);
        Until(() => monster.aiDetectTarget.Target is not null, 1);

        // The monster has already chosen him as its target, so the attack begins with a target
        // that is gone.
        battle.Me.Hide();
        monster.AI!.ChangeState(MonsterAI.SecondSpecial);
        Seconds(1.5);

        Assert.Empty(battle.Take<DirectionMoveQ>());
    }

    [Fact]
    public void AfterALandingOnTheOwnHeroItGetsClearOfHimAndHeStays()
    {
        battle.Start(Fighter(1));
        var monster = battle.Summon(Sentinel, z: 9, isDriven: true);
        Frames(2);
        monster.AI!.StopAI();

        // Both now stand on the same spot, where no direction leads away from the other by itself.
        monster.MoveController.SetForcePosition(0, 0, 180);
        Seconds(0.5);

        // The comparison is exact: the monster has to do all the moving, and the slightest push on
        // the hero fails. Clear means further apart than both radii together.
        Assert.Equal(Vector3.Zero, battle.Me.Node.WorldPosition);
        Assert.True(monster.Node.WorldPosition.Length() > battle.Me.ColliderRadius + monster.ColliderRadius);
    }

    [Fact]
    public void ItWandersUntilAHeroComesNearThenChasesAndStrikesAndStandsWhenReleased()
    {
        battle.Start(Fighter(1, z: -14));
        var monster = battle.Summon(Crawler, z: 6, isDriven: true);
        // Rules out special attacks, so that the reports awaited below come from ordinary blows
        // after a chase.
        monster.specialAttackPercentage = 0;
        Seconds(1);
        Assert.Equal(MonsterAI.Wandering, monster.AI!.currentState);

        var near = monster.Node.WorldPosition;
        // The hero is set down 6 units from wherever the wandering has led, since that place is
        // not known beforehand.
        battle.Me.MoveController.SetForcePosition(near.X, near.Z - 6, 0);
        Until(() => monster.AI.currentState == MonsterAI.Chasing, 1);
        Until(() => battle.Sent!.OfType<AttackDamageQ>().Any(), 5);

        battle.Receive(new AiControlCapture { ReleaseCharacterIndexs = [monster.Index] });
        // Drops the reports made up to the release, so that the four seconds after it must bring
        // none at all.
        battle.Take<HeroBStateQ>();
        Seconds(4);
        Assert.Equal(eBehaviourState.Idle, monster.behaviourState);
        Assert.Empty(battle.Take<HeroBStateQ>());
    }

    [Fact]
    public void AnIceWallRaisedInTimeStopsTheBeam()
    {
        battle.Start(Fighter(1));
        var monster = (ExcubitorMachina)battle.Summon(Crawler, z: 6, isDriven: true);
        Until(() => monster.aiDetectTarget.Target is not null, 1);
        monster.MoveController.SetForcePosition(0, 6, 180);
        monster.AI!.ChangeState(MonsterAI.FirstSpecial);
        // The wall has to come after the aim is ready and before the beam appears; that gap is
        // what this wait catches.
        Until(() => monster.ReadySpecialAttackFire, 2);

        // At z 2 the wall stands between the monster at z 6 and the hero at the origin. The layer
        // and tag mark it as an ice wall.
        var wall = new Node("wall") { Layer = (int)eLayer.ViewObject, Tag = (int)eMapObjectTag.IceWall, Position = new(0, 0, 2) };
        wall.Add<BoxCollider>();
        Until(() => monster.specialAttackFire.Node.Shown, 1);

        Assert.Empty(battle.Take<AttackDamageQ>());
        // Sparing the hero is not enough: the beam must also be drawn shortened.
        Assert.Equal(0.4f, monster.specialAttackFire.Node.Scale.Z, 0.01f);
    }

    /// <summary>Or the news would reach those who watch before their own clip has come to the shot, and would end it.</summary>
    [Fact]
    public void TheCrawlersShotGoesOnForAMomentAfterTheBeam()
    {
        battle.Start(Fighter(1));
        var monster = (ExcubitorMachina)battle.Summon(Crawler, z: 6, isDriven: true);
        Until(() => monster.aiDetectTarget.Target is not null, 1);
        monster.AI!.ChangeState(MonsterAI.FirstSpecial);
        Until(() => monster.specialAttackFire.Node.Shown, 3);

        Seconds(0.1);

        Assert.Equal(eBehaviourState.SpecialSkill1, monster.behaviourState);
    }

    [Fact]
    public void AWatcherSeesTheAimEndWithTheAttack()
    {
        battle.Start(Fighter(1));
        // Not driven here, so its states come only from the messages below, as for a player who
        // watches.
        var monster = (ExcubitorMachina)battle.Summon(Crawler, z: 6);
        Frames(2);

        monster.RecvBStateSync(new SyncInfoBState { BehaviourState = (short)eBehaviourState.SpecialSkill1, TargetIdx = 1, PosZ = 6 });
        Frames(2);
        Assert.True(monster.specialAttackLine.Node.Shown);

        // Being hit breaks the attack off, and the aiming line must go with it although no shot
        // was fired.
        monster.RecvBStateSync(new SyncInfoBState { BehaviourState = (short)eBehaviourState.BeHit, PosZ = 6 });
        Frames(2);
        Assert.False(monster.specialAttackLine.Node.Shown);
    }

    [Fact]
    public void ANewOneUnderATakenIndexReplacesTheEarlier()
    {
        battle.Start(Fighter(1));
        // Only the index is kept; the record below uses it again with another place and a single
        // hit point.
        var index = battle.Summon(Crawler, z: 3).Index;
        var record = new Tolvan.MonsterInfo { Index = index, Id = Crawler, SyncInfo = new() { PosZ = 6, HitPoint = 1 } };

        var successor = HeroManager.Instance.CreateMonster(record, isNewCreate: true);

        // The earlier monster must be gone from the scene as well as from the lookup by index.
        Assert.Same(successor, Assert.Single(Scenes.FindAll<Monster>()));
        Assert.Same(successor, HeroManager.Instance.FindMonster(index));
    }

    [Fact]
    public void ADeadOneDissolvesAndItsBodyServesTheNext()
    {
        battle.Start(Fighter(1));
        var first = battle.Summon(Crawler, z: 3, isDriven: true);
        Frames(2);
        first.ChangeDeadState(isImmediate: false);
        // The death is not immediate, so the monster stays listed until it has dissolved. Only
        // then can the next summons get its body.
        Until(() => HeroManager.Instance.Monsters.Count == 0, 6);

        var second = battle.Summon(Crawler, z: 3, isDriven: true);

        Assert.Same(first, second);
        // The reused body must fight again, which shows that nothing of its death has stayed
        // behind to hold it back.
        Until(() => battle.Sent!.OfType<AttackDamageQ>().Any(), 6);
    }
}
