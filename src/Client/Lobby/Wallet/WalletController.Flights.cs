using Tolvan;
using static LobbyUIEffectController;

// Money that flies in from a reward on the screen.
public sealed partial class WalletController
{
    const float LeadSeconds = 0.1f;
    const float CountingSeconds = 0.5f;

    /// <summary>
    /// Sends icons to the counter of these goods, which moves from the amount before the gain to the model's when the first one lands.
    /// Goods without a counter of their own send none.
    /// </summary>
    /// <param name="sparksAtEach">Whether the counter flashes at every icon, or at the first alone.</param>
    public IEnumerator<Wait> Receive(eGoodsType type, long gain, Vector3 from, int icons, bool sparksAtEach)
    {
        EffectType? kind = type switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold => EffectType.Coin,
            eGoodsType.Cash or eGoodsType.FreeCash => EffectType.Gem,
            eGoodsType.DroneBattery => EffectType.Battery,
            _ => null,
        };
        if (kind is not { } icon || EntryOf(type) is not { } purse)
            yield break;

        using var hold = DialogManager.BlockTouches(isSeen: false);
        var hasLanded = false;
        try
        {
            purse.ShowAtOnce(purse.GetValue() - gain);
            yield return Wait.Seconds(LeadSeconds);
            var launch = LobbySceneUIController.Instance.lobbyUIEffectController.Launch(icon, from, purse.icon.Node);
            yield return Wait.For(RewardFlight.Fly(purse.GetValue() - gain, purse.GetValue, launch, Land, icons));
            yield return Wait.Seconds(CountingSeconds);
        }
        finally
        {
            if (!hasLanded)
                purse.UpdateValue(isEffect: false);
        }

        void Land(long _)
        {
            if (!hasLanded)
                purse.SetMoney(purse.GetValue());
            if (!hasLanded || sparksAtEach)
                purse.PlayReceiveEffect();

            hasLanded = true;
        }
    }
}
