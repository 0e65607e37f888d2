/*
 * Lends visual effects to one character: it borrows them from the battle's resource pool, hangs
 * them on a point of the body or weapon, and gives them back when they finish. Init or ChangeGear
 * first picks the weapon's effect set, which AttackEffect, and Effect when given None, then draw
 * on. Both go through Borrow and Play, but Play files the effect in one of two lists: attack
 * effects end with the attack, the others run until they finish, the weapon changes or DisableAll
 * is called. Character calls in here on a change of state, on a change of layer and when it is
 * cleared.
 */
using Tolvan;

namespace Brimzel.Character;

/// <summary>The effects that play on one character's body and weapon, borrowed from the battle's pools.</summary>
public sealed class CharacterEffectPool : Component
{
    static readonly Dictionary<eAuraType, (ePrefabResourceType Set, string Name, float Afterglow)> Auras = new()
    {
        [eAuraType.RandomGearStack] = (ePrefabResourceType.Hero_GiantSword_Normal, "Fx_GreatSword_SpecialSkill_Area", 0),
        [eAuraType.SpecialSkillSwordDamage] = (ePrefabResourceType.Hero_Sword_Rare, "Fx_SortSword_SpecialSkill_Type_A_Loop", 0),
        [eAuraType.SpecialSkillDualSwordDamage] = (ePrefabResourceType.Hero_DualBlade_Rare, "Fx_Dualblade_Specialskill_Type_A", 1),
    };

    readonly List<EffectSystem> effects = [];
    readonly List<EffectSystem> attackEffects = [];

    ePrefabResourceType _weaponPrefabType = ePrefabResourceType.None;
    /// <summary>
    /// Read at each borrow to colour an effect by side; Init can turn it on but never off.
    /// </summary>
    bool _isOwnerMyTeam;

    // The template names these points itself: "body" and "head" are also a renderer and a bone.
    public Node? root { get; set; }
    public Node? body { get; set; }
    public Node? head { get; set; }
    public Node? leftHand { get; set; }
    public Node? rightHand { get; set; }
    public Node? fixedRightUp { get; set; }
    public Node? fixedRoot { get; set; }
    public Node? leftWeapon { get; set; }
    public Node? rightWeapon { get; set; }

    Character Owner => field ??= Node.Get<Character>()!;

    public void Init(eCharacterResourceType charResType)
    {
        _isOwnerMyTeam |= HeroManager.Instance.IsMyTeam(Owner);
        switch (charResType)
        {
            case eCharacterResourceType.Basic_Male or eCharacterResourceType.Basic_Female:
                ChangeGear();
                break;

            case eCharacterResourceType.Intercessor or eCharacterResourceType.Intercessor_Special:
                _weaponPrefabType = ePrefabResourceType.Monster_Intercessor;
                break;

            // Takes each value below Max that no case above has claimed, so a new resource type
            // gets this set unless it has its own case. Max and beyond leave the set as it was.
            case < eCharacterResourceType.Max:
                _weaponPrefabType = ePrefabResourceType.Monster_ExcubitorMachina;
                break;
        }
    }

    /// <summary>Takes up the effects of the hero's weapon, whose id is the key of its set.</summary>
    public void ChangeGear()
    {
        // Without a gear record the former set stays in force.
        if (Owner is Hero { HeroInfo.GearDataInfo: { } gear })
            _weaponPrefabType = (ePrefabResourceType)gear.Id;

        // The running attack effects belong to the weapon held until now, so even those that
        // outlast an attack must go.
        ResetAttackEffect(forceStop: true);
    }

    /// <param name="type">The set of the effect; <c>None</c> is that of the weapon.</param>
    /// <param name="duration">At 0 the effect keeps its own.</param>
    /// <returns>Null when the battle has no such effect.</returns>
    public EffectSystem? Effect(
        ePrefabResourceType type, string resourceName, float duration = 0, float scale = 1, bool isLoop = false,
        Action? onComplete = null)
    {
        if (Borrow(type == ePrefabResourceType.None ? _weaponPrefabType : type, resourceName, scale) is not { } effect)
            return null;

        // A loop wins over a duration: with isLoop set, the seconds passed in are ignored.
        if (isLoop)
        {
            effect.FinishedType = EffectSystem.eFinishedType.Loop;
        }
        else if (duration > 0)
        {
            effect.FinishedType = EffectSystem.eFinishedType.Disable;
            effect.SetDuration(duration);
        }

        effect.onComplete = onComplete;
        return Play(effect, effects);
    }

