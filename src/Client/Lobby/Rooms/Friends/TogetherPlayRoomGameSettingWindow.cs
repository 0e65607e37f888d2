/*
 * Edits a copy of a friend room's settings and hands the result back through a callback. The room
 * calls OpenReady to load the values and then Open; the player steps through the maps, picks a bot
 * level and clicks weapons to ban. Applying fixes the mode and marks the settings as accepted. On
 * closing, the callback learns whether they were, and the room then reads the public properties.
 */
using MapInfo = TogetherPlayRoomWindow.MapInfo;

/// <summary>The leader's settings of a friend room: map, bots, even levels and forbidden weapons. It sends nothing itself.</summary>
public sealed class TogetherPlayRoomGameSettingWindow : WeaponChoicePopup
{
    const byte NoBots = (byte)AILevelSelect.None;

    public Label mapName = null!;
    public Picture mapImage = null!;
    public Toggle[] aiToggles = null!;
    public Toggle forceGearLevelToggle = null!;

    List<MapInfo> _mapInfos = [];
    int _selectMapInfoIndex;
    Action<bool>? _onClose;
    bool isApplied;

    public enum AILevelSelect : byte
    {
        None,
        level1,
        level2,
        level3,
    }

    public int BattleModeId { get; private set; }

    /// <summary>The map is named as it was played when the settings were opened.</summary>
    public bool IsUseAI { get; private set; }

    public byte AILevel { get; private set; } = (byte)AILevelSelect.level1;

    public bool ForceGearLevel { get; private set; }

    public List<int> BanEquips { get; } = [];

    protected override bool ShowsAll => true;

    protected override IReadOnlyCollection<int> Locked => BanEquips;

    /// <summary>One weapon always stays allowed.</summary>
    static int MostBans => EquipmentData.Instance.GetGearList().Count - 1;

    MapInfo SelectedMap => _mapInfos[_selectMapInfoIndex];

    public void OpenReady(
        List<MapInfo> mapInfos, int currentBattleModeId, byte aiLevel, bool forceGearLevel, IEnumerable<int> banEquips)
    {
        (_mapInfos, BattleModeId, ForceGearLevel) = (mapInfos, currentBattleModeId, forceGearLevel);
        var index = mapInfos.FindIndex(map => map.IsFor(currentBattleModeId));
        if (index >= 0)
            (_selectMapInfoIndex, IsUseAI) = (index, mapInfos[index].UseAIBattleModeId == currentBattleModeId);

        // A room without bots starts at level 0, whatever level is passed in, so that applying
        // untouched settings keeps the bots out.
        AILevel = IsUseAI ? aiLevel : NoBots;
        forceGearLevelToggle.Set(forceGearLevel, notify: false);
        BanEquips.Clear();
        BanEquips.AddRange(banEquips);
    }

    /// <param name="onClose">Takes whether the settings are to be applied.</param>
    public void Open(Window room, Action<bool> onClose)
    {
        (_onClose, isApplied) = (onClose, false);
        Open(null, room);
    }

    public void OnClickStep(int places)
    {
        // Adding the count keeps a step back from going negative: with 7 maps, index 0 and places
        // -1 give (0 - 1 + 7) % 7 = 6.
        _selectMapInfoIndex = (_selectMapInfoIndex + places + _mapInfos.Count) % _mapInfos.Count;
        Redraw();
    }

    public void OnChangeAILevel(Toggle choice)
    {
        if (choice.IsOn)
            AILevel = (byte)choice.Value;
    }

    public override void OnClickCard(MiniEquipmentCard card)
    {
        // Removal is tried first, so a ban can be lifted even at the limit. With 10 weapons the
        // limit is 9, and a click for a tenth ban changes nothing.
        if (BanEquips.Remove(card.WeaponId))
        {
            card.SetLock(false);
        }
        else if (BanEquips.Count < MostBans)
        {
            BanEquips.Add(card.WeaponId);
            card.SetLock(true);
        }

        BringIntoView(card);
    }

    public void OnClickApplyButton()
    {
        // The picked level alone decides about bots, and the mode id is then chosen by that, so
        // these two lines must keep their order.
        IsUseAI = AILevel != NoBots;
        BattleModeId = IsUseAI ? SelectedMap.UseAIBattleModeId : SelectedMap.BattleModeId;
        (ForceGearLevel, isApplied) = (forceGearLevelToggle.IsOn, true);
        Close();
    }

    protected override void Redraw()
    {
        base.Redraw();
        mapName.Text = IsUseAI ? SelectedMap.UseAIMapName : SelectedMap.MapName;
        mapImage.Texture = SelectedMap.Flag;
        Array.ForEach(aiToggles, toggle => toggle.Set(toggle.Value == AILevel, notify: false));
    }

    protected override void CloseProcess()
    {
        base.CloseProcess();
        (var onClose, _onClose) = (_onClose, null);
        // The field is emptied before the call, so one opening reports once, and the callback may
        // open the window again.
        onClose?.Invoke(isApplied);
    }
}
