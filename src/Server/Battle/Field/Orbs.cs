/*
 * Runs the two ways in which heroes come by orbs, and the relics and devices that give them.
 * HandOut pays a bot at once but only notes a player's orbs in OwedOrbs; Claim settles them one by
 * one as the client asks, and PayOwed settles the rest. Relics go through HandOut, while orb
 * devices leave the choice to Rules.Goods. In a battle royal, Forage also feeds each bot on a
 * timer.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The orbs that heroes are owed, the devices that offer them, and the relics that bless.</summary>
sealed class Orbs : Duty
{
    const int RelicSeconds = 45;
    const sbyte TopRelicLevel = 3;

    readonly Fixtures<MapRelicInfo> relics;
    readonly Fixtures<MapOrbDeviceInfo> devices;

    public Orbs(Battle battle)
        : base(battle)
    {
        // The level is at least 1 because TouchRelic uses it, less one, as an index into the relic
        // orbs.
        relics = battle.Field.Lay(eDungeonComponentType.Relic, (index, row) =>
            new MapRelicInfo { Index = index, Lv = (sbyte)Math.Max(row.ReferenceIndex, 1), ActiveTime = Now });
        devices = battle.Field.Lay(eDungeonComponentType.OrbDevice, (index, _) => GoodsRules.OrbDevice(index, step: 1, Now));

        battle.On<OrbTakeQ>(Claim);
        battle.On<RelicGetQ>(TouchRelic);
        // A refusal carries the device's present record, or null when the index is unknown.
        battle.On<OrbDeviceTakeQ>(TakeFromDevice, (request, code) => new OrbDeviceTakeA
        {
            HeroIndex = request.DoHeroIndex,
            OrbDeviceInfo = devices.Find(request.OrbDeviceIndex)?.Record!,
            OrbDeviceTakeResult = code,
        });
    }

    public override void Start()
    {
        if (Battle.Contest is not BattleRoyal)
            return;

        foreach (var bot in Battle.Heroes.Where(hero => hero.IsBot))
            Rules.Timeline.Start(Forage(bot));
    }

    /// <summary>Must run before the first zones are sent.</summary>
    public void WindUpDevices()
    {
        // Replaces the ActiveTime set when the devices were laid, so TakeFromDevice refuses them
        // until the delay is over.
        foreach (var device in devices.All)
            device.Record.ActiveTime = Now.AddSeconds(Battle.Map.OrbDeviceFirstDelayTime);
    }

    /// <summary>A player claims each orb when it has flown to the hero. Bots get theirs at once.</summary>
    /// <returns>The orbs for the message that shows them.</returns>
    public List<int> HandOut(Contender hero, IEnumerable<int> orbIds)
    {
        // A hero who does not stand gets an empty list, so nothing is paid, owed or shown.
        List<int> orbs = hero.IsStanding ? [.. orbIds] : [];
        if (hero.IsBot)
            orbs.ForEach(orb => Rules.Goods.SendOrbTakeA(hero, orb));
        else
            hero.OwedOrbs.AddRange(orbs);

        return orbs;
    }

    /// <summary>Gives a hero the orbs that its client could not claim, if it stands.</summary>
    public void PayOwed(Contender hero)
    {
        if (!hero.IsStanding)
            return;

        // The debt is copied and cleared before anything is paid, so a late claim finds nothing
        // and no orb is paid twice. A hero who does not stand keeps its debt.
        var owed = hero.OwedOrbs.ToList();
        hero.OwedOrbs.Clear();
        owed.ForEach(orb => Rules.Goods.SendOrbTakeA(hero, orb));
    }

    /// <summary>Bots open nothing, so orbs stand in for what a player would find on the way.</summary>
    IEnumerator<float> Forage(Contender bot)
    {
        while (!bot.IsDead)
        {
            // The wait varies from half to one and a half times the rate: 20 seconds become 10 to
            // 30. If the bot dies meanwhile, HandOut gives it nothing and the loop ends.
            yield return Battle.Rates.BotOrbSeconds * (0.5f + Random.NextSingle());
            HandOut(bot, [Random.Pick(Battle.Rates.BotOrbs)]);
        }
    }

    void Claim(Seat seat, OrbTakeQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        // Remove both checks the claim and settles it. It takes out one entry, so an orb owed
        // twice can be claimed twice.
        Require(hero.OwedOrbs.Remove(request.OrbId), Result.OrbCnt);
        Rules.Goods.SendOrbTakeA(hero, request.OrbId);
    }

    void TouchRelic(Seat seat, RelicGetQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var (relic, place) = relics.Reach(hero, request.RelicInfoIndex, Result.RelicInfoNull);
        Require(Battle.IsDue(relic.ActiveTime), Result.RelicInfoActiveTime);

        var blessings = Tables.ConditionEffect.Rows.Where(row => row.Category == (int)eConditionEffectCategory.RelicBuffEffect);
        // Blessing and orb follow the level that the hero found; only then does the relic rise. A
        // relic of level 2 gives a level 2 blessing and RelicOrbs[1], then goes to 3 and stays
        // there, and the answer shows the new level.
        var blessing = Random.Pick([.. blessings.Where(row => row.Level == relic.Lv)]);
        var orbs = HandOut(hero, [Battle.Rates.RelicOrbs[relic.Lv - 1]]);
        relic.Lv = Math.Min((sbyte)(relic.Lv + 1), TopRelicLevel);
        relic.ActiveTime = Now.AddSeconds(RelicSeconds);
        hero.Tally.Relics++;

        var answer = new RelicGetA
        {
            HeroIndex = hero.Index,
            RelicInfoIndex = relic.Index,
            Lv = relic.Lv,
            ActiveTime = relic.ActiveTime,
            MeBuffs = [Buff.Fresh(blessing, Now)],
            OrbIndexs = orbs,
        };
        hero.Buffs.ReplaceRelicBuffs(answer.MeBuffs);
        Audience.Show(answer, hero, place);
    }

    void TakeFromDevice(Seat seat, OrbDeviceTakeQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var (device, place) = devices.Reach(hero, request.OrbDeviceIndex, Result.MapOrbDeviceInfoNull);
        Require(Battle.IsDue(device.ActiveTime), Result.OrbDeviceActiveTime);
        // The record that comes back takes the old one's index and place, so the next request is
        // checked against its new ActiveTime.
        devices.Add(device.Index, Rules.Goods.TakeFromDevice(hero, device), place);
    }
}
