/*
 * Applies the server's answers about special skills, fever and play items to the heroes and
 * characters of the scene. Handlers look the characters up by index and drop what they cannot
 * find, mostly through LiveHero and LiveCharacter, which also leave out the dead. Heroes that are
 * controlled here have already acted on their own, so some steps are meant for the others alone.
 * The halberd's hits on a target end in PullToHalberd or CarryOnHalberd, depending on the rarity
 * of the weapon.
 */
using Brimzel.Character;
using Brimzel.PlayItem;
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// The weapons' special skills and the play items, as they are used and take effect.
public sealed partial class Client
{
    const float HalberdCarryTime = 0.2f;

    /// <summary>Seconds' worth of the charge that the target is carried further, so that it ends up ahead of the blade.</summary>
    const float HalberdCarryLead = 0.1f;

    const float HalberdPullTime = 0.1f;

    public void Process(SpecialSkillUseA message)
    {
        if (LiveHero(message.HeroIndex) is not { } hero)
            return;

        var skill = hero.SpecialSkill;
        skill?.ChargeTime = message.HeroSpecialSkillChargeTime;
        // A hero controlled here keeps the use time it has; for the others it is the moment the
        // message is handled.
        if (!hero.IsControlMe())
            skill?.SetUseTime(GameConfig.NowTime);

        // Existing buffs react to the use before the message's own are added, so the new ones take
        // no part in this update.
        hero.BuffMgr.UpdateFromAction(eBuffUpdateAction.UseSpecialSkill);
        foreach (var gift in message.CharacterBuffs ?? [])
            AddBuff(LiveHero(gift.CharacterIndex), gift.BuffInfo);

        // The data has to be in the skill before Use runs.
        skill?.SaveData(message.InfoSpecialSkill);
        skill?.Use(isClient: false);
    }

    public void Process(SpecialSkillFireA message)
    {
        // The gifts come before the check of the hero, so they reach their targets even when the
        // one who fired is dead or unknown here.
        foreach (var gift in message.CharacterBuffs ?? [])
            AddBuff(LiveCharacter(gift.CharacterIndex), gift.BuffInfo);

        if (LiveHero(message.HeroIndex) is not { } hero)
            return;

        hero.RecvPosSync(message.InfoSpecialSkill);
        hero.SpecialSkill?.Fire(message.InfoSpecialSkill);
        message.Obstacles?.ForEach(MapObjects.AddObstacle);
        message.Projectiles?.ForEach(MapObjects.SetProjectile);
        foreach (var (index, aura) in message.HeroAuras ?? [])
            LiveHero(index)?.Effect(aura.AuraType, aura.ExpireTime, aura.AreaLength);
    }

    public void Process(SpecialSkillTargetA message)
    {
        // The hero may be dead by now, since FindHero does not ask; the target must be alive and
        // not groggy.
        if (Heroes.FindHero(message.HeroIndex) is not { WeaponCategory: eWeaponCategory.Halberd } hero
            || LiveCharacter(message.TargetCharacterIndex) is not { IsGroggy: false } target
            || hero.GetSkillData(eAttackNum.SpecialSkill1) is not { } skill)
        {
            return;
        }

        // The rarity chooses the movement: Rare pulls the target in, Normal pushes it along, and
        // other rarities move nothing. The speed for the push is one skill value divided by
        // another, so VariableValue1 must not be zero.
        if (hero.WeaponRarity == eEquipmentRarity.Rare)
            PullToHalberd(hero, target, stunTime: skill.VariableValue3);
        else if (hero.WeaponRarity == eEquipmentRarity.Normal)
            CarryOnHalberd(hero, target, speed: skill.VariableValue2 / skill.VariableValue1);
    }

    public void Process(SpecialSkillBuffA message)
    {
        foreach (var effect in message.BuffInfos ?? [])
        {
            foreach (var (index, buff) in effect.CharacterBuffs ?? [])
            {
                var target = LiveCharacter(index);
                AddBuff(target, buff);
                if (target is { IsMe: true })
                    Rig?.HitCameraShake(HitCameraShake.eType.Defender_BuffDamage);
            }

            // Stands outside the inner loop, so immunities show even when the effect brought no
            // buffs.
            ShowImmunities(effect.ConditionEffectId, effect.ImmuneCharacters);
        }
    }

    public void Process(FeverCommon message)
    {
        // Other fever types change nothing here. A dead hero still counts, as FindHero does not
        // filter.
        if (message.FeverType != (int)eGearFeverType.CoolTimeZero || Heroes.FindHero(message.HeroIndex) is not { } hero)
            return;

        if (hero.IsMe)
        {
            Post(DPadControl.ShowCoolTimeEffect);
            Play(eSound.S_L1_Fever);
        }

        hero.SpecialSkill?.ClearCoolTime();
        hero.PlayItemMgr.ClearCoolTimes();
    }

    public void Process(PlayItemUseA message)
    {
        if (LiveHero(message.HeroIndex) is not { } hero || message.InfoPlayItem is not { } use)
            return;

        // A hero that is driven here fired the item when it asked.
        if (!hero.IsControlMe())
        {
            hero.RecvPosSync(use);
            hero.FirePlayItemProcess(use);
        }

        // An item index without a row gives null, which equals no type, so it ends here too.
        if (PlayItemData.Instance.GetData(use.PlayItemIndex)?.ItemType != (int)ePlayItemType.TeamRangeCure)
            return;

        // LiveCharacter gives null for the dead and the unknown, and OfType drops those nulls.
        foreach (var cured in (message.TargetCharacterIndexs ?? []).Select(LiveCharacter).OfType<Character>())
            CureItem.Cure(cured);
    }

    /// <summary>A swap for another kind names no item here: the answer that follows does.</summary>
    public void Process(PlayItemTakeA message)
    {
        if (message.PlayItemIndex > 0 && LiveHero(message.HeroIndex) is { IsGroggy: false } hero)
            GivePlayItem(hero, message.PlayItemSlot, message.PlayItemIndex);
    }

    static void GivePlayItem(BattleHero hero, sbyte slot, int itemId)
    {
        hero.PlayItemMgr.AddPlayItem((ePlayItemPos)slot, itemId);
        if (hero.IsMe)
            NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, slot);
    }

    static void PullToHalberd(BattleHero hero, Character target, float stunTime)
    {
        var (from, to) = (hero.Node.WorldPosition, target.Node.WorldPosition);
        // The goal lies on the line from hero to target, where the two colliders just touch. With
        // the target 5 away and radii of 0.5 each, the goal is 1 from the hero, and the pull
        // covers the remaining 4.
        var goal = from + ((to - from).Normalized() * (hero.ColliderRadius + target.ColliderRadius));
        target.MoveController.LookRotation(goal);
        target.SetBehaviourState(
            eBehaviourState.HalberdRareSkillTarget, target.IsControlMe(), stunTime, HalberdPullTime, Vector3.Distance(goal, to));
    }

    static void CarryOnHalberd(BattleHero hero, Character target, float speed)
    {
        // Turns the target against the hero's forward direction, so it faces the blade while it is
        // pushed back.
        target.Node.WorldRotation = Maths.LookRotation(-hero.Node.Forward);
        // At a speed of 10 the distance is 10 * (0.2 + 0.1) = 3, covered in 0.2 seconds, so the
        // target moves faster than the charge.
        var distance = speed * (HalberdCarryTime + HalberdCarryLead);
        target.SetBehaviourState(eBehaviourState.HalberdNormalSkillTarget, target.IsControlMe(), HalberdCarryTime, 0, distance);
    }
}
