/*
 * Applies to the characters on the map what the server has decided about blows, projectiles, fever
 * hits and buffs. Each Process overload looks up the characters its message names, skips those it
 * cannot find, and hands the rest to SetDamage, HealEffect or the buff manager. Hit points arrive
 * as final values, so no damage is worked out here and a lost message does not leave a lasting
 * error in them. The private helpers below choose between harm and healing and add the effects,
 * texts and camera shakes.
 */
using Brimzel.Character;
using Tolvan;

namespace TolvanBattle;

// The server's verdicts on hits, and the buffs that come of them.
public sealed partial class Client
{
    /// <summary>Its number follows that of the blow itself by this many seconds.</summary>
    const float AdditionalDamageDelay = 0.2f;

    /// <summary>
    /// If the attacker is unknown the whole message is dropped, hits included, since SetDamage
    /// below needs the attacker itself and not just an index.
    /// </summary>
    public void Process(AttackDamageA message)
    {
        if (Heroes.FindCharacter(message.AttackIndex) is not { } attacker)
            return;

        // The attacker's position is brought up to date before any of the hits is applied.
        if (message.AttackerSync != null)
            attacker.RecvPosSync(message.AttackerSync);

        (attacker as BattleHero)?.HeroInfo.SetFeverPoint(message.AttackFeverPoint);
        foreach (var hit in message.AttackDamageTargets)
        {
            // An unknown target loses only its own hit; the others in the message still count.
            if (Heroes.FindCharacter(hit.TargetIndex) is not { } target)
                continue;

            (target as BattleHero)?.HeroInfo.SetFeverPoint(hit.TargetFeverPoint);
            target.SetDamage(
                hit.AttackResultType, hit.DefenderHp, hit.Damage, message.AttackerStamina, hit.TargetStamina, attacker,
                hit.TargetHyperArmor, hit.GearBuffStackCnt, message.AttackNum, hit.Critical, hit.ParriedAttack,
                message.HitReferenceId);

            // The extra damage is only shown as a text here; the DefenderHp passed above is the
            // value that counts.
            if (hit.AdditionalDamage > 0)
                ShowAdditionalDamage(target, hit.AdditionalDamage);
        }
    }

    /// <summary>
    /// No character deals this damage, so Nobody stands in the place of the attacker's index.
    /// </summary>
    public void Process(LimitZoneDamage message) => Heroes.FindHero(message.HeroIndex)?.SetDamage(
        message.PlayerHp, message.Damage, eHpChangeType.LimitZone, BattleRules.Nobody);

    public void Process(BuffHp message)
    {
        foreach (var change in message.ChangeHpInfos)
        {
            if (Heroes.FindCharacter(change.Index) is { } target)
                Effect(change, target);
        }

        // Tested once after all changes are applied, so the camera shakes once however many were
        // struck. If both auras struck, only the dual sword's weaker shake is played.
        if (HasMyAuraStruck(message, eHpChangeType.AuraSpecialSkillDualSwordDamage))
            Rig?.CameraShake(duration: 0.1f, magnitude: 0.1f, speed: 5);
        else if (HasMyAuraStruck(message, eHpChangeType.AuraSpecialSkillSwordDamage))
            Rig?.CameraShake(duration: 0.1f, magnitude: 0.2f, speed: 15);
    }

    public void Process(ProjectileHitA message)
    {
        foreach (var hit in message.ProjectileHitUnits ?? [])
        {
            // May be null, and each use allows for it, so that the loop goes on to the other hits
            // and to the removal of the projectile.
            var target = LiveCharacter(hit.CharacterIndex);
            (target as BattleHero)?.SyncInfo.Stamina = hit.TargetStamina;
            target?.SetDamage(
                hit.AttackResultType, message.HitReferenceId, hit.CurrentHp, hit.Damage, eHpChangeType.ProjectileHit,
                message.UseCharacterIndex, hit.GearBuffStackCnt);
        }

        // Removal follows the server's flag and not the hits: a projectile may strike and fly on,
        // or vanish without having struck anyone.
        if (message.RemoveProjectile)
            MapObjects.RemoveProjectile(message.ProjectileIndex);
    }

    public void Process(FeverHitReference message)
    {
        var hero = Heroes.FindHero(message.HeroIndex);
        var place = new Vector3(message.HeroPosX, 0, message.HeroPosZ);
        // Only these two weapon categories have a fever effect. Another weapon or an unknown hero
        // shows none, yet the damage below is dealt all the same.
        if (hero?.WeaponCategory == eWeaponCategory.Hammer)
            ShowFeverHit(hero, place, eGame_Hero_Hammer_LegendEffect.Fx_Hammer_Legend_FeverHit, eSound.H_L1_Fever);
        else if (hero?.WeaponCategory == eWeaponCategory.Halberd)
            ShowFeverHit(hero, place, eGame_Hero_Halberd_LegendEffect.Fx_Halberd_Legend_FeverHit, eSound.HB_L1_Fever);

        foreach (var hit in message.HitReferenceUnits ?? [])
        {
            LiveCharacter(hit.CharacterIndex)?.SetDamage(
                hit.AttackResultType, message.HitReferenceId, hit.CurrentHp, hit.Damage, eHpChangeType.FeverHitReference,
                message.HeroIndex, 0);
        }
    }

