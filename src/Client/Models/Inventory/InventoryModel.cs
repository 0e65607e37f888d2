/*
 * Changes the player's balances and tells the screens. Gold and gems have two parts that are read
 * as one total, while the other balances are single numbers. Set methods take over totals, Add
 * methods book gains and Use methods spend; they write to the player's records first and raise the
 * signal afterwards, so listeners read the new amount. Spent gold and gems then go to CountGoldUse
 * and CountGemUse, which move quests and check special offers.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>What the player owns: the wallet, items, equipment and skins.</summary>
/// <remarks>The balances live in the player's records. Their signals tell whether to show the change with its effect.</remarks>
public sealed partial class InventoryModel(PlayerModel player)
{
    /// <summary>An amount that leaves its part of a balance as it is.</summary>
    public const int Unchanged = -1;

    const bool WithEffect = true;

    public Signal<bool> ChangeGold { get; } = new();
    public Signal<bool> ChangeCash { get; } = new();
    public Signal<bool> ChangeXCoin { get; } = new();
    public Signal<bool> ChangeEnergy1 { get; } = new();
    public Signal<bool> ChangeEnergy2 { get; } = new();
    public Signal<bool> ChangeBattery { get; } = new();

    /// <summary>
    /// Added up at each read, which lets SetGold compare the total before and after its change.
    /// </summary>
    public long Gold => Balances.Gold + Balances.FreeGold;

    /// <summary>The gems.</summary>
    public int Cash => Balances.Cash + Balances.FreeCash;

    public long XCoin => Balances.XCoin;
    public int Battery => Balances.DroneBatteryCnt;

    /// <summary>The battery does not carry the chosen drone through a battle, which then goes on without it.</summary>
    public bool LacksBattery => DroneData.Instance.GetData(player.SelDroneId) is { } drone && Battery < drone.BatteryConsumtion;

    /// <summary>The energy that opens normal boxes. Reading it cuts it to its cap.</summary>
    public int Energy1 => StoreEnergy1(player.rirerState.Energy1);

    /// <summary>The energy that opens special boxes. Reading it cuts it to its cap.</summary>
    public int Energy2 => StoreEnergy2(player.rirerState.Energy2);

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Looked up at each use, so a record that the player model replaces is picked up here without
    /// further work.
    /// </summary>
    PlayerInfo Balances => player.PlayerInfo;

    /// <summary>Takes the server's totals; a fall counts as spending.</summary>
    public void SetGold(long gold, long freeGold)
    {
        // Read before the parts change, because the use is the difference of the totals. With 500
        // and 100 held, SetGold(450, Unchanged) goes from 600 to 550 and counts 50 as spent.
        var before = Gold;
        Balances.Gold = gold == Unchanged ? Balances.Gold : gold;
        Balances.FreeGold = freeGold == Unchanged ? Balances.FreeGold : freeGold;
        ChangeGold.Raise(WithEffect);
        CountGoldUse(before - Gold);
    }

    /// <summary>
    /// A gain booked here does not reach CountGoldUse, so it leaves the day's use alone, whereas a
    /// rise through SetGold lowers it.
    /// </summary>
    public void AddGold(int gold, int freeGold, bool isUpdateUI = true)
    {
        Balances.Gold += Gain(gold);
        Balances.FreeGold += Gain(freeGold);
        AnnounceGain(ChangeGold, isUpdateUI);
    }

    public bool UseGold(long useGold, bool isEffect = false)
    {
        // Both parts go in by ref and may both change, so they have to stay fields. On false the
        // method ends before the signal and the count.
        if (!Shared.Wallet.TryPay(ref Balances.Gold, ref Balances.FreeGold, useGold))
            return false;

        ChangeGold.Raise(isEffect);
        CountGoldUse(useGold);
        return true;
    }

    public void UpdateGoldUI(bool isEffect) => ChangeGold.Raise(isEffect);

    /// <summary>Takes the server's totals; a fall counts as spending.</summary>
    public void SetCash(int cash, int freeCash)
    {
        var before = Cash;
        Balances.Cash = cash == Unchanged ? Balances.Cash : cash;
        Balances.FreeCash = freeCash == Unchanged ? Balances.FreeCash : freeCash;
        ChangeCash.Raise(WithEffect);
        CountGemUse(before - Cash);
    }

    public void AddCash(int cash, int freeCash, bool isUpdateUI = true)
    {
        Balances.Cash += Gain(cash);
        Balances.FreeCash += Gain(freeCash);
        AnnounceGain(ChangeCash, isUpdateUI);
    }

    /// <summary>
    /// Shows the effect in every case, while UseGold leaves that to its caller.
    /// </summary>
    public bool UseCash(int useCash)
    {
        if (!Shared.Wallet.TryPay(ref Balances.Cash, ref Balances.FreeCash, useCash))
            return false;

        ChangeCash.Raise(WithEffect);
        CountGemUse(useCash);
        return true;
    }

    public void UpdateCashUI(bool isEffect) => ChangeCash.Raise(isEffect);

    public void SetXCoin(int xCoin)
    {
        Balances.XCoin = xCoin == Unchanged ? Balances.XCoin : xCoin;
        ChangeXCoin.Raise(WithEffect);
    }

    public void AddXCoin(int xCoin, bool isUpdateUI = true)
    {
        Balances.XCoin += Gain(xCoin);
        AnnounceGain(ChangeXCoin, isUpdateUI);
    }

    public bool UseXCoin(int useXCoin, bool isEffect = false)
    {
        // A negative amount is turned down too, as subtracting it would raise the balance.
        if (useXCoin < 0 || useXCoin > XCoin)
            return false;

        Balances.XCoin -= useXCoin;
        ChangeXCoin.Raise(isEffect);
        return true;
    }

    public void ExecuteChangeXCoin(bool isEffect) => ChangeXCoin.Raise(isEffect);

    public void SetEnergy1(int energy)
    {
        StoreEnergy1(energy);
        ChangeEnergy1.Raise(WithEffect);
    }

    public void AddEnergy1(int energy, bool isUpdateUI = true)
    {
        // Amounts below 1, Unchanged among them, end here without a signal.
        if (energy < 1)
            return;

        // The sum is cut to the cap again when stored: with a cap of 100, adding 10 to 95 gives
        // 100.
        StoreEnergy1(Energy1 + energy);
        AnnounceGain(ChangeEnergy1, isUpdateUI);
    }

    /// <summary>
    /// Asking for more than is there empties the store and reports no failure: 8 out of 5 leaves 0.
    /// Callers that need the full amount must compare with Energy1 first.
    /// </summary>
    public void UseEnergy1(int energy)
    {
        if (energy > 0)
            SetEnergy1(Math.Max(Energy1 - energy, 0));
    }

    public void UpdateEnergy1UI(bool isEffect) => ChangeEnergy1.Raise(isEffect);

    public void SetEnergy2(int energy)
    {
        StoreEnergy2(energy);
        ChangeEnergy2.Raise(WithEffect);
    }

    public void AddEnergy2(int energy, bool isUpdateUI = true)
    {
        if (energy < 1)
            return;

        StoreEnergy2(Energy2 + energy);
        AnnounceGain(ChangeEnergy2, isUpdateUI);
    }

    public void UseEnergy2(int energy)
    {
        if (energy > 0)
            SetEnergy2(Math.Max(Energy2 - energy, 0));
    }

    public void UpdateEnergy2UI(bool isEffect) => ChangeEnergy2.Raise(isEffect);

    /// <summary>
    /// The number becomes the count as it comes: neither a cap nor the meaning of Unchanged
    /// applies, so pass a real total.
    /// </summary>
    public void SetBattery(int battery)
    {
        Balances.DroneBatteryCnt = battery;
        ChangeBattery.Raise(WithEffect);
    }

    public void AddBattery(int battery, bool isUpdateUI = true)
    {
        if (battery < 1)
            return;

        Balances.DroneBatteryCnt += battery;
        AnnounceGain(ChangeBattery, isUpdateUI);
    }

    public void UseBattery(int battery, bool isEffect = false)
    {
        if (battery < 1)
            return;

        // Stops at 0 as the energies do, but the caller chooses the effect.
        Balances.DroneBatteryCnt = Math.Max(Battery - battery, 0);
        ChangeBattery.Raise(isEffect);
    }

    public void UpdateBatteryUI(bool isEffect) => ChangeBattery.Raise(isEffect);

    /// <summary>
    /// Lets a caller pass Unchanged for the part that gains nothing; added as it is, it would take
    /// 1 off the balance.
    /// </summary>
    static int Gain(int amount) => amount == Unchanged ? 0 : amount;

    /// <summary>A screen that flies the goods to the wallet keeps the gain quiet until they land.</summary>
    static void AnnounceGain(Signal<bool> changed, bool isUpdateUI)
    {
        if (isUpdateUI)
            changed.Raise(WithEffect);
    }

    /// <summary>
    /// The value of an assignment is what was stored, so the getter of Energy1 can trim the record
    /// and return the result in one step. Only the upper end is held here; UseEnergy1 sees to the
    /// lower one.
    /// </summary>
    int StoreEnergy1(int energy) => player.rirerState.Energy1 = Math.Min(energy, Factors.MaxRirerEnergyFromUser);

    int StoreEnergy2(int energy) => player.rirerState.Energy2 = Math.Min(energy, Factors.MaxRirerSpecialenergyFromUser);

    /// <param name="use">Negative for a gain, which lowers the day's use.</param>
    void CountGoldUse(long use)
    {
        // Stands before the check below so that gains, as negative numbers, reach the day's total
        // as well.
        ModelCenter.Product.UpdateTodayUseGold(use);
        if (use < 1)
            return;

        // From here on there is real spending of at least 1. The offers for daily use are checked
        // after the day's total has been updated.
        player.AddQuestProgress(eQuestCategory.UseGold, use);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.DailyUseGold_NewUser);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.DailyUseGold);
    }

    void CountGemUse(int use)
    {
        // Gains stop here: unlike gold, gems have no day's total to correct.
        if (use < 1)
            return;

        player.AddQuestProgress(eQuestCategory.UseGem, use);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.RemainGem);
    }
}
