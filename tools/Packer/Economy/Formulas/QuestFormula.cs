/*
 * Builds the Quest rows, one for each step of a line, with its goal and its reward. Generate adds
 * the general lines first, then one line for each weapon category, and last three lines for each
 * available rare weapon. AddLine turns an array of goals and a function from step to goods into
 * rows. It takes an id for each row as it goes, so the order of the calls bears on ids, sorting
 * and achievement names.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The quest lines. Progress is never reset, so the goals of a line are totals.</summary>
sealed class QuestFormula : EconomyFormula
{
    /// <summary>Added to a weapon category, the icon that its quest line ends in.</summary>
    const int WeaponIcons = 200;

    protected override void Generate()
    {
        // Over its seven steps Growing(Gold, 100) pays 100, 300, 600, 1000, 1500, 2100 and 2800
        // gold.
        AddLine(eQuestCategory.PlayNormalGame, "play", "Home_Icon_Mission", [1, 5, 15, 40, 100, 250, 600], Growing(Gold, 100));
        AddLine(eQuestCategory.WinNormalGame, "win", "RankIcon_04", [1, 3, 10, 30, 80, 200], Growing(Gems, 10));
        AddLine(eQuestCategory.KillMonsterFromNormalGame, "monsters", "Icon_Kill", [5, 25, 100, 400, 1500], Growing(XCoins, 20));
        AddLine(eQuestCategory.UseGold, "gold", "Gold", [500, 3000, 15000, 60000, 250000], Growing(Gems, 5));
        AddLine(eQuestCategory.UseGem, "gems", "Gem", [50, 300, 1500, 6000], Growing(Gold, 200));
        AddLine(eQuestCategory.FirstBuyProduct, "purchase", "Home_Icon_Shop_02", [1], _ => Box(BoxKind.Rare));
        AddLine(eQuestCategory.TeamMatchPlay, "team", "Home_Icon_Friend", [1, 10, 40, 150], Growing(Gold, 150));
        AddLine(eQuestCategory.TeamMatchMPV, "mvp", "BattleStar", [1, 5, 20, 60], Growing(Gems, 10));

        // Steps 1 and 2 pay 200 and 400 gold, step 3 the icon. The reward function is cut for
        // three goals: a fourth would pay the same icon again.
        foreach (var category in Enum.GetValues<eWeaponCategory>().Except([eWeaponCategory.None]))
        {
            var icon = One(eGoodsType.PIcon, WeaponIcons + (int)category);
            AddLine(eQuestCategory.KillPlayerOnUseCategoryWeapon, $"weapon{(int)category}", $"Icon_{category}", [5, 25, 100],
                step => step < 3 ? Gold(200 * step) : icon, (int)category);
        }

        // All these weapons share the text keys, so only ConditionValue1, the weapon's id, tells
        // their lines apart.
        foreach (var weapon in Rows<Equipment>()
            .Where(item => item is { Id: < (int)eEquipType.Armor, Rarity: (int)Rare, Available: 1 }))
        {
            AddLine(eQuestCategory.FirstWinByWeapon, "firstWin", "none", [1], _ => Gems(10), weapon.Id);
            AddLine(eQuestCategory.UpgradeWeapon, "upgrade", "none", [1], _ => Points(weapon.Id, 60), weapon.Id);
            AddLine(eQuestCategory.KillPlayerOnUseWeapon, "mastery", "none", [20, 100], Growing(XCoins, 50), weapon.Id);
        }
    }

    /// <summary>Pays 1, 3, 6, 10... times the first amount.</summary>
    static Func<int, Goods> Growing(Func<int, Goods> goods, int first) => step => goods(first * step * (step + 1) / 2);

    void AddLine(eQuestCategory category, string key, string picture, int[] goals, Func<int, Goods> rewardOfStep, int condition = 0)
    {
        for (var step = 1; step <= goals.Length; step++)
        {
            var id = NextId<Quest>();
            var endsLongLine = step > 1 && step == goals.Length;
            // A line of one step, such as the first purchase, does not count as long. The picture
            // "none" also keeps out the two-step mastery lines, which would otherwise add an
            // achievement for each rare weapon.
            var isAchievement = id == 1 || (endsLongLine && picture != "none");
            Add(new Quest
            {
                Id = id,
                Category = (int)category,
                ConditionValue1 = condition,
                QuestStep = step,
                QuestGoal = goals[step - 1],
                RewardId = Grant(rewardOfStep(step)),
                SortingOrder = id,
                NameKey = $"quest_{key}_name",
                ExplanationKey = $"quest_{key}_desc",
                ResourceName = picture,
                AppStoreAchievementId = "none",
                GooglePlayAchievementId = isAchievement ? $"com_tolvan_brimzel_quest_{id:00}" : "none",
            });
        }
    }
}
