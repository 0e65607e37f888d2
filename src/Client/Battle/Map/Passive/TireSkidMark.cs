namespace Brimzel.Map;

/// <summary>The track of the legend giant hammer, which is dragged along on its wheel while it is put away.</summary>
public sealed class TireSkidMark : Component
{
    const float Height = 0.01f;

    BattleHero? owner;

    Trail trail => field ??= Node.Ensure<Trail>();

    public void Set(BattleHero owner)
    {
        this.owner = owner;
        Follow(owner);
        Node.Active = true;
        trail.Clear();
        trail.Emitting = true;
    }

    public void Hide() => Node.Active = false;

    protected override void LateFrame()
    {
        if (owner == null)
            return;

        if (owner is { IsAlive: true, IsOnMap: true, RidesWheel: true })
        {
            Follow(owner);
            return;
        }

        owner = null;
        trail.Emitting = false;
        After(trail.Seconds, Hide);
    }

    void Follow(BattleHero hero) => Node.WorldPosition = hero.Node.WorldPosition with { Y = Height };
}
