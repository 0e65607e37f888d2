/*
 * Flies pooled coins to the credit counter. Play pops a coin and launches it; on landing
 * OnFinished posts UpdateGameCredit and pushes the coin back for reuse.
 */
using Brimzel.String.Notification;

/// <summary>The coins that fly from where credit was earned to its counter, which counts when one lands.</summary>
public sealed class CoinEffectPoolController : Component
{
    const int FirstCoins = 10;
    const int MoreCoins = 3;

    public HomingObjectUI coinEffect = null!;

    BasicObjectPool<HomingObjectUI> _coinEffectPool = null!;

    public void Play(Vector3 from, Vector3 to)
    {
        // Without curves no coin flies, and no UpdateGameCredit comes from here either.
        if (AnimationCurveManager.Instance?.Pick() is not { } curves)
            return;

        var coin = _coinEffectPool.Pop();
        // Both ends are converted to this node's space, which isWorldSpace: false relies on.
        coin.SetHomingObjectUI(Node.FromWorld(from), Node.FromWorld(to), curves, isWorldSpace: false);
        coin.Play(OnFinished);
    }

    protected override void OnCreate() =>
        _coinEffectPool = new(coinEffect, nameof(coinEffect), Node, FirstCoins, MoreCoins, takesChildren: true);

    void OnFinished(HomingObjectUI coin)
    {
        NotificationCenter.Instance.PostNotification(this, GameMessage.UpdateGameCredit);
        _coinEffectPool.Push(coin);
    }
}
