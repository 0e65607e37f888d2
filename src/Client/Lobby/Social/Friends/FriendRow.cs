/*
 * Draws what the friends' rows have in common and keeps the PlayerId that the tap and the derived
 * rows' requests use. The shorter ShowPlayer unpacks the icon info for the longer one and then
 * sets the new mark, which the longer one leaves untouched.
 */
using Tolvan;

namespace Client;

/// <summary>A player in one of the friends' lists; a tap on the row opens the profile.</summary>
public abstract class FriendRow : Component
{
    public UserIconInfo userIconInfo = null!;
    public Sprite divisionIcon = null!;
    public Node? newMark;

    public long PlayerId { get; private set; }

    protected static FriendsModel Friends => ModelCenter.Friends;

    public void OnClickRow() => LobbySceneUIController.Instance.OpenUserInfoPopup(PlayerId);

    protected void ShowPlayer(long playerId, PlayerIconInfo? icon, bool isNew)
    {
        icon ??= new();
        ShowPlayer(playerId, icon.SelPIcon, icon.League, icon.Country, icon.Nickname, icon.PhotoUrl);
        newMark?.Active = isNew;
    }

    protected void ShowPlayer(long playerId, int iconId, int leagueId, string? country, string? nickname, string? photoUrl)
    {
        PlayerId = playerId;
        userIconInfo.Set(playerId, iconId, leagueId, country, nickname, photoUrl);

        // A league without data or emblem hides the icon.
        var emblem = LeagueTwoData.Instance.GetData(leagueId)?.LeagueEmblemResource;
        divisionIcon.Node.Active = emblem != null;
        divisionIcon.SpriteName = emblem ?? "";
    }
}
