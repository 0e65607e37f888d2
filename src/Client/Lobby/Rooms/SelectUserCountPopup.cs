/*
 * Lets the user pick a mode and a count from two lists and reports the choice through the callback
 * given to SetData. The team toggle decides which modes and counts are listed and how
 * OkButtonClick reads the chosen indices. Choosing a mode resets the count, and both lists are
 * redrawn from the indices kept here. Call SetData before either button is used, or the popup
 * closes without reporting anything.
 */
using static Shared.GameConstants;

/// <summary>A developer's choice of a test mode and its number of players.</summary>
public sealed class SelectUserCountPopup : LobbyPopup
{
    static readonly Mode[] SingleModes =
    [
        new("비기너맵", BattleModeId_TestBeginnerBattleRoyal),
        new("사원(일반)", BattleModeId_TestNormalBattleRoyal_AncientTemple),
        new("풍요(일반)", BattleModeId_TestNormalBattleRoyal_Warp),
        new("파랑(일반)", BattleModeId_TestNormalBattleRoyal_OverField),
        new("오크(일반)", BattleModeId_TestNormalBattleRoyal_Orc),
        new("골목(일반)", BattleModeId_TestNormalBattleRoyal_Street),
        new("수용소(일반 팀전)", BattleModeId_TestNormalBattleRoyal_TeamNanjeon),
        new("챌린지 모드", BattleModeId_TestNormalBattleRoyal_AncientTemple, eMatchMode.Challenge),
        new("로열 럼블", BattleModeId_TestNormalBattleRoyal_AncientTemple, eMatchMode.RankingTwo),
        new("아레나 모드(싱글)", BattleModeId_Arena),
        new("아케이드(일반)", BattleModeId_TestNormalBattleRoyal_Acade),
    ];

    static readonly Mode[] TeamModes = [new("팀 데스매치", BattleModeId_TestTeamDeathMatch_5vs5)];

    /// <summary>
    /// Index 0 stands for one player, which is why OkButtonClick adds one.
    /// </summary>
    static readonly string[] SingleCounts = [.. Enumerable.Range(1, 12).Select(count => $"{count}")];

    /// <summary>In the order of the modes that follow that of five against five.</summary>
    static readonly string[] TeamCounts = ["4 vs 4", "3 vs 3", "2 vs 2", "1 vs 1", "Solo"];

    public Toggle teamToggle = null!;
    public Grid modeList = null!;
    public Grid countList = null!;

    OnBattleSelect? _closeAction;
    int chosenMode;
    int chosenCount;

    /// <summary>
    /// After a cancel isOk is false and the other values are 0, 0 and None.
    /// </summary>
    public delegate void OnBattleSelect(bool isOk, int battleModeId, sbyte allPlayerCount, eMatchMode matchMode);

    Mode[] Modes => teamToggle.IsOn ? TeamModes : SingleModes;

    public void SetData(OnBattleSelect closeAction) => _closeAction = closeAction;

    public override void StartProcess()
    {
        // Set silently, as the call below draws the lists whether or not the toggle has changed.
        teamToggle.Set(false, notify: false);
        OnClickTeamMatch();
    }

    /// <summary>
    /// Starts again at index 0, because an index from the longer list of single modes could lie
    /// outside TeamModes.
    /// </summary>
    public void OnClickTeamMatch() => SetGameModeSelect(0);

    public void SetGameModeSelect(int index)
    {
        chosenMode = index;
        Draw(modeList, Modes.Select(mode => mode.Label), index);
        // The count lists differ in length, so an old index is not carried over.
        SetCountSelect(0);
    }

    public void SetCountSelect(int index)
    {
        chosenCount = index;
        Draw(countList, teamToggle.IsOn ? TeamCounts : SingleCounts, index);
    }

    public void OkButtonClick()
    {
        var (mode, count) = (Modes[chosenMode], chosenCount + 1);
        // The team modes have consecutive ids after the base mode, so the order of TeamCounts
        // matters: "4 vs 4" at index 0 gives Id + 1, and "2 vs 2" at index 2 gives Id + 3.
        var id = teamToggle.IsOn ? mode.Id + count : mode.Id;
        // For teams the number of players comes from the mode's data, and is 0 if the id is
        // unknown there.
        var players = teamToggle.IsOn ? BattleModeData.Instance.GetData(id)?.MaxPlayer ?? 0 : count;
        _closeAction?.Invoke(true, id, (sbyte)players, mode.MatchMode);
        Close();
    }

    public void CancelButtonClick()
    {
        _closeAction?.Invoke(false, 0, 0, eMatchMode.None);
        Close();
    }

    /// <summary>
    /// Each row carries its index as its value, and the sprite alone marks the chosen one, so a new
    /// choice needs a full redraw.
    /// </summary>
    static void Draw(Grid list, IEnumerable<string> labels, int chosen) =>
        Lists.Bind(list, labels, (Button row, string label, int index) =>
        (row.Text, row.Value, row.SpriteName) = (label, index, index == chosen ? "Btn_Enable_03" : "Btn_Square"));

    sealed record Mode(string Label, int Id, eMatchMode MatchMode = eMatchMode.Normal);
}
