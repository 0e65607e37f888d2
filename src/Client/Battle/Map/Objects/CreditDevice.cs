/*
 * Adds a credit payout to the cycle of ChargingDevice. SetCreditDeviceInfo and Eat both set amount
 * and look before the base class takes over the time, while a contact merely asks the server for
 * the take.
 */
namespace Brimzel.Map;

/// <summary>A mint that pays credits to the first hero who touches it when it is charged.</summary>
public sealed class CreditDevice : ChargingDevice, IContact
{
    int currentLevel = 1;

    public int CreditAmount { get; private set; }

    protected override eGame_MapObjectEffect TakeEffect => eGame_MapObjectEffect.Fx_CreditDeviceExecution;

    protected override int CountdownLevel => currentLevel;

    public override eType GetObjType() => eType.CreditDevice;

    public void SetCreditDeviceInfo(int creditAmount, int level, DateTime activeTime)
    {
        CreditAmount = creditAmount;
        ChangeMaterial(level);
        Restore(activeTime);
    }

    public void Eat(bool isMe, int creditAmount, int level, DateTime activeTime)
    {
        CreditAmount = creditAmount;
        ChangeMaterial(level);
        Recharge(isMe, activeTime);
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        // Other heroes that this client controls pass too; they send the request without the early
        // effect and the flying coins.
        if (!IsCanTake || other.AsHero() is not { IsOnFeet: true } hero || !hero.IsControlMe())
            return;

        if (hero.IsMe)
        {
            JustEatAnim();
            FlyCoins();
        }

        Net.SendCreditDeviceTakeQ(hero.Index, Index);
    }

    void ChangeMaterial(int level)
    {
        currentLevel = level;
        // Level 1 shows look 0, level 2 look 1.
        ShowLook(level - 1);
    }
}
