/*
 * Schedules each kind of local reminder in the lobby and shoots it when it has come, then sends
 * one notification with two buttons.
 */
namespace Tour;

/// <summary>Reminders that fall due in the lobby.</summary>
sealed class NotificationsStop : LobbyStop
{
    protected override void Visit()
    {
        foreach (var reminder in Enum.GetValues<Option.eLocalPush>())
        {
            if (reminder == Option.eLocalPush.None)
                continue;

            // Due after one second and shot after two, so it has arrived by then.
            Option.Instance.ScheduleLocalPush(reminder, seconds: 1);
            stage.Play(2);
            stage.Shoot($"{reminder}");
        }

        Tolvan.Notification.SendNotification(9, 1500, new("A gift is waiting", "Your friend has sent you gold.", 1, UiColors.Gold)
        {
            BigIcon = "Home_Icon_Mail",
            Actions = [new("open", "Open", null), new("later", "Later", null)],
        });
        stage.Play(2);
        stage.Shoot("buttons");
    }
}
