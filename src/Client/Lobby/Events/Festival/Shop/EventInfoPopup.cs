/*
 * Names the running festival's coin, found through ReferenceValue2 of the EventPage row, and falls
 * back to a general text when there is no such row or no coin for it.
 */
using static GameTextManager;

/// <summary>Explains the festival's coin.</summary>
public sealed class EventInfoPopup : LobbyPopup
{
    public Label desc = null!;

    protected override void Redraw()
    {
        var coin = FestivalPage.Running(eEventContentChangeType.EventPage) is { } page
            ? EventCoinData.Instance.GetData(page.ReferenceValue2)
            : null;
        desc.Text = coin is null
            ? GetText(GameTextTag.event_exchange_info)
            : GetText(GameTextTag.event_NewLegendaryArmor_popup_desc, GetText(coin.NameKey));
    }
}
