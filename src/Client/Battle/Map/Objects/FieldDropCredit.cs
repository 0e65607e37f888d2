namespace Brimzel.Map;

/// <summary>The arc in which lost credits fly to the ground; nobody can catch them on the way.</summary>
public sealed class FieldDropCredit : Tween
{
    const float StartHeight = 0.5f;
    const float ArcHeight = 1.5f;

    Vector3 start;
    Vector3 target;

    public void Play(Vector3 startPos, Vector3 targetPos)
    {
        (start, target) = (startPos, targetPos);
        Node.Get<Collider>()!.Enabled = false;
        Play();
    }

    protected override void Apply(float factor, bool finished)
    {
        Node.WorldPosition = Maths.Bezier(
            start with { Y = StartHeight }, start with { Y = ArcHeight }, target with { Y = ArcHeight }, target, factor);
        if (finished)
            Node.Get<Collider>()!.Enabled = true;
    }
}
