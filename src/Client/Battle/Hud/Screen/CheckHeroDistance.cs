/// <summary>One marker at the screen's edge: the way to a hero, and how far he is.</summary>
public class CheckHeroDistance : Component
{
    /// <summary>What the notch of such a screen takes of its width.</summary>
    const float NotchWidth = 80;

    public Widget main = null!;
    public Node arrow = null!;
    public Label label = null!;

    public BattleHero? Target { get; private set; }

    public void SetTarget(BattleHero? target) => Target = target;

    public void UpdateDistanceUI(Vector3 targetPos, bool isSetPosition)
    {
        if (HeroManager.Instance.MyHero is not { } myHero || Target is null || Camera.Main is not { } camera)
            return;

        main.Node.Active = isSetPosition && camera.ToViewport(targetPos) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
        if (!main.Node.Active)
            return;

        label.Text = $"{Vector3.Distance(myHero.Node.WorldPosition, targetPos):n0}m";
        SetUIPosition(targetPos);
        arrow.Rotation = Maths.FromAngles(0, 0, -MathF.Atan2(Node.Position.X, Node.Position.Y) * Maths.ToDegrees);
    }

    public virtual void SetUIPosition(Vector3 targetPos)
    {
        if (Camera.Main is not { } camera)
            return;

        // What lies behind the camera is projected to the opposite side, and perhaps into the picture.
        var seen = camera.ToViewport(targetPos);
        var place = (seen.XY() - new Vector2(0.5f)) * Ui.Size;
        if (seen.Z < 0)
            place = -place.Normalized() * Ui.Size.Length();

        var room = (Ui.Size - main.Size - new Vector2(DisplayManager.isIPhoneX ? NotchWidth : 0, 0)) / 2;
        Node.WorldPosition = new Vector3(Vector2.Clamp(place, -room, room), 0);
    }

    public void Move(Vector3 from, Vector3 to)
    {
        Node.Position = from;
        Tween.Move(Node, to, seconds: 1);
    }
}
