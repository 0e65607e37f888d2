/*
 * Checks that the tables of colours, equipment, costumes and skins agree with one another and with
 * the pictures and models that they lead to. After the colour rows come three passes, none of
 * which uses a result of another. Equipment other than weapons meets the skins in CheckWorn, which
 * builds resource names from sex, part and paint, while weapons and costumes name their resources
 * outright. Paints in model names and the ids of costumes are single bits, hence the limits on
 * their number.
 */
using System.Numerics;
using Tolvan;

namespace Content;

/// <summary>Paints, costumes and skins, whose ownership travels as masks of bits.</summary>
sealed class LookRules : Rules
{
    const int MostColors = 16;

    static readonly string[] Sexes = [nameof(eSex.Male), nameof(eSex.Female)];

    protected override void Check()
    {
        Refer(Tables.EquipmentColor, color => color.EquipmentId, Tables.Armor);
        Require(Tables.EquipmentColor, color => color.MaleExpressRgb, IsColor, "must be six or eight hexadecimal digits");
        Require(Tables.EquipmentColor, color => color.FemaleExpressRgb, IsColor, "must be six or eight hexadecimal digits");

        var byPiece = Tables.EquipmentColor.Rows.GroupBy(color => color.EquipmentId);
        // Skip passes over the first 16 rows of each piece, so a piece with 18 colours gets two
        // reports, on its 17th and 18th rows.
        foreach (var color in byPiece.SelectMany(colors => colors.Skip(MostColors)))
            Fail(color, nameof(color.EquipmentId), $"a piece has at most {MostColors} colours");

        CheckEquipment();
        CheckCostumes();
        CheckSkins();
    }

    /// <summary>
    /// An empty text fails, since its length is neither 6 nor 8, and so does a leading #, which is
    /// no hexadecimal digit.
    /// </summary>
    static bool IsColor(string text) => text == "none" || (text.Length is 6 or 8 && text.All(char.IsAsciiHexDigit));

    void CheckEquipment()
    {
        // A lookup yields an empty sequence for a key it lacks, so a piece without colour rows
        // counts 0 paints and only its pictures are asked for.
        var paints = Tables.EquipmentColor.Rows.ToLookup(color => color.EquipmentId);
        foreach (var item in Tables.Equipment.Rows)
        {
            if (EquipmentData.IsWeapon(item))
                Resource(ResourceKind.Model, item, nameof(item.ResourceName), item.ResourceName);
            else
                CheckWorn(item, item.ResourceName, item.EquipParts, paints[item.Id].Count());
        }
    }

    /// <summary>What is worn has a model for each sex and paint, and a picture for each sex.</summary>
    void CheckWorn(object row, string name, int part, int paints)
    {
        var piece = $"{name}_{(eEquipParts)part}";
        foreach (var sex in Sexes)
        {
            Resource(ResourceKind.Sprite, row, nameof(Equipment.ResourceName), $"{piece}_{sex[0]}");
            // The model's name ends in the paint's bit and not in its number: three paints ask for
            // names ending in _1, _2 and _4 for each sex.
            for (var paint = 0; paint < paints; paint++)
                Resource(ResourceKind.Model, row, nameof(Equipment.ResourceName), $"{sex}_{piece}_{1 << paint}");
        }
    }

    void CheckCostumes()
    {
        RequireRows(Tables.GearCostume, 1, "or no weapon shows its costume button");
        Refer(Tables.GearCostume, costume => costume.EqiupmentId, Tables.Gear);
        foreach (var costume in Tables.GearCostume.Rows.Where(costume => costume.ProductId > 0))
        {
            Refer(costume, nameof(costume.ProductId), costume.ProductId, Tables.ProductList);
            // A missing product gives null, which differs from the category too, so a wrong
            // ProductId is reported here as well as by Refer.
            if (Tables.ProductList.GetData(costume.ProductId)?.ShopCategory != (int)eShopCategory.Special)
                Fail(costume, nameof(costume.ProductId), "the costume's popup leads to the shop, whose tabs must list the product");
        }

        RequireUnique(Tables.GearCostume, costume => new { costume.EqiupmentId, costume.CostumeId });
        Texts(Tables.GearCostume, costume => costume.NameKey);
        Formats(Tables.GearCostume, arguments: 2, costume => costume.ExplanationKey);
        Sprites(Tables.GearCostume, costume => costume.ResourceName);
        Resources(ResourceKind.Model, Tables.GearCostume, costume => costume.ResourceName);
        foreach (var costume in Tables.GearCostume.Rows)
        {
            // With a count of three the end is 8, which leaves 1, 2 and 4 as ids. A count of nine
            // would give 512, but the cap of 255 still rejects 256, so that 128 is the highest id.
            var end = Math.Min(byte.MaxValue, 1 << Tables.GearCostume.GetCostumeCount(costume.EqiupmentId));
            if (!BitOperations.IsPow2(costume.CostumeId) || costume.CostumeId >= end)
                Fail(costume, nameof(costume.CostumeId), "a weapon's costumes are 1, 2, 4 and so on, eight at most");
        }
    }

    void CheckSkins()
    {
        ReferIfSet(Tables.Skin, skin => skin.SkinSetId, Tables.SkinSet);
        ReferIfSet(Tables.Skin, skin => skin.ProductId, Tables.ProductList);
        Texts(Tables.Skin, skin => skin.NameKey, skin => skin.DescriptionKey);
        Formats(Tables.Skin, arguments: 2, skin => skin.SkinPassiveAbility1Key);
        foreach (var skin in Tables.Skin.Rows)
            CheckWorn(skin, skin.ResourceName, skin.EquipParts, paints: 1);

        Refer(Tables.SkinSet, set => set.HeadReferenceId, Tables.Skin);
        Refer(Tables.SkinSet, set => set.BodyReferenceId, Tables.Skin);
        Refer(Tables.SkinSet, set => set.CapeReferenceId, Tables.Skin);
        ReferIfSet(Tables.SkinSet, set => set.EmoticonId, Tables.Emoticon);
        ReferIfSet(Tables.SkinSet, set => set.ProductId, Tables.ProductList);
        Texts(Tables.SkinSet, set => set.NameKey);
        Sprites(Tables.SkinSet, set => set.ResourceName);
    }
}
