using Tolvan;

/// <summary>The place of a player who will fight, with the weapon that they bring.</summary>
public sealed class TogetherPlayerMatchInfo : RoomSeat
{
    static readonly Color Banned = Color.FromBytes(255, 0, 0);

    /// <summary>The place's number, which the layout gives.</summary>
    public int position;

    public Node userGroup = null!;
    public Node emptyGroup = null!;
    public Node aiGroup = null!;
    public MiniEquipmentCard weaponCard = null!;
    public Node banIcon = null!;
    public UserIconInfo userIconInfo = null!;
    public Sprite background = null!;
    public Node changeEquipButton = null!;

    public override sbyte Index => (sbyte)position;

    public bool IsBan { get; private set; }

    /// <param name="isAI">A bot will take the place if nobody does.</param>
    public void SetEmpty(bool isAI)
    {
        SetPlayer(null);
        (userGroup.Active, emptyGroup.Active, aiGroup.Active) = (false, !isAI, isAI);
        SetBan(false);
    }

    public void Set(PlayerMatchInfo player, bool isOtherTeam)
    {
        SetPlayer(player);
        (userGroup.Active, emptyGroup.Active, aiGroup.Active) = (true, false, false);
        weaponCard.Set(player.GearId);
        userIconInfo.Set(player.PlayerIconInfo ?? new());
        changeEquipButton.Active = IsMine;
        SetBan(false);
        if (isOtherTeam)
            background.SpriteName = "Bar_Enemy";
    }

    /// <summary>The player holds a weapon that the room forbids.</summary>
    public void SetBan(bool isBanned)
    {
        IsBan = banIcon.Active = isBanned;
        nicknameLabel.Color = isBanned ? Banned : Color.White;
        background.SpriteName = isBanned ? "Bar_Enemy" : "Bar_Friend";
    }

    public void OnClickChangeEquipButton()
    {
        if (IsMine)
            Room.OpenEquipChangeWindow();
    }
}
