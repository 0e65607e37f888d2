/*
 * Resizes the window while a page is open, notes where each visible widget lies, and compares this
 * with the same page opened afresh at that size, so a layout worked out only on opening is caught.
 */
namespace Client.Tests;

/// <summary>What lies on a page has its place in any window, also when the window changes while it is shown.</summary>
public sealed class WindowShapeTests : LobbyTest
{
    [Theory]
    [InlineData(LobbyTarget.Skin)]
    [InlineData(LobbyTarget.SeasonQuest)]
    [InlineData(LobbyTarget.Equipment)]
    [InlineData(LobbyTarget.Shop, eShopCategory.Gacha)]
    [InlineData(LobbyTarget.Shop, eShopCategory.GoldGem)]
    public void EverythingStandsWhereItStandsOnAPageThatWasOpenedAtThatShape(LobbyTarget page, eShopCategory tab = default)
    {
        Play.EnterLobby();
        Open();
        // Starts narrow, goes wide and ends in between, so the page has to both grow and shrink.
        foreach (var width in (int[])[960, 1680, 1280])
        {
            Engine.Screen.SetSize(width, 720);
            Play.Seconds(1);
            var kept = Places();
            Inject.Tap(Key.Escape);
            Play.Seconds(2);
            Open();
            Assert.Equal(Places(), kept);
        }

        void Open()
        {
            if (page == LobbyTarget.Shop)
                Lobby.OpenShopPopup(eShopType.Common, tab);
            else
                Lobby.Go(page, null);

            Settle();
        }

        // Lists node and centre, rounded to whole units, so tiny differences in placement do not
        // count. Without an open shop the current page is read.
        static List<string> Places()
        {
            var shown = Lobby.ShownShop ?? (Window)Lobby.CurrentFrameWindow!;
            return
            [
                .. shown.Node.All<Widget>(hidden: false).Where(widget => widget.InView)
                    .Select(widget => $"{widget.Node} {widget.Bounds.Center:0}"),
            ];
        }
    }
}
