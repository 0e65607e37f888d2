using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>
/// All drones of the game: the chosen one as a model at the left, and the one that the player looks at below the list.
/// </summary>
public sealed class DroneWindowController : View
{
    /// <summary>The view of the one drone that is wider than the others.</summary>
    const float ZephyrFov = 25;

    /// <summary>Of the list around the drone that the player looks at, so that its neighbours show too.</summary>
    const float ScrollMargin = 24;

    static readonly Color _adEnableColor = Color.FromBytes(0, 174, 255);
    static readonly Color _adDisableColor = Color.FromBytes(80, 80, 80);

    public DroneInfomationPopup droneInfomationPopup = null!;
    public View3D droneCamera = null!;
    public Node equippedDronePosition = null!;
    public UITabController categoryButtonController = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public Node content = null!;
    public TwinButton mountButton = null!;
    public Label droneHaveCountLabel = null!;
    public Label selectDroneTypeLabel = null!;
    public Label selectDroneNameLabel = null!;
    public Label descriptionLabel = null!;
    public Node equippedTitle = null!;
    public Label equippedDroneTypeLabel = null!;
    public Label equippedDroneNameLabel = null!;
    public Node battery = null!;
    public Label batteryAmountLabel = null!;
    public Node informationLabel = null!;
    public DroneAbilityController selectAbilityController = null!;
    public DroneAbilityController equipAbilityController = null!;
    public Sprite videoIcon = null!;
    public Label videoCount = null!;
    public Label videoRewardCount = null!;

    float _cachingFOVValue;
    Drone? _selectDrone;

    protected override ISignal[] Signals => [Player.ChangeDrone, Player.ChangeAdInfos, PopupWindow.ClosedOverPage];

    static PlayerModel Player => ModelCenter.Player;

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    eDroneType Category => (eDroneType)categoryButtonController.CurrentTabIndex;

    /// <summary>
    /// The basic drone first, then the player's own; of these and of the others, those first that use the most battery. A gift
    /// shows only once it was given.
    /// </summary>
    static IEnumerable<Drone> Listed => DroneData.Instance.GetValidData()
        .Where(drone => drone.ShowConditionOwned != 1 || Player.HasDrone(drone.Id))
        .OrderByDescending(drone => drone.Id == GameConfig.DRONEID_BASIC)
        .ThenByDescending(drone => Player.HasDrone(drone.Id))
        .ThenByDescending(drone => drone.BatteryConsumtion);

    public override void StartProcess()
    {
        categoryButtonController.OnChange += SortDroneElement;
        categoryButtonController.SetTab((int)eDroneType.None);
    }

    /// <summary>Looks at a drone of the list.</summary>
    public void SelectDroneElement(DroneElement element)
    {
        _selectDrone = element.Drone;
        ShowSelection();
        Utils.TargetSpringScroll(element.Node, ScrollMargin, withHidden: false);
    }

