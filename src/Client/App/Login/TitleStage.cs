namespace Client;

/// <summary>The heroes before the gate, behind the title screen. The camera drifts, so that the picture is never still.</summary>
public sealed class TitleStage : Component
{
    const string Staging = "title";
    const float DriftMetres = 0.35f;
    const float DriftSeconds = 24;

    /// <summary>Metres from the camera to the point that stays in place.</summary>
    const float FocusDistance = 9;

    Node camera = null!;
    Vector3 home;
    Vector3 focus;
    float age;

    protected override void OnCreate()
    {
        var diorama = Diorama.Build(Staging);
        diorama.Root.Attach(Node);
        camera = diorama.Camera.Node;
        home = camera.Position;
        focus = home + camera.Forward * FocusDistance;
    }

    protected override void Frame()
    {
        age += Time.RealDelta;
        camera.Position = home + Vector3.UnitX * (DriftMetres * MathF.Sin(MathF.Tau * age / DriftSeconds));
        camera.LookAt(focus);
    }
}
