/*
 * Maps lobby targets of the events area to the links that describe their windows, each with a
 * prefab path and, where needed, settings such as a title, guides or a waiting display. It is
 * plain data and opens nothing itself.
 */
namespace Client;

/// <summary>Mail and news, events, quests and daily gifts.</summary>
static class EventLinks
{
    /// <summary>
    /// The paths are plain strings that the compiler cannot check, so a prefab that is moved or
    /// renamed has to be changed here as well. A target entered twice raises no error, since the
    /// later row replaces the earlier one. Settings that a row leaves out keep the defaults of
    /// LobbyLink. The windows of Challenge and MonthlyCheckEvent may ask the server before they
    /// open, and their rows set Busy; the week boards and the personal one answer OpenReady at once
    /// and do without it.
    /// </summary>
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Mail] =
            new("Prefabs/UI/Lobby/Events/Mail/MailWindow") { Busy = Waiting.Dimmed, Guides = [eGuideHelperType.Mail] },
        [LobbyTarget.CheckInNewUser] = new("Prefabs/UI/Lobby/Events/CheckIn/CheckInNewUserWindow"),
        [LobbyTarget.CheckInReturnUser] = new("Prefabs/UI/Lobby/Events/CheckIn/CheckInReturnUserWindow"),
        [LobbyTarget.MonthlyCheckEvent] = new("Prefabs/UI/Lobby/Events/CheckIn/MonthlyCheckEventWindow") { Busy = Waiting.Dimmed },
        [LobbyTarget.PersonalCheckIn] = new("Prefabs/UI/Lobby/Events/CheckIn/PersonalCheckInWindow"),
        [LobbyTarget.FreeReward] =
            new("Prefabs/UI/Lobby/Events/FreeReward/FreeRewardWindow") { Guides = [eGuideHelperType.LobbyAD] },
        [LobbyTarget.Challenge] =
            new("Prefabs/UI/Lobby/Events/Challenges/ChallengeWindow") { Busy = Waiting.Dimmed, Guides = [eGuideHelperType.Challenge] },
        [LobbyTarget.Quest] =
            new("Prefabs/UI/Lobby/Events/Quests/QuestWindow") { Busy = Waiting.Dimmed, Guides = [eGuideHelperType.Quest] },
        [LobbyTarget.SeasonQuest] = new("Prefabs/UI/Lobby/Events/Season/SeasonQuestWindow")
        {
            Title = GameTextTag.seasonQuest_title,
            Guides = [eGuideHelperType.SeasonQuest_Refresh, eGuideHelperType.SeasonQuest_Reward],
        },
        [LobbyTarget.BattleStarEvent] = new("Prefabs/UI/Lobby/Events/Pass/BattleStarEventPopup") { Busy = Waiting.Dimmed },
        [LobbyTarget.BattlePassBuy] = new("Prefabs/UI/Lobby/Events/Pass/BattlePassBuyPopup"),
        [LobbyTarget.Notice] = new("Prefabs/UI/Lobby/Events/NoticePopup") { Args = [] },
        [LobbyTarget.DroneGift] = new("Prefabs/UI/Lobby/Events/Gifts/DroneGiftWindow"),
        [LobbyTarget.EventPage] = new("Prefabs/UI/Lobby/Events/Festival/Shop/EventPageWindow") { Title = GameTextTag.event_title },
        [LobbyTarget.GachaBoard] = new("Prefabs/UI/Lobby/Events/Festival/Cards/GachaBoardWindow") { Title = GameTextTag.event_title },
        [LobbyTarget.Marble] = new("Prefabs/UI/Lobby/Events/Festival/Dice/MarbleWindow") { Title = GameTextTag.event_title },
        [LobbyTarget.Roulette] = new("Prefabs/UI/Lobby/Events/Roulette/RouletteWindow"),
        [LobbyTarget.WBZ] = new("Prefabs/UI/Lobby/Events/Weekend/WBZWindow")
        {
            Title = GameTextTag.wbz_title,
            RememberedAs = eLobbyFrameWindow.WBZ,
            ReturnsAtOnce = true,
        },
    };
}
