/// <summary>What the loading routine needs of a table, whatever its rows are.</summary>
public interface IDesignData
{
    bool IsLoaded();

    /// <summary>Fills the table from its file, unless it is loaded already.</summary>
    void SetData(byte[] bytes);

    string GetFileDataPath();

    void Clear();
}
