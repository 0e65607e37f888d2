/*
 * Carries a pile of credits from the ground, or from the hero who lost it, to its pick-up.
 * SetCreditInfo lays it down, DropCreditInfo adds a flight to a landing point, and Eat plays the
 * pick-up and hides it. A contact does not change the pile itself but reports to the component
 * manager or the server. SetState keeps the visible nodes in step with the state.
 */
namespace Brimzel.Map;

/// <summary>A pile of credits on the ground: placed by the map, or knocked out of a hero.</summary>
public sealed class FieldCredit : MapObject, IContact
{
    public enum eState
    {
        Stay,
        Drop,
        Eat,
    }

    const float DropTrailSeconds = 0.5f;
    const float PickUpSeconds = 0.7f;
    const float AreaProbeRadius = 0.3f;
    const float LandingSearchRadius = 100;

    public ModelConverter materialsConverter = null!;
    public Node dropEffect = null!;
    public Node stayEffect = null!;
    public Node getEffect = null!;

    DateTime? expireTime;

    public eState State { get; private set; }

    FieldDropCredit Flight => field ??= Node.Ensure<FieldDropCredit>();

    Collider Collider => field ??= Node.Get<Collider>()!;

    public override eType GetObjType() => eType.FieldCredit;

    public void SetCreditInfo(int credit, DateTime? expireTime)
    {
        this.expireTime = expireTime;
        // The model is the number of limits, among the first two, that the credit exceeds. With
        // limits of 100 and 300, a credit of 100 gives 0, 200 gives 1 and 500 gives 2.
        materialsConverter.SetModel(Factors.CreditAmountValue.Take(2).Count(limit => credit > limit));
        SetState(eState.Stay);
    }

    public void DropCreditInfo(int credit, DateTime expireTime, Vector3 startPos, Vector3 targetPos)
    {
        SetCreditInfo(credit, expireTime);
        var lands = Ground.Near(targetPos, LandingSearchRadius, LandingAreas(startPos), out var ground);
        // If no permitted ground is found within the search radius, the pile flies to the
        // requested point itself.
        Flight.Play(startPos, lands ? ground : targetPos);
        Run(Drop(), nameof(Drop));
    }

    public void Eat(bool isMe, Action? onFinished)
    {
        // A second call is dropped whole, and its onFinished is not invoked.
        if (State == eState.Eat)
            return;

        // Left running, Drop would later set Stay and bring the eaten pile back into view.
        Stop(nameof(Drop));
        Flight.Stop();
        Collider.Enabled = false;
        SetState(eState.Eat);
        if (isMe)
            FlyCoins();

        Run(PickUp(onFinished));
    }

    public override void Hide()
    {
        Flight.Stop();
        // Eat and the flight both switch the collider off, and SetCreditInfo does not switch it
        // on, so a reused pile depends on this.
        Collider.Enabled = true;
        base.Hide();
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsHero() is not { IsOnFeet: true } hero)
            return;

        if (hero.IsMe)
            DungeonComponentManager.Instance.EatMoveCredit(Index, isMe: true);

        if (hero.IsControlMe())
            Net.SendCreditGet(Index, hero.Index);
    }

    protected override void LateFrame()
    {
        // A null time compares as false, so a pile without one does not expire.
        if (expireTime < GameConfig.NowTime)
            Hide();
    }

    /// <summary>Credits stay on the side of the wall where they were lost.</summary>
    static int LandingAreas(Vector3 start)
    {
        // The order decides where both areas are in reach: the final stage wins over a room.
        foreach (var enclosed in (ReadOnlySpan<eNavMeshLayer>)[eNavMeshLayer.FinalStage, eNavMeshLayer.Room])
        {
            if (Ground.Near(start, AreaProbeRadius, (int)enclosed, out _))
                return (int)enclosed;
        }

        return (int)(eNavMeshLayer.Walkable | eNavMeshLayer.WarpStartZone);
    }

    void SetState(eState state)
    {
        State = state;
        materialsConverter.Node.Active = state != eState.Eat;
        stayEffect.Active = state == eState.Stay;
        dropEffect.Active = state == eState.Drop;
        getEffect.Active = state == eState.Eat;
    }

    IEnumerator<Wait> Drop()
    {
        SetState(eState.Drop);
        yield return Flight.Done;

        // For half a second the resting effect overlaps the drop effect, until SetState removes
        // the latter.
        stayEffect.Active = true;
        yield return Wait.Seconds(DropTrailSeconds);

        SetState(eState.Stay);
    }

    IEnumerator<Wait> PickUp(Action? onFinished)
    {
        yield return Wait.Seconds(PickUpSeconds);

        Hide();
        onFinished?.Invoke();
    }
}
