namespace Brimzel.Character;

// What buffs that come and go change of a hero: its statistics, its shape, and the controls of its player.
public sealed partial class Hero
{
    public override void UpdateBuffStat()
    {
        base.UpdateBuffStat();

        var buffs = BuffMgr.Stat;
        HeroInfo.BuffStat = buffs;
        HeroInfo.UpdateStat();
        fovMesh.VisionRange = Stat.Visibility;
        SetSize(buffs.FixedBodySize > 0 ? buffs.FixedBodySize : Body.Bodysize);
        PlayItemMgr.UpdateBuffStat(this);
        if (IsLive)
            SetCloaking();

        if (buffs.IsNewRemoveAbnormal(eAbnormal.Cloaking))
            Effect(eCharacter_CommonEffect.Fx_HideAppear);

        if (buffs.IsNewRemoveAbnormal(eAbnormal.NoDash))
            Effect(eCharacter_CommonEffect.Fx_DashCurse_End);

        UpdateTransform(buffs);
        if (IsMe)
            TellControlsOfBuffs(buffs);
    }

    public override void Cloaking(bool isCloaking)
    {
        base.Cloaking(isCloaking);
        RenderController.Cloaking(isCloaking);
    }

    /// <summary>The legend halberd's skill turns the hero into another fighter for as long as its buff lasts.</summary>
    void UpdateTransform(BuffStat buffs)
    {
        animationController.SetBool(AnimHashID.Instance.IsTransform, IsTransformed);
        if (buffs.IsNewAddAbnormal(eAbnormal.HalberdLegendSkillTransform))
        {
            (SpecialSkill as HalberdLegend)?.ChangeTransform();
            InitAttackCombo();
            SetGearAnimationState(HeroGearAnimState.eHeroGearAnimationState.Transform_In);
        }
        else if (buffs.IsNewRemoveAbnormal(eAbnormal.HalberdLegendSkillTransform))
        {
            (SpecialSkill as HalberdLegend)?.RevertTransform();
            SetGearAnimationState(HeroGearAnimState.eHeroGearAnimationState.Transform_Out);

            // Putting the weapon away is a change of state, which would raise a hero that lies on the ground.
            if (IsMe && IsLive && !IsGroggy)
                StartResetCombatStance(SecondsInCombatAfterAttack);
        }
    }

    /// <summary>What the own hero's newest buffs mean for its controls.</summary>
    void TellControlsOfBuffs(BuffStat buffs)
    {
        if (buffs.IsNewAddAbnormal(eAbnormal.NoPlayItem))
            UsePlayItemCancel();

        if (buffs.IsNewAddAbnormal(eAbnormal.NoSkill))
            UseSpecailSkillCancel();

        if (buffs.IsNewAddAbnormal(eAbnormal.FillSpecialSkill))
            SpecialSkill?.FillSpecialSkill();

        if (buffs.IsNewAddAbnormal(eAbnormal.SnareImmune))
            GameNotificationUI.Instance?.Info(GameTextTag.itemUse1);

        if (buffs.IsNewAddAbnormal(eAbnormal.SightLen))
            MinimapUI.Shown?.ShowSightLenEffect();
    }
}
