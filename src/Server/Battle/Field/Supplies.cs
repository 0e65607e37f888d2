/*
 * Opens all supply points together on a timer and rewards the hero who finishes opening one. Cycle
 * switches the points on and off and announces it; Begin notes an Attempt with its finishing time,
 * and Step completes it or cancels it when its conditions no longer hold. Take then draws a skill,
 * Apply carries it out and fills in the message, and Tell sends each seat its version.
 * ShowAttempts keeps the records of open points in line with the list of attempts.
 */
using System.Numerics;
using Brimzel.Design;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The supply points that open from time to time, and what the first hero to open one brings about.</summary>
sealed class Supplies : Duty
{
    /// <summary>
    /// The time open and the alarm must fit between two openings, or the wait in Cycle would turn
    /// negative: 30 and 15 out of 60 leave 15.
    /// </summary>
    const float SecondsBetweenOpenings = 60;
    const float SecondsOpen = 30;
    const float AlarmSeconds = 15;

    // The targets of a supply skill; any other value means everybody.
    const int Taker = 1;
    const int Enemies = 2;

    readonly Fixtures<MapSupplyInfo> points;
    /// <summary>
    /// Holds at most one attempt for each hero, but several heroes may try the same point.
    /// </summary>
    readonly List<Attempt> attempts = [];
    DateTime closingTime;

    public Supplies(Battle battle)
        : base(battle)
    {
        points = battle.Field.Lay(eDungeonComponentType.Supply, (index, _) => new MapSupplyInfo { Index = index });
        battle.On<SupplyStartGetQ>(Begin, (request, code) =>
            new SupplyStartGetA { Result = code, SupplyIndex = request.SupplyIndex });
        battle.On<SupplyCancelGetQ>((seat, request) => Cancel(attempt => attempt.Hero == seat.Hero));
    }

    /// <summary>In the past on a map without supplies, which the clients pass over.</summary>
    public DateTime FirstOpening => points.All.Count > 0 ? Now.AddSeconds(SecondsBetweenOpenings) : default;

    public DateTime NextOpening { get; private set; }

    public override void Start()
    {
        // FirstOpening is worked out from the present time at each reading, so the value is fixed
        // here for Cycle to count towards.
        NextOpening = FirstOpening;
        if (points.All.Count > 0)
            Rules.Timeline.Start(Cycle());
    }

    public override void Step()
    {
        if (attempts.Count == 0)
            return;

        // At most one attempt is completed in a step. If two are due at the same point, the
        // earlier in the list wins and the other is cancelled below, as the point is then done; at
        // different points, the second has its turn in the next step.
        if (attempts.Find(attempt => attempt.DoneTime <= Now && IsUnderWay(attempt)) is { } done)
        {
            // Taken out first, because Take closes the point and the winner would otherwise be
            // told of a cancellation.
            attempts.Remove(done);
            Take(done.Hero, done.Point);
        }

        Cancel(attempt => !IsUnderWay(attempt));
    }

    /// <summary>Zones show which supplies are open, but not for how long.</summary>
    public void Tell(Seat seat)
    {
        // Before the first opening closingTime is still the default, which lies in the past, so
        // nothing is sent.
        if (Now < closingTime)
            seat.Send(Announcement());
    }

    static bool IsOpen(Fixture<MapSupplyInfo> point) => point.Record.State is eMapSupplyState.OnWait or eMapSupplyState.OnActive;

    /// <summary>
    /// The point must still be open, and the hero must stand within reach under a driver who is
    /// playing. Losing any of these ends the attempt at the next step.
    /// </summary>
    static bool IsUnderWay(Attempt attempt) => IsOpen(attempt.Point)
        && attempt.Hero is { IsStanding: true, Driver.State: SeatState.Playing }
        && attempt.Hero.IsWithin(attempt.Point.Place, Claims.HandReach);

