/*
 * Feeds pages to an HTML panel and checks the labels, boxes, pictures and requests that come of
 * them. The constructor makes the panel's signals write to told, which serves both as the record
 * to compare and as the sign that a page is ready. Network tests let Answer serve a loopback
 * listener from a background task while the test waits with Await, so they wait for the panel and
 * for the task's result before comparing.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public sealed class HtmlPanelTests : GameTest
{
    readonly HtmlPanel panel = HtmlPanel.Create("page");
    readonly List<string> told = [];

    public HtmlPanelTests()
    {
        panel.Loaded.Add(_ => told.Add("loaded"));
        panel.Failed.Add(_ => told.Add("failed"));
        panel.Message.Add(told.Add);
        panel.Visible = true;
    }

    List<string> Lines => panel.Node.All<Label>().ConvertAll(label => label.DrawnText);

    /// <summary>
    /// A bar separates labels. In the first case the line break and spaces shrink to one space, br
    /// breaks inside a label, and an unclosed p still starts a new one. Later cases cover a stray
    /// closing tag, a lone &lt; kept as text, a &gt; inside a quoted attribute, and a refused
    /// picture address that leaves its alt text.
    /// </summary>
    [Theory]
    [InlineData("<p>one\n  two<br>three<p>four &amp; &#53;", "one two\nthree|four & 5")]
    [InlineData("<title>no</title><style>p>b{}</style><script>if (a<b) '</p>'</script><!-- <p>no --><blink>yes</blink>", "yes")]
    [InlineData("<ol><li>a<li>b</ol></div><b>1 < 2 [FF0000]", "a|1.|b|2.|1 < 2 [FF0000]")]
    [InlineData("<table><tr><th>a<th title='x>y'>b<tr><td>c</table><img src=file:///etc/passwd alt=gone>", "a|b|c|gone")]
    public void PagesAreReadAsABrowserWould(string html, string expected)
    {
        Show(html);
        Assert.Equal(expected, string.Join('|', Lines));
    }

    [Fact]
    public void EndlessNestingDoesNoHarm()
    {
        // This leaves 40,000 elements open. Reading or laying them out by plain recursion could
        // exhaust the stack, which .NET cannot catch.
        Show(string.Concat(Enumerable.Repeat("<div><b>", 20_000)) + "deep");
        Assert.Equal(["deep"], Lines);
    }

    [Fact]
    public void FieldsAreSetAndReadByIdAndSurviveANewWidth()
    {
        Show("<input id=user><textarea id=body></textarea><input type=hidden id=length value=15>");
        panel.SetValue("user", "O'Neil \"<b>\"");
        // The field becomes read-only after its value is set, so the x typed below must not reach
        // it.
        panel.SetReadOnly("user");
        panel.SetValue("missing", "skipped");
        Type("user", "x");
        Type("body", "Hello");

        // Narrower margins force a new layout, which must carry over both the set and the typed
        // text.
        panel.SetMargins(100, 0, 100, 0);
        Frames();

        Assert.Equal(["O'Neil \"<b>\"", "Hello"], panel.Node.All<TextBox>().Select(box => box.Text));
        // The hidden field has no box on the page but still answers by its id; an unknown id gives
        // null.
        Assert.Equal(("Hello", "15", null), (panel.GetValue("body"), panel.GetValue("length"), panel.GetValue("missing")));
    }

    [Fact]
    public void MessagesComeAtTheirTimesAndTapsAreToldFromTheTopLeft()
    {
        Show("<meta name=message content=end data-at=2><meta name=message content=start>");
        Seconds(1);
        panel.Paused = true;
        // Paused time does not count: one second before and 1.1 after make 2.1, just past the 2 at
        // which the end message is due.
        Seconds(5);
        Assert.Equal(["loaded", "start"], told);

        panel.Paused = false;
        panel.Tapped.Add(at => told.Add(at == new Vector2(0.25f, 0.75f) ? "tap" : $"{at}"));
        // The click lies a quarter up from the bottom; the panel tells shares of its size from the
        // top, hence 0.75.
        Inject.Click(Screen.Size / 4);
        Seconds(1.1);
        Assert.Equal(["loaded", "start", "tap", "end"], told);
    }

    [Fact]
    public void LinksLoadInThePanelAndMailGoesToTheDevice()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        string? request = null;
        Task.Run(() => request = Answer(server, "<a id=mail>Write to us</a>"));

        Show("<a href=next.html>Next</a> and some plain text", $"http://{server.LocalEndpoint}/help/index.html");
        TapFirstLetter();
        // The second "loaded" and the request arrive from different threads, so both are awaited.
        Await(() => told.Count == 2 && request is not null);
        Assert.StartsWith("GET /help/next.html ", request);

        // The file link does nothing when tapped and the mail link goes to the device; neither may
        // load a page, so told stays at two entries.
        foreach (var link in new[] { "file:///etc/passwd", "mailto:help@example.com" })
        {
            panel.SetLink("mail", link);
            TapFirstLetter();
        }

        Assert.Equal(["mailto:help@example.com"], ((RecordingDevice)Device.Current).Opened);
        Assert.Equal(["loaded", "loaded"], told);

        panel.Load("file:///etc/passwd");
        Await(() => told.Count == 3);
        Assert.Equal("failed", told[^1]);
    }

    [Fact]
    public void APictureIsFetchedAndAFormIsSentWithoutItsPassword()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        (string? Picture, string? Form) requests = default;
        // The parts are evaluated from left to right: the first connection gets the picture, the
        // second the page. The pair is assigned only when both have been served.
        Task.Run(() => requests = (Answer(server, new Texture(30, 20).ToPng()), Answer(server, "<p>Thanks")));
        Show("""
            <img src=logo.png><form action=send><input name=text value="a b"><input name=pin type=password value=7>
            <input name=agree type=checkbox><input name=news type=checkbox><button>Send</button></form>
            """, $"http://{server.LocalEndpoint}/");
        Assert.Contains(panel.Node.All<Picture>(), picture => picture.Size == new Vector2(30, 20));

        // This ticks the first box, agree. The second stays off and so is absent from the request,
        // as is the password.
        Hand.Tap(panel.Node.All<Sprite>().First(sprite => sprite.SpriteName == "Check_Off"));
        Hand.Tap(panel.Node.All<Sprite>().First(sprite => sprite.SpriteName == "Btn_Enable"));
        Await(() => told.Count == 2 && requests.Form is not null);

        Assert.Equal(["Thanks"], Lines);
        Assert.Equal(("GET /logo.png HTTP/1.1", "GET /send?text=a%20b&agree=on HTTP/1.1"), requests);
    }

    static string? Answer(TcpListener server, string html) => Answer(server, Encoding.UTF8.GetBytes(html));

    static string? Answer(TcpListener server, byte[] body)
    {
        using var client = server.AcceptTcpClient();
        var reader = new StreamReader(client.GetStream());
        var request = reader.ReadLine();
        // The request's headers are read up to the blank line, or to the end if the peer closes
        // early.
        while (reader.ReadLine() is { Length: > 0 })
        {
        }

        // Closing after each answer makes the next request open a connection of its own, which the
        // next call accepts.
        var head = $"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n";
        client.GetStream().Write([.. Encoding.UTF8.GetBytes(head), .. body]);
        return request;
    }

    void Show(string html, string address = "")
    {
        panel.LoadHtml(html, address);
        // The record is not cleared, so this waits only for the first page of a test; later loads
        // need their own count.
        Await(() => told.Count > 0);
    }

    void Type(string id, string text)
    {
        panel.Focus(id);
        Inject.Text(text);
        Frames();
    }

    void TapFirstLetter()
    {
        Inject.Click(Ui.ToScreen(panel.Node.Down<Label>()!.Corner(Pivots.Left) + new Vector2(4, 0)));
        Frames();
    }
}
