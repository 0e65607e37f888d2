using static GameTextTag;

namespace Client;

/// <summary>
/// A room that searches for opponents once its members are ready. Its banner counts the time, and soon lets them call it off.
/// </summary>
public abstract class SearchPage : RoomPage
{
    /// <summary>The search can be called off once so many seconds lie behind it.</summary>
    const int MATCHCANCELBUTTONENABLEDELAY = 3;

    public Node readyBackdrop = null!;
    public Node matchingBackdrop = null!;
    public Label bannerTitle = null!;
    public Label bannerValue = null!;
    public Button matchCancelButton = null!;

    protected static BattleModel Room => ModelCenter.Battle;

    protected static BattleMatchManager Match => BattleMatchManager.Instance;

    protected static bool IsMatching => Room.IsMatching;

    public void OnClickMatchCancelButton()
    {
        if (IsMatching)
            CancelSearch();
    }

    protected abstract void CancelSearch();

    /// <summary>Each time it is drawn, the button to call off the search is locked afresh.</summary>
    protected override void Redraw()
    {
        (readyBackdrop.Active, matchingBackdrop.Active, matchCancelButton.Node.Active) = (!IsMatching, IsMatching, IsMatching);
        bannerTitle.Text = GameTextManager.GetText(IsMatching ? team_match_waiting : chat_party_ready);
        if (IsMatching)
            Run(WaitingMatch(), nameof(WaitingMatch));
        else
            Stop(nameof(WaitingMatch));
    }

    /// <summary>Whoever comes into a party that searches sees since when it does.</summary>
    IEnumerator<Wait> WaitingMatch()
    {
        var start = Room.SearchingSince;
        if (Room.TeamRoomEnterA is { MatchStartTime: var begun } && begun < start)
            start = begun;

        for (var tick = 0; ; tick++)
        {
            var elapsed = GameConfig.NowTime - start;
            bannerValue.Text = elapsed.ToString(elapsed.Hours == 0 ? @"mm\:ss" : @"hh\:mm\:ss");
            matchCancelButton.Usable = tick > MATCHCANCELBUTTONENABLEDELAY;
            yield return Wait.Seconds(1);
        }
    }
}
