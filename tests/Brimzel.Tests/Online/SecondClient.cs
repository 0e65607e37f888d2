using System.Text.Json;
using Engine;

namespace Brimzel.Tests;

/// <summary>
/// A whole client in a process of its own, since there is one game a process. Its clock moves only on an order,
/// so it keeps in step with the test's client and servers however busy the machine is.
/// </summary>
/// <param name="link">The game's link that it was started by, if any.</param>
sealed class SecondClient(string gate, string dataFolder, string? link = null) : IDisposable
{
    const string ViewMark = "View: ";

    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    readonly ChildProcess process = new(
        ["dotnet", typeof(SecondClient).Assembly.Location, dataFolder, "--server", gate, .. link is null ? (string[])[] : ["--link", link]]);

    /// <summary>Waits until the order is carried out.</summary>
    public BattleView Obey(Order order, string code = "")
    {
        process.Tell($"{order} {code}");
        var view = JsonSerializer.Deserialize<BattleView>(process.Expect($"^{ViewMark}(.*)").Groups[1].Value, Json)!;
        Assert.Empty(view.Errors);
        return view;
    }

    /// <summary>Ends the process as a crash would.</summary>
    public void Dispose() => process.Dispose();

    static void Main(string[] arguments)
    {
        List<string> errors = [];
        Log.Sink = (level, text) =>
        {
            Log.ToConsole(level, text);
            if (level == LogLevel.Error)
                errors.Add(text);
        };

        Game.Start(arguments[0]);
        Rand.Seed(2);
        var line = CommandLine.Parse(arguments[1..]);
        ((RecordingDevice)Device.Current).Link = line.Link;
        var player = new Duellist(new Playthrough(() => Session.Begin(line)));
        while (Console.ReadLine()?.Split(' ') is [var order, var code])
        {
            var view = player.Obey(Enum.Parse<Order>(order), code) with { Errors = errors };
            Console.WriteLine(ViewMark + JsonSerializer.Serialize(view, Json));
        }
    }
}
