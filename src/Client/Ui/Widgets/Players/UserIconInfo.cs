/*
 * Draws one player's icon or photo, league frame and nickname, where every part but the icon
 * sprite is optional. The short Set forwards to the long one, which compares the icon id and photo
 * address with drawn and calls DrawIcon only on a change. DrawIcon shows a sprite at once, and a
 * photo replaces it when its download calls back. With isMe, OnShow fills the widget from the
 * player's models and listens for their changes.
 */
using Tolvan;

/// <summary>Stands for a player in any list: their icon or photo in the frame of their league, and their name.</summary>
public sealed class UserIconInfo : Component
{
    const string PhotoPlaceholder = "playerIcon_Facebook";

    /// <summary>It shows the own player, and follows their changes.</summary>
    public bool isMe;
    public Sprite icon = null!;
    public Picture? iconTexture;
    public Sprite? frame;
    public Sprite? country;
    public Label? nickNameLabel;

    /// <summary>What <see cref="Set(PlayerIconInfo)"/> drew last, so that a redrawn list starts no download again.</summary>
    (int Icon, string Photo)? drawn;

    public void Set(PlayerIconInfo info) => Set(0, info.SelPIcon, info.League, null, info.Nickname, info.PhotoUrl);

    public void Set(long playerId, int iconId, int leagueId, string? countryCode, string? nickname, string? photoUrl)
    {
        if (LeagueTwoData.Instance.GetData(leagueId) is { } league)
            SetFrame(league.LeagueIconFrameResource);
        // A null in drawn differs from every pair, so the first call draws; a missing photo
        // address counts as empty on both sides.
        if (drawn != (iconId, photoUrl ?? ""))
            DrawIcon(playerId, iconId, photoUrl ?? "");

        SetCountry(countryCode);
        nickNameLabel?.Markup = false;
        nickNameLabel?.Text = nickname ?? "";
    }

    public void SetMyIconInfo()
    {
        var me = ModelCenter.Player;
        Set(me.PlayerId, me.SelPIcon, (int)ModelCenter.League.League, me.Country, me.Nickname, me.PhotoUrl);
    }

    public void UpdateUI() => SetMyIconInfo();

    public void OnChangedMyPlayerInfo() => SetMyIconInfo();

    public void SetIcon(int iconId)
    {
        if (PlayerIconData.Instance.GetData(iconId) is not { } row)
            return;

        ShowSprite(row.ResourceName);
        // Forgetting the pair makes the next Set draw again and keeps a photo still on its way
        // from covering this icon.
        drawn = null;
    }

    public void SetIcon(Texture texture)
    {
        if (iconTexture != null)
            (iconTexture.Texture, iconTexture.Node.Active, icon.Node.Active) = (texture, true, false);
    }

    public void SetFrame(int frameId) => SetFrame(Utils.GetPlayerIconFrame(frameId));

    public void SetFrame(string spriteName)
    {
        frame?.SpriteName = spriteName;
        frame?.Node.Active = true;
    }

    /// <summary>No country is shown, whichever it is.</summary>
    public void SetCountry(string? countryCode) => country?.Node.Active = false;

    protected override void OnShow()
    {
        if (!isMe)
            return;

        var me = ModelCenter.Player;
        foreach (var change in (ReadOnlySpan<Signal>)[me.ChangeSelPIcon, me.ChangeSelPIconFrame, me.ChangeCountry, me.ChangeNickName])
            Listen(change, OnChangedMyPlayerInfo);

        UpdateUI();
    }

    void DrawIcon(long playerId, int iconId, string photoUrl)
    {
        // Noted before the lookup and the download, since the callback compares against it. An
        // unknown icon id is noted too, so the icon stays hidden and Set does not come back here
        // for the same pair.
        drawn = (iconId, photoUrl);
        icon.Node.Active = false;
        if (PlayerIconData.Instance.GetData(iconId) is not { } row)
            return;

        var isPhoto = iconId == GameConfig.PLAYERICON_PHOTO;
        ShowSprite(isPhoto ? PhotoPlaceholder : row.ResourceName);

        // Without an address or a picture to hold the photo, the placeholder stays.
        if (!isPhoto || photoUrl.Length == 0 || iconTexture == null)
            return;

        var isMine = playerId == ModelCenter.Player.PlayerId;
        LoadTextureFromCacheOrDownload.Instance.GetProfileTexture(isMine, photoUrl, (_, photo) =>
        {
            // The widget may stand for another player by now.
            if (IsAlive && photo != null && drawn == (iconId, photoUrl))
                SetIcon(photo);
        });
    }

    void ShowSprite(string name)
    {
        (icon.SpriteName, icon.Node.Active) = (name, true);
        iconTexture?.Node.Active = false;
    }
}
