namespace Brimzel.Map;

/// <summary>The gates of the tutorial's map, in the order in which the hero comes to them.</summary>
public sealed class TutorialObstructGateMananger : SingletonBehaviour<TutorialObstructGateMananger>
{
    public TutorialObstructGate[] tutorialObstructGates = [];

    public TutorialObstructGate OpenGate(int index)
    {
        var gate = tutorialObstructGates[index];
        gate.SetState(TutorialObstructGate.eState.Open);
        return gate;
    }

    protected override void OnStart()
    {
        foreach (var gate in tutorialObstructGates)
            gate.Node.Active = GameManager.Instance is not { IsBattleMode: true };
    }
}
