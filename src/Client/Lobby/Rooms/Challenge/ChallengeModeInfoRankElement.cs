/// <summary>One place and its prize.</summary>
public sealed class ChallengeModeInfoRankElement : Component
{
    static readonly string[] Medals = ["RankIcon_04", "RankIcon_03", "RankIcon_02"];

    public Label rankLabel = null!;
    public Sprite rankIcon = null!;
    public Sprite rewardIcon = null!;
    public Label valueLabel = null!;

    public void Set(int rank, eGMChallengeModeRewradType type, string value, Color color, eEquipmentRarity rarity = default)
    {
        var hasMedal = rank <= Medals.Length;
        (rankIcon.Node.Active, rankLabel.Node.Active, rankLabel.Text) = (hasMedal, !hasMedal, $"{rank}");
        if (hasMedal)
            rankIcon.SpriteName = Medals[rank - 1];

        (valueLabel.Text, valueLabel.Color) = (value, color);
        rewardIcon.SpriteName = type switch
        {
            eGMChallengeModeRewradType.TPPack => EquipmentUtil.GetRaritySpriteForShop(rarity),
            eGMChallengeModeRewradType.XCoin => "Icon_Xcoin",
            _ => "Gold",
        };
    }
}
