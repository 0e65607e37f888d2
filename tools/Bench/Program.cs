/*
 * Runs either one of Bench's own commands, some of which measurements start in processes of their
 * own, or the measurements themselves. A command must come first and returns before any
 * measurement is created; otherwise the words left choose figures, and the exit code is 0, 1 after
 * a fault or 2 for an unknown name.
 */
using Bench;
using Brimzel;

if (args is [BareWindow.Command])
    return BareWindow.Show();

if (args is [ProvingScene.Command, .. var options])
    return Launcher.Run(options, _ => ProvingScene.Build());

if (args is [MemoryHeld.Command])
    return MemoryHeld.Play();

if (args is [MatchWatch.Command, .. var match])
    return MatchWatch.Run(match);

if (args is [AttackRange.Command, .. var range])
    return AttackRange.Run(range);

if (args is [EvenDuels.Command, .. var share])
    return EvenDuels.Run(share);

if (args is [StartLobby.Command, .. var gameOptions])
    return Launcher.Run(gameOptions, StartLobby.PlayToLobby);

if (args is [HiddenLobby.Command, .. var hiddenOptions])
    return Launcher.Run(hiddenOptions, HiddenLobby.Idle);

// "--cores 4 frame" leaves only "frame" as a name. A count that is no number above 0 does not
// match, so "--cores" itself is then reported as an unknown figure.
if (args is [Measurement.CoresOption, var cores, .. var names] && int.TryParse(cores, out var count) && count > 0)
    (Measurement.Cores, args) = (count, names);

var all = Measurement.FindAll();
if (args.FirstOrDefault(name => !all.Any(measurement => measurement.Answers(name))) is { } unknown)
{
    Console.Error.WriteLine($"There is no figure \"{unknown}\". Usage: Bench [{Measurement.CoresOption} N] [NAME…], by figure or by family.");
    Console.Error.WriteLine(string.Join(' ', all.SelectMany(measurement => measurement.Names)));
    return 2;
}

// The report needs the names too, because a measurement runs whole: "online.tick" also plays the
// soak battles, whose figure is then not printed, though their faults still count.
var report = new Report(args);
foreach (var measurement in all.Where(measurement => args.Length == 0 || args.Any(measurement.Answers)))
    report.Take(measurement);

return report.HasFaults ? 1 : 0;
