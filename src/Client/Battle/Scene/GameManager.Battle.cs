using Tolvan;
using static GameTextTag;

// The way into a battle, and the ways out of one that cannot go on.
public partial class GameManager
{
    /// <summary>Raised when the hero leaves for battle, with what follows; whoever listens shows the way there first.</summary>
    public Signal<Action> Departing { get; } = new();

    static BattleModel Battle => ModelCenter.Battle;

    /// <summary>Prepares the models and the map, pays what the battle costs, and loads the game room.</summary>
    /// <param name="battleModeId">-1 for none.</param>
    /// <param name="eventContentsChangeID">The running monster event; 0 for none.</param>
    public void StartGame(
        eGameMode gameMode, int mapId, int startCredit, int battleModeId, eBattleMatchType matchType, int eventContentsChangeID,
        HeroInfo[] heroInfos)
    {
        BattleMatchManager.Instance.IsMatchOK = false;
        GameMode = gameMode;
        Battle.Clear();
        Battle.SetBattleModeData(battleModeId, matchType);
        Battle.CheckEventContentsChange(eventContentsChangeID);
        if (!Enum.IsDefined(gameMode))
            return;

        Battle.SetCurrentBattleHeroInfos(heroInfos);
        if (IsBattleMode)
        {
            if (!Battle.IsObserverUser)
                SaveBattleRecord();

            Battle.SetWBZBettingType(heroInfos);
            BattleNetManager.Instance.SetProcessState(BattleNetManager.eProcessState.BattleEnter);
        }

        MapManager.Instance.SetMapInfo(mapId, startCredit);

        // A battle that is taken up again at sign-in has been paid for.
        if (!IsBattleMode || Utils.IsScene(eScene.Login))
        {
            LoadGameRoom();
        }
        else if (Utils.IsScene(eScene.Lobby) || Utils.IsScene(eScene.GameResult))
        {
            UseDroneBattery(battleModeId);
            UseMoneyByMatchMode();
            Battle.SavePreBattleData();
            if (Departing.Count > 0)
                Departing.Raise(LoadGameRoom);
            else
                LoadGameRoom();
        }
    }

    /// <summary>Notes the battle in the player's history as begun, without a result.</summary>
    public void SaveBattleRecord()
    {
        ModelCenter.Player.RecordData.ModifyData(
            BattleNetManager.Instance.BattleIdx, battleVariation: Battle.BattleModeVariation, matchMode: Battle.MatchMode);
    }

    /// <summary>Takes from the model what the server has taken from the account; so does <see cref="UseMoneyByMatchMode"/>.</summary>
    public void UseDroneBattery(int battleModeId)
    {
        if (DroneData.Instance.GetData(ModelCenter.Player.SelDroneId) is { } drone
            && !GameConfig.IsTogehterPlayMode(battleModeId)
            && ModelCenter.Inventory.Battery >= drone.BatteryConsumtion)
        {
            ModelCenter.Inventory.UseBattery(drone.BatteryConsumtion);
        }
    }

    public void UseMoneyByMatchMode()
    {
        var (player, inventory) = (ModelCenter.Player, ModelCenter.Inventory);
        switch (Battle.MatchMode)
        {
            case eMatchMode.WeekendBrimZel:
                inventory.UseGold(WeekendBRIMZELData.Instance.GetEnterCost(Battle.eBettingType));
                break;

            case eMatchMode.RankingTwo when ModelCenter.League.rankingTwoSchedule is { } season:
                inventory.UseGold(season.EnterGoldFee, isEffect: true);
                break;

            case eMatchMode.Challenge when player.GameModeChallengeSchedule is { } challenge:
                if (player.PlayerInfo.GMChallengeCnt >= challenge.PlayCountFree)
                    inventory.UseCash(challenge.RetryCostAmount);

                player.PlayerInfo.GMChallengeCnt++;
                break;
        }
    }

    /// <summary>Builds the map once the game room is in, and reports that loading has ended.</summary>
    public void ReadyForGameRoom() => Run(MapManager.Instance.CreateMap(OnMapCreated), nameof(ReadyForGameRoom));

    /// <summary>Having reached the map of a tutorial battle is what completes that tutorial.</summary>
    public void CheckMapTutorialComplete()
    {
        var factors = FactorREFData.Instance.data;
        uint tutorial = Battle.BattleModeData?.Id switch
        {
            GameConfig.BattleModeId_Tutorial_AncientTemple => factors.EventTutorialAncienttemple,
            GameConfig.BattleModeId_Tutorial_Overfield => factors.EventTutorialOverfield,
            GameConfig.BattleModeId_Tutorial_Wbz => factors.EventTutorialWbz,
            GameConfig.BattleModeId_Tutorial_Prison => factors.EventTutorialPrison,
            _ => 0,
        };
        if (tutorial != 0)
            ModelCenter.Player.RequestTutorialDone(tutorial);
    }

    /// <summary>Tells the player that the battle is over without them, and then leaves it or restarts the game.</summary>
    public void BattleEndToLobby(bool isRestartApp)
    {
        BattleNetManager.Instance.Clear();
        if (isRestartApp)
            Popups.Tell(popup_title_inform, error_battle_end_reentry, RestartGame);
        else
            Popups.Tell(popup_title_inform, game_end_text_1, ReturnToLobby);
    }

    public void NetworkReconnectFail()
    {
        DialogManager.HideIndicator(forceHide: true);
        Popups.Tell(unconnected, reconnect_text_fail, RestartGame);
    }

    static void LoadGameRoom() => SceneControlManager.Instance.LoadScene(eScene.GameRoom);

    static void ReturnToLobby()
    {
        ModelCenter.Etc.CurrentLobbyWindow = eLobbyFrameWindow.Home;

        if (GameSceneManager.IsLive())
            GameSceneManager.Instance.ExitToLobby();
        else
            SceneControlManager.Instance.LoadScene(eScene.Lobby);
    }

    /// <param name="isPlayable">False when the battle has ended while its map was being built.</param>
    void OnMapCreated(bool isPlayable)
    {
        if (!isPlayable)
        {
            BattleEndToLobby(isRestartApp: false);
            return;
        }

        CheckMapTutorialComplete();
        GameSceneUIController.Instance.UpdateWindow();
        if (Battle.BattleModeData?.Id == GameConfig.BattleModeId_Tutorial_AncientTemple)
            SceneControlManager.Instance.GameLoadingEnd();

        BattleNetManager.Instance.SendLoadingEnd();
    }
}
