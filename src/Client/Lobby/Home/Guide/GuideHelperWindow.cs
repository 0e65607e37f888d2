/// <summary>Lists what waits for the player in the lobby. Each line leads to where it can be dealt with.</summary>
public sealed class GuideHelperWindow : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid guideGrid = null!;
    public Node dueGroup = null!;
    public Node noneGuide = null!;

    static GuideModel Guide => ModelCenter.Guide;

    public void OnClickLine(GuideHelperElement line)
    {
        Close();
        Guide.CheckOutGuideHelper(line.Type);
        Reminder.Of(line.Type).Follow();
    }

    /// <summary>It does not follow later changes, so that no line moves away under the mouse.</summary>
    public override void StartProcess()
    {
        scrollView.Amount = 0;
        var due = Guide.guideHelperList.FindAll(line => line.isActive);
        (dueGroup.Active, noneGuide.Active) = (due.Count > 0, due.Count == 0);
        Lists.Bind(guideGrid, due, (GuideHelperElement line, GuideHelperInfo info) => line.SetData(info));
    }
}
