/*
 * Pays heroes credits from map piles, breakables, devices and drones, and turns lost credits into
 * new piles. The constructor lays the fixtures and binds each request to its handler, which checks
 * the hero and its reach, changes the fixture, pays and then shows the result. Scatter makes new
 * piles for DropHalf and for supply skills, and a timeline run removes them when they expire. Laid
 * and dropped piles share one run of index numbers through lastPile, so PickUp can look an index
 * up in both sets.
 */
using System.Numerics;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Where credits come from: piles, things to smash, devices and drones. The first to ask gets them.</summary>
sealed class Credits : Duty
{
    const int CreditsInAPile = 40;
    const int MostPiles = 5;
    const float PileDistance = 1.5f;
    /// <summary>
    /// Stands in the pile index of an answer when the credits came from no pile, as with a drone's.
    /// </summary>
    const short NoPile = -1;

    readonly Fixtures<MapFileCreditInfo> laidOut;
    readonly Fixtures<MapServerCreditInfo> dropped;
    readonly Fixtures<MapBreakableObjectInfo> breakables;
    readonly Fixtures<MapCreditDeviceInfo> devices;

    /// <summary>Both kinds of pile are asked for by one index.</summary>
    short lastPile;

    public Credits(Battle battle)
        : base(battle)
    {
        var (field, rates) = (battle.Field, battle.Rates);
        laidOut = field.Lay(eDungeonComponentType.FieldCredit, (index, _) =>
            new MapFileCreditInfo { Index = index, Credit = rates.PileCredit });
        dropped = field.Reserve<MapServerCreditInfo>();
        breakables = field.Lay(eDungeonComponentType.BreakableObject, (index, _) => new MapBreakableObjectInfo { Index = index });
        // A device starts at level 1 and ready at once, so the rates must hold at least one device
        // amount.
        devices = field.Lay(eDungeonComponentType.CreditDevice, (index, _) =>
            new MapCreditDeviceInfo { Index = index, Lv = 1, CreditAmount = rates.DeviceCredits[0], ActiveTime = Now });
        // Dropped piles are numbered on from the highest laid index, which keeps the two sets
        // apart. Without laid piles this is 0, and the first drop gets 1.
        lastPile = laidOut.All.Select(pile => pile.Record.Index).DefaultIfEmpty().Max();

        battle.On<CreditGetQ>(PickUp, (request, code) =>
            new CreditGetA { Result = code, GetHeroIndex = request.DoHeroIndex, CreditIndex = request.CreditIndex });
        battle.On<BreakableObjectTakeQ>(Smash);
        battle.On<CreditDeviceTakeQ>(Empty);
    }

    public override void Start()
    {
        foreach (var hero in Battle.Heroes.Where(hero => hero.Record.SelDroneId > 0))
        {
            foreach (var ability in Tables.Drone.GetAbilityList(hero.Record.SelDroneId))
            {
                // VariableValue2 is the time between payments and VariableValue1 the credits of
                // each.
                if (ability.AbliltyType == (int)eDroneAbility.TickAddCredit)
                    Battle.Every(ability.VariableValue2, () => Mint(hero, (int)ability.VariableValue1));
            }
        }
    }

    public void DropHalf(Contender hero)
    {
        // Integer division rounds the loss down: a hero with 7 credits loses 3 and keeps 4, and
        // one with a single credit drops nothing.
        var lost = hero.Credit / 2;
        if (lost < 1)
            return;

        hero.Credit -= lost;
        var drop = new CreditDrop
        {
            DropHeroIndex = hero.Index,
            HeroDropCredit = lost,
            HeroCurrentCredit = hero.Credit,
            DropCreditInfos = Scatter(lost, hero.Place),
            DropCreditType = eDropCreditType.Dead,
        };
        Audience.Show(drop, hero);
    }

