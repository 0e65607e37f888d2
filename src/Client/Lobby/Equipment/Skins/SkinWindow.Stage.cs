/// <summary>The page on which the player dresses the hero in skins.</summary>
public sealed partial class SkinWindow : DressingRoomPage
{
    public override IEnumerator<Wait> EnterStage(bool isStartWindow)
    {
        Lobby.PoseDrone(eDroneAnimationState.Equipment_In);
        return base.EnterStage(isStartWindow);
    }
}
