/// <summary>The emoticon over a hero. Only the own hero's is heard.</summary>
public sealed class EmoticonAnimHUD : FollowTargetHUD
{
    const float StandingHeight = 190;
    const float LyingHeight = 80;

    public EmoticonBalloon balloon = null!;

    public BattleHero? TargetHero { get; private set; }

    public override Rect Room => Rect.Around(balloon.Node.Position.AsVector2(), Node.Get<Widget>()!.Size);

    protected override Node Body => balloon.ballonAnim.Node;

    public void Set(BattleHero hero, eEmoticonType type)
    {
        Node.Active = true;
        (TargetHero, TargetObj) = (hero, hero.Node);
        height = hero.IsDead ? LyingHeight : StandingHeight;
        balloon.Play(hero.HeroInfo.EmoticonId, type, hero.IsMe ? hero.Sex : null, Clear);
        LateFrame();
    }

    public override void Clear()
    {
        TargetHero = null;
        base.Clear();
    }

    protected override void LateFrame()
    {
        SetPosition();

        // It must not give a hidden hero away, but its time runs on.
        Node.Ensure<Widget>().Alpha = IsOutOfSight(TargetHero, isLiveCheck: false) ? 0 : 1;
    }
}
