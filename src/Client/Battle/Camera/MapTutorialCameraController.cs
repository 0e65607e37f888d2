/// <summary>The camera that flies over a map in its tutorial, which puts one of the two graphs on its animator.</summary>
public sealed class MapTutorialCameraController : Component
{
    public StateGraph? ancientTempleControl;
    public StateGraph? overFieldTempleControl;

    public Animator animator => field ??= Node.Ensure<Animator>();
}
