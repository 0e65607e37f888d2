/// <summary>The card of the team mode, which has an energy of its own and a way into a friend's party.</summary>
public sealed class TeamModeElement : BattleModeElement
{
    public Button enterRoomButton = null!;

    protected override void Redraw()
    {
        enterRoomButton.Node.Active = IsAvailable;
        Run(CloseTimer(), nameof(CloseTimer));
    }

    /// <summary>Once the mode's hours are over, the card is drawn afresh every second.</summary>
    IEnumerator<Wait> CloseTimer()
    {
        while (ModelCenter.League.rankingTwoListRes is { } list)
        {
            yield return Wait.Seconds(1);
            if (list.TeamBattleEndTime <= GameConfig.NowTime)
                UpdateUI();
        }
    }
}
