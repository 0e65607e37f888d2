using TolvanBattle;

namespace Tour;

/// <summary>The team shop between the rounds of a duel, with one product bought.</summary>
sealed class TeamShopStop : Stop
{
    public override void Visit(Stage stage)
    {
        var yard = new ObjectYard(credit: 70, match: eBattleMatchType.SingleRoundMatch);
        yard.Battle.Receive(new RoundReadyWait { ServerTime = ObjectYard.In(0), ReadyEndTime = ObjectYard.In(20) });
        GameSceneUIController.Instance.battleWindow.specialCreditShop.UpdateSoldOutShopInfo(204);
    }
}
