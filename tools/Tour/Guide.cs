using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO.Enumeration;

namespace Tour;

/// <summary>Leads through the stops one by one, and keeps what came of them.</summary>
sealed class Guide(TourOptions options)
{
    /// <summary>Long enough for a window's opening to have ended.</summary>
    const double SettlingSeconds = 1;

    readonly List<string> pictures = [];
    readonly HashSet<string> seen = [];
    int failures;

    /// <summary>True when every stop was reached and none failed.</summary>
    public bool Lead()
    {
        Directory.CreateDirectory(options.Folder);
        var stops = Stop.FindAll().ToList();
        foreach (var stop in options.Names.Count == 0 ? stops : options.Names.SelectMany(name => Choose(stops, name)).Distinct())
            Visit(stop);

        if (options.Names.Count == 0)
            ScreensNotSeen().ForEach(Visit);

        if (pictures.Count > 0)
            ContactSheet.Save(pictures, options.Folder);

        Console.WriteLine($"{pictures.Count} pictures in {options.Folder}, {failures} failed");
        return failures == 0;
    }

    List<Stop> Choose(List<Stop> stops, string name)
    {
        var chosen = stops.FindAll(IsMeant);
        if (chosen.Count == 0)
            chosen.AddRange(PrefabStop.FindAllPrefabs().Where(IsMeant));
        if (chosen.Count == 0)
            Fail(name, ["No stop and no prefab has this name."]);
        return chosen;

        bool IsMeant(Stop stop) => FileSystemName.MatchesSimpleExpression(name, stop.Name);
    }

    List<PrefabStop> ScreensNotSeen()
    {
        using var stage = new Stage(nameof(ScreensNotSeen), options.Folder);
        return [.. PrefabStop.FindAllPrefabs().Where(prefab => !seen.Contains(prefab.Name) && prefab.IsScreen())];
    }

    void Visit(Stop stop)
    {
        var errors = new ConcurrentQueue<string>();
        Log.Sink = (level, text) =>
        {
            if (level == LogLevel.Error)
                errors.Enqueue(text);
            else
                Log.ToConsole(level, text);
        };

        var watch = Stopwatch.StartNew();
        Screen.SetSize(options.Width, options.Height);
        using (var stage = new Stage(stop.Name, options.Folder))
        {
            try
            {
                Game.Step(0);
                stop.Visit(stage);
                if (stage.Pictures.Count == 0)
                {
                    stage.Play(SettlingSeconds);
                    stage.Shoot();
                }
            }
            catch (Exception failure)
            {
                errors.Enqueue(failure.ToString());
                stage.Shoot("failed");
            }

            pictures.AddRange(stage.Pictures);
            seen.UnionWith(stage.Panels.Append(stop.Name));
        }

        Log.Sink = Log.ToConsole;
        if (errors.IsEmpty)
            Console.WriteLine($"ok      {stop.Name} ({watch.Elapsed.TotalSeconds:0.0} s)");
        else
            Fail(stop.Name, errors.Distinct());
    }

    void Fail(string name, IEnumerable<string> reasons)
    {
        failures++;
        Console.WriteLine($"FAILED  {name}");
        foreach (var reason in reasons)
            Console.WriteLine($"        {reason}");
    }
}
