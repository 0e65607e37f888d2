/// <summary>The sparks of a notice. They wait unseen until the notice's own clip shows them.</summary>
public sealed class NotificationEffect : Component
{
    /// <summary>
    /// Each spark may be missing, since a notice need not carry them all.
    /// </summary>
    public Node? fx_NoticeEffect_Good;
    public Node? fx_NoticeEffect_Normal_01;
    public Node? fx_NoticeEffect_Normal_02;
    public Node? fx_NoticeEffect_Normal_Left_01;
    public Node? fx_NoticeEffect_Normal_Left_02;
    public Node? fx_NoticeEffect_Warning_01;
    public Node? fx_NoticeEffect_Warning_02;
    public Node? fx_NoticeEffect_Special_01;

    protected override void OnCreate()
    {
        // A spark added as a field must be listed here too, or it is not put out at creation and
        // may show before the clip calls for it.
        Node?[] effects =
        [
            fx_NoticeEffect_Good, fx_NoticeEffect_Normal_01, fx_NoticeEffect_Normal_02, fx_NoticeEffect_Normal_Left_01,
            fx_NoticeEffect_Normal_Left_02, fx_NoticeEffect_Warning_01, fx_NoticeEffect_Warning_02, fx_NoticeEffect_Special_01,
        ];
        // The null-conditional assignment passes over sparks that were not set.
        Array.ForEach(effects, effect => effect?.Active = false);
    }
}
