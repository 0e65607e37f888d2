using Brimzel.String.Notification;

namespace Client;

/// <summary>A list in the own hero's panel that follows their buffs, and empties when they die.</summary>
public abstract class OwnBuffList : Component
{
    protected virtual string Changed => GameMessage.UpdateBuffState;

    /// <param name="buffs">Null for an empty list.</param>
    protected abstract void Draw(BuffManager? buffs);

    protected override void OnCreate()
    {
        NotificationCenter.Instance.AddObserver(this, Changed, OnShow);
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    protected override void OnShow() => Redraw(HeroManager.Instance.MyHero is { IsDead: false } hero ? hero.BuffMgr : null);

    void DeadHero(NotificationCenter.Notification death)
    {
        if (death.bValue)
            Redraw(null);
    }

    void Redraw(BuffManager? buffs)
    {
        Draw(buffs);
        Node.Get<Arranger>()?.Reposition();
    }
}
