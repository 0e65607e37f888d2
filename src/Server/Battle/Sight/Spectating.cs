/*
 * Lets a seat without a living hero choose whom to follow, and reports to it on a timer. Follow
 * checks the choice, stores it in Followed and has Views rebuild the seat's zones around it; the
 * timer then sends ReportFor to the seats whose Followed is not their own hero. MayWatch limits
 * both the choice and the list in the report.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Lets observers and dead players follow the living.</summary>
sealed class Spectating : Duty
{
    const float SecondsBetweenReports = 0.5f;

    /// <summary>
    /// The second function builds the answer to a refused request, with the code and the index that
    /// was asked for.
    /// </summary>
    public Spectating(Battle battle)
        : base(battle) => battle.On<ObserveHeroQ>(Follow, (request, code) =>
            new ObserveHeroA { Result = code, ObserveHeroIndex = request.ObserveHeroIndex });

    public override void Start() => Battle.Every(SecondsBetweenReports, () =>
    {
        foreach (var seat in Battle.Seats.Where(seat => seat.Followed != seat.Hero))
            Audience.Tell(seat, ReportFor(seat));
    });

    static HeroObservePlayItem RecordOf(ItemSlot slot) => new() { PlayItemId = slot.ItemId, AbleTime = slot.ReadyTime };

    /// <summary>
    /// Only a team battle royal restricts the view, and there an observer without a hero may still
    /// watch anyone.
    /// </summary>
    bool MayWatch(Seat seat, Contender hero) =>
        Battle.Type != eBattleMatchType.TeamBattleRoyal || seat.Hero is null || hero.Team == seat.Hero.Team;

    void Follow(Seat seat, ObserveHeroQ request)
    {
        var hero = Battle.FindHero(request.ObserveHeroIndex).OrRefuse(Result.ObserveHeroInfoNull);
        Require(seat.State == SeatState.Playing && seat.Hero is null or { IsDead: true }, Result.HeroLive);
        Require(!hero.IsDead, Result.ObserveHeroDead);
        Require(MayWatch(seat, hero), Result.ObserveHeroIndex);

        // Must be set before Renew, which drops the seat's zones and steps Drivers; the refresh in
        // that step picks new zones around Followed.
        seat.Followed = hero;
        seat.Send(new ObserveHeroA { ObserveHeroIndex = hero.Index, SyncInfoHero = hero.Sample });
        Battle.Views.Renew(seat);
    }

    SyncForObserve ReportFor(Seat seat) => new()
    {
        Units =
        [
            .. Battle.Heroes.Where(hero => !hero.IsDead && MayWatch(seat, hero)).Select(hero => new SyncForObserveUnit
            {
                HeroIndex = hero.Index,
                Hp = hero.HitPoint,
                HpMax = hero.HitPointMax,
                IsAbleSpecialSkillUse = hero.IsSkillReady,
                Stamina = hero.Stamina,
                StaminaMax = hero.Build.Original.StaminaMax,
            }),
        ],
        HeroObserveInfo = new HeroObserveInfo
        {
            HeroIndex = seat.Followed.Index,
            Credit = seat.Followed.Credit,
            SpecialSkillUseTime = seat.Followed.SkillUseTime,
            SpecialSkillChargeTime = seat.Followed.ChargeTime,
            PlayItems = [.. seat.Followed.Slots.Select(RecordOf)],
        },
    };
}
