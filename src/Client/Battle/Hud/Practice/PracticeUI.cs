/*
 * Turns clicks on the practice panel into commands for PracticeManager and draws the state that
 * results. OnClickButton goes by the name of the clicked node: the exit and item buttons are
 * handled here, the others through the Commands table, and Redraw follows. Redraw reads the
 * switches from the manager and the weapon's figures from the hero, so the panel keeps no copy
 * that could go stale. OnShow prepares the attack type, draws once and starts the routine that
 * changes the hint.
 */
using System.Globalization;
using Brimzel.Design;
using static PracticeManager;

/// <summary>The practice ground's panel: its switches and commands, what the weapon's strikes do, and a hint.</summary>
public sealed class PracticeUI : Component
{
    const float HintSeconds = 4;

    /// <summary>What each button asks for, by the name of its node.</summary>
    static readonly Dictionary<string, ePracticeCommand> Commands = new()
    {
        ["HpButton"] = ePracticeCommand.HpUp,
        ["MaxHpButton"] = ePracticeCommand.MaxHpUp,
        ["GearLvUpButton"] = ePracticeCommand.GearLvUp,
        ["CreateNPCButton"] = ePracticeCommand.CreateMonster,
        ["AIButton"] = ePracticeCommand.AIControl,
        ["InitHeroButton"] = ePracticeCommand.InitHero,
        ["ImmortalButton"] = ePracticeCommand.ImmortalHero,
        ["StaminaButton"] = ePracticeCommand.StaminaInfinity,
        ["InfinityCoolTime"] = ePracticeCommand.InfinityCoolTime,
        ["InfinitySpecialSkill"] = ePracticeCommand.InfinitySpecialSkill,
        ["AttackTypeLeftButton"] = ePracticeCommand.ChangeAttackType,
        ["AttackTypeRightButton"] = ePracticeCommand.ChangeAttackType,
    };

    /// <summary>From the basic to the legendary.</summary>
    static readonly GameTextTag[] Rarities =
        [GameTextTag.rarity_1, GameTextTag.rarity_2, GameTextTag.rarity_3, GameTextTag.rarity_4, GameTextTag.rarity_6];

    public PracticePlayItemSettingUI playItemSetting = null!;

    public Sprite typeIcon = null!;
    public Label weaponName = null!;
    public Label weaponRarity = null!;
    public Table comboTable = null!;
    /// <summary>
    /// This array, attackDamageValue and attackEffectIconPool are read with one index that runs to
    /// the length of attackDamageValue, so the other two must be at least as long and in the same
    /// strike order.
    /// </summary>
    public Node[] comboObejcts = [];
    public Label[] attackDamageValue = [];
    public AttackEffectIconPool[] attackEffectIconPool = [];
    public Label specialSkillLabel = null!;

    public Node buttons = null!;
    public Node uiButton = null!;
    public Sprite uiButtonArrow = null!;
    public Node openPosition = null!;
    public Node closePosition = null!;
    public Sprite immortalSprite = null!;
    public Sprite staminaSprite = null!;
    public Sprite aiSprite = null!;
    public Sprite infinityCoolTimeSprite = null!;
    public Sprite infinitySpecialSkillSprite = null!;
    public Label attackTypeText = null!;

    public Label tipDescription = null!;

    static PracticeManager Practice => PracticeManager.Instance;

    public void OnClickButton(Button button)
    {
        // The node's name is the key, so renaming a button in the scene cuts it off from its
        // command without any error.
        var name = button.Node.Name;
        if (name == "ExitButton")
            ExitPractice();
        else if (name == "PlayItemButton" && playItemSetting.Node.Active)
            playItemSetting.Close();
        else if (name == "PlayItemButton")
            playItemSetting.Open();

        // The exit and item buttons have no entry in the table, so they send nothing here. Both
        // attack type arrows send the same command.
        if (Commands.TryGetValue(name, out var command))
            Practice.Command(command);

        // Drawn after the command, so the switches show the manager's new state. A change that the
        // manager makes later shows only at the next Redraw.
        Redraw();
    }

    /// <summary>Folds the buttons away, or brings them back.</summary>
    public void OnClickBaseButton()
    {
        buttons.Active = !buttons.Active;
        // The positions are named for what the button will do next: with the buttons out it sits
        // at closePosition, with them folded away at openPosition.
        uiButton.Position = (buttons.Active ? closePosition : openPosition).Position;
        uiButtonArrow.SpriteName = buttons.Active ? "Btn_Arrow_Up" : "Btn_Arrow_Down";
    }

    /// <summary>
    /// ShowHints picks its hint before its first wait, so a click brings one at once instead of
    /// after the pause.
    /// </summary>
    public void OnClickNextButton() => Run(ShowHints(), nameof(ShowHints));

