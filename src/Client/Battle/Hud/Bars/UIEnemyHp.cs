/// <summary>The bar over a hero: name, weapon level, health in notches, kills, and the time left to help them up.</summary>
public class UIEnemyHp : UIHp
{
    public const int SPLIT_HP = 160;
    public const float HEIGHT = 145;
    public const float HALBERD_LEGEND_HP_ADD_HEIGHT = 42;

    public Color myTeamHP = UiColors.Gem;
    public Color opponentTeamHP = UiColors.Enemy;
    public Node hPParent = null!;
    public Label levelText = null!;
    public Label nickName = null!;
    public Node hpBar = null!;
    public Sprite foregroundBar = null!;
    public BarSplits splitParents = null!;
    public Sprite? gearLevelBackground;
    public UIHeroHpKillCount killCount = null!;
    public UIHeroHpGroggyAwakeTime groggyAwakeTime = null!;
    public UIHeroHpHalberdLegendHp halberdLegendHp = null!;

    /// <summary>From the left edge of the level to the right end of the bar, and from its lower edge to the top of the name.</summary>
    static readonly Rect Plate = Rect.Between(new Vector2(-78, -15), new Vector2(55, 28));

    /// <summary>What is left of it where it is in the way: a thin bar.</summary>
    static readonly Rect Slim = Rect.Between(new Vector2(-44, -5), new Vector2(44, 5));
    static readonly Vector3 SlimBar = new(0.78f, 0.6f, 1);

    const float SlimmingTime = 0.15f;

    /// <summary>How long it stays thin at the least, so that nothing flickers over fighters who circle each other.</summary>
    const float LeastSlimTime = 0.6f;

    /// <summary>The height of the skulls above the name.</summary>
    const float KillMarks = 16;

    /// <summary>How much of white a name has, so that it reads on the picture.</summary>
    const float NamePaleness = 0.4f;

    BattleHero? _owner;
    int shownLevel = -1;
    float slimness;
    double slimUntil;

    public bool IsMyTeam { get; set; }

    public override Rect Room => hPParent.Active && slimness > 0.5f ? Slim : WholeRoom;

    public override Rect WholeRoom =>
        !hPParent.Active ? default : _owner?.HeroInfo.CurrentKillScore > 0 ? Plate with { Height = Plate.Height + KillMarks } : Plate;

    /// <summary>The notches of the bar, for whoever sets up its scene.</summary>
    public List<Node> splits { get; } = [];

    protected override Node Body => hPParent;

    public virtual void SetTarget(BattleHero? hero)
    {
        _owner = hero;
        if (hero == null)
            return;

        nickName.Text = hero.HeroInfo.Nickname;
        TargetObj = hero.Node;
        halberdLegendHp.SetOwner(hero);

        IsMyTeam = HeroManager.Instance.IsMyTeam(hero.HeroInfo.Team);
        ShowSide(IsMyTeam);
        staminaBar?.Node.Active = IsMyTeam;

        UpdateUI(hero);
        SetPosition();
    }

    public void ExcuteSetSplit() => splitParents.CollectInto(splits);

    protected override void ChangeMaxHp()
    {
        base.ChangeMaxHp();
        splitParents.Cut(MaxHp, SPLIT_HP);
    }

    protected override void LateFrame()
    {
        if (_owner is { IsAlive: false })
        {
            Clear();
            return;
        }

        hPParent.Active = !IsOutOfSight(_owner);
        if (!hPParent.Active)
            return;

        if (_owner!.IsDead)
            Clear();
        else
            UpdateUI(_owner);

        SetPosition();
    }

    /// <summary>In the way of others its name, level and skulls fade, and the bar gets thin.</summary>
    void MakeWay()
    {
        if (IsInTheWay)
            slimUntil = Time.Now + LeastSlimTime;

        var wanted = Time.Now < slimUntil ? 1 : 0;
        if (slimness == wanted)
            return;

        slimness = Maths.MoveTowards(slimness, wanted, Time.Delta / SlimmingTime);
        nickName.Alpha = 1 - slimness;
        gearLevelBackground?.Alpha = 1 - slimness;
        killCount.Node.Scale = new Vector3(1 - slimness);
        hpBar.Scale = Vector3.Lerp(Vector3.One, SlimBar, slimness);
        staminaBar?.Node.Scale = hpBar.Scale;
    }

    void UpdateUI(BattleHero hero)
    {
        MakeWay();
        if (shownLevel != hero.HeroInfo.GearLevel)
        {
            shownLevel = hero.HeroInfo.GearLevel;
            levelText.Text = shownLevel.ToString();
        }

        HitPoint = hero.SyncInfo.HitPoint;
        MaxHp = hero.Stat.HitPointMax;
        StaminaPoint = hero.SyncInfo.Stamina;
        MaxStamina = hero.Stat.StaminaMax;

        if (!MatchInfo.IsRoundMatch)
            killCount.UpdateKillCount(hero.HeroInfo.CurrentKillScore);

        if (ModelCenter.Battle.IsObserverUser)
        {
            staminaBar?.Node.Active = true;
            var isFriend = HeroCameraController.Current?.IsSameTeamCameraOwner(hero) == true;
            ShowSide(isFriend);
            hero.marking.ShowSide(isFriend ? eMapObjectTag.MyTeamHero : eMapObjectTag.OpponentHero);
        }

        hpBar.Active = !halberdLegendHp.IsTransformed;
        height = hpBar.Active ? HEIGHT : HEIGHT + HALBERD_LEGEND_HP_ADD_HEIGHT;

        var isDown = hero.groggyAwakeGage.GroggyAwakeLimitTime != null;
        groggyAwakeTime.Node.Active = isDown && IsMyTeam;
        if (groggyAwakeTime.Node.Active)
            groggyAwakeTime.UpdateUI(hero);
        else if (isDown)
            Clear();
    }

    void ShowSide(bool isFriend)
    {
        foregroundBar.Color = isFriend ? myTeamHP : opponentTeamHP;
        nickName.Color = Color.Lerp(foregroundBar.Color, Color.White, NamePaleness) with { A = 1 - slimness };
        gearLevelBackground?.SpriteName = isFriend ? "Me_GearLevelBackground_02" : "Me_GearLevelBackground";
    }
}
