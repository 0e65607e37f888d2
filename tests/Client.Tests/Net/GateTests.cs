/*
 * Runs the game's maintenance check against a scripted server and asserts the exact order of what
 * the player is shown. Each test queues answers with Next, starts Check, waits for entries in
 * seen, and calls the stored retry as the dialog's button would. The log is compared whole, so a
 * surplus callback fails a test too.
 */
using Tolvan;
using TolvanGame;
using static Staging.ScriptedServer;

namespace Client.Tests;

public sealed class GateTests : GameTest
{
    readonly ScriptedServer server = new();
    readonly List<string> seen = [];
    Action? retry;

    [Fact]
    public void AfterAnErrorAMaintenanceGetsItsDialogWhichIsUpdatedUntilTheGateOpens()
    {
        server.Next(Http([], status: 503), Reply(Closed("soon")), Reply(Closed("sooner")));
        Check();
        // Each press adds two entries, a DisableInput and its outcome, so the next one is due at
        // 1, 3 and 5 entries.
        for (var dialogs = 1; dialogs <= 5; dialogs += 2)
        {
            Await(() => seen.Count == dialogs);
            retry!();
        }

        Await(() => seen.Count == 7);
        Frames();

        Assert.Equal(
            ["error", "DisableInput ", "dialog soon", "DisableInput soon", "EnableInput sooner", "DisableInput sooner",
                "live"], seen);
        Assert.Null(Scenes.FindOne<WebClient>());
    }

    [Fact]
    public void ResendsShowOnePopupAndMayStillOpenTheGate()
    {
        // Three failures still give one "error", because the client resends by itself and retry
        // stays untouched until the gate is open.
        server.Next(Http([], status: 503), Http([], status: 503), Http([], status: 503));
        Check();
        Await(() => seen.Count == 1);
        Scenes.FindOne<WebClient>()!.TimeOut = 300;
        Await(() => seen.Contains("live"));

        // The popup's button may still be pressed in the frame that closes it.
        retry!();
        Assert.Equal(["error", "live"], seen);
    }

    [Fact]
    public void AnOpenGateThatNamesNoWebAddressIsAnError()
    {
        server.Next(new MaintenanceCheckRes { ServerUrl = "file:///etc" });
        Check();
        Await(() => seen.Count == 1);

        Assert.Equal(["error"], seen);
    }

    protected override void End() => server.Dispose();

    static MaintenanceCheckRes Closed(string message) => new() { IsMaintenance = true, Message = message };

    void Check() => ServiceMaintenance.CheckStatus(
        server.Address,
        "test",
        (isError, contents, _, onRetry) =>
        {
            seen.Add(isError ? "error" : $"dialog {contents}");
            // An update of an open dialog brings no new action, so the earlier one stays valid.
            retry = onRetry;
        },
        (op, contents, _) => seen.Add($"{op} {contents}"),
        (_, _) => seen.Add("live"));
}