    IEnumerator<float> Cycle()
    {
        while (true)
        {
            // Counted from the start, the first alarm comes at 45 seconds, the opening at 60 and
            // the closing at 90. The next opening is then due at 120, so this wait is 15 and the
            // alarm comes at 105.
            yield return (float)(NextOpening - Now).TotalSeconds - AlarmSeconds;
            Audience.TellAll(new SupplyAlarm { SupplyActiveTime = NextOpening });
            yield return AlarmSeconds;

            // Comes before the announcement, which lists only open points. It also brings back
            // points that were taken last time.
            Switch(eMapSupplyState.OnWait);
            (NextOpening, closingTime) = (Now.AddSeconds(SecondsBetweenOpenings), Now.AddSeconds(SecondsOpen));
            Audience.TellAll(Announcement());
            yield return SecondsOpen;

            // Attempts still running are not touched here; Step cancels them because their points
            // are no longer open.
            Switch(eMapSupplyState.Off);
            Audience.TellAll(new SupplyNextActiveTime { NextActiveTime = NextOpening });
        }
    }

    SupplyActive Announcement() => new()
    {
        SupplyIndexs = [.. points.All.Where(IsOpen).Select(point => point.Record.Index)],
        SupplyExpireTime = closingTime,
    };

    void Switch(eMapSupplyState state)
    {
        foreach (var point in points.All)
            point.Record.State = state;
    }

    void Begin(Seat seat, SupplyStartGetQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var point = points.Reach(hero, request.SupplyIndex, Result.SupplyInfoNull);
        Require(IsOpen(point), Result.SupplyNoActive);

        // Starting again replaces the hero's earlier attempt, here or at another point, and the
        // time begins anew.
        attempts.RemoveAll(attempt => attempt.Hero == hero);
        attempts.Add(new Attempt(hero, point, Now.AddSeconds(hero.Build.SupplySeconds)));
        ShowAttempts();
        seat.Send(new SupplyStartGetA { SupplyIndex = request.SupplyIndex });
    }

    void Cancel(Predicate<Attempt> which)
    {
        // The heroes are told before the removal, while the predicate can still find their
        // attempts.
        foreach (var attempt in attempts.FindAll(which))
            Audience.Tell(attempt.Hero.Driver, new SupplyCancelGetA { SupplyIndex = attempt.Point.Record.Index });

        attempts.RemoveAll(which);
        ShowAttempts();
    }

    /// <summary>A zone's record tells a supply that waits from one that somebody is opening.</summary>
    void ShowAttempts()
    {
        // Closed and taken points are passed over, or this would open them again. A point goes
        // back to waiting only when its last attempt is gone.
        foreach (var point in points.All.Where(IsOpen))
        {
            var isBeingOpened = attempts.Exists(attempt => attempt.Point == point);
            point.Record.State = isBeingOpened ? eMapSupplyState.OnActive : eMapSupplyState.OnWait;
        }
    }

    void Take(Contender taker, Fixture<MapSupplyInfo> point)
    {
        var skill = Random.Pick(Tables.SupplySkill.GatValidData());
        // The dead are left out whatever the target type, and an unlisted type reaches all the
        // others.
        var targets = Battle.Heroes.FindAll(hero => !hero.IsDead && skill.TargetType switch
        {
            Taker => hero == taker,
            Enemies => hero.IsEnemyOf(taker),
            _ => true,
        });
        var news = new SupplyGet
        {
            HeroIndex = taker.Index,
            SupplyIndex = point.Record.Index,
            SupplySkillId = skill.Id,
            OrbIndexs = Battle.Orbs.HandOut(taker, Battle.Rates.SupplyOrbs),
        };

        point.Record.State = eMapSupplyState.Done;
        // Must come before Tell, since it adds the skill's effects to the message.
        Apply(skill, taker, targets, point.Place, news);
        Tell(news);
    }

