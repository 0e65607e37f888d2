/*
 * Writes one opening mission for each entry of Items, and the group row that pays an epic box for
 * the whole set. An entry's position decides the weapon category, the opponent's brand and the
 * text keys, so reordering Items changes what each mission lends.
 */
using static Content.Goods;

namespace Content;

/// <summary>The opening missions: each lends a Normal weapon and a play item, and pays with that weapon.</summary>
sealed class MissionFormula : EconomyFormula
{
    const int NormalWeaponDigit = 1;
    const int NormalArmorSet = 2;

    /// <summary>All but the one in which a newcomer comes.</summary>
    static readonly int[] OpponentBrands = [1, 2, 3, 5, 6];

    static readonly ePlayItemType[] Items =
    [
        ePlayItemType.Heal, ePlayItemType.Snare, ePlayItemType.Blink, ePlayItemType.Cloudkill,
        ePlayItemType.Blackhole, ePlayItemType.Obstacle, ePlayItemType.Confuse,
    ];

    protected override void Generate()
    {
        foreach (var (index, item) in Items.Index())
        {
            var category = index + 1;
            // Equipment ids are put together from digits: mission 3 adds 310 to the weapon base,
            // for category 3 and the normal digit 1.
            var weapon = (int)eEquipType.Weapon + 100 * category + 10 * NormalWeaponDigit;
            // Seven missions share five brands, so the sixth and seventh start again with 1 and 2.
            var brand = OpponentBrands[index % OpponentBrands.Length];
            Add(new MissionMode
            {
                Id = (short)category,
                FinishGroup = (byte)eMissionFinishGroup.OpeningMission,
                ConditionValue1 = weapon,
                ConditionValue2 = 100 * (int)item + 1,
                ConditionValue3 = (int)eEquipType.Armor + 100 * brand + 10 * NormalArmorSet + 1,
                RewardId = Grant(Points(weapon, 10)),
                NameKey = $"mission_name_{category}",
                ExplanationKey = "mission_desc",
                ResourceName = $"Mission_Background_{category}",
            });
        }

        // MissionCount follows the list, so a new entry in Items also raises the number that the
        // group asks for.
        Add(new MissionModeFinishGroup
        {
            Id = (byte)eMissionFinishGroup.OpeningMission,
            FinishGroup = (byte)eMissionFinishGroup.OpeningMission,
            MissionCount = Items.Length,
            RewardId = Grant(Box(BoxKind.Epic)),
            NameKey = nameof(GameTextTag.opening_mission),
        });
    }
}
