/*
 * Answers what the battle rules ask of their surroundings when the battle runs inside the game.
 * Fighters and Find wrap the characters of the scene as SceneFighter, CharacterOf unwraps them
 * again, and Deliver feeds the messages of the rules into Process. The practice switches and the
 * game mode decide here who can be hurt, tire or fall.
 */
using TolvanBattle;
using Character = Brimzel.Character.Character;
using PlayItemRow = Brimzel.Design.PlayItem;

public sealed partial class SingleServer : IBattleHost
{
    DateTime IBattleHost.Now => GameConfig.NowTime;
    Random IBattleHost.Random => Rand.Source;

    /// <summary>
    /// Only characters on the map take part; Find below does not filter by that.
    /// </summary>
    IEnumerable<IFighter> IBattleHost.Fighters => HeroManager.Instance.AllHeros
        .Concat<Character>(HeroManager.Instance.Monsters.Values)
        .Where(character => character.IsOnMap)
        .Select(character => SceneFighter.Of(character)!);

    bool IBattleHost.HasEndlessStamina => PracticeManager.Instance.IsStaminaInfinity;
    bool IBattleHost.HasEndlessCharge => PracticeManager.Instance.IsInfinitySpecialSkill;

    public IFighter? Find(short index) => SceneFighter.Of(HeroManager.Instance.FindCharacter(index));

    void IBattleHost.Deliver(Protocol message) => Process(message);

    bool IBattleHost.IsUntouchable(IFighter fighter) =>
        CharacterOf(fighter).IsImmortalSingleServer || (CharacterOf(fighter).IsMe && PracticeManager.Instance.IsImmortal);

    /// <summary>
    /// Hidden objects are hidden from the player's hero alone; other viewers see every target.
    /// </summary>
    bool IBattleHost.CanSee(IFighter viewer, IFighter target) =>
        !CharacterOf(viewer).IsMe || CharacterOf(target).Layer != eLayer.HiddenObject;

    /// <summary>The player's hero can fall only in a mission.</summary>
    float IBattleHost.OnLethalBlow(IFighter fighter, float hitPoint)
    {
        // The returned value is the hit points that remain. Others keep the lethal result, while
        // the player's hero is revived and gets the full amount.
        if (!CharacterOf(fighter).IsMe || Mode == eGameMode.OpeningMission)
            return hitPoint;

        ITutorials.Current?.ReviveHero();
        return fighter.HitPointMax;
    }

    /// <summary>An area works with the values of the player's own item of that type, whoever left it.</summary>
    PlayItemRow? IBattleHost.AreaValues(PlayItemRow laidBy) =>
        HeroManager.Instance.MyHero?.PlayItemMgr.GetPlayItem((ePlayItemType)laidBy.ItemType)?.playItemData;

    static PlayItemRow? ItemIn(IFighter hero, sbyte slot) =>
        (CharacterOf(hero) as BattleHero)?.PlayItemMgr.GetPlayItem((ePlayItemPos)slot)?.playItemData;

    static IFighter? FindHero(short index) => SceneFighter.Of(HeroManager.Instance.FindHero(index));

    /// <summary>
    /// Works only for fighters that were made by SceneFighter; another IFighter would throw.
    /// </summary>
    static Character CharacterOf(IFighter fighter) => ((SceneFighter)fighter).Character;
}
