using System.Numerics;
using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>
/// One battle, without sockets: requests go in, messages go out to the seats, and it steps ten times a second.
/// It holds what its duties share; each of them registers the requests that it answers.
/// </summary>
sealed class Battle : IBattleHost
{
    /// <summary>After a longer stall the rest is skipped, rather than burnt into the heroes all at once.</summary>
    const float LongestStep = 2;

    static readonly TimeSpan StepInterval = TimeSpan.FromMilliseconds(100);

    readonly Dictionary<Type, Action<Seat, Protocol>> handlers = [];
    readonly HashSet<(Seat?, string)> suspicions = [];
    readonly FighterLedger ledger;
    readonly Action<string> log;
    DateTime lastStep;
    DateTime nextStep;

    public Battle(long index, BattleOrder order, LocalServers servers, TimeProvider clock, Random random)
    {
        Index = index;
        Tables = servers.Tables;
        Clock = clock;
        Random = random;
        log = servers.Log;
        Mode = Tables.BattleMode.GetData(order.ModeId).OrRefuse(Result.BattleNull);
        Map = Tables.Map.GetData(order.MapId).OrRefuse(Result.BattleNull);
        MapRules = Tables.MatchRules.GetData(order.MapId).OrRefuse(Result.BattleNull);
        MonsterEvent = IsAmongFriends
            ? null
            : Tables.EventContentsChange.GetCurrentDataByType(eEventContentChangeType.KillEventMonster, Now);
        lastStep = nextStep = Now;

        Rules = new BattleRules(Tables, this);
        ledger = new FighterLedger(Tables, Find);
        Field = new Battlefield(this);
        (Heroes, Seats) = servers.Accounts.Change(transaction => new Casting(this, order, transaction).Cast());

        Audience = new Audience(this);
        Office = new BookingOffice(this, servers);
        Entrance = new Entrance(this);
        Exits = new Exits(this);
        Contest = Type switch
        {
            eBattleMatchType.TeamDeathMatch => new DeathMatch(this),
            eBattleMatchType.SingleRoundMatch => new RoundMatch(this),
            _ => new BattleRoyal(this),
        };
        Views = new Views(this);
        Drivers = new Drivers(this);
        Sync = new Sync(this);
        Spectating = new Spectating(this);
        Hits = new Hits(this);
        Upkeep = new Upkeep(this);
        Deaths = new Deaths(this);
        Progress = new Progress(this);
        SafeZone = new SafeZone(this);
        Wanted = new Wanted(this);
        Credits = new Credits(this);
        Orbs = new Orbs(this);
        Supplies = new Supplies(this);
        Monsters = new Monsters(this);

        // The order of a step: what harms, then the deaths that follow, then what the clients are shown of it.
        Duties =
        [
            Hits, new Projectiles(this), new PlayItems(this), Upkeep, SafeZone, Wanted,
            Credits, Orbs, Supplies, Monsters, new Chests(this), new Shops(this), new Passages(this), new Signs(this),
            Deaths, Contest, Progress, Drivers, Sync, Spectating,
        ];
    }

    /// <summary>A message of the battle rules has been booked and sent.</summary>
    public event Action<Protocol>? Delivered;

    public long Index { get; }
    public ServerTables Tables { get; }
    public TimeProvider Clock { get; }
    public Random Random { get; }
    public BattleMode Mode { get; }
    public Map Map { get; }
    public MatchRules MapRules { get; }
    public EventContentsChange? MonsterEvent { get; }

    public BattleRules Rules { get; }
    public Battlefield Field { get; }

    /// <summary>In the order of their indexes, which count from 1.</summary>
    public List<Contender> Heroes { get; }

    public List<Seat> Seats { get; }

    public Audience Audience { get; }
    public BookingOffice Office { get; }
    public Entrance Entrance { get; }
    public Exits Exits { get; }
    public Contest Contest { get; }
    public Views Views { get; }
    public Drivers Drivers { get; }
    public Sync Sync { get; }
    public Spectating Spectating { get; }
    public Hits Hits { get; }
    public Upkeep Upkeep { get; }
    public Deaths Deaths { get; }
    public Progress Progress { get; }
    public SafeZone SafeZone { get; }
    public Wanted Wanted { get; }
    public Credits Credits { get; }
    public Orbs Orbs { get; }
    public Supplies Supplies { get; }
    public Monsters Monsters { get; }

    public DateTime Now => Clock.GetUtcNow().UtcDateTime;
    public FactorREF Factors => Tables.Factors;
    public BattleRates Rates => Tables.Rates;
    public eBattleMatchType Type => (eBattleMatchType)MapRules.MatchType;
    public bool HasTeams => Type is eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamBattleRoyal;

