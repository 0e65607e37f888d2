namespace Brimzel.Map;

/// <summary>A barrier that the tutorial opens, and that shuts again behind the hero.</summary>
public sealed class TutorialObstructGate : Component, IContact
{
    public enum eState
    {
        Close,
        Open,
    }

    public Node gateStay = null!;
    public Node gateDisappear = null!;

    public eState State { get; private set; }

    public void SetState(eState state)
    {
        State = state;
        gateStay.Active = state == eState.Close;
        gateDisappear.Active = state == eState.Open;
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsMyHero() != null)
            SetState(eState.Close);
    }
}
