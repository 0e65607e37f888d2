/*
 * Takes a player's seat from a new connection to play. Admit ties the line to the seat and sets it
 * to Loading, and FinishLoading moves it on: to Loaded before the start, or straight to Playing
 * with the whole state if the battle is running. Step starts the battle once nobody is waited for
 * or patience has run out, and turns the loaded seats into playing ones. Those who load later come
 * in through FinishLoading like a returning player.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Lets the players in, starts the battle when they have loaded, and brings those who return up to date.</summary>
sealed class Entrance
{
    const int DashItemId = 1;

    /// <summary>A returning client needs a few frames to settle who is dead, and passes over what it is told of the dead.</summary>
    const float SettlingSeconds = 0.3f;

    static readonly TimeSpan LoadingPatience = TimeSpan.FromSeconds(30);

    readonly Battle battle;
    /// <summary>
    /// Null until the first player has loaded, since patience is counted from then.
    /// </summary>
    DateTime? latestStart;

    public Entrance(Battle battle)
    {
        this.battle = battle;
        battle.On<LoadingPercentQ>(PassOnProgress);
        battle.On<LoadingEndQ>((seat, _) => FinishLoading(seat));
    }

    /// <returns>Null when the entry is refused.</returns>
    public Seat? Admit(long playerId, ILine<Protocol> line, eReconnectType reconnect)
    {
        // An unknown player finds no seat, and the null fails both patterns below, so he is
        // refused like the others.
        var seat = battle.Seats.Find(seat => seat.Entrant.PlayerId == playerId);
        // A seat that is already settled lets its player back in only if he has paid, his hero has
        // not left and the battle is undecided. A refusal, whether from the check or from the
        // charge, is answered on the new line, and the seat keeps its former one.
        try
        {
            // Whoever comes only after his hero's death would be charged for watching.
            Require(
                seat is { IsSettled: false } || (seat is { HasPaid: true, Hero.HasLeft: false } && !battle.IsDecided),
                Result.BattleNull);
            battle.Office.Charge(seat);
        }
        catch (RefusedException refused)
        {
            line.Send(new MatchEnterA { result = refused.Code });
            return null;
        }

        // This must come before the new line is set. Drop does nothing unless the line it is given
        // is still the seat's own, so the other order would leave the driver undismissed and the
        // hero moving.
        if (seat.Line is { } former)
        {
            former.Send(new DuplicateUser());
            former.Close();
            battle.Exits.Drop(seat, former);
        }

        (seat.Line, seat.State) = (line, SeatState.Loading);
        seat.Send(new MatchEnterA { RoomKey = line.RemoteKey });
        // A client that reconnects within the running game gets no opening, only the answer to its
        // entry.
        if (reconnect != eReconnectType.Reconnect_In_Game)
            seat.Send(Opening());

        if (seat.Reward is { } reward)
            seat.Send(reward);

        return seat;
    }

    public void Step()
    {
        // A player who is away is waited for until he is overdue. After that he no longer holds up
        // the others.
        var isAnyoneExpected = battle.Seats.Exists(seat => seat.State != SeatState.Loaded && !battle.Exits.IsOverdue(seat));
        // The negated comparison matters while latestStart is null: it keeps the battle waiting,
        // where a plain "earlier than" would be false and start it at once. If the first player
        // has loaded at second 10 and another is still loading, the battle starts from second 40.
        if (battle.StartTime is not null || (isAnyoneExpected && !(battle.Now >= latestStart)))
            return;

        foreach (var seat in battle.Seats.Where(seat => seat.State == SeatState.Loaded))
            LetPlay(seat);

        battle.Start();
    }

    BattleMatch Opening() => new()
    {
        HeroInfos = battle.Heroes.ConvertAll(hero => hero.Record),
        BattleModeId = battle.Mode.Id,
        MapId = battle.Map.Id,
        MatchType = (int)battle.Type,
        StartCredit = battle.MapRules.StartCredit,
        EventContentsChangeID = battle.MonsterEvent?.Id ?? 0,
    };

    void PassOnProgress(Seat seat, LoadingPercentQ request)
    {
        var hero = seat.Hero.OrRefuse(Result.BattleHeroInfoNull);
        // The number comes from the client, so it is held between 0 and 100 before others see it.
        var progress = new LoadingPercentA { HeroIndex = hero.Index, Percent = sbyte.Clamp(request.Percent, 0, 100) };
        foreach (var other in battle.Seats.Where(other => other != seat && other.State != SeatState.Playing))
            other.Send(progress);
    }

    void FinishLoading(Seat seat)
    {
        // Only an admitted seat that is still loading may report the end. Once it is Loaded or
        // Playing, a second report is refused.
        Require(seat.State == SeatState.Loading, Result.BattleState);

        // A battle that is already decided gets only the answer: the seat stays as it is and no
        // state follows.
        var state = battle.StartTime is null ? eLoadingGameState.Common
            : battle.IsDecided ? eLoadingGameState.GameEnd
            : eLoadingGameState.Gaming;
        var answer = new LoadingEndA { HeroIndex = BattleRules.Nobody, GameState = state, ObserveHeroIndex = BattleRules.Nobody };
        // A seat without a hero is an observer's. The hero chosen for it is also kept in the seat,
        // so that server and client follow the same one.
        if (seat.Hero is { } hero)
            answer.HeroIndex = hero.Index;
        else
            answer.ObserveHeroIndex = (seat.Followed = WhomToFollow(seat)).Index;

        seat.Send(answer);
        if (state == eLoadingGameState.Common)
        {
            seat.State = SeatState.Loaded;
            // Only the first to load sets the limit, so later ones cannot push it back. The step
            // right after it starts the battle without delay if this was the last one expected.
            latestStart ??= battle.Now + LoadingPatience;
            Step();
        }
        else if (state == eLoadingGameState.Gaming)
        {
            LetPlay(seat);
            seat.Hero?.Pace.Return();
            seat.Send(WholeState(seat));
            battle.Views.Renew(seat);
            battle.Rules.Timeline.Start(TellNews(seat));
        }
    }

    /// <summary>
    /// A dead hero is exchanged for the first living one. If nobody lives, the seat stays with the
    /// one it had.
    /// </summary>
    Contender WhomToFollow(Seat seat) =>
        seat.Followed.IsDead ? battle.Heroes.Find(hero => !hero.IsDead) ?? seat.Followed : seat.Followed;

    /// <summary>What the others have learnt from messages of which the whole state holds nothing.</summary>
    IEnumerator<float> TellNews(Seat seat)
    {
        yield return SettlingSeconds;

        // The player may have dropped again during the wait, and then the news is not sent.
        if (seat.State != SeatState.Playing)
            yield break;

        // The dead are left out. Their records are part of the whole state.
        foreach (var hero in battle.Heroes.Where(hero => !hero.IsDead))
            seat.Send(new GearLvChange { HeroIndex = hero.Index, GearLv = (short)hero.GearLevel, HeroStat = hero.Build.ToRecord() });

        battle.Wanted.Tell(seat);
        battle.Supplies.Tell(seat);
        if (seat.Hero is { } own)
            battle.Orbs.PayOwed(own);
    }

    void LetPlay(Seat seat) => (seat.State, seat.LastSync) = (SeatState.Playing, battle.Now);

    /// <summary>
    /// Requires a started battle, which FinishLoading has checked. The fields for one kind of
    /// contest are null or false under any other rule.
    /// </summary>
    SyncAllA WholeState(Seat seat) => new()
    {
        StartServerTime = battle.StartTime!.Value,
        CurrentServerTime = battle.Now,
        MyHeroInfoZone = (HeroInfoZone?)seat.Hero?.ToZoneRecord(),
        MyHeroInfoExtra = seat.Hero is { } hero ? BelongingsOf(hero, seat) : null,
        DeadHeroInfos = [.. battle.Heroes.Select(hero => hero.Death).OfType<DeadHeroInfo>()],
        SupplyActiveTime = battle.Supplies.NextOpening,
        HeroBattleInfos = battle.Heroes.ToDictionary(hero => hero.Index, hero => ScoreOf(hero.Tally)),
        TeamDeathMatchScores = (battle.Contest as DeathMatch)?.Scores,
        IsSuddenDeath = battle.Contest is DeathMatch { IsSuddenDeath: true },
        RoundSyncAllInfo = (battle.Contest as RoundMatch)?.Present,
        GMChallengeScheduleId = seat.Entrant.ChallengeScheduleId,
        RankingTwoScheduleId = seat.Entrant.RankingScheduleId,
        LimitZone = battle.SafeZone.Present,
        MyEventMonsterKillCnt = seat.Hero?.Tally.EventMonsterKills ?? 0,
    };

    /// <summary>
    /// The two kinds of pass are packed as bits into one number. Ready times are keyed by item
    /// type, so only the first slot of each type is taken: a second one would be a duplicate key
    /// and make ToDictionary throw.
    /// </summary>
    static HeroInfoExtra BelongingsOf(Contender hero, Seat seat) => new()
    {
        Credit = hero.Credit,
        FinalStagePass = (sbyte)((hero.HasFreePass ? HeroInfoExtra.FreePassBit : 0)
            | (hero.HasBoughtPass ? HeroInfoExtra.CreditPassBit : 0)),
        GearBuffStackInfos = hero.Buffs.Stacks.ToDictionary(
            stack => (byte)stack.Key, stack => new GearBuffStackInfo { Cnt = stack.Value.Count, DoTime = stack.Value.LastAddedTime }),
        SlotPlayItemIndexs = [DashItemId, .. hero.Slots.Select(slot => slot.ItemId)],
        PlayItemCoolTimes = hero.FilledSlots
            .DistinctBy(slot => slot.Item!.ItemType)
            .ToDictionary(slot => slot.Item!.ItemType, slot => slot.ReadyTime),
        CompleteBattleAchieves = hero.Tally.Achievements,
        SpecialSkillUseTime = hero.SkillUseTime,
        SeasonQuestInfoCnt = seat.Standings.QuestCount + hero.Tally.SeasonQuestCount,
        SeasonQuestThisBattleAddCnt = hero.Tally.SeasonQuestCount,
        FeverPoint = hero.FeverPoint,
        SoldOutTeamCreditShopIds = hero.SoldOutTeamProducts,
    };

    /// <summary>
    /// KillsThisLife goes back to 0 at a rebirth while Kills runs on. The score is the hero's own,
    /// which DeathMatch raises for the killer, and not that of his team.
    /// </summary>
    static HeroBattleInfo ScoreOf(Tally tally) => new()
    {
        KillCntAll = (short)tally.Kills,
        KillCntAfterRebirth = (short)tally.KillsThisLife,
        DeathCnt = (short)tally.Deaths,
        DeathMatchScore = tally.Score,
        BonusTpId = tally.BonusCard.EquipmentId,
        BonusTpAmount = tally.BonusCard.Amount,
    };
}
