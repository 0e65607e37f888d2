/*
 * Carries out a dash in one of two ways. Fire first brings a hero controlled elsewhere to its
 * synced position, turns the hero to the target, and then either teleports or glides. A glide sets
 * the Dash state and ends in OnFinished, which returns the hero to Idle and calls End. The hero is
 * kept in _owner, because the callback comes after Fire has returned.
 */
using Brimzel.Character;
using Tolvan;
using static eWeaponCategory;

namespace Brimzel.PlayItem;

/// <summary>The dash that every hero has. Four of the legend weapons dash in a way of their own.</summary>
public sealed class DashItem : PlayItemBase
{
    const float DashVolume = 0.5f;

    BattleHero _owner = null!;

    /// <summary>How long the move lasts.</summary>
    float Seconds => playItemData.Variable1;

    /// <summary>
    /// Distance and cooldown are worked out by the hero's build from the item's data, so the same
    /// item can give different values for two heroes.
    /// </summary>
    public float DistanceFor(BattleHero hero) => hero.HeroInfo.Build.DistanceOf(playItemData);

    public float CoolTimeFor(BattleHero hero) => hero.HeroInfo.Build.CoolTimeOf(playItemData);

    /// <summary>
    /// Dual swords land on the point itself and a transformed hero passes through walls, so for
    /// them the target is turned into a landing point. Others keep the aimed point.
    /// </summary>
    public override Vector3 ConvertSafeArea(BattleHero hero, Vector3 targetPos) =>
        LegendOf(hero) == DualSword || hero.IsTransformed ? LandingPoint(hero, targetPos) : targetPos;

    public override void Fire(BattleHero owner, SyncInfoPlayItem playItemInfo)
    {
        _owner = owner;
        // Must come before the distance is measured below, which starts from the hero's position.
        if (!owner.IsControlMe())
        {
            owner.RecvPosSync(playItemInfo);
            owner.MoveController.SetForcePosition(playItemInfo);
        }

        var target = TargetOf(playItemInfo);
        owner.MoveController.LookRotation(target);

        var legend = LegendOf(owner);
        // The hammer and the halberd stop at the target, so one 4 units away gives a dash of 4.
        // Other gliding heroes cover their build's full distance, and the target gives them just
        // the direction.
        if (legend == DualSword)
            Teleport(target);
        else
            Glide(legend is GiantHammer or Halberd ? Vector3.Distance(owner.Node.WorldPosition, target) : DistanceFor(owner));

        if (owner.HeroInfo.Build.BuffOfDash(owner.Stance) is { } buff)
            owner.BuffMgr.AddPersonalBuff(buff);
    }

    /// <summary>
    /// Null for any weapon below legend, which then matches none of the categories compared with
    /// it.
    /// </summary>
    static eWeaponCategory? LegendOf(BattleHero hero) => hero.WeaponRarity == eEquipmentRarity.Legend ? hero.WeaponCategory : null;

    void Teleport(Vector3 target)
    {
        _owner.MoveController.SetForcePosition(target.X, target.Z, _owner.Node.Yaw);
        SoundManager.Instance?.Play(eSound.PlayItem8, _owner.SoundVolume * DashVolume);
        ShowUnlessHidden(_owner, eGame_CommonEffect.Fx_Teleport_MovePoint);
        // A teleport sets no Dash state, so there is normally nothing to undo; an emotion,
        // however, has to be broken off here.
        if (_owner.behaviourState != eBehaviourState.Emotion)
            return;

        _owner.SetBehaviourState(eBehaviourState.Idle, _owner.IsControlMe());
        _owner.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
    }

    void Glide(float distance)
    {
        // A colossus dashes through walls.
        _owner.ForceMove(CharacterMove.Forward, Seconds, distance, CharacterMove.EaseType.linear, !_owner.IsTransformed, OnFinished);
        _owner.SetBehaviourState(eBehaviourState.Dash, _owner.IsControlMe());
        if (_owner.IsMe)
            GameSceneUIController.Instance?.FireDash();

        // The hero that rides the wheel has a sound and effect of its own; a transformed one gets
        // the common sound but no evasion effect.
        _owner.PlaySound(_owner.RidesWheel ? eSound.GH_L1_dash : eSound.Battle11, _owner.SoundVolume * DashVolume);
        if (_owner.RidesWheel)
            _owner.Effect(ePrefabResourceType.Hero_GiantHammer_Legend, "Fx_GiantHammer_Legend_Dash", Seconds);
        else if (!_owner.IsTransformed)
            _owner.Effect(eCharacter_CommonEffect.Fx_evasion_01, Seconds);
    }

    void OnFinished(bool success)
    {
        // Another state, such as the Impact of an ice wall, may have replaced the dash by now and
        // must not be overwritten with Idle.
        if (_owner.behaviourState == eBehaviourState.Dash)
        {
            if (_owner.animationController.AnimState == eHeroAnimationState.Dash)
                _owner.SetAnimationState(eHeroAnimationState.DashEnd, _owner.IsControlMe());

            _owner.SetBehaviourState(eBehaviourState.Idle, _owner.IsControlMe());
        }

        // Reached whether or not the move succeeded.
        End();
    }
}
