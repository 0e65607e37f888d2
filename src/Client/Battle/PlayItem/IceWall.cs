/*
 * Runs an ice wall from its rise to its removal. OnShow makes it stand, Enter pushes out and
 * perhaps stuns a character caught in it, and Hit records damage. Destroy and End both lead
 * through Vanish to Crumble, and _isDestroy lets just the first of them take effect.
 */
namespace Brimzel.PlayItem;

using Character = Character.Character;

/// <summary>A block of ice that bars the way until it is broken or melts, and stuns the enemy that it rises under.</summary>
public sealed class IceWall : ObstacleObject, IContact
{
    const float LingerSeconds = 1.5f;

    public Node rootObject = null!;

    bool _isDestroy;

    /// <summary>
    /// Looked up at first use and kept, so colliders added below the node later are not switched by
    /// Stand.
    /// </summary>
    List<Collider> Volumes => field ??= Node.All<Collider>();

    public override void Hit(short targetCharacter, int Hp, int damage)
    {
        if (_isDestroy)
            return;

        // Takes over the hit points it is given and does not subtract the damage, which serves as
        // the number shown.
        this.Hp = Hp;
        GameResourcePool.Instance.Effect(Node.WorldPosition, eGame_CommonEffect.Fx_Obstacle_Hit);
        FollowHUDUIPool.Instance?.TextEffect(Node, eTextEffectType.Damage, damage.ToString(), isLeft: false);
    }

    public override void Destroy(short targetCharacter) => Vanish(eGame_MapObjectEffect.Fx_IceWall_Obstacle_Break);

    public override void End() => Vanish(eGame_MapObjectEffect.Fx_IceWall_Obstacle_End);

    public void Enter(Collider mine, Collider other)
    {
        if (ToPushOut(other) is not { } character)
            return;

        // Whoever has to be pushed out is pushed, also a teammate of the owner; the stun below has
        // stricter conditions.
        Run(PushOut(character, near: character.Node));
        if (IsStunned(character) && PlayItemData.Instance.GetData(ReferenceId) is { } item)
            character.SetBehaviourState(eBehaviourState.Impact, isClient: true, character.FastPostureRecoveryTime(item.Variable4));
    }

    protected override void OnShow()
    {
        // Cleared at every showing, or a wall shown again after vanishing would ignore hits and
        // its own end.
        _isDestroy = false;
        Stand(true);
        Node.Get<ClipPlayer>()?.Play("fx_obstacle_start");
    }

    /// <summary>
    /// Picture and colliders are switched together, so that an unseen wall does not bar the way.
    /// </summary>
    void Stand(bool stands)
    {
        rootObject.Active = stands;
        foreach (var volume in Volumes)
            volume.Enabled = stands;
    }

    bool IsStunned(Character character) =>
        !character.IsIgnorePhysicsState && !HeroManager.Instance.IsSameTeam(Owner, character)
        && character.InvalidateEffectHit(null) && !character.Has(eAbnormal.HalberdLegendSkillTransform);

    void Vanish(eGame_MapObjectEffect effect)
    {
        if (_isDestroy)
            return;

        // Set before the coroutine starts, so that a second Destroy or End during the wait does
        // nothing.
        _isDestroy = true;
        Run(Crumble(effect));
    }

    IEnumerator<Wait> Crumble(eGame_MapObjectEffect effect)
    {
        // The way is free at once, while the object itself stays for LingerSeconds after the break
        // effect is shown.
        Stand(false);
        yield return Wait.Frame;

        GameResourcePool.Instance.ShowMapObjectEffect(effect, Node);
        yield return Wait.Seconds(LingerSeconds);

        // Calls the base directly, because this class's own End would stop at _isDestroy and the
        // object would never be finished.
        base.End();
    }
}
