/*
 * Pairs eight weapon families with five rarities and shoots a pose sheet for each pair that has a
 * graph. Positions in the two arrays carry meaning, as they form the asset name and the tier, so
 * reordering either would mismatch graph and gear. Sheet stacks the rows: stances, then attacks,
 * then skills.
 */
namespace Tour;

/// <summary>For each weapon: its chain and its skill, below the stances of its family.</summary>
sealed class WeaponMovesStop : Stop
{
    /// <summary>In the order of the weapon categories.</summary>
    static readonly string[] Families =
        ["sword", "hammer", "twinblade", "greatsword", "greathammer", "halberd", "staff", "longsword"];

    static readonly string[] Rarities = ["Basic", "Normal", "Rare", "Epic", "Legend"];

    /// <summary>
    /// Trigger, seconds until the pose is frozen, and velocity, whose second part goes to `Velocity
    /// Z`. The eight entries fill the eight columns of a sheet.
    /// </summary>
    static readonly (string, float, Vector2)[] Stances =
    [
        ("ImmediatelyNormal", .5f, default), ("ImmediatelyNormal", .5f, new(0, 5.2f)), ("ImmediatelyCombat", .5f, default),
        ("ImmediatelyCombat", .6f, new(0, 3.6f)), ("ImmediatelyCombat", .6f, new(3.6f, 0)), ("GuardOn", .5f, default),
        ("Parry", .15f, default), ("Dash", .2f, default),
    ];

    public override void Visit(Stage stage)
    {
        foreach (var (category, family) in Families.Index())
        {
            foreach (var (tier, rarity) in Rarities.Index())
            {
                // For example, `sword` at 0 and `Rare` at 2 load `Hero_Male_1_Rare` and dress the
                // hero in tier 3.
                if (Assets.TryLoad<StateGraph>($"Prefabs/Hero/Animator/Hero_Male_{category + 1}_{rarity}") is { } graph)
                    Sheet(graph, () => PoseSheet.Hero(family, tier + 1)).Shoot(stage, $"{family}-{rarity}");
            }
        }
    }

    static PoseSheet Sheet(StateGraph graph, Func<Node> hero)
    {
        var sheet = new PoseSheet();
        var names = graph.States.Select(state => state.Name).ToList();
        sheet.AddMoments(hero, graph, Stances);
        foreach (var attack in names.Where(name => name.StartsWith("Attack")).Order().TakeLast(4))
            sheet.AddStrip(hero, graph, attack);

        // The key is the first 13 characters, so `SpecialSkill1` and longer names that begin with
        // it share a row, in the order of the graph.
        foreach (var skill in names.Where(name => name.StartsWith("SpecialSkill")).GroupBy(name => name[.."SpecialSkill1".Length]))
            sheet.AddStrip(hero, graph, [.. skill]);

        return sheet;
    }
}
