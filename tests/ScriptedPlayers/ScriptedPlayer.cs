using System.Diagnostics;
using System.Numerics;
using Server;
using Tolvan;
using TolvanBattle;

namespace ScriptedPlayers;

/// <summary>
/// A client in miniature. It knows only what it was told, keeps its credits as the game does, and throws when the server
/// breaks a promise that the game leans on. Those whom it drives walk to the nearest enemy, or into the zone, and strike.
/// </summary>
sealed class ScriptedPlayer(long playerId, int remoteId, ServerTables tables) : ILine<Protocol>
{
    const float Stride = 0.4f;
    const float Reach = 2;
    const float Sight = 12;
    const int StepsBetweenBlows = 8;

    readonly HashSet<short> zones = [];
    readonly Dictionary<short, Vector2> places = [];
    readonly Dictionary<short, int> monsterIds = [];
    readonly HashSet<short> fallen = [];
    Vector2 refuge;
    bool isAskedForRematch;
    int steps;

    public long PlayerId => playerId;
    public int Id => remoteId;
    public string RemoteKey => "key";

    /// <summary>What has arrived, without the snapshots.</summary>
    public List<Protocol> Heard { get; } = [];

    /// <summary>The time that went into reading messages, which is not the server's.</summary>
    public TimeSpan Reading { get; private set; }

    public BattleMatch Opening { get; private set; } = null!;
    public HeroSyncAll? Snapshot { get; private set; }

    /// <summary>0 for an observer.</summary>
    public short Me { get; private set; }

    public int Credit { get; private set; }
    public HashSet<short> Driven { get; } = [];
    public bool IsPlaying { get; set; }
    public bool IsClosed { get; private set; }

    /// <summary>Goes on reporting, but moves nobody.</summary>
    public bool StandsStill { get; set; }

    /// <summary>Of the last game, where several are played in one battle.</summary>
    public BattleReward? Reward => Heard.OfType<BattleReward>().LastOrDefault();

    public T Last<T>() => Heard.OfType<T>().Last();

    public bool Knows(short index) => places.ContainsKey(index);

    public void Put(short index, Vector2 place) => places[index] = place;

    public void Close() => (IsClosed, IsPlaying) = (true, false);

    public void Send(Protocol message)
    {
        var bytes = Codec.Encode(message);
        var start = Stopwatch.GetTimestamp();
        Expect(bytes.Length < Frames.MaxPayload, "a message fits into a frame");
        Hear(Codec.Decode<Protocol>(bytes)!);
        Reading += Stopwatch.GetElapsedTime(start);
    }

    public void Hear(Protocol message)
    {
        if (message is not HeroSyncAll)
            Heard.Add(message);

        FollowCourse(message);
        FollowMap(message);
        Credit = CreditAfter(message);
    }

    /// <summary>What the client sends in a tenth of a second.</summary>
    public List<Protocol> Act(DateTime now)
    {
        if (!IsPlaying)
            return [];

        List<Protocol> requests = [];
        var actors = Driven.Append(Me).Where(index => Knows(index) && !fallen.Contains(index)).ToList();
        steps++;
        if (!StandsStill)
            actors.ForEach(actor => Fight(actor, requests, now));

        if (!StandsStill && isAskedForRematch)
            requests.Add(new ReMatchAskQ { IsReMatch = true });

        isAskedForRematch &= StandsStill;

        var samples = actors.ToDictionary(actor => actor, actor => SampleOf<SyncInfoPos>(actor, now));
        requests.Add(new HeroSyncQ { CharacterSyncInfos = samples });
        return requests;
    }

    public Protocol[] Blow(short attacker, short target, DateTime now)
    {
        var hero = Opening.HeroInfos.Find(hero => hero.HeroIndex == attacker);
        var skillSet = hero is null
            ? tables.Character.GetData(monsterIds[attacker])!.SkillSetIndex
            : tables.Gear.GetData(Loadout.Of(hero, tables).Weapon!.Id)!.SkillSetIndex;
        var state = SampleOf<SyncInfoBState>(attacker, now);
        state.BehaviourState = (short)eBehaviourState.Attack1;

        return
        [
            new HeroBStateQ { CharacterIndex = attacker, SyncInfoBState = state },
            new AttackDamageQ
            {
                AttackIndex = attacker,
                AttackNum = eAttackNum.Attack1,
                HitReferenceId = tables.Skill.GetData(tables.SkillSet.GetData(skillSet)!.Skill1)!.Hit1,
                TargetIndexs = [target],
            },
        ];
    }

