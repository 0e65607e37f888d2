using Brimzel.Character;

namespace Brimzel.UI.AwakeningUI;

/// <summary>The modules and training points that the next awakening costs, and the button that tries it.</summary>
/// <remarks>The screen around it has the handlers of its buttons.</remarks>
public sealed class AwakeningCost : Component
{
    const string Lacking = "FF0000";

    public Table materialGrid = null!;
    public Table moduleGroup = null!;
    public Sprite moduleSign = null!;
    public Label moduleCount = null!;
    public Table tpGroup = null!;
    public Label tpCount = null!;
    public TwinButton awakeningButton = null!;
    public TwinButton greatAwakeningButton = null!;

    EquipmentModel? shown;
    bool shownAll;

    /// <param name="showsAll">Whether a finished item shows what the player has for others of its kind.</param>
    public void Show(EquipmentModel item, bool showsAll = false)
    {
        (shown, shownAll) = (item, showsAll);
        var needs = new AwakeningNeeds(item);
        moduleSign.SpriteName = Utils.GetGoodsSprite(needs.Module, 0);
        moduleCount.Text = Held(needs.ModulesHeld, needs.Modules);
        tpCount.Text = Held(item.Count, needs.Points);
        moduleGroup.Node.Active = needs.IsComplete ? showsAll : needs.Modules > 0;
        tpGroup.Node.Active = needs.IsComplete ? showsAll : needs.Points > 0;
        foreach (var line in (Table[])[moduleGroup, tpGroup, materialGrid])
            line.Reposition();

        awakeningButton.Node.Active = item.Awakening == eEquipmentAwakening.None;
        greatAwakeningButton.Node.Active = item.Awakening == eEquipmentAwakening.Normal && !needs.IsComplete;
        awakeningButton.Usable = greatAwakeningButton.Usable = needs.IsReady;
    }

    /// <summary>The player may have bought in the shop what was lacking.</summary>
    protected override void OnShow() => Listen(PopupWindow.ClosedOverPage, () =>
    {
        if (shown is { } item)
            Show(item, shownAll);
    });

    static string Held(int held, int needed) =>
        needed == 0 ? $"{held}"
        : held < needed ? $"[{Lacking}]{held}[-]/{needed}"
        : $"{held}/{needed}";
}
