/// <summary>
/// A stack of notice lines: the newest pops into the first place, and the older ones slide on below it. A line that is said again
/// takes the place of the same line.
/// </summary>
public sealed class NotificationTextUI : Component
{
    const float PopScale = 1.2f;
    const float PopTime = 0.2f;
    const float SlideTime = 0.5f;

    public int maxViewNotification = 1;

    /// <summary>The newest is the first.</summary>
    public List<NotificationElement> notificationElements = [];

    Vector3[] positions = [];

    public void ShowNotification(string text)
    {
        if (notificationElements is not [.., var oldest])
            return;

        var newest = notificationElements.Find(line => line.Text == text) ?? oldest;
        notificationElements.Remove(newest);
        notificationElements.Insert(0, newest);

        for (var i = 0; i < notificationElements.Count; i++)
        {
            var line = notificationElements[i].Node;
            Tween.StopAll(line);
            line.Scale = Vector3.One;

            // A line takes two depths, its own and that of its plate.
            line.Get<Widget>()!.Depth = -2 * i;

            if (i >= maxViewNotification)
                line.Active = false;
            else if (i > 0)
                Tween.Move(line, positions[i], SlideTime, Ease.OutCubic);
        }

        (newest.Node.Position, newest.Node.Scale, newest.Node.Active) = (positions[0], new Vector3(PopScale), true);
        newest.SetNotification(text);
        Tween.Scale(newest.Node, Vector3.One, PopTime, Ease.InOutBack);
    }

    protected override void OnCreate() => positions = [.. notificationElements.Select(line => line.Node.Position)];
}
