/// <summary>The backs of the cards: they fly out of the burst box to their places, and fold away where the cards turn over.</summary>
public sealed class OpenBoxCardEffectController : Component
{
    const float FlySeconds = 0.45f;
    const float FlyInterval = 0.03f;
    const float FoldSeconds = 0.1f;

    static readonly Vector3 Small = new(0.1f, 0.1f, 1);

    int _count;

    public void SetRewardList(int count) => _count = count;

    protected override void OnShow() => Lists.Bind(Node, Enumerable.Range(0, _count), (Node back, int index) =>
    {
        var (place, scale) = CardSpread.PlaceOf(index, _count);
        (back.Position, back.Scale, back.Angles) = (Vector3.Zero, Small, new Vector3(0, 0, 180));
        Tween.Move(back, place, FlySeconds, Ease.OutCubic, index * FlyInterval);
        Tween.Turn(back, Vector3.Zero, FlySeconds, Ease.OutCubic, index * FlyInterval);
        Tween.Scale(back, new Vector3(scale, scale, 1), FlySeconds, Ease.OutBack, index * FlyInterval)
            .Then(() => Tween.Scale(back, new Vector3(0, scale, 1), FoldSeconds, Ease.InQuad,
                RirerPopup.BurstSeconds - FoldSeconds - FlySeconds + index * (ResultCard.TurnInterval - FlyInterval)));
    });
}
