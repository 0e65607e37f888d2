namespace Client;

/// <summary>Where rewarded videos come from.</summary>
public interface IAdNetwork
{
    /// <summary>Answers on a later frame, with null when there is no video.</summary>
    void Load(string adUnit, Action<IRewardedAd?> loaded);
}

/// <summary>A video that is ready to be shown once.</summary>
public interface IRewardedAd : IDisposable
{
    /// <param name="closed">Told whether the player has watched it to its end.</param>
    void Show(Action<bool> closed);
}
