/// <summary>The dot on a button that says something waits there: red for what is new, green for what can be improved.</summary>
public sealed class CheckGuide : Component
{
    const int HighestCount = 99;

    /// <summary>
    /// Picks both the signal that Changed listens to and the look that StyleOf gives the dot.
    /// </summary>
    public eGuideType guideType;
    public Node guideSpriteGroup = null!;
    public Sprite background = null!;
    public Label pointSprite = null!;
    public Label countLabel = null!;
    public Node customGroup = null!;

    /// <summary>
    /// Kept between marks, because a Drone mark that is not new keeps the look it had before. Until
    /// another is set it is RedDot, the enum's first value.
    /// </summary>
    eUIType style;

    /// <summary>
    /// The order matters: Set takes everything from GreenDot on as green, so a new red look has to
    /// stand before GreenDot.
    /// </summary>
    public enum eUIType
    {
        RedDot,
        RedDot_Number,
        RedDot_Point,
        GreenDot,
        GreenDot_Number,
        GreenDot_Point,
        Custom,
    }

    public bool isActive { get; private set; }

    public bool isNew { get; private set; }

    static GuideModel Guide => ModelCenter.Guide;

    /// <summary>
    /// Null for a kind without a signal of its own, None among them. Such a dot is read when it is
    /// shown or when Check is called.
    /// </summary>
    Signal<GuideMark>? Changed => guideType switch
    {
        eGuideType.Challenge => Guide.OnGuideChallenge,
        eGuideType.Mail => Guide.OnGuideMail,
        eGuideType.Quest => Guide.OnGuideQuest,
        eGuideType.Drone => Guide.OnGuideDrone,
        eGuideType.Equipment => Guide.OnGuideEquipment,
        eGuideType.ShopFreeRirer => Guide.OnGuideFreeProduct,
        eGuideType.ShopRefreshDaily => Guide.OnGuideRefreshDailyProduct,
        eGuideType.DailyBonus => Guide.OnGuideDailyBonus,
        eGuideType.UserBuff => Guide.OnGuideUserBuff,
        eGuideType.NewMap => Guide.OnGuideNewMap,
        eGuideType.Friends => Guide.OnGuideFriends,
        eGuideType.TeamMap => Guide.OnGuideNewTeamMap,
        eGuideType.SeasonQuest => Guide.OnGuideSeasonQuest,
        eGuideType.UserLevel => Guide.OnGuideUserLevel,
        eGuideType.XCoinRefreshTP => Guide.OnGuideXcoinRefreshTP,
        eGuideType.ShopHaveFree1Ticket => Guide.OnGuideShopFree1Ticket,
        eGuideType.ShopDailyDroneBattery => Guide.OnGuideRefreshDailyDroneBattery,
        eGuideType.Inventory => Guide.OnGuideInventory,
        eGuideType.ShopDailyGem => Guide.OnGuideRefreshDailyGem,
        eGuideType.RefreshDailyEventShop => Guide.OnGuideRefreshDailyEventShop,
        eGuideType.RefreshWeeklyEventShop => Guide.OnGuideRefreshWeeklyEventShop,
        eGuideType.RefreshGroupPurchaseEventShop => Guide.OnGuideRefreshGroupPurchaseEventShop,
        eGuideType.ShopCommon => Guide.OnGuideShopCommon,
        _ => null,
    };

    public void Initialize() => Check();

    public void Check() => Set(Guide.MarkOf(guideType));

    /// <summary>
    /// StyleOf runs before the tuple is assigned, so it still sees the former style. Check hands in
    /// the mark it has fetched, a signal brings its own.
    /// </summary>
    public void Set(GuideMark mark)
    {
        (isActive, isNew, style) = (mark.IsActive, mark.IsNew, StyleOf(mark));
        // A dot of kind None ignores its mark and stays lit.
        guideSpriteGroup.Active = isActive || guideType == eGuideType.None;
        customGroup.Active = style == eUIType.Custom;
        background.Node.Active = style != eUIType.Custom;
        // Custom also counts as green here, which does not show because its background has just
        // been switched off.
        background.SpriteName = style >= eUIType.GreenDot ? "Icon_NewDott_Upgrade" : "Icon_NewDott";
        pointSprite.Node.Active = style is eUIType.RedDot_Point or eUIType.GreenDot_Point;
        countLabel.Node.Active = style is eUIType.RedDot_Number or eUIType.GreenDot_Number;
        countLabel.Color = pointSprite.Color = style >= eUIType.GreenDot ? UiColors.Ink : UiColors.Bone;
        // A count of 140 reads 99, and a negative one reads 0.
        countLabel.Text = $"{Math.Clamp(mark.Count, 0, HighestCount)}";
    }

    protected override void OnShow()
    {
        // The signal tells of later changes only, so the present mark is fetched first.
        Check();
        if (Changed is { } changed)
            Listen(changed, Set);
    }

    /// <summary>
    /// The first arm that fits wins, so the guarded arms must stand above the general ones. A new
    /// Challenge mark with count 0 becomes a green point, and with count 3 it falls to the next arm
    /// and becomes a red number. New marks of Drone, UserBuff and Friends fall through to the red
    /// point.
    /// </summary>
    eUIType StyleOf(GuideMark mark) => guideType switch
    {
        eGuideType.None => eUIType.RedDot,
        eGuideType.Challenge when mark is { IsNew: true, Count: 0 } => eUIType.GreenDot_Point,
        eGuideType.Challenge or eGuideType.Mail or eGuideType.Quest or eGuideType.UserLevel => eUIType.RedDot_Number,
        eGuideType.Drone when !mark.IsNew => style,
        eGuideType.Equipment or eGuideType.Inventory => mark.IsNew ? eUIType.RedDot_Number : eUIType.GreenDot_Number,
        eGuideType.ShopFreeRirer or eGuideType.ShopRefreshDaily or eGuideType.DailyBonus => eUIType.Custom,
        eGuideType.UserBuff when !mark.IsNew => eUIType.GreenDot_Point,
        eGuideType.Friends when !mark.IsNew => eUIType.GreenDot_Number,
        _ => eUIType.RedDot_Point,
    };
}
