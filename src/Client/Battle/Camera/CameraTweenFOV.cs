/// <summary>How far and how fast the view widens.</summary>
public sealed class CameraTweenFOVInfo
{
    public float duration = 0.1f;

    /// <summary>In degrees.</summary>
    public float addSize = 4;

    public Curve animationCurve = Curve.Linear;
}

/// <summary>Widens the battle camera's view for a moment of the fight, and keeps its resting width.</summary>
public sealed class CameraTweenFOV : Tween
{
    public enum eType
    {
        None = -1,
        PlayItem,
        Parring,
        GuardBreak,
        Targeting,
        Max,
        AnimationEvent = Max,
    }

    /// <summary>As a clear delay: the view stays where the tween leaves it.</summary>
    public const float StayWidened = -1;

    static readonly Curve Soft = Curve.Parse("0:0,0.25:0.16,0.75:0.84,1:1");
    static readonly Curve Kick = Curve.Parse("0:0,0.2:1,1:0");

    public float DEFAULT_FOV = 26.1f;
    public float OBSERVER_MODE_DEFATUL_FOV = 32;
    public float TEAM_MODE_DEFATUL_FOV = 29;
    public float TEAM_MODE_MAX_FOV = 32.3f;

    public Camera mainCamera = null!;

    /// <summary>Draws the effect layer over all else, where a rig has one.</summary>
    public Camera? effectCamera;

    public readonly CameraTweenFOVInfo playItemInfo = new() { duration = 0.25f, addSize = 6, animationCurve = Soft };
    public readonly CameraTweenFOVInfo parringInfo = new() { duration = 0.45f, addSize = 4, animationCurve = Kick };
    public readonly CameraTweenFOVInfo guardBreakInfo = new() { duration = 0.4f, addSize = 3, animationCurve = Kick };
    public readonly CameraTweenFOVInfo targetingInfo = new() { duration = 0.5f, addSize = 2.5f, animationCurve = Soft };
    public readonly CameraTweenFOVInfo testInfo = new();
    public float testClearDelay = StayWidened;

    readonly CameraTweenFOVInfo eventInfo = new();
    CameraResolution resolution = null!;
    float targetFov;
    float clearDelay;

    public Curve[] animationCurves { get; set; } = [];

    public eType CurrentType { get; private set; } = eType.None;

    static bool IsDeathMatch => ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch;

    public CameraTweenFOVInfo? GetInfo(eType type) => type switch
    {
        eType.PlayItem => playItemInfo,
        eType.Parring => parringInfo,
        eType.GuardBreak => guardBreakInfo,
        eType.Targeting => targetingInfo,
        _ => null,
    };

    public void Play(eType type, bool forward, float clearDelay, float startDelay = 0)
    {
        CurrentType = type == eType.Targeting && !forward ? eType.None : type;
        if (GetInfo(type) is { } info)
            Play(info, forward, clearDelay, startDelay);
    }

    public void Play(int curveIndex, float duration, float addSize, float clearDelay)
    {
        if (curveIndex < 0 || curveIndex >= animationCurves.Length)
            return;

        Clear();
        CurrentType = eType.AnimationEvent;
        eventInfo.duration = duration;
        eventInfo.addSize = addSize;
        eventInfo.animationCurve = animationCurves[curveIndex];
        Play(eventInfo, forward: true, clearDelay);
    }

    /// <param name="clearDelay">Seconds from the tween's end until the view returns to rest.</param>
    public void Play(CameraTweenFOVInfo info, bool forward, float clearDelay, float startDelay = 0)
    {
        Cancel();
        this.clearDelay = clearDelay;
        Duration = info.duration;
        Delay = startDelay;
        Curve = info.animationCurve;

        // Going back from a widened view starts at that view, or the picture would jump wider first.
        var isWidened = mainCamera.Fov > resolution.FOV;

        // That of a fight lasts, and must not grow with each quick change of the stance.
        var from = CurrentType == eType.Targeting ? resolution.FOV : mainCamera.Fov;
        targetFov = !forward && isWidened ? mainCamera.Fov : from + (info.addSize * DisplayManager.DIFFRATIO);

        // In a wide window the limit lies below the resting view, which no fight may narrow.
        if (IsDeathMatch && TEAM_MODE_MAX_FOV * DisplayManager.DIFFRATIO is var limit && limit > resolution.FOV)
            targetFov = MathF.Min(targetFov, limit);

        if (forward)
        {
            Play();
            return;
        }

        ToEnd();
        PlayBackward();
    }

    public void TestPlay() => Play(testInfo, forward: true, testClearDelay);

    public void ResetFov()
    {
        var isWatching = ModelCenter.Battle.IsObserverUser || SpectatorMode.IsWatching;
        SetFovValue(isWatching ? OBSERVER_MODE_DEFATUL_FOV : IsDeathMatch ? TEAM_MODE_DEFATUL_FOV : DEFAULT_FOV);
    }

    public void SetFovValue(float fov)
    {
        resolution.Setting(fov);
        Clear();
    }

    public void Clear()
    {
        Cancel();
        Stop();
        CurrentType = eType.None;
        ShowFov(resolution.FOV);
    }

    protected override void OnCreate()
    {
        if (effectCamera != null)
        {
            effectCamera.CopyFrom(mainCamera);
            effectCamera.Layers = 1 << (int)eLayer.Effect;
            effectCamera.Clear = CameraClear.Depth;
            effectCamera.Order = mainCamera.Order + 1;
        }

        resolution = mainCamera.Node.Ensure<CameraResolution>();
        ResetFov();
        ListenForLife(Ui.Resized, _ =>
        {
            if (CurrentType == eType.None)
                Clear();
        });
    }

    protected override void Apply(float factor, bool finished)
    {
        ShowFov(float.Lerp(resolution.FOV, targetFov, factor));
        if (!finished)
            return;

        if (clearDelay == 0)
            Clear();
        else if (clearDelay > 0)
            After(clearDelay, Clear);
    }

    void ShowFov(float fov)
    {
        mainCamera.Fov = fov;
        effectCamera?.Fov = fov;
    }
}
