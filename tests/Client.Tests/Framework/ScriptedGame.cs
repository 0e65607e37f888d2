using Tolvan;

namespace Client.Tests;

/// <summary>The game's managers without any scene, signed in to a scripted server.</summary>
static class ScriptedGame
{
    public static void SignIn(ScriptedServer server)
    {
        DesignDataManager.LoadAtOnce();
        StartUp.Initialize();
        Node.Spawn("GameManager");
        ProjectSettings.GateAddress = server.Address;
        GameTest.Await(ScriptedServer.SignIn(WebManager.Instance));
    }

    /// <summary>The requests of that type that the server has heard.</summary>
    public static List<T> Sent<T>(this ScriptedServer server) =>
        [.. server.Requests.Select(heard => heard.Envelope.Protocol).OfType<T>()];
}
