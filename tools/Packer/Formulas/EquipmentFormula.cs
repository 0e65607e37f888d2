using Tolvan;

namespace Content;

/// <summary>An ability as a sheet gives it.</summary>
sealed class AbilityLine
{
    public eAbilityType Type { get; set; }
    public float Value1 { get; set; }
    public float Value2 { get; set; }

    /// <summary>One text serves an ability wherever it appears.</summary>
    public string Key => Type == eAbilityType.None ? "none" : $"ability_{Type}";
}

/// <summary>What weapons and armour share: how rarity, level and awakening make an item stronger.</summary>
abstract class EquipmentFormula : Formula
{
    public const int TopLevel = 25;

    protected const float Awakened = 1.1f;
    protected const float GreatlyAwakened = 1.2f;

    /// <summary>Every fifth level is worth two, so that there is always an upgrade worth saving for.</summary>
    const int MilestoneEvery = 5;

    const float CurveUnit = 0.0001f;

    /// <summary>Above the ids of all other curves.</summary>
    const int FirstStairs = 1_000_000;

    // By rarity, from Basic to Legend. A rarer item is ahead by a few levels, never by a whole league.
    static readonly float[] Strength = [0.92f, 1f, 1.06f, 1.12f, 1.2f];
    static readonly int[] XCoinsForAPoint = [1, 2, 5, 20, 60];

    // Points of rare items are hard to come by, so such an item is worth wearing from the start.
    static readonly int[] StartLevel = [1, 1, 3, 6, 10];

    public static int CourseOf(eEquipmentRarity rarity) => (int)rarity + 1;

    protected static float StrengthOf(eEquipmentRarity rarity) => Strength[(int)rarity];

    protected static Equipment CatalogueRow(int id, eEquipParts part, int category, eEquipmentRarity rarity)
    {
        var isDefault = Enum.IsDefined((eBasicEquipment)id);
        return new Equipment
        {
            Id = id,
            Order = id,
            NameKey = $"equipment_name_{id}",
            EquipmentCategory = category,
            EquipmentSequence = (int)rarity + 1,
            EquipParts = (int)part,
            Rarity = (int)rarity,
            TrainingCourse = CourseOf(rarity),
            TrainingStartLevel = StartLevel[(int)rarity],
            TrainingMaxLevel = TopLevel,
            XCoinRate = XCoinsForAPoint[(int)rarity],
            DefaultEquip = isDefault ? 1 : 0,
            DefaultExplanationKey = isDefault ? "equipment_default_desc" : "none",
            Available = 1,
        };
    }

    /// <summary>The id of the growth curve with this step, made on first use. Its id is its step in ten-thousandths.</summary>
    /// <remarks>
    /// Up to the top level, a figure that grows by points takes whole ones, since some screens write it without decimals. It is never
    /// more than half a point off.
    /// </remarks>
    protected int Curve(float step) => Curve(UnitsOf(step), step, milestone: 2 * step, beyond: 2 * step);

    /// <summary>
    /// A curve that rises by so much with every fifth level only. For a figure that the screens write without decimals, and that would
    /// otherwise grow by "+0".
    /// </summary>
    protected int Stairs(float step) =>
        step == 0 ? 0 : Curve(FirstStairs + UnitsOf(step), step: 0, milestone: step, beyond: 2 * step / MilestoneEvery);

    static int UnitsOf(float step) => (int)MathF.Round(step / CurveUnit);

    int Curve(int id, float step, float milestone, float beyond)
    {
        if (id == 0 || Rows<TrainingConstants>().Any(curve => curve.Id == id))
            return id;

        var row = Add(new TrainingConstants { Id = id, LevelAddtoryConstant = beyond });
        var sum = 0f;
        for (var level = 1; level < TopLevel; level++)
        {
            var column = typeof(TrainingConstants).GetProperty($"Level{level}Constant")!;
            var rise = (level + 1) % MilestoneEvery == 0 ? milestone : step;
            column.SetValue(row, step < 1 ? rise : MathF.Round(sum + rise) - MathF.Round(sum));
            sum += rise;
        }

        return id;
    }
}
