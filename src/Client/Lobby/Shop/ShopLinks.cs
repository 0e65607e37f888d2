namespace Client;

/// <summary>The shop, and the popups in which goods are bought or chosen.</summary>
static class ShopLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Shop] = new("Prefabs/UI/Lobby/Shop/ShopWindow") { Busy = Waiting.Spinner },
        [LobbyTarget.ProductPromotion] = new("Prefabs/UI/Lobby/Shop/Offers/ProductPromotionPopup"),
        [LobbyTarget.SpecialOffer] = new(),
        [LobbyTarget.RirerBox] = new(),
        [LobbyTarget.SelectableReward] = new("Prefabs/UI/Lobby/Shop/SelectableRewardPopup"),
    };
}
