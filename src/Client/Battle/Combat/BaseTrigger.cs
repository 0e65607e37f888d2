using Brimzel.Character;
using Tolvan;

/// <summary>A volume on a weapon or a limb. While it is armed it reports what it touches to the server, each target once.</summary>
public abstract class BaseTrigger : Component, IContact
{
    readonly Dictionary<Node, int> _ignores = [];

    /// <summary>How many reports one target may cause between two armings.</summary>
    public int checkCount { get; set; } = 1;

    public Character? Owner { get; private set; }

    /// <summary>Every write, even of the same value, forgets who has been hit.</summary>
    public bool IsEnable
    {
        get => Volume is { Enabled: true };
        set
        {
            Volume?.Enabled = value;
            OnChangeEnable();
        }
    }

    /// <summary>Which of the attack's hits is being dealt, from 0.</summary>
    protected int skillHitReferenceIndex { get; private set; }

    Collider? Volume => field ??= Node.Get<Collider>();

    public void SetOwner(Character character) => Owner = character;

    public virtual void SetSkillHitReference(int index) => skillHitReferenceIndex = index;

    public bool IgnoreHitCount(Node target) => _ignores.GetValueOrDefault(target) >= checkCount;

    public void IncIgnoreHitCount(Node target) => _ignores[target] = _ignores.GetValueOrDefault(target) + 1;

    public eAttackNum GetCurrentAttackNum() => Owner?.behaviourState switch
    {
        { IsAttack: true } => Owner.AttackNum,
        eBehaviourState.SpecialSkill1 => eAttackNum.SpecialSkill1,
        eBehaviourState.SpecialSkill2 => eAttackNum.SpecialSkill2,
        _ => eAttackNum.None,
    };

    public void Enter(Collider mine, Collider other)
    {
        if (Owner is { IsLive: true } owner && other.Node != owner.Node && !IgnoreHitCount(other.Node))
            Strike(owner, other);
    }

    public virtual void Stay(Collider mine, Collider other) { }

    /// <summary>It has touched something that it has not hit yet.</summary>
    protected abstract void Strike(Character owner, Collider target);

    protected virtual void OnChangeEnable() => _ignores.Clear();

    protected override void OnCreate()
    {
        Volume?.Solid = false;
        IsEnable = false;
    }

    /// <summary>The id of the hit that is being dealt; null when the owner has no such attack.</summary>
    protected int? HitOf(eAttackNum attack) =>
        Owner?.GetSkillData(attack) is { } skill ? SkillData.Instance.GetHitReferenceData(skill, skillHitReferenceIndex) : null;

    protected void Report(Character owner, Character target, eAttackNum attack)
    {
        if (HitOf(attack) is not { } hit)
            return;

        var place = owner.GetSyncInfoPos();
        BattleNetManager.Instance.SendAttackDamage(eAttackTryType.Common, owner.Index, target.Index, attack, hit, place);
    }
}