    static void Expect(bool holds, string promise)
    {
        if (!holds)
            throw new InvalidOperationException($"Broken promise: {promise}.");
    }

    static Vector2 PlaceOf(SyncInfoPos sample) => new(sample.PosX, sample.PosZ);

    T SampleOf<T>(short actor, DateTime now) where T : SyncInfoPos, new() =>
        new() { PosX = places[actor].X, PosZ = places[actor].Y, SyncTime = now };

    int TeamOf(short index) => Opening.HeroInfos.Find(hero => hero.HeroIndex == index)?.Team ?? 0;

    void Fight(short actor, List<Protocol> requests, DateTime now)
    {
        var here = places[actor];
        var enemy = places.Keys
            .Where(other => TeamOf(other) != TeamOf(actor) && !fallen.Contains(other)
                && Vector2.Distance(places[other], here) < Sight)
            .OrderBy(other => Vector2.Distance(places[other], here))
            .FirstOrDefault();
        var way = (enemy > 0 ? places[enemy] : refuge) - here;

        if (way.Length() > Reach)
            places[actor] += Vector2.Normalize(way) * Stride;
        else if (enemy > 0 && (steps + actor) % StepsBetweenBlows == 0)
            requests.AddRange(Blow(actor, enemy, now));
    }

    void FollowCourse(Protocol message)
    {
        switch (message)
        {
            case BattleMatch opening:
                (Opening, Credit) = (opening, opening.StartCredit);
                if (opening.HeroInfos.SingleOrDefault(hero => hero.PlayerId == playerId) is { } me)
                {
                    Me = me.HeroIndex;
                    Put(Me, PlaceOf(me.SyncInfo));
                }

                break;
            case BattleStart or LoadingEndA { GameState: eLoadingGameState.Gaming }:
                IsPlaying = true;
                break;
            case LimitZoneChange zone:
                refuge = new Vector2(zone.NextCenterX, zone.NextCenterZ);
                break;
            case BattleReward reward:
                Expect(!IsPlaying || reward.Credit == Credit, "both ends count the same credits");
                isAskedForRematch = reward.ReMatchAsk;
                break;
            case BattleEnd or BattleLeaveA { Result: Result.OK }:
                Expect(Reward is not null || Me == 0, "the one reward comes before the end");
                IsPlaying = false;
                break;
            case BattleEndObserver:
                Expect(Me == 0, "only an observer is shown everybody's score");
                IsPlaying = false;
                break;
        }
    }

    void FollowMap(Protocol message)
    {
        switch (message)
        {
            case SyncAllA whole:
                DropZones();
                Show(whole.MyHeroInfoZone);
                fallen.UnionWith(whole.DeadHeroInfos!.Select(dead => dead.HeroIndex));
                break;
            case ObserveHeroA { Result: Result.OK }:
                DropZones();
                break;
            case ZoneChange change:
                zones.ExceptWith(change.OutBattleZoneIndexs ?? []);
                foreach (var zone in change.InBattleZoneInfos!)
                {
                    Expect(zones.Add(zone.Index), "no zone is sent that the client holds");
                    Expect(zone.Characters!.OfType<HeroInfoZone>().All(hero => hero.Index != Me), "the own hero is in no zone");
                    zone.Characters!.ForEach(Show);
                }

                break;
            case ZoneHeroIn entry:
                Show(entry.HeroInfoZone);
                break;
            case ZoneMonsterIn entry:
                Show(entry.MonsterInfoZone);
                break;
            case SummonMonster summons:
                Show(summons.MonsterInfo);
                break;
            case SummonAreaA summons:
                summons.MonsterInfos!.ForEach(Show);
                break;
            case ZoneCharacterOut exit:
                places.Remove(exit.CharacterIndex);
                Driven.Remove(exit.CharacterIndex);
                break;
            case AiControlCapture capture:
                Expect(capture.CaptureCharacterIndexs?.Keys.All(Knows) != false, "only those on the map are captured");
                Driven.UnionWith(capture.CaptureCharacterIndexs?.Keys.ToArray() ?? []);
                Driven.ExceptWith(capture.ReleaseCharacterIndexs ?? []);
                break;
            case HeroSyncAll snapshot:
                Apply(snapshot);
                break;
            case AttackDamageA attack:
                fallen.UnionWith(attack.AttackDamageTargets.Where(hit => hit.DefenderHp <= 0).Select(hit => hit.TargetIndex));
                break;
            case DeadCharacter death:
                fallen.Add(death.DeadCharacterIndex);
                Driven.Remove(death.DeadCharacterIndex);
                break;
            case Rebirth rebirth:
                Revive(rebirth.HeroIndex, rebirth.SyncInfo);
                break;
            case GroggyAwake rescue:
                Revive(rescue.HeroIndex, rescue.SyncInfo);
                break;
        }
    }

