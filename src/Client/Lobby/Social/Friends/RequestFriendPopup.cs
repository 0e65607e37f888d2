using Tolvan;

/// <summary>The player whom a nickname has found, to be looked at and asked.</summary>
public sealed class RequestFriendPopup : LobbyPopup
{
    public UserIconInfo userIconInfo = null!;
    public Sprite divisionSprite = null!;
    public Label nicknameLabel = null!;

    OtherPlayerInfo player = null!;

    /// <summary>Opens only when the server knows somebody of that name.</summary>
    public void Open(string nickname, Window over, Action onClosed) =>
        WebManager.Instance.RequestOtherPlayerInfo(nickname, answer =>
        {
            if (!answer.Succeeded || answer.OtherPlayerInfo is not { } found || !over.IsShown)
                return;

            player = found;
            Open(null, over, _ => onClosed());
        });

    public void OnClickSendButton() => ModelCenter.Friends.AskToBeFriends(player.PlayerId, _ => Close());

    public void OnClickUserButton() => Lobby.OpenUserInfoPopup(player.PlayerId);

    protected override void Redraw()
    {
        userIconInfo.Set(player.PlayerId, player.SelPIcon, player.League, player.Country, "", player.PhotoUrl);
        nicknameLabel.Text = player.Nickname ?? "";
        divisionSprite.SpriteName = LeagueStanding.EmblemOf(player.League);
    }
}
