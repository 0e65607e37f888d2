/*
 * Raises the busy indicator and then the messages in two groups, each with one picture. Time is
 * played between the groups so that the first does not crowd the second.
 */
using Tolvan;
using TolvanGame;
using static GameTextManager;
using static GameTextTag;

namespace Tour;

/// <summary>The busy indicator, and every kind of message.</summary>
sealed class MessagesStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        // The indicator lasts as long as this block, so its picture must be taken inside.
        using (DialogManager.ShowIndicator(GetText(login_connecting)))
        {
            stage.Play(1);
            stage.Shoot("busy");
        }

        Dialogs.SystemEventMessage(GetText(gamemode_open_new));
        Dialogs.SystemMessage(GetText(notice_copy_1), duration: 2);
        Dialogs.LackGoods(eGoodsType.Gold);
        stage.Play(1);
        stage.Shoot("messages");
        // With the second before, three seconds have passed, longer than the two given to the copy
        // message.
        stage.Play(2);

        Dialogs.ShowResultNotice(GetText(receive_complete));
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
