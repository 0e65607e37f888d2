using Tolvan;
using static GameTextManager;

/// <summary>Opens loot boxes one after another: each flies in, bursts at the player's tap and deals its cards.</summary>
/// <remarks>All that it shows was booked before it opened, so it only tells, and may be cut off anywhere.</remarks>
public sealed class RirerPopup : BoxPopup
{
    /// <summary>From the burst until the first card shows its face.</summary>
    public const float BurstSeconds = 1;

    const float ArrivalSeconds = 1;
    const float UprightSeconds = 0.5f;
    const float ResultSeconds = 1;
    const float LeaveSeconds = 0.5f;
    const float FadeSeconds = 0.6f;

    /// <summary>The routines of one box, of which each ends the one before.</summary>
    const string BoxRoutine = nameof(BoxRoutine);

    public RirerBoxController rirerBoxController = null!;
    public Node openBoxPosition = null!;
    public Node lockTouch = null!;

    /// <summary>Takes the taps that open the box, and the drags that turn it.</summary>
    public Node openBoxTrigger = null!;

    public Fx openBoxEffect = null!;

    /// <summary>What drifts down around the boxes of a season: snow, blossoms, leaves or embers.</summary>
    public Fx openBoxEffect_Season = null!;

    public Node openEndBoxEffect = null!;
    public Label boxName = null!;
    public Tween dims = null!;
    public Tween nameRises = null!;
    public Tween nameShrinks = null!;
    public Node openHint = null!;
    public Node boxShadow = null!;
    public RewardResultController resultController = null!;
    public OpenBoxCardEffectController openBoxCardEffectController = null!;
    public Node photographs = null!;
    public BoxWaysOn waysOn = null!;

    readonly Queue<RirerTakeInfo> _rirerTakeInfosQueue = [];
    eRirerOpenType _rirerOpenType = eRirerOpenType.None;
    List<RirerRewardInfo> _rirerRewardInfos = [];
    RirerBoxModule? shownBox;

    SpinMouseForRirerBox Spin => openBoxTrigger.Get<SpinMouseForRirerBox>()!;

    /// <summary>The box never promises more than it holds.</summary>
    eEquipmentRarity BestInside => (eEquipmentRarity)_rirerRewardInfos
        .Where(reward => reward.Type == eGoodsType.Equip)
        .Max(reward => (int?)EquipmentData.Instance.GetData(reward.Id)?.Rarity).GetValueOrDefault();

    /// <summary>PERF: the first box would else wait for them in the frame that shows it.</summary>
    public static void PrepareFirst()
    {
        ReadAhead.Layouts("Prefabs/Rirerbox/RirerPopup", "Prefabs/Rirerbox/Rirerbox_01", "Prefabs/Rirerbox/ResultCard");
        ReadAhead.Picture("sprites/stills/Box_Temple");
    }

