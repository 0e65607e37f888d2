using TolvanBattle;

/// <summary>After a duel: both players, what the game earned, and the question whether to play again.</summary>
public sealed class RoundMatchResult : Component
{
    const int MostRematches = 2;

    // The banner of a victory stays in sight below it, that of a defeat above it.
    const float HeightWhenWon = 84;
    const float HeightWhenLost = -126;

    public Node root = null!;
    public RoundMatchResultUserInfo myInfo = null!;
    public RoundMatchResultUserInfo enemyInfo = null!;
    public RewardCounters rewardInfo = null!;
    public Label desc = null!;
    public Grid buttonGrid = null!;
    public Button acceptBtn = null!;
    public Button rejectBtn = null!;

    DateTime _endTime;

    /// <summary>What the player's drone uses up in a game; null without one.</summary>
    public static int? BatteryCost => DroneData.Instance.GetData(ModelCenter.Battle.InGameSelDroneId)?.BatteryConsumtion;

    /// <param name="endTime">Until when the server waits for the answer.</param>
    public void Show(BattleReward reward, DateTime endTime)
    {
        desc.Node.Active = acceptBtn.Node.Active = ValidationDroneBattery();
        rejectBtn.Node.Active = true;
        GameSceneUIController.Instance.dPad.HideUI();
        UpdateUI(reward);

        // Showing starts the counters.
        root.Restart();
        buttonGrid.Reposition();

        _endTime = endTime;
        Timer();
        Cancel();
        Every(1, 1, Timer);
    }

    public void Hide()
    {
        Cancel();
        root.Active = false;
    }

    public void OnAccept()
    {
        if (!ValidationDroneBattery())
            return;

        Answer(isRematch: true);
        desc.Text = GameTextManager.GetText(GameTextTag.maching_popup_waitresponse);
    }

    public void OnReject() => Answer(isRematch: false);

    static bool ValidationDroneBattery() => BatteryCost is { } cost && Utils.ValidationBuy(Tolvan.eGoodsType.DroneBattery, cost);

    void Timer()
    {
        var seconds = Math.Max(0, (int)(_endTime - GameConfig.NowTime).TotalSeconds);
        acceptBtn.Text = GameTextManager.GetText(GameTextTag.arena_rematch_text)
            + $" ({seconds:D2}{GameTextManager.GetText(GameTextTag.gameInfo_coolTime_2)})";
    }

    void UpdateUI(BattleReward reward)
    {
        var heroes = HeroManager.Instance;
        var winners = reward.WinTeamHistorys!;
        var hasWon = heroes.IsMyTeam(winners[^1]);
        root.Position = Vector3.UnitY * (hasWon ? HeightWhenWon : HeightWhenLost);
        foreach (var team in GameSceneManager.Instance.MatchInfo!.TeamInfos.Values.Where(team => team.teamUsers.Count > 0))
        {
            var isMine = heroes.IsMyTeam(team.TeamNo);
            (isMine ? myInfo : enemyInfo).Set(team.teamUsers[0].HeroInfo, isWin: isMine == hasWon);
        }

        rewardInfo.SetRound(reward);
        desc.Text = $"{GameTextManager.GetText(GameTextTag.arena_rematch_content)} ({winners.Count - 1}/{MostRematches})";
    }

    void Answer(bool isRematch)
    {
        BattleNetManager.Instance.SendReMatchAsk(isRematch);
        acceptBtn.Node.Active = rejectBtn.Node.Active = false;
    }
}
