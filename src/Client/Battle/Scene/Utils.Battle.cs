using Brimzel.Character;
using Tolvan;

// What can be asked of the fighters and shops on the map.
public static partial class Utils
{
    /// <summary>Where that character's jump, dash or blink ends.</summary>
    /// <param name="show">Tell the player when it is the own hero that cannot go where it was sent.</param>
    public static Vector3 JumpCheckPosition(Character character, Vector3 source, Vector3 target, bool show)
    {
        var hasPass = character.IsMe && GameSceneManager.Instance is { IsPassFinalStage: true };
        if (show && character.IsMe && JumpRefusal(source, target, hasPass) is { } why)
            GameNotificationUI.Instance?.Info(why);

        return LandingPoint(source, target, character.IsMe ? hasPass : IsFinalStageArea(source));
    }

    /// <summary>Whether a cloak or a bush hides the target. In the team modes the observer's mates in that bush give it away.</summary>
    public static bool IsHideTarget(Character observer, Character target)
    {
        if (target.IsDead)
            return false;

        if (target.Has(eAbnormal.Cloaking) && !observer.Has(eAbnormal.DetectHide))
            return true;

        return observer.IsTargetHideOnBush(target) && !(MatchInfo.IsTeamMatch && IsSeenByMateOf(observer, target));
    }

    static bool IsSeenByMateOf(Character observer, Character target)
    {
        var heroes = HeroManager.Instance;
        if (IsSeenBy(heroes.MyHero))
            return true;

        foreach (var hero in heroes.OtherHeros.Values)
        {
            if (IsSeenBy(hero))
                return true;
        }

        return false;

        bool IsSeenBy(BattleHero? mate) => heroes.IsSameTeam(observer, mate) && mate?.IsTargetHideOnBush(target) == false;
    }

    /// <summary>
    /// The areas that a character may be set down on: those of the room, the final stage or the open ground it is in.
    /// </summary>
    public static int GroundAllowedTo(Character character)
    {
        var place = character.Node.WorldPosition;
        var mayBeOnStage = !character.IsMe || GameSceneManager.Instance is { IsPassFinalStage: true };
        return (int)(mayBeOnStage && IsFinalStageArea(place) ? eNavMeshLayer.FinalStage
            : IsRoomArea(place) ? eNavMeshLayer.Room
            : eNavMeshLayer.Walkable | eNavMeshLayer.WarpStartZone);
    }

    public static bool IsCanTargeting(Character character) => character is { IsLive: true, IsGroggy: false, IsOnMap: true };

    /// <summary>Whether the own hero can pay for a product of a shop on the map, and would gain anything by it.</summary>
    public static eBuyCreditShopResult ValidationBuyCreditShopProduct(int price, eGoodsType type, int referenceIndex)
    {
        var scene = GameSceneManager.Instance;
        if (scene.Credit < price)
            return eBuyCreditShopResult.LackMoney;

        if (HeroManager.Instance.MyHero is not { } hero)
            return eBuyCreditShopResult.NullData;

        var factors = FactorREFData.Instance.data;
        var orb = type == eGoodsType.Orb ? (eOrbType?)OrbData.Instance.GetData(referenceIndex)?.OrbType : null;
        return (type, orb) switch
        {
            (_, eOrbType.GearLvUp) when hero.HeroInfo.GearLevel == factors.MaxGearLevelup => eBuyCreditShopResult.GearLevelMax,
            (_, eOrbType.MaxHp) when hero.Stat.HitPointMax == factors.IngameLimitMaxHp => eBuyCreditShopResult.LimitMaxHp,
            (_, eOrbType.Hp) or (eGoodsType.HPHeal, _) when hero.HitPoint == hero.Stat.HitPointMax => eBuyCreditShopResult.FullHP,
            (eGoodsType.HPHeal, _) when hero.Has(eAbnormal.Bleed) => eBuyCreditShopResult.Bleeding,
            (eGoodsType.PlayItem, _) when PlayItemData.Instance.GetData(referenceIndex) is { } offer
                && hero.PlayItemMgr.GetPlayItem((ePlayItemType)offer.ItemType)?.playItemData.ItemLevel >= offer.ItemLevel =>
                eBuyCreditShopResult.PlayItemLevel,
            (eGoodsType.SpecialSkillCount, _) when hero.SpecialSkill?.Count == hero.SpecialSkill?.MaxCount =>
                eBuyCreditShopResult.SpecialSkillMaxCount,
            (eGoodsType.CreditShop_FinalStageGatePass, _) when scene.IsPassFinalStage => eBuyCreditShopResult.AlreadyPassFinalGate,
            _ => eBuyCreditShopResult.Success,
        };
    }
}
