/*
 * Gives the player a league, coins, equipment and a streak of four wins, then goes through the
 * arena's room by taps, as a player would. The steps build on each other: the rules are closed
 * before the shop is opened, and the shop before the search for a match starts.
 */
namespace Tour;

/// <summary>The arena's room with a winning streak, in lent armour, and while it searches; its rules and its shop.</summary>
sealed class ArenaStop : LobbyStop
{
    /// <summary>
    /// The league is read from the game's own tables, so the room stays open to this player if the
    /// requirement changes.
    /// </summary>
    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Account.League.League = (byte)player.Tables.Factors.BattleclashAvailableLeague;
        player.Credit(Tolvan.eGoodsType.EventCoin, 1001, 45);
        player.Credit(Tolvan.eGoodsType.Equip, player.Account.Shop.ProductArenaInfos![2].EquipId, 3);
        (player.Account.Arena.StraightWinSingle, player.Account.Arena.DayGoldSingle) = (4, 1250);
    });

    protected override void Visit()
    {
        BattleMatchManager.Instance.CreateArenaRoomConnect(isSingle: true, 0);
        // The window alone is not enough, for the busy indicator may still lie over it.
        play.Until(() => LobbySceneUIController.Instance.CurrentFrameWindow is ArenaWindow && !DialogManager.IsShowIndicator);
        Look("own-armour");

        play.Tap(Scenes.FindAll<FreeRecommendEquipmentSetElement>()[2].Node);
        Look("lent-armour");
        play.Tap("helpButton");
        Look("rules");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        play.Tap("shopButton");
        Look("shop");
        play.Tap(Scenes.FindAll<ArenaProductElement>()[0].Node);
        Look("offer");
        play.Tap(Scenes.FindOne<BuyArenaProductPopup>()!.buyButton.usable.Node);
        play.Seconds(2);
        Look("bought");
        Inject.Tap(Key.Escape);
        play.Seconds(1);
        play.Tap("matchButton");
        // Matching has only begun here; the further four seconds show the search under way.
        play.Until(() => ModelCenter.Battle.IsMatching);
        play.Seconds(4);
        Look("searching");
    }
}
