using Brimzel.Design;

/// <summary>One box on the screen, with its movements and its light.</summary>
public sealed class RirerBoxModule : Component, IClipEvents
{
    const string Straining = "Open_Start";
    const string Unmarked = "none";

    /// <summary>The share of the straining after which the box bursts by itself.</summary>
    const float BurstsAt = 0.9f;

    /// <summary>Seconds for which the light keeps one colour on its way to that of the best card.</summary>
    const float Beat = 0.26f;

    const float FacingSeconds = 0.2f;

    /// <summary>Which of its tints the light behind the box has: 1 as always, then winter, spring, May and Halloween.</summary>
    public int openBoxEffectIndex = 1;

    public Animator animator = null!;

    public View3D view = null!;

    /// <summary>What a finger can turn while the box waits.</summary>
    public Node turntable = null!;

    /// <summary>Lies on the front of the box, and says what is inside.</summary>
    public Sprite icon = null!;
    public Node front = null!;

    /// <summary>Behind the box, and in its seam.</summary>
    public Node[] idleEffect = [];

    public Node confirmClassEffect = null!;
    public Fx openEffect = null!;
    public Fx beatEffect = null!;
    public Fx explosionEffect = null!;
    public Node enableEffect = null!;

    Playing? rise;

    public Rirer? rirer { get; private set; }

    public bool isOpening { get; private set; }

    public void SetData(Rirer? rirer)
    {
        (this.rirer, isOpening) = (rirer, false);
        turntable.Rotation = Quaternion.Identity;
        icon.Node.Active = rirer?.IconName is not (null or "" or Unmarked);
        if (icon.Node.Active)
            icon.SpriteName = rirer!.IconName;
    }

    /// <summary>A box that waits answers a tap by shaking itself.</summary>
    public void OnClick()
    {
        if (isOpening)
            return;

        animator.Fire("Shake");
        UiSound.Play(eSound.UI15);
    }

    /// <summary>It breathes light, and those of a special class glitter.</summary>
    public void OpenReady()
    {
        confirmClassEffect.Active = rirer is { SpecialEffect: 1 };
        ShowIdleLight(true);
    }

    /// <summary>It strains ever harder, until it bursts by itself.</summary>
    /// <param name="best">The rarity of the best card inside, to which the light climbs.</param>
    public void OpenBox(eEquipmentRarity best, Action explosionBox)
    {
        isOpening = true;
        rise = UiSound.Play(eSound.UI16);
        openEffect.Node.Active = true;
        Tween.Turn(turntable, new Vector3(0, turntable.Angles.Y > 180 ? 360 : 0, 0), FacingSeconds, Ease.OutCubic);
        animator.Fire("Open");
        Run(ClimbTo(best), nameof(ClimbTo));
        Run(Utils.AnimationChecker(animator, Straining, isPlayed =>
        {
            rise?.Stop();
            if (isPlayed)
                explosionBox();
        }, BurstsAt), nameof(OpenBox));
    }

    public void ExplosionBox(eEquipmentRarity best)
    {
        Stop(nameof(OpenBox));
        Stop(nameof(ClimbTo));
        rise?.Stop();
        UiSound.Play(eSound.UI17);
        animator.Fire("Skip");
        ShowIdleLight(false);
        icon.Node.Active = confirmClassEffect.Active = openEffect.Node.Active = beatEffect.Node.Active = false;
        explosionEffect.Tint = (int)best;
        explosionEffect.Node.Restart();
    }

    public void OpenEnd() => isOpening = false;

    void IClipEvents.OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(OpenEnd))
            OpenEnd();
    }

    protected override void OnShow()
    {
        ShowIdleLight(false);
        confirmClassEffect.Active = openEffect.Node.Active = beatEffect.Node.Active = explosionEffect.Node.Active = false;
        enableEffect.Restart();
    }

    protected override void LateFrame()
    {
        if (!icon.Node.Active)
            return;

        icon.Node.Position = view.Node.Position + new Vector3(view.PlaceOf(front.WorldPosition), 0);
        icon.Node.Scale = new Vector3(Math.Max(0, front.Forward.Z), 1, 1);
    }

    void ShowIdleLight(bool isShown) => Array.ForEach(idleEffect, light => light.Active = isShown);

    IEnumerator<Wait> ClimbTo(eEquipmentRarity best)
    {
        for (var rarity = 0; rarity <= (int)best; rarity++)
        {
            openEffect.Tint = beatEffect.Tint = rarity;
            beatEffect.Node.Restart();
            yield return Wait.Seconds(Beat);
        }
    }
}
