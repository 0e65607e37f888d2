/*
 * Moves its node straight ahead in each late frame and hands contacts to TriggerEvent, until
 * isDestroy is set. Destory leaves that flag alone: it only waits out the linger time and then
 * removes the node.
 */
namespace Brimzel.PlayItem;

/// <summary>Something that an item sends straight ahead.</summary>
public class Projectile : Component, IContact
{
    const float LingerSeconds = 1;

    public BattleHero? owner { get; set; }
    public PlayItemBase? skill { get; set; }

    /// <summary>In metres a second.</summary>
    public float speed { get; set; } = 12;

    public bool isDestroy { get; set; }

    public virtual void Move() => Node.WorldPosition += Node.Forward * speed * Time.Delta;

    public virtual void TriggerEvent(Collider other) { }

    public void Enter(Collider mine, Collider other)
    {
        if (!isDestroy)
            TriggerEvent(other);
    }

    public IEnumerator<Wait> Destory()
    {
        yield return Wait.Seconds(LingerSeconds);
        Node.Destroy();
    }

    protected override void LateFrame()
    {
        if (!isDestroy)
            Move();
    }
}
