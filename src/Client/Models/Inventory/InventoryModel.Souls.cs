using Brimzel.Character;
using Tolvan;

// The souls that a complete set of armour can carry.
public partial class InventoryModel
{
    /// <summary>The souls that the player has made.</summary>
    public List<ArmorSoulInfo> ArmorSouls { get; private set; } = [];

    /// <summary>One entry for each soul of the table.</summary>
    public List<ArmorSoulEquippedInfo> ArmorSoulEquippedInfos { get; } = [];

    public void SetArmorSouls(List<ArmorSoulInfo>? armorSouls)
    {
        ArmorSouls = armorSouls ?? [];
        ResetArmorSoulEquippedInfos();
    }

    public void ResetArmorSoulEquippedInfos()
    {
        ArmorSoulEquippedInfos.Clear();
        foreach (var row in ArmorSoulsData.Instance.Rows)
        {
            var soul = new ArmorSoulEquippedInfo
            {
                Id = row.Id,
                Rarity = row.Rarity,
                IsMade = ArmorSouls.Exists(made => made.Id == row.Id),
                IsHaveArmor =
                [
                    GetEquipmentModel(eEquipParts.Head, row.RelatedArmorId1) is not null,
                    GetEquipmentModel(eEquipParts.Body, row.RelatedArmorId2) is not null,
                    GetEquipmentModel(eEquipParts.Cape, row.RelatedArmorId3) is not null,
                ],
            };
            soul.EquippedArmorId = soul.IsCanEquip ? FindEquippedArmorSoulModel(row.Id)?.Id ?? 0 : 0;
            ArmorSoulEquippedInfos.Add(soul);
        }

        SortArmorSouls();
    }

    /// <summary>False for a soul that is unknown or made already.</summary>
    public bool MadeArmorSouls(int id)
    {
        if (FindArmorSoul(id) is not { } soul || ArmorSouls.Exists(made => made.Id == id))
            return false;

        ArmorSouls.Add(new ArmorSoulInfo { Id = id });
        soul.IsMade = true;
        SortArmorSouls();
        return true;
    }

    /// <summary>The souls of complete sets first, the rarest of them at the top.</summary>
    public void SortArmorSouls() =>
        ArmorSoulEquippedInfos.SortStably(soul => soul.IsCanEquip ? (0, -soul.Rarity, soul.Id) : (1, 0, 0));

    public void ChangeArmorSoulsToAddArmor(eEquipParts parts, int id)
    {
        if (ArmorSoulsData.Instance.GetDataInParts(parts, id) is { } row)
            FindArmorSoul(row.Id)?.IsHaveArmor[parts - eEquipParts.Head] = true;
    }

    /// <summary>
    /// Puts a soul on a piece, or with 0 takes it off. The piece that carried the soul gets this one's in exchange.
    /// </summary>
    public void ChangeEquippedArmorSoul(int equipId, int armorSoulId)
    {
        if (AllArmor.FirstOrDefault(piece => piece.Id == equipId) is { } target)
        {
            if (armorSoulId > 0)
                FindEquippedArmorSoulModel(armorSoulId)?.ArmorSoulId = Math.Max(target.ArmorSoulId, 0);

            target.ArmorSoulId = armorSoulId;
        }

        ResetArmorSoulEquippedInfos();
    }

    public EquipmentModel? FindEquippedArmorSoulModel(int armorSoulId) =>
        AllArmor.FirstOrDefault(piece => piece.ArmorSoulId == armorSoulId);

    ArmorSoulEquippedInfo? FindArmorSoul(int id) => ArmorSoulEquippedInfos.Find(soul => soul.Id == id);

    /// <summary>How far the player has come with one armour soul.</summary>
    public sealed class ArmorSoulEquippedInfo
    {
        public int Id;
        public int Rarity;
        public bool IsMade;

        /// <summary>The piece that carries the soul; 0 for none.</summary>
        public int EquippedArmorId;

        /// <summary>Whether the head, the body and the cape of the soul's set are owned.</summary>
        public bool[] IsHaveArmor = new bool[3];

        public bool IsCanEquip => !IsHaveArmor.Contains(false);
    }
}
