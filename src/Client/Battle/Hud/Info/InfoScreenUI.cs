/*
 * Fills the info screen from the own hero and the others in HeroManager. UpdateUI, which runs when
 * the screen is shown, redraws four parts: buffs, weapon with figures and combo, item slots, and
 * scores. The notifications that OnStart subscribes to redraw single parts in between. Each part
 * reads the heroes afresh, so they can be called on their own and in any order. The arrays of
 * labels, slots and icons are matched by index and must be long enough for the loops that fill
 * them.
 */
using Brimzel.String.Notification;
using Tolvan;
using static GameTextTag;
using Equipment = Brimzel.Design.Equipment;
using Skill = Brimzel.Design.Skill;

/// <summary>
/// What the player sees while holding the info button: their weapon, figures, items and buffs, and everyone's score.
/// </summary>
public sealed class InfoScreenUI : Component
{
    const int Percent = 100;

    public Grid relicBuffGrid = null!;
    public Grid conditionBuffGrid = null!;
    public BuffElement[] relicBuffs = [];
    public BuffElement[] condtionBuffs = [];
    public Label relicBuffInfo = null!;
    public Label conditionBuffInfo = null!;

    public Sprite titleSprite = null!;
    public Sprite weaponPicture = null!;
    public Sprite typeIcon = null!;
    public Label titleLabel = null!;
    public Label weaponTypeLabel = null!;
    public Label weaponRarityLabel = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;
    public Label[] abilityNameLabels = [];
    public Label[] abilityValueLabels = [];

    public Grid comboTable = null!;
    public Node[] comboObjects = [];
    public Label[] attackDamageValue = [];
    public AttackEffectIconPool[] attackEffectIconPool = [];
    public Label specialSkillLabel = null!;

    public InfoPlayItem[] playItem = [];
    public PlayerScoreElement myScoreElement = null!;
    public List<PlayerScoreElement> otherScoreElements = [];

    static HeroManager Heroes => HeroManager.Instance;

    /// <summary>In a team match the player's mates come first.</summary>
    public static List<BattleHero> GetOtherHeros() =>
        [.. Heroes.OtherHeros.Values.OrderBy(hero => MatchInfo.IsTeamMatch && !Heroes.IsMyTeam(hero))];

    public void UpdateUI()
    {
        UpdateUI_BuffState();
        UpdateUI_Stat();
        UpdateUI_PlayItem();
        UpdateUI_ScoreBoard();
    }

    public void UpdateUI_BuffState()
    {
        // The notification can also arrive while the screen is hidden. Returning then loses
        // nothing, because OnShow redraws every part.
        if (!Node.Shown || Heroes.MyHero?.BuffMgr is not { } buffs)
            return;

        ShowBuffs(relicBuffs, relicBuffGrid, relicBuffInfo, buffs.RelicBuffs.LiveAt);
        ShowBuffs(condtionBuffs, conditionBuffGrid, conditionBuffInfo, buffs.ConditionAt);
    }

    public void UpdateUI_Stat()
    {
        // A hero without gear is looked up with id 0. When no weapon is found, figures and combo
        // are left undrawn as well.
        if (Heroes.MyHero is not { } hero || EquipmentData.Instance.GetData(hero.HeroInfo.GearDataInfo?.Id ?? 0) is not { } weapon)
            return;

        ShowWeapon(weapon, hero.AwakeningGear);
        ShowFigures(hero);
        ShowCombo(hero);
    }

    public void UpdateUI_PlayItem()
    {
        if (!Node.Shown || Heroes.MyHero is not { } hero)
            return;

        playItem[0].Show(hero, ePlayItemPos.PlayItem1);
        playItem[1].Show(hero, ePlayItemPos.PlayItem2);
    }

    public void UpdateUI_ScoreBoard()
    {
        myScoreElement.Node.Active = Heroes.MyHero != null;
        if (Heroes.MyHero is { } me)
            myScoreElement.Set(me, MatchInfo.IsTeamMatch, isMe: true);

        // Sorted by a bool, where false comes first: in a team match mates give false and
        // opponents true. Otherwise all give false, and as OrderBy is stable, the order of
        // OtherHeros remains.
        var others = GetOtherHeros();
        // Runs over the slots, not the heroes: spare slots are switched off, and heroes beyond the
        // last slot are left out.
        for (var i = 0; i < otherScoreElements.Count; i++)
        {
            otherScoreElements[i].Node.Active = i < others.Count;
            if (i < others.Count)
                otherScoreElements[i].Set(others[i], MatchInfo.IsTeamMatch, isMe: false);
        }
    }

