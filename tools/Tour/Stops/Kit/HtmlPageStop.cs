/*
 * Loads a sample page into an HTML panel and shoots it twice: as it loads, and with its form
 * filled in and scrolled to the end. The panel's visibility doubles as the signal that loading is
 * done, and the ids in Sample are the names by which Visit reaches the form's fields.
 */
namespace Tour;

/// <summary>The page panel with one of everything that a page can hold.</summary>
sealed class HtmlPageStop : Stop
{
    /// <summary>
    /// Items, rows, cells and options are left unclosed, as HTML allows, so the parser has to end
    /// them by itself.
    /// </summary>
    const string Sample = """
        <h1>Season of the Jade Gate</h1>
        <p>The gate opens on <b>Friday</b>. Win battles to climb the leagues &amp; collect what waits at each step; the
        <a href="rules.html">rules of the season</a> tell how points are counted, and what happens to them when it ends.
        <img src="sprite:League_12" width=72>
        <ul><li>Three new weapons<li>A new arena, with bushes to hide in and a zone that shrinks</ul>
        <h2>Odds</h2>
        <table><tr><th>Rarity<th>What is inside<th>Chance<tr><td>Rare<td>One weapon or piece of armour<td>12.5 %
        <tr><td>Legend<td>One weapon, and a ticket for a skin of your choice<td>0.4 %</table>
        <hr>
        <form action="send">Your nickname<input id=name name=name>What happened?<textarea id=body name=body></textarea>
        <select name=topic><option>Account<option>Payment</select><button>Send</button></form>
        """;

    public override void Visit(Stage stage)
    {
        stage.Backdrop(UiColors.Basalt3);
        var panel = HtmlPanel.Create("page");
        panel.SetMargins(Screen.Width / 6, 40, Screen.Width / 6, 40);
        // Added before LoadHtml, so that the event cannot be missed however soon the page is
        // ready.
        panel.Loaded.Add(_ => panel.Visible = true);
        panel.LoadHtml(Sample);
        stage.Await(() => panel.Visible);
        stage.Shoot("top");

        panel.SetValue("name", "Aldric");
        panel.SetReadOnly("name");
        // Injected text names no field, so the focus has to be on the textarea before the typing
        // starts.
        panel.Focus("body");
        Inject.Text("My hero stood still after the gate had closed, and the battle went on without him for a minute or more. 안녕하");
        Inject.Compose("세");
        panel.Node.Down<Scroll>()!.Amount = 1;
        ToastLine.Show("Copied to the clipboard.");
        stage.Play(0.3);
        stage.Shoot("form");
    }
}
