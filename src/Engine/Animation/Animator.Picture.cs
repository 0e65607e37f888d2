namespace Engine;

// The poses. The graph needs none of them, so they are worked out only for an actor that is seen or armed.
public sealed partial class Animator
{
    /// <summary>How far outside the picture, as a share of its size, an actor may stand while some of it shows.</summary>
    const float ViewMargin = .45f;

    /// <summary>An actor this near a camera, in metres, may fill the picture with its feet far outside of it.</summary>
    const float CloseUp = 8;

    PoseMixer? mixer;
    Puppet? puppet;
    float frozenFor;
    bool showsKeptPose;
    bool isPosed;

    Puppet Puppet => puppet ??= new Puppet(Node, Graph!.Channels);

    bool IsArmed => blades.Exists(static blade => blade.IsShown);

    bool IsSeen
    {
        get
        {
            if (!Gpu.IsPresent)
                return false;

            for (var i = 0; i < Camera.All.Count; i++)
            {
                if (Sees(Camera.All[i], Node.WorldPosition))
                    return true;
            }

            return Node.Up<Widget>() is not null;
        }
    }

    /// <summary>Holds the picture still for a moment, as a blow lands. States, events and blades go on.</summary>
    public void Freeze(float seconds)
    {
        if (mixer is null)
            return;

        if (frozenFor <= 0)
            mixer.Keep(head);

        frozenFor = MathF.Max(frozenFor, seconds);
    }

    /// <summary>Brings the bones up to date at once, for whoever needs the place of one while nobody may be looking.</summary>
    public void Pose()
    {
        if (mixer is not null)
            Puppet.Pose(mixer.Mix(head));
    }

    // Contacts come next, and a blade must not sweep back to where the frozen picture has it.
    protected override void FixedStep()
    {
        if (showsKeptPose && IsArmed)
            Pose();
    }

    static bool Sees(Camera camera, Vector3 place) =>
        Vector3.Distance(camera.Node.WorldPosition, place) < CloseUp
        || camera.ToViewport(place) is { X: > -ViewMargin and < 1 + ViewMargin, Y: > -ViewMargin and < 1 + ViewMargin, Z: > 0 };

    void Play(Clip clip, float fade)
    {
        // Nothing fades from a pose that was never shown.
        mixer!.FadeFrom(head, isPosed ? fade : 0);
        head = new Playhead(clip);
        puppet?.EndWarnings();
    }

    // A blade that an event arms must start its sweep where the clip has it.
    void PoseFor(in ClipMark mark)
    {
        if (blades.Count > 0 || (mark.Effect is not null && IsSeen))
            Pose();
    }

    void Show(float seconds)
    {
        if (mixer is null || !IsShown)
            return;

        showsKeptPose = frozenFor > 0;
        if (!isPosed || Puppet.MovesNodes || IsSeen)
        {
            Puppet.Pose(showsKeptPose ? mixer.Kept : mixer.Mix(head));
            isPosed = true;
        }

        Puppet.PinEffects();
        frozenFor -= seconds;
    }
}