    public void Process(DamageStackBuff message)
    {
        // A DataIndex of 0 or less means that the blow brought no buff.
        if (message.Buff.DataIndex > 0)
            AddBuff(LiveCharacter(message.CharacterIndex), message.Buff);
    }

    public void Process(CharacterBuffAdd message)
    {
        // Each buff number leads to the characters that receive it. Those that withstood it come
        // in a separate map and get only a notice.
        foreach (var (buffId, indexes) in message.BuffId_CharacterIndexs)
        {
            foreach (var index in indexes)
                Heroes.FindCharacter(index)?.BuffMgr.AddBuff(buffId);
        }

        foreach (var (buffId, indexes) in message.BuffId_ImmuneCharacterIndexs)
            ShowImmunities(buffId, indexes);
    }

    public void Process(GearBuffStackCntAdd message)
    {
        // Stack counts are set only if the table knows the condition. The buffs further down do
        // not depend on it and are added either way.
        if (ConditionEffectData.Instance.GetData(message.ConditionEffectId) is { } condition)
        {
            foreach (var (index, count) in message.GearBuffStackCnts ?? [])
                LiveCharacter(index)?.BuffMgr.SetGearBuffStackCnt(condition, (sbyte)count);
        }

        foreach (var (index, buff) in message.GearBuffs ?? [])
            AddBuff(LiveCharacter(index), buff);
    }

    static void Effect(ChangeHpInfo change, Character target)
    {
        // The sign of the change picks the path: -20 is damage, +20 is healing, and 0 goes the way
        // of damage.
        if (change.ChangeHp <= 0)
        {
            target.SetDamage(change.CurrentHp, change.ChangeHp, change.HpChangeType, change.UseCharacterIndex);
            return;
        }

        // CurrentHp already contains the healing: with a CurrentHp of 80 and a change of 20 the
        // hero ends at 80, not 100. The change itself serves only the effect.
        target.HitPoint = change.CurrentHp;
        target.HealEffect(change.ChangeHp, change.HpChangeType, change.UseCharacterIndex);
    }

    /// <summary>Two decimals are all that the tables give; a third would be the noise of adding them up.</summary>
    static void ShowAdditionalDamage(Character target, float damage)
    {
        // The format drops needless zeros: 7 gives +7, 12.5 gives +12.5 and 3.456 gives +3.46. The
        // invariant culture keeps the point from becoming a comma in some languages.
        var text = FormattableString.Invariant($"+{damage:0.##}");
        Hud.TextEffect(target, eTextEffectType.AdditionalDamage, text, isLeft: false, AdditionalDamageDelay);
    }

    /// <summary>
    /// True when a change of this kind was caused by the player's own hero, who must still be
    /// alive; auras of others do not shake the camera.
    /// </summary>
    static bool HasMyAuraStruck(BuffHp message, eHpChangeType aura) =>
        Heroes.MyHero is { IsDead: false } myHero
        && message.ChangeHpInfos.Exists(change => change.UseCharacterIndex == myHero.Index && change.HpChangeType == aura);

    static void ShowFeverHit<T>(BattleHero hero, Vector3 place, T effect, eSound sound) where T : struct, Enum
    {
        // The gear's value is a radius and the effect is scaled by the diameter, so 1.5 gives a
        // scale of 3. Without gear data the scale is 0.
        var radius = hero.HeroInfo.GearDataInfo?.FeverReferenceValue ?? 0;
        GameResourcePool.Instance.Effect(hero, place, effect, scale: 2 * radius);
        hero.PlaySound(sound, hero.SoundVolume);
    }

    static void AddBuff(Character? character, BuffInfo buff) => character?.BuffMgr.AddBuff(buff, isUpdateBuffStat: true);

    static void ShowImmunities(int buffId, List<short>? indexes)
    {
        // OfType drops the nulls that LiveCharacter returns, and a missing list counts as empty.
        foreach (var character in (indexes ?? []).Select(LiveCharacter).OfType<Character>())
        {
            // The message says only that the buff was withstood; the kind of immunity is looked up
            // here, and only snare and confusion have a notice.
            var immunity = Heroes.IsImmuneBuffCheck(buffId, character);
            if (immunity == eImmuneBuffType.Snare)
                ShowNotice(character, GameTextTag.characterNotice_19);
            else if (immunity == eImmuneBuffType.Confuse)
                ShowNotice(character, GameTextTag.characterNotice_20);
        }
    }

    /// <summary>
    /// The tag's name is passed as a text key, not as the finished text.
    /// </summary>
    static void ShowNotice(Character character, GameTextTag text) => character.BuffMgr.BuffTextKeyNoticeEffect(text.ToString());
}
