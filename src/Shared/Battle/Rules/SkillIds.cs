namespace Shared;

/// <summary>The special skills whose effect is the server's affair, by the ids of their rows.</summary>
public static class SkillIds
{
    /// <summary>Added to a skill's id for its awakened form.</summary>
    public const int Awakened = 10000;

    public const int Basic = 10010;
    public const int SwordNormal = 10011;
    public const int SwordRare = 10012;
    public const int SwordEpic = 10013;
    public const int SwordLegend = 10014;
    public const int HammerNormal = 10021;
    public const int HammerEpic = 10023;
    public const int DualSwordNormal = 10031;
    public const int DualSwordRare = 10032;
    public const int GiantSwordNormal = 10041;
    public const int GiantHammerNormal = 10051;
    public const int GiantHammerRare = 10052;
    public const int GiantHammerLegend = 10054;
    public const int HalberdRare = 10062;
    public const int HalberdLegend = 10064;
    public const int QuarterStaffNormal = 10071;
    public const int QuarterStaffEpic = 10073;
    public const int QuarterStaffLegend = 10074;
    public const int LongSwordRare = 10082;
    public const int LongSwordEpic = 10083;

    // The one skill whose two forms are not the usual distance apart.
    public const int LongSwordLegend = 10087;
    public const int LongSwordLegendAwakened = 20084;
}
