using Brimzel.Design;

namespace Client;

/// <summary>The side of a festival's page: how long it runs, what the day still pays, and the ways to more coins.</summary>
public abstract class FestivalPanel : View
{
    /// <summary>The tab on which the event's shop opens.</summary>
    protected virtual eShopCategory ShopTab => eShopCategory.None;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <summary>At midnight the day's counters begin again; what plays beside them goes on.</summary>
    protected override ISignal[] Signals => Lobby.passTheDayTimer is { } day ? [day.OnTimeEnd] : [];

    FestivalPage Page => Node.Up<FestivalPage>()!;

    public void OnClickBattleRoomButton() => Lobby.GoBattleRoomWindow();

    public void OnClickFreeRewardButton() => Lobby.OpenFreeRewardWindow(onClose: OnPopupClose);

    public void OnClickRouletteButton() => Lobby.OpenRouletteWindow(onClose: OnPopupClose);

    public void OnClickShopButton() => Lobby.OpenShopPopup(eShopType.Event, ShopTab, Page.UpdateUI);

    /// <summary>What that screen has paid is shown at once.</summary>
    protected void OnPopupClose(object? _) => Page.UpdateUI();

    /// <summary>How much of what a day pays at most was taken. Where nothing more is paid, that is all.</summary>
    protected static float ShareOf(int taken, int? most) => most is > 0 ? taken / (float)most : 1;

    /// <param name="date">How this page writes a date.</param>
    protected static string PeriodOf(EventContentsChange? run, string date)
    {
        return run is null
            ? ""
            : $"{Write(run.StartTime)} 00:00 ~ {Write(run.EndTime.AddDays(-1))} 23:59 ({GameTextManager.GetText(GameTextTag.record_time)})";

        string Write(DateTime day) => day.ToStringEx(date);
    }
}
