namespace Client;

/// <summary>The loading screen of a battle on a server, where each player sees how far the others are.</summary>
public abstract class BattleLoadingPanel : SceneLoadingPanel
{
    int _beforePercent;

    protected static BattleModel Battle => ModelCenter.Battle;

    public override void Show(float progressDivValue, bool isReconnecting)
    {
        Show(progressDivValue);
        Fill(isReconnecting);
    }

    public abstract void SetUserLoadingPecent(short heroIndex, sbyte percent);

    public abstract void SetMyUserLoadingPecent(int percent);

    protected abstract void Fill(bool isReconnecting);

    protected override void SetLoadingProgressValue(float progress)
    {
        // Steps that add up to the whole may miss it by a rounding error.
        var percent = Math.Min((int)(progress * LoadingSlot.Done + 0.001f), LoadingSlot.Done);
        if (percent == _beforePercent || Battle.IsObserverUser)
            return;

        _beforePercent = percent;
        BattleNetManager.Instance.SendLoadingPercent((sbyte)percent);
        SetMyUserLoadingPecent(percent);
    }
}
