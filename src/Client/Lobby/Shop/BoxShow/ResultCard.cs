/*
 * SetData prepares the face of the card and hides it; OnShow then starts Appear, which waits for
 * the card's turn, opens it and fills the training bar. Equipment takes its look from its rarity
 * and its progress from the inventory, while other goods get theirs from FaceOf. Epic and
 * legendary items turn more slowly and shake, which FixedStep carries out. SetData has to come
 * before the card is shown, because Appear uses the index, sound and fill values it stores.
 */
using Brimzel.Character;
using Tolvan;
using static GameTextManager;
using static GameTextTag;

/// <summary>One reward of a box: it turns over in its turn, and shows how far the item has come through it.</summary>
public sealed class ResultCard : Component
{
    /// <summary>Between one card's turn and the next one's.</summary>
    public const float TurnInterval = 0.1f;

    const float TurnSeconds = 0.18f;
    const float PreciousTurnSeconds = 0.42f;
    const float FillSeconds = 0.6f;
    const float ShakeSeconds = 0.5f;

    const string defaultSprite = "BoxOpen_Scrollbar_Foreground_01";
    const string maxSprite = "BoxOpen_Scrollbar_Foreground_02";
    const string PlainFrame = "CardFrame_DroneBattery_02";

    /// <summary>
    /// No width but full height: the card seen from its edge, from which it opens.
    /// </summary>
    static readonly Vector3 EdgeOn = new(0, 1, 1);

    /// <summary>
    /// The greatest offset is this times the seconds left: 20 * 0.5 gives about 10 units at the
    /// start, fading to 0.
    /// </summary>
    public float shakeAmount = 20;
    /// <summary>
    /// How fast the shake time runs out; at 1 it lasts ShakeSeconds, at 2 half as long.
    /// </summary>
    public float decreaseFactor = 1;
    public bool isShake;

    public Node cardGroup = null!;
    public EquipmentCard card = null!;
    public Label typeLabel = null!;
    public Label countLabel = null!;
    public Node equipmentInfoUI = null!;
    public Table materialLine = null!;
    public Label materialCount = null!;
    public Label materialCountMax = null!;
    public Bar materialSlider = null!;

    /// <summary>The glint of a basic or normal item.</summary>
    public Fx effectNormal = null!;
    public Node effectRare = null!;
    public Node effectEpic = null!;
    public Node effectLegend = null!;
    public Node effectGem = null!;
    public Fx effectNew = null!;

    int _index;
    eSound _fx_Sound;
    bool isPrecious;
    float shakeTime;
    Vector3 _originalPos;
    float filledBefore;
    float filledNow;

    /// <param name="brought">How much of the goods this card and those after it have brought.</param>
    public void SetData(RirerRewardInfo rirerReward, int index, bool isNewEquipment, int brought)
    {
        (_index, _fx_Sound, isPrecious) = (index, eSound.none, false);
        // Everything is switched off first, since a card that is used again may still show the
        // effects of its last reward.
        effectNormal.Node.Active = effectRare.Active = effectEpic.Active = effectLegend.Active = false;
        effectGem.Active = effectNew.Node.Active = false;

        // Stays null for other goods and for equipment the inventory does not return; both take
        // the path of ShowGoods.
        var item = rirerReward.Type == eGoodsType.Equip ? ModelCenter.Inventory.GetEquipmentModel(rirerReward.Id) : null;
        card.SetEquipmentModel(item);
        // The inventory already holds the whole box, so the count before this card is worked out
        // backwards. With 50 now, 10 from this card and 20 from later ones, brought is 30: this
        // card goes from 20 to 30, and the next, with brought at 20, starts at 30.
        if (item is null)
            ShowGoods(rirerReward);
        else
            ShowEquipment(item, isNewEquipment, item.Count - brought, item.Count - brought + rirerReward.Cnt);

        card.SetActiveEuipmentLockGroup(false);
        card.cardFrameCover.Active = false;
        card.SetActiveMaterialGroup(false);
        countLabel.Text = $"x{rirerReward.Cnt}";
        // Hidden until Appear reaches this card's turn.
        cardGroup.Active = false;
    }

    /// <summary>
    /// Taken once, before any shake can move the card, as the place to which it returns.
    /// </summary>
    protected override void OnCreate() => _originalPos = cardGroup.Position;

    protected override void OnShow()
    {
        (shakeTime, isShake) = (ShakeSeconds, false);
        // A card hidden in the middle of a shake would otherwise start off its place.
        cardGroup.Position = _originalPos;
        Run(Appear(), nameof(Appear));
    }

    protected override void FixedStep()
    {
        if (!isShake)
            return;

        // Time runs only while the card shakes, so the wait for its turn uses up none of it.
        shakeTime = Math.Max(0, shakeTime - Time.Step * decreaseFactor);
        isShake = shakeTime > 0;
        // Each step starts from the resting place, so the random offsets do not add up and the
        // last step leaves the card exactly there.
        cardGroup.Position = _originalPos;
        if (isShake)
            cardGroup.Position += new Vector3(Rand.Range(-1f, 1f), Rand.Range(-1f, 1f), 0) * (shakeAmount * shakeTime);
    }

