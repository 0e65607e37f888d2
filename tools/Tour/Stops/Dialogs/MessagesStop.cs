using Tolvan;
using TolvanGame;

namespace Tour;

/// <summary>The busy indicator, and every kind of message.</summary>
sealed class MessagesStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        using (DialogManager.ShowIndicator("Signing in"))
        {
            stage.Play(1);
            stage.Shoot("busy");
        }

        Dialogs.SystemEventMessage("You have reached the Senior league!");
        Dialogs.SystemMessage("The room code was copied.", duration: 2);
        Dialogs.LackGoods(eGoodsType.Gold);
        stage.Play(1);
        stage.Shoot("messages");
        stage.Play(2);

        Dialogs.ShowResultNotice("Purchase complete");
        Dialogs.serverNotification.Set(new AliveRes
        {
            Seq = 1,
            Title = "Maintenance",
            Message = "The arena closes for a short while.",
            Sub = "Time left",
            RemainedTime = TimeSpan.FromMinutes(9),
        });
        stage.Play(1);
        stage.Shoot("notices");
    }
}