    public EffectSystem? Effect(eAuraType auraType, DateTime expireTime, float scale, bool isLoop = false, Action? onComplete = null)
    {
        if (!Auras.TryGetValue(auraType, out var aura))
            return null;

        // The aura's afterglow is added to the time left: with 3 seconds to go and an afterglow of
        // 1, the effect runs for 4.
        var seconds = (float)(expireTime - GameConfig.NowTime).TotalSeconds + aura.Afterglow;
        return Effect(aura.Set, aura.Name, seconds, scale, isLoop, onComplete);
    }

    /// <summary>An effect of the weapon that ends with the attack.</summary>
    public EffectSystem? AttackEffect(string resourceName) =>
        Borrow(_weaponPrefabType, resourceName, scale: 1) is { } effect ? Play(effect, attackEffects) : null;

    public void SetEffectParent(EffectSystem effect, float scale)
    {
        // Attached before the pose is reset, so that the zero position and rotation count from the
        // new parent. Without a point the effect keeps the parent it has.
        if (PointOf(effect.Pos) is { } point)
            effect.Node.Attach(point);

        effect.Node.Position = Vector3.Zero;
        effect.Node.Rotation = Quaternion.Identity;
        effect.Node.Scale = new Vector3(scale);
        // Takes the layer the character wants, not the one its node has yet, so an effect borrowed
        // in the frame of hiding starts out hidden.
        effect.HiddenLayer(Owner.Layer == eLayer.HiddenObject);
    }

    /// <param name="forceStop">Also stops those that are meant to outlast their attack.</param>
    public void ResetAttackEffect(bool forceStop)
    {
        // Runs backwards because stopping an effect may call back into Play's handler, which
        // removes it from this list.
        for (var i = attackEffects.Count - 1; i >= 0; i--)
        {
            if (forceStop || attackEffects[i] is not EffectSystemResetAttackEffectWaitDuration)
                attackEffects[i].Stop();
        }
    }

    /// <summary>Stops whatever hangs on a weapon that is about to be exchanged.</summary>
    public void StopWeaponEffects()
    {
        for (var i = effects.Count - 1; i >= 0; i--)
        {
            if (effects[i].Pos is eEffectPos.WeaponLeft or eEffectPos.WeaponRight)
                effects[i].Stop();
        }

        ResetAttackEffect(forceStop: true);
    }

    public void DisableAll()
    {
        for (var i = effects.Count - 1; i >= 0; i--)
            effects[i].Stop();

        // Forgets any effect that has not yet removed itself. Its handler can still run later:
        // removing a missing entry does nothing, and the effect still goes back to its pool.
        effects.Clear();
        ResetAttackEffect(forceStop: true);
    }

    public void HiddenLayer(bool hidden)
    {
        foreach (var effect in effects)
            effect.HiddenLayer(hidden);

        foreach (var effect in attackEffects)
            effect.HiddenLayer(hidden);
    }

    static EffectSystem Play(EffectSystem effect, List<EffectSystem> running)
    {
        running.Add(effect);
        effect.Show(() =>
        {
            // Leaves the list it was filed in before it goes back, or a later stop here could hit
            // an effect already lent to another character.
            running.Remove(effect);
            effect.returnObjectPool?.Push(effect, isReturnTransParents: true);
        });
        return effect;
    }

    /// <summary>
    /// Gives null when there is no resource pool or the pool has no such effect; callers then play
    /// nothing.
    /// </summary>
    EffectSystem? Borrow(ePrefabResourceType set, string resourceName, float scale)
    {
        if (GameResourcePool.Instance?.GetCharacterEffect(set, resourceName, false) is not { } effect)
            return null;

        SetEffectParent(effect, scale);
        (effect as EffectSystemColorChange)?.SetColor(_isOwnerMyTeam);
        return effect;
    }

    /// <summary>
    /// Null for an unlisted position, and also for a point that the template never set.
    /// </summary>
    Node? PointOf(eEffectPos pos) => pos switch
    {
        eEffectPos.Root => root,
        eEffectPos.Body => body,
        eEffectPos.Head => head,
        eEffectPos.ArmLeft => leftHand,
        eEffectPos.ArmRight => rightHand,
        eEffectPos.WeaponLeft => leftWeapon,
        eEffectPos.WeaponRight => rightWeapon,
        eEffectPos.FixedRightUp => fixedRightUp,
        eEffectPos.FixedRoot => fixedRoot,
        _ => null,
    };
}
