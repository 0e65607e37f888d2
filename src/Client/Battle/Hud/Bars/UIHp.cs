/// <summary>A health bar, whose pale trail shows what the last blow took.</summary>
public class UIHp : FollowTargetHUD
{
    public const float CHANGED_HP_ANI_DURAION = 0.5f;

    /// <summary>The badge of the level covers the bar's beginning, and nobody who still stands seems to have no health.</summary>
    const float LeastShare = 0.06f;

    public Bar _hpBar = null!;
    public Sprite _hpBarBack = null!;
    public Color _hpBarBackColor = UiColors.Bone;
    public Bar? staminaBar;

    /// <summary>
    /// Points between the old and the new health. Frame scales them by drainLeft, the seconds that
    /// the trail still has to run.
    /// </summary>
    float lost;
    float drainLeft;

    public float FillAmount => _hpBar.Value;

    public float HitPoint
    {
        get;
        set
        {
            if (Differs(ref field, value))
                ChangeHp();
        }
    }

    public float MaxHp
    {
        get;
        set
        {
            if (Differs(ref field, value))
                ChangeMaxHp();
        }
    }

    public float StaminaPoint
    {
        get;
        set
        {
            if (Differs(ref field, value))
                ChangeStamina();
        }
    }

    public float MaxStamina
    {
        get;
        set
        {
            if (Differs(ref field, value))
                ChangeStamina();
        }
    }

    public void ChangeHpEffect(float hp, float preHP)
    {
        // Must come first: a changed HitPoint runs ChangeHp, which puts the trail level with the
        // bar, and only then can the trail go back to the old health.
        HitPoint = hp;
        _hpBarBack.Fill = HudParts.Share(preHP, MaxHp);
        lost = preHP - hp;
        // A hidden bar starts no drain; OnShow levels its trail with the bar.
        drainLeft = Node.Shown ? CHANGED_HP_ANI_DURAION : 0;
    }

    protected virtual void ChangeHp()
    {
        // While MaxHp is 0 both bars keep their fill, so HitPoint may be set first and is drawn
        // once MaxHp arrives. With 10 of 1000 points the share of 0.01 is raised to 0.06, but 0
        // points give an empty bar.
        if (MaxHp != 0)
            _hpBarBack.Fill = _hpBar.Value = HitPoint > 0 ? MathF.Max(HudParts.Share(HitPoint, MaxHp), LeastShare) : 0;
    }

    protected virtual void ChangeMaxHp() => ChangeHp();

    protected virtual void ChangeStamina()
    {
        if (MaxStamina > 0)
            staminaBar?.Value = HudParts.Share(StaminaPoint, MaxStamina);
    }

    protected override void OnCreate() => _hpBarBack.Color = _hpBarBackColor;

    /// <summary>The next character does not inherit the trail of this one.</summary>
    protected override void OnShow()
    {
        drainLeft = 0;
        _hpBarBack.Fill = FillAmount;
    }

    protected override void Frame()
    {
        if (drainLeft <= 0)
            return;

        drainLeft = MathF.Max(drainLeft - Time.Delta, 0);
        // After a blow from 100 to 60 of 100 points, with 0.25 s left, this gives 60 + 40 * 0.25 /
        // 0.5 = 80 points, a trail of 0.8.
        _hpBarBack.Fill = HudParts.Share(HitPoint + (lost * drainLeft / CHANGED_HP_ANI_DURAION), MaxHp);
    }

    /// <summary>
    /// Stores the value before it answers, so the change handlers already read the new one through
    /// the property.
    /// </summary>
    static bool Differs(ref float held, float value)
    {
        var differs = held != value;
        held = value;
        return differs;
    }
}
