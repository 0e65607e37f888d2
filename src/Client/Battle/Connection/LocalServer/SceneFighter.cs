/*
 * Lets the battle rules work on a character of the scene through IFighter, reading and writing the
 * live object directly. Values that only heroes have go through AsHero and HeroInfo, which are
 * null for other characters; reads then give a neutral value and writes do nothing. Of is the way
 * in, and it puts one adapter on the node of the character.
 */
using Brimzel.Design;
using Tolvan;
using Character = Brimzel.Character.Character;

namespace Client;

/// <summary>A character of the scene as the battle rules see it. It keeps no value of its own.</summary>
sealed class SceneFighter : Component, IFighter
{
    /// <summary>
    /// Looked up on first use and then kept, so the node must already carry its Character.
    /// </summary>
    public Character Character => field ??= Node.Get<Character>()!;

    public short Index => Character.Index;
    /// <summary>
    /// Whatever is not a hero, such as a monster, counts as team 0.
    /// </summary>
    public sbyte Team => HeroInfo?.Team ?? 0;
    public Brimzel.Design.Character Row => Character.Info.CharacterData;
    public HeroBuild? Hero => HeroInfo?.Build;
    public BuffBook Buffs => Character.BuffMgr.Book;
    public Vector2 Place => Node.WorldPosition.XZ();
    public float Yaw => Node.Yaw;
    public float Radius => Character.ColliderRadius;
    public eBehaviourState State => Character.behaviourState;
    public DateTime GuardOnTime => AsHero?.GuardOnTime ?? default;
    public eAttackNum AttackNum => Character.AttackNum;
    public bool IsDead => Character.IsDead;
    public int GearLevel => Character.Info.GearLevel;

    public float HitPoint
    {
        get => Character.HitPoint;
        set => Character.HitPoint = value;
    }

    public float Stamina
    {
        get => HeroInfo?.SyncInfo.Stamina ?? 0;
        set => HeroInfo?.SyncInfo.Stamina = value;
    }

    public float ChargeTime
    {
        get => AsHero?.SpecialSkill?.ChargeTime ?? 0;
        set => AsHero?.SpecialSkill?.ChargeTime = value;
    }

    public float MaxChargeTime => AsHero?.SpecialSkill?.MaxChargeTime ?? 0;

    Brimzel.Character.Hero? AsHero => Character as Brimzel.Character.Hero;
    Brimzel.Character.HeroInfo? HeroInfo => AsHero?.HeroInfo;

    /// <summary>
    /// Ensure gives back the adapter a node already has, so repeated calls for one character do not
    /// pile up components. Null in, null out.
    /// </summary>
    public static SceneFighter? Of(Character? character) => character?.Node.Ensure<SceneFighter>();

    public Skill? SkillOf(eAttackNum attack) => Character.Info.GetSkillData(attack);

    public void Rebuild() => HeroInfo?.ResetStat();
}
