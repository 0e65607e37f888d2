/// <summary>A widget that stands over a character, or over a spot of the battle's world.</summary>
public class FollowTargetHUD : Component
{
    public enum ePositionType
    {
        TargetFollow,

        /// <summary>It stays where its target stood when it was attached.</summary>
        WolrdPosition,
    }

    /// <summary>Screen units above and to the right of the point.</summary>
    public float height = 10;
    public float width;
    public ePositionType positionType;

    Node? targetTrans;

    public Node? TargetObj
    {
        get;
        set
        {
            field = value;
            targetTrans = value?.Get<BattleHero>()?.HUDTransform ?? value;
            if (targetTrans != null)
                TargetWorldPosition = targetTrans.WorldPosition;
        }
    }

    public Vector3 TargetWorldPosition { get; set; }

    public bool IsPlaying { get; set; }

    /// <summary>What it covers around its place and wants for itself; empty if it may lie on others.</summary>
    public virtual Rect Room => default;

    /// <summary>What it covers while nothing of it is left out; empty if it never leaves anything out.</summary>
    public virtual Rect WholeRoom => default;

    /// <summary>It lies over somebody's body or reaches under a panel, and leaves out what can be spared.</summary>
    public bool IsInTheWay { get; set; }

    /// <summary>How far all that it shows stands from its place, to be clear of what others show.</summary>
    public Vector2 Shift
    {
        get;
        set
        {
            if (field == value || Body is not { } body)
                return;

            field = value;
            body.Position = new Vector3(MathF.Round(value.X), MathF.Round(value.Y), 0);
        }
    }

    public float Alpha
    {
        get => Node.Ensure<Widget>().Alpha;
        set => Node.Ensure<Widget>().Alpha = value;
    }

    /// <summary>After the camera has moved, or the widget would trail its target by a frame.</summary>
    public override int StepOrder => 10;

    /// <summary>The node that holds all it shows.</summary>
    protected virtual Node? Body => null;

    /// <summary>The letters of a line fill only the middle of its height.</summary>
    protected static Rect LettersOf(Label line, float scale) =>
        Rect.Around(line.Node.Position.AsVector2(), line.TextSize * new Vector2(scale, 0.7f * scale));

    protected static bool IsOutOfSight(Brimzel.Character.Character? character, bool isLiveCheck = true) =>
        HeroCameraController.Current?.IsHideTargetToCameraOwner(character, isLiveCheck) ?? true;

    public void SetPosition()
    {
        if (targetTrans is not { IsAlive: true } || Camera.Main is not { } camera)
            return;

        var seen = OnScreen(camera, positionType == ePositionType.WolrdPosition ? TargetWorldPosition : targetTrans.WorldPosition);

        // Whole units keep the letters from shimmering.
        var place = new Vector3(MathF.Round(seen.X) + width, MathF.Round(seen.Y) + height, 0);
        if (place != Node.Position)
            Node.Position = place;
    }

    /// <summary>A point of the battle's world, among the widgets beside this one.</summary>
    public Vector2 OnScreen(Camera camera, Vector3 point) => Ui.Carry(camera.ToUi(point).XY(), null, Node.Parent);

    /// <summary>Forgets the target and hides, which gives the widget back to its pool.</summary>
    public virtual void Clear()
    {
        TargetObj = null;
        IsPlaying = false;
        Shift = Vector2.Zero;
        Node.Active = false;
    }

    protected override void LateFrame() => SetPosition();
}
