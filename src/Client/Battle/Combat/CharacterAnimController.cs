using Brimzel.Character;

/// <summary>
/// The one place where the game touches a character's animator: it sets its parameters and acts on its clips' events.
/// </summary>
public abstract partial class CharacterAnimController : Component
{
    public const string HERO_ANIMATOR_PATH = "Prefabs/Hero/Animator/";
    public const string STATE_NAME_LANDING_LOOP = "Landing_Loop";

    /// <summary>Seconds that a watcher waits for its clip to begin.</summary>
    public const float LIMITTIME = Utils.LIMITTIME;

    /// <summary>The share of a clip at which it counts as played through.</summary>
    public const float EXITTIME = 0.8f;

    public Animator animator => field ??= Node.Ensure<Animator>();

    protected Character owner { get; private set; } = null!;

    /// <summary>How much faster than written the present clip plays; its lunges keep pace.</summary>
    protected virtual float ClipSpeed => 1;

    /// <summary>The name of a hero's graph, such as Hero_Female_6_Epic.</summary>
    public static string GetAnimatorName(eWeaponCategory weaponCategory, eEquipmentRarity rarity, eSex sex) =>
        $"Hero_{sex}_{(int)weaponCategory}_{rarity}";

    public static StateGraph? GetAnimator(eWeaponCategory weaponCategory, eEquipmentRarity rarity, eSex sex) =>
        StateGraph.Load(HERO_ANIMATOR_PATH + GetAnimatorName(weaponCategory, rarity, sex));

    public static bool IsSameAnimator(StateGraph? controller, eWeaponCategory weaponCategory, eEquipmentRarity rarity, eSex sex) =>
        controller?.Name == GetAnimatorName(weaponCategory, rarity, sex);

    public virtual void Init(Character character) => owner = character;

    public virtual void Rebind() => animator.Reset();

    public void SetTrigger(string name) => animator.Fire(name);

    public void SetTrigger(int id) => animator.Fire(id);

    public void ResetTrigger(string name) => animator.Unfire(name);

    public void ResetTrigger(int id) => animator.Unfire(id);

    public void SetInteger(int id, int value) => animator.Set(id, value);

    public void SetFloat(int id, float value) => animator.Set(id, value);

    public void SetBool(int id, bool value) => animator.Set(id, value);

    public void SetAnimatorSpeed(float speed) => animator.Speed = speed;

    /// <summary>Tells, once, whether the state of that name was played through, or was cut short or never began.</summary>
    public void AnimationChecker(string animationName, Action<bool>? onFinished)
    {
        if (onFinished is not null)
            Run(Utils.AnimationChecker(animator, animationName, onFinished, EXITTIME));
    }
}
