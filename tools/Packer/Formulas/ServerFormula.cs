/*
 * Adds a RankingDates row for each season of the calendar and a Robot row for each name in Robots.
 * A robot's place in that list decides everything else about it: id, league, level, skill and,
 * through ItemFor, what it wears. It runs in the Derived stage because it picks from PlayerIcon
 * and Equipment rows that must already be there.
 */
using Tolvan;

namespace Content;

/// <summary>
/// The calendar of ranking seasons, and the robots: from beginners to the top league, each dressed for its league.
/// </summary>
sealed class ServerFormula : Formula
{
    const int FirstRobotId = 10_001;

    /// <summary>
    /// Ordered from weakest to strongest, each a name without spaces, one space and a country.
    /// Inserting a robot shifts the ids of those after it, and any change of length moves the
    /// league bounds.
    /// </summary>
    static readonly string[] Robots =
    [
        "Pipkin US", "Marlowe GB", "Tansy CA", "Bruno77 BR", "Kiwibird NZ", "Odalys MX", "Hanbit KR", "Fennick IE",
        "Sorrel FR", "Mochi JP", "Bramble AU", "Lumi99 FI", "Tiago PT", "Wrenna US", "Garuda ID", "Ottokar DE",
        "Saffron IN", "Nilsson SE", "Lotus8 VN", "Corvina IT", "Dorado ES", "Halcyon CA", "Zephyrine FR", "Baekho KR",
        "Ironmaple CA", "Kestrel GB", "Suriya TH", "Vesper US", "Wojtek PL", "Akane JP", "Tempesta IT", "Jaguarete AR",
        "Nordlys NO", "Bozkurt TR", "Quillon NL", "Mirinae KR", "Valkyra DE", "Raiden7 JP", "Solaris BR", "Evernight US",
    ];

    public override FormulaStage Stage => FormulaStage.Derived;

    protected override void Generate()
    {
        foreach (var season in Calendar.RankingSeasons)
            Add(new RankingDates { Id = season.Number, StartTime = season.Start, EndTime = season.End });

        foreach (var (place, robot) in Robots.Index())
            AddRobot(place, robot.Split(' '));
    }

    void AddRobot(int place, string[] nameAndCountry)
    {
        const int Step = 5;

        var icons = Rows<PlayerIcon>().Where(icon => icon.Available == 1 && icon.Id != GameConstants.PLAYERICON_PHOTO).ToList();
        // Whole-number division spreads the robots from league 1 up to at most Challenger3. Rarity
        // then rises every three leagues: league 1 gives 0, 2 to 4 give 1, 5 to 7 give 2.
        var league = 1 + place * (int)eLeague.Challenger3 / Robots.Length;
        var rarity = (league + 1) / 3;
        Add(new Robot
        {
            Id = FirstRobotId + place,
            Nickname = nameAndCountry[0],
            Country = nameAndCountry[1],
            HeroId = 1 + place % 2,
            IconId = icons[place * Step % icons.Count].Id,
            League = (byte)league,
            Level = (short)(2 + place),
            EquipmentIds = [.. Enum.GetValues<eEquipParts>().Select(part => ItemFor(part, rarity, place))],
            EquipmentLevel = (short)(1 + place / 2),
            Skill = 5 + place * 95 / Robots.Length,
            AsksNewcomers = place is 1 or 4 or 9,
        });
    }

    int ItemFor(eEquipParts part, int rarity, int place)
    {
        var items = Rows<Equipment>().Where(item => item.Available == 1 && item.EquipParts == (int)part).ToList();
        // Falls back to the best lower rarity when the part has none of the wanted one. Max throws
        // if nothing is left, so each part needs an available item of the lowest rarity.
        var best = items.Where(item => item.Rarity <= rarity).Max(item => item.Rarity);
        items.RemoveAll(item => item.Rarity != best);
        return items[place % items.Count].Id;
    }
}
