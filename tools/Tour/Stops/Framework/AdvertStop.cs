/*
 * Plays an in-house advert from two local servers, one for the offer and one for the player page
 * it names. The page must be served first, since its address goes into the offer.
 */
using System.Text;
using G.Util;
using Tolvan;

namespace Tour;

/// <summary>An advert from a scripted gate, while it counts down and when it can be closed.</summary>
sealed class AdvertStop : Stop
{
    const string Player = """
        <meta name=message content=onPlayerReady data-at=0><meta name=message content="state:1" data-at=0.1>
        <input type=hidden id=duration value=5>
        <center><img src="sprite:Advert"><h1>Another game of ours</h1><p>Tap anywhere to learn more.</p></center>
        """;

    public override void Visit(Stage stage)
    {
        var pages = stage.Hold(new PlainServer((_, _) => ScriptedServer.Http(Encoding.UTF8.GetBytes(Player))));
        var offer = $$"""{"AdUrl":"{{pages.Address}}/ads_player.html?landscape=1","LandingUrl":"https://landing.invalid/"}""";
        InHouseAd.GateAddress = stage.Hold(new PlainServer((_, _) => ScriptedServer.Http(GCompressor.Compress(offer)))).Address;

        InHouseAd.ShowInHouseAd("test", _ => { });
        // Waits for the page's own element, and counts a panel that does not exist yet as not
        // ready.
        stage.Await(() => Scenes.FindOne<HtmlPanel>()?.Has("duration") == true);
        stage.Play(2.5);
        stage.Shoot("counting");
        // 7.5 seconds in all, past the page's duration of 5.
        stage.Play(5);
        stage.Shoot("closable");
    }
}
