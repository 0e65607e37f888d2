/*
 * Shows a friend room of single fighters and observers and lets its leader change the settings. A
 * battle mode id coming in through Take or ChangeFriendRoomBattleMode is turned by SelectMode into
 * a map index and a bot flag, from which Redraw takes name, flag and bot level. Bans and the even
 * gear level are not kept here but read from Match at each use. The leader's changes are made in
 * gameSettingWindow, and Apply sends them to the server once that window reports them as accepted.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextTag;
using static Shared.GameConstants;

/// <summary>The friend room in which everybody fights for himself, or watches. Its leader chooses map, bots, levels and bans.</summary>
public sealed class TogetherPlayRoomWindow : FriendRoomPopup
{
    /// <summary>Positions below it are those of players.</summary>
    public const sbyte OBSERVER_START_INDEX = 12;

    /// <summary>
    /// This order becomes that of mapInfos, and so the one in which the settings window steps
    /// through the maps.
    /// </summary>
    static readonly (int Plain, int WithBots)[] Modes =
    [
        (BattleModeId_TogetherSinglePlay_OverField, BattleModeId_TogetherSinglePlay_OverField_AI),
        (BattleModeId_TogetherSinglePlay_AncientTemple, BattleModeId_TogetherSinglePlay_AncientTemple_AI),
        (BattleModeId_TogetherSinglePlay_Nanjeon, BattleModeId_TogetherSinglePlay_Nanjeon_AI),
        (BattleModeId_TogetherSinglePlay_Warp, BattleModeId_TogetherSinglePlay_Warp_AI),
        (BattleModeId_TogetherSinglePlay_Orc, BattleModeId_TogetherSinglePlay_Orc_AI),
        (BattleModeId_TogetherSinglePlay_Original, BattleModeId_TogetherSinglePlay_Original_AI),
        (BattleModeId_TogetherSinglePlay_Street, BattleModeId_TogetherSinglePlay_Street_AI),
    ];

    public TogetherObserverMatchInfo[] observerInfos = null!;
    public Node settingButton = null!;
    public Label mapName = null!;
    public Picture mapImage = null!;
    public Label aiLevelLabel = null!;
    public Toggle gearLvFixToggle = null!;
    public Scroll banScrollView = null!;
    public Grid banGrid = null!;
    public Node noBans = null!;
    public TogetherPlayRoomGameSettingWindow gameSettingWindow = null!;

    /// <summary>
    /// Together with _isUseAI it stands for the current battle mode. SelectMode sets both, so that
    /// they keep matching.
    /// </summary>
    int _selectMapInfoIndex;
    bool _isUseAI;

    public enum AILevel : byte
    {
        level1 = 1,
        level2,
        level3,
    }

    public AILevel aiLevel { get; private set; } = AILevel.level1;

    /// <summary>
    /// Built at the first reading and then kept, names included, so the design tables and texts
    /// must be loaded by then.
    /// </summary>
    public List<MapInfo> mapInfos => field ??= [.. Modes.Select(mode => CreateMapInfo(mode.Plain, mode.WithBots))];

    protected override GameTextTag StartHint => corVenna_start;

    /// <summary>
    /// Needs at least one fighter and nobody among them with a banned weapon. Observers count for
    /// neither.
    /// </summary>
    protected override bool IsReadyToStart => HasPlayer && !Members.Exists(IsBanned);

    static bool HasPlayer => Members.Exists(IsPlayer);

    MapInfo SelectedMap => mapInfos[_selectMapInfoIndex];

    public void ChangeFriendRoomBattleMode(int battleModeId)
    {
        SelectMode(battleModeId);
        UpdateUI();
    }

    public void ChangeFriendRoomBattleAiSelect(byte aiSelect)
    {
        aiLevel = (AILevel)aiSelect;
        UpdateUI();
    }

    public override void OnClickGameStartButton_Disable()
    {
        // The toast is just for a room without fighters; a start held up by a banned weapon shows
        // none.
        if (!HasPlayer)
            Popups.Toast(corvenna_error_player);
    }

    public void OnClickGameSettingButton()
    {
        if (IsHost)
            OpenGameSettingWindow();
    }

    public void OpenGameSettingWindow()
    {
        // The window reads its map from what OpenReady loads, so this has to come before Open.
        gameSettingWindow.OpenReady(
            mapInfos, _isUseAI ? SelectedMap.UseAIBattleModeId : SelectedMap.BattleModeId, (byte)aiLevel, Match.IsGearLvFix, Match.BanEquips);
        gameSettingWindow.Open(this, isApplied =>
        {
            if (isApplied)
                Apply(gameSettingWindow);
        });
    }

    protected override void Take(int number, string? serverNameKey, int battleModeId, byte botLevel)
    {
        // Level and mode are set before the base takes over, so that whatever it draws finds the
        // new values.
        aiLevel = (AILevel)botLevel;
        SelectMode(battleModeId);
        base.Take(number, serverNameKey, battleModeId, botLevel);
    }

    protected override void Redraw()
    {
        base.Redraw();
        settingButton.Active = IsHost;
        mapName.Text = _isUseAI ? SelectedMap.UseAIMapName : SelectedMap.MapName;
        mapImage.Texture = SelectedMap.Flag;
        gearLvFixToggle.Set(Match.IsGearLvFix, notify: false);
        UpdateAIUI();
        UpdateBanEquipsUI();
    }

    protected override void ClearSeats()
    {
        Array.ForEach(userInfos, seat => seat.SetEmpty(_isUseAI));
        Array.ForEach(observerInfos, seat => seat.SetEmpty());
    }

    protected override void Seat(PlayerMatchInfo member)
    {
        // The position tells the two kinds apart: 11 is still a fighter's, while 13 belongs to the
        // observer seat whose own position is 1 (12 + 1). A member whose position has no seat is
        // not shown.
        if (!IsPlayer(member))
        {
            Array.Find(observerInfos, seat => seat.Index == member.SlotPos)?.Set(member);
        }
        else if (Array.Find(userInfos, seat => seat.Index == member.SlotPos) is { } seat)
        {
            seat.Set(member, isOtherTeam: false);
            // It must follow Set, which ends by clearing the ban mark.
            seat.SetBan(IsBanned(member));
        }
    }

    static bool IsPlayer(PlayerMatchInfo member) => member.SlotPos < OBSERVER_START_INDEX;

    static bool IsBanned(PlayerMatchInfo member) => IsPlayer(member) && Match.BanEquips.Contains(member.GearId);

    /// <summary>The flag of the map with bots wins. What the tables lack stays empty.</summary>
    static MapInfo CreateMapInfo(int plainMode, int modeWithBots)
    {
        // A mode missing from the table yields a null map, and from that an empty name and, if
        // both are missing, no flag.
        var (plain, withBots) = (MapOf(plainMode), MapOf(modeWithBots));
        return new MapInfo
        {
            BattleModeId = BattleModeData.Instance.GetData(plainMode)?.Id ?? 0,
            UseAIBattleModeId = BattleModeData.Instance.GetData(modeWithBots)?.Id ?? 0,
            MapName = NameOf(plain),
            UseAIMapName = NameOf(withBots),
            Flag = (withBots ?? plain) is { } map ? MapPictures.Flag(map) : null,
        };
    }

    static Map? MapOf(int battleModeId) => BattleModeData.Instance.GetData(battleModeId) is { } mode
        ? MapData.Instance.GetData(mode.MapIndex1)
        : null;

    static string NameOf(Map? map) => map is null ? "" : GameTextManager.GetText(map.MapNameKey);

    /// <summary>An unknown mode keeps the map that was chosen.</summary>
    void SelectMode(int battleModeId)
    {
        var index = mapInfos.FindIndex(map => map.IsFor(battleModeId));
        if (index >= 0)
            _selectMapInfoIndex = index;

        // Read after the index is updated, since it compares with the selected map. The bot mode
        // of the third pair gives index 2 and true, its plain mode index 2 and false. An unknown
        // mode keeps the index but turns the bot flag off.
        _isUseAI = battleModeId == SelectedMap.UseAIBattleModeId;
    }

    /// <summary>The server takes the level before the mode that lets the bots in.</summary>
    void Apply(TogetherPlayRoomGameSettingWindow panel)
    {
        // Mode and level change here at once, without waiting for the server. Gear level and bans
        // are only sent, and the room shows them as Match holds them.
        ChangeFriendRoomBattleMode(panel.BattleModeId);
        aiLevel = (AILevel)panel.AILevel;
        Match.SendFriendRoomAiSelect(panel.AILevel);
        Match.SendFriendRoomGearLvFixQ(panel.ForceGearLevel);
        Match.SendFriendRoomBattleMode(panel.BattleModeId);
        Match.SendFriendRoomBanEquip(panel.BanEquips);
    }

    /// <summary>The first level is the hardest. An unknown one leaves the text.</summary>
    void UpdateAIUI()
    {
        // The first arm ignores the level, so a room without bots reads as none even if aiLevel is
        // 1 to 3. With bots, a level outside that range gives null.
        GameTextTag? text = (_isUseAI, aiLevel) switch
        {
            (false, _) => common_none,
            (_, AILevel.level1) => common_difficulty_3,
            (_, AILevel.level2) => common_difficulty_2,
            (_, AILevel.level3) => common_difficulty_1,
            _ => null,
        };
        if (text is { } known)
            aiLevelLabel.Text = GameTextManager.GetText(known);
    }

    void UpdateBanEquipsUI()
    {
        // OfType drops the ids that the table does not know, so noBans also shows when no banned
        // id is known. The rest run from the highest rarity down, then by family.
        var weapons = Match.BanEquips.Select(id => EquipmentData.Instance.GetData(id)).OfType<Equipment>()
            .OrderByDescending(weapon => weapon.Rarity).ThenBy(weapon => weapon.EquipmentCategory).ToList();
        Lists.Bind(banGrid, weapons, (Sprite icon, Equipment weapon) =>
        {
            icon.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory);
            icon.ShowRarity((eEquipmentRarity)weapon.Rarity);
        });
        noBans.Active = weapons.Count == 0;
        banScrollView.ResetPosition();
    }

    /// <summary>A map of the friend room, with the modes in which it is played without and with bots.</summary>
    public sealed record MapInfo
    {
        public int BattleModeId { get; init; }
        public int UseAIBattleModeId { get; init; }
        public string MapName { get; init; } = "";
        public string UseAIMapName { get; init; } = "";
        public Texture? Flag { get; init; }

        /// <summary>
        /// Both ids lead to the same map; which of them it was decides about bots and has to be
        /// checked separately.
        /// </summary>
        public bool IsFor(int battleModeId) => battleModeId == BattleModeId || battleModeId == UseAIBattleModeId;
    }
}
