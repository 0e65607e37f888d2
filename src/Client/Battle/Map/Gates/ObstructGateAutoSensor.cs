/*
 * Lists live heroes with a drone inside the trigger and works the parent gate for them. Enter adds
 * a hero, while Exit and FixedStep both remove one through CountOut, which ignores a hero already
 * gone.
 */
namespace Brimzel.Map;

/// <summary>Keeps an obstruct gate down while a hero whose drone can work it stands near.</summary>
public sealed class ObstructGateAutoSensor : Component, IContact
{
    readonly List<BattleHero> inside = [];

    ObstructGate gate => field ??= Node.Up<ObstructGate>()!;

    public void OnBreak()
    {
        if (inside.Exists(static hero => hero.IsMe))
            GameSceneManager.Instance.LeaveArea(eMapObjAreaState.ObstructGate);

        inside.Clear();
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        // Heroes whose drone lacks the ability are listed too, since the area state applies to
        // them; each is listed once, so one removal is enough.
        if (other.AsHero() is not { IsLive: true, HeroInfo.DroneId: > 0 } hero || inside.Contains(hero))
            return;

        inside.Add(hero);
        if (CanOpen(hero))
            gate.Open();

        if (hero.IsMe)
            GameSceneManager.Instance.EnterArea(eMapObjAreaState.ObstructGate);
    }

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.AsHero() is { } hero)
            CountOut(hero);
    }

    /// <summary>A hero who dies or goes out of view is never reported as leaving.</summary>
    protected override void FixedStep()
    {
        // Takes out one hero a step, so two that vanish together need two steps.
        if (inside.Find(static hero => hero is not { IsAlive: true, IsLive: true, IsOnMap: true, Node.Shown: true }) is { } gone)
            CountOut(gone);
    }

    static bool CanOpen(BattleHero hero) => hero.HasDroneAbility(eDroneAbility.UseObstructGate);

    void CountOut(BattleHero hero)
    {
        if (!inside.Remove(hero))
            return;

        // With two able heroes inside, the gate stays down until the second leaves.
        if (!inside.Exists(CanOpen))
            gate.Close();

        if (hero.IsMe)
            GameSceneManager.Instance.LeaveArea(eMapObjAreaState.ObstructGate);
    }
}
