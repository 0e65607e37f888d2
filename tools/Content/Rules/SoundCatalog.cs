using Engine;
using Sound = Brimzel.Design.Sound;

namespace Content;

/// <summary>The keys of the sounds that can be heard: those that have a row, and a recipe behind it.</summary>
sealed class SoundCatalog : IResourceCatalog
{
    readonly HashSet<string> keys;

    public SoundCatalog(ContentFolder folder)
    {
        var recipes = SoundBook.Read(folder.Source("sounds")).Names.ToHashSet();
        var rows = JsonSource.Read(folder, "tables/Sound.json", typeof(Sound)).Select(row => (Sound)row.Record);
        keys = [.. rows.Where(row => recipes.Contains(row.ResourceName)).Select(row => row.Key)];
    }

    public ResourceKind Kind => ResourceKind.Sound;

    public bool Has(string name) => keys.Contains(name);
}
