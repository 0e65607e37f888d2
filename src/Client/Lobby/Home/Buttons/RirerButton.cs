namespace Client;

/// <summary>The gauge of a loot box: the energy collected against what one box takes. A tap opens the box.</summary>
public sealed class RirerButton : View
{
    /// <summary>The box that challenges charge, not the one that battles do.</summary>
    public bool isSpecial;

    /// <summary>Lights the button up while a box can be opened.</summary>
    public Node activeBackground = null!;

    /// <summary>Where energy flies to.</summary>
    public Node goal = null!;
    public Node fx_receive = null!;
    public Bar gauge = null!;
    public Sprite front = null!;
    public Label countLabel = null!;
    public Tween pulse = null!;
    public Node totalGroup = null!;
    public Label count = null!;
    public Node boostBalloon = null!;

    int _requireEnergy;
    bool _isRunOpen;

    public int ShownEnergy { get; private set; }

    protected override ISignal[] Signals =>
        [isSpecial ? ModelCenter.Inventory.ChangeEnergy2 : ModelCenter.Inventory.ChangeEnergy1, ModelCenter.Player.ChangeBoost];

    int Energy => isSpecial ? ModelCenter.Inventory.Energy2 : ModelCenter.Inventory.Energy1;

    /// <summary>Empties the gauge and its figures.</summary>
    public void InitUI()
    {
        (ShownEnergy, gauge.Value, totalGroup.Active, activeBackground.Active) = (0, 0, false, false);
        countLabel.Text = count.Text = "";
    }

    public override void StartProcess()
    {
        fx_receive.Active = false;
        pulse.Finish();
    }

    /// <summary>Counts the last gain onto the gauge, a unit for each icon that lands.</summary>
    public IEnumerator<Wait> Receive(int gain, Action<Action> launch)
    {
        if (gain > 0)
            yield return Wait.For(RewardFlight.Fly(Energy - gain, () => Energy, launch, energy => SetEnergy((int)energy), gain));
    }

    public void UpdateEnergyUI() => SetRirerGuage(ShownEnergy);

    public void AddEnergy(int energy) => SetEnergy(ShownEnergy + energy);

    public void SetEnergy(int energy)
    {
        UiSound.Play(eSound.Battle_Reward_get);
        SetRirerGuage(energy);
        fx_receive.Restart();
    }

    public void SetRirerGuage(int energy)
    {
        var boxes = _requireEnergy > 0 ? energy / _requireEnergy : 0;
        if (energy != ShownEnergy && !pulse.Playing)
            pulse.Play();

        ShownEnergy = energy;
        gauge.Value = _requireEnergy > 0 ? energy / (float)_requireEnergy : 0;
        front.SpriteName = boxes > 0 ? "Bar_Gold" : "Bar_Front";
        countLabel.Text = boxes > 0 ? $"[00FF00]{energy}[-]/{_requireEnergy}" : $"{energy}/{_requireEnergy}";
        (totalGroup.Active, activeBackground.Active, count.Text) = (boxes > 0, boxes > 0, $"{boxes}");
    }

    public void SetSpecialRirerGuage(float value) => gauge.Value = value;

    public void OnClick()
    {
        if (_isRunOpen)
            return;

        _isRunOpen = true;
        if (isSpecial)
            ModelCenter.Product.OnClickSpecialRirerButton(OnOpened);
        else
            ModelCenter.Product.OnClickNormalRirerButton(OnOpened);
    }

    protected override void Redraw()
    {
        boostBalloon.Active = !isSpecial && ModelCenter.Player.IsHaveBoostFromCategory(eBoostCategory.Energy1);
        _requireEnergy = ModelCenter.Product.GetBoxPrice(isSpecial);

        // After a battle it keeps the old energy until the home page has let the gain fly in.
        var before = isSpecial ? null : ModelCenter.Battle.PreBattleData;
        SetRirerGuage(before is { didHomeUpdateUI: false } ? Math.Min(before.rirerEnergy1, Energy) : Energy);
    }

    void OnOpened()
    {
        _isRunOpen = false;
        if (IsAlive)
            UpdateUI();
    }
}
