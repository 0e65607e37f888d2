/// <summary>The switch of a map's fog, which lies on all that the hero cannot see.</summary>
public sealed class FogPlan : SingletonBehaviour<FogPlan>
{
    public Node plane = null!;

    public void SetActiveFogVision(bool active) => plane.Active = active;
}
