/// <summary>The first page of the profile: name, icon and country, level and league, and what the player has done so far.</summary>
public sealed class OptionPlayerInfo : View
{
    public UserIconInfo userIconInfo = null!;
    public Label nicknameLabel = null!;
    public Sprite flag = null!;
    public Label counturyLabel = null!;
    public Label levelLabel = null!;
    public Label expCntLabel = null!;
    public Bar expProgressBar = null!;
    public DivisionInfo divisionInfo = null!;
    public Node highLeagueGroup = null!;
    public Sprite highLeagueSprite = null!;
    public Label highLeagueLabel = null!;
    /// <summary>
    /// CountOf fills this and the win count from the quest's progress: a quest that is not found
    /// gives 0, and thousands are grouped, as in 12,345.
    /// </summary>
    public Label playCountLabel = null!;
    public Label winCountLabel = null!;
    public Label haveGearLabel = null!;
    public Sprite gearTypeSprite = null!;
    public Label gearNameLabel = null!;

    /// <summary>
    /// Level, experience, league and battle counts have no signal in this list, although Redraw
    /// draws them too.
    /// </summary>
    protected override ISignal[] Signals => [Player.ChangeNickName, Player.ChangeCountry, Player.ChangeSelPIcon];

    static PlayerModel Player => ModelCenter.Player;

    static LeagueModel League => ModelCenter.League;

    /// <summary>
    /// The tabs belong to the window above, so this view must sit somewhere below an OptionWindow;
    /// the same holds for the nickname button.
    /// </summary>
    public void OnClickIconButton() => Node.Up<OptionWindow>()!.GotoIconTab();

    public void OnClickNicknameChangeButton() => Node.Up<OptionWindow>()!.OnClickNicknameChangeButton();

    protected override void Redraw()
    {
        userIconInfo.SetMyIconInfo();
        (nicknameLabel.Text, counturyLabel.Text) = (Player.Nickname, Player.Country ?? "");
        // Reads back the label set just before, where a missing country has become an empty
        // string. Moving this line up would show the flag of the former country.
        flag.SpriteName = OptionCountry.FlagOf(counturyLabel.Text);

        var levels = UserLevelData.Instance;
        levelLabel.Text = GameTextManager.GetText(GameTextTag.home_level, Player.Level);
        expCntLabel.Text = $"{Player.Expe}/{levels.GetNeedExpMax(Player.Level)}";
        // The share covers the current level alone; the level track adds the same figure to the
        // whole levels already passed.
        expProgressBar.Value = levels.ShareOf(Player.Level, Player.Expe);

        DrawLeagues();
        (playCountLabel.Text, winCountLabel.Text) = (CountOf(eQuestCategory.PlayNormalGame), CountOf(eQuestCategory.WinNormalGame));
        // Counts the entries of the weapon list in the inventory.
        haveGearLabel.Text = $"{ModelCenter.Inventory.GearList.Count}";
        PreferredWeapon.Show(Player.PlayerInfo.PreferGearId, gearTypeSprite, gearNameLabel);
    }

    /// <summary>The quests count the battles of all modes.</summary>
    static string CountOf(eQuestCategory battles) => $"{Player.FindQuest(battles, 0)?.DoValue ?? 0:n0}";

    /// <summary>
    /// The current and the highest league are hidden by different tests: the first when it is None,
    /// the second when its id has no data row. A player can therefore show one without the other.
    /// </summary>
    void DrawLeagues()
    {
        divisionInfo.Node.Active = League.League != eLeague.None;
        divisionInfo.SetData((int)League.League, League.BattleStar);

        var highest = LeagueTwoData.Instance.GetData((int)League.HighLeague);
        highLeagueGroup.Active = highest != null;
        // A hidden group keeps its former emblem and name, since there is no row to read them
        // from.
        if (highest != null)
            (highLeagueSprite.SpriteName, highLeagueLabel.Text) = (highest.LeagueEmblemResource, LeagueStanding.NameOf(highest));
    }
}
