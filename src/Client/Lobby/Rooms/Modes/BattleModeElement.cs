using Brimzel.Design;

/// <summary>A card of the mode page: one way into battle.</summary>
public class BattleModeElement : View
{
    public eBattleSelect battleSelect;

    /// <summary>The room through which the mode is played, if any. While the lobby lacks it, the card stays locked.</summary>
    public LobbyTarget room;

    public Sprite thumbnail = null!;
    public Sprite thumbnailShadow = null!;
    public Label playCount = null!;
    public Label title = null!;
    public Node lockGroup = null!;
    public Label lockReason = null!;
    public Node unLockGroup = null!;
    public Button playButton = null!;
    public Node focus = null!;

    public bool IsAvailable { get; private set; } = true;

    public Signal OnClickEvent { get; } = new();

    /// <summary>Raised by the cards that have a button for their maps.</summary>
    public Signal OnClickMapInfoBtn { get; } = new();

    /// <summary>Ranked battles and the arena open with the same league.</summary>
    public static bool HasClashLeague => (int)ModelCenter.League.League >= Factors.BattleclashAvailableLeague;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    protected static FactorREF Factors => FactorREFData.Instance.data;

    protected bool IsOffered => room == LobbyTarget.None || Lobby.Links.Has(room);

    /// <summary>What a tap on the locked card is answered with.</summary>
    public virtual string Refusal =>
        GameTextManager.GetText(IsOffered ? GameTextTag.error_access_unavailable : GameTextTag.gamemode_closed);

    /// <summary>What stands on the locked card.</summary>
    protected virtual string LockReason => Refusal;

    public void SetAvailable(bool isAvailable)
    {
        IsAvailable = isAvailable && IsOffered;
        (lockGroup.Active, unLockGroup.Active) = (!IsAvailable, IsAvailable);
        lockReason.Text = IsAvailable ? "" : LockReason;
    }

    public void SetCentred(bool isCentred) =>
        (focus.Active, playButton.SpriteName) = (isCentred, isCentred ? "Btn_Enable_02" : "Btn_Square");

    public void UpdatePlayingCountUI(int count)
    {
        playCount.Node.Active = count != 0;
        playCount.Text = $"{GameTextManager.GetText(GameTextTag.gamemode_playingCount)} : {count}";
    }

    public void OnClick() => OnClickEvent.Raise();

    public void OnClickMapInfoButton()
    {
        TakeCentre();
        OnClickMapInfoBtn.Raise();
    }

    /// <summary>What a button on the card does first. False when the card had yet to come to the centre.</summary>
    public bool TakeCentre()
    {
        if (BattleRoomWindow.current == battleSelect)
            return true;

        Node.Up<SnapList>()?.CenterOn(Node);
        return false;
    }

    protected override void OnCreate() => SetAvailable(true);

    /// <summary>Lays a sign over the card's art.</summary>
    protected void ShowThumbnail(string sprite) => thumbnail.SpriteName = thumbnailShadow.SpriteName = sprite;
}
