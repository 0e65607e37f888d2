/*
 * Shows another player's profile from a single server answer. OpenReady requests it before the
 * popup opens, keeps it in _current and reports whether the player was found. Redraw, PlayerId and
 * the invite button read that field, so they may be used only after a successful OpenReady.
 */
using TolvanGame;

/// <summary>Another player's profile: the hero as it is equipped, league and battles, and the way to ask for friendship.</summary>
public sealed class UserInfoPopup : LobbyPopup
{
    public CharacterInfoUIController characterInfoUIController = null!;
    public UserIconInfo userIconInfo = null!;
    public Label userName = null!;
    public Sprite flag = null!;
    public Sprite preferredWeaponIcon = null!;
    public Label preferredWeapon = null!;
    public Sprite divisionSprite = null!;
    public Label divisionName = null!;
    public Sprite highDivisionSprite = null!;
    public Label highDivisionName = null!;
    public Label playCount = null!;
    public Label championCount = null!;
    public Button inviteFriendButton = null!;

    /// <summary>
    /// Replaced only by an answer whose OtherPlayerInfo is not null, which is what the
    /// null-forgiving reads elsewhere rest on.
    /// </summary>
    OtherPlayerInfoRes _current = null!;

    static FriendsModel Friends => ModelCenter.Friends;

    long PlayerId => _current.OtherPlayerInfo!.PlayerId;

    /// <summary>Needs the player's id; without one the popup does not open.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // The pattern wants a boxed long as the first argument; an int id does not match, and the
        // popup stays shut. Further arguments are ignored.
        if (args is not [long playerId, ..])
        {
            onFinished?.Invoke(false);
            return;
        }

        WebManager.Instance.RequestOtherPlayerInfo(playerId, answer =>
        {
            var isFound = answer is { Succeeded: true, OtherPlayerInfo: not null };
            // Stored before onFinished is called, so that the data is in place when the popup
            // opens.
            if (isFound)
                _current = answer;

            onFinished?.Invoke(isFound);
        });
    }

    /// <summary>
    /// The &amp;= can only hide the button: a request that was made turns it off, and one that was
    /// not leaves it as it is.
    /// </summary>
    public void OnClickInviteFriendButton() =>
        Friends.AskToBeFriends(PlayerId, isAsked => inviteFriendButton.Node.Active &= !isAsked);

    protected override void Redraw()
    {
        var player = _current.OtherPlayerInfo!;
        characterInfoUIController.Set(_current);
        userIconInfo.Set(player.PlayerId, player.SelPIcon, player.League, player.Country, "", player.PhotoUrl);
        userName.Text = player.Nickname ?? "";
        flag.SpriteName = OptionCountry.FlagOf(player.Country ?? "");

        PreferredWeapon.Show(player.PreferGearId, preferredWeaponIcon, preferredWeapon);
        ShowLeague(player.League, divisionSprite, divisionName);
        ShowLeague(player.HighLeague, highDivisionSprite, highDivisionName);
        (playCount.Text, championCount.Text) = ($"{player.BattleCnt:n0}", $"{player.WinCnt:n0}");
        // Nobody can invite themselves or someone who is already a friend.
        inviteFriendButton.Node.Active = PlayerId != ModelCenter.Player.PlayerId && Friends.FindFriend(PlayerId) == null;
    }

    /// <summary>
    /// Serves both the current and the highest league. An id without data gets the "Division_01"
    /// emblem instead of keeping a former one, and NameOf receives null.
    /// </summary>
    static void ShowLeague(int leagueId, Sprite emblem, Label name)
    {
        var league = LeagueTwoData.Instance.GetData(leagueId);
        emblem.SpriteName = league?.LeagueEmblemResource ?? "Division_01";
        name.Text = LeagueStanding.NameOf(league);
    }
}
