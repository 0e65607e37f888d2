/*
 * Changes what the hero wears and what has been bought or made for it. A request is checked, then
 * paid for where it costs something, and then written to the account; a refusal at any point
 * undoes what was done before it. Owned colours and costumes are bit masks on the piece of
 * equipment, and the chosen one is kept for each preset. ItemId, ColorIn, CostumeIn and SkinId
 * return references, so assigning to the call writes into the hero or the piece. After a colour or
 * costume change PutOn also dresses the hero in that piece, in the preset now selected.
 */
using System.Numerics;
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>What the hero wears: presets, colours, costumes, skins and armour souls.</summary>
sealed class WardrobeDesk(Visit visit) : Desk(visit)
{
    const int ForWomen = 1;
    const int ForMen = 2;

    /// <summary>
    /// Only the mark of the other sex excludes a skin: a woman may wear all but 2, a man all but 1,
    /// so a skin marked 0 suits both.
    /// </summary>
    public static bool Suits(Skin skin, Player player)
    {
        var isFemale = player.Tables.Character.GetData(player.Hero.Id)?.Sex == (int)eSex.Female;
        return skin.AvailableSex != (isFemale ? ForMen : ForWomen);
    }

    public EquipChangeRes Wear(EquipChangeReq request)
    {
        var item = Owned(request.EquipId);
        Require(request.HeroId == Player.Hero.Id, Result.CharacterInfoNull);
        // An item without a table row gives null here, which matches no position and is refused as
        // well.
        Require(Tables.Equipment.GetData(item.Id)?.EquipParts == (int)request.Pos, Result.EquipPos);
        Player.Hero.ItemId(request.Pos, Preset(request.SelSlot)) = item.Id;
        return new() { HeroId = request.HeroId, Pos = request.Pos, EquipId = item.Id, SelSlot = request.SelSlot };
    }

    /// <summary>
    /// The slot is checked before it is stored, and the stored value is what the answer repeats.
    /// </summary>
    public EquipSelSlotChangeRes SwitchPreset(EquipSelSlotChangeReq request) =>
        new() { SelSlot = Player.Hero.SelSlot = Preset(request.SelSlot) };

    public EquipColorChangeRes SelectColor(EquipColorChangeReq request)
    {
        var item = Owned(request.EquipId);
        // Exactly one colour may be chosen: 4 passes, while 0 and 6 are refused.
        Require(BitOperations.IsPow2(request.SelColor), Result.EquipSelColorBit);
        Require((item.HaveColor & request.SelColor) != 0, Result.EquipNoHaveColor);
        // The colour goes to the preset named in the request, whereas PutOn works on the selected
        // preset; the two may differ.
        item.ColorIn(Preset(request.SelSlot)) = request.SelColor;
        PutOn(item);
        Player.Count(eSeasonQuestCategory.ChangeColorEquipment);
        return new() { EquipId = item.Id, SelColor = request.SelColor, SelSlot = request.SelSlot };
    }

    public EquipColorBuyRes BuyColor(EquipColorBuyReq request)
    {
        var (item, color) = (Owned(request.EquipId), request.BuyColor);
        // The bit's position must lie within the item's colours. With three colours 1, 2 and 4
        // pass, and 8 is refused because its position is 3. Testing for a single bit first keeps
        // Log2 from being taken of 0.
        Require(BitOperations.IsPow2(color) && BitOperations.Log2(color) < Tables.EquipmentColor.GetDataAll(item.Id).Count,
            Result.EquipBuyColorBit);
        Require((item.HaveColor & color) == 0, Result.EquipHaveColor);
        // Paint and gems exclude each other: whoever uses paint must send no cash.
        Require(request is { UsePaint: 0 } or { UsePaint: 1, UseCash: 0 }, Result.UseEquipPaint);
        if (request.UsePaint == 1)
            Player.Pay(eGoodsType.Paint, 0, 1, Result.EquipPaintCnt);
        else
            Player.PayGems(Factors.EquipcolorPurchasePrice, request.UseCash);

        item.HaveColor |= color;
        item.ColorIn(Player.Hero.SelSlot) = color;
        PutOn(item);
        Player.Count(eSeasonQuestCategory.ChangeColorEquipment);
        return new()
        {
            EquipId = item.Id,
            BuyColor = color,
            HaveColor = item.HaveColor,
            SelSlot = Player.Hero.SelSlot,
            UseCash = request.UseCash,
            UsePaint = request.UsePaint,
        };
    }

    public EquipCostumeChangeRes SelectCostume(EquipCostumeChangeReq request)
    {
        var (item, costume) = (Owned(request.EquipId), request.SelCostume);
        // Unlike a colour, a costume may be 0, which passes this test and the next and leaves the
        // piece without one.
        Require(BitOperations.PopCount(costume) <= 1, Result.EquipSelCostumeBit);
        Require((item.HaveCostume & costume) == costume, Result.EquipNoHaveCostume);
        item.CostumeIn(Preset(request.SelSlot)) = costume;
        PutOn(item);
        return new() { EquipId = item.Id, SelCostume = costume, SelSlot = request.SelSlot };
    }

