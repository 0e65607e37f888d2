/*
 * Shows a supply point in the state the server gives it and fills the gauge while it is being
 * captured. SetState is the one place where State changes; it first ends any capture through
 * Using(false), then sets collider, effects and timer. When the player's hero enters or leaves,
 * only a request goes out, and Using(true) from outside starts the gauge. LateFrame advances it
 * and writes the time left to open or to close.
 */
using Tolvan;

namespace Brimzel.Map;

/// <summary>A supply point, which the server opens for a while and gives to the hero who holds it long enough.</summary>
public sealed class Supply : MapObject, IContact
{
    public enum eSupplyState
    {
        Close,
        Open,
        Success,
    }

    const float CAN_USING_REMAIN_TIME_HEIGHT = 2.5f;
    const float ClosedRemainTimeHeight = 1.7f;

    public Renderer supplyRenderer = null!;
    public Node useFinishCoreEffectParent = null!;
    public Node useIdleEffect = null!;
    public Node chargingEffect = null!;
    public Countdown remainTimer = null!;

    /// <summary>
    /// Seconds held so far, from 0 up to supplyUsingMaxTime; Using(false) sets both back.
    /// </summary>
    float supplyUsingTime;
    Playing? loadingAudio;

    /// <summary>Null unless the player's hero is the one who captures it.</summary>
    float? supplyUsingMaxTime;

    public eSupplyState State { get; private set; }

    public bool IsUsing { get; private set; }

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.Supply;

    public void Active(bool active) => SetState(active ? eSupplyState.Open : eSupplyState.Close);

    public void SuccessGet() => SetState(eSupplyState.Success);

    public void OnFinished() => SetState(eSupplyState.Close);

    public void SetState(eSupplyState state)
    {
        State = state;
        Using(false);
        // Clears triggers still pending from an earlier state, so that only the one fired below
        // can play.
        InitAnimatorTriggers();

        var isOpen = state == eSupplyState.Open;
        Node.Get<Collider>()!.Enabled = isOpen;
        supplyRenderer.Node.Active = isOpen;
        chargingEffect.Active = state == eSupplyState.Close;
        remainTimer.Node.Active = isOpen;
        remainTimer.Node.Position = Vector3.UnitY * (isOpen ? CAN_USING_REMAIN_TIME_HEIGHT : ClosedRemainTimeHeight);
        // Success has its own sound, effects and trigger; the other two states share the open and
        // close show of TutorialActive.
        if (state != eSupplyState.Success)
        {
            TutorialActive(isOpen);
            return;
        }

        PlaySound(eSound.supply_end);
        PlayEffect(eGame_MapObjectEffect.Fx_Supply_UseFinish);
        PlayEffect(eGame_MapObjectEffect.Fx_Supply_UseFinish_Core, useFinishCoreEffectParent);
        Anim.Fire("Success");
    }

    public void Using(bool isUsing)
    {
        IsUsing = isUsing;
        Anim.Set("IsUsing", isUsing);
        useIdleEffect.Active = isUsing;
        // Stops the old loop before a new one replaces it; otherwise a second Using(true) would
        // lose the handle to a sound that is still playing.
        loadingAudio?.Stop();
        loadingAudio = isUsing ? PlaySound(eSound.supply_turn, loop: true) : null;
        if (isUsing)
            return;

        (supplyUsingTime, supplyUsingMaxTime) = (0, null);
        SetRadialGage(0);
    }

    public void ZoneChangeSupplyState(eMapSupplyState state)
    {
        if (!Enum.IsDefined(state))
            return;

        // Sets the base state first, because SetState ends any capture: Using(true) before it
        // would be undone at once. Done passes through Open, and SuccessGet then clears the
        // pending Ready trigger.
        Active(state != eMapSupplyState.Off);
        if (state == eMapSupplyState.OnActive)
            Using(true);
        else if (state == eMapSupplyState.Done)
            SuccessGet();
    }

    public void SetRadialGage(float amount) => supplyRenderer.Set(Shader.RadialGage, amount);

    public void InitAnimatorTriggers()
    {
        Anim.Unfire("Close");
        Anim.Unfire("Ready");
        Anim.Unfire("Success");
    }

    /// <summary>Only looks and sounds open or closed.</summary>
    public void TutorialActive(bool active)
    {
        if (active)
            PlaySound(eSound.supply_start);

        Anim.Fire(active ? "Ready" : "Close");
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero)
            return;

        SetRadialGage(0);
        // Entering only notes how long this hero needs. The gauge stays still until Using(true),
        // and for a capture by anyone else this stays null, so no gauge fills.
        supplyUsingMaxTime ??= hero.HeroInfo.Build.SupplySeconds;
        Net.SendSupplyStartGet(hero.Index, Index);
    }

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero)
            return;

        Net.SendSupplyCancelGet(hero.Index, Index);
        // Stops the show at once, without waiting for the server to confirm the cancel.
        Using(false);
    }

    protected override void OnHide() => loadingAudio?.Stop();

    protected override void LateFrame()
    {
        if (!IsBattleRunning)
            return;

        if (isForceHideTextMesh)
        {
            chargingEffect.Active = remainTimer.Node.Active = false;
            return;
        }

        FillGage();
        var schedule = DungeonComponentManager.Instance;
        if (State == eSupplyState.Close)
            remainTimer.ShowRecharge(schedule.SupplyActiveTime);
        else if (State == eSupplyState.Open && schedule.SupplyExpireTime is { } end)
            remainTimer.Write(end);
    }

    /// <summary>A full gauge does nothing: the server says when the supply is taken.</summary>
    void FillGage()
    {
        // A needed time of null or zero ends here, which also keeps the division below from
        // dividing by zero.
        if (!IsUsing || supplyUsingMaxTime is not ({ } needed and > 0))
            return;

        if (MyHero is not { IsOnFeet: true })
        {
            Using(false);
            return;
        }

        // Capped at the needed time, so the gauge stops at 1: with 4 seconds needed, 3 held give
        // 0.75, and 5 would still give 1.
        supplyUsingTime = MathF.Min(supplyUsingTime + Time.Delta, needed);
        SetRadialGage(supplyUsingTime / needed);
    }
}
