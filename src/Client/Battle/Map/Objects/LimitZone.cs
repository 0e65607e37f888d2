/*
 * Leads the zone through Waiting, Counting and ChangeSize for each setting it is given.
 * SetLimitZoneChange stores the setting and draws its first circle; ChangeState then enters a
 * phase and runs Timeline, which moves on by the game clock. SetNextArea draws the coming circle,
 * and ShowShrunk the present one, which it also passes to the scenery. These read
 * LimitZoneSetting, so it must be stored before a phase begins.
 */
using Brimzel.Character;
using TolvanBattle;

namespace Brimzel.Map;

/// <summary>
/// The safe zone of a battle royale: it follows the server's schedule, warns, and shrinks. The server deals the damage.
/// </summary>
public sealed class LimitZone : Component
{
    public enum eLimitZoneState
    {
        Waiting,
        Counting,
        ChangeSize,
    }

    /// <summary>The outer parts are modelled ten times as large as the inner ones.</summary>
    const float OuterScale = 0.1f;

    /// <summary>
    /// Stands in for a radius of zero or less, so that the scale stays above zero.
    /// </summary>
    const float SmallestRadius = 0.001f;
    const string Phase = nameof(Phase);

    public Node limitZone = null!;
    public Node limitBigCtrl = null!;
    public Node limitSmallCtrl = null!;
    public Node safeZone = null!;
    public Node safeBigCtrl = null!;
    public Node safeSmallCtrl = null!;

    public LimitZoneChange LimitZoneSetting { get; private set; } = new();

    public eLimitZoneState State { get; private set; }

    public bool IsShrinking => State == eLimitZoneState.ChangeSize;

    public float CurrentRadius { get; private set; }

    public Vector3 CurrentCenter => limitZone.WorldPosition;

    public Vector3 NextCenter => new(LimitZoneSetting.NextCenterX, 0, LimitZoneSetting.NextCenterZ);

    Scenery? Map => field ??= Scenes.FindOne<Scenery>();

    static MinimapUI Minimap => GameSceneUIController.Instance.battleWindow.minimapUI;

    static BattleHero? MyHero => HeroManager.Instance.MyHero;

    public void SetLimitZoneChange(LimitZoneChange setting, bool isFirstSet)
    {
        Node.Active = true;
        LimitZoneSetting = setting;
        ShowShrunk(0);
        // ChangeScale does not touch this node, so the outer part keeps the size from the first
        // setting. A radius of 50 gives a scale of 5 across.
        if (isFirstSet)
            limitBigCtrl.Scale = ScaleOf(setting.Radius) * OuterScale;

        ChangeState(eLimitZoneState.Waiting);
    }

    public void ChangeState(eLimitZoneState state)
    {
        // Timeline reads State to decide which waits to skip, so the phase must be entered first.
        EnterPhase(state);
        Run(Timeline(), Phase);
    }

    public void SetNextArea(float radius)
    {
        Minimap.UpdateLimitZopneNextRadius(radius);
        // A radius of 0 hides the next area, as do a map with a final stage and missing map data.
        safeZone.Active = radius > 0 && MapManager.Instance.CurrentMapData is { HasFinalStage: false };
        safeZone.WorldPosition = NextCenter;
        safeSmallCtrl.Scale = ScaleOf(radius);
        safeBigCtrl.Scale = ScaleOf(radius) * OuterScale;
    }

    public void ChangeScale(float radius)
    {
        CurrentRadius = radius;
        limitSmallCtrl.Scale = ScaleOf(radius);
        Minimap.UpdateLimitZoneCurrentRadius(radius);
    }

    public void StopLimitZone()
    {
        Node.Active = false;
        // A radius this large leaves no place on the map outside it.
        Map?.DuskRadius = float.MaxValue;
        ShowArrow(false);
    }

    /// <summary>
    /// Comparing squares saves the root, and the border counts as inside: with radius 5, an offset
    /// of 3 and 4 gives 25 against 25. A difference in height counts towards the distance too.
    /// </summary>
    public bool IsInLimitZone(Vector3 position) => Vector3.DistanceSquared(CurrentCenter, position) <= CurrentRadius * CurrentRadius;

