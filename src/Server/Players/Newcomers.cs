/*
 * Fills a fresh account inside a transaction. One Create draws an unused id and passes it to the
 * other, which sets the first values of the record and credits the start rewards; after that come
 * the asks of robots, a ticket and a welcome letter. GiveHero works on a player who already
 * exists, and neither Create calls it.
 */
namespace Server;

/// <summary>What a new account and its first hero begin with.</summary>
static class Newcomers
{
    public const int Presets = 3;
    public const int FirstFrame = 1;

    /// <summary>What every hero wears at first.</summary>
    public static readonly int[] Outfit =
        [GameConstants.DefaultHeadId, GameConstants.DefaultBodyId, GameConstants.DefaultCapeId, GameConstants.DefaultWeaponId];

    /// <summary>Ids below belong to robots and to the client's own heroes.</summary>
    const long FirstPlayerId = 1_000_000;

    /// <summary>
    /// Never drawn itself, since NextInt64 leaves out its upper bound: ids run from 1,000,000 to
    /// 1,099,511,627,775.
    /// </summary>
    const long PlayerIdLimit = 1L << 40;
    const byte NewPlayerCheckIn = 1;

    /// <param name="isSeasoned">The tutorials and the opening missions are done.</param>
    public static Player Create(Transaction transaction, bool isSeasoned)
    {
        long id;
        do
        {
            id = transaction.Random.NextInt64(FirstPlayerId, PlayerIdLimit);
        }
        while (transaction.FindEvenWithdrawn(id) is not null);

        var player = Create(transaction, id);
        foreach (var robot in transaction.Tables.Robot.Rows.Where(robot => robot.AsksNewcomers))
            player.Account.Asks[robot.Id] = transaction.Now;

        player.Account.Shop.Free1Ticket = 1;
        player.Write(nameof(GameTextTag.mail_welcome_title), nameof(GameTextTag.mail_welcome_content));
        if (isSeasoned)
            Season(player.Account);

        return player;
    }

    /// <summary>
    /// Makes no check of its own that the id is free; the other overload has looked before it
    /// calls.
    /// </summary>
    public static Player Create(Transaction transaction, long id)
    {
        var player = transaction.Create(id);
        var (account, info, tables) = (player.Account, player.Info, player.Tables);
        info.Nickname = info.PhotoUrl = "";
        info.Country = "US";
        info.Lv = info.LvRewarded = 1;
        info.NickChange = info.CountryChange = 1;
        info.League = info.HighLeague = account.League.League = account.League.HighLeague = (byte)eLeague.Bigenner;
        info.SelPIcon = GameConstants.PLAYERICON_DEFUALT_1;
        info.SelPIconFrame = FirstFrame;
        info.SelEmoticonId = tables.Emoticon.GetAll().Find(emoticon => emoticon.IsDefault == 1)?.Id ?? 0;
        info.CheckInRewardId = NewPlayerCheckIn;
        // Counts whole days from the last midnight: with 7 days, 3 May 15:00 gives 10 May 00:00.
        // The row must exist.
        info.CheckInRewardlimitTime = player.Now.Date.AddDays(tables.CheckInReward.GetData(NewPlayerCheckIn)!.LimitDays);
        account.AddInfo.PlayerId = id;
        // WelcomeBack measures absence from LastSeen; DateTime's default there would pass for more
        // than a month away.
        account.LastSeen = account.Boxes.Energy1StackTime = account.Boxes.Energy1TeamStackTime = player.Now;
        account.Boxes.Energy1RirerId = tables.House.EnergyBoxId;

        // Needs Lv set first, since experience among the rewards climbs from it. Boxes among them
        // go out by mail.
        player.GrantListed(tables.GoodsOf(tables.House.StartRewardIds));
        player.Credit(eGoodsType.PlayerIconFrame, FirstFrame, 1);
        for (var icon = GameConstants.PLAYERICON_DEFUALT_1; icon <= GameConstants.PLAYERICON_DEFUALT_3; icon++)
            player.Credit(eGoodsType.PIcon, icon, 1);

        return player;
    }

    /// <summary>Gives the player a hero who wears the items in every preset.</summary>
    public static void GiveHero(Player player, int heroId, IEnumerable<int> equipmentIds, short equipmentLevel)
    {
        var hero = player.Account.Hero = new HeroEquipInfo { Id = heroId, Lv = 1, SelSlot = 1 };
        foreach (var id in equipmentIds)
        {
            player.Credit(eGoodsType.Equip, id, 1);
            // Credit skips an id that the table does not have as available, and this would then
            // fail. The point it added is taken off again, so a new item ends with Cnt 0.
            var item = player.Account.FindEquipment(id)!;
            (item.Lv, item.Cnt) = (equipmentLevel, item.Cnt - 1);
            for (var preset = 1; preset <= Presets; preset++)
                hero.ItemId((eEquipParts)player.Tables.Equipment.GetData(id)!.EquipParts, preset) = id;
        }

        player.Info.SelectHeroId = heroId;
        player.Info.PreferGearId = hero.WeaponId;
    }

    /// <summary>
    /// Adds the mission group without looking for one, so call it once per account.
    /// </summary>
    public static void Season(AccountRecord account)
    {
        account.Info.TutorialDone = 0x7FFFFFFF;
        account.Info.TutorialStep = 9;
        account.MissionGroups.Add(new MissionModeFinishGroupInfo { FinishGroup = (byte)eMissionFinishGroup.OpeningMission });
    }
}
