using MessagePack;

namespace Server;

/// <summary>What an account holds out of its time. Nobody sees it, but since the date may be wrong, it can come back.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class LapsedRecords
{
    public List<Lapsed<BattleStarEventInfo>> Passes = [];
    public List<Lapsed<SeasonQuestInfo>> SeasonQuests = [];
    public List<Lapsed<MonthlyCheckEventInfo>> MonthlyChecks = [];
    public List<Lapsed<GachaBoardInfo>> CardBoards = [];
    public List<Lapsed<EventMarbleInfo>> DiceBoards = [];
    public List<Lapsed<RouletteInfo>> Wheels = [];
    public List<Lapsed<WeekendRecord>> Weekends = [];
    public List<Lapsed<BoostInfo>> Boosts = [];
    public List<Lapsed<PeriodPackageInfo>> Packages = [];
    public List<Lapsed<MailInfo>> Mails = [];
}

/// <summary>A record out of its time, with the <see cref="AccountRecord.DaysPlayed"/> since which it is kept.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed record Lapsed<T>(T Record, int Since);

/// <summary>A weekend's counters, and the boosts that end with it.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed record WeekendRecord(DateTime Start, WeekendBZInfo Counters, List<BoostInfo> Boosts);
