/*
 * Plays a battle through injected keys and clicks, deciding afresh each turn from the live scene.
 * PlayUntil runs turns and lets the game advance between them, while TakeTurn makes one decision
 * and leaves the passing of time to the caller. Decide picks an action in a fixed order of
 * urgency, and movement ends in Steer, which remembers the held keys so that they stay down from
 * one turn to the next. The visited things, the current errand and its deadline outlive a turn as
 * well.
 */
using Brimzel.Map;
using Fighter = Brimzel.Character.Character;
using Kind = DungeonComponentBase.eType;

namespace Staging;

/// <summary>
/// A beginner at the keys of a battle. It keeps to the safe zone, helps up team-mates, strikes at whoever comes close and
/// otherwise visits what the map offers, or looks for a fight; it never guards, dashes or aims.
/// </summary>
public sealed class Autopilot(Playthrough play)
{
    public const double LongestBattle = 420;

    const double TurnSeconds = 0.2;
    /// <summary>
    /// In a fight every fifth turn goes to an extra instead of a strike, which at 0.2 s a turn is
    /// about once a second.
    /// </summary>
    const int TurnsBetweenExtras = 5;
    const float Sight = 8;
    const float StrikingDistance = 2.4f;
    const float LongestErrand = 28;
    const float ErrandPatience = 12;
    const int ShoppingCredits = 100;

    /// <summary>The sine of half the angle between two of the eight directions that keys can give.</summary>
    const float KeyShare = 0.38f;

    /// <summary>The skill and the two items, which it tries in turn while it fights.</summary>
    static readonly Key[] Extras = [Key.Q, Key.Digit1, Key.Digit2];

    static readonly Kind[] Attractions = [Kind.Chest, Kind.BreakableObject, Kind.FieldCredit];

    /// <summary>
    /// Keyed by kind and index together, because things of different kinds can share an index. An
    /// entry is made when an errand is chosen, not when it succeeds.
    /// </summary>
    readonly HashSet<(Kind, short)> visited = [];
    readonly List<Vector3> corners = [];
    readonly HashSet<Key> held = [];
    DungeonComponentBase? errand;
    double errandEnd;
    Vector3 lastPlace;
    int turn;

    public int ThingsLooted { get; private set; }

    public int ThingsBought { get; private set; }

    public bool HasTakenSupply { get; private set; }

    /// <summary>
    /// Either sign ends play: the reward has come, or the battle's scene is gone. A turn reads the
    /// scene and the player's hero, so none may start after that.
    /// </summary>
    public static bool IsOver => ModelCenter.Battle.BattleReward is not null || GameSceneManager.Instance is null;

    static GameSceneManager Scene => GameSceneManager.Instance;

    static Brimzel.Character.Hero Me => HeroManager.Instance.MyHero!;

    static Vector3 Here => Me.Node.WorldPosition;

    /// <summary>Plays until the condition holds or the player's reward has come, and lets go of the keys.</summary>
    public void PlayUntil(Func<bool> holds, double seconds = LongestBattle)
    {
        // The limit counts real time, and the battle's end is tested first, so the caller's
        // condition is not asked once the scene may be gone.
        for (var end = Time.Real + seconds; !IsOver && !holds(); turn++)
        {
            if (Time.Real > end)
                throw new TimeoutException($"The battle is still going on after {seconds} s.");

            Decide();
            var turnEnd = Time.Real + TurnSeconds;
            play.Until(() => IsOver || Time.Real >= turnEnd);
        }

        Steer(Vector3.Zero);
    }

    /// <summary>Decides what to do for the next moment.</summary>
    public void TakeTurn()
    {
        // The count must advance here too, since it decides on which turns Fight uses an extra and
        // which one.
        turn++;
        Decide();
    }

    /// <summary>Walks for a moment.</summary>
    public void WalkTo(Vector3 goal)
    {
        // A goal may lie off the walkable ground, inside a chest for example, so the path leads to
        // ground within 2.4 of it. Without such ground or a path, it heads straight for the goal.
        var hasPath = Ground.Near(goal, StrikingDistance, Ground.AllAreas, out var ground)
            && Ground.FindPath(Here, ground, Ground.AllAreas, corners);
        // Corners within 0.7 count as passed. When none lies further off, the goal itself is next.
        var next = hasPath ? corners.FirstOrDefault(corner => Vector3.Distance(corner, Here) > 0.7f, goal) : goal;
        var way = (next - Here).Flat().Normalized();

        // Paths know nothing of chests and urns, so it steps aside when it has not moved.
        var isStuck = held.Count > 0 && Vector3.Distance(lastPlace, Here) < 0.1f;
        lastPlace = Here;
        // Stepping aside is a quarter turn to the right: (0, 0, 1) becomes (1, 0, 0). Only a hero
        // with keys held counts as stuck, so standing still on purpose does not cause it.
        Steer(isStuck ? new Vector3(way.Z, 0, -way.X) : way);
    }

