/*
 * Opens the collection page and taps cards that the newcomer need not own, to see them tried on
 * the hero, whom the camera then shows from behind and close up.
 */
namespace Tour;

/// <summary>The collection page: a newcomer's, and its preview in a legend's armour and arms, from all sides.</summary>
sealed class DictionaryStop : LobbyStop
{
    protected override double Pause => 2.5;

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoDictionaryWindow();
        Look("weapons");

        var page = Scenes.FindOne<DictionaryWindow>()!;
        play.Tap(page.controller.cards.Cards[1].Node);
        Look("tried");
        play.Tap(page.controller.mainTabController.TabList[1].Node);
        play.Seconds(1);
        // The three cards are copied to a list first, so the loop does not depend on the page's
        // collection while taps change the page.
        foreach (var card in page.controller.cards.Cards.Take(3).ToList())
            play.Tap(card.Node);
        Look("armor");
        page.lobbyHeroTouchContoller!.AutoCamCape();
        Look("behind");
        page.lobbyHeroTouchContoller!.AutoCamHead();
        Look("face");
        play.Tap(page.controller.cards.Cards[2].detailButton!);
        Look("explained");
    }
}
