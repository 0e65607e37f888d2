/// <summary>A cone of sight that also keeps a list of the targets that stand in it.</summary>
public sealed class FieldOfView : ViewCone
{
    const float SecondsBetweenLooks = 0.2f;
    const int MostTargets = 128;

    public Renderer? viewMeshFilter;

    /// <summary>
    /// Reused by each look; only the entries that Physics.Round counts are current, and later ones
    /// may be left from an earlier look.
    /// </summary>
    readonly Collider[] inRange = new Collider[MostTargets];

    public int targetMask { get; set; }

    public List<Node> visibleTargets { get; } = [];

    public void FindVisibleTargets()
    {
        visibleTargets.Clear();

        var eye = Node.WorldPosition;
        foreach (var target in inRange.AsSpan(0, Physics.Round(eye, viewRadius, targetMask, inRange)))
        {
            var way = target.Node.WorldPosition - eye;
            // The angle is measured from the middle of the cone, so an opening of 90 accepts less
            // than 45 degrees to either side.
            var inCone = Maths.Angle(Node.Forward, way) < viewAngle / 2;
            // The ray ends at the target's position, so an obstacle behind the target does not
            // hide it.
            if (inCone && !Physics.Ray(eye, way.Normalized(), way.Length(), obstacleMask, out _))
                visibleTargets.Add(target.Node);
        }
    }

    protected override void OnStart()
    {
        viewMeshFilter?.Mesh = viewMesh;
        Run(FindTargetsWithDelay(SecondsBetweenLooks));
    }

    IEnumerator<Wait> FindTargetsWithDelay(float delay)
    {
        while (true)
        {
            // Waiting first leaves the list empty for the first 0.2 seconds.
            yield return Wait.Seconds(delay);
            FindVisibleTargets();
        }
    }
}