    static Vector3 ScaleOf(float radius) => new Vector3(radius > 0 ? radius : SmallestRadius) with { Y = 1 };

    static Wait WaitFor(DateTime time) => Wait.Until(() => GameConfig.NowTime >= time);

    static void ShowArrow(bool isShown) => MyHero?.marking.VisibleMark(CharacterMarking.eMarkType.SafeZoneArrowMark, isShown);

    static void Announce(eSound voice, string text)
    {
        GameSceneManager.PlayVoice(voice, isPref: true);
        GameNotificationUI.Instance?.ShowGameFlowNotification(text);
    }

    void EnterPhase(eLimitZoneState state)
    {
        State = state;
        SetNextArea(state == eLimitZoneState.Waiting ? 0 : LimitZoneSetting.NextRadius);
        if (state == eLimitZoneState.Waiting)
            ShowArrow(false);

        if (state != eLimitZoneState.ChangeSize)
            return;

        if (MyHero is { IsLive: true } myHero && myHero.HasDroneAbility(eDroneAbility.LimitZoneCenterView))
            ShowArrow(true);

        // Bots run by this client choose a new destination as the zone begins to move; those dead
        // or down are passed over.
        foreach (var hero in HeroManager.Instance.OtherHeros.Values)
        {
            if (hero is { IsOnFeet: true, IsMyControlBot: true, AI: HeroAI mind })
                mind.FindNavPoint();
        }
    }

    /// <summary>From the present phase on. Times that have passed are no error: a late message catches up at once.</summary>
    IEnumerator<Wait> Timeline()
    {
        // Held locally, so that this run keeps the times it began with even if the property is
        // replaced during a wait.
        var setting = LimitZoneSetting;
        // A start at 12:01:00 with a count of 15 puts the alarm at 12:00:45. A negative count is
        // taken as 0, and the alarm then equals the start.
        var alarm = setting.StartTime.AddSeconds(-Math.Max(setting.AlarmStartCount, 0));
        if (State == eLimitZoneState.Waiting && setting.AlarmStartCount > 0)
        {
            // Whoever is told late, after a reconnect, sees the next area without the warning.
            if (alarm < GameConfig.NowTime)
            {
                // State stays Waiting, so the warning below is skipped and the next wait is for
                // StartTime.
                SetNextArea(setting.NextRadius);
            }
            else
            {
                yield return WaitFor(alarm);
                EnterPhase(eLimitZoneState.Counting);
            }
        }

        // Also reached when ChangeState is called with Counting, which gives the warning at once.
        if (State == eLimitZoneState.Counting)
        {
            SoundManager.Instance.Play(eSound.UI7);
            Announce(eSound.V_LZ_Warning, GameTextManager.GetText(GameTextTag.limitzone1, setting.AlarmStartCount));
        }

        if (State != eLimitZoneState.ChangeSize)
        {
            yield return WaitFor(setting.StartTime);
            EnterPhase(eLimitZoneState.ChangeSize);
        }

        SoundManager.Instance.Play(eSound.UI7);
        yield return Wait.Frame;

        Announce(eSound.V_LZ_On, GameTextManager.GetText(GameTextTag.limitzone2));
        // If EndTime has passed, the loop does not run and the zone jumps to its final size.
        while (GameConfig.NowTime < setting.EndTime)
        {
            // Five seconds into a shrink of twenty the share is 0.25, so a radius going from 100
            // to 60 stands at 90.
            ShowShrunk((float)((GameConfig.NowTime - setting.StartTime) / (setting.EndTime - setting.StartTime)));
            yield return Wait.Frame;
        }

        // The last frame in the loop falls short of 1, so the exact end is set here.
        ShowShrunk(1);
    }

    void ShowShrunk(float share)
    {
        limitZone.WorldPosition = Maths.Lerp(new Vector3(LimitZoneSetting.CenterX, 0, LimitZoneSetting.CenterZ), NextCenter, share);
        ChangeScale(Maths.Lerp(LimitZoneSetting.Radius, LimitZoneSetting.NextRadius, share));
        // The scenery gets its values last, because both properties read what the two calls above
        // have just set.
        Map?.DuskMiddle = CurrentCenter;
        Map?.DuskRadius = CurrentRadius;
    }
}
