/// <summary>The player's last battles, the newest first, as this device has kept them.</summary>
public sealed class OptionRecord : View
{
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public Node listGroup = null!;
    public Node informationLabel = null!;

    static List<RecordData.RecordInfo> Records => ModelCenter.Player.RecordData.RecordDataList;

    public override void StartProcess() => scrollView.ResetPosition();

    protected override void Redraw()
    {
        (listGroup.Active, informationLabel.Active) = (Records.Count > 0, Records.Count == 0);
        // The stored list runs from oldest to newest. Enumerable.Reverse gives a turned view and
        // leaves it as it is, whereas the list's own Reverse would reorder the stored records at
        // each redraw.
        Lists.Bind(grid, Enumerable.Reverse(Records), (OptionRecordElement row, RecordData.RecordInfo record) => row.Set(record));
    }
}
