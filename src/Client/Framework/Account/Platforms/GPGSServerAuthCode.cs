using Tolvan;

/// <summary>Fetches the code with which the game's server can check a Google Play Games player.</summary>
public sealed class GPGSServerAuthCode : Component
{
    const string NodeName = "TolvanGPGSServerAuthCode";

    Action<string?>? onServerAuthCode;

    public static GPGSServerAuthCode GetInstance() => (Scenes.Find(NodeName) ?? new Node(NodeName)).Ensure<GPGSServerAuthCode>();

    /// <summary>Answers on a later frame, with nothing when no code can be had. Only the latest request is answered.</summary>
    public void GetServerAuthCode(string clientId, Action<string?> callback)
    {
        onServerAuthCode = callback;
        Dispatcher.Post(() => NativeOnServerAuthCode(SignInServices.Google.Current?.Token));
    }

    public void NativeOnServerAuthCode(string? code) => onServerAuthCode?.Invoke(code);
}