    /// <summary>A battle of a private room, which is played for nothing but the fun of it.</summary>
    public bool IsAmongFriends =>
        Mode.BattleVariation is (int)eBattleVariation.TogetherSinglePlay or (int)eBattleVariation.TogetherTeamPlay;

    /// <summary>Null while the players load.</summary>
    public DateTime? StartTime { get; private set; }

    public double Elapsed => StartTime is { } start ? (Now - start).TotalSeconds : 0;

    /// <summary>The winner is known, and nobody is hurt any more.</summary>
    public bool IsDecided => Contest.Winner is not null;

    /// <summary>Nothing more will be sent.</summary>
    public bool IsOver => IsDecided && Seats.TrueForAll(seat => seat.State == SeatState.Gone);

    public IEnumerable<Actor> Actors => Heroes.Concat<Actor>(Monsters.Living);

    IEnumerable<IFighter> IBattleHost.Fighters => Actors;

    Duty[] Duties { get; }

    public Actor? Find(short index) => FindHero(index) ?? (Actor?)Monsters.Find(index);

    public Contender? FindHero(short index) => index >= 1 && index <= Heroes.Count ? Heroes[index - 1] : null;

    /// <param name="refusal">The answer that carries a refusal's code, for a request that has one.</param>
    public void On<TRequest>(Action<Seat, TRequest> handle, Func<TRequest, Result, Protocol>? refusal = null)
        where TRequest : Protocol =>
        handlers.Add(typeof(TRequest), (seat, request) =>
        {
            try
            {
                handle(seat, (TRequest)request);
            }
            catch (RefusedException refused)
            {
                seat.Send(refusal?.Invoke((TRequest)request, refused.Code)
                    ?? new ReqError { ReqId = request.ProtocolId, ReqResult = refused.Code });
            }
        });

    /// <summary>Requests that no duty answers are passed over.</summary>
    public void Receive(Seat seat, Protocol request)
    {
        if (seat.State == SeatState.Gone || !handlers.TryGetValue(request.GetType(), out var handle))
            return;

        handle(seat, request);
        Deaths.Resolve();
    }

    /// <summary>Logs, once for each player, a claim that no sound client makes.</summary>
    public void Suspect(Actor actor, string claim)
    {
        if (suspicions.Add((actor.Driver, claim)))
            log($"Refused in battle {Index} from player {actor.Driver?.Entrant.PlayerId}: {claim}");
    }

    /// <summary>Takes a step when one is due.</summary>
    public void Update()
    {
        var now = Now;
        if (now < nextStep)
            return;

        var seconds = Math.Min((float)(now - lastStep).TotalSeconds, LongestStep);
        lastStep = now;
        nextStep = now - nextStep > StepInterval ? now + StepInterval : nextStep + StepInterval;

        Entrance.Step();
        if (StartTime is null)
            return;

        if (!IsDecided)
            Rules.Step(seconds);

        foreach (var duty in Duties)
        {
            if (!IsDecided || duty.OutlastsDecision)
                duty.Step();
        }

        Exits.Step();
    }

    public void Start()
    {
        StartTime = Now;
        Orbs.WindUpDevices();
        Drivers.Step();
        Audience.TellAll(new BattleStart { ServerTime = Now, SupplyActiveTime = Supplies.FirstOpening });

        foreach (var duty in Duties)
            duty.Start();
    }

    /// <summary>Calls the action again and again until the battle is decided.</summary>
    public void Every(float seconds, Action action)
    {
        Rules.Timeline.Start(Repeat());

        IEnumerator<float> Repeat()
        {
            while (true)
            {
                yield return seconds;
                action();
            }
        }
    }

    public void Deliver(Protocol message)
    {
        ledger.Apply(message);
        Audience.Route(message);
        Delivered?.Invoke(message);
    }

    public short ZoneOf(Vector2 place) => Field.Grid.IndexAt(place.X, place.Y);

    IFighter? IBattleHost.Find(short index) => Find(index);

    bool IBattleHost.IsUntouchable(IFighter fighter) => IsDecided || Contest.IsTruce;

    void IBattleHost.OnStackWritten(IFighter source, IFighter target, ConditionEffect condition) => Audience.Show(
        new GearBuffStackCntAdd
        {
            DoCharacterIndex = source.Index,
            ConditionEffectId = condition.Id,
            GearBuffStackCnts = new() { [target.Index] = target.Buffs.StackCount(condition) },
        },
        (Actor)target);
}
