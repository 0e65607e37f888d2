namespace Client;

/// <summary>What the models ask of the lobby, which may not be there.</summary>
static class LobbyState
{
    /// <summary>The player is opening a box or following a tutorial, and must not be called away.</summary>
    public static bool IsOccupied => IDialogs.Current is { IsOpenRirer: true } || IGame.Running is { isTutorial: true };

    public static bool HasFreeProduct => LobbyTimers.Instance?.HaveFreeProduct() == true;

    public static bool HasDailyBonus => LobbyTimers.Instance != null && LobbyTimers.HaveCanGetDailyBonus();

    public static bool IsFreeProduct(int productId) =>
        productId == FactorREFData.Instance.data.ShopFree1Productid || productId == FactorREFData.Instance.data.ShopFree2Productid;

    /// <summary>The countdown of one of the shop's two free products; null for any other product and without a lobby.</summary>
    public static MultiTimer? CountdownOf(int productId) =>
        productId == FactorREFData.Instance.data.ShopFree1Productid ? LobbyTimers.Instance?.shopFree1ProductTimer
        : productId == FactorREFData.Instance.data.ShopFree2Productid ? LobbyTimers.Instance?.shopFree2ProductTimer
        : null;
}
