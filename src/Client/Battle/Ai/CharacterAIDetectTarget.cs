/*
 * Keeps the list of characters inside a sphere around a bot or a monster and picks a target from
 * it. SetEnable starts a search that repeats every half second, and Enter and Exit change the list
 * and search again at once. Search takes the bot's or the monster's way of choosing, and both rely
 * on Nearest to filter the list. For bots the repeated search also remembers an opponent that hid
 * in a bush, which the roaming and fleeing states read.
 */
using Brimzel.Character;

/// <summary>The senses of a bot or a monster: it lists who is inside its sphere, and chooses the target among them.</summary>
public sealed class CharacterAIDetectTarget : Component, IContact
{
    const string FindTarget = nameof(FindTarget);
    const float SearchSeconds = 0.5f;

    /// <summary>
    /// Membership means only being inside the sphere. Hidden, walled off or distant characters stay
    /// listed, and Nearest passes over them at each search.
    /// </summary>
    readonly List<Character> _targetList = [];

    public Character Owner => field ??= Node.Up<Character>()!;

    /// <summary>Nobody once he has left the map, even before the next search.</summary>
    public Character? Target
    {
        get => field is { IsOnMap: true } ? field : null;
        private set;
    }

    /// <summary>An opponent of a bot that has vanished into a bush and is worth going after.</summary>
    public Character? HideOnBushTarget { get; private set; }

    RoundCollider Sphere => field ??= Node.Get<RoundCollider>()!;

    /// <summary>
    /// Without map data the comparison with null is false, so the bot searches at once. With a
    /// delay of 10 it is true at 7 seconds and false from 10 on.
    /// </summary>
    static bool IsBeforeStartDelay =>
        (GameConfig.NowTime - GameSceneManager.Instance.startServerTime).TotalSeconds
        < MapManager.Instance.CurrentMapData?.DetectAiheroStartDelay;

    /// <summary>
    /// The old search is stopped first, so that enabling twice does not leave two running. The list
    /// and the bush target survive this call; Clear drops them as well.
    /// </summary>
    public void SetEnable(bool enable)
    {
        Stop(FindTarget);
        Target = null;
        Sphere.Enabled = enable;
        if (!enable)
            return;

        Sphere.Radius = Owner is BattleHero ? FactorREFData.Instance.data.AiTargetSearchRange : Owner.Info.CharacterData.Visibility;
        Run(SearchAgainAndAgain(), FindTarget);
    }

    public void Clear()
    {
        ResetTarget();
        SetEnable(false);
        _targetList.Clear();
    }

    public void ResetTarget() => Target = HideOnBushTarget = null;

    /// <summary>The hero whom it is fighting, else the nearest hero, else a monster.</summary>
    public void BotFindTarget()
    {
        var fought = ((BattleHero)Owner).FindTarget.Target is { IsLive: true } alive ? alive : null;
        // A hero in the fight is kept even if he is not listed or the start delay still runs. A
        // monster in the fight gives way to a listed hero.
        if (fought is BattleHero)
        {
            Target = fought;
        }
        else if (_targetList.Count == 0 || IsBeforeStartDelay)
        {
            Target = null;
        }
        else
        {
            // The fought monster has not been measured against the forced sight, so it is dropped
            // here and must pass the distance check in Nearest like the others.
            var provisional = Owner.BuffMgr.Stat.SightFixed > 0 ? null : fought;
            Target = Nearest(eCharacterType.Hero) ?? provisional ?? Nearest(eCharacterType.Monster);
        }
    }

    public void MonsterFindTarget() => Target = Nearest(eCharacterType.Hero, mindsWalls: true);

    public void Enter(Collider mine, Collider other)
    {
        if (Noticed(other) is not { IsLive: true } character || _targetList.Contains(character))
            return;

        // Asked only on entry: a hero who goes down while inside the sphere stays listed.
        if (Owner is BattleHero bot && (character.IsGroggy || bot.IsMyTeam(character)))
            return;

        _targetList.Add(character);
        Search();
    }

    public void Exit(Collider mine, Collider other)
    {
        if (Noticed(other) is not { } character)
            return;

        _targetList.Remove(character);
        Search();
    }

    /// <summary>Monsters take no notice of each other.</summary>
    Character? Noticed(Collider other) =>
        Character.On(other) is { } character && (character is BattleHero || Owner is BattleHero) ? character : null;

    IEnumerator<Wait> SearchAgainAndAgain()
    {
        while (true)
        {
            if (Owner is BattleHero bot)
            {
                // This comes before Search, which may drop a target that has just hidden, while
                // WatchBush needs that target to remember it.
                WatchBush(bot);
                bot.FindTarget.CheckHideOnTarget();
            }

            Search();
            yield return Wait.Seconds(SearchSeconds);
        }
    }

    void Search()
    {
        if (Owner is BattleHero)
            BotFindTarget();
        else
            MonsterFindTarget();
    }

    void WatchBush(BattleHero bot)
    {
        if (HideOnBushTarget is { } hidden)
        {
            // The hidden one is given up once he can't be targeted or is out of sight. Until then
            // no other takes his place.
            if (!Utils.IsCanTargeting(hidden) || !bot.IsWithin(SightOr(bot.Stat.Visibility), hidden))
                HideOnBushTarget = null;
        }
        else if (Target is { IsLive: true, IsGroggy: false } target && bot.IsTargetHideOnBush(target))
        {
            HideOnBushTarget = target;
        }
    }

    /// <summary>Of two at the same distance the later comer is taken. The dead and the gone are struck off on the way.</summary>
    Character? Nearest(eCharacterType type, bool mindsWalls = false)
    {
        var (nearest, least) = ((Character?)null, float.MaxValue);
        var radius = SightOr(Sphere.Radius);
        // Walking backwards lets RemoveAt strike an entry without skipping the next. Distances are
        // compared squared: at a radius of 5, a candidate 4 away gives 16 against 25 and passes.
        for (var i = _targetList.Count - 1; i >= 0; i--)
        {
            var candidate = _targetList[i];
            if (!candidate.IsAlive || candidate.IsDead)
            {
                _targetList.RemoveAt(i);
                continue;
            }

            var distance = Owner.SquaredDistanceTo(candidate);
            if (candidate.characterType == type && distance <= radius * radius && distance < least
                && Utils.IsCanTargeting(candidate) && !Utils.IsHideTarget(Owner, candidate)
                && !(mindsWalls && Owner.IsWalledOffFrom(candidate)))
            {
                (nearest, least) = (candidate, distance);
            }
        }

        return nearest;
    }

    /// <summary>
    /// A positive SightFixed replaces the usual range, longer or shorter: 3 turns a range of 20
    /// into 3, and 0 leaves it at 20. The sphere keeps its size, so the list is unaffected.
    /// </summary>
    float SightOr(float usual) => Owner.BuffMgr.Stat.SightFixed is > 0 and var forced ? forced : usual;
}
