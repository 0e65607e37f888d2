/*
 * Fills a small card from a goods type, an id and a count, whether they come from a GoodsInfo, a
 * Reward or plain values. The shorter SetData overloads end in the longest one, which stores the
 * values, has GoodsPicture choose picture and name, then sets badge, tooltip and count, and
 * finishes with SetState. SetState can be called again later to change only the marks, tint and
 * box, since it reads the design that SetData stored. Callers may override the count's visibility
 * or the tooltip afterwards, but the next SetData decides the count's visibility anew.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>Any reward or price as a small card: its picture and count, and whether it waits, was taken or is locked.</summary>
public sealed class GoodsInfoCard : Component
{
    static readonly Color Greyed = Color.FromBytes(123, 123, 123);

    /// <summary>Pictures of things have more empty room around them than the signs of money have.</summary>
    static readonly Dictionary<eGoodsType, float> Scales = new()
    {
        [eGoodsType.Equip] = 1.2f,
        [eGoodsType.Skin] = 1.2f,
        [eGoodsType.EquipCostume] = 1.2f,
        [eGoodsType.SkinSet] = 1.2f,
        [eGoodsType.Drone] = 1.2f,
    };

    /// <summary>
    /// Written by SetData and read by SetState, so a later change of state keeps the box colour.
    /// </summary>
    public eUIDesign uiDesign;
    public Sprite? backgroudSprite;
    public Sprite? iconSprite;
    public Sprite? miniSprite;
    public Label valueLabel = null!;
    public Sprite checkSprite = null!;
    public Sprite lockSprite = null!;

    /// <summary>Where a reward stands.</summary>
    public enum eState
    {
        Normal,
        Active,
        Received,
        Lock,
    }

    /// <summary>The colour of the card's box.</summary>
    public enum eUIDesign
    {
        Normal,
        Pink,
        Green,
    }

    public BrimZelTooltip tooltip => Node.Ensure<BrimZelTooltip>();

    public eGoodsType GoodsType { get; private set; }
    public string GoodsName { get; private set; } = "";
    public int GoodsCount { get; private set; }

    public void SetData(GoodsInfo? goods, eState state = eState.Normal, eUIDesign design = eUIDesign.Normal)
    {
        // Null leaves the card as it was, with its old content and visibility.
        if (goods != null)
            SetData(goods.Type, goods.Id, goods.Cnt, state, design);
    }

    /// <summary>Shows the least that the row grants.</summary>
    public void SetData(Reward? reward, eState state = eState.Normal, eUIDesign design = eUIDesign.Normal)
    {
        if (reward != null)
            SetData((eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin, state, design);
    }

    public void SetData(
        eGoodsType type, int referenceId, int count, eState state = eState.Normal, eUIDesign design = eUIDesign.Normal)
    {
        (GoodsType, GoodsName, GoodsCount, uiDesign) = (type, GoodsPicture.NameOf(type, referenceId), count, design);
        Node.Active = true;
        if (iconSprite != null)
            GoodsPicture.Show(iconSprite, type, referenceId, Scales);

        ShowBadge(type, referenceId);
        tooltip.text = Utils.GetGoodsInfoTooltipText(type, referenceId, count);
        // The text is written even when the count is then hidden, so ActiveTextUI(true) can reveal
        // it later. A PIcon passes ShowsCount, and is left without a number only by this empty
        // text.
        valueLabel.Text = type == eGoodsType.PIcon ? "" : count.ToString();
        ActiveTextUI(ShowsCount(type, referenceId, count));
        SetState(state);
    }

    public void SetState(eState state)
    {
        checkSprite.Node.Active = state == eState.Received;
        lockSprite.Node.Active = state == eState.Lock;
        iconSprite?.Color = state is eState.Received or eState.Lock ? Greyed : Color.White;
        // The name is joined from state and design: Active with Pink gives "RewardBox_Active_PG",
        // Received with Green gives "RewardBox_Normal_02". Only Active changes the first half.
        backgroudSprite?.SpriteName = (state == eState.Active ? "RewardBox_Active" : "RewardBox_Normal") + uiDesign switch
        {
            eUIDesign.Pink => "_PG",
            eUIDesign.Green => "_02",
            _ => "",
        };
    }

    public void ActiveTextUI(bool isActive) => valueLabel.Node.Active = isActive;

    /// <summary>Without its tooltip the card lets touches through to what holds it.</summary>
    public void ActiveTooltip(bool isActive) => (tooltip.Enabled, Node.Deaf) = (isActive, !isActive);

    /// <summary>
    /// A single Rirer shows no number, while two show "2". A boost shows its count if its row says
    /// CheckCount, or if it has no row at all.
    /// </summary>
    static bool ShowsCount(eGoodsType type, int referenceId, int count) => type switch
    {
        eGoodsType.Rirer => count > 1,
        eGoodsType.Drone => false,
        eGoodsType.Boost => BoostData.Instance.GetData(referenceId) is null or { ConsumeTypeCount: (int)eConsumeTypeCount.CheckCount },
        _ => true,
    };

    void ShowBadge(eGoodsType type, int referenceId)
    {
        var badge = type switch
        {
            eGoodsType.Rirer => RirerData.Instance.GetData(referenceId)?.SpriteIconName,
            eGoodsType.Skin => SkinData.Instance.GetData(referenceId)?.ResourceName,
            _ => null,
        };
        // A missing row, an empty name, "none" or a name that the atlas lacks hides the badge,
        // which also clears one left from earlier goods.
        miniSprite?.Node.Active = badge is not (null or "" or "none") && SpriteAtlas.Has(badge);
        // The node was made active just above only for a usable name, so badge is not null here.
        if (miniSprite is { Node.Active: true })
            miniSprite.SpriteName = badge!;
    }
}
