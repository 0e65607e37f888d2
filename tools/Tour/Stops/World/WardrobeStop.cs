/*
 * Composes actor descriptions as text and has Lineup stage and photograph them. Wearing and Mixed
 * name the head, body and cape by sex, set and paint, so these names must match the models in
 * Looks. Armour and skins use the close lineup, and a mixed crowd uses that of battle.
 */
namespace Tour;

/// <summary>Every set of armour and every skin: from the front, from behind, and as the battle camera sees them.</summary>
sealed class WardrobeStop : Stop
{
    static readonly string[] Brands = ["Trooper", "Ronin", "Stalker", "Warden", "Champion", "Salvager"];
    static readonly string[] Rarities = ["Basic", "Normal", "Rare", "Epic", "Legend"];
    static readonly string[] Families =
        ["Sword", "LongSword", "DualBlade", "Hammer", "GiantSword", "GiantHammer", "Halberd", "QuarterStaff"];

    public override void Visit(Stage stage)
    {
        // Six brands make three pictures of two. Ranks gives seven actors for each brand, so with
        // 7 columns a brand fills one row.
        foreach (var (number, pair) in Brands.Chunk(2).Index())
            Lineup.Close.Shoot(stage, $"armour{number + 1}", [.. pair.SelectMany(Ranks)], columns: 7);

        string[] sets = ["Corsair", "Jester", "Pharaoh", "Automaton"];
        var skins = sets.SelectMany(set => new[] { Wearing("Male", set, 1), Wearing("Female", set, 1, turn: 200) });
        // Eight from the sets and six more make 14, two full rows.
        Lineup.Close.Shoot(stage, "skins",
        [
            .. skins,
            Wearing("Female", "Corsair", 1),
            Mixed("Male", "Pumpkin", "Stalker_Rare", "Raven", turn: 15),
            Mixed("Female", "Fox", "Ronin_Epic", "Royal", turn: 15),
            Mixed("Female", "Laurel", "Festival", "Raven", turn: 15),
            Mixed("Male", "Laurel", "Warden_Legend", "Royal", turn: 200),
            "hero-male clip idle 0 body Looks/Male_HalberdLegendSkill_Body",
        ], columns: 7);

        // Each row of six has one rarity and each column one brand. Fighter 7 is a woman in
        // Ronin_Rare with a QuarterStaff_Rare. Weapons start at Rare, so the first row wears
        // Normal armour but holds Rare weapons.
        var fighters = Enumerable.Range(0, 24).Select(i =>
            $"{Wearing(i % 2 == 0 ? "Male" : "Female", $"{Brands[i % 6]}_{Rarities[1 + i / 6]}", 1, turn: 40 * i)} " +
            $"right Looks/{Families[i % 8]}_{Rarities[Math.Max(2, 1 + i / 6)]}");
        Lineup.Battle.Shoot(stage, "battle", [.. fighters], columns: 6);
    }

    /// <summary>
    /// Five rarities from the front, then two from behind. The remainder is taken before the shift,
    /// so the paints run 1, 2, 4, 8 and again 1.
    /// </summary>
    static IEnumerable<string> Ranks(string brand) =>
    [
        .. Rarities.Select((rarity, i) => Wearing(i % 2 == 0 ? "Male" : "Female", $"{brand}_{rarity}", 1 << i % 4)),
        Wearing("Female", $"{brand}_Basic", 1, turn: 200),
        Wearing("Male", $"{brand}_Legend", 2, turn: 150),
    ];

    static string Wearing(string sex, string set, int paint, int turn = 15) => Mixed(sex, set, set, set, turn, paint);

    static string Mixed(string sex, string head, string body, string cape, int turn, int paint = 1) =>
        $"hero-{sex.ToLowerInvariant()} turn {turn} clip idle 0 head Looks/{sex}_{head}_Head_{paint} " +
        $"body Looks/{sex}_{body}_Body_{paint} cape Looks/{sex}_{cape}_Cape_{paint}";
}
