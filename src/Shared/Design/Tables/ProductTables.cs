using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="ProductList"/> rows.</summary>
public sealed class ProductListData : Table<ProductList>;

/// <summary>The table of <see cref="PeriodPackageList"/> rows.</summary>
public sealed class PeriodPackageListData : Table<PeriodPackageList>;
