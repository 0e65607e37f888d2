/*
 * Builds display texts by filling the text key of a table row with the number it needs. The
 * members extend the data tables, so callers use them like the tables' own methods. Both shop
 * tables share WithAmount for names and Describe for descriptions, and Describe itself falls back
 * on WithAmount. A missing row or hint gives an empty string.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;
using OrbRow = Brimzel.Design.Orb;

namespace Client;

/// <summary>The texts of orbs, of the credit shops' products and of hints.</summary>
public static class BattleLookups
{
    const string ItemColor = "[00aeff]";

    extension(OrbData orbs)
    {
        public string GetDescription(int id) => orbs.GetDescription(orbs.GetData(id));

        public string GetDescription(OrbRow? data) => data is null ? "" : GetText(data.CharacterNoticeKey, data.Variable);

        public string GetDescription(OrbRow? data, Brimzel.Character.Hero? hero) =>
            hero is { IsLive: true }
                ? orbs.GetDescription(data, hero.Stat.HitPointMax, hero.HeroInfo.GearDataInfo)
                : orbs.GetDescription(data);

        /// <summary>The notice for one hero: an orb that heals a percentage tells the hit points.</summary>
        public string GetDescription(OrbRow? data, float hitPointMax, Gear? weapon)
        {
            // A null row ends up here too, since null differs from the enum's number, and gets the
            // empty text.
            if (data?.OrbType != (int)eOrbType.PerHp)
                return orbs.GetDescription(data);

            // Rounds halves to the even neighbour: 12.5 is told as 12, 13.5 as 14.
            return GetText(data.CharacterNoticeKey, MathF.Round(GoodsRules.ShareHealed(data, hitPointMax, weapon)));
        }
    }

    extension(CreditShopDataData _)
    {
        public string GetName(CreditShopData? creditShop) =>
            creditShop is null ? "" : WithAmount(creditShop.NameKey, creditShop.ProductType, creditShop.ReferenceIndex);

        public string GetDescription(CreditShopData? creditShop) =>
            creditShop is null ? "" : Describe(creditShop.ExplanationKey, creditShop.ProductType, creditShop.ReferenceIndex);
    }

    extension(TeamCreditShopData _)
    {
        public string GetName(TeamCreditShop? creditShop) =>
            creditShop is null ? "" : WithAmount(creditShop.NameKey, creditShop.ProductType, creditShop.ReferenceIndex);

        public string GetDescription(TeamCreditShop? creditShop) =>
            creditShop is null ? "" : Describe(creditShop.ExplanationKey, creditShop.ProductType, creditShop.ReferenceIndex);
    }

    extension(PlayHintData hints)
    {
        /// <summary>The hint to show now; empty when the category has none.</summary>
        public string GetRandomHint(ePlayHintCategory category) =>
            hints.DrawHint(category) is { } hint ? GetText(hint.HintNameKey) : "";
    }

    /// <summary>
    /// An item is described by its own table, in colour, and the product's key is ignored. If the
    /// reference finds no item, WithAmount gives the key's text without a number.
    /// </summary>
    static string Describe(string key, int productType, int reference) =>
        (eGoodsType)productType == eGoodsType.PlayItem && PlayItemData.Instance.GetData(reference) is { } item
            ? ItemColor + PlayItemData.Instance.GetDescription(item)
            : WithAmount(key, productType, reference);

    /// <summary>
    /// The reference means different things: for HPHeal it is the amount itself, for Orb the id of
    /// a row whose Variable is the amount. A reference of 30 thus puts 30 into a heal's text, but
    /// looks up orb 30. An orb that is not found falls to the last arm.
    /// </summary>
    static string WithAmount(string key, int productType, int reference) => (eGoodsType)productType switch
    {
        eGoodsType.HPHeal => GetText(key, reference),
        eGoodsType.Orb when OrbData.Instance.GetData(reference) is { } orb => GetText(key, orb.Variable),
        _ => GetText(key),
    };
}
