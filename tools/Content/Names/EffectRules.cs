/*
 * Builds the pooled effect prefabs folder by folder, and checks that each carries an EffectSystem
 * with some particles below it. The names of a folder come from a matching enum and from the
 * pool's own list. CheckAttackEffects then goes the other way: it reads the "AttackEffect" events
 * of the weapons' and monsters' state graphs, and demands the prefab that each event names in the
 * folder of its owner.
 */
extern alias game;

using Engine;
using game;

namespace Content;

/// <summary>The pooled effects: the battle seeks each in one folder, and says nothing of a missing one.</summary>
sealed class EffectRules : PrefabRules
{
    public static readonly ePrefabResourceType[] Folders =
        [.. Enum.GetValues<ePrefabResourceType>().Where(type => GameResourcePool.FolderOf(type).StartsWith("Prefabs/Effect/"))];

    protected override void Check()
    {
        // A lookup gives an empty sequence for an unknown key, so a folder without such an enum is
        // checked by the pool's names alone.
        var enumerations = typeof(EffectSystem).Assembly.GetTypes().Where(type => type.IsEnum).ToLookup(type => type.Name);
        foreach (var folder in Folders)
        {
            var named = enumerations[$"e{folder}Effect"].SelectMany(Enum.GetNames);
            foreach (var name in named.Union(GameResourcePool.NamesIn(folder)))
                Inspect<EffectSystem>(GameResourcePool.FolderOf(folder) + name, ExpectPicture);
        }

        CheckAttackEffects();
    }

    void ExpectPicture(EffectSystem effect) => Expect(effect.Node.All<Particles>().Count > 0, "it shows nothing");

    void CheckAttackEffects()
    {
        foreach (var weapon in Tables.Equipment.Rows.Where(item => Tables.Gear.GetData(item.Id) is not null))
        {
            var graph = $"Prefabs/Hero/Animator/Hero_Male_{weapon.EquipmentCategory}_{(eEquipmentRarity)weapon.Rarity}";
            // A weapon's id doubles as the value of its effect folder, so the two numberings must
            // stay aligned.
            CheckAttackEffects(graph, (ePrefabResourceType)weapon.Id);
        }

        CheckAttackEffects("monster-crawler", ePrefabResourceType.Monster_ExcubitorMachina);
        CheckAttackEffects("monster-sentinel", ePrefabResourceType.Monster_Intercessor);
    }

    void CheckAttackEffects(string graph, ePrefabResourceType folder)
    {
        foreach (var asked in Assets.TryLoad<StateGraph>(graph)?.Events.Where(mark => mark.Name == "AttackEffect") ?? [])
            Resource(ResourceKind.Prefab, GameResourcePool.FolderOf(folder) + asked.Text, $"states: {graph}");
    }
}
