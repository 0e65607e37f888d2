/*
 * Schedules reminders on the device's notification tray, moves time on with Seconds, and checks
 * what is pending, what arrives and which cards remain. Box is the common content, varied by each
 * test with a copy. The last test leaves the tray and follows the push token to a scripted server.
 */
using TolvanGame;
using static Tolvan.Notification;

namespace Client.Tests;

/// <summary>Reminders from their scheduling to their cards, and the registration for push messages.</summary>
public sealed class ReminderTests : GameTest
{
    static readonly Content Box = new("Box", "It is ready.", Badge: 0, Color.FromBytes(0, 1, 2, 9));

    static NotificationTray Tray => Device.Current.Notifications;

    [Fact]
    public void AReminderNeedsANumberForItsIdAndCountsWholeSeconds()
    {
        List<bool> results = [];
        ScheduleUserNotification("2", "Title", "Body", 0, 3600, Box.Color, (result, _) => results.Add(result));
        ScheduleUserNotification("x", "Title", "Body", 0, 3600, Box.Color, (result, _) => results.Add(result));
        // The fraction is cut off, not rounded: 1.9 seconds are pending as 1.
        SendNotification(3, TimeSpan.FromSeconds(1.9), Box);

        Assert.Equal([true, false], results);
        // The accent packs the first three bytes of Box's colour, 0 * 65536 + 1 * 256 + 2 = 258,
        // and leaves out the fourth, 9.
        Assert.Equal([(2, 3600, 258), (3, 1, 258)], Tray.Pending.Select(each => (each.Id, each.Delay.TotalSeconds, each.Accent)));
    }

    [Fact]
    public void TheChannelDecidesWhetherACardComesSoundsAndStays()
    {
        List<(int Id, bool Sounds)> arrived = [];
        Tray.Arrived.Add(notification => arrived.Add((notification.Id, notification.Signals.Sound)));
        foreach (var importance in new[] { Importance.None, Importance.Low, Importance.Default, Importance.High })
        {
            CreateChannel($"{importance}", "", "", Color.Red, importance: importance);
            // The importance serves as id and sets the delay, so Low, Default and High, which are
            // 2, 3 and 4, come after 1200, 1300 and 1400 ms, in that order and within the 2
            // seconds waited.
            SendNotification((int)importance, 1000 + 100 * (int)importance, Box with { Channel = $"{importance}" });
        }

        Seconds(2);
        Assert.Equal([(2, false), (3, true), (4, true)], arrived);
        Assert.Equal(3, Hand.FindAll("card").Count);

        Seconds(10);
        Assert.Equal(4, Assert.Single(Tray.Showing).Id);
        ClearNotifications();
        Assert.False(Hand.Sees("card"));
    }

    [Fact]
    public void AButtonReachesItsHandlerAndARepeatingReminderComesAgain()
    {
        var handler = new Node("Chest").Add<Handler>();
        // Due first after 100 ms and again 2000 ms later, so the waits of 1 and then 2 seconds see
        // one arrival each.
        SendRepeatingNotification(1, 100, 2000, Box with { Badge = 5, Actions = [new("open", "Open", handler)] });
        Seconds(1);
        Hand.Tap("buttons");
        Frames();
        Assert.Equal(("open", 5, false), (handler.Heard, Tray.Badge, Hand.Sees("card")));

        Seconds(2);
        Assert.Equal("Box", Hand.Read("card/title"));
    }

    [Fact]
    public void ThePushTokenReachesTheServerOnlyWhileTheServiceIsAvailable()
    {
        using var server = new ScriptedServer { Otherwise = _ => ScriptedServer.Reply(new FcmRegisterRes()) };
        ScriptedGame.SignIn(server);
        RegisterPushNotificationDevice();
        Frames(5);
        Assert.Equal(7, dependencyStatus);

        Device.Current.Push.IsAvailable = true;
        RegisterPushNotificationDevice();
        Await(() => server.Sent<FcmRegisterReq>().Count == 2);

        Assert.Equal(0, dependencyStatus);
        // One distinct, non-empty id over both requests rules out that the attempt without the
        // service sent an empty one.
        Assert.NotEmpty(Assert.Single(server.Sent<FcmRegisterReq>().Select(request => request.RegistrationId).Distinct())!);
    }

    sealed class Handler : Component
    {
        public string? Heard { get; private set; }

        /// <summary>
        /// Receives the action's identifier, "open", and not its caption, "Open".
        /// </summary>
        public void OnAction(string identifier) => Heard = identifier;
    }
}
