/*
 * Draws the own hero's health as a row of cells, each worth a fixed amount. ShowUI binds the hero
 * and draws everything at once; from then on LateFrame compares the hero's live values with the
 * last drawn ones and starts a routine for each that differs. Grow handles the greatest health and
 * ChangeHitPoint the present health, both reading the shared fields as they go. ShowUI must come
 * first, as without a target LateFrame does nothing.
 */
using Brimzel.String.Notification;

/// <summary>The own hero's panel: portrait, health as a row of units, weapon level, and the buffs in force.</summary>
public sealed class HeroInfoUI : Component
{
    /// <summary>The health by which a loss drains, or a cure rises, at each fixed step.</summary>
    const float HitPointStep = 5;
    const float GrowthPause = 0.05f;
    const int GrowthEffects = 5;

    public Node baseUI = null!;
    public UserIconInfo playerIcon = null!;
    public Label hitPointText = null!;
    public Widget hpUnitTable = null!;
    public Label gearLevelText = null!;
    public EffectSystem maxHpIncEffect = null!;
    public List<HitPointUnit> hpUnits = [];
    public RelicBuffTable relicBuffTable = null!;
    public ConditionTable conditionTable = null!;

    int _hpUnitValue = 30;
    float _hitPoint = -1;
    float _hitPointMax = -1;
    BattleHero? _target;
    BasicObjectPool<EffectSystem> _maxHpIncEffects = null!;

    public void ShowUI()
    {
        if (HeroManager.Instance.MyHero is not { } hero)
            return;

        // Ends animations still running from an earlier showing, which would draw old values over
        // the new ones.
        StopRoutines();
        baseUI.Active = true;
        _target = hero;

        // The record of a practising hero names no portrait.
        if (hero is { IsMe: true, HeroInfo.SelPIcon: 0 })
            playerIcon.SetMyIconInfo();
        else
            playerIcon.Set(hero.HeroInfo);

        _hpUnitValue = FactorREFData.Instance.data.IngameHpSeperator;
        (_hitPoint, _hitPointMax) = (hero.SyncInfo.HitPoint, hero.Stat.HitPointMax);

        InitHitPointUnits();
        AttackLevelUp();
    }

    public void HideUI() => baseUI.Active = false;

    /// <summary>
    /// Unlike HideUI, this also lets go of the hero, so LateFrame stays idle until the next ShowUI.
    /// </summary>
    public void Close()
    {
        _target = null;
        HideUI();
    }

    /// <summary>Takes the units that the row holds, for whoever sets up its scene.</summary>
    public void ResetUnitList()
    {
        hpUnits.Clear();
        hpUnits.AddRange(hpUnitTable.Node.All<HitPointUnit>(hidden: false));
    }

    protected override void OnCreate() =>
        _maxHpIncEffects = new BasicObjectPool<EffectSystem>(maxHpIncEffect, nameof(maxHpIncEffect), Node, GrowthEffects, 1);

    protected override void OnStart() => NotificationCenter.Instance.AddObserver(this, GameMessage.AttackLevelUp, AttackLevelUp);

    protected override void LateFrame()
    {
        if (_target == null || (_hitPoint, _hitPointMax) == (_target.SyncInfo.HitPoint, _target.Stat.HitPointMax))
            return;

        // The old values are kept because the routines animate from them, while the fields already
        // hold the new ones.
        var (before, maxBefore) = (_hitPoint, _hitPointMax);
        (_hitPoint, _hitPointMax) = (_target.SyncInfo.HitPoint, _target.Stat.HitPointMax);
        WriteHitPoint();

        if (_hitPointMax != maxBefore)
            Run(Grow(maxBefore), nameof(Grow));
        if (_hitPoint != before)
            Run(ChangeHitPoint(before), nameof(ChangeHitPoint));
    }

    void AttackLevelUp()
    {
        if (HeroManager.Instance.MyHero is { } hero)
            gearLevelText.Text = $"[FFAE00]{GameTextManager.GetText(GameTextTag.gear_level)}[-] {hero.HeroInfo.GearLevel}";
    }

