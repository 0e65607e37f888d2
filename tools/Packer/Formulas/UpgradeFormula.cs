namespace Content;

/// <summary>Prices every upgrade of an item, one course a rarity, and says what it earns the player.</summary>
sealed class UpgradeFormula : Formula
{
    // A Normal item's first upgrade, and the powers of the level by which the later ones rise: to 67 points and 6,700 gold.
    const double FirstPoints = 1.5;
    const double FirstGold = 20;
    const double PointsPower = 1.5;
    const double GoldPower = 2.3;

    const int LevelsPerExpertness = 8;
    const int MostCharges = 3;

    // By rarity, from Basic to Legend: rare points are hard to come by, so fewer are asked for, and more gold.
    static readonly double[] PointsFactor = [1.3, 1, 0.5, 0.2, 0.1];
    static readonly double[] GoldFactor = [0.8, 1, 1.2, 1.5, 2];

    protected override void Generate()
    {
        foreach (var rarity in Enum.GetValues<eEquipmentRarity>())
        {
            for (var level = 1; level <= EquipmentFormula.TopLevel; level++)
                AddStep(rarity, level);
        }

        for (var level = 2; level <= EquipmentFormula.TopLevel; level++)
        {
            Add(new UserLevelExpReference
            {
                Id = (short)level,
                EquipmentLevel = level,
                MadenExpBasic = (short)(2 * level),
                MadenExpNormal = (short)(3 * level),
                MadenExpRare = (short)(4 * level),
                MadenExpEpic = (short)(6 * level),
                MadenExpLegend = (short)(9 * level),
            });
        }
    }

    /// <summary>Rounds to a price that reads well: fives, tens or hundreds, by its size.</summary>
    static int RoundPrice(double price)
    {
        var unit = price < 100 ? 5 : price < 1000 ? 10 : 100;
        return (int)Math.Round(price / unit) * unit;
    }

    void AddStep(eEquipmentRarity rarity, int level)
    {
        var course = EquipmentFormula.CourseOf(rarity);
        var expertness = 1 + level / LevelsPerExpertness;
        var step = Add(new TrainingCourse
        {
            Id = 100 * course + level,
            TrainingCourseIndex = course,
            Level = level,
            Expertness = expertness,
            MaxSpecialSkillCount = Math.Min(expertness, MostCharges),
        });

        // Level 1 is not bought: its row only grants.
        if (level == 1)
            return;

        step.RequireTrainingPoint = (int)Math.Ceiling(FirstPoints * PointsFactor[(int)rarity] * Math.Pow(level / 2.0, PointsPower));
        step.RequireCost = RoundPrice(FirstGold * GoldFactor[(int)rarity] * Math.Pow(level / 2.0, GoldPower));
    }
}
