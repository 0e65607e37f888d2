/*
 * Cycles a shrine between sleeping, open and waiting for the server. SetRelicInfo and Eat store a
 * level and a wake time and close it; LateFrame opens it through Awaken once that time has come,
 * then lets FillGage count how long the player's own hero stays. A full gauge calls EatToServer,
 * which shuts the relic until a new time is given. The contact callbacks only set or clear the
 * hero's presence; the counting is done by the frame.
 */
namespace Brimzel.Map;

/// <summary>A shrine that gives its blessing to the hero who stands at it long enough, and then sleeps for a while.</summary>
public sealed class Relic : MapObject, IContact
{
    /// <summary>The active time between the hero's take and the server's answer.</summary>
    static readonly DateTime Unanswered = DateTime.MaxValue;

    public ModelConverter baseConvert = null!;
    public Countdown remainTimer = null!;
    public Node chargingEffect = null!;
    public Renderer radialGage = null!;

    int level = 1;
    /// <summary>
    /// Null until SetRelicInfo or Eat gives a time; LateFrame keeps the charging effect and the
    /// timer hidden until then.
    /// </summary>
    DateTime? activeTime;
    bool isInMyHero;
    float radialGageTime;

    public bool IsOpen { get; private set; }

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.Relic;

    public void SetRelicInfo(int level, DateTime activeTime)
    {
        Anim.Reset();
        (this.level, this.activeTime) = (level, activeTime);
        SetOpen(false);
        ChangeLevel();
    }

    public void ChangeLevel()
    {
        Anim.Set("Level", level);
        // Levels count from 1 and models from 0, so level 1 takes model 0.
        baseConvert.SetModel(level - 1);
        if (activeTime > GameConfig.NowTime)
            baseConvert.Renderer.Set(Shader.ShineOpacity, 0);
    }

    /// <summary>The new level shows once it has closed.</summary>
    public void Eat(int level, DateTime activeTime)
    {
        (this.level, this.activeTime) = (level, activeTime);
        SetOpen(false);
        Anim.Fire("Close");
    }

    public void EatToServer()
    {
        // No clock reaches this time, so LateFrame cannot awaken the relic again before the
        // server's answer replaces it.
        activeTime = Unanswered;
        SetOpen(false);
        Net.SendRelicGet(Index);
    }

    public void SetRadialGage(float amount) => radialGage.Set(Shader.RadialGage, amount);

    public void Cancel()
    {
        isInMyHero = false;
        radialGageTime = 0;
        SetRadialGage(0);
    }

    /// <summary>
    /// Or-ed, so that the contact of another visitor cannot clear what the player's hero has set.
    /// </summary>
    void IContact.Stay(Collider mine, Collider other) => isInMyHero |= other.AsMyHero() != null;

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.AsMyHero() != null)
            Cancel();
    }

    protected override void LateFrame()
    {
        if (!IsBattleRunning)
            return;

        if (isForceHideTextMesh || activeTime == null)
        {
            chargingEffect.Active = remainTimer.Node.Active = false;
            return;
        }

        if (IsOpen)
            FillGage();
        else if (activeTime <= GameConfig.NowTime)
            Awaken();

        chargingEffect.Active = !IsOpen;
        remainTimer.ShowRecharge(activeTime == Unanswered ? null : activeTime, level);
    }

    void Awaken()
    {
        baseConvert.Renderer.Set(Shader.ShineOpacity, 1);
        Anim.Fire("Open");
        SetOpen(true);
    }

    void SetOpen(bool isOpen)
    {
        IsOpen = isOpen;
        Node.Get<Collider>()!.Enabled = isOpen;
        baseConvert.Node.Ensure<EffectFlowCtr>().isUpdateValue = isOpen;
        radialGage.Node.Active = isOpen;
        Cancel();
    }

    void FillGage()
    {
        if (!isInMyHero)
            return;

        if (MyHero is not { IsOnFeet: true })
        {
            // Being off one's feet loses all progress: the count falls to 0, and the next Stay
            // lets it start anew.
            Cancel();
            return;
        }

        radialGageTime += Time.Delta;
        if (radialGageTime >= Factors.RelicOpenTime)
            EatToServer();
        else
            SetRadialGage(radialGageTime / Factors.RelicOpenTime);
    }
}
