using Tolvan;

// The way into a battle, and the ways out of one that cannot go on.
public partial class GameManager
{
    /// <summary>Prepares the models and the map, pays what the battle costs, and loads the game room.</summary>
    /// <param name="battleModeId">-1 for none.</param>
    /// <param name="eventContentsChangeID">The running monster event; 0 for none.</param>
    public void StartGame(
        eGameMode gameMode, int mapId, int startCredit, int battleModeId, eBattleMatchType matchType, int eventContentsChangeID,
        HeroInfo[] heroInfos)
    {
        // TODO(BattleMatchManager): if (BattleMatchManager.IsLive()) BattleMatchManager.Instance.IsMatchOK = false
        GameMode = gameMode;

        // TODO(BattleModel): battle.Clear(); SetBattleModeData(battleModeId, matchType); CheckEventContentsChange(eventContentsChangeID)
        if (IsBattleMode)
        {
            // TODO(BattleModel): SaveBattleRecord(); battle.SetWBZBettingType(heroInfos)
            // TODO(BattleNetManager): BattleNetManager.Instance.SetProcessState(BattleEnter)
        }

        // TODO(BattleModel): battle.SetCurrentBattleHeroInfos(heroInfos)
        // TODO(MapManager): MapManager.Instance.SetMapInfo(mapId, startCredit)
        LoadGameRoom();
    }

    /// <summary>Builds the map once the game room is in, and reports that loading has ended.</summary>
    public void ReadyForGameRoom()
    {
        // TODO(MapManager): Run(MapManager.Instance.CreateMap(OnMapCreated), nameof(ReadyForGameRoom))
    }

    static void LoadGameRoom() => SceneControlManager.Instance.LoadScene(eScene.GameRoom);
}
