/*
 * Gives each wallet counter a bit of its own, so that a set of them fits in one value.
 */
namespace Client;

/// <summary>A choice of the wallet's counters.</summary>
[Flags]
public enum WalletEntries
{
    None = 0,
    Battery = 1 << 0,
    Gold = 1 << 1,
    Gem = 1 << 2,
    XCoin = 1 << 3,
    AwakeningModuleGear = 1 << 4,
    AwakeningModuleArmor = 1 << 5,
    AbilityChangeModule = 1 << 6,
    AwakeningModuleLegend = 1 << 7,
    /// <summary>
    /// 255, which is bits 0 to 7; a further counter must raise the 8.
    /// </summary>
    All = (1 << 8) - 1,
}
