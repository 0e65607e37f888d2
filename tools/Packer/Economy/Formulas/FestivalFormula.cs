using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The festivals, which follow each other without a gap so that every event can be played on any day.</summary>
/// <remarks>
/// The switches that pay for battles say, for the server: the coin's type and id, how many, up to which place, and how
/// many times a day.
/// </remarks>
sealed class FestivalFormula : EconomyFormula
{
    const int FestivalWheel = 10;
    const int PlacePrizesADay = 6;
    const string AllZones = "0,1,2,3,4,5,6,7,8,9";

    protected override void Generate()
    {
        AddPieces(FestivalWheel,
            (Gold(100), eRouletteRewardState.Basic), (FestivalCoins(100), eRouletteRewardState.Epic),
            (Battery(5), eRouletteRewardState.Basic), (Dice(2), eRouletteRewardState.Normal),
            (Gold(200), eRouletteRewardState.Basic), (Gems(20), eRouletteRewardState.Rare),
            (FestivalCoins(20), eRouletteRewardState.Basic), (CardTokens(20), eRouletteRewardState.Normal));

        // In the weeks between, the leagues' own wheels turn.
        foreach (var week in Calendar.Weeks.Where(week => week.Number % 2 == 0))
            AddSwitch(week, eEventContentChangeType.Roulette, FestivalWheel);

        foreach (var festival in Calendar.Festivals)
        {
            AddSwitches(festival);
            AddBanners(festival);
        }
    }

    void AddSwitches(Period festival)
    {
        void Switch(eEventContentChangeType type, params int[] values) => AddSwitch(festival, type, values);

        Switch(eEventContentChangeType.DailyChallenge, Grant([FestivalCoins(10), CardTokens(10), Dice(1)]));
        Switch(eEventContentChangeType.EventPage, [.. Coin(FestivalCoins(0)), FestivalSkins.OfEventPage]);
        Switch(eEventContentChangeType.EventDate, Coin(FestivalCoins(0)));
        Switch(eEventContentChangeType.FreeRewardAD,
            Grant([FestivalCoins(5), CardTokens(5), FestivalCoins(10), CardTokens(10), Dice(1)]));
        Switch(eEventContentChangeType.EventShop);
        Switch(eEventContentChangeType.GachaBoardEvent, [.. Coin(CardTokens(0)), FestivalSkins.OfCardBoard]);
        Switch(eEventContentChangeType.BlackFridaySchedule);
        Switch(eEventContentChangeType.InGameBoxBonus, [.. Coin(FestivalCoins(1)), 0, 20]);
        Switch(eEventContentChangeType.GroupPurchaseEvent, Grant(Pack(Epic, 3)));
        Switch(eEventContentChangeType.MarbleEventDate, Coin(Dice(0)));

        // Both count into the day's prizes for places, so they share one limit.
        Switch(eEventContentChangeType.RankInReward, [.. Coin(Dice(1)), 6, PlacePrizesADay]);
        Switch(eEventContentChangeType.PlayArena, [.. Coin(CardTokens(2)), 2, PlacePrizesADay]);

        var hunt = AddSwitch(festival, eEventContentChangeType.KillEventMonster);

        // One coin a kill, since the daily limit is held against kills in a battle and against coins afterwards.
        (hunt.ReferenceValue8, hunt.ReferenceValue10) = (1, 40);
    }

    static int[] Coin(Goods coins) => [(int)coins.Type, coins.Id, coins.Count];

    EventContentsChange AddSwitch(Period period, eEventContentChangeType type, params int[] values)
    {
        var row = new EventContentsChange
        {
            Id = 100 * period.Number + (int)type,
            StartTime = period.Start,
            EndTime = period.End,
            Type = (int)type,
        };
        return Add(Fill(row, "ReferenceValue{0}", values));
    }

    void AddBanners(Period festival)
    {
        foreach (var page in Enum.GetValues<eBannerLinkedContents>().Except([eBannerLinkedContents.None]))
        {
            var isDated = page is not (eBannerLinkedContents.Notice or eBannerLinkedContents.AwakeningPage);
            Add(new Banner
            {
                Id = 100 * festival.Number + (int)page,
                NameKey = $"banner_{page}",
                LobbyResourceName = $"Banner_{page}",
                MenuResourceName = $"Banner_{page}_Big",
                TimeText = isDated ? $"{festival.Start:yyyy.MM.dd} ~ {festival.End.AddDays(-1):yyyy.MM.dd}" : "none",
                ScheduledStartTime = festival.Start,
                ScheduledEndTime = festival.End,
                LinkedContents = (int)page,
                Available = 1,
                ServerSelection = AllZones,
            });
        }
    }
}

/// <summary>The skins that the events feature.</summary>
static class FestivalSkins
{
    public const int OfEventPage = 101;
    public const int OfCardBoard = 102;
}
