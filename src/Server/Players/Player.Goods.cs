/*
 * Turns goods into entries of the player's account. GrantOpened and GrantListed merge their goods
 * and pass each to Credit, which picks the field or list by type and leaves things owned only once
 * to Collect. Credit does nothing with a box, so a box must be opened first or go out by mail.
 * Mail credits nothing: it splits the goods into parcels, and Post stores each in Account.Mails.
 * Mails and packages draw their numbers from the same counter, Account.Serial.
 */
using System.Text.Json;

namespace Server;

/// <summary>Goods that were granted with their boxes opened: the list holds everything, and the boxes repeat their share.</summary>
public sealed record Haul(List<GoodsInfo> Goods, List<RirerTakeInfo> Boxes);

// A reward takes one of three roads, and each request has its own: opened, listed or mailed.
public sealed partial class Player
{
    /// <summary>
    /// New skins and new equipment both own this color and have it selected.
    /// </summary>
    const ushort FirstColor = 1;

    /// <summary>Grants the goods and what their boxes hold.</summary>
    /// <param name="open">Draws a box's contents, where the plain odds do not hold.</param>
    /// <param name="foundBy">What the others are told of a rare find.</param>
    public Haul GrantOpened(
        IEnumerable<GoodsInfo> goods, Func<int, RirerTakeInfo>? open = null, eEquipTpGetType foundBy = eEquipTpGetType.ProductBuy)
    {
        open ??= boxId => new LootBox(Tables, Random, boxId).Open();
        List<GoodsInfo> plain = [];
        List<RirerTakeInfo> boxes = [];
        foreach (var each in goods)
        {
            // Each box is drawn by itself: an entry with Cnt 3 calls open three times and adds
            // three records. AddRange runs the draws here, once, so the later passes over boxes
            // see the same results.
            if (each.Type == eGoodsType.Rirer)
                boxes.AddRange(Enumerable.Repeat(each.Id, each.Cnt).Select(open));
            else
                plain.Add(each);
        }

        // A box found inside a box is not opened: it stays in the list, and Credit passes over it.
        var contents = boxes.SelectMany(box => box.Rewards ?? []).ToList();
        contents.ForEach(card => AnnounceFind(card.EquipmentId, foundBy));

        // Only the merged list is credited. Boxes repeats part of it, so crediting that as well
        // would pay the contents twice.
        var haul = new Haul(Goods.Merge([.. plain, .. contents]), boxes);
        haul.Goods.ForEach(Credit);
        return haul;
    }

    /// <summary>Grants the goods, but sends their boxes by mail. Returns the whole list.</summary>
    public List<GoodsInfo> GrantListed(params IEnumerable<GoodsInfo> goods)
    {
        var list = Goods.Merge(goods);
        list.ForEach(Credit);
        // Credit has passed over the boxes, so this mail is the only way they reach the player.
        // Without boxes there is no parcel, and no mail is sent.
        Mail(nameof(GameTextTag.mail_event_title), nameof(GameTextTag.mail_event_content),
            list.Where(each => each.Type == eGoodsType.Rirer));
        return list;
    }

    /// <summary>Grants one reward by the listed road; null for an id without a row.</summary>
    public GoodsInfo? GrantReward(int rewardId) => GrantListed(Tables.GoodsOf(rewardId)).FirstOrDefault();

    /// <summary>Sends as many mails as the goods need, and returns the number of the last; 0 without goods.</summary>
    /// <param name="contents">The record that mails of this type carry as JSON.</param>
    public long Mail(eMailType type, IEnumerable<GoodsInfo> goods, object? contents = null)
    {
        long last = 0;
        // Post fills four slots, so a chunk must not be larger than that or the rest would be
        // lost. At 4 to a mail, 9 goods make mails of 4, 4 and 1.
        foreach (var parcel in goods.Chunk(MailInfo.MAX_GOODS_CNT))
            last = Post(type, parcel, contents);

        return last;
    }

    /// <summary>Mails goods under two keys of the game's texts.</summary>
    public long Mail(string titleKey, string textKey, IEnumerable<GoodsInfo> goods) =>
        Mail(eMailType.CommonStringKey, goods, new MailType_CommonStringKey { TitleKey = titleKey, ContentsKey = textKey });

    /// <summary>Sends a letter to read, without goods.</summary>
    public void Write(string titleKey, string textKey) =>
        Post(eMailType.CommonStringKey, [], new MailType_CommonStringKey { TitleKey = titleKey, ContentsKey = textKey });

