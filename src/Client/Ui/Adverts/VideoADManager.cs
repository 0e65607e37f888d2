using Tolvan;

/// <summary>Shows a video for a reward, and tells the button that offered it when the player has earned it.</summary>
public sealed class VideoADManager : SingletonBehaviour<VideoADManager>, IManager
{
    const float BusyAlpha = 0.01f;
    const string InHousePlacement = "test";

    IRewardedAd? _rewardedAd;
    Action? _onGetAdReward;

    /// <summary>Where in the game a video is offered; each place has its own ad unit.</summary>
    public enum ePlacement : byte
    {
        Unknown,
        Rirer,
        Drone,
        GameMode,
        DailyProduct,
        Roulette,
        BattleStarEvent,
    }

    public IAdNetwork Network { get; set; } = new PlaceholderAdNetwork();

    /// <summary>The ad network needs no setting up.</summary>
    public void Initialize()
    {
    }

    /// <param name="onGetAdReward">Called at most once, and not at all without a video or when it is closed early.</param>
    public void Show(ePlacement placement, Action? onGetAdReward)
    {
        _onGetAdReward = onGetAdReward;
        _rewardedAd?.Dispose();
        _rewardedAd = null;

        var hold = DialogManager.ShowIndicator(alpha: BusyAlpha);
        Network.Load(Deployment.Setting($"AD_UNIT_{placement.ToString().ToUpperInvariant()}", ""), ad =>
        {
            hold.Dispose();
            _rewardedAd = ad;
            if (ad != null)
                InHouseAd.ShowInHouseAd(InHousePlacement, status => OnInHouseAdEnded(status, ad));
        });
    }

    void OnInHouseAdEnded(InHouseAd.InHouseAdStatus status, IRewardedAd ad)
    {
        if (status == InHouseAd.InHouseAdStatus.RewardGranted)
        {
            Reward();
        }
        else if (ad == _rewardedAd)
        {
            ad.Show(watched =>
            {
                if (watched)
                    Reward();
            });
        }
    }

    void Reward()
    {
        var reward = _onGetAdReward;
        _onGetAdReward = null;
        reward?.Invoke();
    }
}
