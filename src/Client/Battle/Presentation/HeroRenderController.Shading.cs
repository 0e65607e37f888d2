namespace Brimzel.Character;

// The edge light, the cloak and the dissolve.
public sealed partial class HeroRenderController
{
    const float HIT_RIM_VALUE = 1;
    const float ENEMY_TEAM_RIM_VALUE = 0.65f;

    /// <summary>The own hero's edge light.</summary>
    const float OwnHalo = 3;

    const float HitRimHold = 0.2f;
    const float HitRimSeconds = 0.5f;
    const float TransformInSeconds = 0.4f;
    const float TransformOutSeconds = 0.2f;

    static readonly Color HIT_RIM_COLOR = new(1, 0.6799f, 0.5254f);
    static readonly Color ENEMY_TEAM_RIM_COLOR = new(1, 0, 0);
    static readonly Color TRANSFORM_RIM_COLOR = new(0, 0.6823f, 1);

    /// <summary>All that is worn and held.</summary>
    readonly List<MaterialsConverter> parts = [];
    readonly List<Renderer> renderers = [];

    /// <summary>The lights round its weapons. They can neither fade nor dissolve, and go out instead.</summary>
    readonly List<Particles> lights = [];

    eMaterialIndex _currentMaterialIndex;
    Color defaultRimColor;
    float defaultRimValue;
    bool _isEnemyTeamRimSettinged;
    Color? sideColor;
    float halo;

    /// <summary>What an edge light can stand for.</summary>
    public enum eRimColorType
    {
        Default,
        EnemyTeam,
        Hit,
        TransformBegin,
    }

    static ShaderPropertyToID Ids => ShaderPropertyToID.Instance;

    ShaderFactorTween Fader => field ??= Node.Ensure<ShaderFactorTween>();

    public void SetMaterial(eMaterialIndex eType)
    {
        // A renderer keeps its own values across materials, so the cloak and the dissolve end here with their set.
        if (eType != _currentMaterialIndex)
        {
            Fader.Stop();
            SetDefaultRimColor();
            SetAll(Ids.Cloaking, 0);
            if (_currentMaterialIndex == eMaterialIndex.Disappear)
                SetAll(Ids.Disappear, 0);
        }

        _currentMaterialIndex = eType;
        foreach (var part in parts)
            part.SetMaterial((int)eType);

        ShowLights();
    }

    public void SetRimSetting(Color color, float value)
    {
        foreach (var renderer in renderers)
            renderer.Set(Ids.Rim_Color, color);

        SetAll(Ids.Rim_Range, value);
    }

    /// <summary>Multiplies the colours of what is worn, but not of the weapons.</summary>
    public void SetTint(Color color)
    {
        foreach (var part in parts)
        {
            if (!weapons.Contains(part))
                part.mRenderer.Set(Ids.Color, color);
        }
    }

    public void SetTeamColor(bool isMyTeam)
    {
        (defaultRimColor, defaultRimValue) = isMyTeam ? (Color.White, 0) : (ENEMY_TEAM_RIM_COLOR, ENEMY_TEAM_RIM_VALUE);
        _isEnemyTeamRimSettinged = !isMyTeam;
        SetDefaultRimColor();
    }

    /// <summary>Gives the arcs of its weapons, and what shows through walls of it, the colour of its side; the own hero shines.</summary>
    public void SetSide(eMapObjectTag side)
    {
        halo = side == eMapObjectTag.MyHero ? OwnHalo : 0;
        sideColor = Palette.Find(side switch
        {
            eMapObjectTag.MyHero => "own",
            eMapObjectTag.MyTeamHero => "friend",
            _ => "enemy",
        }).Color;
        ShowSide();
    }

    /// <summary>What walls hide of it shows through them in the colour of its side; not of one who has fallen.</summary>
    public bool ShowsThroughWalls
    {
        get;
        set
        {
            field = value;
            ShowSide();
        }
    } = true;

    public void SetDefaultRimColor() => SetRimSetting(defaultRimColor, defaultRimValue);

