/// <summary>Shows a term whose text is at hand rather than behind an address.</summary>
public sealed class EULADetailPopup : PopupWindow
{
    public Label title = null!;
    public Label content = null!;

    public void SetData(string title, string content) => (this.title.Text, this.content.Text) = (title, content);
}
