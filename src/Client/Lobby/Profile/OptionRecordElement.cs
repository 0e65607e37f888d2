/*
 * Draws one stored battle as a row. Set keeps the record and fills every part from it, with
 * ShowPlace for the medal or text of the place and ShowAchievements for the icons. The arrow
 * buttons go through Turn, which rotates the achievement list inside the record and redraws the
 * icons alone, so Set must have run before them. Negative numbers in a record stand for unknown
 * values.
 */
using static GameTextTag;

/// <summary>One battle of the record: weapon, mode, place, takedowns, gold and achievements. What is unknown shows a dash.</summary>
public sealed class OptionRecordElement : Component
{
    const string Unknown = "-";

    static readonly Color _royalRumbleModeTextColor = Color.FromBytes(255, 149, 0);
    static readonly Color _otherModeTextColor = Color.FromBytes(193, 204, 235);

    public Color _normalBackgroundColor = Color.White;
    public Color _teamBackgroundColor = UiColors.Gem;
    public Sprite background = null!;
    public Sprite weaponIcon = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;
    public Sprite rankIcon = null!;
    public Label rank = null!;
    public Label date = null!;
    public Label mode = null!;
    public Label kill = null!;
    public Label gold = null!;
    public Sprite[] achievementIconButtons = [];
    public Node leftButton = null!;
    public Node rightButton = null!;

    RecordData.RecordInfo _recordInfo = null!;

    /// <summary>
    /// A record without a list gives a new empty one at each read, and a change to that would be
    /// lost. Turn does not meet this case through the arrows, because they are hidden when there
    /// are no achievements.
    /// </summary>
    List<int> Achievements => _recordInfo.battleAchievementIdList ?? [];

    public void Set(RecordData.RecordInfo record)
    {
        _recordInfo = record;
        // Only TeamMode gets the team colour; the other variations, Arena included, share the
        // normal one.
        background.Color = record.battleVariation == eBattleVariation.TeamMode ? _teamBackgroundColor : _normalBackgroundColor;

        // An id of 0 or less means no weapon and skips the lookup. A positive id without a data
        // row hides the icon just the same.
        var weapon = record.gearId > 0 ? EquipmentData.Instance.GetData(record.gearId) : null;
        weaponIcon.Node.Active = weapon != null;
        if (weapon != null)
            weaponIcon.ShowWeaponKind(weapon);

        ItemLooks.ShowAwakening(record.awakening, awakening1, awakening2);
        date.Text = record.date.ToStringEx("yy-MM-dd HH:mm");

        // Both conditions must hold: an Arena battle keeps the other colour even if its match mode
        // is RankingTwo.
        var isRanked = record is
        {
            matchMode: eMatchMode.RankingTwo,
            battleVariation: eBattleVariation.BeginnerMode or eBattleVariation.NormalMode,
        };
        (mode.Text, mode.Color) = (ModeOf(record), isRanked ? _royalRumbleModeTextColor : _otherModeTextColor);
        ShowPlace(record);
        // Zero is a real result and is printed; only a negative number turns into the dash. Gold
        // follows the same rule.
        kill.Text = record.kill < 0 ? Unknown : $"{record.kill}";
        gold.Text = record.getCash < 0 ? Unknown : $"{record.getCash}";
        ShowAchievements();
    }

    /// <summary>Turns the record's own list, so that it stays as it was left.</summary>
    public void OnClickLeftButton() => Turn(from: 0, to: Achievements.Count - 1);

    /// <summary>
    /// The last achievement moves to the front: [5, 7, 9] becomes [9, 5, 7], where the left button
    /// makes it [7, 9, 5].
    /// </summary>
    public void OnClickRightButton() => Turn(from: Achievements.Count - 1, to: 0);

    /// <summary>
    /// The variation decides first, and the match mode matters only for BeginnerMode and
    /// NormalMode. There an unlisted match mode falls back to the normal text, while an unlisted
    /// variation gives the dash.
    /// </summary>
    static string ModeOf(RecordData.RecordInfo record) => (record.battleVariation, record.matchMode) switch
    {
        (eBattleVariation.BeginnerMode or eBattleVariation.NormalMode, var match) => match switch
        {
            eMatchMode.Challenge => GameTextManager.GetText(gamemode_wbz),
            eMatchMode.RankingTwo => GameTextManager.GetText(gamemode_rank),
            eMatchMode.WeekendBrimZel => "",
            _ => GameTextManager.GetText(gamemode_normal),
        },
        (eBattleVariation.WeekendBattleRoyal, _) => GameTextManager.GetText(gamemode_wbz),
        (eBattleVariation.TogetherSinglePlay or eBattleVariation.TogetherTeamPlay, _) => GameTextManager.GetText(gamemode_together),
        (eBattleVariation.Arena, _) => GameTextManager.GetText(arena_title),
        (eBattleVariation.TeamMode, _) => GameTextManager.GetText(gamemode_teamMode),
        _ => Unknown,
    };

    void ShowPlace(RecordData.RecordInfo record)
    {
        var isDuel = record.battleVariation is eBattleVariation.Arena or eBattleVariation.TeamMode;
        // Duels show words instead of a medal. Elsewhere a place of 0 asks for the medal of place
        // 1, and the number is shown only when there is no medal.
        var medal = isDuel ? null : RankingRow.MedalOf(record.rank == 0 ? 1 : record.rank);
        (rankIcon.Node.Active, rank.Node.Active) = (medal != null, medal == null);
        // Without a medal the sprite keeps its name, as its node is hidden anyway.
        rankIcon.SpriteName = medal ?? rankIcon.SpriteName;
        // In a duel only place 1 is a victory; every other value, 0 and negatives included, reads
        // as defeat.
        rank.Text = (isDuel, record.rank) switch
        {
            (true, 1) => GameTextManager.GetText(battlerecord_victory),
            (true, _) => GameTextManager.GetText(battlerecord_defeat),
            (_, < 0) => Unknown,
            (_, var place) => $"{place}",
        };
    }

    void ShowAchievements()
    {
        for (var i = 0; i < achievementIconButtons.Length; i++)
        {
            // An icon past the end of the list and an id without data both come out as null, which
            // hides the icon. The latter leaves a gap, as later achievements do not move up.
            var achievement = i < Achievements.Count ? BattleAchievementData.Instance.GetData(Achievements[i]) : null;
            achievementIconButtons[i].Node.Active = achievement != null;
            if (achievement == null)
                continue;

            achievementIconButtons[i].SpriteName = achievement.ResourceName;
            achievementIconButtons[i].Node.Ensure<BrimZelTooltip>().text = GameTextManager.GetText(achievement.NameKey);
        }

        // The arrows show only when something is out of sight: with three icons, three
        // achievements need none and four do.
        leftButton.Active = rightButton.Active = Achievements.Count > achievementIconButtons.Length;
    }

    /// <summary>
    /// The callers work out the last index before the removal. In the shortened list that index is
    /// its end, where Insert appends.
    /// </summary>
    void Turn(int from, int to)
    {
        var moved = Achievements[from];
        Achievements.RemoveAt(from);
        Achievements.Insert(to, moved);
        ShowAchievements();
    }
}
