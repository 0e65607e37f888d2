namespace Tour;

/// <summary>Reminders that fall due in the lobby.</summary>
sealed class NotificationsStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Hold(new Playthrough()).EnterLobby();

        Option.Instance.ScheduleLocalPush(Option.eLocalPush.BattleStarEventStart, seconds: 1);
        Tolvan.Notification.SendNotification(9, 1500, new("A gift is waiting", "Your friend has sent you gold.", 1, UiColors.Gold)
        {
            BigIcon = "Home_Icon_Mail",
            Actions = [new("open", "Open", null), new("later", "Later", null)],
        });
        stage.Play(2);
    }
}
