/*
 * Fills one panel with the prizes for each place on a gold, XCoin or pack day, read from a single
 * sample day. Set picks the day and colour and splits the values between podium and ranks; its
 * local Fill decides how a value is worded, and hands packs to ShowPack, which reads the card
 * count from the pack's id.
 */
using static eGMChallengeModeRewradType;

/// <summary>The twelve prizes of one kind of challenge day.</summary>
public sealed class ChallengeModeInfoElement : Component
{
    // A day of each kind, whose prizes stand for all.
    public const int GOLD_ID = 624;
    public const int XCOIN_ID = 625;
    public const int TPPACK_ID = 623;

    /// <summary>The last two digits of a pack's id are its number of cards.</summary>
    const int PackSizes = 100;

    const int PodiumPlaces = 3;

    public Label heading = null!;
    public Sprite line = null!;
    public BrimZelTooltip tooltip = null!;
    public Grid podium = null!;
    public Grid ranks = null!;

    public void Set(eGMChallengeModeRewradType type)
    {
        var (id, color) = type switch
        {
            Gold => (GOLD_ID, Color.FromRgb(0xFFAA00)),
            XCoin => (XCOIN_ID, Color.FromRgb(0xA1E517)),
            _ => (TPPACK_ID, Color.FromRgb(0xAF4CFF)),
        };
        var day = GameModeChallengeScheduleData.Instance.GetData(id);
        // Without data for the sample day the panel hides itself, and the rest is skipped.
        Node.Active = day != null;
        if (day == null)
            return;

        (heading.Text, heading.Color, line.Color) = (GameTextManager.GetText(day.ModeTitle), color, color);
        tooltip.Node.Active = type == Gold;
        // Runs from the last place to the first: values of 2 and 20 read "2–20".
        tooltip.SetTextKey(GameTextTag.challenge_reward_gold_rate, $"{day.RankRewardId12}–{day.RankRewardId1}");

        var values = GameModeChallengeScheduleData.RankValuesOf(day);
        Lists.Bind(podium, values.Take(PodiumPlaces), (ChallengeModeInfoRankElement row, int value, int place) =>
            Fill(row, value, place + 1));
        // The place starts again at 0 in this second list, so its first row is 3 + 0 + 1 = rank 4.
        Lists.Bind(ranks, values.Skip(PodiumPlaces), (ChallengeModeInfoRankElement row, int value, int place) =>
            Fill(row, value, PodiumPlaces + place + 1));

        void Fill(ChallengeModeInfoRankElement row, int value, int rank)
        {
            var reward = RewardData.Instance.GetData(value);
            // On gold-referenced days the value is itself the multiplier, so 5 reads "X5".
            // Otherwise it is the id of a reward, and a missing reward leaves the text empty.
            if (day.RewardType == (int)eGMChallengeModeRewardReference.Gold)
                row.Set(rank, type, $"X{value}", color);
            else if (type != TPPack || reward == null)
                row.Set(rank, type, $"{reward?.RewardMin}", color);
            else
                ShowPack(row, rank, reward.ReferenceIndex);
        }
    }

    static void ShowPack(ChallengeModeInfoRankElement row, int rank, int packId)
    {
        var rarity = (eEquipmentRarity)(RirerData.Instance.GetData(packId)?.RirerRarity ?? 0);
        // An id of 1205 gives "5", without the leading zero. An unknown pack falls back to rarity
        // 0.
        row.Set(rank, TPPack, $"{packId % PackSizes}", EquipmentUtil.GetEquipmentRarityColor(rarity, isStrong: false), rarity);
    }
}
