/*
 * Draws the player's league, the progress in it and the gold of its gift. Redraw takes everything
 * afresh from LeagueModel and lets LeagueStanding, LeagueProgress and LeagueLook turn it into
 * text, marks and sprites. The league's row may be missing, and each step has to cope with that.
 */
using Brimzel.Design;

/// <summary>The player's league: the way to the next one, and what it brings. Its other tabs explain and rank the leagues.</summary>
public sealed class LeagueTwoInfoWindow : LobbyPopup
{
    public UITabController tabController = null!;
    public Sprite myLeagueThumbnail = null!;
    public Label myLeagueText = null!;
    public Label leagueProgressText = null!;
    public Bar leagueProgressBar = null!;
    public Node promotionStateGroup = null!;
    public Node[] promotionCount = [];
    public Sprite playerFrame = null!;
    public BrimZelTooltip playerFrameTooltip = null!;
    public Label adGoldValue = null!;
    public BrimZelTooltip adGoldTooltip = null!;
    public LeagueInfoPopup leagueInfoPopup = null!;

    /// <summary>
    /// Names the model's signal for a changed league, which this window depends on to stay current.
    /// </summary>
    protected override ISignal[] Signals => [League.ChangeLeagueTwo];

    static LeagueModel League => ModelCenter.League;

    public override void StartProcess() => tabController.SetTab(0);

    public void OnClickLeaguesButton() => leagueInfoPopup.Open(null, this);

    protected override void Redraw()
    {
        var row = League.MyLeagueTwoData;
        var standing = LeagueStanding.OfPlayer(row);

        myLeagueThumbnail.SpriteName = LeagueStanding.EmblemOf(row);
        myLeagueText.Text = LeagueStanding.NameOf(row);
        // The league's name gives way whenever the standing has promotion marks.
        myLeagueText.Node.Active = standing.Marks == null;
        LeagueProgress.Draw(standing, leagueProgressBar, promotionStateGroup, promotionCount);
        leagueProgressText.Text = row == null ? "0" : standing.Text;
        // Without a row, the frame falls back to a fixed sprite and the hint to the bare word for
        // a frame.
        playerFrame.SpriteName = row?.LeagueIconFrameResource ?? "PlayerFrame_DivisionReward_00";
        playerFrameTooltip.text = LeagueLook.FrameHint(row);
        ShowGift(League.GiftLeague);
    }

    /// <summary>
    /// The gift comes from GiftLeague, which is read apart from the league drawn above. A missing
    /// row or missing reward data both count as 0 gold.
    /// </summary>
    void ShowGift(LeagueTwo? row)
    {
        var gold = row == null ? 0 : RewardData.Instance.GetData(row.AdFreeGiftRewardIdStep1)?.RewardMin ?? 0;
        adGoldValue.Text = $"{gold:n0}";
        adGoldTooltip.text = $"{GameTextManager.GetText(GameTextTag.goods_gold)} {gold}";
    }
}
