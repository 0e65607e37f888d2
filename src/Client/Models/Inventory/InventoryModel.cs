using Tolvan;

/// <summary>What the player owns: the wallet, items, equipment and skins.</summary>
/// <remarks>The balances live in the player's records. The wallet's signals tell whether to show the change with its
/// effect.</remarks>
public sealed partial class InventoryModel(PlayerModel player)
{
    /// <summary>An amount that leaves its part of a balance as it is.</summary>
    public const int Unchanged = -1;

    public Signal<bool> ChangeGold { get; } = new();
    public Signal<bool> ChangeCash { get; } = new();
    public Signal<bool> ChangeXCoin { get; } = new();
    public Signal<bool> ChangeEnergy1 { get; } = new();
    public Signal<bool> ChangeEnergy2 { get; } = new();
    public Signal<bool> ChangeBattery { get; } = new();

    public long Gold => Balances.Gold + Balances.FreeGold;

    /// <summary>The gems.</summary>
    public int Cash => Balances.Cash + Balances.FreeCash;

    public long XCoin => Balances.XCoin;
    public int Battery => Balances.DroneBatteryCnt;

    /// <summary>The energy that opens normal boxes. Reading it cuts it to its cap.</summary>
    public int Energy1 => StoreEnergy1(player.rirerState.Energy1);

    /// <summary>The energy that opens special boxes. Reading it cuts it to its cap.</summary>
    public int Energy2 => StoreEnergy2(player.rirerState.Energy2);

    PlayerInfo Balances => player.PlayerInfo;

    /// <summary>Takes the server's totals; a fall counts as spending.</summary>
    public void SetGold(long gold, long freeGold)
    {
        var before = Gold;
        Balances.Gold = gold == Unchanged ? Balances.Gold : gold;
        Balances.FreeGold = freeGold == Unchanged ? Balances.FreeGold : freeGold;
        ChangeGold.Raise(true);
        CountGoldUse(before - Gold);
    }

    public void AddGold(int gold, int freeGold, bool isUpdateUI = true)
    {
        Balances.Gold += Gain(gold);
        Balances.FreeGold += Gain(freeGold);
        if (isUpdateUI)
            ChangeGold.Raise(true);
    }

    public bool UseGold(long useGold, bool isEffect = false)
    {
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
        ChangeCash.Raise(true);
        CountGemUse(before - Cash);
    }

    public void AddCash(int cash, int freeCash, bool isUpdateUI = true)
    {
        Balances.Cash += Gain(cash);
        Balances.FreeCash += Gain(freeCash);
        if (isUpdateUI)
            ChangeCash.Raise(true);
    }

    public bool UseCash(int useCash)
    {
        if (!Shared.Wallet.TryPay(ref Balances.Cash, ref Balances.FreeCash, useCash))
            return false;

        ChangeCash.Raise(true);
        CountGemUse(useCash);
        return true;
    }

    public void UpdateCashUI(bool isEffect) => ChangeCash.Raise(isEffect);

    public void SetXCoin(int xCoin)
    {
        Balances.XCoin = xCoin == Unchanged ? Balances.XCoin : xCoin;
        ChangeXCoin.Raise(true);
    }

    public void AddXCoin(int xCoin, bool isUpdateUI = true)
    {
        Balances.XCoin += Gain(xCoin);
        if (isUpdateUI)
            ChangeXCoin.Raise(true);
    }

    public bool UseXCoin(int useXCoin, bool isEffect = false)
    {
        if (useXCoin < 0 || useXCoin > XCoin)
            return false;

        Balances.XCoin -= useXCoin;
        ChangeXCoin.Raise(isEffect);
        return true;
    }

    public void ExecuteChangeXCoin(bool isEffect) => ChangeXCoin.Raise(isEffect);

    public void SetEnergy1(int energy) => SetCounter(StoreEnergy1, energy, ChangeEnergy1);

    public void AddEnergy1(int energy, bool isUpdateUI = true) =>
        AddToCounter(StoreEnergy1, Energy1, energy, isUpdateUI ? ChangeEnergy1 : null);

    public void UseEnergy1(int energy) => TakeFromCounter(StoreEnergy1, Energy1, energy, ChangeEnergy1, isEffect: false);

    public void UpdateEnergy1UI(bool isEffect) => ChangeEnergy1.Raise(isEffect);

    public void SetEnergy2(int energy) => SetCounter(StoreEnergy2, energy, ChangeEnergy2);

    public void AddEnergy2(int energy, bool isUpdateUI = true) =>
        AddToCounter(StoreEnergy2, Energy2, energy, isUpdateUI ? ChangeEnergy2 : null);

    public void UseEnergy2(int energy) => TakeFromCounter(StoreEnergy2, Energy2, energy, ChangeEnergy2, isEffect: false);

    public void UpdateEnergy2UI(bool isEffect) => ChangeEnergy2.Raise(isEffect);

    public void SetBattery(int battery) => SetCounter(StoreBattery, battery, ChangeBattery);

    public void AddBattery(int battery, bool isUpdateUI = true) =>
        AddToCounter(StoreBattery, Battery, battery, isUpdateUI ? ChangeBattery : null);

    public void UseBattery(int battery, bool isEffect = false) =>
        TakeFromCounter(StoreBattery, Battery, battery, ChangeBattery, isEffect);

    public void UpdateBatteryUI(bool isEffect) => ChangeBattery.Raise(isEffect);

    static int Gain(int amount) => amount == Unchanged ? 0 : amount;

    static void SetCounter(Func<int, int> store, int value, Signal<bool> changed)
    {
        store(value);
        changed.Raise(true);
    }

    static void AddToCounter(Func<int, int> store, int held, int amount, Signal<bool>? changed)
    {
        if (amount < 1)
            return;

        store(held + amount);
        changed?.Raise(true);
    }

    static void TakeFromCounter(Func<int, int> store, int held, int amount, Signal<bool> changed, bool isEffect)
    {
        if (amount < 1)
            return;

        store(Math.Max(held - amount, 0));
        changed.Raise(isEffect);
    }

    int StoreEnergy1(int energy) => player.rirerState.Energy1 = Math.Min(energy, FactorREFData.Instance.data.MaxRirerEnergyFromUser);

    int StoreEnergy2(int energy) =>
        player.rirerState.Energy2 = Math.Min(energy, FactorREFData.Instance.data.MaxRirerSpecialenergyFromUser);

    int StoreBattery(int battery) => Balances.DroneBatteryCnt = battery;

    /// <param name="use">Negative for a gain, which lowers the day's use.</param>
    void CountGoldUse(long use)
    {
        ModelCenter.Product.UpdateTodayUseGold(use);
        if (use < 1)
            return;

        player.AddQuestProgress(eQuestCategory.UseGold, use);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.DailyUseGold_NewUser);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.DailyUseGold);
    }

    void CountGemUse(int use)
    {
        if (use < 1)
            return;

        player.AddQuestProgress(eQuestCategory.UseGem, use);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.RemainGem);
    }
}
