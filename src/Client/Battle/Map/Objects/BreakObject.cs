/*
 * Takes an urn from whole to dissolved. SetBreakObject makes it whole, Break marks it broken and,
 * if it falls apart, fires the animation, and a clip event named OnBroken starts Fade. Fade waits
 * for IsCanFade before it dissolves the renderer and hides the object, so animation and
 * confirmation may come in either order.
 */
namespace Brimzel.Map;

/// <summary>An urn that a hero smashes for the credits in it.</summary>
public sealed class BreakObject : MapObject, IContact, IClipEvents
{
    const int FadeSteps = 10;
    const float FadeStepSeconds = 0.1f;

    public Renderer myRenderer = null!;
    public Node TargetMark = null!;

    Design.BreakableObject? data;

    public bool IsBroken { get; set; }

    /// <summary>The server has confirmed the break.</summary>
    public bool IsCanFade { get; set; }

    Animator Anim => field ??= Node.Ensure<Animator>();

    /// <summary>
    /// Without data this is false, and Break then plays neither animation nor sound.
    /// </summary>
    bool FallsApart => data?.OrbjectType == (int)eBreakObjectType.VisibleObejct;

    public override eType GetObjType() => eType.BreakableObject;

    public void SetBreakObject(int dataId)
    {
        data ??= BreakableObjectData.Instance.GetData(dataId);
        // A trigger left over from the last break would otherwise smash the whole urn again.
        Anim.Unfire("Break");
        EnableColliders(true);
        myRenderer.Set(Shader.Disappear, 0);
        TargetMark.Active = true;
        IsBroken = IsCanFade = false;
    }

    public void Break(Character.Character? breaker)
    {
        TargetMark.Active = false;
        // A repeated call still hides the mark but goes no further, so one break adds one to the
        // tutorial's count.
        if (IsBroken)
            return;

        IsBroken = true;
        EnableColliders(false);
        IMainTutorial.Current?.brokenObjectCount += 1;
        if (!FallsApart)
            return;

        Anim.Fire("Break");
        PlaySound(eSound.Object11);
    }

    public void OnBroken() => Run(Fade(), nameof(Fade));

    void IClipEvents.OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(OnBroken))
            OnBroken();
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsMyHero() != null)
            Scene.EnterArea(eMapObjAreaState.BreakableObject);
    }

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.AsMyHero() != null)
            Scene.LeaveArea(eMapObjAreaState.BreakableObject);
    }

    /// <summary>Sight must go on finding it, or under a roof it would break unseen.</summary>
    void EnableColliders(bool areEnabled)
    {
        foreach (var collider in Node.All<Collider>())
            collider.Enabled = areEnabled || collider.Node.Get<FindTargetMapObjectCollider>() != null;
    }

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Until(() => IsCanFade);

        // Break has switched off the contact colliders, so the area is left here instead of
        // relying on Exit.
        Scene.LeaveArea(eMapObjAreaState.BreakableObject);
        PlayEffect(eGame_MapObjectEffect.Fx_BreakObject_Disappear);
        for (var step = 1; step <= FadeSteps; step++)
        {
            // The cast keeps the fraction: step 3 gives 0.3, where whole numbers would give 0. Ten
            // steps of 0.1 seconds take about one second.
            myRenderer.Set(Shader.Disappear, (float)step / FadeSteps);
            yield return Wait.Seconds(FadeStepSeconds);
        }

        Hide();
    }
}