    /// <summary>The game stands still until the question is answered.</summary>
    public void ExitPractice()
    {
        // Time stops before the popup opens. Answered sets the scale back to 1 for either answer,
        // and does so before Exit is sent, so the game does not leave with its time still frozen.
        GameManager.Instance.SetTimeScale(0, 1);
        DialogManager.Instance.ShowPopup(
            ePopupBtnType.YesNo, Text(GameTextTag.popup_title_inform), Text(GameTextTag.practice_exit_desc), Answered,
            yes: Text(GameTextTag.exit), no: Text(GameTextTag.Cancel));

        static void Answered(ePopupEventType answer)
        {
            GameManager.Instance.SetTimeScale(1, 1);
            if (answer == ePopupEventType.Yes)
                Practice.Command(ePracticeCommand.Exit);
        }
    }

    protected override void OnShow()
    {
        // Comes before Redraw, which reads Practice.AttackType for its caption.
        Practice.SetAttackType();
        Redraw();
        OnClickNextButton();
    }

    static string Text(GameTextTag tag) => GameTextManager.GetText(tag);

    static void ShowSwitch(Sprite sprite, bool isOn) => sprite.SpriteName = isOn ? "Option_On" : "Option_Off";

    /// <summary>What all hits of one strike take, before armour and luck.</summary>
    static float DamageOf(Skill strike, float baseDamage) =>
        AttackEffectIconPool.HitsOf(strike).Sum(hit => baseDamage * hit.DamageVariable);

    IEnumerator<Wait> ShowHints()
    {
        // The loop has no end of its own; the routine runs until it is stopped from outside.
        while (true)
        {
            tipDescription.Text = PlayHintData.Instance.GetRandomHint(ePlayHintCategory.Practice);
            yield return Wait.Seconds(HintSeconds);
        }
    }

    void Redraw()
    {
        ShowSwitch(immortalSprite, Practice.IsImmortal);
        ShowSwitch(staminaSprite, Practice.IsStaminaInfinity);
        ShowSwitch(aiSprite, Practice.IsAIOn);
        ShowSwitch(infinityCoolTimeSprite, Practice.IsInfinityCoolTime);
        ShowSwitch(infinitySpecialSkillSprite, Practice.IsInfinitySpecialSkill);
        attackTypeText.Text =
            Text(Practice.AttackType == Option.eAttackType.Direction ? GameTextTag.option_attack_2 : GameTextTag.option_attack_1);
        UpdateUI_AttackInfo();
    }

    void UpdateUI_AttackInfo()
    {
        // Without a hero or his weapon's data the method leaves early, and the labels keep what
        // they showed last.
        if (HeroManager.Instance.MyHero?.HeroInfo is not { GearDataInfo: { } gear } hero)
            return;

        // The weapon must have a row in the equipment table; a missing one would throw at the next
        // line.
        var weapon = EquipmentData.Instance.GetData(gear.Id)!;
        typeIcon.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory);
        weaponName.Text = GameTextManager.GetText(weapon.NameKey);
        // The table has five names, for the rarities 0 to 4, and 4 takes the text rarity_6. A
        // rarity of 5 or more leaves the label as it was.
        if (weapon.Rarity < Rarities.Length)
            weaponRarity.Text = Text(Rarities[weapon.Rarity]);

        // One base value serves all the strikes; DamageOf scales it by the factor of each hit.
        var baseDamage = GearValues.Of(gear, hero.GearLevel, hero.AwakeningGear, DesignDataManager.Tables).Damage;
        for (var i = 0; i < attackDamageValue.Length; i++)
        {
            // The strikes are numbered from 1 and the arrays from 0, so box 0 asks for attack
            // number 1.
            var strike = hero.GetSkillData((Tolvan.eAttackNum)(i + 1));
            comboObejcts[i].Active = strike is not null;
            // DamageOf adds up the hits: a base of 100 with factors 0.5 and 0.75 gives 50 + 75,
            // shown as 125. At most one decimal is kept, so 62.54 becomes 62.5, with a point in
            // any language.
            attackDamageValue[i].Text =
                strike is null ? "" : DamageOf(strike, baseDamage).ToString("0.#", CultureInfo.InvariantCulture);
            attackEffectIconPool[i].Set(strike);
        }

        // Laid out only after the loop has settled which boxes are visible, so hidden strikes
        // leave no gaps.
        comboTable.Reposition();
        specialSkillLabel.Text = GameTextManager.GetText(hero.GetSkillData(Tolvan.eAttackNum.SpecialSkill1)?.NameKey ?? "");
    }
}
