/// <summary>Uses the map object in reach: a chest, a shop, a warp, a jar. In a death match it also opens the team's shop.</summary>
public sealed class FunctionButton : PressFireButton
{
    public Node uiRoot = null!;
    public Sprite background = null!;
    public Label text = null!;

    /// <summary>Pulses while there is something to use.</summary>
    public Sprite effect = null!;

    static bool HasTeamShop => ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch;

    public void FunctionStateChanged() => ChangeStanceButton(GameSceneManager.Instance.FunctionState);

    public void ChangeStanceButton(eFunctionState state)
    {
        var sign = SignOf(state);
        var isOffered = state is eFunctionState.CreditShop or eFunctionState.Chest or eFunctionState.BuyWarpZoneSelect
            or eFunctionState.BuyFinalStagePass or eFunctionState.JarOfSouls;
        var isTeamShop = state is eFunctionState.None or eFunctionState.TeamCreditShopOpened;

        uiRoot.Active = sign != null;
        background.SpriteName = sign ?? background.SpriteName;
        TouchArea.Touchable = isOffered || (sign != null && isTeamShop);

        text.Node.Active = state == eFunctionState.BuyFinalStagePass;
        if (text.Node.Active)
            text.Text = $"-{FactorREFData.Instance.data.FinalStagePassCost}";

        effect.Node.Active = isOffered;
        if (isOffered)
            TouchEffectStart();
    }

    public void TouchEffectStart() => effect.Node.Restart();

    protected override void OnPressAction() => GameSceneManager.Instance.FireFunctionButton();

    protected override void OnShow()
    {
        base.OnShow();
        if (!GameSceneManager.IsLive())
            return;

        Listen(GameSceneManager.Instance.FunctionStateChange, FunctionStateChanged);
        FunctionStateChanged();
    }

    /// <summary>Null hides the button.</summary>
    string? SignOf(eFunctionState state) => state switch
    {
        eFunctionState.None => HasTeamShop ? "Btn_Buy" : null,
        eFunctionState.CreditShop or eFunctionState.CreditShopOpen => "Btn_Buy",
        eFunctionState.Chest or eFunctionState.ChestOpen => "Btn_Kick",
        eFunctionState.BuyWarpZoneSelect or eFunctionState.BuyWarpZoneSelectOpen => "Btn_Warp",
        eFunctionState.BuyFinalStagePass => "Btn_FinalStage",
        eFunctionState.JarOfSouls or eFunctionState.JarOfSoulsOpen => "Btn_Touch",
        eFunctionState.TeamCreditShopOpened => HasTeamShop ? "Btn_Cancel" : background.SpriteName,
        _ => null,
    };
}
