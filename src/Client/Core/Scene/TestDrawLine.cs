/// <summary>A developer's aid: draws a line out from a weapon's bone and then shows the item's card.</summary>
public sealed class TestDrawLine : Component
{
    const float LineWidth = 0.02f;
    const float SecondsBeforeLine = 1.5f;
    /// <summary>
    /// At 2.5 lengths a second the line is full after 1 / 2.5 = 0.4 seconds.
    /// </summary>
    const float LengthsASecond = 2.5f;

    static readonly Vector3 ToFarEnd = new(-0.2f, 1, 0);

    public Node itemInfo = null!;

    public string weaponBoneName { get; set; } = "Paxe_01";

    protected override void OnStart() => Run(Follow(Node.Ensure<Line>()));

    IEnumerator<Wait> Follow(Line line)
    {
        line.Width = LineWidth;
        while (true)
        {
            Node? bone;
            while ((bone = Scenes.Find(weaponBoneName)) == null)
                yield return Wait.Frame;

            yield return Wait.Seconds(SecondsBeforeLine);

            // Taken once for each bone found: the near end follows the bone, while this end stays
            // where it was in the world.
            var farEnd = bone.WorldPosition + ToFarEnd;
            for (var drawn = 0f; bone.IsAlive; drawn += Time.Delta * LengthsASecond)
            {
                line.Points[0] = bone.WorldPosition;
                line.Points[1] = Vector3.Lerp(bone.WorldPosition, farEnd, Maths.Clamp01(drawn));
                // The |= only ever switches the card on, so it stays shown until the bone is gone.
                itemInfo.Active |= drawn >= 1;
                yield return Wait.Frame;
            }

            // Reached once the bone is no longer alive: card and line are put away before the
            // search starts again.
            itemInfo.Active = false;
            line.Points[0] = line.Points[1] = Vector3.Zero;
        }
    }
}
