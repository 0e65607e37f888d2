using Brimzel.Character;

/// <summary>One of a duel's two players, with league and winning streak.</summary>
public sealed class RoundMatchResultUserInfo : Component
{
    public Node winsGroup = null!;
    public Label wins = null!;
    public UserIconInfo userIconInfo = null!;
    public Sprite leagueSprite = null!;
    public Label leagueText = null!;
    public Label nickname = null!;

    /// <summary>Also counts the game into the streak on the hero's record, which lasts over the rematches.</summary>
    public void Set(HeroInfo heroInfo, bool isWin)
    {
        var arena = heroInfo.PlayerArenaInfo ??= new Tolvan.PlayerArenaInfo();
        arena.StraightWinSingle = (short)(isWin ? arena.StraightWinSingle + 1 : 0);
        winsGroup.Active = arena.StraightWinSingle > 0;
        wins.Text = GameTextManager.GetText(GameTextTag.arena_victory_count, arena.StraightWinSingle.ToString("n0"));

        if (LeagueTwoData.Instance.GetData(heroInfo.League) is { } league)
            (leagueSprite.SpriteName, leagueText.Text) = (league.LeagueEmblemResource, LeagueStanding.NameOf(league));

        nickname.Text = heroInfo.Nickname;
        userIconInfo.Set(heroInfo);
    }
}
