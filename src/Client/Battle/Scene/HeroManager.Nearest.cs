/*
 * Searches the registered heroes and monsters around a point, either for the nearest one or for
 * all within a distance. The Find methods that return one character go through NearestHero and
 * NearestMonster, which offer each fitting candidate to a Nearest; those that return lists gather
 * in a loop of their own. IsMeWanted, IsWanted and IsAliveAndSeen decide who fits. Distances are
 * compared squared throughout, and the edge itself counts as within.
 */
using System.Diagnostics.CodeAnalysis;
using Brimzel.Character;

// Who stands near a point. Of two at the same distance the later one is the nearer.
public sealed partial class HeroManager
{
    /// <summary>
    /// The sides can be combined: Friend | Enemy takes all other heroes but not the player's own.
    /// </summary>
    [Flags]
    public enum eTarget
    {
        Me = 1,
        Enemy = 2,
        Friend = 4,
    }

    /// <summary>
    /// The point lies at height 0, and the height of a hero counts in the distance: one who is 4
    /// aside and 3 up is 5 away.
    /// </summary>
    public BattleHero? FindNearHero(float x, float z, float dist, bool isVibleCheck, eTarget target) =>
        NearestHero(new Vector3(x, 0, z), dist, isVibleCheck, target);

    public Monster? FindNearMonster(float x, float z, float dist, bool isVibleCheck) =>
        NearestMonster(new Vector3(x, 0, z), dist, isVibleCheck);

    /// <summary>Any hero goes before any monster.</summary>
    public Character? FindNearCharacter(float x, float z, float dist, bool isVibleCheck, eTarget target) =>
        (Character?)FindNearHero(x, z, dist, isVibleCheck, target) ?? FindNearMonster(x, z, dist, isVibleCheck);

    /// <summary>
    /// The height of pos is dropped; the search runs from height 0.
    /// </summary>
    public Character? FindNearCharacter(Vector3 pos, float dist, bool isVibleCheck, eTarget target) =>
        FindNearCharacter(pos.X, pos.Z, dist, isVibleCheck, target);

    /// <summary>Downed heroes too; null when there are none.</summary>
    public List<BattleHero>? FindNearHeros(float x, float z, float dist, bool isVibleCheck, eTarget target)
    {
        // Made at the first hit, so that an empty search gives null and creates no list.
        List<BattleHero>? found = null;
        var point = new Vector3(x, 0, z);
        // The player's own hero only has to be alive; the visibility check is not applied to him.
        if (IsMeWanted(target) && DistanceSquared(point, MyHero) <= dist * dist)
            found = [MyHero];

        foreach (var hero in OtherHeros.Values)
        {
            if (IsWanted(hero, isVibleCheck, target) && DistanceSquared(point, hero) <= dist * dist)
                (found ??= []).Add(hero);
        }

        return found;
    }

    /// <summary>Null when there are none.</summary>
    public List<Monster>? FindNearMonsters(float x, float z, float dist, bool isVibleCheck)
    {
        List<Monster>? found = null;
        foreach (var monster in Monsters.Values)
        {
            if (IsAliveAndSeen(monster, isVibleCheck) && DistanceSquared(new Vector3(x, 0, z), monster) <= dist * dist)
                (found ??= []).Add(monster);
        }

        return found;
    }

    /// <summary>The heroes, then the monsters; null when there are none.</summary>
    public List<Character>? FindNearCharacters(float x, float z, float dist, bool isVibleCheck, eTarget target)
    {
        var heroes = FindNearHeros(x, z, dist, isVibleCheck, target);
        var monsters = FindNearMonsters(x, z, dist, isVibleCheck);
        // Null only when both searches found nothing; if one did, the other adds nothing to the
        // list.
        return heroes == null && monsters == null ? null : [.. heroes ?? [], .. monsters ?? []];
    }

    public List<Character>? FindNearCharacters(Vector3 pos, float dist, bool isVibleCheck, eTarget target) =>
        FindNearCharacters(pos.X, pos.Z, dist, isVibleCheck, target);

