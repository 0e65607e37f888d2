/*
 * Runs the duel as a state machine that Step drives by comparing Now with phaseEnd. A round goes
 * from Ready through Fight to Pause; GoOn then opens the next shop or hands over to EndGame, which
 * starts a Vote or finishes the match. AfterDeath can end a round early, while messages from
 * clients fill ready and votes for the next Step to read. The phase and its deadline are set
 * together, so a new phase does not run on the old deadline.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>
/// A duel in rounds. Before each round the heroes shop, and after a game they may agree on another one in the same battle.
/// </summary>
sealed class RoundMatch : Contest
{
    const float SecondsToRebirth = 3;

    /// <summary>The clients' banner takes five of them.</summary>
    const int SecondsToVote = 20;

    /// <summary>
    /// Rounds won in the current game. The constructor gives each hero's team a key, so lookups
    /// need no check, and ToDictionary would throw if two heroes shared a team.
    /// </summary>
    readonly Dictionary<sbyte, int> wins;

    /// <summary>The winner of each game.</summary>
    readonly List<sbyte> history = [];

    readonly Dictionary<Contender, bool> votes = [];
    readonly HashSet<Contender> ready = [];
    /// <summary>
    /// DamageDealt of each hero as the fight began; DamageThisRound subtracts it, so that damage
    /// from earlier rounds does not count.
    /// </summary>
    readonly Dictionary<Contender, float> damageBefore = [];
    Phase phase;
    DateTime phaseEnd;

    public RoundMatch(Battle battle)
        : base(battle)
    {
        wins = battle.Heroes.ToDictionary(hero => hero.Team, _ => 0);
        battle.On<RoundReadyQ>((seat, _) => NoteReady(seat));
        battle.On<ReMatchAskQ>(Vote);
    }

    enum Phase
    {
        /// <summary>The shop is open.</summary>
        Ready,

        Fight,

        /// <summary>The last blow sinks in.</summary>
        Pause,

        /// <summary>The two are asked for another game.</summary>
        Vote,
    }

    public override int WorstOpenRank => 2;

    public override bool IsTruce => phase != Phase.Fight;

    /// <summary>
    /// BeginAnew sets the wins back to 0, so a further game counts as not fought until its first
    /// round is won.
    /// </summary>
    public override bool IsFought => wins.Values.Max() > 0;

    public override bool PaysForDeaths => false;

    public override int ShopGroup => phase == Phase.Ready ? Battle.Map.RoundMatchCreditShopGroupId : 0;

    /// <summary>The winners of all games, while another one is offered.</summary>
    public List<sbyte>? Offer => phase == Phase.Vote ? [.. history] : null;

    public int SecondsToAnswer => phase == Phase.Vote ? SecondsToVote : 0;

    public RoundSyncAllInfo Present => new()
    {
        RoundState = phase switch
        {
            Phase.Ready => eRoundState.Ready,
            Phase.Fight => eRoundState.Started,
            _ => eRoundState.End,
        },
        StateEndTime = phaseEnd,
        TeamRoundWins = wins,
    };

    protected override TimeSpan Pause => TimeSpan.Zero;

    protected override IEnumerable<IGrouping<sbyte, Contender>> Contestants => Battle.Heroes.GroupBy(hero => hero.Team);

    bool AreAllThere => Battle.Heroes.TrueForAll(hero => hero.IsBot || hero.Seat!.State == SeatState.Playing);

    public int WinsOf(Contender hero) => wins[hero.Team];

    public override void Start() => OpenShop();

    /// <summary>
    /// At most one branch runs in a step, and their order matters: with one yes and one no, the
    /// refusal ends the match before the branch that counts the votes is tried.
    /// </summary>
    public override void Step()
    {
        var isOver = Now >= phaseEnd;
        // During the vote the last game is already decided, so its winner stands whoever leaves;
        // before that, leaving gives the match to the rival.
        if (Battle.Heroes.Find(hero => hero.HasLeft) is { } leaver)
            Finish(phase == Phase.Vote ? history[^1] : RivalOf(leaver).Team);
        else if (phase == Phase.Ready && (isOver || Battle.Heroes.TrueForAll(hero => hero.IsBot || ready.Contains(hero))))
            Fight();
        else if (phase == Phase.Fight && isOver)
            EndRound(Battle.Heroes.MaxBy(hero => (hero.HitPoint / hero.HitPointMax, DamageThisRound(hero)))!.Team);
        else if (phase == Phase.Pause && isOver)
            GoOn();
        else if (phase == Phase.Vote && (isOver || votes.ContainsValue(false) || !AreAllThere))
            Finish(history[^1]);
        else if (phase == Phase.Vote && votes.Count == Battle.Heroes.Count)
            BeginAnew();
    }

    public override void Describe(Contender victim, Contender? killer, DeadCharacter death)
    {
    }

    public override void AfterDeath(Contender victim)
    {
        // A leaver's death scores no round, since Step finishes the match for his rival.
        if (!victim.HasLeft)
            EndRound(RivalOf(victim).Team);
    }

    protected override int ScoreOf(sbyte team) => wins[team];

    Contender RivalOf(Contender hero) => Battle.Heroes.Find(other => other != hero)!;

    /// <summary>
    /// Settles a round that ran out of time only when both have the same share of hit points left.
    /// </summary>
    float DamageThisRound(Contender hero) => hero.Tally.DamageDealt - damageBefore[hero];

    void OpenShop()
    {
        (phase, phaseEnd) = (Phase.Ready, Now.AddSeconds(Battle.Map.RoundStartWaitTime));
        // Answers from the last round would otherwise close this shop at the next step.
        ready.Clear();
        Battle.Heroes.ForEach(hero => hero.Strip());
        Audience.TellAll(new RoundReadyWait { ServerTime = Now, ReadyEndTime = phaseEnd });
    }

    void NoteReady(Seat seat)
    {
        var hero = seat.Hero.OrRefuse(Result.BattleHeroInfoNull);
        Require(phase == Phase.Ready, Result.BattleState);
        if (ready.Add(hero))
            Audience.TellAll(new RoundReady { HeroIndex = hero.Index });
    }

    void Fight()
    {
        (phase, phaseEnd) = (Phase.Fight, Now.AddSeconds(Battle.Map.RoundTime));
        Battle.Heroes.ForEach(hero => damageBefore[hero] = hero.Tally.DamageDealt);
        Battle.Orbs.WindUpDevices();
        foreach (var seat in Battle.Seats)
        {
            Audience.Tell(seat, new RoundStart
            {
                ServerTime = Now,
                RoundEndTime = phaseEnd,
                SpecialSkillUseTime = seat.Hero?.SkillUseTime ?? default,
            });
        }

        Battle.SafeZone.Open();
    }

    void EndRound(sbyte winner)
    {
        (phase, phaseEnd) = (Phase.Pause, Now.AddSeconds(SecondsToRebirth));
        wins[winner]++;
        Battle.SafeZone.Lift();
        // The phase is Pause by now, so IsTruce keeps Drivers from capturing the bots again before
        // the next fight.
        Battle.Drivers.ReleaseBots();

        // What burns the winner must not kill him now.
        Battle.Heroes.ForEach(hero => hero.Buffs.Clear());
        Audience.TellAll(new RoundEnd { WinTeam = winner, TeamRoundWins = wins });
    }

    void GoOn()
    {
        // With RoundWin 3 and RoundMax 5, for example, 3 to 1 ends the game and 2 to 2 goes on.
        if (wins.Values.Max() >= Battle.Map.RoundWin || wins.Values.Sum() >= Battle.Map.RoundMax)
        {
            EndGame(wins.MaxBy(team => team.Value).Key);
            return;
        }

        foreach (var hero in Battle.Heroes)
        {
            // Added to what is left, so unspent credit carries over.
            hero.Credit += Battle.MapRules.StartCredit;
            Rebirth(hero);
        }

        OpenShop();
    }

    void EndGame(sbyte winner)
    {
        // The history does not hold this game yet. With an ArenaRematchCount of 2 it has 0, 1 and
        // then 2 entries, so the third game is the last.
        if (history.Count >= Battle.Factors.ArenaRematchCount || !AreAllThere)
        {
            Finish(winner);
            return;
        }

        history.Add(winner);
        (phase, phaseEnd) = (Phase.Vote, Now.AddSeconds(SecondsToVote));
        votes.Clear();
        Place(winner);
        Battle.Seats.ForEach(Battle.Office.Book);
        foreach (var bot in Battle.Heroes.Where(hero => hero.IsBot))
            Vote(bot, isWilling: true);
    }

    void Vote(Seat seat, ReMatchAskQ request)
    {
        var hero = seat.Hero.OrRefuse(Result.BattleHeroInfoNull);
        // Checked before the charge, so that a late or second vote costs nothing.
        Require(phase == Phase.Vote && !votes.ContainsKey(hero), Result.BattleState);

        // Whoever cannot pay is refused. If the other one declines, he gets it back.
        if (request.IsReMatch)
            Battle.Office.ChargeAgain(seat, hero);

        Vote(hero, request.IsReMatch);
    }

    void Vote(Contender hero, bool isWilling)
    {
        votes[hero] = isWilling;
        Audience.TellAll(new ReMatchAsk { HeroIndex = hero.Index, IsReMatch = isWilling });
    }

    void BeginAnew()
    {
        Game++;
        foreach (var team in wins.Keys.ToList())
            wins[team] = 0;

        Audience.TellAll(new ReMatchBattle());
        foreach (var hero in Battle.Heroes)
        {
            hero.BeginAnew();
            Rebirth(hero);
        }

        OpenShop();
    }

    void Finish(sbyte winner)
    {
        Place(winner);
        // True sorts above false, so the winner's group comes first.
        Decide(Contestants.OrderByDescending(team => team.Key == winner));
    }

    void Place(sbyte winner) => Battle.Heroes.ForEach(hero => hero.Rank = hero.Team == winner ? 1 : WorstOpenRank);
}