    /// <summary>Adds goods exactly as the client does when it finds them in an answer; a box adds nothing.</summary>
    public void Credit(eGoodsType type, int id, int count)
    {
        switch (type)
        {
            // Stands first so that it holds for every type: a count of 0 or below changes nothing,
            // and Credit can't be used to take goods away.
            case var _ when count < 1:
                break;
            case eGoodsType.Gold:
                Info.Gold += count;
                break;
            case eGoodsType.FreeGold:
                Info.FreeGold += count;
                break;
            case eGoodsType.Cash:
                Raise(ref Info.Cash, count);
                break;
            case eGoodsType.FreeCash:
                Raise(ref Info.FreeCash, count);
                break;
            case eGoodsType.XCoin:
                Raise(ref Info.XCoin, count);
                break;
            case eGoodsType.DroneBattery:
                Raise(ref Info.DroneBatteryCnt, count);
                break;
            case eGoodsType.Energy1:
                Raise(ref Account.Boxes.Energy1, count, Factors.MaxRirerEnergyFromUser);
                break;
            case eGoodsType.Energy2:
                Raise(ref Account.Boxes.Energy2, count, Factors.MaxRirerSpecialenergyFromUser);
                break;
            case eGoodsType.Megaphone:
                // Stops at the top of a ushort instead of wrapping: 65,530 and 10 more give
                // 65,535.
                Info.ChatAll = ushort.CreateSaturating(Info.ChatAll + count);
                break;
            // Experience can raise the level at once. LvRewarded stays as it was.
            case eGoodsType.UserLevelEXP:
                (Info.Lv, Info.Expe) = PlayerLevels.Climb(Tables.UserLevel, Info.Lv, Info.Expe + count);
                break;
            case eGoodsType.Equip:
                AddEquipment(id, count);
                break;
            case eGoodsType.Boost:
                AddBoost(id, count);
                break;
            case eGoodsType.PeriodPackage:
                StartPackage(id);
                break;
            // Item adds a row with count 0 when there is none yet, so there is always a Cnt to
            // raise.
            case eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleLegend
                or eGoodsType.AbilityChangeModule or eGoodsType.SelectableReward or eGoodsType.FreeGachaCoupon or eGoodsType.Paint
                or eGoodsType.SkinCoupon or eGoodsType.EventCoin or eGoodsType.GachaBoardCoin or eGoodsType.EquipCostume:
                Raise(ref Item(type, id).Cnt, count);
                break;
            // The count is dropped from here on. A type that Collect doesn't know either, such as
            // a box, ends without effect.
            default:
                Collect(type, id);
                break;
        }
    }

    public void Credit(GoodsInfo goods) => Credit(goods.Type, goods.Id, goods.Cnt);

    long Post(eMailType type, GoodsInfo[] parcel, object? contents)
    {
        // The number is raised before use and shared with packages, so no two of these entries of
        // an account get the same one. RecvDate is what Roll measures a mail's age from.
        var mail = new MailInfo
        {
            Idx = ++Account.Serial,
            MailType = (sbyte)type,
            RecvDate = Now,
            Title = "",
            Contents = contents is null ? "" : JsonSerializer.Serialize(contents),
        };
        (mail.Goodstype1, mail.GoodsId1, mail.GoodsCnt1) = SlotOf(parcel, 0);
        (mail.Goodstype2, mail.GoodsId2, mail.GoodsCnt2) = SlotOf(parcel, 1);
        (mail.Goodstype3, mail.GoodsId3, mail.GoodsCnt3) = SlotOf(parcel, 2);
        (mail.Goodstype4, mail.GoodsId4, mail.GoodsCnt4) = SlotOf(parcel, 3);
        Account.Mails.Add(mail);
        return mail.Idx;
    }

    /// <summary>
    /// A slot beyond the parcel's end gets zeros: a parcel of two leaves slots 2 and 3 at (0, 0,
    /// 0).
    /// </summary>
    static (sbyte Type, int Id, int Count) SlotOf(GoodsInfo[] parcel, int slot) =>
        slot < parcel.Length ? ((sbyte)parcel[slot].Type, parcel[slot].Id, parcel[slot].Cnt) : default;

