using Tolvan;

/// <summary>The place of somebody who will only watch.</summary>
public sealed class TogetherObserverMatchInfo : RoomSeat
{
    const string OBSERVER_EMPTY_SPRITENAME = "SpectatorMode_Icon_Observer_01";
    const string OBSERVER_SPRITENAME = "SpectatorMode_Icon_Observer_02";

    /// <summary>The place's number among those of the observers, which the layout gives.</summary>
    public int position;

    public Sprite thumbnail = null!;

    public override sbyte Index => (sbyte)(TogetherPlayRoomWindow.OBSERVER_START_INDEX + position);

    public void SetEmpty()
    {
        SetPlayer(null);
        thumbnail.SpriteName = OBSERVER_EMPTY_SPRITENAME;
    }

    public void Set(PlayerMatchInfo player)
    {
        SetPlayer(player);
        thumbnail.SpriteName = OBSERVER_SPRITENAME;
    }
}