    /// <summary>A client cannot pick up what it is shown outside its zones. A zone that it enters later brings the piles along.</summary>
    void Tell(SupplyGet news)
    {
        // The full list is set aside because the loop overwrites the message's list for each seat.
        // FindAll builds new lists, so the one that Scatter uses to expire the piles stays whole.
        // Without a credit drop it remains null.
        var piles = news.DropCreditInfos;
        foreach (var seat in Battle.Seats)
        {
            news.DropCreditInfos = piles?.FindAll(pile => Audience.Holds(seat, new Vector2(pile.PosX, pile.PosZ)));
            Audience.Tell(seat, news);
        }
    }

    void Apply(SupplySkill skill, Contender taker, List<Contender> targets, Vector2 place, SupplyGet news)
    {
        // A skill type without a case changes nothing more; the taker still has the orbs.
        switch ((eSupplySkillType)skill.SkillType)
        {
            case eSupplySkillType.Buf:
                news.HeroBuffs = targets.ToDictionary(hero => hero.Index, _ => Rules.Conditions.Fresh(skill.ConditionId)!);
                targets.ForEach(hero => hero.Buffs.Add(skill.ConditionId));
                break;
            case eSupplySkillType.PlayItemLowLvDelete:
                news.RemovePlayItemSlots = RemoveItems(targets, item => item.ItemLevel);
                break;
            case eSupplySkillType.PlayItemHighLvDelete:
                // The minus sign turns the order round: of levels 2 and 4, the keys -2 and -4 make
                // the level 4 item the smallest, so it is lost.
                news.RemovePlayItemSlots = RemoveItems(targets, item => -item.ItemLevel);
                break;
            case eSupplySkillType.GearLvChange:
                news.HeroGearLvChanges = targets.ConvertAll(hero => ChangeGearLevel(hero, (int)skill.Variable1));
                break;
            case eSupplySkillType.PlayItemLvUp:
                // Raises only the taker's items, whatever targets the skill names.
                foreach (var slot in taker.FilledSlots)
                    slot.Item = SpecialFormOf(slot.Item!);

                // A client reads only how many slots the list reaches, the dash's included.
                news.MeLvUpPlayItemSlotIndexs = [0, .. taker.Slots.Select(slot => slot.ItemId)];
                break;
            case eSupplySkillType.CreditDrop:
                news.DropCreditInfos = Battle.Credits.Scatter((int)skill.Variable1, place);
                break;
        }
    }

    /// <summary>Each hero loses the item that comes first in the order.</summary>
    static Dictionary<short, sbyte> RemoveItems(List<Contender> heroes, Func<PlayItem, int> order)
    {
        Dictionary<short, sbyte> emptied = [];
        foreach (var hero in heroes)
        {
            // MinBy gives null for a hero without items, who is then missing from the result.
            // Among equals the first slot is chosen.
            if (hero.FilledSlots.MinBy(slot => order(slot.Item!)) is not { } slot)
                continue;

            slot.Item = null;
            // Turns the slot's index into the numbering of the message, where the first item slot
            // is PlayItem1.
            emptied[hero.Index] = (sbyte)(Array.IndexOf(hero.Slots, slot) + (int)ePlayItemPos.PlayItem1);
        }

        return emptied;
    }

    /// <summary>
    /// An item whose type has no form at the top level is returned unchanged.
    /// </summary>
    PlayItem SpecialFormOf(PlayItem item) =>
        Tables.PlayItem.GetLevelData((ePlayItemType)item.ItemType, GameConstants.MaxPlayItemLevel) ?? item;

    HeroGearLvChange ChangeGearLevel(Contender hero, int levels)
    {
        // The level stays between 1 and the maximum: a hero at 2 who loses 3 ends at 1. Rebuild
        // must follow before the stats are read, so that the message shows those of the new level.
        hero.GearLevel = Math.Clamp(hero.GearLevel + levels, 1, Battle.Factors.MaxGearLevelup);
        hero.Rebuild();
        return new HeroGearLvChange { HeroIndex = hero.Index, GearLv = (short)hero.GearLevel, HeroStat = hero.Build.ToRecord() };
    }

    sealed record Attempt(Contender Hero, Fixture<MapSupplyInfo> Point, DateTime DoneTime);
}