    void InitHitPointUnits()
    {
        // Cells beyond the greatest health at this moment are marked as new, so they look paler if
        // growth uncovers them later.
        for (var i = 0; i < hpUnits.Count; i++)
            hpUnits[i].IsNewAdd = ShareOfUnit(i, _hitPointMax) == 0;

        WriteHitPoint();
        LayOutUnits();
        ChangeHitPointMaxAmount(_hitPointMax);
        ChangeHitPointAmount(_hitPoint, _hitPoint);
    }

    void WriteHitPoint() => hitPointText.Text = $"{(int)_hitPoint}/{(int)_hitPointMax}";

    /// <summary>
    /// With cells of 30 and 100 health, cells 0 to 2 give 1, cell 3 gives 10/30 and cell 4 gives 0.
    /// Grow relies on a full cell being exactly 1.
    /// </summary>
    float ShareOfUnit(int index, float hp) => HudParts.Share(hp - (index * _hpUnitValue), _hpUnitValue);

    /// <summary>However great the health grows, its units together are as wide as the row.</summary>
    void LayOutUnits()
    {
        var row = hpUnitTable.Rect;
        // With cells of 30 and a maximum of 100, a cell takes 0.3 of the row: three full ones and
        // a third of the fourth fill it.
        var width = row.Width * HudParts.Share(_hpUnitValue, _hitPointMax);
        for (var i = 0; i < hpUnits.Count; i++)
            hpUnits[i].Span(row.PointAt(Vector2.Zero).X + (i * width), width);
    }

    /// <param name="trail">The health up to which the white layer reaches.</param>
    void ChangeHitPointAmount(float hp, float trail)
    {
        for (var i = 0; i < hpUnits.Count; i++)
            (hpUnits[i].FillAmount, hpUnits[i].EffectAmount) = (ShareOfUnit(i, hp), ShareOfUnit(i, trail));
    }

    void ChangeHitPointMaxAmount(float hp)
    {
        for (var i = 0; i < hpUnits.Count; i++)
        {
            hpUnits[i].fillAmountBack = ShareOfUnit(i, hp);
            hpUnits[i].Node.Active = hpUnits[i].fillAmountBack > 0;
        }
    }

    IEnumerator<Wait> ChangeHitPoint(float before)
    {
        // Falling from 100 to 88, the coloured layer drops to 88 at once while the white one goes
        // 100, 95, 90, 88. Rising, both climb together. The target is read at each step, so a
        // later change is followed.
        for (var shown = before; shown != _hitPoint; shown = Maths.MoveTowards(shown, _hitPoint, HitPointStep))
        {
            ChangeHitPointAmount(MathF.Min(shown, _hitPoint), shown);
            yield return Wait.FixedStep;
        }

        ChangeHitPointAmount(_hitPoint, _hitPoint);
    }

    IEnumerator<Wait> Grow(float before)
    {
        UiSound.Play(eSound.UI1);
        LayOutUnits();

        // From 100 to 160 with cells of 30, cells 0 to 2 were full already, cells 3 and 4 flash in
        // turn, and cell 5, only partly covered, ends the loop.
        for (var i = 0; i < hpUnits.Count && ShareOfUnit(i, _hitPointMax) == 1; i++)
        {
            if (ShareOfUnit(i, before) == 1)
                continue;

            ChangeHitPointMaxAmount((i + 1) * _hpUnitValue);
            Flash(hpUnits[i]);
            yield return Wait.Seconds(GrowthPause);
        }

        // Draws the last, partly covered cell, and is the step that shrinks the row when the
        // maximum has fallen.
        ChangeHitPointMaxAmount(_hitPointMax);
    }

    void Flash(HitPointUnit unit)
    {
        // Taken out inactive, so it can be moved onto the cell before it shows; it returns to the
        // pool when done.
        var effect = _maxHpIncEffects.Pop(setActive: false);
        effect.Node.WorldPosition = unit.Node.WorldPosition;
        effect.Show(() => _maxHpIncEffects.Push(effect));
    }
}
