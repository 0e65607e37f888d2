/*
 * Turns a stored account into the small records that describe its player to others. The badge is
 * filled from a freshly built profile, so a field has to reach the profile first to show on it.
 * Worn equipment is looked up by part for the hero's selected slot, and that same slot number then
 * picks each item's colour and costume. Without a hero, both the equipment and the skin list are
 * empty.
 */
namespace Server;

/// <summary>What other players see of an account. Every result is a fresh record, free to leave the transaction.</summary>
public static class Appearance
{
    extension(AccountRecord account)
    {
        public OtherPlayerInfo Profile() => new()
        {
            PlayerId = account.Id,
            Nickname = account.Info.Nickname,
            SelectHeroId = account.Info.SelectHeroId,
            Country = account.Info.Country,
            PhotoUrl = "",
            SelPIcon = account.Info.SelPIcon,
            SelPIconFrame = account.Info.SelPIconFrame,
            SelDroneId = account.Info.SelDroneId,
            PreferGearId = account.Info.PreferGearId,
            Lv = account.Info.Lv,
            League = account.League.League,
            HighLeague = account.League.HighLeague,
        };

        public PlayerIconInfo Badge()
        {
            var badge = new PlayerIconInfo();
            badge.CopyFrom_ForClient(account.Profile());
            return badge;
        }

        /// <summary>The four items of the preset in use.</summary>
        public List<EquipSimpleInfo> WornEquipment() => account.Hero is { } hero
            ? [.. Enum.GetValues<eEquipParts>()
                .Select(part => Worn(account.FindEquipment(hero.ItemId(part, hero.SelSlot))!, hero.SelSlot))]
            : [];

        // Runs over the owned skins, not the parts, so the result keeps the order of the account's
        // list, and a skin that matches several parts is listed once. Without a hero the
        // comparison is with null, which no id equals.
        public List<SkinSimpleInfo> WornSkins() =>
        [
            .. account.Skins
                .Where(skin => Enum.GetValues<eEquipParts>().Any(part => account.Hero?.SkinId(part) == skin.Id))
                .Select(skin => new SkinSimpleInfo { Id = skin.Id, SelColor = skin.SelColor }),
        ];
    }

    /// <summary>
    /// Returns a reference, so a caller can also assign through it and change the stored item.
    /// Presets 3 and 2 have fields of their own; any other number, 0 included, falls to the first.
    /// </summary>
    public static ref ushort ColorIn(this EquipInfo item, int preset) =>
        ref preset == 3 ? ref item.SelColor3 : ref preset == 2 ? ref item.SelColor2 : ref item.SelColor;

    public static ref byte CostumeIn(this EquipInfo item, int preset) =>
        ref preset == 3 ? ref item.SelCostume3 : ref preset == 2 ? ref item.SelCostume2 : ref item.SelCostume1;

    static EquipSimpleInfo Worn(EquipInfo item, int preset) => new()
    {
        Id = item.Id,
        Lv = item.Lv,
        SelColor = item.ColorIn(preset),
        SelCostume = item.CostumeIn(preset),
        ArmorSoulId = item.ArmorSoulId,
        Awakening = item.Awakening,
        Awakening1Type = item.Awakening1Type,
        Awk1Value = item.Awk1Value,
        Awakening2Type = item.Awakening2Type,
        Awk2Value = item.Awk2Value,
    };
}
