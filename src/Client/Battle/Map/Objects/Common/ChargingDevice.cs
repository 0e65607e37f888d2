/*
 * Keeps the charge cycle that concrete devices build on. Restore stores the time of the next
 * charge and compares it with the clock, SetCanTake records the result, and UpdateState draws it.
 * LateFrame repeats the comparison while the battle runs, so a device becomes ready without a
 * further call. A take ends in Recharge, which plays the effect for others and then restores.
 */
namespace Brimzel.Map;

/// <summary>A machine that gives something to whoever touches it, and then needs time to recharge.</summary>
public abstract class ChargingDevice : MapObject
{
    /// <summary>Seconds from a take until the device folds up and goes dark.</summary>
    const float FadeDelay = 1;

    public ModelConverter materialConvert = null!;
    public Node effectParent = null!;
    public EffectColorChange activeEffect = null!;
    public Node chargingEffect = null!;
    public Countdown remainTimer = null!;
    public Node? openTrigger;

    public Color enableColor = Color.Black;
    public Color disableColor = Color.Black;

    public bool IsCanTake { get; private set; }

    /// <summary>Null while no round is running.</summary>
    protected DateTime? ActiveTime { get; set; }

    protected Animator Anim => field ??= Node.Ensure<Animator>();

    protected abstract eGame_MapObjectEffect TakeEffect { get; }

    /// <summary>The level that its countdown names; 0 for none.</summary>
    protected abstract int CountdownLevel { get; }

    Collider EatCollider => field ??= Node.Get<Collider>()!;

    EffectFlowCtr Flow => field ??= materialConvert.Node.Ensure<EffectFlowCtr>();

    public void UpdateState()
    {
        Flow.isUpdateValue = IsCanTake;
        materialConvert.Renderer.Set(Shader.ShineOpacity, IsCanTake ? 1 : 0);
        materialConvert.Renderer.Set(Shader.Glow_Main_Color, IsCanTake ? enableColor : disableColor);
        if (IsCanTake)
        {
            // An EatEffect still waiting would fire "Disable" and darken the device after it had
            // become ready again.
            Stop(nameof(EatEffect));
            Anim.Fire("Enable");
        }

        Anim.Set("IsOpen", IsCanTake);
        openTrigger?.Active = false;
        EatCollider.Enabled = IsCanTake;
        activeEffect.Node.Active = IsCanTake;
        chargingEffect.Active = !IsCanTake;
    }

    /// <summary>The player sees his own take at once, without waiting for the server.</summary>
    public void JustEatAnim()
    {
        // IsCanTake stays true here, so LateFrame sees no change and does not switch the collider
        // back on before Recharge brings the new time.
        EatCollider.Enabled = false;
        openTrigger?.Active = false;
        PlayEffect(TakeEffect, effectParent);
        Run(EatEffect(), nameof(EatEffect));
    }

    protected virtual void SetCanTake(bool canTake)
    {
        IsCanTake = canTake;
        UpdateState();
    }

    protected void Restore(DateTime? activeTime)
    {
        ActiveTime = activeTime;
        // A null time compares as false, so the device cannot be taken while no round is running.
        SetCanTake(activeTime <= GameConfig.NowTime);
    }

    protected void Recharge(bool wasTakenByMe, DateTime activeTime)
    {
        // This must precede Restore: if activeTime has already passed, UpdateState then stops
        // EatEffect, which would otherwise darken a ready device.
        if (!wasTakenByMe)
            JustEatAnim();

        Restore(activeTime);
    }

    protected void ShowLook(int index)
    {
        materialConvert.SetModel(index);
        activeEffect.SelectColor(index);
    }

    protected override void LateFrame()
    {
        if (!IsBattleRunning)
            return;

        if (isForceHideTextMesh || ActiveTime is not { } activeTime)
        {
            chargingEffect.Active = remainTimer.Node.Active = false;
            return;
        }

        var isReady = activeTime <= GameConfig.NowTime;
        // Acting on a change alone keeps UpdateState from firing "Enable" every frame. The exact
        // moment counts as ready: with a time of 12:00:10, the device turns at 12:00:10, not after
        // it.
        if (isReady != IsCanTake)
            SetCanTake(isReady);

        remainTimer.ShowRecharge(activeTime, CountdownLevel);
    }

    IEnumerator<Wait> EatEffect()
    {
        Flow.isUpdateValue = false;
        activeEffect.Node.Active = false;
        yield return Wait.Seconds(FadeDelay);

        Anim.Fire("Disable");
        materialConvert.Renderer.Set(Shader.ShineOpacity, 0);
    }
}
