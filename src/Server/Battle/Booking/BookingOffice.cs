using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>Where a battle meets the accounts: it takes each player's fee once, and pays each player once.</summary>
sealed class BookingOffice
{
    readonly Battle battle;
    readonly AccountStore accounts;
    readonly Presence presence;
    readonly Action<string> log;
    readonly BattleSeat place;

    public BookingOffice(Battle battle, LocalServers servers)
    {
        (this.battle, accounts, presence, log) = (battle, servers.Accounts, servers.Presence, servers.Log);
        place = new BattleSeat(battle.Index, battle.Mode.Id);
        battle.Seats.ForEach(seat => presence.InBattle[seat.Entrant.PlayerId] = place);
    }

    public static int BatteriesFor(Player player, BattleMode mode) =>
        GameConstants.IsTogehterPlayMode(mode.Id) ? 0 : player.Tables.Drone.GetData(player.Info.SelDroneId)?.BatteryConsumtion ?? 0;

    /// <summary>Takes what the client takes off its own models when it is first shown the battle.</summary>
    /// <exception cref="RefusedException">The player cannot pay any more.</exception>
    public void Charge(Seat seat)
    {
        if (seat.HasPaid || seat.Hero is not { } hero)
            return;

        Take(seat.Entrant, player =>
        {
            var entrant = seat.Entrant;
            player.PayGold(entrant.RankingGold);
            player.PayGems(entrant.ChallengeGems);
            if (entrant.ChallengeScheduleId != 0)
                player.Info.GMChallengeCnt++;

            if (hero.Record.SelDroneId > 0)
                player.Pay(eGoodsType.DroneBattery, 0, BatteriesFor(player, battle.Mode));
        });
        seat.HasPaid = true;
    }

    /// <summary>Takes the drone's batteries for another game in the same battle.</summary>
    /// <exception cref="RefusedException">The player has no drone with him, or no batteries left for it.</exception>
    public void ChargeAgain(Seat seat, Contender hero) => Take(seat.Entrant, player =>
    {
        var drone = player.Tables.Drone.GetData(hero.Record.SelDroneId).OrRefuse(Result.PlayerDroneBattery);
        player.Pay(eGoodsType.DroneBattery, 0, drone.BatteryConsumtion);
        seat.Standings = new Standings(player, battle.IsAmongFriends);
    });

    /// <summary>
    /// Books the outcome and sends the reward. Observers, and players who never came, have paid nothing and get nothing.
    /// </summary>
    public void Settle(Seat seat)
    {
        if (seat.IsSettled)
            return;

        seat.IsSettled = true;
        Book(seat);
        Release(seat);
    }

    /// <summary>Books the present game, if that has not been done, and sends its reward.</summary>
    public void Book(Seat seat)
    {
        if (seat.Hero is not { } hero)
            return;

        battle.Progress.Review(hero);
        if (!seat.HasPaid || Write(seat, hero) is not { } reward)
            return;

        seat.Send(reward);
        if (seat.IsSettled)
            seat.Reward = reward;
    }

    /// <summary>The player may be in the next battle by now.</summary>
    public void Release(Seat seat) => presence.InBattle.TryRemove(new(seat.Entrant.PlayerId, place));

    /// <returns>Null when this game has been booked before, or cannot be. That must not hold up the others, nor the end.</returns>
    BattleReward? Write(Seat seat, Contender hero)
    {
        try
        {
            return accounts.Change(seat.Entrant.PlayerId, player => new Booking(new Outcome(battle, seat, hero, player)).Book());
        }
        catch (Exception failure)
        {
            log($"Battle {battle.Index} is not booked for player {seat.Entrant.PlayerId}: {failure}");
            return null;
        }
    }

    /// <summary>Notes what the player pays, so that it can be given back if the servers do not outlive the battle.</summary>
    void Take(Entrant entrant, Action<Player> pay) => accounts.Change(entrant.PlayerId, player =>
    {
        var purse = PurseOf(player);
        pay(player);
        var fee = Goods.Merge(purse.Zip(PurseOf(player), (had, has) => Goods.Of(had.Type, 0, had.Amount - has.Amount)));
        if (fee.Count > 0 || entrant.IsForPrizes)
        {
            player.Account.OpenEntries.Add(new OpenEntry
            {
                BattleIdx = battle.Index,
                Fee = fee,
                ChallengeDay = entrant.ChallengeScheduleId != 0 ? player.Account.Day : null,
            });
        }
    });

    static (eGoodsType Type, long Amount)[] PurseOf(Player player) =>
    [
        (eGoodsType.Gold, player.Info.Gold), (eGoodsType.FreeGold, player.Info.FreeGold),
        (eGoodsType.Cash, player.Info.Cash), (eGoodsType.FreeCash, player.Info.FreeCash),
        (eGoodsType.DroneBattery, player.Info.DroneBatteryCnt),
    ];
}
