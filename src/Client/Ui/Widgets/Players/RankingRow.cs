using Tolvan;

namespace Client;

/// <summary>A line of a ranking: the place or its medal, the player's badge and name, and the score. It may stand empty.</summary>
public class RankingRow : Component
{
    static readonly string[] Medals = ["RankIcon_04", "RankIcon_03", "RankIcon_02"];

    public Sprite rankingBack = null!;
    public Sprite playerBack = null!;
    public Node selectUI = null!;
    public Label rankingLabel = null!;
    public Sprite rankingIcon = null!;
    public UserIconInfo iconInfo = null!;
    public Label nicknameLabel = null!;
    public Label scoreLabel = null!;

    /// <summary>The emblem of the player's league, in the rows that show one.</summary>
    public Sprite? tierIcon;

    /// <summary>Null while the row is empty.</summary>
    public SRankPointInfo? Place { get; private set; }

    public long PlayerId => Place?.PlayerId ?? 0;

    /// <summary>The place in the ranking, from 1; 0 for a player who is not ranked.</summary>
    public int Ranking => Place?.Rank ?? 0;

    /// <summary>Which of the three grounds the row has.</summary>
    protected virtual eLeagueState Look => Place == null ? eLeagueState.Demotion : eLeagueState.Remain;

    /// <summary>The medal of the first three places; null for all others.</summary>
    public static string? MedalOf(int rank) => Medals.ElementAtOrDefault(rank - 1);

    public void Set(SRankPointInfo? place, bool isSelected = false)
    {
        Place = place;
        Node.Deaf = place == null;
        selectUI.Active = isSelected;
        (rankingBack.SpriteName, playerBack.SpriteName) = Look switch
        {
            eLeagueState.Promotion => ("Square_League_02", "Square_League_01"),
            eLeagueState.Remain => ("Square_League_04", "Square_League_03"),
            _ => ("Square_League_06", "Square_League_05"),
        };

        var medal = MedalOf(Ranking);
        (rankingIcon.Node.Active, rankingLabel.Node.Active) = (medal != null, medal == null);
        rankingIcon.SpriteName = medal ?? rankingIcon.SpriteName;
        rankingLabel.Text = Ranking > 0 ? $"{Ranking}" : "-";

        DrawPlayer(place?.PlayerIconInfo);
        scoreLabel.Text = TextOf(place?.RankPoint);
        Redraw();
    }

    /// <param name="score">Null for an empty row.</param>
    protected virtual string TextOf(int? score) => $"{score:n0}";

    /// <summary>What a row shows besides.</summary>
    protected virtual void Redraw()
    {
    }

    void DrawPlayer(PlayerIconInfo? player)
    {
        iconInfo.Node.Active = player != null;
        tierIcon?.Node.Active = player != null;
        nicknameLabel.Text = player?.Nickname ?? "";
        nicknameLabel.Color = PlayerId == ModelCenter.Player.PlayerId ? UiColors.Jade : UiColors.Bone;
        if (player == null)
            return;

        iconInfo.Set(PlayerId, player.SelPIcon, player.League, player.Country, "", player.PhotoUrl);
        tierIcon?.SpriteName = LeagueStanding.EmblemOf(player.League);
    }
}
