/// <summary>The prepared shakes for the kinds of hit that the player deals or takes.</summary>
public sealed class HitCameraShake : Component
{
    public enum eType
    {
        Attacker_NormalAttack,
        Attacker_LastAttack,
        Attacker_Critical,
        Attacker_BackAttack,
        Hit,
        Defender_Hit,
        Defender_Critical,
        Defender_BackAttack,
        Defender_Defence,
        Defender_BuffDamage,
        /// <summary>
        /// Bounds the kinds and has no shake of its own.
        /// </summary>
        Max,
    }

    /// <summary>
    /// None of these sets a curve, so each fades out by the default one. The strength along that
    /// curve averages about a half, and the swing is a sine of that running sum times the speed:
    /// here 0.14 s × 0.5 × 60 gives 4.2 radians, two thirds of a full swing.
    /// </summary>
    public readonly CameraShakeInfo attackerNormalAttack = new() { duration = 0.14f, magnitude = 0.14f, speed = 60 };
    public readonly CameraShakeInfo attackerLastAttack = new() { duration = 0.24f, magnitude = 0.28f, speed = 50 };
    public readonly CameraShakeInfo attackerCritical = new() { duration = 0.24f, magnitude = 0.32f, speed = 55 };
    public readonly CameraShakeInfo attackerBackAttack = new() { duration = 0.2f, magnitude = 0.24f, speed = 55 };
    public readonly CameraShakeInfo hit = new() { duration = 0.12f, magnitude = 0.1f, speed = 60 };
    public readonly CameraShakeInfo defenderHit = new() { duration = 0.18f, magnitude = 0.2f, speed = 50 };
    /// <summary>
    /// By the same sum 0.3 × 0.5 × 45 gives 6.75 radians, just over one full swing.
    /// </summary>
    public readonly CameraShakeInfo defenderCritical = new() { duration = 0.3f, magnitude = 0.38f, speed = 45 };
    public readonly CameraShakeInfo defenderBackAttack = new() { duration = 0.26f, magnitude = 0.3f, speed = 45 };
    public readonly CameraShakeInfo defenderDefence = new() { duration = 0.12f, magnitude = 0.12f, speed = 75 };
    public readonly CameraShakeInfo defenderBuffDamage = new() { duration = 0.16f, magnitude = 0.08f, speed = 40 };

    /// <summary>
    /// The shake for clip events asks its own node for the same component, so on a shared node a
    /// new shake of either kind cuts the running one short.
    /// </summary>
    public CameraShake cameraShake => field ??= Node.Ensure<CameraShake>();

    public void Play(eType type)
    {
        // A kind without numbers, such as Max, leaves a running shake alone; handing on null would
        // stop it.
        if (InfoOf(type) is { } info)
            cameraShake.Play(info);
    }

    CameraShakeInfo? InfoOf(eType type) => type switch
    {
        eType.Attacker_NormalAttack => attackerNormalAttack,
        eType.Attacker_LastAttack => attackerLastAttack,
        eType.Attacker_Critical => attackerCritical,
        eType.Attacker_BackAttack => attackerBackAttack,
        eType.Hit => hit,
        eType.Defender_Hit => defenderHit,
        eType.Defender_Critical => defenderCritical,
        eType.Defender_BackAttack => defenderBackAttack,
        eType.Defender_Defence => defenderDefence,
        eType.Defender_BuffDamage => defenderBuffDamage,
        _ => null,
    };
}
