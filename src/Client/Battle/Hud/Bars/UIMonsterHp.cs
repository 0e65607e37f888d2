using Brimzel.Character;

/// <summary>The bar over a monster, from the first blow it takes until it dies or goes out of sight.</summary>
public sealed class UIMonsterHp : UIHp
{
    public const float HEIGHT = 120;

    public Color hpBarColor = UiColors.Enemy;
    public Sprite foregroundBar = null!;

    Character? _target;

    public override Rect Room => Rect.Around(Vector2.Zero, _hpBar.Node.Get<Widget>()!.Size);

    protected override Node Body => _hpBar.Node;

    public void SetTarget(Character monster)
    {
        _target = monster;
        HitPoint = monster.HitPoint;
        MaxHp = monster.Info.CharacterData.HitPoint;
        TargetObj = monster.Node;
        height = HEIGHT;
        foregroundBar.Color = hpBarColor;
        SetPosition();
    }

    protected override void LateFrame()
    {
        SetPosition();
        if (_target is not { IsAlive: true, IsDead: false, Layer: not eLayer.HiddenObject, Node.Shown: true })
            Clear();
    }
}
