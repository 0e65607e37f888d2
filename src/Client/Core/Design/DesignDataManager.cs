/// <summary>Holds the client's tables, fills a group of them when its scene needs it, and empties it afterwards.</summary>
public sealed class DesignDataManager : SingletonBehaviour<DesignDataManager>, IManager
{
    static DesignDataManager() => Game.OnReset(() => Tables = new DesignTables());

    /// <summary>The client's one set, for the rules that it shares with the servers.</summary>
    public static DesignTables Tables { get; private set; } = new();

    /// <summary>Why the last load stopped, with the name of its table; null when it did not.</summary>
    /// <remarks>Whoever waits for <see cref="Load"/> must look here before going on.</remarks>
    public string? Failure { get; private set; }

    /// <summary>The loaded share of the group, after each table.</summary>
    public Signal<float> Progress { get; } = new();

    /// <summary>Fills all groups without waiting a frame, for tools and tests that skip the start-up.</summary>
    /// <exception cref="InvalidDataException">A table is missing or damaged.</exception>
    public static void LoadAtOnce()
    {
        foreach (var table in Tables.All.Where(table => !table.IsLoaded()))
        {
            if (!table.TryLoad(Assets.Bytes(table.GetFileDataPath()), out var failure))
                throw new InvalidDataException(failure);
        }
    }

    public void Initialize() => Failure = null;

    /// <summary>Reads one table of the group a frame, the first of them at once; loaded tables cost no frame.</summary>
    public Routine Load(eDesigDataType type) => Run(OnLoadData(type));

    public void UnLoad(eDesigDataType type)
    {
        foreach (var table in TablesOf(type))
            table.Clear();
    }

    public int GetCount(eDesigDataType type) => TablesOf(type).Count();

    public void SetLodDataProgress(float count, int maxCount) => Progress.Raise(count / maxCount);

    static IEnumerable<DesignTable> TablesOf(eDesigDataType type) => Tables.All.Where(table => table.Group == type);

    IEnumerator<Wait> OnLoadData(eDesigDataType type)
    {
        Failure = null;

        var total = GetCount(type);
        var done = 0;
        foreach (var table in TablesOf(type))
        {
            var mustRead = !table.IsLoaded();
            if (mustRead && !table.TryLoad(Assets.Bytes(table.GetFileDataPath()), out var failure))
            {
                Failure = failure;
                Log.Error(failure);
                yield break;
            }

            SetLodDataProgress(++done, total);
            if (mustRead)
                yield return Wait.Frame;
        }
    }
}
