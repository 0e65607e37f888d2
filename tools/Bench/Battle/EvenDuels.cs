using System.Text.Json;
using Tolvan;
using Rival = (string Name, Staging.Duellist Bot);

namespace Bench;

/// <summary>Lets bots duel that are alike but for the family of their weapon, or the brand of their armour.</summary>
sealed class EvenDuels(int share, int shares)
{
    /// <summary>Its arguments are a share and the number of shares; it prints the share's <see cref="DuelScore"/>s as JSON.</summary>
    public const string Command = "--duels";

    const int Rounds = 120;

    /// <summary>Neither clumsy nor sharp, with a sword.</summary>
    const int Body = 105;

    static readonly eEquipmentRarity[] Rarities = Enum.GetValues<eEquipmentRarity>();

    readonly BotDuel yard = new();
    readonly List<DuelScore> scores = [];

    public static int Run(string[] arguments)
    {
        if (arguments.Select(int.Parse).ToArray() is not [var share, var shares])
            return 2;

        Log.Sink = Report.PassOnTrouble;
        using var game = new FreshGame();
        var duels = new EvenDuels(share, shares);
        duels.Fight("", FamiliesOf);
        duels.Fight("armor.", BrandsOf);

        // A bot rests after each strike, a player hardly does.
        foreach (var pauses in AiCharacterBehaviorData.Instance.Rows)
        {
            (pauses.AttackDelay1Min, pauses.AttackDelay1Max) = (0, 0.01f);
            (pauses.AttackDelay2Min, pauses.AttackDelay2Max) = (0.01f, 0.02f);
            (pauses.AttackDelay3Min, pauses.AttackDelay3Max) = (0.02f, 0.03f);
        }

        duels.Fight("chained.", FamiliesOf);
        Console.WriteLine(JsonSerializer.Serialize(duels.scores));
        return 0;
    }

    static eEquipmentCategory[] Brands => Enum.GetValues<eEquipmentCategory>()[1..];

    /// <summary>In another brand's armour in each round, or the hit points of one would decide which damage is enough.</summary>
    static List<Rival> FamiliesOf(eEquipmentRarity rarity, int round) => Items(eEquipParts.Weapon, rarity).ConvertAll(weapon =>
        NewRival(rarity, (eWeaponCategory)weapon.EquipmentCategory, weapon, Brands[round % Brands.Length]));

    /// <summary>With another family's weapon in each round.</summary>
    static List<Rival> BrandsOf(eEquipmentRarity rarity, int round)
    {
        var weapons = Items(eEquipParts.Weapon, rarity);
        return [.. Brands.Select(brand => NewRival(rarity, brand, weapons[round % weapons.Count], brand))];
    }

    /// <param name="kind">What sets it apart from the others.</param>
    static Rival NewRival(eEquipmentRarity rarity, Enum kind, Brimzel.Design.Equipment weapon, eEquipmentCategory brand)
    {
        eEquipParts[] parts = [eEquipParts.Head, eEquipParts.Body, eEquipParts.Cape];
        var armor = parts.Select(part => Items(part, rarity).Find(item => item.EquipmentCategory == (int)brand)!.Id);
        return ($"{rarity}.{kind}", new Duellist(CharacterData.BodyWith(weapon.EquipmentCategory, Body), weapon.Id, [.. armor]));
    }

    static List<Brimzel.Design.Equipment> Items(eEquipParts part, eEquipmentRarity rarity) =>
        EquipmentData.Instance.Rows.Where(item => item.EquipParts == (int)part && item.Rarity == (int)rarity).ToList();

    /// <summary>Each against each other of its rarity, in several rounds with changing sides.</summary>
    static IEnumerable<(Rival, Rival)> Pair(Func<eEquipmentRarity, int, List<Rival>> rivalsOf) =>
        from rarity in Rarities
        from round in Enumerable.Range(0, Rounds)
        let rivals = rivalsOf(rarity, round)
        from one in rivals
        from other in rivals.SkipWhile(rival => rival != one).Skip(1)
        select round % 2 == 0 ? (one, other) : (other, one);

    /// <param name="series">Begins the names of the scores.</param>
    void Fight(string series, Func<eEquipmentRarity, int, List<Rival>> rivalsOf)
    {
        var duels = Pair(rivalsOf).ToList();
        for (var number = share; number < duels.Count; number += shares)
        {
            // So a duel ends the same way, whoever fights it.
            Rand.Seed(number);
            var (one, other) = duels[number];
            var winner = yard.Fight(one.Bot, other.Bot, out _);
            var won = winner is null ? 0.5 : winner == one.Bot ? 1 : 0;
            scores.Add(new DuelScore(series + one.Name, won));
            scores.Add(new DuelScore(series + other.Name, 1 - won));
        }
    }
}

/// <summary>How a duel ended for one of the two: 1 when he won it, and half when nobody did.</summary>
sealed record DuelScore(string Name, double Won);
