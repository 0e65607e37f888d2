/// <summary>The card of the training points that a hero found in a chest, turned up with a flash.</summary>
public sealed class GetTPCard : Component
{
    const float FlashSeconds = .45f;

    public Node mainGroup = null!;
    public BonusCard card = null!;
    public Label equipmentName = null!;
    public Node fx_Equipment_TPGain_Card = null!;

    public void Set(int equipmentId, int amount)
    {
        var item = EquipmentData.Instance.GetData(equipmentId);
        // Switched on as well as off, so a card hidden by an unknown id returns with the next
        // known one.
        Node.Active = item is not null;
        if (item is null)
            return;

        // The picture depends on the sex of the current hero; with no hero chosen the enum's
        // default is used.
        var picture = EquipmentUtil.GetThumbnailTexturePath(equipmentId, ModelCenter.Player.CurrentHero?.Sex ?? default);
        card.Show(item, amount, Assets.Load<Texture>(picture));
        equipmentName.Text = GameTextManager.GetText(item.NameKey);
        equipmentName.ShowRarity((eEquipmentRarity)item.Rarity);
        Run(PlayEffect(), nameof(PlayEffect));
    }

    IEnumerator<Wait> PlayEffect()
    {
        // The content, already filled in by Set, is hidden while the flash begins and turns up
        // 0.45 seconds into it.
        mainGroup.Active = false;
        fx_Equipment_TPGain_Card.Restart();
        yield return Wait.Seconds(FlashSeconds);
        mainGroup.Active = true;
    }
}
