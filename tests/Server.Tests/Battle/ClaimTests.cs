/*
 * Plays a client that sends forged, repeated, late or incomplete requests, and checks that the
 * server goes by its own reckoning of state, reach, speed and charge. Each test begins a battle,
 * places heroes with Walk, and sends requests as the first player. It then looks at the refusal,
 * the answers, or what has become of the heroes. Lands combines a swing and its damage claim for
 * the tests of reach. The broad tests find the request types by reflection and build them with
 * Filled, so a new request type is covered without being listed.
 */
using System.Numerics;
using System.Reflection;
using TolvanBattle;

namespace Server.Tests;

/// <summary>What a client that lies can bring about: nothing.</summary>
public sealed class ClaimTests : BattleTest
{
    /// <summary>
    /// Requests are told by the capital Q at the end of their names. A request type named otherwise
    /// would be skipped by the tests that go through this list.
    /// </summary>
    static IEnumerable<Type> Requests =>
        typeof(Protocol).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Protocol)) && type.Name.EndsWith('Q'));

    [Fact]
    public void FalseClaimsHurtNobody()
    {
        Begin(Citadel, players: 2);
        // The rival belongs to another team and the mate to the hero's own, so the two target
        // claims below differ in whom they name.
        var (rival, mate) = (Battle.Heroes[1], Battle.Heroes.Last(hero => hero.Team == Hero.Team));
        var skill = new SyncInfoSpecialSkill { SpecialSkillId = Hero.SkillOf(eAttackNum.SpecialSkill1)!.Id };
        // Blow yields two messages, the swing at index 0 and the damage claim at index 1. The hit
        // id is taken from Attack4, which the hero is not performing.
        var (swing, blow) = (First.Blow(1, rival.Index, Battle.Now)[0], Hero.SkillOf(eAttackNum.Attack4)!.Hit1);
        // The swing goes out first, so the claims are judged against a hero who really is in his
        // first attack. That is why Attack4 is refused for its state, and Attack1 with the hit of
        // Attack4 for its hit id.
        Play.Send(First, swing);
        (Protocol Request, Result Refusal)[] claims =
        [
            (new AttackDamageQ { AttackIndex = 1, AttackNum = eAttackNum.Attack4, HitReferenceId = blow }, Result.BattleState),
            (new AttackDamageQ { AttackIndex = 1, AttackNum = eAttackNum.Attack1, HitReferenceId = blow },
                Result.DataHitReferenceNull),
            (First.Blow(1, rival.Index, Battle.Now)[1], Result.TargetNull),
            (First.Blow(1, mate.Index, Battle.Now)[1], Result.TargetNull),
            (new CharacterFallQ { CharactrerIndex = rival.Index }, Result.AiControlRemoteId),
            (new CharacterFallQ { CharactrerIndex = 1 }, Result.HeroDistance),
            (new HeroAStateQ { CharacterIndex = 1, SyncInfoPos = new() { PosX = float.NaN } }, Result.SyncInfoNull),
            (new HeroBStateQ { CharacterIndex = 1, SyncInfoBState = new() { BehaviourState = (short)eBehaviourState.Groggy } },
                Result.BattleState),
            (new SpecialSkillUseQ { DoHeroIndex = 1, InfoSpecialSkill = skill }, Result.SpecialSkillChargeTime),
            (new SpecialSkillFireQ { DoHeroIndex = 1, InfoSpecialSkill = skill }, Result.SpecialSkillUseCheck),
            (new AttackDamageQ { AttackIndex = 1, AttackNum = eAttackNum.SpecialSkill1 }, Result.SpecialSkillUseCheck),
            (new PlayItemUseQ { DoHeroIndex = 1, InfoPlayItem = new() { PlayItemIndex = 501, PlayItemSlot = 1 } },
                Result.PlayItemSlotPlayItemIndex),
            (new OrbTakeQ { DoHeroIndex = 1, OrbId = 2 }, Result.OrbCnt),
        ];

        // ToList sends each claim once and in the listed order. Left as a lazy query, the claims
        // would be sent again whenever the comparison or its failure message went through them.
        Assert.Equal(claims.Select(claim => claim.Refusal), claims.Select(claim => RefusalOf(claim.Request)).ToList());
        Assert.All(Battle.Heroes, hero => Assert.Equal(hero.HitPointMax, hero.HitPoint));
    }

    [Fact]
    public void APitKillsWhoeverIsDrivenIntoItAndNobodyElse()
    {
        Begin(Citadel);
        var bots = Battle.Heroes.FindAll(hero => hero.IsBot);
        // A pit is stored as numbers, the first two being its position. One bot is placed there
        // and the others stay where they are.
        Walk(bots[0], new Vector2(Battle.MapRules.Pits[0][0], Battle.MapRules.Pits[0][1]));

        // The same claim is made for each bot, and the server's own knowledge of their places
        // decides which of them falls.
        Play.Send(First, bots.Select(bot => new CharacterFallQ { CharactrerIndex = bot.Index }));
        Assert.Equal([bots[0]], bots.Where(bot => bot.IsDead));
    }

    [Fact]
    public void OneChargeBuysOneSkillWithinReach()
    {
        const int WindSlashSword = 10120;
        BeginWith(WindSlashSword);
        // A target 500 away lies far beyond any reach the answer may grant. The use is not refused
        // for it; the target is cut to the skill's reach plus ReachRoom.
        var skill = new SyncInfoSpecialSkill { SpecialSkillId = Hero.SkillOf(eAttackNum.SpecialSkill1)!.Id, TargetZ = 500 };

        var use = Answer<SpecialSkillUseA>(new SpecialSkillUseQ { DoHeroIndex = 1, InfoSpecialSkill = skill });
        Assert.Equal(Hits.ReachOf(Hero.SkillOf(eAttackNum.SpecialSkill1)!) + Hits.ReachRoom, use.InfoSpecialSkill!.TargetZ);
        // The first use has spent the charge, so the same request is now refused for want of it.
        Assert.Equal(Result.SpecialSkillChargeTime, RefusalOf(new SpecialSkillUseQ { DoHeroIndex = 1, InfoSpecialSkill = skill }));

        var fire = new SpecialSkillFireQ { DoHeroIndex = 1, InfoSpecialSkill = skill };
        // One paid use allows one shot, so 49 of the 50 requests get no such answer.
        Assert.Single(Enumerable.Repeat(fire, 50).SelectMany(Answers).OfType<SpecialSkillFireA>());

        Walk(Battle.Heroes[1], Hero.Place + Vector2.UnitX);
        var strike = new AttackDamageQ
        {
            AttackIndex = 1,
            AttackNum = eAttackNum.SpecialSkill1,
            HitReferenceId = Hero.SkillOf(eAttackNum.SpecialSkill1)!.Hit1,
            TargetIndexs = [2],
        };
        // With a million hit points the target outlives the strikes, so the count is limited by
        // what the skill may deal and not by his death.
        Battle.Heroes[1].HitPoint = 1_000_000;
        Assert.InRange(Enumerable.Repeat(strike, 50).SelectMany(Answers).OfType<AttackDamageA>().Count(), 1, 6);

        // The circle names an effect that this skill does not give, and is refused for that,
        // though the skill itself was used properly.
        var blessing = new SpecialSkillBuffCircleQ
        {
            DoHeroIndex = 1,
            ConditionEffectIds = [Tables.Factors.TeamRebirthImmortalConditionEffectId],
            BuffCharacterIndexs = [1],
        };
        Assert.Equal(Result.DataSkillSpecailAttackBuffId, RefusalOf(blessing));
    }

    [Theory]
    [InlineData(10130, eAttackNum.Attack1)]
    [InlineData(10220, eAttackNum.SpecialSkill1)]
    public void AnAttackLandsWithinItsReachAndOnWhoeverHasJustRunOutOfIt(int weaponId, eAttackNum attack)
    {
        BeginWith(weaponId);
        var (foe, row) = (Battle.Heroes[1], Hero.SkillOf(attack)!);
        // ReachRoom is the allowance the server adds to an attack's own reach. The checks below
        // lie a tenth to either side of that sum.
        var reach = Hits.ReachOf(row) + Hits.ReachRoom;
        // A special skill has to be in use before its damage can count; a plain attack needs just
        // the swing that Lands sends.
        if (attack == eAttackNum.SpecialSkill1)
            Answer<SpecialSkillUseA>(new SpecialSkillUseQ { DoHeroIndex = 1, InfoSpecialSkill = new() { SpecialSkillId = row.Id } });

        // The order matters, because places are remembered for a while. The miss just out of reach
        // comes before the foe has ever been near. After the hit, he can still be struck at reach
        // + 10, until LongestSeconds have passed and the nearer place is forgotten.
        Assert.False(LandsAt(reach + 0.1f));
        Assert.True(LandsAt(reach - 0.1f));
        Assert.True(LandsAt(reach + 10));
        Play.Pass(Trail.LongestSeconds);
        Assert.False(LandsAt(reach + 10));

        // His blow may be on its way when the server sets him down elsewhere.
        Hero.Pace.Depart();
        Hero.Put(new Vector2(60, 0), 0, Battle.Now);
        Assert.True(LandsAt(reach - 0.1f));

        // The distance is counted from the origin, where the hero stands until he is set down at
        // 60. The last check therefore puts the foe near the hero's old place, not near his new
        // one.
        bool LandsAt(float distance)
        {
            Walk(foe, new Vector2(0, distance));
            return Lands(attack, foe);
        }
    }

    [Fact]
    public void WhoeverIsThrownCanBeStruckWhereTheClientsShowHimBeforeHisDriverTellsOfIt()
    {
        const int Greatsword = 10410;
        BeginWith(Greatsword);
        var foe = Battle.Heroes[1];
        foe.HitPoint = 1_000_000;
        Walk(foe, Vector2.Zero);

        // Each blow throws him three metres backward.
        Assert.True(LandsFrom(1));
        Assert.True(LandsFrom(1));
        // After two blows the foe counts as thrown to -6, which is 4 from a hero at -10. From his
        // first place it would be 10, and the next line shows that this is too far.
        Assert.True(LandsFrom(-10));
        Assert.False(LandsFrom(10));

        // The bot's driver now reports the fall itself, with no position set, so he stands at the
        // origin. Once the trail has run out the throws no longer count: a blow from 1 lands and
        // one from -10 does not.
        var fall = new SyncInfoBState { BehaviourState = (short)eBehaviourState.Blow };
        Play.Send(First, new HeroBStateQ { CharacterIndex = foe.Index, SyncInfoBState = fall });
        Play.Pass(Trail.LongestSeconds);
        Assert.True(LandsFrom(1));
        Assert.False(LandsFrom(-10));

        bool LandsFrom(float ahead)
        {
            Walk(Hero, new Vector2(0, ahead));
            return Lands(eAttackNum.Attack3, foe);
        }
    }

    [Fact]
    public void WhoeverIsStruckInTheBackIsThrownOnward()
    {
        const int Greatsword = 10410;
        BeginWith(Greatsword);
        var foe = Battle.Heroes[1];
        foe.HitPoint = 1_000_000;
        Walk(foe, Vector2.Zero);

        // Each blow throws him three metres away from his assailant.
        Walk(Hero, -Vector2.UnitY);
        // The hero strikes from -1, so two blows drive the foe on to +6. From 10 that is 4 away
        // and the third blow lands, while the place he was first struck at would be 10 away.
        Assert.True(Lands(eAttackNum.Attack3, foe));
        Assert.True(Lands(eAttackNum.Attack3, foe));
        Walk(Hero, new Vector2(0, 10));
        Assert.True(Lands(eAttackNum.Attack3, foe));
    }

    [Fact]
    public void TheRebornCannotBeStruckFromWhereTheyFell()
    {
        Begin(Colosseum, heroes: 2);
        var foe = Battle.Heroes[1];
        Walk(foe, Vector2.Zero);
        Fell(foe, by: Hero);
        Assert.True(Play.Until(() => !foe.IsDead, seconds: 10));
        // The pause lets the memory of his place before the fall run out. The hero has not
        // followed him, so a hit now could come just from the spot where the foe died.
        Play.Pass(3);

        Assert.False(Lands(eAttackNum.Attack1, foe));
        // The same attack beside his new place lands, which shows that the miss before came from
        // the distance and not from the rebirth.
        Walk(Hero, foe.Place + Vector2.UnitX);
        Assert.True(Lands(eAttackNum.Attack1, foe));
    }

    [Fact]
    public void ReportsFromBeforeAWarpMoveNobodyHoweverLateTheyCome()
    {
        Begin(Field);
        Walk(Hero, Vector2.Zero);

        // Set down a step away, he has run past where he stood before his first report.
        SetDown(Vector2.UnitX);
        // The report lies two metres from where he was set down, beyond his old place at the
        // origin. It must count as running, not be taken for an old report.
        First.Put(1, -Vector2.UnitX);
        Play.Pass(0.1);
        Assert.Equal(-Vector2.UnitX, Hero.Place);

        var arrival = new Vector2(60, 0);
        // The client is silent while the hero is moved, so it goes on with its old place in mind.
        // When it speaks again after twice the longest lag, that place may not pull him back.
        First.IsPlaying = false;
        SetDown(arrival);
        Play.Pass(2 * Allowance.LongestLag);
        First.IsPlaying = true;
        Play.Pass(1);
        Assert.Equal(arrival, Hero.Place);

        // Whoever loses the line hears of it only after his return.
        Play.Drop(First);
        Play.Pass(Allowance.LongestLag);
        var returned = Play.Connect(First.PlayerId);
        returned.StandsStill = true;
        Play.Send(returned, new LoadingEndQ());
        returned.Put(1, Vector2.Zero);
        Play.Pass(0.1);
        Assert.Equal(arrival, Hero.Place);

        // Once he has arrived, he may go back.
        returned.Put(1, arrival);
        Play.Pass(0.1);
        returned.Put(1, Vector2.Zero);
        Play.Pass(0.1);
        // The origin is 60 metres away and 0.1 seconds is too short to run there, so the check is
        // that he has set out, not that he has arrived.
        Assert.NotEqual(arrival, Hero.Place);

        void SetDown(Vector2 place)
        {
            Hero.Pace.Depart();
            Hero.Put(place, 0, Battle.Now);
        }
    }

    [Fact]
    public void OfAFloodOfPinsTenArrive()
    {
        Begin(Citadel);
        Play.Send(First, Enumerable.Repeat(new PinQ(), 1000));
        // The thousand pins come in one go with no time passing between them, so the ten are what
        // the server grants at once; the rest go unanswered.
        Assert.Equal(10, First.Heard.OfType<PinA>().Count());
    }

    [Fact]
    public void WhoClaimsToStandBesideAFarVictimKillsHimNoSoonerThanWhoeverRunsThere()
    {
        const float Distance = 45;
        Begin(Field, players: 2, heroes: 2);
        Walk(Hero, new Vector2(-Distance / 2, 0));
        Walk(Battle.Heroes[1], new Vector2(Distance / 2, 0));

        var start = Battle.Elapsed;
        First.Put(1, Battle.Heroes[1].Place);
        // The condition itself sends a blow each time it is asked, so the claims go on for as long
        // as the victim lives.
        Assert.True(Play.Until(() =>
        {
            Play.Send(First, First.Blow(1, 2, Battle.Now));
            return Battle.Heroes[1].IsDead;
        }));
        // At a run of 5 metres a second, the 45 metres between them take 9 seconds. An earlier
        // death would mean that the claimed place had counted.
        Assert.InRange(Battle.Elapsed - start, 9, 30);
    }

    [Theory]
    [InlineData(10330, true)]
    [InlineData(10620, false)]
    public void ASkillCursesAnEnemyOnceAndHoldsNobodyForGood(int weaponId, bool isCurse)
    {
        BeginWith(weaponId);
        Walk(Battle.Heroes[1], Vector2.UnitX);
        var row = Hero.SkillOf(eAttackNum.SpecialSkill1)!;
        Answer<SpecialSkillUseA>(new SpecialSkillUseQ { DoHeroIndex = 1, InfoSpecialSkill = new() { SpecialSkillId = row.Id } });

        Protocol[] claims =
        [
            new SpecialSkillBuffCircleQ
            {
                DoHeroIndex = 1,
                ConditionEffectIds = [(int)row.VariableValue1],
                BuffCharacterIndexs = [1, 2],
            },
            new SpecialSkillTargetQ { DoHeroIndex = 1, TargetCharacterIndex = 2 },
        ];
        // The list is built once, so the hundred requests are sent one time although the answers
        // are searched twice below.
        var heard = Enumerable.Repeat(claims, 50).SelectMany(both => both).SelectMany(Answers).ToList();
        var cursed = heard.OfType<SpecialSkillBuffA>().SelectMany(answer => answer.BuffInfos!)
            .SelectMany(curse => curse.CharacterBuffs?.Keys.ToList() ?? []);
        // The claim names the hero himself and the foe, fifty times over. With the cursing weapon
        // the foe turns up exactly once and the hero not at all; with the other weapon nobody
        // does.
        Assert.Equal(isCurse ? [2] : [], cursed);
        Assert.InRange(heard.OfType<SpecialSkillTargetA>().Count(), 1, 6);
    }

    [Fact]
    public void NobodyParriesOnItsAssailantsWord()
    {
        Begin(Citadel);
        var area = Visit(eDungeonComponentType.SummonArea);
        var spot = new InfoPos { PosX = area.PositionX, PosZ = area.PositionZ };
        Answer<SummonAreaA>(new SummonAreaQ { DoHeroIndex = 1, SummonAreaIndex = (short)area.Index, ExpectPoss = [spot] });
        Play.Pass(0.1);

        // The first client also speaks for the monster, so it can claim that the monster's blow
        // was parried by its own hero. The blow has to do its damage all the same, and no parry
        // may be counted.
        var blow = First.Blow(Battle.Monsters.Living[0].Index, Hero.Index, Battle.Now);
        ((AttackDamageQ)blow[1]).AttackTryType = eAttackTryType.Parrying;
        Play.Send(First, blow);

        Assert.Equal(0, Hero.Tally.Parries);
        Assert.True(Hero.HitPoint < Hero.HitPointMax);
    }

    [Fact]
    public void ALeapIsFollowedAtARunAndReportsThatALineHeldBackAtOnce()
    {
        Begin(Field, players: 2, heroes: 2);
        Walk(Hero, new Vector2(-60, 0));

        // Six seconds at a run arrive within half a second.
        First.IsPlaying = false;
        Play.Pass(6);
        // Sixty steps of half a metre come in five portions of twelve, 0.1 seconds apart. They
        // cover the 30 metres that six silent seconds at 5 metres a second allow, so the hero ends
        // at -60 + 30 = -30 and nothing is logged.
        foreach (var portion in Enumerable.Range(1, 60).Chunk(12))
        {
            Play.Send(First, portion.Select(step => SyncAt(-60 + step * 0.5f)));
            Play.Pass(0.1);
        }

        Assert.Equal((-30, true), (Hero.Place.X, Log.IsEmpty));

        First.IsPlaying = true;
        // This asks for 100 metres at once, which takes about 20 seconds at a run. After 15 he is
        // still on his way, after 5 more he has arrived, and the log holds a single entry for the
        // whole leap.
        First.Put(1, new Vector2(70, 0));
        Play.Pass(15);
        Assert.InRange(Hero.Place.X, 50, 69);
        Assert.EndsWith("it moves too fast", Assert.Single(Log));
        Play.Pass(5);
        Assert.Equal(70, Hero.Place.X);

        static HeroSyncQ SyncAt(float x) => new() { CharacterSyncInfos = new() { [1] = new SyncInfoPos { PosX = x } } };
    }

    [Theory]
    [InlineData(10310, 27, 32)]
    [InlineData(10510, 12, 17)]
    public void AFloodOfBlowsOrDashesCountsLikeAQuickHand(int weaponId, int fewest, int most)
    {
        BeginWith(weaponId);
        Walk(Battle.Heroes[1], Vector2.UnitX);
        var here = new SyncInfoPlayItem { PlayItemIndex = 1, PosX = Hero.Place.X, PosZ = Hero.Place.Y };
        var dash = new PlayItemUseQ { DoHeroIndex = 1, InfoPlayItem = here };

        for (var step = 0; step < 100; step++)
        {
            // The victim is healed before each blow, so all hundred claims of the ten seconds meet
            // a living target and the attack's own pace sets the limit.
            Battle.Heroes[1].HitPoint = Battle.Heroes[1].HitPointMax;
            Play.Send(First, [.. First.Blow(1, 2, Battle.Now), dash]);
            Play.Pass(0.1);
        }

        Assert.InRange(First.Heard.OfType<AttackDamageA>().Sum(attack => attack.AttackDamageTargets.Count), fewest, most);
        Assert.InRange(First.Heard.OfType<PlayItemUseA>().Count(), 5, 7);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(1, float.NaN)]
    [InlineData(1, float.PositiveInfinity)]
    public void NoRequestForAnothersHeroOrWithoutFiniteNumbersReachesTheOthers(short actor, float number)
    {
        Begin(Field, players: 2, heroes: 2);
        var rival = Battle.Heroes[1];
        Walk(Hero, rival.Place + Vector2.UnitX);
        // The hero stands beside the rival with a full charge, so neither distance nor a missing
        // charge can be what keeps a request from getting through.
        Hero.ChargeTime = Hero.SkillCost;
        var (heard, places) = (Second.Heard.Count, (Hero.Place, rival.Place));

        // With his own hero the claim is false through its number, so types that hold a float are
        // chosen. With the rival's hero it is false through the name, so types with an actor field
        // are chosen.
        var claims = Requests.Where(type => actor == Hero.Index ? HasNumbers(type) : type.GetFields().Any(NamesActor)).ToList();
        claims.ForEach(type => Play.Send(First, (Protocol)Filled(type, actor, number)));

        // An empty selection would pass the checks below without testing anything; this known type
        // shows that the filter still finds requests.
        Assert.Contains(typeof(DirectionMoveQ), claims);
        Assert.Empty(Second.Heard[heard..]);
        Assert.Equal(places, (Hero.Place, rival.Place));
    }

    [Fact]
    public void NoRequestWithMissingPartsBreaksTheBattle()
    {
        Begin(Field, players: 2);
        // Leaving is a proper request that takes the player out of the battle, so it has no place
        // in a test that the battle goes on.
        foreach (var type in Requests.Except([typeof(BattleLeaveQ), typeof(ActionDetectedTimeOutQ)]))
        {
            var request = (Protocol)Filled(type, Hero.Index, number: 0);
            // Filled gives the request its nested records, and each field of a reference type is
            // then emptied: records, lists and texts alike.
            foreach (var part in type.GetFields().Where(field => !field.FieldType.IsValueType))
                part.SetValue(request, null);

            Play.Send(First, request);
            Play.Pass(0.1);
        }

        Assert.False(Battle.IsDecided);
    }

    /// <summary>Whether that attack of the first hero counts.</summary>
    bool Lands(eAttackNum attack, Contender foe)
    {
        // Blow's swing is reused with its state replaced by that of the wanted attack, because a
        // damage claim is refused if the hero is not in the matching state. The result is true if
        // the claim is answered with damage.
        var swing = (HeroBStateQ)First.Blow(1, foe.Index, Battle.Now)[0];
        swing.SyncInfoBState!.BehaviourState = (short)attack.State;
        Play.Send(First, swing);
        return Answers(new AttackDamageQ
        {
            AttackIndex = 1,
            AttackNum = attack,
            HitReferenceId = Hero.SkillOf(attack)!.Hit1,
            TargetIndexs = [foe.Index],
        }).OfType<AttackDamageA>().Any();
    }

    /// <summary>
    /// An array reports the assembly of its elements and counts as a class, so it has to be
    /// excluded by name; otherwise Filled would try to create it without a length. Strings and
    /// lists drop out because they belong to another assembly.
    /// </summary>
    static bool IsRecord(Type type) => type.IsClass && type.Assembly == typeof(Protocol).Assembly && !type.IsArray;

    /// <summary>
    /// The names form one pattern, and the condition after them applies to all of them, so no field
    /// declared by PinQ names an actor. The spelling CharactrerIndex is that of the protocol's own
    /// field.
    /// </summary>
    static bool NamesActor(FieldInfo field) =>
        field.Name is "DoHeroIndex" or "CharacterIndex" or "CharactrerIndex" or "AttackIndex" && field.DeclaringType != typeof(PinQ);

    /// <summary>
    /// The search goes down through nested records but not into arrays, lists or dictionaries. It
    /// relies on records that do not contain their own type, or it would not end.
    /// </summary>
    static bool HasNumbers(Type type) =>
        type == typeof(float) || (IsRecord(type) && type.GetFields().Any(field => HasNumbers(field.FieldType)));

    /// <summary>A request in the name of the actor, with that number wherever it has a fraction.</summary>
    static object Filled(Type type, short actor, float number)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            // The actor's index is set before the other cases are tried, and converted because the
            // fields that hold it need not share one number type. Fields that fit no case keep
            // what the constructor gave them.
            if (NamesActor(field))
                field.SetValue(record, Convert.ChangeType(actor, field.FieldType));
            else if (field.FieldType == typeof(float))
                field.SetValue(record, number);
            else if (IsRecord(field.FieldType))
                field.SetValue(record, Filled(field.FieldType, actor, number));
        }

        return record;
    }
}
