/*
 * Decides what a weapon's contact does to the thing it touches, and which further volumes are live
 * for the present hit. Enabling the trigger makes OnChangeEnable switch on the volumes that match
 * the owner's attack and the hit index; disabling it switches them off through InitColliders.
 * Strike deals with heroes itself and leaves other targets of a hero's weapon to
 * StrikeOtherThanHero, where the target's tag picks the request to send.
 */
using Brimzel.Character;
using Brimzel.Map;

/// <summary>The hit volume of a weapon. Single attacks can widen it by further volumes.</summary>
public class WeaponTrigger : BaseTrigger
{
    /// <summary>
    /// SubVolumes gathers these arrays on its first read and keeps them, so an array assigned later
    /// is not seen, though a changed element is.
    /// </summary>
    public WeaponCollider[] attack1Colliders = [];
    public WeaponCollider[] attack2Colliders = [];
    public WeaponCollider[] attack3Colliders = [];
    public WeaponCollider[] attack4Colliders = [];
    public WeaponCollider[] attack5Colliders = [];
    public WeaponCollider[] attack6Colliders = [];
    public WeaponCollider[] attack7Colliders = [];
    public WeaponCollider[] attack8Colliders = [];
    public WeaponCollider[] special1Colliders = [];
    public WeaponCollider[] special2Colliders = [];

    /// <summary>In the order of the states, from the first attack to the second skill.</summary>
    WeaponCollider[][] SubVolumes => field ??=
    [
        attack1Colliders, attack2Colliders, attack3Colliders, attack4Colliders, attack5Colliders, attack6Colliders, attack7Colliders,
        attack8Colliders, special1Colliders, special2Colliders,
    ];

    /// <summary>Switches all further volumes off.</summary>
    public void InitColliders()
    {
        foreach (var volumes in SubVolumes)
        {
            foreach (var volume in volumes)
                volume.Node.Active = false;
        }
    }

    protected override void OnChangeEnable()
    {
        base.OnChangeEnable();
        if (!IsEnable)
        {
            InitColliders();
            return;
        }

        if (Owner is not { behaviourState: { IsAttackOrSkill: true } state })
            return;

        // The state's distance from Attack1 is the row, so the states must run in the order of
        // SubVolumes: a distance of 1 gives attack2Colliders. The |= only switches on; a volume
        // that is already live stays so until InitColliders.
        foreach (var volume in SubVolumes[state - eBehaviourState.Attack1])
            volume.Node.Active |= volume.hitReferenceIndex == skillHitReferenceIndex;
    }

    protected override void Strike(Character owner, Collider target)
    {
        if (Character.On(target) is BattleHero hero)
        {
            // A hero turned away here is not counted either, and does not go on to the tag tests.
            if (!hero.IsGroggy && !hero.IsMyTeam(owner) && !owner.IsWalledOffFrom(hero))
                Hit(owner, hero);
        }
        else if (owner is BattleHero attacker)
        {
            StrikeOtherThanHero(attacker, target.Node);
        }
    }

    void StrikeOtherThanHero(BattleHero owner, Node target)
    {
        switch ((eMapObjectTag)target.Tag)
        {
            // A monster that is in sight stands behind no wall.
            case eMapObjectTag.Monster when target.Get<Character>() is { } monster:
                if (target.Layer != (int)eLayer.HiddenObject || !owner.IsWalledOffFrom(monster))
                    Hit(owner, monster);

                break;

            case eMapObjectTag.IceWall when target.Get<ObstacleObject>() is { } wall:
                // The wall is counted even when HitOf yields nothing and no request is sent.
                IncIgnoreHitCount(target);
                if (HitOf(GetCurrentAttackNum()) is { } hit)
                    BattleNetManager.Instance.SendObstacleHit(wall.Index, owner.Index, hit);

                break;

            case eMapObjectTag.BreakableObject when target.Get<BreakObject>() is { } urn:
                IncIgnoreHitCount(target);
                // Only the player's own hero breaks the object here at once; the request goes out
                // whoever the owner is.
                if (owner.IsMe)
                    DungeonComponentManager.Instance.JustBreakObject(urn.Index, owner);

                BattleNetManager.Instance.SendBreakableObjectTake(urn.Index, owner.Index);
                break;

            case eMapObjectTag.ObstructGateHitArea when target.Get<ObstructGateHitArea>() is { } bars:
                IncIgnoreHitCount(target);
                if (HitOf(GetCurrentAttackNum()) is { } blow)
                    BattleNetManager.Instance.SendObstructGateHit(bars.targetGate.Index, owner.Index, blow);

                break;
        }
    }

    void Hit(Character owner, Character target)
    {
        IncIgnoreHitCount(target.Node);
        Report(owner, target, GetCurrentAttackNum());
    }
}