    /// <param name="args">What produced the boxes, and so what opening again does.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        SetOpenType(args is [eRirerOpenType type] ? type : eRirerOpenType.None);
        onFinished?.Invoke(true);
    }

    public override void SetOpenType(eRirerOpenType openType) => _rirerOpenType = openType;

    public override void OpenReadyRirerbox(List<RirerTakeInfo> rirerTakeInfos)
    {
        _rirerTakeInfosQueue.Clear();
        foreach (var box in rirerTakeInfos.Where(box => box.Rewards is { Count: > 0 }))
            _rirerTakeInfosQueue.Enqueue(box);

        // They may come while the popup is on its way out.
        Stop(nameof(CloseOpenBoxAnimation));
        openEndBoxEffect.Active = false;

        // The band that confirms a purchase would lie across the box.
        DialogManager.Instance.shopResult.Close();
        OpenBoxStart();
    }

    /// <summary>The first tap opens the box, the second skips the rest of its straining.</summary>
    public void OnClickOpenBox()
    {
        openHint.Active = false;
        Spin.StopSpin();
        if (shownBox is { isOpening: false } box)
            box.OpenBox(BestInside, ExplosionBox);
        else
            ExplosionBox();
    }

    public void ContinueButton() => OpenBoxStart();

    public void CloseResult()
    {
        InitResult();
        Run(CloseOpenBoxAnimation(), nameof(CloseOpenBoxAnimation));
    }

    /// <summary>Buys the last product again. The boxes of energy have buttons that open another by themselves.</summary>
    public void AgainOpen()
    {
        if (ModelCenter.Product.lastBuyProduct is not { } product)
            return;

        ModelCenter.Product.BuyProduct(product, (isBought, _) =>
        {
            LobbySceneUIController.Instance?.ShownShop?.UpdateUI();
            if (!isBought)
                CloseResult();
        });
    }

    /// <summary>Escape does nothing here.</summary>
    public override bool BackPress() => false;

    protected override void OnHide()
    {
        base.OnHide();
        InitResult();
        if (shownBox is { } box)
            rirerBoxController.ReturnRirerBoxModule(box);

        shownBox = null;
    }

    /// <summary>The keys do what a tap would, but never spend anything.</summary>
    protected override void Frame()
    {
        var isPressed = Input.IsDown(Key.Space) || Input.IsDown(Key.Enter) || Input.IsDown(Key.KeypadEnter);
        if (!isPressed || lockTouch.Active || DialogManager.IsShowIndicator || parent?.childrenWindows.LastOrDefault() != this)
            return;

        if (openBoxTrigger.Active)
            OnClickOpenBox();
        else if (waysOn.continueButton.Shown)
            ContinueButton();
        else if (waysOn.closeButton.Shown)
            CloseResult();
    }

    void OpenBoxStart()
    {
        if (!_rirerTakeInfosQueue.TryDequeue(out var next))
        {
            CloseResult();
            return;
        }

        if (shownBox is { } last)
            rirerBoxController.ReturnRirerBoxModule(last);

        _rirerRewardInfos = next.Rewards!;
        shownBox = rirerBoxController.GetRirerBoxModule(next.RirerId);
        Run(BringIn(shownBox), BoxRoutine);
    }

    IEnumerator<Wait> BringIn(RirerBoxModule box)
    {
        lockTouch.Active = true;
        InitResult();
        yield return Wait.Frame;

        openBoxCardEffectController.SetRewardList(_rirerRewardInfos.Count);
        ShowName(box);
        FlyIn(box);
        yield return Wait.Frame;

        // PERF: an item is photographed in the frame that first shows it, so its picture is shown behind the ground by now.
        List<ResultCard> cards = [];
        yield return Wait.For(resultController.SetRewardList(_rirerRewardInfos, card =>
        {
            cards.Add(card);
            Lists.Bind(photographs, cards, (Sprite photograph, ResultCard each) =>
                (photograph.SpriteName, photograph.Node.Scale) = (each.card.equipmentThumbnail.SpriteName, each.Node.Scale));
        }));

        lockTouch.Active = false;
    }

    void ShowName(RirerBoxModule box)
    {
        boxName.Text = GetText(box.rirer?.NameKey ?? nameof(GameTextTag.rirer));
        boxName.Node.Active = true;
        dims.PlayBackward();
        nameRises.ToStart();
        nameShrinks.ToStart();
    }

    void FlyIn(RirerBoxModule box)
    {
        openBoxEffect.Tint = openBoxEffect_Season.Tint = box.openBoxEffectIndex - 1;
        openBoxEffect.Node.Active = true;
        openBoxEffect_Season.Node.Active = box.openBoxEffectIndex > 1;

        box.Node.Active = true;
        box.Node.Attach(openBoxPosition, keepWorld: true);
        Tween.Move(box.Node, Vector3.Zero, ArrivalSeconds, Ease.OutBack);
        Tween.Scale(box.Node, Vector3.One, UprightSeconds);
        box.OpenReady();

        Spin.target = box.turntable;
        Spin.StopSpin();
        boxShadow.Active = openHint.Active = openBoxTrigger.Active = true;
    }

    /// <summary>A tap and the end of the straining may fall into one frame; the box bursts once.</summary>
    void ExplosionBox()
    {
        if (shownBox is not { } box || !openBoxTrigger.Active)
            return;

        lockTouch.Active = true;
        boxShadow.Active = openBoxTrigger.Active = false;
        Run(SkipBoxAnimation(box), BoxRoutine);
    }

    IEnumerator<Wait> SkipBoxAnimation(RirerBoxModule box)
    {
        box.ExplosionBox(BestInside);
        openBoxCardEffectController.Node.Active = true;
        dims.Play();
        nameRises.Play();
        nameShrinks.Play();
        yield return Wait.Seconds(BurstSeconds);

        resultController.Node.Active = true;
        UiSound.Play(eSound.UI18);
        yield return Wait.Seconds(ResultSeconds);

        openBoxCardEffectController.Node.Active = false;
        waysOn.Show(_rirerTakeInfosQueue.Count, _rirerOpenType);
        yield return Wait.Frame;

        rirerBoxController.ReturnRirerBoxModule(box);
        shownBox = null;
        lockTouch.Active = false;
    }

    void InitResult()
    {
        waysOn.Node.Active = resultController.Node.Active = openBoxCardEffectController.Node.Active = false;
        openBoxTrigger.Active = openHint.Active = boxShadow.Active = boxName.Node.Active = false;
    }

    IEnumerator<Wait> CloseOpenBoxAnimation()
    {
        lockTouch.Active = true;
        openEndBoxEffect.Restart();
        yield return Wait.Seconds(LeaveSeconds);

        openBoxEffect.Node.Active = openBoxEffect_Season.Node.Active = false;
        yield return Wait.Seconds(FadeSeconds);

        openEndBoxEffect.Active = lockTouch.Active = false;
        Close();
    }
}
