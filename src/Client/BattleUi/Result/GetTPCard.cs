/*
 * Fills a card from an equipment id and a count, then reveals it behind a flash. Set does all the
 * lookups and starts PlayEffect last, which hides the finished face, restarts the flash and shows
 * the face again after a short wait.
 */
using Tolvan;

/// <summary>The card of the training points that a hero found in a chest, turned up with a flash.</summary>
public sealed class GetTPCard : Component
{
    /// <summary>
    /// How long the flash runs before the face appears under it.
    /// </summary>
    const float FlashSeconds = .45f;

    public Node mainGroup = null!;
    public Sprite frame = null!;
    public Sprite frame_front = null!;
    public Picture thubnailTexture = null!;
    public Sprite typeIcon = null!;
    public Label equipmentName = null!;
    public Label amount = null!;
    public Node fx_Equipment_TPGain_Card = null!;

    public void Set(int equipmentId, int count)
    {
        var equipment = EquipmentData.Instance.GetData(equipmentId);
        // An id without design data hides the whole card and starts no effect.
        Node.Active = equipment is not null;
        if (equipment is null)
            return;

        var rarity = (eEquipmentRarity)equipment.Rarity;
        // The thumbnail depends on the hero's sex; without a current hero the enum's default is
        // used.
        var sex = ModelCenter.Player.CurrentHero?.Sex ?? default;
        amount.Text = $"X{count}";
        frame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(equipmentId);
        frame_front.Node.Active = rarity == eEquipmentRarity.Legend;
        thubnailTexture.TextureName = EquipmentUtil.GetThumbnailTexturePath(equipmentId, sex);
        typeIcon.SpriteName = equipment.EquipParts == (int)eEquipParts.Weapon
            ? EquipmentUtil.GetTitleIconSpriteName(equipmentId)
            : EquipmentUtil.GetBrandIconSpriteName(equipmentId);
        equipmentName.Text = GameTextManager.GetText(equipment.NameKey);
        EquipmentColorUIThemaController.Instance.SetColorChanger(equipmentName, rarity, 1);
        Run(PlayEffect(), nameof(PlayEffect));
    }

    IEnumerator<Wait> PlayEffect()
    {
        // Only the face is hidden, so the flash can play on the card's own node meanwhile.
        mainGroup.Active = false;
        fx_Equipment_TPGain_Card.Restart();
        yield return Wait.Seconds(FlashSeconds);
        mainGroup.Active = true;
    }
}
