/*
 * Takes the player from a chosen battle mode to the match server. OnClickSelectBattle sends each
 * choice on its way, and the ranked and challenge modes first check their own limits and costs.
 * Queue and the room modes then pass through AskBefore, which asks about the drone's battery, lets
 * the player leave a party, and only then runs the connecting call. These steps are chained as
 * callbacks, so an answer that doesn't call the next one ends the attempt.
 */
using Tolvan;
using static GameTextTag;
using eButtonType = CheckDroneBatteryPopup.eButtonType;

// What stands between a chosen mode and its queue or room.
public sealed partial class BattleRoomWindow
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>Until the maps' tutorials are done, a battle royal is the first of them that is still open.</summary>
    public static int NormalModeId
    {
        get
        {
            var factors = FactorREFData.Instance.data;
            (uint Tutorial, int Mode)[] lessons =
            [
                (factors.EventTutorialAncienttemple, GameConfig.BattleModeId_Tutorial_AncientTemple),
                (factors.EventTutorialOverfield, GameConfig.BattleModeId_Tutorial_Overfield),
                (factors.EventTutorialWbz, GameConfig.BattleModeId_Tutorial_Wbz),
                (factors.EventTutorialPrison, GameConfig.BattleModeId_Tutorial_Prison),
            ];
            // Finds the first lesson not yet done, in the order listed. With the first two done
            // and the third open this is 2, which gives the Wbz tutorial; with all done it is -1,
            // and the league's matching mode is used.
            var open = Array.FindIndex(lessons, lesson => !Player.CheckTutorial(lesson.Tutorial));
            return Player.IsFinishedMapTutorial() || open < 0 ? ModelCenter.League.MatchingModeId : lessons[open].Mode;
        }
    }

    /// <summary>Lets a developer choose a test mode and its number of players.</summary>
    public void OpenDevelopmentMode()
    {
        var popup = Popup<SelectUserCountPopup>();
        popup.SetData(EnterTestMode);
        popup.Open(null, this);
    }

    static void EnterTestMode(bool isOk, int battleModeId, sbyte allPlayerCount, eMatchMode matchMode)
    {
        if (!isOk)
            return;

        // An unknown mode gives null here and falls through to the ordinary queue below.
        var variation = (eBattleVariation?)BattleModeData.Instance.GetData(battleModeId)?.BattleVariation;
        if (variation == eBattleVariation.Arena)
            Match.CreateArenaRoomConnect(isSingle: true, allPlayerCount);
        else if (variation == eBattleVariation.TeamMode)
            Match.CreateTeamRoomConnect(battleModeId, allPlayerCount);
        else
            Match.MatchEnterConnect(battleModeId, allPlayerCount, eBettingType.None, matchMode);
    }

    void OnClickSelectBattle(eBattleSelect select)
    {
        // Stored before any check, so a mode that then turns the player away is remembered as
        // well.
        Player.lastSelectBattle = select;
        switch (select)
        {
            case eBattleSelect.NormalBattleRoyal:
                Queue(NormalModeId, eMatchMode.None);
                break;

            case eBattleSelect.RankBattleRoyal:
                MatchToRankMode();
                break;

            case eBattleSelect.Challenge:
                MatchToChallengeMode();
                break;

            case eBattleSelect.TeamBatttleRoyal:
                AskBefore(() => Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0));
                break;

            case eBattleSelect.Arena:
                AskBefore(() => Match.CreateArenaRoomConnect(isSingle: true, 0));
                break;

            case eBattleSelect.TogetherPlay:
                // Only the party is asked about here. The battery check is skipped, as this opens
                // a choice of rooms and not yet a battle.
                ModelCenter.Battle.LeavePartyFor(OpenTogetherRoomWindow);
                break;
        }
    }

    void MatchToRankMode()
    {
        // The checks run from the play count to the league and last to the gold fee, and the first
        // that fails gives the message. The fee is read from the season's schedule, which must
        // exist by then.
        if (!ModelCenter.League.IsRemainRankingTwoPlayCount())
            Popups.Toast(royalrumble_no_challenge_count);
        else if (!BattleModeElement.HasClashLeague)
            Popups.Toast(error_access_unavailable);
        else if (Utils.ValidationBuy(eGoodsType.Gold, ModelCenter.League.rankingTwoSchedule!.EnterGoldFee))
            Queue(ModelCenter.League.MatchingModeId, eMatchMode.RankingTwo);
        else
            Popups.Inform(GameTextManager.GetText(error_money_lack_1, GameTextManager.GetText(goods_gold)));
    }

    void MatchToChallengeMode()
    {
        var today = Player.GameModeChallengeSchedule;
        var played = Player.PlayerInfo.GMChallengeCnt;
        // With 3 free plays and 2 retries, 0 to 2 played enter free, 3 and 4 cost gems, and 5 is
        // refused. Without a schedule the sum is null and the comparison false, so the next branch
        // has to catch that case before today is used.
        if (!Player.IsFinishedMapTutorial() || played >= today?.PlayCountFree + today?.RetryMaxCount)
            Popups.Toast(error_access_unavailable);
        else if (today == null)
            return;
        else if (played < today.PlayCountFree)
            Enter();
        else if (Utils.ValidationBuy(eGoodsType.Cash, today.RetryCostAmount))
            Popups.Confirm(GameTextManager.GetText(challenge_mode_popup_explain01, today.RetryCostAmount), Enter);
        else
            Popups.Confirm(GameTextManager.GetText(upgrade_notice_gem), GoForGems);

        // Shared by the free and the paid way in, so both pass the battery and party checks.
        void Enter() => Queue(ModelCenter.League.MatchingModeId, eMatchMode.Challenge);

        static void GoForGems() => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.GoldGem);
    }

    void Queue(int battleModeId, eMatchMode matchMode) =>
        AskBefore(() => Match.MatchEnterConnect(battleModeId, 0, eBettingType.None, matchMode));

    /// <summary>Goes on when nothing holds the player back: neither a drone without power nor a party.</summary>
    void AskBefore(Action enter) => CheckBattery(() => ModelCenter.Battle.LeavePartyFor(enter));

    void CheckBattery(Action proceed)
    {
        // When the popup has no cause to open, the attempt goes on at once and in the same call.
        if (!CheckDroneBatteryPopup.IsOpenAvailable())
        {
            proceed();
            return;
        }

        checkDroneBatteryPopup.Open(null, this);
        checkDroneBatteryPopup.ButtonEvent(choice =>
        {
            // A visit to the shop ends this attempt, and the player has to choose the mode again.
            // Any choice not named here ends it too.
            if (choice == eButtonType.GotoShop)
                Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods);
            else if (choice is eButtonType.Battle or eButtonType.DoNotShowAgain)
                proceed();
        });
    }
}
