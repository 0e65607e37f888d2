/// <summary>The places of a tutorial's map at which its script puts the hero, in their order.</summary>
public sealed class TutorialPositionsManager : Component
{
    public Node[] startPositions = [];
}
