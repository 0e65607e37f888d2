/*
 * Registers one handler for each kind of sign; both check the request, build the answer around the
 * hero's index on the server and send it through Audience. An emoticon reaches the seats that hold
 * the hero's zone and his team, a pin his team alone.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Passes on emoticons, and the pins with which team-mates point at places.</summary>
sealed class Signs : Duty
{
    readonly Allowances pins;

    public Signs(Battle battle)
        : base(battle)
    {
        pins = new Allowances(battle.Clock, perSecond: 2, reserve: 10);
        battle.On<EmoticonQ>(ShowEmoticon);
        battle.On<PinQ>(ShowPin);
    }

    void ShowEmoticon(Seat seat, EmoticonQ request)
    {
        // A fallen bot still shows a face now and then.
        var hero = Battle.FindHero(request.DoHeroIndex).OrRefuse(Result.CharacterInfoNull);
        // The driver is compared, not the seat's own hero, so a client can also answer for the
        // bots it drives.
        Require(seat.State == SeatState.Playing && hero.Driver == seat, Result.AiControlRemoteId);
        Require(request.Emoticon is >= 0 and < (short)eEmoticonType.Max, Result.GoodsType);

        var answer = new EmoticonA { DoHeroIndex = hero.Index, Emoticon = request.Emoticon };
        foreach (var other in Battle.Seats.Where(other => Audience.Holds(other, hero.Place) || other.Hero?.Team == hero.Team))
            Audience.Tell(other, answer);
    }

    void ShowPin(Seat seat, PinQ request)
    {
        Require(Claims.AreSane(request.MapPosX, request.MapPosZ), Result.SyncInfoNull);

        var hero = seat.Hero.OrRefuse(Result.BattleHeroInfoNull);
        // A pin beyond the player's allowance is dropped without an answer, not refused.
        if (!pins.Of(seat.Entrant.PlayerId).TryTake(1))
            return;

        var pin = new PinA
        {
            DoHeroIndex = hero.Index,
            MapPosX = request.MapPosX,
            MapPosZ = request.MapPosZ,
            PinType = request.PinType,
        };
        Audience.TellTeam(pin, hero.Team);
    }
}
