using Brimzel.Design;
using Shared;

/// <summary>The tips of the loading and waiting screens.</summary>
public sealed class PlayHintData : Table<PlayHint>
{
    readonly Dictionary<ePlayHintCategory, CategoryHintModel> _categoryHints = [];

    /// <summary>The rows that may be shown in a category.</summary>
    public List<PlayHint> GetHintText(ePlayHintCategory category) =>
        FindAll(hint => hint.Category == (int)category && hint.Available == 1);

    /// <summary>A random hint of a category, never the same twice in a row; null when it has none.</summary>
    public PlayHint? DrawHint(ePlayHintCategory category)
    {
        // A list made before the table is loaded would stay empty for the whole run.
        if (!_categoryHints.TryGetValue(category, out var hints) && IsLoaded())
            _categoryHints[category] = hints = new CategoryHintModel(GetHintText(category));

        return hints?.Draw();
    }

    /// <summary>The hints of one category, and which of them came last.</summary>
    sealed class CategoryHintModel(List<PlayHint> hintList)
    {
        int rastIndex = -1;

        public PlayHint? Draw()
        {
            if (hintList.Count < 2)
                return hintList.FirstOrDefault();

            var last = rastIndex;
            while (rastIndex == last)
                rastIndex = Random.Shared.Next(hintList.Count);

            return hintList[rastIndex];
        }
    }
}
