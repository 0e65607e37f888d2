/*
 * Flattens the account state held by the client's models into a set of text lines and compares two
 * such sets. Take lists the values under fixed names, and Lines breaks each one down recursively:
 * dictionaries by key, other objects by their public instance fields, and lists into one line per
 * entry, such as "Mails.Id 5.Cnt 2". The order of cases in Lines matters, since a DateTime is also
 * IConvertible and a string is also enumerable. Null and an empty list both yield no line, and
 * dates count only to the day. AssertStill takes a second picture and reports the difference.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Tolvan;
using static ModelCenter;

namespace Staging;

/// <summary>All that the models hold of the account, one value a line, so that two states can be compared.</summary>
public static class ModelPicture
{
    /// <summary>
    /// Each side moves these on only when it next needs them. The client hears of the preferred weapon at its next sign-in.
    /// </summary>
    static readonly string[] LazyStamps =
    [
        nameof(PlayerInfo.PreferGearId), nameof(PlayerInfo.BattleRewardGoldDate), nameof(RirerState.Energy1StackTime),
        nameof(RirerState.Energy1TeamStackTime),
    ];

    /// <summary>
    /// The result is a set, so two list entries with identical text count as one, and a lost
    /// duplicate goes unnoticed. Entries projected to tuples compare only the members picked here,
    /// so a new field of such a type has to be added by hand, whereas objects passed whole bring in
    /// new public fields by themselves.
    /// </summary>
    public static HashSet<string> Take()
    {
        // Needs an account that is signed in and loaded: the hero, drone list, icon list and
        // friend list are dereferenced without a null check.
        var hero = Player.CurrentHero!;
        (string Name, object? Value)[] held =
        [
            ("Player", Player.PlayerInfo),
            ("Player", Player.PlayerAddInfo),
            ("Gold", Inventory.Gold),
            ("Gems", Inventory.Cash),
            ("Hero", hero.HeroEquipInfo),
            ("Worn", Enum.GetValues<eEquipParts>().Select(part => (part, hero.ItemOn(part)?.Id, hero.SkinOn(part)?.skinData!.Id))),
            ("Equipment", Inventory.AllEquipment.Select(item => (
                item.Id, item.Level, item.Count, item.ArmorSoulId,
                (item.HaveColor, item.SelectColor1, item.SelectColor2, item.SelectColor3),
                (item.HaveCostume, item.SelectCostume1, item.SelectCostume2, item.SelectCostume3),
                (item.Awakening, item.Awakening1Type, item.Awakening1Value, item.Awakening2Type, item.Awakening2Value)))),
            ("Souls", Inventory.ArmorSoulEquippedInfos),
            ("Skins", Inventory.SkinModelList.Select(skin => (skin.skinData!.Id, skin.selectColor))),
            ("Items", Inventory.InvenItems),
            ("Drones", Player.DroneList!.Drones),
            ("Icons", Player.IconList!.PIcons),
            ("Frames", Player.IconList.PIconFrames),
            ("Emoticons", Player.EmoticonIds),
            ("Boosts", Player.BoostInfos),
            // The list grows with every answer.
            ("PeriodBoosts", Player.PeriodBoostInfos.GroupBy(boost => boost.BoostType).Select(kind => kind.Last())),
            ("Packages", Player.PeriodPackageInfos),
            ("Mails", Player.MailInfos),
            ("FreeGifts", Player.CurrentFreeRirer()),
            ("Boxes", Player.rirerState),
            ("Adverts", Player.AdInfos.Where(views => views.Cnt > 0)),
            ("Mileage", (Player.GachaMileage.Mileage, Player.GachaMileage.Rewarded)),
            ("Shop", Product.productListRes),
            ("Spending", Product.VipInfo?.vipGrade?.Id),
            ("GroupPurchase", Player.EventChangeProductBuyBonusInfo),
            ("Quests", Player.QuestList.Select(line => line.questInfo)),
            ("Challenges", Player.ChallengeList),
            ("SeasonQuest", SeasonQuest.Info),
            ("Pass", Player.BattleStarEventInfo),
            ("Missions", Player.MissionModeInfos),
            ("MissionGroups", Player.MissionModeFinishGroups),
            ("Weekend", Player.WeekendBZInfo),
            ("Month", CheckIn.MonthlyCheckEventInfo),
            ("Wheel", CheckIn.RouletteInfo),
            ("Cards", ModelCenter.GachaBoard.Info),
            ("Dice", ModelCenter.MarbleModel.Info),
            ("League", League.LeagueTwoInfo),
            ("Ranking", League.rankingTwoListRes?.RankingTwoInfoMy),
            ("Friends", Friends.gameFriendInfoList.Select(friend => (friend.PlayerId, friend.friendGameInfo.ConnectionType))),
            ("Asks", Friends.gameFriendAskInfoList.Select(ask => ask.PlayerId)),
            ("Gifts", Friends.GetFriendGameListRes()!.FriendGiftSends),
        ];

        // A miss counter of 0 is as good as none.
        return [.. held.SelectMany(each => Lines(each.Name, each.Value)).Where(line => !line.EndsWith(".FailCnt 0"))];
    }

    /// <summary>Fails with the lines in which the models now differ from the picture.</summary>
    public static void AssertStill(HashSet<string> picture, string when)
    {
        // Reads the same live models again. The message treats the picture as the client's view
        // and the present state as the server's, so the caller must have the models refilled from
        // the server in between.
        var now = Take();
        // A changed value shows up twice, as "- Gold 100" and "+ Gold 90", while an entry that
        // only one side has shows up once. The query is lazy and runs only when the message is
        // built.
        var lines = picture.Except(now).Select(line => $"- {line}").Concat(now.Except(picture).Select(line => $"+ {line}"));
        // SetEquals ignores order, so a list that was merely rearranged passes.
        if (!now.SetEquals(picture))
            throw new InvalidOperationException($"{when} the client (-) and the server (+) disagree:\n{string.Join('\n', lines)}");
    }

    /// <summary>An entry of a list stays on one line, and their order does not count.</summary>
    static IEnumerable<string> Lines(string name, object? value) => value switch
    {
        null => [],
        DateTime time => [$"{name} {time:yyyy-MM-dd}"],
        IConvertible plain => [$"{name} {plain.ToString(CultureInfo.InvariantCulture)}"],
        ITuple => [$"{name} {value}"],
        IDictionary map => map.Keys.Cast<object>().SelectMany(key => Lines($"{name}.{key}", map[key])),
        IEnumerable list => list.Cast<object>().Select(entry => name + string.Concat(Lines("", entry))),
        _ => value.GetType().GetFields().Where(field => !field.IsStatic && !LazyStamps.Contains(field.Name))
            .SelectMany(field => Lines($"{name}.{field.Name}", field.GetValue(value))),
    };
}
