using Tolvan;

/// <summary>The player's league on the home page, with the bar that leads to the next one.</summary>
public sealed class LeagueTwoButton : Component
{
    public Sprite emblem = null!;

    /// <summary>The light that passes over the emblem.</summary>
    public Sprite fx_RankingBattleUI_Activate = null!;

    public Node lockedGroup = null!;
    public Label leagueName = null!;
    public Label nextLeague = null!;
    public Bar progress = null!;
    public Label progressText = null!;
    public Tween pulse = null!;
    public Node promotionGroup = null!;
    public Node[] promotionMark = [];
    public Label gain = null!;
    public Node battleStarEffect = null!;
    public Node fx_Division_Promotion_Finish = null!;

    LeagueStanding standing;

    public int CurrentBattleStar => standing.Value;

    public int MaxBattleStar => standing.Most;

    /// <summary>What the last battle has changed and the bar does not show yet.</summary>
    public int AddBattleStar { get; private set; }

    /// <summary>Where the bar stands once that change has been shown.</summary>
    public int FinalBattleStar { get; private set; }

    static LeagueModel League => ModelCenter.League;

    public void ResetUI()
    {
        // A promotion counts as done only once it has been shown.
        var info = League.LeagueTwoInfo;
        var id = (int)League.League - (info?.State == eLeagueTwoState.ResultShow_PromotionSuccess ? 1 : 0);
        var row = info == null ? null : LeagueTwoData.Instance.GetData(id);
        emblem.SpriteName = fx_RankingBattleUI_Activate.SpriteName = LeagueStanding.EmblemOf(row);
        lockedGroup.Active = row == null;
        progressText.Node.Active = row != null;
        leagueName.Text = LeagueStanding.NameOf(row);
        nextLeague.Text = LeagueStanding.NameOf(id + 1) is { } next
            ? GameTextManager.GetText(GameTextTag.home_next_league, next)
            : "";
        battleStarEffect.Active = false;
        (standing, AddBattleStar) = (default, 0);
        if (info != null && row != null)
            InitBattleStar(info, row);

        LeagueProgress.Draw(standing, progress, promotionGroup, promotionMark);
        SetBattleStarPoint(standing.Value, isPlayEffect: false);
    }

    public void AddBattleStarPoint(int points) => SetBattleStarPoint(CurrentBattleStar + points, isPlayEffect: true);

    public void SetBattleStarPoint(int value, bool isPlayEffect)
    {
        standing = standing with { Value = standing.IsTop ? value : Math.Min(value, standing.Most) };
        (progress.Value, progressText.Text) = (standing.Share, standing.Text);
        if (!isPlayEffect)
            return;

        battleStarEffect.Restart();
        if (!pulse.Playing)
            pulse.Play();
    }

    public void ShowGetBattleStarText(int points)
    {
        if (points == 0)
            return;

        (gain.Text, gain.Color) = ($"{points:+0;-0}", points > 0 ? new Color(0, 1, 0) : Color.Red);
        gain.Node.Restart();
    }

    protected override void OnShow()
    {
        gain.Node.Active = fx_Division_Promotion_Finish.Active = battleStarEffect.Active = false;
        Listen(League.ChangeLeagueTwo, ResetUI);
    }

    void InitBattleStar(LeagueTwoInfo info, Brimzel.Design.LeagueTwo row)
    {
        standing = LeagueStanding.OfPlayer(row);
        FinalBattleStar = standing.Value;

        // After a demotion it is the bar of another league, which has nothing to rewind.
        if (info.State == eLeagueTwoState.ResultShow_Demotion
            || ModelCenter.Battle.PreBattleData is not { didHomeUpdateUI: false } before
            || LobbySceneUIController.Instance.homeWindow.IsPlayedBattleRewardEffect)
        {
            return;
        }

        // The battle that opens a promotion series still fills the bar of the stars.
        if (info is { State: eLeagueTwoState.Promotion, PromotionBattleCnt: 0 } && before.winPoint < League.BattleStar)
            standing = LeagueStanding.Of(row, eLeagueTwoState.Normal, League.BattleStar, 0, 0);

        var (now, then) = standing.Marks == null
            ? (League.BattleStar, before.winPoint)
            : (League.PromotionPoint, before.promotionPoint);
        (FinalBattleStar, AddBattleStar) = (standing.Value, now - then);
        if (now != then)
            standing = standing with { Value = then };
    }
}
