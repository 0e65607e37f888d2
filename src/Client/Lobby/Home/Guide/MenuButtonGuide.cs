/// <summary>The dot on the menu button, lit while anything in the menu wants attention.</summary>
public sealed class MenuButtonGuide : Component
{
    const float FirstCheckSeconds = 0.5f;

    public Node guideSprite = null!;

    /// <summary>
    /// A new notice alone lights the dot, and the markers of the menu are then not searched.
    /// </summary>
    public void Check() => guideSprite.Active = ModelCenter.Etc.IsNewNotice
        || LobbySceneUIController.Instance.homeWindow.menuGroup.All<CheckGuide>().Exists(WantsAttention);

    protected override void OnShow()
    {
        Listen(ModelCenter.Etc.OnNewServerNotice, Check);
        After(FirstCheckSeconds, Check);
    }

    /// <summary>
    /// Asks the model, not the marker's own state, which is only as fresh as its last Set. A marker
    /// under a switched-off parent does not count. An active Mail mark is enough, while an active
    /// Drone mark must also be new.
    /// </summary>
    static bool WantsAttention(CheckGuide marker)
    {
        var mark = ModelCenter.Guide.MarkOf(marker.guideType);
        var needsNews = marker.guideType is eGuideType.Drone or eGuideType.Equipment or eGuideType.Friends or eGuideType.SeasonQuest;
        return marker.Node.Parent!.Active && mark.IsActive && (mark.IsNew || !needsNews);
    }
}
