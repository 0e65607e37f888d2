/*
 * Walks through a list of promotions by callbacks, one window at a time. CheckPromoEvents requests
 * the list unless the stored time still lies ahead, and ShowEvents opens one item and calls itself
 * for the next when that window reports that it was closed. A window that never reports back
 * therefore holds up onFinished.
 */
using System.Globalization;
using TolvanGame;

namespace Tolvan;

/// <summary>Shows the server's promotions one after the other, unless the player has had enough of them for today.</summary>
public static class PromoEvents
{
    const string DoNotShowUntilKey = "EventDoNotShowUntil";

    public delegate void OnOpenPromoEventWindow(string? imageUrl, string? destUrl, OnCloseWindow onCloseWindow);

    public delegate void OnCloseWindow(bool doNotShowAgainToday);

    public delegate void OnFinishedDelegate();

    static WebClient Web => WebClient.GetInstance(null, DontDestroy: true);

    public static void CheckPromoEvents(OnOpenPromoEventWindow onOpen, OnFinishedDelegate onFinished)
    {
        if (DateTime.Now < GetDoNotShowUntil())
            onFinished();
        else
            Web.RequestEventsList((_, list) => ShowEvents(list ?? [], 0, onOpen, onFinished));
    }

    public static void ShowEvents(List<EventItem> list, int index, OnOpenPromoEventWindow onOpen, OnFinishedDelegate onFinished)
    {
        // Also reached with an empty list, and after a refusal, which passes list.Count as the
        // index.
        if (index >= list.Count)
        {
            onFinished();
            return;
        }

        onOpen(list[index].Image, list[index].Uri, doNotShowAgainToday =>
        {
            if (doNotShowAgainToday)
                ResetDoNotShowUntil();

            ShowEvents(list, doNotShowAgainToday ? list.Count : index + 1, onOpen, onFinished);
        });
    }

    /// <summary>
    /// Text that is no number gives 0, which is DateTime.MinValue, so promotions are shown.
    /// </summary>
    public static DateTime GetDoNotShowUntil() => DateTime.FromBinary(
        long.TryParse(Settings.GetString(DoNotShowUntilKey), CultureInfo.InvariantCulture, out var stored) ? stored : 0);

    /// <summary>
    /// The next local midnight: set at 15:00, it holds for nine hours.
    /// </summary>
    public static void ResetDoNotShowUntil() =>
        Settings.Set(DoNotShowUntilKey, DateTime.Today.AddDays(1).ToBinary().ToString(CultureInfo.InvariantCulture));
}
