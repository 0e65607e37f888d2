namespace Client;

/// <summary>What the models ask of the lobby, which may not be there.</summary>
static class LobbyState
{
    /// <summary>The player is opening a box or following a tutorial, and must not be called away.</summary>
    public static bool IsOccupied => (DialogManager.IsLive() && DialogManager.Instance.dialogWindow.IsOpenRirer)
        || (GameManager.IsLive() && GameManager.Instance.isTutorial);

    // TODO(LobbySceneUIController): LobbySceneUIController.IsLive() && LobbySceneUIController.Instance.HaveFreeProduct
    public static bool HasFreeProduct => false;

    // TODO(LobbySceneUIController): LobbySceneUIController.IsLive() && LobbySceneUIController.Instance.HaveCanGetDailyBonus
    public static bool HasDailyBonus => false;

    public static bool IsFreeProduct(int productId) =>
        productId == FactorREFData.Instance.data.ShopFree1Productid || productId == FactorREFData.Instance.data.ShopFree2Productid;

    /// <summary>The countdown of one of the shop's two free products; null for any other product and without a lobby.</summary>
    // TODO(LobbySceneUIController): shopFree1ProductTimer for ShopFree1Productid, shopFree2ProductTimer for ShopFree2Productid
    public static MultiTimer? CountdownOf(int productId) => null;
}