    public void SetDefault()
    {
        SetMaterial(eMaterialIndex.Default);
        SetDefaultRimColor();
    }

    /// <summary>Mixes the whole body towards a flat look.</summary>
    public void ChangeMatTextureRim(Texture? solid, float rimFactor)
    {
        foreach (var renderer in renderers)
            renderer.Set(Ids.MatRim, solid);

        SetAll(Ids.RimFactor, rimFactor);
    }

    public void Cloaking(bool isCloaking)
    {
        if (isCloaking)
            SetMaterial(eMaterialIndex.Cloaking);

        // Dying and hiding uncloak every hero; one that wears no cloak has none to fade.
        if (_currentMaterialIndex == eMaterialIndex.Cloaking)
            Fader.ShowCloaking(isCloaking, isCloaking ? null : SetDefault, renderers);
    }

    public void ShowDeadEffect(Action? onFinished)
    {
        SetMaterial(eMaterialIndex.Disappear);
        Fader.ShowDeadEffect(onFinished, renderers);
    }

    public void ReadyReverseDeadEffect() => SetAll(Ids.Disappear, 1);

    public void ReverseDeadEffect(Action? onFinished) => Fader.ShowReverseDeadEffect(onFinished, renderers);

    public void ShowHitEffect(Character owner)
    {
        if (_currentMaterialIndex == eMaterialIndex.Default)
            Fader.ShowRimRangeEfect(isPlayForward: false, HitRimSeconds, HitRimHold, SetDefaultRimColor, HitRimUpdate);
    }

    public void ShowTranformEffect(Character owner, bool isPlayForward)
    {
        var seconds = isPlayForward ? TransformInSeconds : TransformOutSeconds;
        if (_currentMaterialIndex == eMaterialIndex.Default)
            Fader.ShowRimRangeEfect(isPlayForward, seconds, delay: 0, null, TransformRimUpdate);
    }

    public void HitRimUpdate(float factor) => BlendRim(HIT_RIM_COLOR, HIT_RIM_COLOR, factor);

    public void TransformRimUpdate(float factor) => BlendRim(Color.White, TRANSFORM_RIM_COLOR, factor);

    /// <param name="plain">Where it starts from on a hero without the enemy's edge light.</param>
    void BlendRim(Color plain, Color full, float factor)
    {
        var (color, range) = _isEnemyTeamRimSettinged ? (ENEMY_TEAM_RIM_COLOR, ENEMY_TEAM_RIM_VALUE) : (plain, 0);
        SetRimSetting(Color.Lerp(color, full, factor), Maths.Lerp(range, HIT_RIM_VALUE, factor));
    }

    void SetAll(int property, float value)
    {
        foreach (var renderer in renderers)
            renderer.Set(property, value);
    }

    void ShowSide()
    {
        if (sideColor is not { } color)
            return;

        SetAll(Ids.Halo, halo);
        foreach (var renderer in renderers)
        {
            renderer.StandsOut = halo > 0;
            renderer.Set(Ids.Hidden_Color, ShowsThroughWalls ? color : Color.Clear);

            // The fallen must not call forth the shapes of those who stand behind them.
            renderer.Conceals = !ShowsThroughWalls;
        }

        foreach (var arc in arcs)
            arc?.Set(Ids.Color, color);
    }

    void ShowLights()
    {
        foreach (var light in lights)
            light.Enabled = _currentMaterialIndex == eMaterialIndex.Default;
    }

    void CollectParts()
    {
        parts.Clear();
        parts.AddRange([head, cape, body, .. weapons.OfType<MaterialsConverter>()]);
        parts.AddRange(animatedSkins.Values.Select(worn => worn.skin));
        renderers.Clear();
        renderers.AddRange(parts.Select(part => part.mRenderer));

        lights.Clear();
        foreach (var weapon in heldModels.OfType<Node>())
        {
            lights.AddRange(weapon.All<Particles>());
            renderers.AddRange(weapon.All<Renderer>().FindAll(shards => shards.Mesh is not null && !renderers.Contains(shards)));
        }

        ShowLights();
        ShowSide();
    }
}
