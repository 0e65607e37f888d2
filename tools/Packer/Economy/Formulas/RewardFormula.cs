/*
 * Grants the rewards that other data can refer to by id, and builds the tables of box contents,
 * choice tickets and mileage. The steps of Generate share no fields; they meet in the reward ids,
 * which Goods.RewardId derives from type, id and count. A ticket's options are therefore the same
 * goods as the single points that AddItems grants. Items, drones, skins and coins are read from
 * their own rows, so those have to be there first.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The groups of box contents.</summary>
enum BoxContents
{
    /// <summary>
    /// The numbers are written to ContentsId. AddBoxContents only shuts out the group that does not
    /// fit, so a new member would get both weapons and armor.
    /// </summary>
    Anything = 1,
    Weapons,
    Armor,
}

/// <summary>A reward for every item, the contents of boxes, the choice tickets and the mileage that earns them.</summary>
sealed class RewardFormula : EconomyFormula
{
    const int OptionsPerTicket = 20;

    protected override void Generate()
    {
        AddRoundSums();
        AddItems();
        AddBoxContents();
        AddTickets();
        AddMileage();
    }

    /// <summary>For the sources that are written by hand and can only name ids.</summary>
    void AddRoundSums()
    {
        // The ids can be worked out by hand from Goods.RewardId: Gold(500) is 1000500 and Gems(20)
        // is 2000020.
        int[] sums = [5, 10, 20, 30, 50, 100, 150, 200, 300, 500, 1000];
        Grant(sums.SelectMany(sum => new[] { Gold(sum), Gems(sum), XCoins(sum) }));
        Grant([Gold(2000), Gold(3000), Gold(5000), Gold(10000), Experience(50)]);
    }

    void AddItems()
    {
        Grant(Rows<Equipment>().Select(item => Points(item.Id, 1)));
        Grant(Rows<Drone>().Select(drone => One(eGoodsType.Drone, drone.Id)));
        Grant(Rows<Skin>().Select(skin => One(eGoodsType.Skin, skin.Id)));
        Grant(Rows<SkinSet>().Select(set => One(eGoodsType.SkinSet, set.Id)));
        Grant(Rows<GearCostume>().Select(costume => One(eGoodsType.EquipCostume, costume.Id)));
        // The card token is left out here because it is granted below as a GachaBoardCoin, not as
        // an EventCoin.
        Grant(Rows<EventCoin>().Where(coin => coin.Id != CardTokens(1).Id).Select(coin => One(eGoodsType.EventCoin, coin.Id)));
        Grant([CardTokens(1), Paint(1), PackCoupons(1), SkinCoupons(1)]);
        Grant([WeaponModules(1), ArmorModules(1), LegendModules(1), AbilityModules(1)]);
    }

    void AddBoxContents()
    {
        foreach (var group in Enum.GetValues<BoxContents>())
        {
            if (group != BoxContents.Armor)
                AddContents(group, eEquipType.Weapon, (int)eWeaponCategory.LongSword);

            if (group != BoxContents.Weapons)
                AddContents(group, eEquipType.Armor, (int)eEquipmentCategory.Hazard);
        }
    }

    void AddContents(BoxContents group, eEquipType type, int categories)
    {
        // Categories are taken as the numbers from 1 up to the one passed in, so a category
        // numbered above LongSword or Hazard gets no row.
        for (byte category = 1; category <= categories; category++)
        {
            Add(new RirerContents
            {
                Id = (short)NextId<RirerContents>(),
                ContentsId = (short)group,
                GoodsType = (short)eGoodsType.Equip,

                // A byte has room only for the type's ten-thousands.
                EquipmentType = (byte)((int)type / (int)eEquipType.Weapon),
                EquipmentCategory = category,
            });
        }
    }

    void AddTickets()
    {
        (TicketKind Kind, eEquipmentRarity Rarity, bool ForWeapons)[] tickets =
        [
            (TicketKind.RareWeapon, Rare, true), (TicketKind.RareArmor, Rare, false),
            (TicketKind.EpicWeapon, Epic, true), (TicketKind.EpicArmor, Epic, false),
            (TicketKind.LegendWeapon, Legend, true), (TicketKind.LegendArmor, Legend, false),
        ];
        foreach (var (kind, rarity, forWeapons) in tickets)
        {
            // The comparison with Armor binds tighter than ==, so the last test reads (Id < Armor)
            // == forWeapons: true picks weapons, false picks armor. Take follows the order of the
            // rows, and items past the twentieth are not offered.
            var options = Rows<Equipment>()
                .Where(item => item.Available == 1 && item.Rarity == (int)rarity && item.Id < (int)eEquipType.Armor == forWeapons)
                .Take(OptionsPerTicket)
                .Select(item => Points(item.Id, 1));
            var ticket = new SelectableReward { Id = (int)kind, SortOrder = (int)kind, ResourceName = $"Ticket_{kind}" };
            Add(Fill(ticket, "OptionReward{0}", Grant(options)));
            // The ticket is itself a reward. Its goods carry the kind as their id, which is also
            // the id of the SelectableReward row above.
            Grant(Tickets(kind, 1));
        }
    }

    /// <summary>A pack earns one mileage, so the track is forty purchases of ten.</summary>
    void AddMileage()
    {
        (int Mileage, Goods Reward)[] steps =
        [
            (50, Tickets(TicketKind.RareWeapon, 20)), (100, Tickets(TicketKind.EpicArmor, 8)),
            (180, Tickets(TicketKind.EpicWeapon, 10)),
            (280, Tickets(TicketKind.LegendArmor, 2)), (400, Tickets(TicketKind.LegendWeapon, 3)),
        ];
        foreach (var (mileage, reward) in steps)
            Add(new GachaMileage { Id = NextId<GachaMileage>(), GachaMileageCondition = mileage, RewardIndex = Grant(reward) });
    }
}
