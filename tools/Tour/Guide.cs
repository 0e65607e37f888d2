/*
 * Runs the tour from choosing stops to the final tally. Lead picks the stops and hands each to
 * Visit, which plays it once in English, or through FaultsIn once for each chosen language. Each
 * run goes through Play, which starts a fresh Stage, gathers warnings and exceptions as errors,
 * and adds to the shared lists of pictures and seen names. Those lists feed the contact sheet and
 * the search for unseen screens, so both come after the visits.
 */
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
    int stops;
    int failures;

    /// <summary>True when every stop was reached and none failed.</summary>
    public bool Lead()
    {
        if (options.Folder is not null)
            Directory.CreateDirectory(options.Folder);

        var all = Stop.FindAll().ToList();
        // Parts count from 1 and deal the stops out in turn: part 2 of 3 takes the indexes 1, 4, 7
        // and so on.
        var (part, parts) = options.Part;
        if (options.Names.Count == 0)
            all.Where((_, index) => index % parts == part - 1).ToList().ForEach(Visit);
        else
            options.Names.SelectMany(name => Choose(all, name)).Distinct().ToList().ForEach(Visit);

        // Only the whole tour knows what it has not seen.
        if (options.Names.Count == 0 && parts == 1)
            ScreensNotSeen().ForEach(Visit);

        // With no pictures the sheet would have zero columns, and cutting the list into chunks of
        // zero throws.
        if (options.Folder is not null && pictures.Count > 0)
            ContactSheet.Save(pictures, options.Folder);

        Console.WriteLine($"{stops} stops, {pictures.Count} pictures, {failures} failed");
        return failures == 0;
    }

    /// <summary>
    /// The name may hold the wildcards * and ?, and case does not matter. Prefabs are tried only
    /// when no stop matches, and a name that matches neither counts as a failure.
    /// </summary>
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

    /// <summary>
    /// Telling a screen from a part spawns the prefab, which needs a running game, hence the stage.
    /// The list is filled before that stage is disposed.
    /// </summary>
    List<PrefabStop> ScreensNotSeen()
    {
        using var stage = new Stage(nameof(ScreensNotSeen), options.Folder);
        return [.. PrefabStop.FindAllPrefabs().Where(prefab => !seen.Contains(prefab.Name) && prefab.IsScreen())];
    }

    void Visit(Stop stop)
    {
        stops++;
        var watch = Stopwatch.StartNew();
        // Without chosen languages only errors count, and the misfits of the texts are dropped.
        var faults = options.Languages is [] ? Play(stop, SystemLanguage.English, options.Folder).Errors : FaultsIn(stop);
        if (faults.Count == 0)
            Console.WriteLine($"ok      {stop.Name} ({watch.Elapsed.TotalSeconds:0.0} s)");
        else
            Fail(stop.Name, faults.Distinct());
    }

    /// <summary>
    /// What goes wrong at a stop in the chosen languages: errors, warnings, and texts that fit worse than the English ones.
    /// </summary>
    List<string> FaultsIn(Stop stop)
    {
        var faults = new List<string>();
        // The English misfits serve as the yardstick. They are played for only once another
        // language has a misfit, unless English came earlier in the list.
        List<(string View, LabelFault Fault)>? english = null;
        foreach (var language in options.Languages)
        {
            // File names carry no language, so with several languages the pictures of one would
            // overwrite those of another; then none are taken.
            var (errors, misfits) = Play(stop, language, options.Languages.Count == 1 ? options.Folder : null);
            faults.AddRange(errors.Select(error => $"{language}: {error}"));
            if (language == SystemLanguage.English)
            {
                english = misfits;
                faults.AddRange(english.Where(misfit => !misfit.Fault.IsByGrowth)
                    .Select(misfit => $"English, {misfit.View}: {misfit.Fault}"));
                continue;
            }

            foreach (var view in misfits.ToLookup(misfit => misfit.View, misfit => misfit.Fault))
            {
                english ??= Play(stop, SystemLanguage.English, folder: null).Misfits;
                // Compared view by view, so that a misfit in one picture does not excuse the same
                // one in another.
                var known = english.Where(misfit => misfit.View == view.Key).Select(misfit => misfit.Fault).ToList();
                faults.AddRange(LabelFit.Beyond(known, view).Select(fault => $"{language}, {view.Key}: {fault}"));
            }
        }

        return faults;
    }

    /// <param name="folder">Where the pictures go; null for none.</param>
    (List<string> Errors, List<(string View, LabelFault Fault)> Misfits) Play(Stop stop, SystemLanguage language, string? folder)
    {
        var errors = new ConcurrentQueue<string>();
        // Set before the stage is made, so that warnings from the game's start count against the
        // stop too.
        Log.Sink = (level, text) =>
        {
            if (level >= LogLevel.Warning)
                errors.Enqueue(text);
            else if (options.Folder is not null)
                Log.ToConsole(level, text);
        };

        Screen.SetSize(options.Width, options.Height);
        using var stage = new Stage(stop.Name, folder, language);
        try
        {
            Game.Step(0);
            stop.Visit(stage);
            // A stop that took no picture itself gets one here, once its screen has settled.
            if (!stage.HasShot)
            {
                stage.Play(SettlingSeconds);
                stage.Shoot();
            }
        }
        catch (Exception failure)
        {
            // An exception ends only this stop: it becomes one of its errors, and the screen is
            // shot as it was left.
            errors.Enqueue(failure.ToString());
            stage.Shoot("failed");
        }

        Log.Sink = Log.ToConsole;
        pictures.AddRange(stage.Pictures);
        // The stop's own name counts as seen, so a prefab of the same name is not visited again.
        seen.UnionWith(stage.Panels.Append(stop.Name));
        return ([.. errors], stage.Misfits);
    }

    void Fail(string name, IEnumerable<string> reasons)
    {
        failures++;
        Console.WriteLine($"FAILED  {name}");
        foreach (var reason in reasons)
            Console.WriteLine($"        {reason}");
    }
}
