using Brimzel.Character;
using Tolvan;

namespace Client;

/// <summary>A place on a room's stage: the hero and the drone that stand there on loan, and the light on the ground.</summary>
public sealed class RoomStand : Component
{
    const string Rim = "Texture/MatCap/MatCap_SolidRim_02";
    const float RimStrength = 0.2f;

    public Node characterPosition = null!;
    public Node dronePosition = null!;
    public Node Fx_TeamLobby_Position = null!;
    public Node Fx_TeamLobby_Position_Spot = null!;
    public Node Fx_TeamLobby_Position_Ready = null!;
    public Node Fx_Appear_Equip_Ch = null!;

    Drone? drone;

    /// <summary>The lists of what the hero was last dressed in: a changed look brings new ones.</summary>
    (int Hero, object? Equipment, object? Skins) worn;

    public LobbyHero? player { get; private set; }

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <summary>Stands a member here. A newcomer takes shape out of thin air.</summary>
    public void Show(RoomMember member, bool isNew)
    {
        Dress(member);
        if (isNew)
            Appear();

        ShowDrone(member.SelDroneId);
        if (!Fx_TeamLobby_Position.Active)
            (Fx_Appear_Equip_Ch.Active, Fx_TeamLobby_Position.Active) = (isNew, true);

        Fx_TeamLobby_Position_Spot.Active = false;
        if (Fx_TeamLobby_Position_Ready.Active == member.IsReady)
            return;

        player?.SetAnimState(member.IsReady ? LobbyHero.eAnimState.Team_Ready : LobbyHero.eAnimState.Equipment_Out);
        Fx_TeamLobby_Position_Ready.Active = member.IsReady;
    }

    /// <summary>Returns what was lent. A free place is lit while somebody may still come.</summary>
    public void Clear(bool isLit)
    {
        if (player != null)
            Lobby.lobbyHeroController.ReturnLobbyHero(player);
        if (drone != null)
            Lobby.lobbyDroneController.ReturnDrone(drone);

        (player, drone, worn) = (null, null, default);
        Fx_TeamLobby_Position.Active = Fx_TeamLobby_Position_Ready.Active = Fx_Appear_Equip_Ch.Active = false;
        Fx_TeamLobby_Position_Spot.Active = isLit;
    }

    /// <summary>Shows a piece of armour on the hero, whose own stays as it is.</summary>
    public void ChangeRender(int equipmentId)
    {
        if (player == null || InventoryModel.CatalogueCopy(equipmentId) is not { } armour)
            return;

        player.ChangeRenderParts_JustRender(armour, color: 0);
        LightRim();
    }

    public void RestoreRender()
    {
        player?.ChangeRenderArmor();
        LightRim();
    }

    /// <summary>Members are told of anew with every change in the room, but seldom look different.</summary>
    void Dress(RoomMember member)
    {
        (int, object?, object?) look = (member.SelectHeroId, member.EquipInfos, member.SkinInfos);
        if (player != null && worn == look)
            return;

        worn = look;
        if (player != null)
            player.UpdatePlayerInfo(new PlayerInfoModel(member));
        else if (Lobby.lobbyHeroController.PopLobbyHero(new PlayerInfoModel(member)) is { } lent)
            LobbyHeroController.Place(player = lent, characterPosition);

        LightRim();
    }

    void Appear()
    {
        if (player == null)
            return;

        player.HeroRenderController.ReadyReverseDeadEffect();
        player.Node.Active = true;
        player.HeroRenderController.ReverseDeadEffect(null);
        player.SetTeamIn();
        player.SetAnimStateWeaponCategory();
    }

    void LightRim() => player?.HeroRenderController.ChangeMatTextureRim(Assets.Load<Texture>(Rim), RimStrength);

    void ShowDrone(int droneId)
    {
        if (drone?.Data?.Id == droneId)
            return;

        if (drone != null)
            Lobby.lobbyDroneController.ReturnDrone(drone);

        drone = Lobby.lobbyDroneController.PopLobbyDrone(droneId);
        if (drone == null)
            return;

        drone.Node.Attach(dronePosition);
        (drone.Node.Position, drone.Node.Rotation, drone.Node.Scale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        Utils.ChangeLayers(drone.Node, eLayer.UI3D);
        drone.Node.Active = true;
    }
}
