/*
 * Runs the machine's beam attack in three steps that must come in order. SpecialAttack1Start lets
 * Charge follow the target with the aiming line, SpecialAttack1Ready ends the aiming and fixes the
 * spot to fire at, and SpecialAttack1Fire sends the beam there. The client in control checks for
 * walls, sweeps for heroes and reports the hits; the others only show the aim and the beam.
 * InitSpecialAttack clears what the steps share.
 */
using Tolvan;

namespace Brimzel.Character;

/// <summary>The crawling machine. It aims a beam at its target, and fires at where the target stood a moment before.</summary>
public sealed class ExcubitorMachina : Monster
{
    /// <summary>
    /// A mask with one bit for each layer. The sweep meets nothing outside these three, so heroes
    /// and walls have to lie in them to be found.
    /// </summary>
    const int BeamLayers = (1 << (int)eLayer.ViewObject) | (1 << (int)eLayer.HiddenObject) | (1 << (int)eLayer.PhysicsIgnoreHero);

    /// <summary>The length in metres of the beam's effect at scale 1.</summary>
    const float BeamEffectLength = 10;

    /// <summary>
    /// Raises both the aim and the sweep from the ground positions of the characters.
    /// </summary>
    static readonly Vector3 AimHeight = new(0, 0.5f, 0);

    /// <summary>The muzzle.</summary>
    public Node SpecialAttackGroup = null!;

    public EffectSystem specialAttackAim = null!;
    public Line specialAttackLine = null!;
    public EffectSystem specialAttackFire = null!;

    /// <summary>
    /// Reused by each sweep, so only the first count entries belong to the latest one. A sweep can
    /// hand back no more than 12 hits.
    /// </summary>
    readonly Hit[] _specialSkillRayHit = new Hit[12];
    Vector3 _fixedTargetPosition;

    public enum eMonster_ExcubitorMachinaEffect
    {
        Fx_ExcubitorMachina_Beam_Ready,
    }

    /// <summary>Half the size of the box that the beam sweeps along.</summary>
    public Vector3 specialAttackLaserHarf { get; set; } = new(0.5f);

    /// <summary>
    /// True while Charge is aiming; clearing it ends the loop at its next step.
    /// </summary>
    public bool ReadySpecialAttack { get; private set; }
    /// <summary>
    /// Set only on the client in control, once no wall stands between the machine and the fixed
    /// spot.
    /// </summary>
    public bool ReadySpecialAttackFire { get; private set; }

    protected override eSound FastMoveSound => eSound.Npc3;

    /// <summary>
    /// Half of the skill's VariableValue2: 30 gives 15, and a missing skill row gives 0.
    /// </summary>
    float BeamLength => (GetSkillData(eAttackNum.SpecialSkill1)?.VariableValue2 ?? 0) / 2;

    /// <summary>
    /// Forgets the target and ends the charge. With isCheckFired true the fire effect is left
    /// running, because the shot has just been made.
    /// </summary>
    public override void InitSpecialAttack(bool isCheckFired)
    {
        SyncInfoTarget = null;
        ReadySpecialAttackFire = false;
        Stop(nameof(Charge));
        EffectPool.ResetAttackEffect(forceStop: false);
        if (!isCheckFired)
            specialAttackFire.Stop();
    }

    public override void SpecialAttack1Ready()
    {
        ReadySpecialAttack = false;
        if (SyncInfoTarget is not { } target)
        {
            CancelSpecialAttack();
            return;
        }

        // Fixed now and not read again at the shot, which lets the target step out of the way in
        // between.
        _fixedTargetPosition = target.Node.WorldPosition;
        if (!IsControlMe())
            return;

        ReadySpecialAttackFire = !Utils.IsWallBetweenToTargetCharacter(Node.WorldPosition, _fixedTargetPosition, BeamLength);
        if (!ReadySpecialAttackFire)
            CancelSpecialAttack();
    }

