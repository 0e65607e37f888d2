/*
 * Sets one reminder at a time in the guide's model, follows it by tap from the helper button, and
 * checks that the right screen opens and the reminder is no longer active. Each round clears the
 * list first and ends on the home page, so no round depends on the one before. The last part
 * reaches the gifts by their own button instead.
 */
namespace Client.Tests;

/// <summary>The list of what waits for the player in the lobby.</summary>
public sealed class GuideHelperTests : LobbyTest
{
    static GuideModel Guide => ModelCenter.Guide;

    [Fact]
    public void EachReminderIsCountedLeadsToItsScreenAndIsDoneThen()
    {
        Play.EnterLobby();
        foreach (var (line, screen) in new[]
                 {
                     (eGuideHelperType.Mail, LobbyTarget.Mail), (eGuideHelperType.UserLevel, LobbyTarget.Profile),
                     (eGuideHelperType.Quest, LobbyTarget.Quest), (eGuideHelperType.ShopDaily_Refresh, LobbyTarget.Shop),
                     (eGuideHelperType.UserBuff, LobbyTarget.UserBuff), (eGuideHelperType.LobbyAD, LobbyTarget.FreeReward),
                 })
        {
            Guide.guideHelperList.Clear();
            // The list was cleared directly, so the event is raised by hand to make the button
            // hide its count.
            Guide.OnChangeGuideHelper.Raise();
            Assert.False(Hand.Sees("guideHelperButton/guideCount"));

            Guide.SetGuideHelper(line, 1);
            Assert.Equal("1", Hand.Read("guideHelperButton/guideCount"));
            Play.Tap("guideHelperButton");
            Play.Until(() => Hand.Sees("GuideHelperElement"));
            Play.Seconds(0.5);
            Play.Tap("GuideHelperElement");
            Play.Until(() => Lobby.Links.Find<Window>(screen) is { IsShown: true }, what: $"{screen}");
            Assert.DoesNotContain(Guide.guideHelperList, entry => entry.type == line && entry.isActive);

            Play.Seconds(1);
            Lobby.GoHomewWindow();
            Play.Seconds(1.5);
            // Popups that come up at home are answered, or they would cover the helper button in
            // the next round.
            Play.AnswerPopups();
        }

        // The gifts' own button settles it as well.
        Guide.SetGuideHelper(eGuideHelperType.LobbyAD, 5);
        Play.Tap("freeRewardButton");
        Play.Until(() => Scenes.FindOne<FreeRewardWindow>() is { IsShown: true });
        Play.Seconds(0.5);
        Inject.Tap(Key.Escape);
        // The window counts as closed whether it is gone from the scene or only hidden.
        Play.Until(() => Scenes.FindOne<FreeRewardWindow>() is null or { IsShown: false });
        Assert.DoesNotContain(Guide.guideHelperList, entry => entry is { type: eGuideHelperType.LobbyAD, isActive: true });
    }
}
