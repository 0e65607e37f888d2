/*
 * Holds the small steps that the answer handlers share: crediting goods, looking up held mail and
 * challenges, writing an awakening, converting photos and announcing friends. The methods keep no
 * state of their own; they work on the models reached through ModelCenter, and the lookups return
 * the held entries themselves, so a caller that changes one changes the model.
 */
using Brimzel.Character;
using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>The steps that several handlers take.</summary>
static class HandlerSteps
{
    /// <summary>A box among rewards is not credited: it arrives as a mail.</summary>
    public static void FetchBoxes(List<GoodsInfo>? rewards)
    {
        // A null or empty list, or one without such goods, sends no request.
        if (rewards?.Exists(goods => goods.Type == eGoodsType.Rirer) == true)
            ModelRequest.RefreshMail();
    }

    public static void GrantAndFetchBoxes(List<GoodsInfo>? rewards)
    {
        ModelCenter.Inventory.AddGoods(rewards);
        FetchBoxes(rewards);
    }

    public static void CountSeasonQuest(eSeasonQuestCategory category, int count = 1) =>
        ModelCenter.SeasonQuest.AddCount(category, count);

    /// <summary>
    /// Gives null when no challenge list is held or no entry has the slot, so callers must allow
    /// for both.
    /// </summary>
    public static ChallengeDailyInfo? DailyChallenge(int slot) =>
        ModelCenter.Player.ChallengeList?.DailyInfos?.Find(challenge => challenge.Slot == slot);

    /// <summary>
    /// Null ids select nothing. The result is a new list, so the mailbox can be replaced while it
    /// is being used.
    /// </summary>
    public static List<MailInfo> HeldMail(List<long>? ids) =>
        ModelCenter.Player.MailInfos.FindAll(mail => ids?.Contains(mail.Idx) == true);

    public static void TakeAwakening(EquipmentModel item, EquipInfo outcome)
    {
        // All awakening values are written before the status is reset and the hero updated, so
        // that both calls meet the new ones.
        item.Awakening = (eEquipmentAwakening)outcome.Awakening;
        (item.Awakening1Type, item.Awakening1Value) = (outcome.Awakening1Type, outcome.Awakening1Value);
        (item.Awakening2Type, item.Awakening2Value) = (outcome.Awakening2Type, outcome.Awakening2Value);
        item.ResetEquipmentStatusInfo();
        // The hero is updated only if the item is worn; the look is noted as changed either way.
        if (ModelCenter.Player.CurrentHero is { } hero && hero.IsEquipped(item))
            hero.UpdateEquipped(item.EquipParts);

        ModelCenter.Battle.NoteLookChanged();
    }

    /// <summary>The entries of a ranking that have a name and a flag to show.</summary>
    public static IEnumerable<SRankPointInfo> Presentable(SRankPointInfo[]? ranking) =>
        (ranking ?? []).Where(entry => entry.PlayerIconInfo is { Nickname.Length: > 0, Country.Length: > 0 });

    public static void ConvertPhotos(IEnumerable<PlayerIconInfo?> icons)
    {
        // Missing icons are dropped by OfType. The address is replaced in place, so passing the
        // same icon again would convert an already converted address.
        foreach (var icon in icons.OfType<PlayerIconInfo>())
            icon.PhotoUrl = Utils.ConvertPhotoUrl(icon.PhotoUrl);
    }

    public static void AnnounceFriends(bool list, bool asks)
    {
        if (list)
            ModelCenter.Friends.ExecuteOnFriendListUpdate();

        if (asks)
            ModelCenter.Friends.ExecuteOnFriendAskListUpdate();

        // The guide is checked whichever flags are set, after the listeners have been told.
        ModelCenter.Guide.CheckFriends(notify: true);
    }

    /// <summary>Tells the battle connection of a battle that the player left unfinished, if there is one.</summary>
    public static void OfferReconnect(ReconnectBattleServerInfo? battle)
    {
        if (battle != null)
            IBattleEntry.Current?.OfferReconnect(battle);
    }
}
