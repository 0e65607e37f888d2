/*
 * Keeps a group's ranking list on the device between sessions. Of flattens a server point and its
 * icon into one line, and At turns a line back into the shape that the lists show. Save describes
 * each line for NrbfWriter and stores the bytes as Base64 text; Load reverses this through Nrbf.
 * Describe and Read must agree on names and number types, and the names come from the
 * constructor's parameters, so renaming one makes lists already stored unreadable.
 */
using System.Formats.Nrbf;
using Tolvan;

public partial class LeagueModel
{
    /// <summary>
    /// A line of the group's ranking list. The names of the class and of its members are those of the stored format.
    /// </summary>
    public sealed record RankingTwoInfo(long playerId, int battleStar, string? nickname, string? country, string? photoUrl,
        int selPIcon, int selPIconFrame, int preferGearId, short level, byte league, DateTime setTime)
    {
        const string ClassName = "LeagueModel+RankingTwoInfo";

        public static RankingTwoInfo Of(RankingTwoInfoPoint point)
        {
            // A point without icon info gets a blank one, so its texts and numbers are defaults.
            var icon = point.PlayerIconInfo ?? new();
            return new(point.PlayerId, point.Point, icon.Nickname, icon.Country, icon.PhotoUrl,
                icon.SelPIcon, icon.SelPIconFrame, icon.PreferGearId, icon.Lv, icon.League, point.SetTime);
        }

        /// <summary>The same line as the ranking lists show it.</summary>
        /// <param name="rank">From 1.</param>
        public SRankPointInfo At(int rank) => new()
        {
            Rank = rank,
            PlayerId = playerId,
            RankPoint = battleStar,
            PlayerIconInfo = new()
            {
                Nickname = nickname,
                Country = country,
                PhotoUrl = photoUrl,
                SelPIcon = selPIcon,
                SelPIconFrame = selPIconFrame,
                PreferGearId = preferGearId,
                Lv = level,
                League = league,
            },
        };

        /// <summary>
        /// An empty list is still a whole graph, so Load returns an empty list for it, and null
        /// only when no text is stored. Load accepts at most 10,000 lines.
        /// </summary>
        internal static void Save(string key, List<RankingTwoInfo> list) =>
            Settings.Set(key, Convert.ToBase64String(NrbfWriter.Write(new NrbfList(ClassName, list.Select(Describe).ToArray()))));

        /// <exception cref="FormatException">What is stored is no such list.</exception>
        internal static List<RankingTwoInfo>? Load(string key) => Settings.GetString(key) is { Length: > 0 } text
            ? Nrbf.Read(Convert.FromBase64String(text), list => list.ToList(ClassName, Read))
            : null;

        /// <summary>
        /// The type of each value decides its stored width: level takes two bytes and league one,
        /// as GetInt16 and GetByte expect.
        /// </summary>
        static NrbfObject Describe(RankingTwoInfo line) => new(ClassName,
            (nameof(playerId), line.playerId),
            (nameof(battleStar), line.battleStar),
            (nameof(nickname), line.nickname),
            (nameof(country), line.country),
            (nameof(photoUrl), line.photoUrl),
            (nameof(selPIcon), line.selPIcon),
            (nameof(selPIconFrame), line.selPIconFrame),
            (nameof(preferGearId), line.preferGearId),
            (nameof(level), line.level),
            (nameof(league), line.league),
            (nameof(setTime), line.setTime));

        /// <summary>
        /// Members are found by name, so their order is free here. A missing or mistyped one
        /// throws, which Nrbf.Read turns into a FormatException.
        /// </summary>
        static RankingTwoInfo Read(ClassRecord stored) => new(
            stored.GetInt64(nameof(playerId)),
            stored.GetInt32(nameof(battleStar)),
            stored.GetString(nameof(nickname)),
            stored.GetString(nameof(country)),
            stored.GetString(nameof(photoUrl)),
            stored.GetInt32(nameof(selPIcon)),
            stored.GetInt32(nameof(selPIconFrame)),
            stored.GetInt32(nameof(preferGearId)),
            stored.GetInt16(nameof(level)),
            stored.GetByte(nameof(league)),
            stored.GetDateTime(nameof(setTime)));
    }
}
