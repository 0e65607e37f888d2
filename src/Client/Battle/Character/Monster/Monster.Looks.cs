/*
 * Swaps a monster's skins between material sets, runs the shader fade that goes with each, and
 * loops the sound of its steps. SetMaterial comes before every fade that needs another set, since
 * it also stops the running one. Uncloaking and dissolving end in callbacks: the first restores
 * the default set, the second hides the monster. PlayMoveSound is called from SetBehaviourState,
 * so a loop lasts no longer than its state.
 */
namespace Brimzel.Character;

// Its flash, cloak and dissolve, and the sound of its steps.
public partial class Monster
{
    const float HitRimSeconds = 0.5f;
    const float HitRimHold = 0.2f;

    Renderer[] _renderers = [];
    eMaterialIndex materialSet;
    Playing? steps;
    Action? onUncloaked;

    protected virtual eSound MoveSound => eSound.none;

    protected virtual eSound FastMoveSound => eSound.none;

    ShaderFactorTween Fader => field ??= Node.Ensure<ShaderFactorTween>();

    public override void ShaderHitEffect()
    {
        // A flash would take the place of the dissolve, and the dead monster would never leave.
        if (IsDead || IsInBush || Has(eAbnormal.Cloaking))
            return;

        SetMaterial(eMaterialIndex.Default);
        Fader.ShowRimRangeEfect(isPlayForward: false, HitRimSeconds, HitRimHold, null, null, _renderers);
    }

    public override void SetTint(Color color)
    {
        foreach (var renderer in _renderers)
            renderer.Set(ShaderPropertyToID.Instance.Color, color);
    }

    public override void Cloaking(bool isCloaking)
    {
        base.Cloaking(isCloaking);
        if (isCloaking)
            SetMaterial(eMaterialIndex.Cloaking);

        // Uncloaking keeps the cloaking set until the fade ends and onUncloaked restores the
        // default. If death has meanwhile put Disappear here, no fade starts, and the dissolve
        // runs on to Vanish.
        if (materialSet == eMaterialIndex.Cloaking)
            Fader.ShowCloaking(isCloaking, isCloaking ? null : onUncloaked, _renderers);
    }

    public override void DeadFinished()
    {
        base.DeadFinished();
        SetMaterial(eMaterialIndex.Disappear);
        Fader.ShowDeadEffect(Vanish, _renderers);

        void Vanish()
        {
            animationController.Rebind();
            Hide();
        }
    }

    protected override void OnHide() => steps?.Stop();

    void SetMaterial(eMaterialIndex set)
    {
        materialSet = set;
        Fader.Stop();
        foreach (var skin in skins)
        {
            skin.SetMaterial((int)set);
            skin.mRenderer.ClearValues();
        }
    }

    void PlayMoveSound(eBehaviourState state)
    {
        var sound = state switch
        {
            eBehaviourState.Move => MoveSound,
            eBehaviourState.FastMove => FastMoveSound,
            _ => eSound.none,
        };

        // The old loop ends even when the same state is entered again, so two never overlap.
        steps?.Stop();
        steps = sound == eSound.none ? null : SoundManager.Instance?.Play(SoundController, sound, SoundVolume, loop: true);
    }
}
