/// <summary>The small card that reminds the player of the training points found in this battle.</summary>
public sealed class GameTPGetTopUI : Component
{
    public Sprite cardIcon = null!;
    public Picture cardThumbnail = null!;
    public Label amount = null!;

    public void GetTP(int rarity, string nameKey, int amount)
    {
        cardThumbnail.Texture = GameResourcePool.Instance.InGameTPCardTexture;
        cardThumbnail.Node.Active = cardThumbnail.Texture != null;
        this.amount.Text = $"X{amount}";

        if ((eEquipmentRarity)rarity is >= eEquipmentRarity.Basic and <= eEquipmentRarity.Legend and var grade)
            cardIcon.SpriteName = $"Icon_Card_{grade}";

        cardIcon.Node.Active = true;
        cardIcon.Node.Ensure<BrimZelTooltip>().SetTextKey(nameKey);
    }
}
