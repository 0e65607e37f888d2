/*
 * Changes what an account shows of its player, and looks up the profiles of others. Most requests
 * check the choice against the account or the tables, write it to Info, and answer with the stored
 * value. Rename and Move also share PayForChange, which uses up free changes before it takes gems.
 * LookUp reads another account through Find or Bearer without opening it, so it must not change
 * that record.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>Who the player is: hero, name, country, icon, drone and level.</summary>
sealed class ProfileDesk(Visit visit) : Desk(visit)
{
    const int MaleHero = 1;
    const int FemaleHero = 2;
    const int NamesSuggested = 5;

    public HeroCreateRes CreateHero(HeroCreateReq request)
    {
        int[] outfit = [request.headId, request.bodyId, request.capeId, request.gearId];
        Require(Account.Hero is null, Result.HeroCreateFailed);
        Require(request.HeroId is MaleHero or FemaleHero, Result.DataCharacterNull);
        // Compared in order as well as content, so head, body, cape and gear must line up with
        // Newcomers.Outfit.
        Require(outfit.SequenceEqual(Newcomers.Outfit), Result.DefaultEquip);

        Info.Nickname = Nicknames.Suggestions(Transaction).First();
        Newcomers.GiveHero(Player, request.HeroId, outfit, equipmentLevel: 1);
        return new() { Hero = Account.Hero, Nickname = Info.Nickname };
    }

    public GenderChangeRes SwitchHero(GenderChangeReq request)
    {
        var hero = Player.Hero;
        Require(request.HeroId is MaleHero or FemaleHero && request.HeroId != hero.Id, Result.PlayerGenderChange);
        // Set before the loop, so that Suits judges the skins for the new hero and not for the old
        // one.
        Info.SelectHeroId = hero.Id = request.HeroId;
        foreach (var part in Enum.GetValues<eEquipParts>())
        {
            // Skins that do not suit the new hero are taken off by writing 0. A part whose skin
            // has no table row is left as it is.
            if (Tables.Skin.GetData(hero.SkinId(part)) is { } skin && !WardrobeDesk.Suits(skin, Player))
                hero.SkinId(part) = 0;
        }

        return new() { HeroId = hero.Id };
    }

    public NicknameChangeRes Rename(NicknameChangeReq request)
    {
        var name = Nicknames.Composed(request.Nickname);
        Require(Nicknames.IsDecent(Tables, name), Result.NicknameCurse);
        // A name without a bearer falls back to the player's own id and passes, as does a name
        // that he bears himself. Only another bearer's id differs and is refused.
        Require((Nicknames.Bearer(Transaction, name)?.Id ?? Player.Id) == Player.Id, Result.NicknameDuplicate);
        // Written before the payment. If PayForChange refuses, the transaction puts the old name
        // back.
        Info.Nickname = name;
        return new() { Nickname = name, UseCash = PayForChange(ref Info.NickChange, Factors.NicknameChangeCost, request.UseCash) };
    }

    public CountryChangeRes Move(CountryChangeReq request)
    {
        Require(request.Country is { Length: 2 } && request.Country.All(char.IsAsciiLetterUpper), Result.CountryNullOrLength);
        // Refused before PayForChange, so that choosing the same country does not use up a free
        // change.
        Require(request.Country != Info.Country, Result.CountryEqual);
        Info.Country = request.Country;
        return new()
        {
            Country = Info.Country,
            UseCash = PayForChange(ref Info.CountryChange, Factors.CountryChangeCost, request.UseCash),
        };
    }

    /// <summary>
    /// Distinct comes before Take, so that duplicates do not use up places among the five.
    /// </summary>
    public NicknameRecommandRes SuggestNames(NicknameRecommandReq _) =>
        new() { Recommands = [.. Nicknames.Suggestions(Transaction).Distinct().Take(NamesSuggested)] };

    public PlayerLvUpRewardRes ClaimLevels(PlayerLvUpRewardReq request)
    {
        Require(request.Lvs is { Count: > 0 }, Result.PlayerLvs);
        var asked = request.Lvs.Max();
        Require(asked <= Info.Lv, Result.PlayerLv);
        Require(asked > Info.LvRewarded, Result.PlayerLvRewarded);

        // Every unclaimed level up to the highest one asked is granted, whether the request lists
        // it or not: with LvRewarded 3 and a request for 6 alone, levels 4, 5 and 6 are paid.
        // ToList is needed because the filter reads LvRewarded, which is raised below; a lazy
        // query would then find no levels for the answer.
        var levels = Tables.UserLevel.Rows.Where(row => row.Level > Info.LvRewarded && row.Level <= asked).ToList();
        var haul = Player.GrantOpened(Tables.GoodsOf(levels.Select(row => row.RewardId)));
        Info.LvRewarded = asked;
        return new() { Lvs = [.. levels.Select(row => row.Level)], GoodsInfos = haul.Goods, RirerTakes = haul.Boxes };
    }

    public OtherPlayerInfoRes LookUp(OtherPlayerInfoReq request)
    {
        // An id of 0 means that the player is sought by name.
        var other = request.OtherPlayerId == 0
            ? Nicknames.Bearer(Transaction, request.OtherPlayerNickName)
            : Transaction.Find(request.OtherPlayerId);
        Require(other?.Hero is not null, Result.OtherPlayerInfoNull);
        // A robot with a table row has its career worked out by CareerOf. Anybody else's comes
        // from the quest lines, and a missing line counts as 0.
        var profile = other.Profile();
        (profile.BattleCnt, profile.WinCnt) = other.IsRobot && Tables.Robot.GetData((int)other.Id) is { } robot
            ? Robots.CareerOf(robot, other, Tables, Now)
            : (CountOf(eQuestCategory.PlayNormalGame), CountOf(eQuestCategory.WinNormalGame));

        return new() { OtherPlayerInfo = profile, EquipInfos = other.WornEquipment(), SkinInfos = other.WornSkins() };

        // The quests count the battles of all modes.
        int CountOf(eQuestCategory battles) => (int)(other.Quests.Find(line => line.Category == (int)battles)?.DoValue ?? 0);
    }

    public EmoticonChangeRes SelectEmoticon(EmoticonChangeReq request)
    {
        var emoticon = Tables.Emoticon.GetData(request.EmoticonId).OrRefuse(Result.EmoticonId);
        Require(emoticon.IsDefault == 1 || Account.Emoticons.Contains(emoticon.Id), Result.EmoticonInfoNull);
        return new() { EmoticonId = Info.SelEmoticonId = emoticon.Id };
    }

    public PIconSelectRes SelectIcon(PIconSelectReq request)
    {
        Require(Account.Icons.Exists(icon => icon.Id == request.SelPIcon), Result.PIconInfoNull);
        return new() { SelPIcon = Info.SelPIcon = request.SelPIcon };
    }

    public PIconFrameSelectRes SelectFrame(PIconFrameSelectReq request)
    {
        Require(Account.Frames.Exists(frame => frame.Id == request.SelPIconFrame), Result.PIconFrameInfoNull);
        return new() { SelPIconFrame = Info.SelPIconFrame = request.SelPIconFrame };
    }

    public DroneSelectRes SelectDrone(DroneSelectReq request)
    {
        // Zero passes without an ownership check, so the player can go without a drone.
        Require(request.DroneId == 0 || Player.OwnsDrone(request.DroneId), Result.DroneInfoNull);
        return new() { DroneId = Info.SelDroneId = request.DroneId };
    }

    public DroneGiftRes TakeGiftDrone(DroneGiftReq _)
    {
        var drone = Tables.Drone.GetData(Factors.AllUserGiftEventDroneIndex).OrRefuse(Result.DataDroneNull);
        // Owning the drone is the only mark that the gift was taken, so one got in another way
        // rules it out too.
        Require(!Player.OwnsDrone(drone.Id), Result.GoodsAddAsyncResult);
        Player.Credit(eGoodsType.Drone, drone.Id, 1);
        return new() { DroneId = drone.Id };
    }

    public ReviewPopupRes NoteReview(ReviewPopupReq request)
    {
        (Info.ReviewDone, Info.ReviewPopupTime) = (request.ReviewDone, Now);
        return new();
    }

    /// <returns>The gems taken: none while a free change is left.</returns>
    int PayForChange(ref byte freeChanges, int price, int agreed)
    {
        // The counter is passed by reference, so the decrement lands in the account itself. The
        // test also keeps the byte from wrapping from 0 to 255. A free change ignores the agreed
        // price, which matters only to PayGems.
        if (freeChanges > 0)
        {
            freeChanges--;
            return 0;
        }

        Player.PayGems(price, agreed);
        return price;
    }
}
