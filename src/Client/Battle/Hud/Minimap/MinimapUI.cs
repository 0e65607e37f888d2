/// <summary>The map in the corner of a battle, with the heroes that the player may know of.</summary>
public sealed partial class MinimapUI : Component
{
    public const float ZOOMOUT = 0.8f;
    public const float ZOOMIN = 1.5f;

    public Sprite mapImage = null!;
    public Node background = null!;
    public MinimapIcon iconTemplate = null!;
    public Panel minimapRoot = null!;
    public Node mapIconsParent = null!;

    /// <summary>The layer that is scaled and scrolled.</summary>
    public Node miniMap = null!;
    public Button scaleButton = null!;
    public MinimapLimitZone minimapLimitZone = null!;
    public MinimapTouchPosition touchPosition = null!;
    public Node allHeroExposureTimeEffect = null!;
    public Node sightBless_MiniMapEffect = null!;

    MinimapIconInfo? targetIconInfo;
    bool isPlaying;
    bool isSpectatorMode;

    /// <summary>How much of the map shows.</summary>
    public enum eMinimapScaleType
    {
        /// <summary>The surroundings, which scroll under the hero's icon.</summary>
        Small,

        /// <summary>The whole map.</summary>
        Large,
    }

    /// <summary>The battle's minimap, or null in a mode that shows none.</summary>
    public static MinimapUI? Shown => GameSceneUIController.Instance?.battleWindow.minimapUI is { Node.Shown: true } map ? map : null;

    public eMinimapScaleType scaleType { get; private set; }

    public float zoomScale => scaleType == eMinimapScaleType.Small ? ZOOMIN : ZOOMOUT;

    static HeroManager Heroes => HeroManager.Instance;

    static HeroCameraController? Rig => HeroCameraController.Current;

    public void Initialize()
    {
        if (isPlaying)
        {
            UpdateIcons();
            return;
        }

        isPlaying = true;
        var map = MapManager.Instance.CurrentMapData!;
        mapImage.SpriteName = map.MinimapResourceName;
        finalStageDirection.Active = map.HasFinalStage;
        foreach (var hero in Heroes.AllHeros)
        {
            var icon = iconTemplate.Node.CopyAtOrigin<MinimapIcon>(mapIconsParent);
            icon.Node.Name = hero.IsMe ? "MinimapIcon_Me" : $"MinimapIcon_{hero.Index}";
            heroIcons.Add(new MinimapIconInfo(hero, icon));
        }

        PlaceSupplies();
        SetTarget(Rig?.Target);
    }

    public void ShowUI() => background.Active = minimapRoot.Node.Active = true;

    public void HideUI() => background.Active = minimapRoot.Node.Active = false;

    public void SetTarget(BattleHero? hero)
    {
        if (hero is null)
            return;

        targetIconInfo?.Icon.Node.Active = false;
        targetIconInfo = EntryOf(hero.Index);
        Follow();
    }

    public void SetSpectatorMode()
    {
        isSpectatorMode = true;
        scaleButton.Node.Active = finalStageDirection.Active = false;
        touchPosition.Node.Active = true;
        Apply(eMinimapScaleType.Large);
    }

    public void OnScaleButtonClick()
    {
        Apply(scaleType == eMinimapScaleType.Large ? eMinimapScaleType.Small : eMinimapScaleType.Large);
        Option.Instance.MiniMapSize = (int)scaleType;
    }

    /// <summary>
    /// Asks to watch the living hero whose icon is nearest to that point of the screen. The fallen of a team may watch mates alone.
    /// </summary>
    public void OnClickMapPosition(Vector3 point)
    {
        var isTeamOnly = MatchInfo.IsTeamMatch && Heroes.MyHero != null;
        var nearest = Enumerable.Reverse(heroIcons)
            .Where(entry => entry.Target is { IsAlive: true, IsDead: false } && (!isTeamOnly || Heroes.IsMyTeam(entry.Target)))
            .MinBy(entry => Vector3.DistanceSquared(entry.Icon.Node.WorldPosition, point));
        if (nearest is null || Rig?.IsCameraOwner(nearest.Target) == true)
            return;

        Node.Up<BattleWindow>()!.spectatorMode.SendTarget(nearest.Target.Index);
    }

    public void ShowSightLenEffect() => sightBless_MiniMapEffect.Restart();

    protected override void OnCreate()
    {
        var isFixed = ModelCenter.Battle.IsObserverUser || MatchInfo.IsTeamMatch;
        scaleButton.Node.Active = !isFixed;
        Apply(isFixed ? eMinimapScaleType.Large : (eMinimapScaleType)Option.Instance.MiniMapSize);
    }

    protected override void LateFrame()
    {
        if (!isPlaying)
            return;

        Follow();
        if (!isSpectatorMode)
            UpdateIcons();
        if (finalStageDirection.Active)
            PointAtFinalStage();

        PlaceSafeZone();
    }

    void Apply(eMinimapScaleType type)
    {
        scaleType = type;
        scaleButton.SpriteName = type == eMinimapScaleType.Small ? "Map_Btn_Minus" : "Map_Btn_Plus";
        miniMap.Position = Vector3.Zero;
        miniMap.Scale = new Vector3(zoomScale);
        minimapLimitZone.ZoomScale = zoomScale;
    }

    /// <summary>Where the map shows a point of the world, as it is zoomed and scrolled now.</summary>
    Vector3 OnMap(Vector3 world) => MinimapScale.Of(world, zoomScale) + miniMap.Position;

    void Follow()
    {
        if (targetIconInfo is not { Target.IsAlive: true } followed)
            return;

        // A dead hero is parked far outside the map.
        if (!followed.Target.IsDead)
            followed.KnownPosition = followed.Target.Node.WorldPosition;
        if (scaleType == eMinimapScaleType.Small)
            miniMap.Position = -MinimapScale.Of(followed.KnownPosition, zoomScale);

        followed.Icon.Node.Position = OnMap(followed.KnownPosition);
        followed.Icon.Node.Active = true;
    }
}
