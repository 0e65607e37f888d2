/*
 * Flies a reward to a hero and claims it on arrival. SetTarget must come before MoveStart, which
 * passes End to the mover as its callback, or calls it directly when there is no target.
 */
namespace Brimzel.Map;

/// <summary>A reward that flies to the player's hero, and is his when it arrives.</summary>
public sealed class Orb : Component
{
    const float MOVE_SPEED = 20;

    BattleHero? target;
    Design.Orb? orbData;
    float waitTime = 1;

    MoveToTarget Mover => field ??= Node.Ensure<MoveToTarget>();

    public void SetTarget(BattleHero? hero, Design.Orb orbData, float waitTime) =>
        (target, this.orbData, this.waitTime) = (hero, orbData, waitTime);

    public void MoveStart()
    {
        if (target == null)
            End();
        else
            Mover.SetMoveToTarget(target.Node, MOVE_SPEED, End, waitTime, isTriggerCheck: true);
    }

    public void End()
    {
        // For another hero, or a dead one, the orb vanishes without a claim.
        if (target is { IsMe: true, IsLive: true } && orbData != null)
            BattleNetManager.Instance.SendOrbTake(orbData.Id);

        Mover.Clear();
        Node.Active = false;
    }
}
