/// <summary>The pad that holds every control of the hero, and shows and hides them together.</summary>
public sealed class DPad : SingletonBehaviour<DPad>
{
    /// <summary>How much shows of the buttons that do nothing while a window is open.</summary>
    const float IdleAlpha = 0.35f;

    public Node rootUI = null!;

    /// <summary>All buttons but those that windows use, too.</summary>
    public Widget attackPlace = null!;

    public Joystick joystick = null!;
    public AttackButton attackButton = null!;
    public AttackDirectionButton attackDirectionButton = null!;
    public UnSheathWeaponButton stanceButton = null!;
    public FunctionButton functionButton = null!;
    public GuideCancelButton guideCancelButton = null!;
    public GuardButton guardButton = null!;
    public SpecialSkillButton specialSkillButton = null!;
    public DashButton dashButton = null!;
    public EmotionButton emotionButton = null!;
    public PlayItemButton[] playItemButton = [];
    public KeyboardMouseController keyboardMouseController = null!;
    public AttackPointer attackPointer = null!;

    /// <summary>The item buttons and the skill's.</summary>
    public AimedButton[] ItemAndSkillButtons => field ??= [.. playItemButton, specialSkillButton];

    public void ShowUI()
    {
        rootUI.Active = functionButton.Node.Active = true;
        SettingAttackType(Option.Instance.AttackType);
    }

    public void HideUI() => rootUI.Active = functionButton.Node.Active = false;

    public void SettingAttackType(Option.eAttackType attackType)
    {
        if (attackType is not (Option.eAttackType.AutoTarget or Option.eAttackType.Direction))
            return;

        attackButton.Node.Active = attackType == Option.eAttackType.AutoTarget;
        attackDirectionButton.Node.Active = attackType == Option.eAttackType.Direction;
    }

    /// <summary>Leaves only the stick and the first item, or brings the rest back.</summary>
    public void JustPlayItem(bool isEnable)
    {
        Component[] others =
            [attackButton, stanceButton, functionButton, guideCancelButton, guardButton, specialSkillButton, dashButton];
        foreach (var button in others.Concat(playItemButton.Skip(1)))
            button.Node.Active = !isEnable;

        attackDirectionButton.Node.Active = false;
    }

    /// <returns>Whether there was an aim to call off.</returns>
    public bool CancelAims()
    {
        var held = ItemAndSkillButtons.Append(attackDirectionButton).Where(button => button.Pressed).ToList();
        held.ForEach(button => button.CancelAim());
        return held.Count > 0;
    }

    protected override void OnCreate()
    {
        HideUI();
        ListenForLife(Option.Instance.attackTypeChanged, SettingAttackType);
    }

    protected override void LateFrame() => attackPlace.Alpha = GameSceneUIController.Instance.IsOpenedUI() ? IdleAlpha : 1;
}
