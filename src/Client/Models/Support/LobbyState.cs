namespace Client;

/// <summary>What the models ask of the lobby, which may not be there.</summary>
static class LobbyState
{
    /// <summary>The player is opening a box or following a tutorial, and must not be called away.</summary>
    public static bool IsOccupied => (DialogManager.IsLive() && DialogManager.Instance.dialogWindow.IsOpenRirer)
        || (GameManager.IsLive() && GameManager.Instance.isTutorial);

    public static bool HasFreeProduct => LobbySceneUIController.IsLive() && LobbySceneUIController.Instance.HaveFreeProduct();

    public static bool HasDailyBonus => LobbySceneUIController.IsLive() && LobbySceneUIController.HaveCanGetDailyBonus();

    public static bool IsFreeProduct(int productId) =>
        productId == FactorREFData.Instance.data.ShopFree1Productid || productId == FactorREFData.Instance.data.ShopFree2Productid;

    /// <summary>The countdown of one of the shop's two free products; null for any other product and without a lobby.</summary>
    public static MultiTimer? CountdownOf(int productId) =>
        productId == FactorREFData.Instance.data.ShopFree1Productid ? LobbySceneUIController.Instance?.shopFree1ProductTimer
        : productId == FactorREFData.Instance.data.ShopFree2Productid ? LobbySceneUIController.Instance?.shopFree2ProductTimer
        : null;
}
