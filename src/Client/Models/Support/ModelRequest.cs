using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>How everybody asks the web API: hold the screen, send, let go, report.</summary>
/// <remarks>The answer's handler has written the models before the report. Screens come here through <see cref="Requests"/>.</remarks>
static class ModelRequest
{
    extension(ProtocolRes answer)
    {
        public bool Succeeded => answer.Result == Result.OK;
    }

    /// <returns>False when there is no server to ask: then nobody is called.</returns>
    public static bool Send<TAnswer>(Protocol<TAnswer> request, Waiting waiting, Action<TAnswer> onAnswer)
        where TAnswer : ProtocolRes =>
        Send(request, BusyHold.Take(waiting), answer => onAnswer((TAnswer)answer));

    /// <summary>Sends a request and ends the hold with its answer, or at once when it cannot be sent.</summary>
    public static bool Send(Protocol request, BusyHold? hold, Action<ProtocolRes> onAnswer)
    {
        var isSent = WebManager.IsLive() && WebManager.Instance.Request(request, answer =>
        {
            hold?.Dispose();
            onAnswer(answer);
        });
        if (!isSent)
            hold?.Dispose();

        return isSent;
    }

    /// <summary>Sends a request of which the caller only wants to know whether it succeeded.</summary>
    /// <param name="onSuccess">The model's own last step, before the caller is told.</param>
    public static void Ask(Protocol request, Waiting waiting, Action<bool>? onFinished, Action? onSuccess = null)
    {
        if (!Send(request, BusyHold.Take(waiting), OnAnswer))
            onFinished?.Invoke(false);

        void OnAnswer(ProtocolRes answer)
        {
            if (answer.Succeeded)
                onSuccess?.Invoke();

            onFinished?.Invoke(answer.Succeeded);
        }
    }

    /// <summary>As <see cref="Ask"/>, but fails at once when the request may not be made.</summary>
    public static void AskIf(bool isAllowed, Protocol request, Waiting waiting, Action<bool>? onFinished, Action? onSuccess = null)
    {
        if (isAllowed)
            Ask(request, waiting, onFinished, onSuccess);
        else
            onFinished?.Invoke(false);
    }

    /// <summary>Fetches the mail that came since the newest one held.</summary>
    public static void RefreshMail()
    {
        if (WebManager.IsLive())
            WebManager.Instance.RequestMailList(null);
    }
}