    void Apply(HeroSyncAll snapshot)
    {
        Snapshot = snapshot;
        Expect(snapshot.HeroSyncInfos!.Values.All(hero => hero.HitPoint > 0), "no snapshot shows a death");

        var heroes = snapshot.HeroSyncInfos.Select(hero => (hero.Key, Sample: (SyncInfoPos)hero.Value));
        var monsters = snapshot.MonsterSyncInfos!.Select(monster => (monster.Key, (SyncInfoPos)monster.Value));
        foreach (var (index, sample) in heroes.Concat(monsters))
        {
            Expect(Knows(index), "a snapshot names only those who were placed");
            if (index != Me && !Driven.Contains(index))
                Put(index, PlaceOf(sample));
        }
    }

    int CreditAfter(Protocol message) => message switch
    {
        CreditGetA got when got.GetHeroIndex == Me => Credit + got.AddCredit,
        BreakableObjectTakeA got when got.HeroIndex == Me => Credit + got.AddCredit,
        CreditDeviceTakeA got when got.HeroIndex == Me => Credit + got.AddCredit,
        FeverItemGet { FeverItemType: (byte)eFeverItemSelectType.Credit } got when got.DoHeroIndex == Me => Credit + got.ReferenceId,
        KillReward kill => Credit + kill.Credit + kill.WantedCredit,
        KillTeamReward kill when kill.AttackTeam == TeamOf(Me) => Credit + kill.Credit,
        CreditDrop drop when drop.DropHeroIndex == Me => Credit - drop.HeroDropCredit,
        FinalStagePassBuyA pass => Credit - pass.PassCredit,
        ChestItemTakeA take when take.DoHeroIndex == Me => take.HeroCurrentCredit,
        CreditShopBuyA { Result: Result.OK } buy when buy.HeroIndex == Me => buy.HeroCurrentCredit,
        TeamCreditShopBuyA { Result: Result.OK } buy when buy.HeroIndex == Me => buy.HeroCurrentCredit,
        Rebirth rebirth when rebirth.HeroIndex == Me => rebirth.HeroCredit,
        WarpMoveA warp when warp.CharacterIndex == Me => warp.HeroCurrentCredit,
        SyncAllA whole => whole.MyHeroInfoExtra?.Credit ?? Credit,
        _ => Credit,
    };

    void Revive(short hero, SyncInfoPos sample)
    {
        fallen.Remove(hero);
        Driven.Remove(hero);
        Put(hero, PlaceOf(sample));
    }

    void DropZones()
    {
        zones.Clear();
        Driven.Clear();
        foreach (var index in places.Keys.Where(index => index != Me).ToList())
            places.Remove(index);
    }

    void Show(ZoneObject? record)
    {
        if (record is HeroInfoZone hero)
            Put(hero.Index, PlaceOf(hero.SyncInfo));
        else if (record is MonsterInfoZone { MonsterInfo: var monster })
            Show(monster);
    }

    void Show(MonsterInfo monster)
    {
        monsterIds[monster.Index] = monster.Id;
        Put(monster.Index, PlaceOf(monster.SyncInfo));
    }
}
