/*
 * Plays staged battles in simulated time and checks what a computer-driven hero decides: where it
 * walks, whom it targets, and when it guards, flees, heals or celebrates. A test places the
 * fighters, hands the bot to its AI through TakeControl or a capture message, and then lets frames
 * pass until a state, a position or a sent request shows the decision. Server news is played in
 * with Receive, and the client's own requests are read back with Take. Positions and time limits
 * are chosen together, so changing one usually means checking the other.
 */
using Brimzel.Character;
using Brimzel.Map;
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BotTests : GameTest
{
    const int Clumsy = 101;
    const int Sharp = 109;
    const int Temple = 1;
    const int Field = 2;
    const int Hammer = 10520;
    const int LegendHalberd = 10650;

    /// <summary>
    /// The bots draw on random numbers; a fixed seed before each test makes its course repeatable.
    /// </summary>
    public BotTests() => Rand.Seed(1);

    [Fact]
    public void EveryDuelEndsAndTheSharperBotWinsMost()
    {
        var duel = new BotDuel();
        int[] weapons = [10120, 10220, 10320, 10420, 10520, 10620, 10720, 10820];

        var winners = weapons.Select((weapon, i) =>
        {
            // The two bots swap sides from weapon to weapon, so that an advantage of one side
            // cannot decide the count.
            var (left, right) = i % 2 == 0 ? (Clumsy, Sharp) : (Sharp, Clumsy);
            var winner = duel.Fight(new(left, weapon), new(right, weapon), out var seconds)?.Row;
            Assert.True(seconds < BotDuel.LongestFight, $"The fight with {weapon} does not end.");
            return winner;
        }).ToList();

        // With eight weapons the sharper bot needs at least five wins. A fight without a winner
        // yields null and counts against it.
        Assert.True(winners.Count(winner => winner == Sharp) > weapons.Length / 2, string.Join(' ', winners));
    }

    [Fact]
    public void ABotWaitsOutTheCountdownAndThenRoamsFromPointToPoint()
    {
        var battle = new StagedBattle { Map = Temple }.Start(Fighter(1), Fighter(2, isBot: true));
        var (bot, mind) = (battle[2], (HeroAI)battle[2].AI!);
        var start = DungeonComponentManager.Instance.GetNearNavPoint(new(50, 0, 50), depth: 1)!.Position;
        bot.MoveController.SetForcePosition(start.X, start.Z, 0);
        battle.Receive(new AiControlCapture { CaptureCharacterIndexs = new() { [2] = 0 } });

        Frames(10);
        Assert.Equal(CharacterAI.Deciding, mind.currentState);

        battle.Sent = null;
        // Add is true only in the frame that brings a new point, so the wait ends when the fourth
        // different value arrives. Null may be one of them, which leaves at least three real
        // points.
        HashSet<NavPointData?> points = [];
        Until(() => points.Add(mind.NavPoint) && points.Count > 3, 90);
    }

    [Fact]
    public void WhenTheSafeZoneShrinksABotMakesForTheNextCircle()
    {
        // The bot starts 80 units from the centre of the next circle, far outside its radius of
        // 25, so a point within that circle must have been chosen on purpose.
        var battle = new StagedBattle { Map = Field }.Start(Fighter(1), Fighter(2, x: -50, isBot: true));
        HeroManager.Instance.TakeControl(battle[2]);
        var now = GameConfig.NowTime;

        battle.Receive(new LimitZoneChange
        {
            Radius = 110,
            NextCenterX = 30,
            NextRadius = 25,
            StartTime = now.AddSeconds(1),
            EndTime = now.AddSeconds(60),
        });
        // The shrinking begins after one second; two seconds carry the battle past that moment.
        Seconds(2);

        Assert.InRange(Vector3.Distance(((HeroAI)battle[2].AI!).NavPoint!.Position, new(30, 0, 0)), 0, 25);
    }

    [Fact]
    public void ABotOnTheNearestPointWaitsThereUntilTheSafeZoneRests()
    {
        var battle = new StagedBattle { Map = Field }.Start(Fighter(1), Fighter(2, isBot: true));
        // This is the point nearest to the centre of the next circle, so the bot already stands
        // where the shrinking zone would send it.
        var point = DungeonComponentManager.Instance.GetNearNavPoint(new(30, 0, 0), depth: 1)!.Position;
        battle[2].MoveController.SetForcePosition(point.X, point.Z, 0);
        ShrinkIn(seconds: 0);
        HeroManager.Instance.TakeControl(battle[2]);
        Seconds(5);

        // Reports from the first five seconds, while the bot was settling, must not count towards
        // the limit of four below.
        battle.Sent!.Clear();
        Seconds(2);
        Assert.InRange(battle.Take<HeroBStateQ>().Count(report => report.CharacterIndex == 2), 0, 4);
        Assert.Equal(eBehaviourState.Idle, battle[2].behaviourState);

        // A zone that starts to shrink only in 30 seconds is at rest for now, so the bot has to
        // leave the point within the five seconds allowed.
        ShrinkIn(seconds: 30);
        Until(() => !((HeroAI)battle[2].AI!).IsAt(point), 5);

        // Announces a zone that shrinks for 60 seconds. With a start of 0 it is still shrinking
        // when the checks are made about seven seconds later.
        void ShrinkIn(double seconds)
        {
            var start = GameConfig.NowTime.AddSeconds(seconds);
            battle.Receive(new LimitZoneChange
            {
                Radius = 110,
                NextCenterX = 30,
                NextRadius = 60,
                StartTime = start,
                EndTime = start.AddSeconds(60),
            });
        }
    }

    [Fact]
    public void ALosingBotRunsToAHealingDeviceAndTakesIt()
    {
        var yard = new ObjectYard();
        var device = ObjectYard.Find<OrbDevice>().Node.WorldPosition;
        // The bot stands four units short of the device on the line from the origin, and the hero
        // four units further back. Running to the device therefore also takes the bot away from
        // its enemy.
        var start = device - (device.Normalized() * 4);
        var bot = yard.AddBot(start.X, start.Z);
        yard.StandAt(start - (device.Normalized() * 4));
        Seconds(15);
        // A tenth of its hit points makes the bot a loser in its own eyes; the state Fleeing must
        // follow before the device is taken.
        bot.HitPoint = bot.Stat.HitPointMax / 10;
        HeroManager.Instance.TakeControl(bot);
        bot.SetTarget(yard.Battle.Me, checkTarget: true);
        bot.aiDetectTarget.BotFindTarget();

        Until(() => bot.AI!.currentState == HeroAI.Fleeing, 3);
        Until(() => yard.Battle.Take<OrbDeviceTakeQ>().Count > 0, 5);
    }

    [Fact]
    public void ABotWalksRoundObjectsAndIceWallsAndHasTheFinalGateOpened()
    {
        var yard = new ObjectYard();
        yard.StandAt(new Vector3(11, 0, -6));
        var bot = yard.AddBot(0, 0);
        var mind = (HeroAI)bot.AI!;
        // The wall lasts 60 seconds, longer than the whole walk: 2.5 seconds of waiting and at
        // most eight for either goal.
        var ice = new MapObstacleInfo { Index = 1, PosZ = 2, AreaLength = 1.5f, Life = 100, ExpireTime = ObjectYard.In(60) };
        yard.Battle.Receive(new ObstacleAdd { Obstacles = [ice] });
        yard.Battle[2].ChangeDeadState(isImmediate: true);
        HeroManager.Instance.TakeControl(bot);
        bot.aiDetectTarget.Clear();
        Seconds(2.5);

        foreach (var index in (short[])[ObjectYard.BehindChest, ObjectYard.BehindGate])
        {
            bot.MoveController.SetForcePosition(0, 0, 0);
            mind.SetNavPoint(index);
            var goal = mind.NavPoint!.Position;
            // The check for collisions sits inside the condition, so it is made all along the way
            // and not just at the goal. A bot that cut through an obstacle would fail even if it
            // arrived.
            Until(() =>
            {
                Assert.DoesNotContain(CollidersAt(bot.Node.WorldPosition), collider => collider.Obstructs);
                return mind.IsAt(goal);
            }, 8);
        }

        Seconds(0.04);
        // The first two requests must be to open the gate and then to close it; later ones are not
        // looked at.
        Assert.Equal([true, false], yard.Battle.Take<FinalStageStateQ>().Select(request => request.Open).Take(2));

        static Collider[] CollidersAt(Vector3 place)
        {
            var found = new Collider[16];
            // Round fills the buffer and returns how many it found. Without the slice the unused
            // places would be handed on as nulls.
            return found[..Physics.Round(place, 0.15f, Physics.AllLayers, found)];
        }
    }

    [Fact]
    public void ABotFollowsItsTargetIntoABushAndGivesUpWhenItIsNotThere()
    {
        var yard = new ObjectYard();
        var (me, senses) = (yard.Battle.Me, yard.AddBot(-1, -2).aiDetectTarget);
        var bush = ObjectYard.Find<Bush>().Node.WorldPosition;
        yard.Battle[2].ChangeDeadState(isImmediate: true);
        yard.StandAt(bush + new Vector3(2.3f, 0, 0));
        HeroManager.Instance.TakeControl(senses.Owner);
        Until(() => senses.Owner.AI!.currentState == HeroAI.Walking && senses.Target == me, 4);

        // Inside the bush the hero can no longer be a target, but the bot has to remember that he
        // went in there.
        yard.StandAt(bush);
        Until(() => senses is { Target: null, HideOnBushTarget: not null }, 1);

        // The hero moves to a second bush about 4.1 units from the first. The bot must search the
        // first one, find nobody and drop the memory, and must not know where he went.
        Scenes.FindOne<BattleMap>()!.AddBush(bush + new Vector3(-1, 0, 4), radius: 1, id: 2);
        me.InBushID = 2;
        yard.StandAt(bush + new Vector3(-1, 0, 4));
        Until(() => senses.HideOnBushTarget is null, 4);
        Assert.InRange(Vector3.Distance(senses.Owner.Node.WorldPosition, bush), 0, 1);
    }

    [Fact]
    public void ABotHealsItselfStumblesWhileConfusedAndCelebratesAlone()
    {
        var battle = new StagedBattle { Mode = eGameMode.OpeningMission }.Start(Fighter(1), Fighter(2, isBot: true));
        var (bot, mind) = (battle[2], battle[2].AI!);
        // The bot gets a healing item of its own, so the rise above 100 hit points can come from
        // using it.
        bot.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, PlayItemData.Instance.GetLevelData(ePlayItemType.Heal, 1)!.Id);
        bot.HitPoint = 100;
        HeroManager.Instance.TakeControl(bot);
        Until(() => bot.HitPoint > 100, 4);

        bot.BuffMgr.AddBuff((int)PlayItemData.Instance.GetLevelData(ePlayItemType.Confuse, 1)!.Variable2);
        Until(() => mind.currentState == HeroAI.Confused, 2);
        // Measured only once the bot is confused, so that earlier steps do not pass for stumbling.
        var start = bot.Node.WorldPosition;
        Until(() => Vector3.Distance(bot.Node.WorldPosition, start) > 1, 2);

        // With its only rival dead the bot has to celebrate, and the confusion must not outlast
        // that change.
        battle.Me.ChangeDeadState(isImmediate: true);
        Until(() => mind.currentState == HeroAI.Celebrating, 10);
        Assert.False(bot.IsConfused);
    }

    [Fact]
    public void ABotThatHasCelebratedFightsTheRivalWhoComesBack()
    {
        var me = Fighter(1, z: 2);
        var battle = new StagedBattle { Match = eBattleMatchType.TeamDeathMatch }.Start(me, Fighter(2, isBot: true));
        HeroManager.Instance.TakeControl(battle[2]);
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 2 });
        Until(() => battle[2].AI!.currentState == HeroAI.Celebrating, 10);

        // The rival returns with the record he started with, close to the bot. The bot attacks
        // only if his return ends its celebration.
        battle.Receive(new Rebirth { HeroIndex = 1, SyncInfo = me.SyncInfo, HeroStat = me.HeroStat, GearLv = 1 });

        Until(() => battle[2].IsAttacking, 10);
    }

    [Fact]
    public void ATransformedBotWalksUpToADistantTarget()
    {
        var battle = new StagedBattle().Start(Fighter(1, z: 8), Fighter(2, weapon: LegendHalberd, isBot: true));
        var bot = battle[2];
        bot.Stance = eStance.CombatStance;
        bot.BuffMgr.AddBuff(ConditionEffectData.Instance.GetData(eConditionType.HalberdLegendSkillTransform)!.Id);
        HeroManager.Instance.TakeControl(bot);

        // The target stands at z 8, so passing z 3 shows a real approach and not a step on the
        // spot.
        Until(() => bot.Node.WorldPosition.Z > 3, 8);
    }

    [Fact]
    public void ABotThatIsPulledOutOfItsGuardLowersItAfterwards()
    {
        var bot = GuardingBot(foeAt: 5);
        bot.SetGrabState(isGuardingGrab: true, HeroManager.Instance.MyHero, time: 0.2f, distance: 5);
        // The grab lasts 0.2 seconds; after 0.4 it is over, and the animator must have left the
        // guard as well.
        Seconds(0.4);
        Assert.False(bot.Node.Down<Animator>()!.In(nameof(eHeroAnimationState.GuardOn)));
    }

    [Fact]
    public void AConfusedBotStumblesAboutWithItsGuardDown()
    {
        var bot = GuardingBot(foeAt: 20);
        bot.BuffMgr.AddBuff(ConditionEffectData.Instance.GetData(eConditionType.Confuse_Default)!.Id);
        // The bot was standing on guard, so Move after one second can only come from the
        // confusion, which must lower the guard too.
        Seconds(1);
        Assert.Equal(eBehaviourState.Move, bot.behaviourState);
        Assert.False(bot.Node.Down<Animator>()!.In(nameof(eHeroAnimationState.GuardOn)));
    }

    [Fact]
    public void ABotTakesAHeroBeforeANearerMonsterAndNeverATeamMate()
    {
        // The team mate stands at x 1, the monster at z -2 and the rival at z 6. Choosing by
        // distance alone would pick the rival last.
        var battle = new StagedBattle().Start(Fighter(1, x: 1, team: 2), Fighter(2, isBot: true), Fighter(3, z: 6));
        var monster = battle.Summon(3, z: -2);
        battle[2].aiDetectTarget.SetEnable(true);
        Seconds(0.6);
        Assert.Same(battle[3], battle[2].aiDetectTarget.Target);

        // Once the rival is dead the monster is next, although the team mate is still nearer.
        battle[3].ChangeDeadState(isImmediate: true);
        Seconds(0.6);
        Assert.Same(monster, battle[2].aiDetectTarget.Target);
    }

    [Fact]
    public void ABotAimsAnAreaSkillAlongItsDirectionLikeAPlayer()
    {
        var battle = new StagedBattle().Start(Fighter(1, x: 10, z: 2), Fighter(2, x: 10, weapon: Hammer, isBot: true));
        var bot = battle[2];
        HeroManager.Instance.TakeControl(bot);
        Until(() => bot.aiDetectTarget.Target is not null && bot.IsCanAction, 3);
        // The skill has to be charged before the state that uses it is entered, or there would be
        // nothing to send.
        bot.SpecialSkill!.FillSpecialSkill();
        var skill = bot.SpecialSkill.GetCurrentSkillData();
        (skill.GuideUiRotate, skill.GuideUiPointerType, skill.GuideUiRangeRadius) = ((int)eGuideUIRotateType.DirectionArea, 1, 4);

        bot.AI!.ChangeState(HeroAI.UsingSkill);
        Frames(2);

        // The foe is at z 2 but the aim must lie at z 4: the direction comes from the foe, the
        // distance from the guide's radius of 4. Exactly one request may have gone out.
        var aim = Assert.Single(battle.Take<SpecialSkillUseQ>()).InfoSpecialSkill!;
        Assert.Equal(10, aim.TargetX, 0.1f);
        Assert.Equal(4, aim.TargetZ, 0.1f);
    }

    /// <summary>
    /// Brings a bot into its guard with a foe at the given z and makes sure the guard is up.
    /// Otherwise the callers, who check that it is lowered, could pass without any guard.
    /// </summary>
    static BattleHero GuardingBot(float foeAt)
    {
        var bot = new StagedBattle().Start(Fighter(1, z: foeAt), Fighter(2, isBot: true))[2];
        HeroManager.Instance.TakeControl(bot);
        Seconds(4);
        bot.AI!.ChangeState(HeroAI.Guarding);
        Seconds(0.3);
        Assert.True(bot.IsGuarding);
        return bot;
    }
}
