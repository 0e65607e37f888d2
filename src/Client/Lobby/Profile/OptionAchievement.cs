using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>How often the player has fought and won with each weapon, and earned each of the battles' achievements.</summary>
public sealed class OptionAchievement : View
{
    public Scroll gearScrollView = null!;
    public Wrap gearGrid = null!;
    public Node gearInformation = null!;
    public Scroll achievementScrollView = null!;
    public Grid achievementGrid = null!;
    public Node achievementInformation = null!;

    /// <summary>Only a battle changes the counts, and the lobby is made anew after each.</summary>
    AchieveListRes? counts;

    /// <summary>Asks at the first visit, and after a failure at the next.</summary>
    public override void StartProcess()
    {
        if (counts != null)
            return;

        this.Send(new AchieveListReq(), answer =>
        {
            counts = answer;
            Redraw();
        });
    }

    protected override void Redraw()
    {
        var weapons = WeaponsWithCounts();
        gearGrid.Bind(weapons, (OptionGearRecordElement card, (EquipmentModel Gear, GearAchieveInfo Info) entry) =>
            card.SetData(entry.Gear, entry.Info));

        var achievements = AchievementsWithCounts();
        Lists.Bind(achievementGrid, achievements, (OptionAchievementElement cell, (BattleAchievement Row, int Count) entry) =>
            cell.SetData(entry.Row, entry.Count));

        gearInformation.Active = counts != null && weapons.Count == 0;
        achievementInformation.Active = counts != null && achievements.Count == 0;
        gearScrollView.ResetPosition();
        achievementScrollView.ResetPosition();
    }

    /// <summary>Every owned weapon, the most used first.</summary>
    List<(EquipmentModel Gear, GearAchieveInfo Info)> WeaponsWithCounts() => counts?.GearAchieveInfos is not { } infos ? [] :
    [
        .. ModelCenter.Inventory.GearList
            .Select(gear => (Gear: gear, Info: infos.Find(info => info.GearId == gear.Id) ?? new GearAchieveInfo()))
            .OrderByDescending(entry => (entry.Info.DoCnt, entry.Info.WinCnt, entry.Gear.EquipmentData?.Rarity)),
    ];

    List<(BattleAchievement Row, int Count)> AchievementsWithCounts() => counts?.AchieveInfos is not { } infos ? [] :
    [
        .. BattleAchievementData.Instance.GetValidData()
            .Select(row => (Row: row, Count: infos.Find(info => info.AchieveId == row.Id)?.Cnt ?? 0))
            .OrderBy(entry => (-entry.Count, entry.Row.Grade, entry.Row.Id)),
    ];
}