    protected override void OnStart()
    {
        NotificationCenter.Instance.AddObserver(this, GameMessage.UpdateBuffState, UpdateUI_BuffState);
        NotificationCenter.Instance.AddObserver(this, DPadControl.FireChangePlayItem, UpdateUI_PlayItem);
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    protected override void OnShow() => UpdateUI();

    static void ShowBuffs(BuffElement[] slots, Grid grid, Label emptyHint, Func<int, Buff?> buffAt)
    {
        for (var i = 0; i < slots.Length; i++)
        {
            var buff = buffAt(i);
            slots[i].Node.Active = buff != null;
            // Set ignores null, so an empty slot keeps its old text behind an inactive node.
            slots[i].Set(buff);
        }

        grid.Reposition();
        // Reads what the loop has just switched on or off, so it has to come after it.
        emptyHint.Node.Active = !slots.Any(slot => slot.Node.Active);
    }

    /// <param name="attack">Its place in the combo, from 0.</param>
    static float DamageOf(BattleHero hero, Skill skill, int attack)
    {
        // One bonus is handed by ref through the three armour pieces and then counts for each hit.
        // With a damage of 100, a bonus of 0.1 and hits of 0.5 and 0.7, the result is 60 + 80 =
        // 140.
        var bonus = 0f;
        foreach (var piece in new[] { hero.HeroInfo.Head, hero.HeroInfo.Body, hero.HeroInfo.Cape })
            EquipmentUtil.CalculateDamageVariable(piece?.ArmorData, attack, ref bonus);

        return AttackEffectIconPool.HitsOf(skill).Sum(hit => hero.Stat.Damage * (hit.DamageVariable + bonus));
    }

    void DeadHero(NotificationCenter.Notification death)
    {
        // A death with bValue set closes the screen. Any other changes only the score board, which
        // marks dead heroes.
        if (death.bValue)
            Node.Active = false;
        else if (Node.Shown)
            UpdateUI_ScoreBoard();
    }

    void ShowWeapon(Equipment weapon, eEquipmentAwakening awakening)
    {
        titleLabel.Text = GameTextManager.GetText(weapon.NameKey);
        titleSprite.Color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)weapon.Rarity, isStrong: false);
        weaponPicture.SpriteName = Utils.GetGoodsSprite(eGoodsType.Equip, weapon.Id);
        typeIcon.ShowWeaponKind(weapon);
        weaponTypeLabel.Text = EquipmentUtil.GetCategoryText(isGear: true, weapon.EquipmentCategory);
        weaponRarityLabel.Text = EquipmentUtil.GetRariryName((eEquipmentRarity)weapon.Rarity);
        ItemLooks.ShowAwakening(awakening, awakening1, awakening2);
    }

    void ShowFigures(BattleHero hero)
    {
        // Every figure but the level is cut to its cap. Rates are fractions: a critical chance of
        // 0.25 shows as 25, and a critical damage rate of 0.5 as 150, because it comes on top of
        // the full hit. Hit points, stamina and weight lose their decimals before the cap is
        // applied.
        var (stat, caps) = (hero.Stat, FactorREFData.Instance.data);
        (GameTextTag Name, float Value, string Format)[] figures =
        [
            (level_0, hero.HeroInfo.GearLevel, "n0"),
            (gear_info_damage, MathF.Min(stat.Damage, caps.CharacterDamageMax), "0.#"),
            (gear_info_criticalChance, MathF.Min(stat.CriticalChance, caps.CharacterCriticalchanceMax) * Percent, "0.#"),
            (gear_info_criticalDamage, (1 + MathF.Min(stat.CriticalDamageRate, caps.CharacterCriticaldamageMax)) * Percent, "0.#"),
            (armor_info_hitPoint, MathF.Min((int)stat.HitPointMax, caps.IngameLimitMaxHp), "n0"),
            (armor_info_stamina, MathF.Min((int)stat.StaminaMax, caps.CharacterStaminaMax), "n0"),
            (gear_info_weight, MathF.Min((int)stat.Weight, caps.CharacterWeightMax), "n0"),
        ];

        // The position in the list picks the labels, so both label arrays need at least seven
        // elements.
        foreach (var (i, figure) in figures.Index())
        {
            abilityNameLabels[i].SetText(figure.Name);
            abilityValueLabels[i].Text = figure.Value.ToString(figure.Format);
        }
    }

    void ShowCombo(BattleHero hero)
    {
        for (var attack = 0; attack < comboObjects.Length; attack++)
        {
            // Relies on the combo attacks following Attack1 in the enum without gaps.
            var skill = hero.GetSkillData(eAttackNum.Attack1 + (sbyte)attack);
            comboObjects[attack].Active = skill != null;
            attackDamageValue[attack].Text = skill == null ? "" : DamageOf(hero, skill, attack).ToString("0.#");
            attackEffectIconPool[attack].Set(skill);
        }

        comboTable.Reposition();
        var special = hero.GetSkillData(eAttackNum.SpecialSkill1);
        specialSkillLabel.Text = special == null ? "" : GameTextManager.GetText(special.NameKey);
    }
}
