namespace Client;

/// <summary>The heroes before the gate, behind the title screen. The camera drifts, so that the picture is never still.</summary>
/// <remarks>Tables load one a frame, so the stage is not drawn meanwhile: on a slow machine that would stretch the wait.</remarks>
public sealed class TitleStage : Component
{
    public const string Staging = "title";

    const float CurtainSeconds = 0.7f;
    const float DriftMetres = 0.25f;
    const float DriftSeconds = 24;

    /// <summary>Metres from the camera to the point that stays in place.</summary>
    const float FocusDistance = 9;

    public Sprite curtain = null!;

    Node scenery = null!;
    Node camera = null!;
    Vector3 home;
    Vector3 focus;
    float age;

    protected override void OnCreate()
    {
        var diorama = Diorama.Build(Staging);
        scenery = diorama.Root;
        camera = diorama.Camera.Node;
        home = camera.Position;
        focus = home + camera.Forward * FocusDistance;
    }

    protected override void Frame()
    {
        var isCovered = DialogManager.Instance.CurrentSceneLoadingPanel?.Node.Get<Widget>() is { Alpha: 1 };
        scenery.Active = !isCovered && !PatchManager.Instance.IsPatching;
        if (!scenery.Active)
            return;

        age += Time.RealDelta;
        curtain.Alpha = Math.Max(0, 1 - age / CurtainSeconds);
        curtain.Enabled = age < CurtainSeconds;
        camera.Position = home + Vector3.UnitX * (DriftMetres * MathF.Sin(MathF.Tau * age / DriftSeconds));
        camera.LookAt(focus);
    }
}
