using System.Security.Cryptography;

namespace Engine;

/// <summary>Stands in for a push service: it names this installation with a token, and never brings a message.</summary>
public sealed class PushService
{
    const string TokenSetting = "Device.PushToken";
    const int TokenLength = 64;

    /// <summary>Off unless asked for, since a server can do nothing with the token.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>Raised when a token is made, which is once an installation.</summary>
    public Signal<string> TokenReceived { get; } = new();

    public void CheckDependencies(Action<bool> available) => Dispatcher.Post(() => available(IsAvailable));

    /// <summary>Answers in a later frame; null while the service is not available.</summary>
    public void RequestToken(Action<string?> answered) => Dispatcher.Post(() => answered(IsAvailable ? KeptToken() : null));

    string KeptToken()
    {
        if (!Settings.Has(TokenSetting))
        {
            Settings.Set(TokenSetting, RandomNumberGenerator.GetHexString(TokenLength));
            TokenReceived.Raise(Settings.GetString(TokenSetting));
        }

        return Settings.GetString(TokenSetting);
    }
}
