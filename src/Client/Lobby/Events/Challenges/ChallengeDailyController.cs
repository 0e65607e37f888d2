using Tolvan;
using static GameTextTag;

/// <summary>The day's six challenges in three rows of two steps each, and the prize for all of them.</summary>
public sealed class ChallengeDailyController : Component
{
    /// <summary>The slot of a row's second challenge is that of its first and so many more.</summary>
    public const int SecondStep = 10;

    public ChallengeDailyElement[] dailyElementList = [];
    public ChallengeDailyCntReward cntReward = null!;
    public Node contentGroup = null!;
    public Node informationLabel = null!;
    public RemainingTime remainTimer = null!;

    public void SetDate()
    {
        CheckRefreshedTime();
        var list = ModelCenter.Player.ChallengeList;
        contentGroup.Active = remainTimer.Node.Active = list != null;
        informationLabel.Active = list == null;
        if (list == null)
            return;

        remainTimer.Show(() => list.DailyEndDate, text: left =>
            GameTextManager.GetText(daily_challenge_text_1, left.ToStringBrimzel()));
        foreach (var (index, row) in dailyElementList.Index())
        {
            var challenge = InSlot(index + 1) is { State: eChallengeState.Open } first ? first : InSlot(index + 1 + SecondStep);
            row.Node.Active = challenge != null;
            if (challenge != null)
                row.SetData(challenge);
        }

        cntReward.UpdateUI();
    }

    public static ChallengeDailyInfo? InSlot(int slot) =>
        ModelCenter.Player.ChallengeList?.DailyInfos?.Find(challenge => challenge.Slot == slot);

    /// <summary>The first look of a day tells that the challenges are new.</summary>
    static void CheckRefreshedTime()
    {
        if (OnceADay.TryTake(ModelCenter.Etc.RefreshedChallengeWindow, now => ModelCenter.Etc.RefreshedChallengeWindow = now.Date))
            Popups.Toast(popup_refresh_content, delay: 0.5f);
    }
}
