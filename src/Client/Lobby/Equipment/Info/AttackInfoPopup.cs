/*
 * Explains one skill of a weapon in one of two layouts: a blow of the chain, with its damage,
 * stamina and effect icons, or the special skill, with its charge and cool-down times. The owner
 * puts the skill into Skill and then calls Show, which finds the skill's place in the weapon's
 * skill set and picks the layout by it. GearInfoController calls Show again after a level step, so
 * everything drawn here has to follow from Skill and the two arguments.
 */
using Brimzel.Character;
using Brimzel.Design;
using static GameTextTag;

/// <summary>What one blow of a weapon does, or its skill. It lies over the weapon's figures.</summary>
public sealed class AttackInfoPopup : Component
{
    static readonly Color _blueColor = Color.FromBytes(45, 130, 255);
    static readonly Color _yellowColor = Color.FromBytes(255, 210, 110);

    public Label title = null!;
    public Sprite comboFrame = null!;
    public Sprite comboIcon = null!;
    public Label comboIconNumber = null!;
    public Label staminaLabel = null!;
    public Node attackGroup = null!;
    public Label damage = null!;
    public Label attackDescription = null!;
    public Node attackEffectNoneLabel = null!;
    public Node conditionEffectNoneLabel = null!;
    public AttackEffectIconPool damageEffectPool = null!;
    public AttackEffectIconPool conditionEffectPool = null!;
    public Node specialSkillGroup = null!;
    public Sprite specialSkillIcon = null!;
    public Label specialSkillDescription = null!;
    public Label skillTypeLabel = null!;
    public Label chargeTimeLabel = null!;
    public Label coolTimeLabel = null!;

    /// <summary>
    /// Must be set before Show. It outlives the hiding of the popup, and GearInfoController
    /// compares it with the tapped button's skill to tell a second tap from a first.
    /// </summary>
    public Skill? Skill { get; set; }

    /// <param name="level">That of the weapon, or one that the player has stepped to.</param>
    public void Show(EquipmentModel weapon, int level)
    {
        // Without a skill or weapon data nothing is drawn, and the popup stays as it was, shown or
        // hidden.
        if (Skill is not { } skill || weapon.GearData is not { } gear)
            return;

        Node.Active = true;
        // The place is zero-based: the set's third skill gives 2, which ShowSign prints as 3. A
        // skill outside the four, or a missing set, gives -1 and so the special layout.
        var blow = BlowOf(gear, skill);
        (attackGroup.Active, specialSkillGroup.Active) = (blow >= 0, blow < 0);
        (title.Text, title.Color) = (GameTextManager.GetText(skill.NameKey), blow >= 0 ? _blueColor : _yellowColor);
        ComboButton.ShowSign(blow, comboFrame, comboIcon, comboIconNumber);
        if (blow >= 0)
            ShowBlow(weapon, skill, blow, EquipmentStatusInfo.Of(weapon.Id, (short)Math.Max(1, level), weapon.Awakening).Damage);
        else
            ShowSpecialSkill(gear, skill);
    }

    /// <returns>0 to 3 for the blows of the chain, -1 for a special skill.</returns>
    static int BlowOf(Gear gear, Skill skill) => SkillSetData.Instance.GetData(gear.SkillSetIndex) is { } set
        ? Array.IndexOf([set.Skill1, set.Skill2, set.Skill3, set.Skill4], skill.Id)
        : -1;

    void ShowBlow(EquipmentModel weapon, Skill skill, int blow, float weaponDamage)
    {
        ShowDamage(skill, blow, weaponDamage);
        var stamina = weapon.Awakening == eEquipmentAwakening.None ? skill.UseStamina : skill.UseStaminaAwakening;
        staminaLabel.Text = $"{GameTextManager.GetText(armor_info_stamina)} : {stamina}";
        damageEffectPool.Set(skill, AttackEffectIconPool.eType.OnlyDamageEffect);
        conditionEffectPool.Set(skill, AttackEffectIconPool.eType.OnlyConditionEffect);
        // The label stands in for the icons, so it appears only when all four icon numbers are 0.
        attackEffectNoneLabel.Active =
            (skill.DamageEffectIcon1, skill.DamageEffectIcon2, skill.DamageEffectIcon3, skill.DamageEffectIcon4) == (0, 0, 0, 0);
        conditionEffectNoneLabel.Active = skill.CondtionEffectIcon1 == 0;
    }

    /// <summary>A blow lands up to four hits, and each does a share of the weapon's damage.</summary>
    void ShowDamage(Skill skill, int blow, float weaponDamage)
    {
        // On the equipment page the weapon strikes as it would with the armour that the hero wears.
        var addedShare = 0f;
        if (LobbySceneUIController.Instance.CurrentPage == LobbyTarget.Equipment && ModelCenter.Player.CurrentHero is { } hero)
        {
            foreach (var armor in hero.WornArmor)
            {
                // Damage is passed on by reference, so each armour works on what the one before it
                // left. The parameter is this method's own copy, and the caller's figure stays as
                // it was.
                EquipmentUtil.CalculateDamage(armor, ref weaponDamage);
                EquipmentUtil.CalculateDamageVariable(armor, blow, ref addedShare);
            }
        }

        // The added share goes to every real hit, not once to the blow: shares of 0.5 and 0.7 with
        // 0.1 added become 0.6 and 0.8. Empty slots stay at 0 and keep their place in the list.
        var shares = skill.HitIds()
            .Select(id => id == 0 ? null : HitReferenceData.Instance.GetData(id))
            .Select(hit => hit == null ? 0 : hit.DamageVariable + addedShare)
            .ToList();
        // With a damage of 200 and shares of 0.6 and 0.8 the hits do 120 and 160, so the label
        // reads 280 and the percentage below 140.
        var hits = shares.ConvertAll(share => weaponDamage * share);
        damage.Text = hits.Sum().ToString("##.#");

        var hitCount = skill.HitIds().Count(id => id != 0);
        var percent = (shares.Sum() * 100).ToString("n0");
        // The order is bound to the placeholders of the translated text: count, percentage, then
        // one figure for each slot. An empty slot's 0 turns into an empty string under this
        // format.
        attackDescription.Text =
            GameTextManager.GetText(skill.ExplanationKey, [hitCount, percent, .. hits.Select(hit => hit.ToString("##.#"))]);
    }

    void ShowSpecialSkill(Gear gear, Skill skill)
    {
        var seconds = GameTextManager.GetText(gameInfo_coolTime_2);
        specialSkillIcon.SpriteName = skill.NameKey;
        specialSkillDescription.Text = SkillData.Instance.GetSpecialSkillDesc(skill);
        skillTypeLabel.Text = GameTextManager.GetText(skill.SkillTypeKey);
        // The stamina label is shared with the blows, so a figure left from one must be wiped.
        staminaLabel.Text = "";
        chargeTimeLabel.Text = $"{GameTextManager.GetText(commom_chargetime)} : {gear.SpecialSkillChargeTime}{seconds}";
        coolTimeLabel.Text = $"{GameTextManager.GetText(gameInfo_coolTime_1)} : {gear.SpecialSkillCoolTime}{seconds}";
    }
}