    public override void SpecialAttack1Fire()
    {
        if (!IsControlMe())
        {
            // A watching client does not sweep, so it knows of no wall and shows the beam at its
            // plain length.
            ShowBeam(scale: 1);
            return;
        }

        if (!ReadySpecialAttackFire)
        {
            CancelSpecialAttack();
            return;
        }

        var (caught, wall) = Sweep();
        // A wall shortens the beam, and the length with a wall is capped at BeamEffectLength. With
        // a wall 4 metres away the scale is 4 / 10 = 0.4; without one, a BeamLength of 15 gives
        // 1.5.
        var length = wall is null
            ? BeamLength
            : MathF.Min(Vector3.Distance(Node.WorldPosition, wall.WorldPosition), BeamEffectLength);
        ShowBeam(length / BeamEffectLength);
        ReportHits(eAttackNum.SpecialSkill1, caught);
        InitSpecialAttack(isCheckFired: true);
    }

    protected override void SpecialAttack1Start(bool isClient)
    {
        if (SyncInfoTarget is { } target)
        {
            AttackEffect(nameof(eMonster_ExcubitorMachinaEffect.Fx_ExcubitorMachina_Beam_Ready));
            Run(Charge(target), nameof(Charge));
            return;
        }

        // Without a target there is nothing to charge at, so the attack is cleared and the client
        // in control sends its AI back to deciding.
        InitSpecialAttack(isCheckFired: false);
        if (IsControlMe())
            AI!.ChangeState(CharacterAI.Deciding);
    }

    IEnumerator<Wait> Charge(Character target)
    {
        ReadySpecialAttack = true;
        specialAttackAim.Play();
        specialAttackLine.Node.Active = true;
        try
        {
            // On a client that only watches, nothing but the change of state tells of an interruption.
            while (ReadySpecialAttack && behaviourState == eBehaviourState.SpecialSkill1)
            {
                MoveController.LookRotation(target.Node);
                specialAttackLine.Points[0] = specialAttackLine.Node.WorldPosition;
                specialAttackLine.Points[1] = specialAttackAim.Node.WorldPosition = target.Node.WorldPosition + AimHeight;
                yield return Wait.Frame;
            }
        }
        finally
        {
            // Runs when the loop ends and also when the iterator is disposed of early, so the aim
            // does not stay on screen.
            ReadySpecialAttack = false;
            specialAttackAim.Stop();
            specialAttackLine.Node.Active = false;
        }
    }

    /// <summary>The heroes in the beam's way up to the first wall, and that wall.</summary>
    (List<Hero> Caught, Node? Wall) Sweep()
    {
        var (here, caught) = (Node.WorldPosition, new List<Hero>());
        var direction = (_fixedTargetPosition - here).Normalized();
        var count = Physics.Sweep(
            here + AimHeight, specialAttackLaserHarf, Quaternion.Identity, direction, BeamLength, BeamLayers, _specialSkillRayHit);

        // Ends at the first wall, so heroes later in the buffer are spared. This relies on the
        // hits being ordered from near to far.
        foreach (var hit in _specialSkillRayHit.AsSpan(0, count))
        {
            var node = hit.Collider.Node;
            if (node.CompareTag(eMapObjectTag.Wall) || node.CompareTag(eMapObjectTag.IceWall))
                return (caught, node);

            // The dead and the groggy are passed over, but they do not stop the beam.
            if (node.Get<Hero>() is { IsLive: true, IsGroggy: false } hero)
                caught.Add(hero);
        }

        return (caught, null);
    }

    /// <summary>The beam leaves the monster, so that it stays where it was fired.</summary>
    void ShowBeam(float scale)
    {
        var beam = specialAttackFire.Node;
        // Once detached, the beam no longer follows the muzzle, so each shot has to place and turn
        // it anew before restarting it.
        beam.Attach(null);
        beam.WorldPosition = SpecialAttackGroup.WorldPosition;
        beam.WorldRotation = SpecialAttackGroup.WorldRotation;
        beam.Scale = new Vector3(scale);
        beam.Restart();
    }
}