    static (string Type, string Name, string Picture, string Frame) FaceOf(RirerRewardInfo reward)
    {
        // Both tables are asked before the type is known; the results count only for a boost or a
        // drone, and a missing entry falls back to a general name and picture.
        var (boost, drone) = (BoostData.Instance.GetData(reward.Id), DroneData.Instance.GetData(reward.Id));
        return reward.Type switch
        {
            eGoodsType.FreeGold or eGoodsType.Gold =>
                (GetText(goods_gold), GetText(goods_gold), "Shop_Item_Icon_Gold1", "CardFrame_Gold_02"),
            eGoodsType.FreeCash or eGoodsType.Cash => (GetText(goods_gem), GetText(goods_gem), "Gem_02", "CardFrame_Gem_02"),
            eGoodsType.Energy1 => (GetText(goods_energy), GetText(energy_normal), "Energy1_02", PlainFrame),
            eGoodsType.Energy2 => (GetText(goods_energy), GetText(energy_special), "Energy2_02", PlainFrame),
            eGoodsType.DroneBattery => (GetText(goods_battery), GetText(goods_battery), "Battery_02", PlainFrame),
            eGoodsType.Boost => (GetText(goods_boost), GetText(boost?.NameKey ?? nameof(goods_boost)),
                boost?.ResourceName ?? "Shop_Item_Icon_EnergyBooster_01", PlainFrame),
            eGoodsType.Drone => (GetText(drone_text_1), GetText(drone?.NameKey ?? nameof(drone_text_1)),
                drone?.ResourceName ?? "Drone_Common_A", PlainFrame),
            _ => ("", "", "", PlainFrame),
        };
    }

    IEnumerator<Wait> Appear()
    {
        // The first card turns at once, the fourth after 0.3 seconds.
        yield return Wait.Seconds(_index * TurnInterval);

        cardGroup.Scale = EdgeOn;
        cardGroup.Active = true;
        Tween.Scale(cardGroup, Vector3.One, isPrecious ? PreciousTurnSeconds : TurnSeconds, Ease.OutBack);
        isShake = isPrecious;
        if (_fx_Sound != eSound.none)
            UiSound.Play(_fx_Sound);

        // The bar waits at its old value and fills after the time of the slowest turn, so the
        // delay is the same for plain and precious cards.
        materialSlider.Value = filledBefore;
        Tween.Fill(materialSlider.Node, filledNow, FillSeconds, Ease.OutCubic, PreciousTurnSeconds);
    }

    void ShowEquipment(EquipmentModel item, bool isNew, int before, int now)
    {
        var rarity = (eEquipmentRarity)item.EquipmentData.Rarity;
        typeLabel.Text = "TP";
        card.SetActiveTitleIcon(true);
        card.SetActiveStatsGroup(true);
        (effectNew.Tint, effectNew.Node.Active) = ((int)rarity, isNew);

        (effectNormal.Tint, effectNormal.Node.Active) = ((int)rarity, rarity <= eEquipmentRarity.Normal);
        (effectRare.Active, effectEpic.Active, effectLegend.Active) =
            (rarity == eEquipmentRarity.Rare, rarity == eEquipmentRarity.Epic, rarity == eEquipmentRarity.Legend);
        // Decides both the longer turn and the shake in Appear.
        isPrecious = rarity is eEquipmentRarity.Epic or eEquipmentRarity.Legend;
        _fx_Sound = rarity switch
        {
            eEquipmentRarity.Rare => eSound.Rirer_Card_Rare,
            eEquipmentRarity.Epic => eSound.Rirer_Card_Epic,
            eEquipmentRarity.Legend => eSound.Rirer_Card_Legend,
            _ => eSound.none,
        };
        ShowTraining(item, before, now);
    }

    void ShowTraining(EquipmentModel item, int before, int now)
    {
        // Null at the highest level, or when there is no data for a next step; only the second
        // case hides the training line.
        var next = item.IsMaxLevel() ? null : item.GetNextTrainingCourseData();
        equipmentInfoUI.Active = item.IsMaxLevel() || next is not null;
        var needed = next?.RequireTrainingPoint ?? 0;
        // With nothing left to reach, needed is 0, so the bar takes the sprite of a full one.
        var isEnough = now >= needed;

        // Green marks a count that suffices for the next step; at the highest level it stays
        // plain.
        materialCount.Text = next is not null && isEnough ? $"[00FF00]{now:n0}[-]" : now.ToString("n0");
        materialCountMax.Text = next is null ? $"[FFB000]/{GetText(max_level)}[-]" : $"/{needed:n0}";
        materialLine.Reposition();
        materialSlider.Front!.Node.Get<Sprite>()!.SpriteName = isEnough ? maxSprite : defaultSprite;
        (filledBefore, filledNow) = needed > 0 ? (Math.Min(1, before / (float)needed), Math.Min(1, now / (float)needed)) : (1, 1);
    }

    void ShowGoods(RirerRewardInfo reward)
    {
        var (type, name, picture, frame) = FaceOf(reward);
        // Gold, gems and batteries have the same text for type and name, so it is shown only once.
        typeLabel.Text = type == name ? "" : type;
        card.SetEquipmentName(name);
        card.SetThumbnail(picture);
        card.SetCardFrame(frame);
        card.SetActiveTitleIcon(false);
        card.SetActiveStatsGroup(false);
        // These parts belong to equipment and are switched off one by one, as the same card may
        // have shown an item before.
        card.UpdateSpecialSkillIconUI(false);
        card.equipmentLevelGroup.Active = false;
        equipmentInfoUI.Active = false;
        effectGem.Active = reward.Type is eGoodsType.FreeCash or eGoodsType.Cash;
    }
}
