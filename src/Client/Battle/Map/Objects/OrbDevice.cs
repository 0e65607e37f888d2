/*
 * Adds the choice of orb to the cycle of ChargingDevice. SetOrbDeviceInfo and Eat set step and
 * look before the base class takes over the time, and the two round methods clear that time and
 * start it anew. Stay asks for the orb, with isSendedTake barring repeats until the device is
 * ready again.
 */
namespace Brimzel.Map;

/// <summary>A font that offers one orb at a time, and a better one with each step.</summary>
public sealed class OrbDevice : ChargingDevice, IContact
{
    const int SupplyOrbLook = 3;

    int currentOrbLevel = 1;
    bool isSendedTake;

    public int CurrentOrbId { get; private set; }

    public sbyte CurrentStep { get; private set; }

    protected override eGame_MapObjectEffect TakeEffect => eGame_MapObjectEffect.Fx_OrbDeviceExecution;

    /// <summary>
    /// At 0 the countdown shows the time without a level.
    /// </summary>
    protected override int CountdownLevel => ModelCenter.Battle.MatchType == eBattleMatchType.SingleRoundMatch ? 0 : currentOrbLevel;

    public override eType GetObjType() => eType.OrbDevice_Heal;

    public void SetOrbDeviceInfo(int orbId, int step, DateTime activeTime)
    {
        CurrentStep = (sbyte)step;
        ChangeMaterial(orbId);
        Restore(activeTime);
    }

    public void Eat(bool isMe, int orbId, int step, DateTime activeTime)
    {
        CurrentStep = (sbyte)step;
        ChangeMaterial(orbId);
        Recharge(isMe, activeTime);
    }

    public void ResetOrbDeviceInitForRoundReady()
    {
        Anim.Fire("Disable");
        // Null marks that no round is running: the device cannot be taken and LateFrame hides its
        // countdown.
        Restore(null);
    }

    /// <summary>
    /// Without map data the delay is 0, and the device is ready at once.
    /// </summary>
    public void ResetOrbDeviceActiveTimeForRoundStart() =>
        Restore(GameConfig.NowTime.AddSeconds(MapManager.Instance.CurrentMapData?.OrbDeviceFirstDelayTime ?? 0));

    public void Open(bool isOpen)
    {
        if (!IsCanTake)
            return;

        Anim.Set("IsOpen", isOpen);
        activeEffect.Node.Active = isOpen;
    }

    public void ChangeMaterial(int orbId)
    {
        CurrentOrbId = orbId;
        // An unknown id is still stored above, but level and look stay as they were.
        if (OrbData.Instance.GetData(orbId) is not { } orb)
            return;

        currentOrbLevel = orb.Level;
        // Other orbs use their level less one, so level 1 shows look 0.
        ShowLook(orb.OrbType == (int)eOrbType.Supply ? SupplyOrbLook : orb.Level - 1);
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsHero() is { IsMe: true, IsOnFeet: true } hero && hero.Has(eAbnormal.Bleed))
            hero.BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.characterNotice_27));
    }

    /// <remarks>The own hero's orb waits until he can be healed. A bot takes it in vain, and so does not stand there for it.</remarks>
    void IContact.Stay(Collider mine, Collider other)
    {
        if (isSendedTake || other.AsHero() is not { IsOnFeet: true } hero || !hero.IsControlMe()
            || (hero.IsMe && hero.Has(eAbnormal.Bleed)))
        {
            return;
        }

        // Stay is reported repeatedly, and for a bot the collider remains on, so without this flag
        // each report would send another request.
        isSendedTake = true;
        if (hero.IsMe)
            JustEatAnim();

        Net.SendOrbDeviceTake(hero.Index, Index);
    }

    protected override void SetCanTake(bool canTake)
    {
        // LateFrame comes through here when the charge is ready, which clears the flag for the
        // next take.
        isSendedTake = !canTake;
        base.SetCanTake(canTake);
    }
}