    /// <summary>Lays the credits in a ring of piles; the caller tells of them.</summary>
    public List<MapServerCreditInfo> Scatter(int credits, Vector2 centre)
    {
        // One pile for each full 40 credits, but at least one and at most five: 30 gives 1, 100
        // gives 2 and 250 gives 5.
        var count = Math.Clamp(credits / CreditsInAPile, 1, MostPiles);
        var (turn, seconds) = (Random.NextSingle(), Battle.Factors.CreditDropDurationsec);
        List<MapServerCreditInfo> piles = [];
        for (var number = 0; number < count; number++)
        {
            // One random turn serves the whole ring, so the piles stay evenly spaced while the
            // ring as a whole lies differently each time.
            var (sin, cos) = float.SinCos(float.Tau * (turn + number) / count);
            var place = centre + new Vector2(sin, cos) * PileDistance;
            // Adding the pile's number before dividing spreads the remainder, so the piles add up
            // to the exact sum: 101 credits in two piles become 50 and 51.
            var pile = new MapServerCreditInfo
            {
                Index = ++lastPile,
                Credit = (credits + number) / count,
                PosX = place.X,
                PosZ = place.Y,
                ExpireTime = Now.AddSeconds(seconds),
            };
            dropped.Add(pile.Index, pile, place);
            piles.Add(pile);
        }

        Rules.Timeline.Start(Expire());
        return piles;

        IEnumerator<float> Expire()
        {
            yield return seconds;
            // This is the same list that the caller receives, so a caller must not take piles out
            // of it, or they would never expire. Some may have been picked up by now.
            piles.ForEach(pile => dropped.Remove(pile.Index));
        }
    }

    static CreditGetA Give(Contender hero, int credits, short pile)
    {
        // Credits are earned first, because the answer reports the hero's new total.
        hero.Earn(credits);
        return new CreditGetA { GetHeroIndex = hero.Index, CreditIndex = pile, AddCredit = credits, HeroCurrentCredit = hero.Credit };
    }

    static void Mint(Contender hero, int credits)
    {
        // The timer runs on through death; a dead hero only misses the payments that fall due
        // meanwhile.
        if (!hero.IsDead)
            Audience.Tell(hero.Seat, Give(hero, credits, NoPile));
    }

    void PickUp(Seat seat, CreditGetQ request)
    {
        var (hero, index) = (Battle.ActingHero(seat, request.DoHeroIndex), request.CreditIndex);
        // The place comes from the pile's own fixture, not from the request, and the reach is
        // checked before anything is removed, so a refused hero leaves the pile lying.
        var (credits, place) = laidOut.Find(index) is { } pile ? (pile.Record.Credit, pile.Place)
            : dropped.Find(index) is { } drop ? (drop.Record.Credit, drop.Place)
            : throw new RefusedException(Result.CreditInfoNull);
        hero.RequireNear(place);

        // The index is in only one of the two sets, so one of these calls finds nothing to remove.
        laidOut.Remove(index);
        dropped.Remove(index);
        Audience.Show(Give(hero, credits, index), hero, place);
    }

    void Smash(Seat seat, BreakableObjectTakeQ request)
    {
        var (hero, index) = (Battle.ActingHero(seat, request.DoHeroIndex), request.BreakableObjectIndex);
        var place = breakables.Reach(hero, index, Result.BreakableObjectInfoNull, Claims.StrikeReach).Place;
        var credits = Random.Pick(Battle.Rates.BreakableCredits);

        breakables.Remove(index);
        hero.Earn(credits);

        var answer = new BreakableObjectTakeA
        {
            HeroIndex = hero.Index,
            BreakableObjectIndex = index,
            AddCredit = credits,
            HeroCurrentCredit = hero.Credit,
        };
        Audience.Show(answer, hero, place);
        Battle.Progress.Search(hero, eSeasonQuestCategory.FindBreakObjectFrog, Battle.Factors.SeasonquestBoFrog);
    }

    void Empty(Seat seat, CreditDeviceTakeQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var (device, place) = devices.Reach(hero, request.CreditDeviceIndex, Result.MapCreditDeviceInfoNull);
        Require(Battle.IsDue(device.ActiveTime), Result.OrbDeviceActiveTime);

        // The amount is read before the record moves on, since the hero is paid for the level it
        // found.
        var (credits, amounts) = (device.CreditAmount, Battle.Rates.DeviceCredits);
        // Levels count from 1 and stop at the last amount. With three amounts, successive takings
        // pay amounts[0], amounts[1], amounts[2] and then amounts[2] again.
        device.Lv = (sbyte)Math.Min(device.Lv + 1, amounts.Length);
        device.CreditAmount = amounts[device.Lv - 1];
        device.ActiveTime = Now.AddSeconds(Battle.Rates.DeviceSeconds);

        hero.Earn(credits);
        var answer = new CreditDeviceTakeA
        {
            HeroIndex = hero.Index,
            CreditDeviceInfo = device,
            AddCredit = credits,
            HeroCredit = hero.Credit,
        };
        Audience.Show(answer, hero, place);
    }
}