    public void StandStill() => Steer(Vector3.Zero);

    /// <summary>Whatever it gave up on is worth another try.</summary>
    public void ForgetVisits() => visited.Clear();

    public void PlayToTheEnd() => PlayUntil(() => false);

    static float DistanceTo(Component thing) => Vector3.Distance(Here, thing.Node.WorldPosition);

    /// <summary>
    /// Without a zone every place is safe. While the zone shrinks, the next circle counts rather
    /// than the present one, with a margin of 1 but never less than 2.4: a next radius of 10 allows
    /// 9, a next radius of 2 allows 2.4.
    /// </summary>
    static bool IsSafe(Vector3 place) =>
        Scene.LimitZone is not { IsShrinking: true } zone
            ? Scene.LimitZone?.IsInLimitZone(place) != false
            : Vector3.Distance(place, zone.NextCenter) < Math.Max(zone.LimitZoneSetting.NextRadius - 1, StrikingDistance);

    static void Click(Node node) => Inject.Click(Ui.ToScreen(node.Get<Widget>()!.Bounds.Center));

    static void Strike(Component target) => Inject.Click(Ui.ToScreen(Camera.Main!.ToUi(target.Node.WorldPosition).AsVector2()));

    static Fighter? DownedMate() => HeroManager.Instance.AllHeros.FirstOrDefault(
        hero => hero != Me && hero.IsMyTeam(Me) && hero is { IsGroggy: true, IsDead: false } && DistanceTo(hero) < LongestErrand);

    static Fighter? NearestRival() => HeroManager.Instance.AllHeros
        .Where(hero => hero.IsOnFeet && !hero.IsMyTeam(Me) && DistanceTo(hero) < LongestErrand && IsSafe(hero.Node.WorldPosition))
        .MinBy(DistanceTo);

    /// <summary>What is worth a longer way, until it has been had once.</summary>
    DungeonComponentBase? Goal()
    {
        var map = DungeonComponentManager.Instance;
        var supplies = map.Supplys.Where(supply => !HasTakenSupply && supply.State == Supply.eSupplyState.Open);
        var shops = map.GetZoneObjects(Kind.CreditShop).Where(shop => ThingsBought == 0 && Scene.Credit >= ShoppingCredits);
        // Shops and supplies compete on distance alone. When none qualifies the result is null,
        // and Decide goes on to its next choice.
        return shops.Concat(supplies).Where(thing => IsSafe(thing.Node.WorldPosition)).MinBy(DistanceTo);
    }

    /// <summary>
    /// The first branch that applies wins: open windows, a downed team-mate, a shop or supply, an
    /// enemy in sight, an errand, and last a walk to the nearest rival or the next zone's centre.
    /// An enemy within striking distance overrules a shop or supply, and is fought even outside the
    /// safe zone.
    /// </summary>
    void Decide()
    {
        if (!Me.IsOnFeet)
        {
            Steer(Vector3.Zero);
            return;
        }

        var screen = GameSceneUIController.Instance!;
        var enemy = HeroManager.Instance.FindNearCharacter(Here, Sight, isVibleCheck: true, HeroManager.eTarget.Enemy);
        var middle = Scene.LimitZone?.NextCenter ?? Vector3.Zero;
        if (Scene.FunctionState == eFunctionState.BuyFinalStagePass)
            Inject.Tap(Key.E);

        // Bots take none.
        HasTakenSupply |= DungeonComponentManager.Instance.Supplys.Any(supply => supply.State == Supply.eSupplyState.Success);

        if (screen.chestItemSelect.IsOpen)
            ThingsLooted += Choose(screen.chestItemSelect);
        else if (screen.creditShopItemSelect.IsOpen)
            ThingsBought += Choose(screen.creditShopItemSelect, wantsMore: ThingsBought == 0);
        else if (DownedMate() is { } mate)
            StandBy(mate);
        else if (Goal() is { } goal && !(enemy is not null && DistanceTo(enemy) < StrikingDistance))
            Visit(goal);
        else if (enemy is not null && (DistanceTo(enemy) < StrikingDistance || IsSafe(enemy.Node.WorldPosition)))
            Fight(enemy);
        else if (IsSafe(Here) && ChooseErrand() is { } thing)
            Visit(thing);
        else
            WalkTo(NearestRival()?.Node.WorldPosition ?? middle);
    }

