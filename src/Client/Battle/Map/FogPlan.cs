/// <summary>The switch of a map's fog, which lies on all that the hero cannot see.</summary>
public sealed class FogPlan : SingletonBehaviour<FogPlan>
{
    /// <summary>Has no picture of its own: while it is active, a <see cref="HeroFOVMesh"/> shades the ground outside it.</summary>
    public Node plane = null!;

    public void SetActiveFogVision(bool active) => plane.Active = active;
}
