using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Orb"/> rows.</summary>
public sealed class OrbData : Table<Orb>;

/// <summary>The table of <see cref="FeverItemSelect"/> rows.</summary>
public sealed class FeverItemSelectData : Table<FeverItemSelect>;

/// <summary>The table of <see cref="CreditShopData"/> rows.</summary>
public sealed class CreditShopDataData : Table<CreditShopData>;

/// <summary>The table of <see cref="TeamCreditShop"/> rows.</summary>
public sealed class TeamCreditShopData : Table<TeamCreditShop>;
