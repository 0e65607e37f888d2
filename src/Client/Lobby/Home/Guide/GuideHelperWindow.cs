/// <summary>Lists what waits for the player in the lobby. Each line leads to where it can be dealt with.</summary>
public sealed class GuideHelperWindow : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid guideGrid = null!;
    public Node noneGuide = null!;

    static GuideModel Guide => ModelCenter.Guide;

    public void OnClickLine(GuideHelperElement line)
    {
        Close();
        Guide.CheckOutGuideHelper(line.Type);
        Follow(line.Type);
    }

    /// <summary>It does not follow later changes, so that no line moves away under the mouse.</summary>
    public override void StartProcess()
    {
        scrollView.Amount = 0;
        var due = Guide.guideHelperList.FindAll(line => line.isActive);
        guideGrid.Node.Active = due.Count > 0;
        noneGuide.Active = due.Count == 0;
        Lists.Bind(guideGrid, due, (GuideHelperElement line, GuideHelperInfo info) => line.SetData(info));
    }

    static void Follow(eGuideHelperType type)
    {
        switch (type)
        {
            case eGuideHelperType.Mail:
                Lobby.Open(LobbyTarget.Mail);
                break;
            case eGuideHelperType.Friends:
                Lobby.Open(LobbyTarget.Friends);
                break;
            case eGuideHelperType.Quest:
                Lobby.Open(LobbyTarget.Quest);
                break;
            case eGuideHelperType.Challenge:
                Lobby.OpenChallengeWindow();
                break;
            case eGuideHelperType.SeasonQuest_Reward or eGuideHelperType.SeasonQuest_Refresh:
                Lobby.GoSeasonQuestWindow();
                break;
            case eGuideHelperType.UserLevel:
                Lobby.GoProfileWindow();
                break;
            case eGuideHelperType.UserBuff:
                Lobby.OpenUserBuffPopup();
                break;
            case eGuideHelperType.ShopDaily_Ad when !ModelCenter.Product.CheckRemainADProductCount(eShopCategory.Daily):
                break;
            case eGuideHelperType.ShopDaily_Refresh or eGuideHelperType.ShopDaily_Ad:
                Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
                break;
            case eGuideHelperType.ShopTP_Refresh:
                Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.XCoin_TP);
                break;
            case eGuideHelperType.ShopFree1Ticket:
                Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha);
                break;
            case eGuideHelperType.ShopDailyDroneBattery:
                Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods);
                break;
            case eGuideHelperType.LobbyAD:
                Lobby.Open(LobbyTarget.FreeReward);
                break;
        }
    }
}
