using System.Globalization;
using Brimzel.Character;

// What the clips ask for at their marked moments. Several values in one event are parted by colons.
public abstract partial class CharacterAnimController : IClipEvents
{
    const int RightHand = 0;
    const int LeftHand = 1;

    static readonly Dictionary<string, Action<CharacterAnimController, ClipEvent>> Events = new()
    {
        ["OnAttackBegin_1"] = (self, e) => self.Arm(true, RightHand, e.Number),
        ["OnAttackBegin_2"] = (self, e) => self.Arm(true, LeftHand, e.Number),
        ["OnAttackEnd_1"] = (self, _) => self.Arm(false, RightHand, Character.NoHitReference),
        ["OnAttackEnd_2"] = (self, _) => self.Arm(false, LeftHand, Character.NoHitReference),
        ["ShowArc"] = (self, _) => self.owner.ShowSlashArc(true, Character.AllTriggers),
        ["HideArc"] = (self, _) => self.owner.ShowSlashArc(false, Character.AllTriggers),
        ["CommonEffect"] = (self, e) => self.owner.Effect(ePrefabResourceType.Character_Common, e.Text),
        ["AttackEffect"] = (self, e) => self.owner.AttackEffect(e.Text),
        ["OnBreakObject"] = (self, _) => (self.owner as BattleHero)?.OpenChest(),
        ["SpecialSkill"] = (self, e) => (self.owner as BattleHero)?.SpecialSkill?.AnimationEvent((eSpecialSkillCommand)e.Number),
        [nameof(PlaySound)] = (self, e) => self.PlaySound(e.Text),
        [nameof(ForceSetActionState)] = (self, _) => self.ForceSetActionState(),
        [nameof(ShakeCamera)] = (self, e) => self.ShakeCamera(e.Text),
        [nameof(FovCamera)] = (self, e) => self.FovCamera(e.Text),
        [nameof(AttackMoveStart)] = (self, e) => self.AttackMoveStart(e.Text),
        [nameof(AttackTargetMoveStart)] = (self, e) => self.AttackTargetMoveStart(e.Text),
        [nameof(AnimMoveStart)] = (self, e) => self.AnimMoveStart(e.Text),
        [nameof(OnFinishDead)] = (self, _) => self.OnFinishDead(),
        [nameof(OnFinishAction)] = (self, _) => self.OnFinishAction(),
    };

    public virtual void OnClipEvent(ClipEvent clipEvent) => Events.GetValueOrDefault(clipEvent.Name)?.Invoke(this, clipEvent);

    /// <summary>A lunge on every client: "ease:angle:seconds:distance".</summary>
    public virtual void AttackMoveStart(string text) => MoveStart(text, null);

    /// <summary>The same, but shorter the nearer the target is.</summary>
    public virtual void AttackTargetMoveStart(string text) => MoveStart(text, owner.SyncInfoTarget);

    /// <summary>The same on the driving client alone.</summary>
    public virtual void AnimMoveStart(string text)
    {
        if (owner.IsControlMe())
            MoveStart(text, null);
    }

    public virtual void OnFinishAction()
    {
        if (owner.IsLive)
            owner.IsAttackSucces = false;
    }

    /// <summary>The first four numbers of an event; null when it has fewer, or one is no number.</summary>
    static (float, float, float, float)? ReadFour(ReadOnlySpan<char> text)
    {
        Span<float> numbers = stackalloc float[4];
        var pieces = text.Split(':');
        foreach (ref var number in numbers)
        {
            if (!pieces.MoveNext() || !float.TryParse(text[pieces.Current], CultureInfo.InvariantCulture, out number))
                return null;
        }

        return (numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    void Arm(bool enable, int slot, int hitIndex)
    {
        owner.ShowSlashArc(enable, slot);
        if (owner.IsControlMe())
            owner.EnableAttackTrigger(enable, slot, hitIndex);
    }

    void PlaySound(string key)
    {
        // Each sound of a character cuts the one before, but a footstep is not worth a blow.
        if (key is nameof(eSound.Battle7) or nameof(eSound.Battle8) && owner.SoundController.Speaker.IsPlaying)
            return;

        if (GameResourcePool.Instance is { } battle)
            battle.PlayEffectSound(owner.SoundController, key, owner.SoundVolume);
        else
            SoundManager.Instance?.Play(owner.SoundController, key, owner.SoundVolume);
    }

    void ForceSetActionState()
    {
        if (owner.IsLive)
            owner.SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    void ShakeCamera(string text)
    {
        if (ReadFour(text) is var (duration, magnitude, speed, index))
            owner.OwnCamera?.CameraShake(duration, magnitude, speed, (int)index);
    }

    void FovCamera(string text)
    {
        if (ReadFour(text) is var (duration, addedSize, index, clearTime))
            owner.OwnCamera?.CameraFov((int)index, duration, addedSize, clearTime);
    }

    /// <summary>The own hero stays lying where it fell.</summary>
    void OnFinishDead()
    {
        if (!owner.IsMe)
            owner.DeadFinished();
    }

    void MoveStart(string text, Character? target)
    {
        if (owner.Has(eAbnormal.Snare) || !owner.IsOnMap || ReadFour(text) is not var (ease, angle, duration, distance))
            return;

        // Squared on purpose: a target at half the distance leaves a quarter of the lunge.
        var share = target is null ? 1
            : distance == 0 ? 0
            : MathF.Min(Vector3.DistanceSquared(owner.Node.WorldPosition, target.Node.WorldPosition) / (distance * distance), 1);
        owner.ForceMove(angle, duration * share / ClipSpeed, distance * share, (CharacterMove.EaseType)ease);
    }
}
