using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>How often the player has fought and won with each weapon, and earned each of the battles' achievements.</summary>
public sealed class OptionAchievement : View
{
    public Scroll gearScrollView = null!;
    public Wrap gearGrid = null!;
    public Scroll achievementScrollView = null!;
    public Grid achievementGrid = null!;

    /// <summary>Asks anew each time it is shown, so that a failure mends itself and the last battle counts.</summary>
    public override void StartProcess()
    {
        gearGrid.Node.Active = achievementGrid.Node.Active = false;
        this.Send(new AchieveListReq(), Show);
    }

    static int CountOf(AchieveListRes answer, int achievement) =>
        answer.AchieveInfos?.Find(info => info.AchieveId == achievement)?.Cnt ?? 0;

    void Show(AchieveListRes answer)
    {
        gearGrid.Node.Active = achievementGrid.Node.Active = true;
        var weapons = ModelCenter.Inventory.GearList
            .Select(gear => (Gear: gear, Info: answer.GearAchieveInfos?.Find(info => info.GearId == gear.Id) ?? new GearAchieveInfo()))
            .OrderByDescending(entry => (entry.Info.DoCnt, entry.Info.WinCnt, entry.Gear.EquipmentData?.Rarity))
            .ToList();
        gearGrid.Bind(weapons, (OptionGearRecordElement card, (EquipmentModel Gear, GearAchieveInfo Info) entry) =>
            card.SetData(entry.Gear, entry.Info));

        var achievements = BattleAchievementData.Instance.GetValidData()
            .Select(row => (Row: row, Count: CountOf(answer, row.Id)))
            .OrderBy(entry => (-entry.Count, entry.Row.Grade, entry.Row.Id));
        Lists.Bind(achievementGrid, achievements, (OptionAchievementElement cell, (BattleAchievement Row, int Count) entry) =>
            cell.SetData(entry.Row, entry.Count));

        gearScrollView.ResetPosition();
        achievementScrollView.ResetPosition();
    }
}
