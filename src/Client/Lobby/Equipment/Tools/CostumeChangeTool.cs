using Brimzel.Character;

/// <summary>The looks of the weapon that the hero holds. The one in the middle is tried on.</summary>
public sealed class CostumeChangeTool : Component
{
    const float ShownSeconds = 3;

    public Node mainGroup = null!;
    public Scroll strip = null!;
    public Grid grid = null!;
    public Node leftButton = null!;
    public Node rightButton = null!;

    EquipmentModel weapon = null!;
    List<CostumeChangeToolElement> looks = [];

    /// <summary>The look that comes to rest next without being explained: the strip began with it, or it was tapped.</summary>
    CostumeChangeToolElement? awaited;

    SnapList snapList => strip.Node.Get<SnapList>()!;

    /// <summary>The mouse is over the strip, which then has the arrow keys.</summary>
    public bool HasKeys => strip.IsShown && strip.Bounds.Contains(Ui.ToUnits(Input.Pointer));

    static LobbyHero StageHero => LobbySceneUIController.Instance.lobbyHeroController.hero;

    EquipmentWindow Page => Node.Up<EquipmentWindow>()!;

    /// <summary>Begins with the look that the hero wears. A weapon without costumes has no strip.</summary>
    public void Set(EquipmentModel worn)
    {
        weapon = worn;
        var costumes = GearCostumeData.Instance.GetCostumeCount(worn.Id);
        mainGroup.Active = costumes > 0;
        if (costumes == 0)
            return;

        looks = Lists.Bind(
            grid, Enumerable.Range(0, costumes + 1), (CostumeChangeToolElement look, int index) => look.Set(worn, index));
        awaited = looks.Find(look => look.IsWorn);
        if (awaited != null)
            snapList.JumpTo(awaited.Node);

        UpdateButtonUI();
    }

    public void ShowFor(EquipmentModel worn)
    {
        Node.Active = true;
        Set(worn);
        StartDelayHide();
    }

    public void StartDelayHide()
    {
        if (IsShown)
            Run(DelayHide(), nameof(DelayHide));
    }

    /// <summary>The strip stays while a look is explained. If it had gone, it comes back with that one in the middle.</summary>
    public void StayOn(int costumeId)
    {
        Stop(nameof(DelayHide));
        if (!mainGroup.Active && looks.Find(look => look.CostumeId == costumeId) is { } explained)
        {
            awaited = explained;
            snapList.JumpTo(explained.Node);
        }

        mainGroup.Active = looks.Count > 1;
    }

    public void OnClickStep(int places) => snapList.Step(places);

    public void OnClickElement(CostumeChangeToolElement look)
    {
        awaited = look;
        snapList.CenterOn(look.Node);
        ShowDetails(look);
    }

    public void OnClickBuyButton(CostumeChangeToolElement look)
    {
        if (look.Costume is not { } costume)
            return;

        var name = GameTextManager.GetText(costume.NameKey);
        var (question, yes) = CostumePurchase.VouchersFor(costume) > 0
            ? (name, GameTextManager.GetText("costume_exchange"))
            : (GameTextManager.GetText("costume_buy", name, costume.PurchaseCost), null);
        DialogManager.Instance.ShowPopup(
            ePopupBtnType.YesNo, GameTextManager.GetText(GameTextTag.popup_title_inform), question, answer =>
            {
                if (answer == ePopupEventType.Yes)
                    this.RequestEquipCostumeBuy(weapon, costume, () => Set(weapon));
            }, yes);
    }

    protected override void OnShow()
    {
        Listen(snapList.Centring, TryOn);
        Listen(snapList.Centred, OnRest);
    }

    protected override void OnHide()
    {
        looks = [];
        if (StageHero is { IsAlive: true } hero)
            hero.RestoreRenderGear();
    }

    void TryOn(Node cell)
    {
        if (cell.Get<CostumeChangeToolElement>() is { } look)
            StageHero.ChangeRenderGear(weapon.Id, weapon.Awakening, look.CostumeId, playAnimation: false);

        UpdateButtonUI();
    }

    void OnRest(Node cell)
    {
        if (cell.Get<CostumeChangeToolElement>() is { } look && look != awaited)
            ShowDetails(look);

        awaited = null;
    }

    void ShowDetails(CostumeChangeToolElement look) => Page.OpenCostumeDetailPopup(weapon.Id, look.CostumeId);

    void UpdateButtonUI()
    {
        var index = looks.FindIndex(look => look.Node == snapList.Current);
        (leftButton.Active, rightButton.Active) = (index > 0, index < looks.Count - 1);
    }

    IEnumerator<Wait> DelayHide()
    {
        yield return Wait.Seconds(ShownSeconds);
        mainGroup.Active = false;
    }
}
