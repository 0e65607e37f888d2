/*
 * Adds to the inherited bar a fever gauge, a relic buff icon and brief displays of gains.
 * SetTarget hands the hero to the base first, then sets up the gauge by weapon rarity and
 * refreshes the icon. From OnStart on, two notifications drive the icon and the cool-down effect,
 * while the item and death displays wait for a direct call.
 */
using Brimzel.String.Notification;

/// <summary>The bar over the player's own hero, with the gauges and banners that only they need to see.</summary>
public sealed class UIMyHp : UIEnemyHp
{
    /// <summary>What the hero has just gained stands beside the bar, and ends here.</summary>
    const float GainsEnd = 205;

    public DashDisplayController dashDisPlay = null!;
    public GetItemController getItemController = null!;
    public GetGoldDisplayController goldDisplay = null!;
    public SpecialRelicEffectController specialRelicEffect = null!;
    public ConditionInfoIcon relicBuffIcon = null!;
    public UIMyFeverGage feverGage = null!;
    public UIHeroHpFeverItemGet feverItemGet = null!;
    public UIHeroHpKillRewardAbility killRewardAbility = null!;
    public UIHeroHpAniHeroDeathAbility aniHeroDeathAbility = null!;
    public EffectSystem coolTimeResetEffect = null!;

    public override Rect Room
    {
        get
        {
            var room = base.Room;
            // Moves only the right edge: with Left at -80 the width becomes 285, which ends at
            // 205. An empty room stays empty.
            return !room.IsEmpty && (goldDisplay.IsShowing || getItemController.IsShowing)
                ? room with { Width = GainsEnd - room.Left }
                : room;
        }
    }

    public override void SetTarget(BattleHero? hero)
    {
        base.SetTarget(hero);

        // Without a hero the comparison is false, so the gauge is hidden and its SetTarget is not
        // called.
        feverGage.Node.Active = hero?.WeaponRarity == eEquipmentRarity.Legend;
        if (feverGage.Node.Active)
            feverGage.SetTarget(hero);

        UpdateBuffState();
    }

    public void FeverItemGet(byte feverItemType, int referenceId) => feverItemGet.Set(feverItemType, referenceId);

    public void ShowAniHeroDeathAbility() => aniHeroDeathAbility.Show();

    protected override void OnStart()
    {
        NotificationCenter.Instance.AddObserver(this, GameMessage.UpdateBuffState, UpdateBuffState);
        NotificationCenter.Instance.AddObserver(this, DPadControl.ShowCoolTimeEffect, ShowCoolTimeEffect);
    }

    protected override void OnShow()
    {
        // The displays closed below would otherwise come back with the bar.
        base.OnShow();
        feverItemGet.Close();
        killRewardAbility.Close();
        aniHeroDeathAbility.Close();
    }

    void UpdateBuffState()
    {
        // Reads the player's hero from the manager, not the bar's target; while there is none, the
        // icon stays as it is.
        if (HeroManager.Instance.MyHero is { } hero)
            relicBuffIcon.SetOrHide(hero.BuffMgr.RelicBuffs.LiveAt(0));
    }

    void ShowCoolTimeEffect() => coolTimeResetEffect.Show();
}