    /// <summary>
    /// Adds as long, so the sum can't overflow before it is cut to the cap: 950 and 100 with a cap
    /// of 1,000 give 1,000.
    /// </summary>
    static void Raise(ref int held, int count, int cap = int.MaxValue) => held = (int)Math.Min((long)held + count, cap);

    /// <summary>The things of which one has one or none.</summary>
    void Collect(eGoodsType type, int id)
    {
        // What is already owned is left alone, with its first GetDate. A case whose condition
        // fails falls through to nothing, so an unknown skin or an icon with id 0 is ignored.
        switch (type)
        {
            case eGoodsType.Drone:
                Account.Drones.FindOrAdd(drone => drone.Id == id, () => new DroneInfo { Id = id });
                break;
            case eGoodsType.PIcon when id > 0:
                Account.Icons.FindOrAdd(icon => icon.Id == id, () => new PIconInfo { Id = id, GetDate = Now });
                break;
            case eGoodsType.PlayerIconFrame:
                Account.Frames.FindOrAdd(frame => frame.Id == id, () => new PIconFrameInfo { Id = id, GetDate = Now });
                break;
            case eGoodsType.Emoticon when !Account.Emoticons.Contains((short)id):
                Account.Emoticons.Add((short)id);
                break;
            // One skin of a set brings the whole set: if 71 and 72 share a set, crediting 71 adds
            // both. OwnsForGood relies on this when it looks for the head alone.
            case eGoodsType.Skin when Tables.Skin.GetData(id) is { } skin:
                AddSkins(skin.SkinSetId == 0 ? [id] : SkinsOfSet(skin.SkinSetId));
                break;
            case eGoodsType.SkinSet:
                AddSkins(SkinsOfSet(id));
                // Goes through Collect again, so an emoticon that is already owned isn't added
                // twice.
                if (Tables.SkinSet.GetData(id) is { EmoticonId: > 0 } set)
                    Collect(eGoodsType.Emoticon, set.EmoticonId);

                break;
        }
    }

    IEnumerable<int> SkinsOfSet(int setId) => Tables.Skin.Rows.Where(skin => skin.SkinSetId == setId).Select(skin => skin.Id);

    /// <summary>
    /// A skin that is already owned keeps its colors.
    /// </summary>
    void AddSkins(IEnumerable<int> ids)
    {
        foreach (var id in ids)
            Account.Skins.FindOrAdd(skin => skin.Id == id,
                () => new SkinInfo { Id = id, HaveColor = FirstColor, SelColor = FirstColor });
    }

    void AddEquipment(int id, int points)
    {
        // An id without a row, or one not marked available, is dropped silently; a caller that
        // needs the item must look whether it is there.
        if (Tables.Equipment.GetData(id) is not { Available: 1 } row)
            return;

        // Level and colors are set only for a new item. One already owned just gains points.
        var item = Account.Equipment.FindOrAdd(owned => owned.Id == id, () => new EquipInfo
        {
            Id = id,
            Lv = (short)row.TrainingStartLevel,
            HaveColor = FirstColor,
            SelColor = FirstColor,
            SelColor2 = FirstColor,
            SelColor3 = FirstColor,
        });
        // The first credit counts too: a new item credited with 1 has Cnt 1.
        Raise(ref item.Cnt, points);
    }

    void AddBoost(int id, int charges)
    {
        if (Tables.Boost.GetData(id) is not { } row)
            return;

        // The period is fixed when the boost is first added. Roll later compares it with the
        // running period, and UseBoosts takes charges only where it is 0.
        var boost = Account.Boosts.FindOrAdd(
            held => held.Id == id, () => new BoostInfo { Id = row.Id, Category = row.BoostCategory, PeriodId = PeriodOf(row) });
        Raise(ref boost.Cnt, charges);
    }

    /// <summary>The first day is paid at once.</summary>
    void StartPackage(int id)
    {
        if (Tables.PeriodPackageList.GetData(id) is not { } row)
            return;

        // Today's share is granted below, so the next can be had from midnight. With 30 days
        // bought on 1 June, EndDate is 1 July 00:00: today and 29 more.
        Account.Packages.Add(new PeriodPackageInfo
        {
            Idx = ++Account.Serial,
            Id = id,
            AbleDate = Midnight,
            EndDate = Now.Date.AddDays(row.AvailableCount),
        });
        // Leads back into Credit, so a package's daily goods must not hold the package itself, or
        // the calls would never end.
        GrantListed(Goods.OfDay(row));
    }
}