    /// <summary>Takes one thing from an open window, or closes it; answers with the number of things taken.</summary>
    int Choose(ItemSelectWindow window, bool wantsMore = true)
    {
        Steer(Vector3.Zero);
        if (window.CurrentState != ItemSelectWindow.eState.Opened || DialogManager.IsShowIndicator)
            return 0;

        // Answering this question takes the first slot and adds nothing to the count, which grows
        // only with a click on an offered item.
        if (window.selectPlayItems.Node.Shown)
        {
            Click(window.selectPlayItems.slot1Button);
        }
        else if (wantsMore && window.productItems.Find(button => button.IsCanSelect && IsAffordable(button)) is { } wanted)
        {
            Click(wanted.Node);
            return 1;
        }
        else
        {
            Inject.Tap(Key.Escape);
        }

        return 0;

        // Only shop wares have a price to check; any other button passes.
        static bool IsAffordable(ItemSelectButton button) =>
            button is not UICreditShopItemButton ware || ware.GetPrice() <= Scene.Credit;
    }

    void Fight(Fighter enemy)
    {
        if (DistanceTo(enemy) > StrikingDistance)
        {
            WalkTo(enemy.Node.WorldPosition);
            return;
        }

        // Who fights does not let go of his keys.
        Steer((enemy.Node.WorldPosition - Here).Flat().Normalized());
        // Whole division moves one extra on every five turns: turn 5 gives Digit1, turn 10 Digit2,
        // turn 15 Q.
        if (turn % TurnsBetweenExtras == 0)
            Inject.Tap(Extras[turn / TurnsBetweenExtras % Extras.Length]);
        else
            Strike(enemy);
    }

    void StandBy(Fighter mate)
    {
        if (Me.DuringRebirthMyTeamHero == mate)
            Steer(Vector3.Zero);
        else
            WalkTo(mate.Node.WorldPosition);
    }

    DungeonComponentBase? ChooseErrand()
    {
        // An errand is kept while it is shown and its time lasts, so that the hero does not waver
        // between things at similar distances.
        if (errand is { Node.Shown: true } && Time.Now < errandEnd)
            return errand;

        // Distances to chests are halved, so a chest at 10 counts as 5 and is preferred to an urn
        // at 6.
        errand = Attractions.SelectMany(DungeonComponentManager.Instance.GetZoneObjects)
            .Where(thing => thing.Node.Shown && !visited.Contains((thing.GetObjType(), thing.Index)))
            .Where(thing => DistanceTo(thing) < LongestErrand && IsSafe(thing.Node.WorldPosition))
            .MinBy(thing => DistanceTo(thing) / (thing is BreakObject or FieldCredit ? 1 : 2));
        if (errand is not null)
            visited.Add((errand.GetObjType(), errand.Index));

        errandEnd = Time.Now + ErrandPatience;
        return errand;
    }

    void Visit(DungeonComponentBase thing)
    {
        if (thing is Supply { IsUsing: true })
        {
            Steer(Vector3.Zero);
        }
        else if (Scene.SelectedFunctionMapObj == thing)
        {
            Steer(Vector3.Zero);
            Inject.Tap(Key.E);
            // After the key press the errand has at most a second left. A thing that stays in view
            // after its use is then dropped, and its entry in visited keeps it from being chosen
            // again.
            errandEnd = Math.Min(errandEnd, Time.Now + 1);
        }
        else
        {
            WalkTo(thing.Node.WorldPosition);
            if (thing is BreakObject && DistanceTo(thing) < StrikingDistance)
                Strike(thing);
        }
    }

    /// <summary>
    /// Expects a flat direction of length one, or zero to release every key. Only changes are sent,
    /// as held knows which keys are down. A direction of (0.6, 0, 0.8) holds W and D, while (0.3,
    /// 0, 0.95) holds W alone, since 0.3 is below KeyShare.
    /// </summary>
    void Steer(Vector3 way)
    {
        foreach (var (key, share) in (ReadOnlySpan<(Key, float)>)[(Key.W, way.Z), (Key.S, -way.Z), (Key.D, way.X), (Key.A, -way.X)])
        {
            if (share > KeyShare && held.Add(key))
                Inject.KeyDown(key);
            else if (share <= KeyShare && held.Remove(key))
                Inject.KeyUp(key);
        }
    }
}