    /// <summary>A drone that lacks battery is chosen all the same, but the player is told.</summary>
    public void OnClickMountButton()
    {
        if (_selectDrone is not { } drone)
            return;

        if (Player.HasDrone(drone.Id))
            RequestChangeDrone(drone.Id);
        else
            Popups.Inform(drone_select_none);

        if (!new Price(eGoodsType.DroneBattery, drone.BatteryConsumtion).IsAffordable)
            Popups.Confirm(battery_lack_1, () => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods));
    }

    /// <summary>Sends the drone home. Its button is hidden so far, as is that of the shop.</summary>
    public void OnClickUnMountButton() => RequestChangeDrone(0);

    public void OnClickBuyButton() => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.None);

    public void OnClickDetailButton() => droneInfomationPopup.Open(
        null, Node.Up<DroneWindow>(), args: (eDroneType)(_selectDrone?.DroneType ?? 0));

    public void OnClickADSButton() => this.WatchForBattery(UpdateUI);

    protected override void OnCreate() => _cachingFOVValue = droneCamera.Fov;

    protected override void Redraw()
    {
        ShowList();
        ShowVideos();
        ShowEquipped();
        ShowModel();
    }

    static void ShowName(Drone drone, Label type, Label name)
    {
        var (kind, color) = DroneKind.Of(drone);
        (type.Text, name.Text) = (GameTextManager.GetText(kind), GameTextManager.GetText(drone.NameKey));
        type.Color = name.Color = color;
    }

    void SortDroneElement(int tab, bool notify)
    {
        _selectDrone = null;
        ShowList();
        scrollView.ResetPosition();
        if (Elements().Find(element => element.Drone == _selectDrone) is { } shown)
            Utils.TargetSpringScroll(shown.Node, ScrollMargin, withHidden: false);
    }

    List<DroneElement> Elements() => grid.Node.All<DroneElement>(hidden: false);

    /// <summary>Lists one kind or all. Unless the player looks at one of them, that is the chosen drone, or else the first.</summary>
    void ShowList()
    {
        var drones = Listed.Where(drone => Category == eDroneType.None || drone.DroneType == (int)Category).ToList();
        Lists.Bind(grid, drones, (DroneElement element, Drone drone) => element.SetData(drone, Player.HasDrone(drone.Id)));
        if (_selectDrone is null || !drones.Contains(_selectDrone))
            _selectDrone = drones.Find(drone => drone.Id == Player.SelDroneId) ?? drones.FirstOrDefault();

        ShowSelection();
    }

    void ShowSelection()
    {
        Elements().ForEach(element => element.ShowSelected(element.Drone == _selectDrone));
        content.Active = _selectDrone is not null;
        if (_selectDrone is not { } drone)
            return;

        ShowName(drone, selectDroneTypeLabel, selectDroneNameLabel);
        descriptionLabel.Text = drone.Id == GameConfig.DRONEID_BASIC
            ? ""
            : $"{GameTextManager.GetText(drone_acquire_info)} {GameTextManager.GetText(drone.DescriptionKey)}";
        selectAbilityController.SetData(drone);
        mountButton.Usable = Player.HasDrone(drone.Id) && Player.SelDroneId != drone.Id;
    }

    void ShowVideos()
    {
        var (left, most) = (BatteryVideos.Left, BatteryVideos.Most);
        videoRewardCount.Text = $"x{FactorREFData.Instance.data.AdDroneRewardAmount}";
        videoCount.Text = $"{left}/{most}";
        videoIcon.Color = left > 0 ? _adEnableColor : _adDisableColor;
        videoCount.Color = left > 0 ? Color.White : _adDisableColor;
    }

    void ShowEquipped()
    {
        var chosen = DroneData.Instance.GetData(Player.SelDroneId);
        informationLabel.Active = chosen is null;
        equippedTitle.Active = battery.Active = equipAbilityController.Node.Active = chosen is not null;
        droneHaveCountLabel.Text = $"{GameTextManager.GetText(credit_have)} : {Listed.Count(drone => Player.HasDrone(drone.Id))}";
        if (chosen is null)
            return;

        ShowName(chosen, equippedDroneTypeLabel, equippedDroneNameLabel);
        batteryAmountLabel.Text = GameTextManager.GetText(battery_consumtion_1, chosen.BatteryConsumtion);
        equipAbilityController.SetData(chosen);
    }

    void ShowModel()
    {
        if (Player.SelDroneId < 0 || Lobby.lobbyDroneController.EquippedDrone(equippedDronePosition) is not { } drone)
            return;

        droneCamera.Fov = drone.Data?.Id == GameConfig.DRONEID_ZEPHYR ? ZephyrFov : _cachingFOVValue;
        drone.effect.Active = false;
    }

    void RequestChangeDrone(int id)
    {
        if (id != Player.SelDroneId)
            this.Send(new DroneSelectReq { DroneId = id }, _ => UpdateUI());
    }
}
