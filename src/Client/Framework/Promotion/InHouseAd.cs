/*
 * Takes one advert from the request to the status that its caller gets. ShowInHouseAd silences the
 * game and starts AskGate, which sends the request and lets ShowInHouseAdSub put up the screen.
 * End, called from here or by the screen, removes the screen, restores the audio and posts the
 * status. The stored callback also marks an advert as pending.
 */
using System.Text.Json;
using G.Util;
using TolvanApi;

namespace Tolvan;

/// <summary>Shows an advert for another of the maker's applications, for a reward. Without an ad gate there is none.</summary>
public static class InHouseAd
{
    const int GatePort = 10123;
    const int LowestSalt = 1000;
    const int SaltLimit = 9999;

    static readonly TimeSpan GateTimeLimit = TimeSpan.FromSeconds(5);

    static Action<InHouseAdStatus>? ShowInHouseAdCallback;
    static InHouseAdScreen? screen;
    static bool orgAudioListenerPause;

    static InHouseAd() => Game.OnReset(() => (GateAddress, ShowInHouseAdCallback, screen) = (BuiltInGate, null, null));

    /// <summary>How an advert has ended.</summary>
    public enum InHouseAdStatus
    {
        NoAd,
        RewardGranted,
    }

    public static string GateAddress { get; set; } = BuiltInGate;

    static string BuiltInGate => PromotionPost.AddressOf("AD_GATE_HOST", GatePort);

    /// <summary>
    /// The game is silent until the callback has had its one status. A second call replaces the first one's callback.
    /// </summary>
    public static void ShowInHouseAd(string placement, Action<InHouseAdStatus> callback)
    {
        if (GateAddress == "")
        {
            // Posted like the status in End, so the callback does not run inside this call.
            Dispatcher.Post(() => callback(InHouseAdStatus.NoAd));
            return;
        }

        // While an advert is pending the audio is already paused; saving that state would leave
        // the game silent after End.
        if (ShowInHouseAdCallback == null)
            orgAudioListenerPause = Audio.Paused;

        (Audio.Paused, ShowInHouseAdCallback) = (true, callback);
        Routine.Start(AskGate(placement));
    }

    /// <summary>Removes the screen without telling anybody.</summary>
    public static void CloseInHouseAd()
    {
        screen?.Node.Destroy();
        screen = null;
    }

    internal static void End(InHouseAdStatus status)
    {
        CloseInHouseAd();
        // The first End clears the callback, so a later one, such as from the screen's time limit,
        // reports nothing.
        if (ShowInHouseAdCallback is not { } callback)
            return;

        (Audio.Paused, ShowInHouseAdCallback) = (orgAudioListenerPause, null);
        Dispatcher.Post(() => callback(status));
    }

    static IEnumerator<Wait> AskGate(string placement)
    {
        var facts = Device.Current.Facts;
        var request = new CrossPromotionGetAdUrlReq(
            facts.Id, TextManager.GetLanguageSetting(), facts.ApplicationId, CheckInHouseAppInstalled.GetInstalledInHouseApp());
        var exchange = PromotionPost.Send(GateAddress, PromotionPost.TextOf("CrossPromotionGetAdUrl", request), GateTimeLimit);
        yield return Wait.For(exchange);

        // The patterns refuse null and empty addresses, which the screen relies on. A failed
        // exchange or an unreadable answer comes through as null and ends as NoAd too.
        if (Read(exchange.IsCompletedSuccessfully ? exchange.Result : null) is not { AdUrl.Length: > 0, LandingUrl.Length: > 0 } ad
            || !Guarded.Call(() => ShowInHouseAdSub(placement, ad), "Building the advert's screen"))
        {
            End(InHouseAdStatus.NoAd);
        }
    }

    static CrossPromotionGetAdUrlRes? Read(byte[]? answer)
    {
        try
        {
            return answer == null ? null : JsonSerializer.Deserialize<CrossPromotionGetAdUrlRes>(GCompressor.Extract(answer));
        }
        catch (Exception failure) when (failure is InvalidDataException or JsonException)
        {
            Log.Warning($"The ad gate's answer is unreadable: {failure.Message}");
            return null;
        }
    }

    static void ShowInHouseAdSub(string placement, CrossPromotionGetAdUrlRes ad)
    {
        // Removes an earlier screen but leaves the callback pending for the new one.
        CloseInHouseAd();
        screen = Node.Spawn<InHouseAdScreen>();
        screen.Node.OutlivesScenes = true;
        // The address must already have a query, as the number is joined with "&". Next excludes
        // its upper bound, so the number runs from 1000 to 9998.
        screen.Play(placement, ad with { AdUrl = $"{ad.AdUrl}&rnd={Random.Shared.Next(LowestSalt, SaltLimit)}" });
    }
}