    public EquipCostumeBuyRes BuyCostume(EquipCostumeBuyReq request)
    {
        // The costume's row names the piece it belongs to, so the request does not have to.
        var costume = Tables.GearCostume.GetData(request.GearCostumeId).OrRefuse(Result.DataGearCostumeNull);
        var item = Owned(costume.EqiupmentId);
        Require((item.HaveCostume & costume.CostumeId) == 0, Result.EquipHaveCostume);
        // Zero cash means paying with the item for this very costume; any other amount goes
        // through gems.
        if (request.UseCash == 0)
            Player.Pay(eGoodsType.EquipCostume, costume.Id, 1, Result.InvenItemInfoCostume);
        else
            Player.PayGems(costume.PurchaseCost, request.UseCash);

        // CostumeId is itself the bit in the mask, not its position; costume.Id identifies the
        // table row.
        item.HaveCostume |= (byte)costume.CostumeId;
        item.CostumeIn(Player.Hero.SelSlot) = (byte)costume.CostumeId;
        PutOn(item);
        return new()
        {
            GearCostumeId = costume.Id,
            UseCash = request.UseCash,
            HaveCostume = item.HaveCostume,
            SelSlot = Player.Hero.SelSlot,
        };
    }

    public SkinChangeRes WearSkins(SkinChangeReq request)
    {
        Require(request.HeroId == Player.Hero.Id, Result.CharacterInfoNull);
        // Skins are written one by one as they pass, so a refusal at a later part relies on the
        // earlier ones being undone.
        foreach (var (part, id) in request.SkinIds.OrRefuse(Result.SkininfoCnt))
        {
            Require(Enum.IsDefined(part), Result.SkinPos);
            // Zero takes the skin off, so there is nothing to own or to suit.
            if (id != 0)
            {
                var skin = Tables.Skin.GetData(id).OrRefuse(Result.DataSkinNull);
                Require(Account.Skins.Exists(owned => owned.Id == id), Result.SkinInfoNull);
                Require(skin.EquipParts == (int)part, Result.SkinPos);
                Require(Suits(skin, Player), Result.DataCharacterSex);
            }

            Player.Hero.SkinId(part) = id;
        }

        return new() { HeroId = request.HeroId, SkinIds = request.SkinIds };
    }

    public ArmorSoulMakeRes MakeSoul(ArmorSoulMakeReq request)
    {
        var soul = Tables.ArmorSouls.GetData(request.ArmorSoulId).OrRefuse(Result.DataArmorSoulsNull);
        int[] pieces = [soul.RelatedArmorId1, soul.RelatedArmorId2, soul.RelatedArmorId3];
        // The three pieces only have to be owned; making the soul does not use them up.
        Require(pieces.All(Player.OwnsEquipment), Result.EquipInfoNull);
        Require(!HasSoul(soul.Id), Result.ArmorSoulMakeAsyncResult);
        Account.Souls.Add(new ArmorSoulInfo { Id = soul.Id });
        return new() { ArmorSoulId = soul.Id };
    }

    /// <summary>A piece that gives its soul away gets the other piece's in return.</summary>
    public ArmorSoulPutOnRes PutOnSoul(ArmorSoulPutOnReq request)
    {
        var (piece, soul) = (Owned(request.EquipId), request.ArmorSoulId);
        var armor = Tables.Armor.GetData(piece.Id).OrRefuse(Result.DataArmorNull);
        // Zero takes the soul off and needs neither ownership nor room for one.
        if (soul != 0)
        {
            Require(HasSoul(soul), Result.ArmorSoulInfoNull);
            Require(armor.ArmorSoulCount > 0, Result.DataArmorSoulCount);
            // Must come before the piece's own soul is overwritten below. If this piece has soul 7
            // and another has 9, putting 9 on this one leaves 7 on the other. If no piece wears
            // the soul, nothing is exchanged.
            Account.Equipment.Find(other => other.ArmorSoulId == soul)?.ArmorSoulId = piece.ArmorSoulId;
        }

        return new() { ArmorSoulId = piece.ArmorSoulId = soul, EquipId = piece.Id };
    }

    /// <summary>
    /// Presets are numbered from 1, so 0 is refused like any number above Newcomers.Presets.
    /// </summary>
    static byte Preset(byte slot) =>
        slot is >= 1 and <= Newcomers.Presets ? slot : throw new RefusedException(Result.HeroSelSlotSetAsyncFalse);

    /// <summary>The client wears whatever has just been given a colour or a costume.</summary>
    void PutOn(EquipInfo item) =>
        Player.Hero.ItemId((eEquipParts)Tables.Equipment.GetData(item.Id)!.EquipParts, Player.Hero.SelSlot) = item.Id;

    bool HasSoul(int id) => Account.Souls.Exists(soul => soul.Id == id);

    EquipInfo Owned(int id) => Account.FindEquipment(id).OrRefuse(Result.EquipInfoNull);
}