    /// <summary>Whom an item or a skill of the player's hero aims at by itself.</summary>
    public Character? MyHeroFindNearCharacterForGuideUI(float dist, eGuideUiTarget targetType)
    {
        // Aiming at oneself needs no search and no distance, and gives the hero even when he is
        // dead.
        if (MyHero == null || targetType == eGuideUiTarget.Me)
            return MyHero;

        // Me is in none of these, so the search cannot return the hero who is aiming.
        var sides = targetType switch
        {
            eGuideUiTarget.Friend => eTarget.Friend,
            eGuideUiTarget.Enemy => eTarget.Enemy,
            _ => eTarget.Friend | eTarget.Enemy,
        };

        // Keeps the hero's own height, unlike the searches by x and z.
        var from = MyHero.Node.WorldPosition;
        Character? hero = NearestHero(from, dist, onlySeen: true, sides);
        // A search for friends does not fall back to monsters. For the other targets a monster is
        // taken only if no hero was found, however near it stands.
        return targetType == eGuideUiTarget.Friend ? hero : hero ?? NearestMonster(from, dist, onlySeen: true);
    }

    static float DistanceSquared(Vector3 point, Character character) =>
        Vector3.DistanceSquared(point, character.Node.WorldPosition);

    /// <summary>
    /// The hidden layer rules a character out only if onlySeen is set.
    /// </summary>
    static bool IsAliveAndSeen(Character character, bool onlySeen) =>
        !character.IsDead && !(onlySeen && character.Layer == eLayer.HiddenObject);

    /// <summary>
    /// The attribute tells the compiler that MyHero is not null after a true result, so callers use
    /// him without a check of their own.
    /// </summary>
    [MemberNotNullWhen(true, nameof(MyHero))]
    bool IsMeWanted(eTarget target) => target.HasFlag(eTarget.Me) && MyHero is { IsDead: false };

    /// <summary>
    /// Each other hero is exactly one of friend or enemy, and that one flag must be in target.
    /// </summary>
    bool IsWanted(BattleHero other, bool onlySeen, eTarget target) =>
        IsAliveAndSeen(other, onlySeen) && other.IsOnMap && target.HasFlag(IsMyTeam(other) ? eTarget.Friend : eTarget.Enemy);

    BattleHero? NearestHero(Vector3 point, float within, bool onlySeen, eTarget target)
    {
        var nearest = new Nearest<BattleHero>(point, within);
        // Offered first, so another hero at the same distance takes his place.
        if (IsMeWanted(target))
            nearest.Offer(MyHero);

        foreach (var hero in OtherHeros.Values)
        {
            // A downed hero is passed over here, though FindNearHeros lists him.
            if (IsWanted(hero, onlySeen, target) && !hero.IsGroggy)
                nearest.Offer(hero);
        }

        return nearest.Found;
    }

    Monster? NearestMonster(Vector3 point, float within, bool onlySeen)
    {
        var nearest = new Nearest<Monster>(point, within);
        foreach (var monster in Monsters.Values)
        {
            if (IsAliveAndSeen(monster, onlySeen) && monster.IsOnMap)
                nearest.Offer(monster);
        }

        return nearest.Found;
    }

    /// <summary>
    /// Keeps the best candidate so far. As a struct it must stay in a plain local: Offer on a copy
    /// or a readonly field would lose the result.
    /// </summary>
    struct Nearest<T>(Vector3 point, float within) where T : Character
    {
        /// <summary>
        /// Starts as the squared radius and shrinks with each hit. Within 5 it is 25; a candidate
        /// at squared distance 16 lowers it to 16, and one at 20 is then refused.
        /// </summary>
        float best = within * within;

        public T? Found { get; private set; }

        public void Offer(T candidate)
        {
            var distance = DistanceSquared(point, candidate);
            // Equality lets in a candidate right on the edge, and lets a later one replace an
            // earlier one at the same distance.
            if (distance <= best)
                (Found, best) = (candidate, distance);
        }
    }
}
