/// <summary>One place and its prize.</summary>
public sealed class ChallengeModeInfoRankElement : Component
{
    public Label rankLabel = null!;
    public Sprite rankIcon = null!;
    public Sprite rewardIcon = null!;
    public Label valueLabel = null!;

    /// <summary>
    /// The rarity affects only the icon of a pack; other prizes leave it at its default.
    /// </summary>
    public void Set(int rank, eGMChallengeModeRewradType type, string value, Color color, eEquipmentRarity rarity = default)
    {
        var medal = RankingRow.MedalOf(rank);
        (rankIcon.Node.Active, rankLabel.Node.Active, rankLabel.Text) = (medal != null, medal == null, $"{rank}");
        // Without a medal the place is shown as a number instead, and the hidden icon keeps its
        // old sprite rather than being given null.
        rankIcon.SpriteName = medal ?? rankIcon.SpriteName;

        (valueLabel.Text, valueLabel.Color) = (value, color);
        rewardIcon.SpriteName = type switch
        {
            eGMChallengeModeRewradType.TPPack => EquipmentUtil.GetRaritySpriteForShop(rarity),
            eGMChallengeModeRewradType.XCoin => "Icon_Xcoin",
            _ => "Gold",
        };
    }
}
