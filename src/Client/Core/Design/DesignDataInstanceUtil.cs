/// <summary>Leads from a table's class or name to the client's own object of it.</summary>
public static class DesignDataInstanceUtil
{
    extension<TTable>(TTable) where TTable : DesignTable
    {
        /// <summary>The client's table of this class, which is empty while its group is not loaded.</summary>
        public static TTable Instance => (TTable)DesignDataManager.Tables.All[Place<TTable>.Index];
    }

    public static IDesignData? GetDesignDataInstance(eDesignDataName name)
    {
        var table = DesignDataManager.Tables.All.FirstOrDefault(table => table.Name == name.ToString());
        if (table is null)
            Log.Error("GetDesignDataInstance not found name.");

        return table;
    }

    /// <summary>Every set has its tables in one order, so a class's place outlives a reset.</summary>
    static class Place<TTable>
    {
        public static readonly int Index = DesignDataManager.Tables.All.Index().First(entry => entry.Item is TTable).Index;
    }
}
