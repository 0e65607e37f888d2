/// <summary>The icons that fly from a reward to the counter it feeds: a pool for each kind.</summary>
public sealed class LobbyUIEffectController : Component
{
    /// <summary>One of each kind, in the order of <see cref="EffectType"/>.</summary>
    public HomingObjectUI[] projectile = [];

    BasicObjectPool<HomingObjectUI>[] pools = [];

    public enum EffectType
    {
        BattleStar,
        Coin,
        RirerEnergyNormal,
        RirerEnergySpecial,
        UserLevelExp,
        XCoin,
        Gem,
        Battery,
    }

    /// <param name="onFinished">Called when the icon has arrived and is back in its pool.</param>
    public void PlayEffect(EffectType effectType, Vector3 from, Vector3 to, bool worldSpace = true, Action? onFinished = null)
    {
        if (AnimationCurveManager.Instance.Pick() is not { } bow || PopEffect(effectType) is not { } icon)
            return;

        icon.SetHomingObjectUI(from, to, bow, worldSpace);
        icon.Play(landed =>
        {
            PushBattleStarEffect(effectType, landed);
            onFinished?.Invoke();
        });
    }

    /// <summary>What <see cref="RewardFlight"/> needs to send icons of one kind to a counter.</summary>
    public Action<Action> Launch(EffectType effectType, Vector3 from, Node goal) =>
        landed => PlayEffect(effectType, from, goal.WorldPosition, onFinished: landed);

    public HomingObjectUI? PopEffect(EffectType effectType) => pools.ElementAtOrDefault((int)effectType)?.Pop(setActive: false);

    /// <summary>Takes back an icon of any kind.</summary>
    public void PushBattleStarEffect(EffectType effectType, HomingObjectUI effect) =>
        pools.ElementAtOrDefault((int)effectType)?.Push(effect);

    protected override void OnCreate() => pools = [.. projectile.Select((icon, kind) =>
        new BasicObjectPool<HomingObjectUI>(icon, $"fx_Projectile_{(EffectType)kind}", Node, 1, 1))];
}
