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
        // In these two states the button stands for the team's shop, so no map object is looked up
        // and isOffered stays false.
        var isTeamShop = state is eFunctionState.None or eFunctionState.TeamCreditShopOpened;
        var thing = isTeamShop ? null : GameSceneManager.Instance.SelectedFunctionMapObj;
        var isOffered = thing?.IsOfferedIn(state) == true;
        // In a team death match None gives "Btn_Buy" and the opened shop "Btn_Cancel". In other
        // matches None gives null, which hides the button.
        var sprite = isTeamShop ? TeamShopSprite(state) : thing?.ButtonSprite;

        uiRoot.Active = sprite != null;
        // The name is kept when there is no sprite; only the root is switched off then.
        background.SpriteName = sprite ?? background.SpriteName;
        // The team's shop is never "offered", so it needs its own way to become touchable, without
        // text or pulse.
        TouchArea.Touchable = isOffered || (sprite != null && isTeamShop);

        text.Text = isOffered ? thing!.ButtonText : "";
        text.Node.Active = text.Text.Length > 0;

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
        // Listening only tells of later changes, so the present state is applied once here.
        FunctionStateChanged();
    }

    /// <summary>Null hides the button.</summary>
    string? TeamShopSprite(eFunctionState state) => state == eFunctionState.None
        ? HasTeamShop ? "Btn_Buy" : null
        : HasTeamShop ? "Btn_Cancel" : background.SpriteName;
}
