/*
 * Fills the slots of the loading screen with the heroes of the battle, laid out by match type,
 * then shows the map and starts the routines for hints and loading text. Progress comes in through
 * the two overrides, which look up a slot among those filled and hand it to Report. Once no human
 * player is short of done, the bots' bars are filled too. Fill therefore has to seat the heroes
 * before a progress report can find its slot.
 */
using Tolvan;

/// <summary>The loading screen of a battle: the map, and all who fight on it.</summary>
public sealed class GameSceneLoadingPanel : BattleLoadingPanel
{
    const float HintSeconds = 4;
    const float DotSeconds = 0.3f;
    const int MostDots = 3;

    // What lies behind the map's ratings, and behind the two lines that take their place.
    const float HighSheet = 176;
    const float LowSheet = 116;

    /// <summary>The slots lie in rows of two, and a team is to stand in one column.</summary>
    static readonly int[] TeamRoyalOrder = [0, 2, 4, 6, 8, 10, 1, 3, 5, 7, 9, 11];

    public Picture mapBackground = null!;
    public Sprite mapThumbnail = null!;
    public MapFacts facts = null!;
    public Widget sheet = null!;
    public Node teamInfoGroup = null!;
    public Label hint = null!;
    public Label loadingText = null!;
    public Node normalGroup = null!;
    public Node teamGroup = null!;
    public Grid myTeamGrid = null!;
    public Grid enemyGrid = null!;

    /// <summary>
    /// Holds just the slots that Seat has given a hero, so the hidden ones cannot hold up the
    /// finish.
    /// </summary>
    readonly List<SceneLoadingUser> users = [];

    static bool IsDeathMatch => Battle.MatchType == eBattleMatchType.TeamDeathMatch;

    /// <summary>
    /// Bots are passed over because their slots run on a timer of their own; an index that matches
    /// no player does nothing.
    /// </summary>
    public override void SetUserLoadingPecent(short heroIndex, sbyte percent) =>
        Report(users.Find(user => user.HeroIndex == heroIndex && !user.IsBot), percent);

    public override void SetMyUserLoadingPecent(int percent) => Report(users.Find(user => user.IsMe), percent);

    /// <summary>The bots are done as soon as every player is.</summary>
    public void CheckFinishedProgress()
    {
        // A bot's own percentage is not looked at, only that of the players.
        if (users.TrueForAll(user => user.IsBot || user.Percent == LoadingSlot.Done))
            users.FindAll(user => user.IsBot).ForEach(bot => bot.BotFinishProgress());
    }

    protected override void Fill(bool isReconnecting)
    {
        var heroes = Battle.CurrentBattleUserInfos;
        // Without an own hero the first hero's team takes the left side; with no heroes at all
        // this is null.
        var myTeam = (Battle.CurrentBattleMyHeroInfo ?? heroes.FirstOrDefault())?.Team;
        var sides = heroes.ToLookup(hero => hero.Team == myTeam);
        var isTeamRoyal = Battle.MatchType == eBattleMatchType.TeamBattleRoyal;
        (teamGroup.Active, normalGroup.Active) = (IsDeathMatch, !IsDeathMatch);
        if (IsDeathMatch)
        {
            Seat(myTeamGrid.Node, [.. sides[true]]);
            Seat(enemyGrid.Node, [.. sides[false]]);
        }
        else if (isTeamRoyal)
        {
            // Own team first, the others grouped by team. With teams of three, the own takes slots
            // 0, 2, 4, the next 6, 8, 10 and the third 1, 3, 5.
            Seat(normalGroup, [.. sides[true], .. sides[false].OrderBy(hero => hero.Team)], TeamRoyalOrder);
        }
        else
        {
            Seat(normalGroup, heroes);
        }

        SetMapInfo();
        Run(RotateHints());
        Run(AnimateLoadingText());

        void Seat(Node group, List<HeroInfo> seated, int[]? order = null)
        {
            var slots = group.All<SceneLoadingUser>();
            slots.ForEach(slot => slot.Node.Active = false);
            // Zip ends with the shorter list, so spare slots stay hidden and heroes beyond the
            // last slot are not shown.
            foreach (var (slot, hero) in (order?.Select(place => slots[place]) ?? slots).Zip(seated))
            {
                slot.Node.Active = true;
                // Null where there are no teams, which leaves a frame on the own slot only.
                slot.SetHeroInfo(hero, isReconnecting, isTeamRoyal || IsDeathMatch ? hero.Team == myTeam : null);
                users.Add(slot);
            }

            group.All<Grid>().ForEach(grid => grid.Reposition());
        }
    }

    void SetMapInfo()
    {
        if (MapManager.Instance.CurrentMapData is not { } map)
            return;

        (mapBackground.Texture, mapThumbnail.SpriteName) = (MapPictures.Thumbnail(map), map.MinimapResourceName);
        facts.Show(map);
        (facts.starGrid!.Node.Active, teamInfoGroup.Active) = (!IsDeathMatch, IsDeathMatch);
        sheet.Height = IsDeathMatch ? LowSheet : HighSheet;
    }

    void Report(SceneLoadingUser? user, int percent)
    {
        // The slot caps the value at 100, so the check below reads its Percent and not the raw
        // argument.
        user?.SetProgressValue(percent);
        if (user?.Percent == LoadingSlot.Done)
            CheckFinishedProgress();
    }

    IEnumerator<Wait> RotateHints()
    {
        while (true)
        {
            hint.Text = PlayHintData.Instance.GetRandomHint(IsDeathMatch ? ePlayHintCategory.Team : ePlayHintCategory.GameLoading);
            yield return Wait.Seconds(HintSeconds);
        }
    }

    IEnumerator<Wait> AnimateLoadingText()
    {
        for (var tick = 0; ; tick++)
        {
            // Ticks 0, 1, 2, 3 give three, two, one and no dots, then it starts over.
            loadingText.Text = new string('.', MostDots - tick % (MostDots + 1)) + "Now Loading";
            yield return Wait.Seconds(DotSeconds);
        }
    }
}
