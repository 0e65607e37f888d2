/*
 * Checks how the client and the server keep a battle in step: which characters are reported, and
 * how the server's word on positions, states, damage, warps and zones is applied. Messages go in
 * through Receive, and reports come out through Take, which also removes them, so a later Take
 * sees only what was sent since. Several messages name characters that are not in the battle;
 * these must be passed over without spoiling the rest.
 */
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BattleSyncTests : GameTest
{
    [Fact]
    public void OnlyCharactersDrivenHereAreReportedAndOnlyWhileTheLineIsUp()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3), Fighter(3, 6, isBot: true), Fighter(4, 9, isBot: true));
        // Hands bot 3 to this client. Index 55 does not exist here and must not turn up in the
        // reports, and neither may bot 4, which was not handed over.
        battle.Receive(new AiControlCapture { CaptureCharacterIndexs = new() { [3] = 0, [55] = 0 } });
        Seconds(0.2);
        Assert.Equal<short>([1, 3], battle.Take<HeroSyncQ>()[^1].CharacterSyncInfos!.Keys);

        battle.Receive(new AiControlCapture { ReleaseCharacterIndexs = [3] });
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, AliveHeroCnt = 3 });
        Seconds(1);
        // The bot is released and the player dead, so reports still go out but carry nobody. Only
        // the last one counts, as earlier ones may date from before the change.
        Assert.Empty(battle.Take<HeroSyncQ>()[^1].CharacterSyncInfos!);

        battle.IsSendable = false;
        Seconds(1);
        Assert.Empty(battle.Sent!);
    }

    [Fact]
    public void TheServersSyncMovesOthersButOnlyHurtsThePlayer()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3), Fighter(3, 6));
        // Each entry is a case of its own: the player keeps his place at 0 but takes the 50 hit
        // points, hero 2 moves from 3 to 4, hero 3 dies of his 0 hit points and leaves the map,
        // and the unknown 77 is skipped.
        battle.Receive(new HeroSyncAll
        {
            HeroSyncInfos = new()
            {
                [1] = At(9, hitPoints: 50),
                [2] = At(4, hitPoints: 60),
                [3] = At(6, hitPoints: 0),
                [77] =
                At(0, 1)
            },
        });
        Seconds(1);

        Assert.Equal((0, 50), (battle.Me.Node.WorldPosition.X, battle.Me.SyncInfo.HitPoint));
        Assert.Equal(4, battle[2].Node.WorldPosition.X, 0.01f);
        Assert.Equal((true, false), (battle[3].IsDead, battle[3].IsOnMap));

        static SyncInfoHero At(float x, float hitPoints) => new() { PosX = x, HitPoint = hitPoints, SyncTime = GameConfig.NowTime };
    }

    [Fact]
    public void AGuardIsReportedAndItsRelayRaisesAnotherHerosGuard()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3));
        battle.Me.FireGuardOn();
        var guard = battle.Take<HeroBStateQ>()[^1].SyncInfoBState!;
        Assert.Equal(eActionState.Guard, guard.ActionState);

        // The player's own report is sent back as if hero 2 had made it, which is how a relay
        // arrives.
        battle.Receive(new HeroBStateA { CharacterIndex = 2, SyncInfoBState = guard });
        Assert.True(battle[2].IsGuarding);
        // A relayed state must not be reported again, or the clients would echo each other. The
        // Take above has already removed the player's own report.
        Assert.Empty(battle.Take<HeroBStateQ>());
    }

    [Fact]
    public void AVerdictHurtsTheKnownTargetsOfAKnownAttacker()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 2));
        var verdict = new AttackDamageA
        {
            AttackIndex = 9,
            HitReferenceId = HitReferenceData.Instance.Rows[0].Id,
            AttackDamageTargets = [new() { TargetIndex = 8 }, new() { TargetIndex = 1, Damage = 30, DefenderHp = 123 }],
        };

        // Attacker 9 is unknown, so the whole verdict is dropped and the player keeps all his hit
        // points.
        battle.Receive(verdict);
        Assert.Equal(battle.Me.Stat.HitPointMax, battle.Me.HitPoint);

        // With a known attacker the unknown target 8 is skipped and the one after it still hurt.
        // The hit points become the 123 that the server names, not the maximum less 30.
        verdict.AttackIndex = 2;
        battle.Receive(verdict);
        Assert.Equal(123, battle.Me.HitPoint);
    }

    [Fact]
    public void AWarpToAPlaceOffTheGroundEndsOnItWithTheCamera()
    {
        var battle = new StagedBattle().Start(Fighter(1));
        // An x of 70 lies off the ground. The hero must end on walkable ground between 5 and 30,
        // with the camera already beside him after four frames.
        battle.Receive(new WarpMoveA { CharacterIndex = 1, ArriveIndex = -1, PosX = 70 });
        Frames(4);

        var landing = battle.Me.Node.WorldPosition;
        Assert.InRange(landing.X, 5, 30);
        Assert.True(Utils.IsWalkableArea(landing));
        Assert.Equal(landing.X, Camera.Main!.Node.WorldPosition.X, 0.1f);
    }

    [Fact]
    public void ADroppedZoneHidesAllThatIsInItButTheCamerasHero()
    {
        MountContent(("Prefabs/PlayItem/IceWall.prefab", "node IceWall +ObstacleObject"));
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3));
        var map = DungeonComponentManager.Instance;
        // The second wall expires after one second, so after 1.1 seconds it alone must be gone.
        battle.Receive(new ZoneChange { InBattleZoneInfos = [new BattleZoneInfo { Objects = [Wall(1, 60), Wall(2, 1)] }] });
        battle.Receive(new ObstacleAdd { Obstacles = [Wall(3, 60)] });
        // A copy of the list, so that walls which the map has since dropped can still be looked
        // at.
        var walls = map.GetZoneObjects(DungeonComponentBase.eType.ObstacleObject).ToList();

        Seconds(1.1);
        Assert.Equal([true, false, true], walls.Select(wall => wall.Node.Active));
        Assert.Null(map.GetObstacleObject(2));

        // Dropping the zone hides its walls and hero 2, but the player stays on the map because
        // the camera follows him.
        battle.Receive(new ZoneChange { OutBattleZoneIndexs = [0] });
        Assert.DoesNotContain(walls, wall => wall.Node.Active);
        Assert.Equal((true, false), (battle.Me.IsOnMap, battle[2].IsOnMap));
        Assert.False(map.IsContainsZone(0, 0));

        static MapObstacleInfo Wall(short index, float seconds) =>
            new() { Index = index, PosZ = 8, AreaLength = 1, ExpireTime = GameConfig.NowTime.AddSeconds(seconds) };
    }

    /// <summary>
    /// The friend stands at 2, the enemies at 4 and -4, the player at 0. He counts only when Me is
    /// asked for: with Friend the answer is 2, not 1. The limit is inclusive, as 4 finds an enemy
    /// and 3.9 none, and of the two equally near enemies the answer is 4.
    /// </summary>
    [Theory]
    [InlineData(HeroManager.eTarget.Me | HeroManager.eTarget.Enemy, 10, 1)]
    [InlineData(HeroManager.eTarget.Friend | HeroManager.eTarget.Enemy, 10, 2)]
    [InlineData(HeroManager.eTarget.Enemy, 4, 4)]
    [InlineData(HeroManager.eTarget.Enemy, 3.9f, null)]
    public void TheNearestHeroOfASideIsFound(HeroManager.eTarget side, float within, int? expected)
    {
        new StagedBattle().Start(Fighter(1), Fighter(2, 2, team: 1), Fighter(3, 4), Fighter(4, -4));

        Assert.Equal(expected, HeroManager.Instance.FindNearHero(0, 0, within, isVibleCheck: false, side)?.Index);
    }
}
