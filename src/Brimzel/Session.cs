using Server;
using Tolvan;

namespace Brimzel;

/// <summary>One run of the game: the client, and the servers that it plays on.</summary>
public static class Session
{
    /// <summary>The title and the lobby both stand on it.</summary>
    const string FirstMap = "lobby";

    public static void Begin(CommandLine line)
    {
        ReadAhead.Sprites();
        StartUp.Begin();

        ReadAhead.Map(FirstMap);
        if (line.Server is { } gate)
            Account.TurnToServer(gate.AbsoluteUri);
        else
            StartLocalServers();
    }

    /// <summary>They start behind the splashes; the title screen is the first to need them.</summary>
    static void StartLocalServers()
    {
        var starting = LocalServers.StartAsync(Game.DataFolder, log: line => Log.Info($"Server: {line}"));

        Scenes.Loaded.Add(scene =>
        {
            if (scene == nameof(eScene.Login))
                ProjectSettings.GateAddress = Started(starting)?.GateAddress ?? ProjectSettings.GateAddress;
        });

        starting.ContinueWith(started => Rehearse(started.Result), TaskContinuationOptions.OnlyOnRanToCompletion);
        starting.ContinueWith(
            failed => Dispatcher.Post(() => GiveUp(failed.Exception!.GetBaseException())),
            TaskContinuationOptions.OnlyOnFaulted);
        Game.Quitting.Add(() => Started(starting)?.Dispose());
    }

    /// <summary>The first request of each kind is slow at both ends, and behind the splashes nobody waits for it.</summary>
    static void Rehearse(LocalServers servers)
    {
        ServiceMaintenance.Knock(servers.GateAddress);
        servers.Rehearse();
    }

    static void GiveUp(Exception failure) => Launcher.Abort(failure.Message);

    /// <summary>Waits for the start to end; null when it has failed.</summary>
    static LocalServers? Started(Task<LocalServers> starting)
    {
        Task.WaitAny(starting);
        return starting.IsCompletedSuccessfully ? starting.Result : null;
    }
}
