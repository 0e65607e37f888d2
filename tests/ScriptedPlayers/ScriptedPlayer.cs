/*
 * Plays the client's end of a battle connection. The battle calls Send, which passes a decoded
 * copy to Hear; from there FollowCourse tracks the course of the battle, KnownMap the characters
 * and CreditAfter the credits. In the other direction Act turns this knowledge into the requests
 * of one step. A BattleMatch has to arrive first, since teams, weapons and the own index come from
 * it. A failed Expect throws out of Send into the caller.
 */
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
    /// <summary>
    /// Covered in one call of Act, so ten steps a second make 4 units a second.
    /// </summary>
    const float Stride = 0.4f;
    const float Reach = 2;
    const float Sight = 12;
    /// <summary>
    /// At ten steps a second, one blow every 0.8 seconds.
    /// </summary>
    const int StepsBetweenBlows = 8;

    readonly KnownMap map = new();
    /// <summary>
    /// The centre of the next zone; the origin until a LimitZoneChange arrives.
    /// </summary>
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

    /// <summary>
    /// Null until the BattleMatch has arrived, whatever the declared type says; callers test it to
    /// see whether they were let in.
    /// </summary>
    public BattleMatch Opening { get; private set; } = null!;
    public HeroSyncAll? Snapshot { get; private set; }

    /// <summary>0 for an observer.</summary>
    public short Me => map.Me;

    public int Credit { get; private set; }
    public HashSet<short> Driven => map.Driven;
    public bool IsPlaying { get; set; }
    public bool IsClosed { get; private set; }

    /// <summary>Goes on reporting, but moves nobody.</summary>
    public bool StandsStill { get; set; }

    /// <summary>Its account cannot be saved, so that it gets no reward.</summary>
    public bool IsUnpaid { get; set; }

    /// <summary>Of the last game, where several are played in one battle.</summary>
    public BattleReward? Reward => Heard.OfType<BattleReward>().LastOrDefault();

    public T Last<T>() => Heard.OfType<T>().Last();

    public bool Knows(short index) => map.Knows(index);

    public void Put(short index, Vector2 place) => map.Places[index] = place;

    public void Close() => (IsClosed, IsPlaying) = (true, false);

    public void Send(Protocol message)
    {
        // Encoding and decoding give the client a copy of its own, so later changes to the
        // server's object cannot alter what was heard.
        var bytes = Codec.Encode(message);
        // The watch starts after encoding, which thereby counts as the server's time and not as
        // reading.
        var start = Stopwatch.GetTimestamp();
        Expect(bytes.Length < Frames.MaxPayload, "a message fits into a frame");
        Hear(Codec.Decode<Protocol>(bytes)!);
        Reading += Stopwatch.GetElapsedTime(start);
    }

    public void Hear(Protocol message)
    {
        if (message is HeroSyncAll snapshot)
            Snapshot = snapshot;
        else
            Heard.Add(message);

        // The order matters. FollowCourse sets Me and the starting credit from a BattleMatch
        // before the other two use them, and it compares a reward with the credit as it stood
        // before this message.
        FollowCourse(message);
        map.Follow(message);
        Credit = CreditAfter(message);
    }

    /// <summary>What the client sends in a tenth of a second.</summary>
    public List<Protocol> Act(DateTime now)
    {
        if (!IsPlaying)
            return [];

        List<Protocol> requests = [];
        // An observer's index 0 falls out here as long as nobody is placed under it. The own hero
        // must not be in Driven as well, since the dictionary below throws on a repeated key.
        var actors = Driven.Append(Me).Where(index => Knows(index) && !map.Fallen.Contains(index)).ToList();
        steps++;
        if (!StandsStill)
            actors.ForEach(actor => Fight(actor, requests, now));

        if (!StandsStill && isAskedForRematch)
            requests.Add(new ReMatchAskQ { IsReMatch = true });

        // The request is answered once and then forgotten. A player standing still keeps it open
        // and answers when it moves again.
        isAskedForRematch &= StandsStill;

        // Taken after the fighting, so the report holds the places reached in this step. It is
        // sent even when there is no actor left.
        var samples = actors.ToDictionary(actor => actor, actor => SampleOf<SyncInfoPos>(actor, now));
        requests.Add(new HeroSyncQ { CharacterSyncInfos = samples });
        return requests;
    }

    public Protocol[] Blow(short attacker, short target, DateTime now)
    {
        // Heroes strike with the skill set of their weapon. An attacker missing from HeroInfos is
        // taken for a monster, whose id must be known to the map.
        var hero = Opening.HeroInfos.Find(hero => hero.HeroIndex == attacker);
        var skillSet = hero is null
            ? tables.Character.GetData(map.MonsterIdOf(attacker))!.SkillSetIndex
            : tables.Gear.GetData(Loadout.Of(hero, tables).Weapon!.Id)!.SkillSetIndex;
        var state = SampleOf<SyncInfoBState>(attacker, now);
        state.BehaviourState = (short)eBehaviourState.Attack1;

        // The attack state goes out ahead of the damage that belongs to it.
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

    internal static void Expect(bool holds, string promise)
    {
        if (!holds)
            throw new InvalidOperationException($"Broken promise: {promise}.");
    }

    /// <summary>
    /// The map is flat: the Y of a stored place is the Z of the world.
    /// </summary>
    T SampleOf<T>(short actor, DateTime now) where T : SyncInfoPos, new() =>
        new() { PosX = map.Places[actor].X, PosZ = map.Places[actor].Y, SyncTime = now };

    /// <summary>
    /// Monsters are not in HeroInfos and count as team 0, so they leave one another alone and are
    /// enemies of heroes in any other team.
    /// </summary>
    int TeamOf(short index) => Opening.HeroInfos.Find(hero => hero.HeroIndex == index)?.Team ?? 0;

    void Fight(short actor, List<Protocol> requests, DateTime now)
    {
        var here = map.Places[actor];
        // The nearest living enemy within Sight. FirstOrDefault gives 0 when there is none, so
        // index 0 means nobody here.
        var enemy = map.Places.Keys
            .Where(other => TeamOf(other) != TeamOf(actor) && !map.Fallen.Contains(other)
                && Vector2.Distance(map.Places[other], here) < Sight)
            .OrderBy(other => Vector2.Distance(map.Places[other], here))
            .FirstOrDefault();
        var way = (enemy > 0 ? map.Places[enemy] : refuge) - here;

        // An enemy 3 units away is approached to 2.6, 2.2 and 1.8, and is then within Reach. The
        // test also keeps a zero vector from Normalize. Adding the index spreads the blows: actor
        // 3 strikes at steps 5, 13 and 21.
        if (way.Length() > Reach)
            map.Places[actor] += Vector2.Normalize(way) * Stride;
        else if (enemy > 0 && (steps + actor) % StepsBetweenBlows == 0)
            requests.AddRange(Blow(actor, enemy, now));
    }

    void FollowCourse(Protocol message)
    {
        switch (message)
        {
            case BattleMatch opening:
                (Opening, Credit) = (opening, opening.StartCredit);
                // An observer is not among the heroes, so Me stays 0 and no place is set.
                if (opening.HeroInfos.SingleOrDefault(hero => hero.PlayerId == playerId) is { } me)
                {
                    map.Me = me.HeroIndex;
                    Put(Me, KnownMap.PlaceOf(me.SyncInfo));
                }

                break;
            case BattleStart or LoadingEndA { GameState: eLoadingGameState.Gaming }:
                IsPlaying = true;
                break;
            case LimitZoneChange zone:
                refuge = new Vector2(zone.NextCenterX, zone.NextCenterZ);
                break;
            case BattleReward reward:
                // Compared only while playing; a connection that is not in play has no credit
                // count to vouch for.
                Expect(!IsPlaying || reward.Credit == Credit, "both ends count the same credits");
                isAskedForRematch = reward.ReMatchAsk;
                break;
            case BattleEnd or BattleLeaveA { Result: Result.OK }:
                Expect(Reward is not null || Me == 0 || IsUnpaid, "the one reward comes before the end");
                IsPlaying = false;
                break;
            case BattleEndObserver:
                Expect(Me == 0, "only an observer is shown everybody's score");
                IsPlaying = false;
                break;
        }
    }

    /// <summary>
    /// Some messages carry a change, others the new total, which replaces the running count: 100
    /// less a drop of 30 is 70, and a purchase reporting 55 makes it 55. Most arms test whose
    /// credits are meant, and messages about others leave the count alone. KillReward and
    /// FinalStagePassBuyA are not tested and count for whoever hears them.
    /// </summary>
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
}
