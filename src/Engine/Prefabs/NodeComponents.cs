/*
 * Merges a blueprint's kind, classes and parts into one list of component types and adds an
 * instance of each to the node. AddTo allows one widget at most and asks ImpliedWidget whether the
 * words call for one that was not named. Tweens are left out here; NodeWords adds them through Add
 * when it reaches their part.
 */
namespace Engine;

/// <summary>Decides which components a node of a layout gets: those it names, and the widget that its words call for.</summary>
static class NodeComponents
{
    static readonly string[] WidgetKeys = ["touch", "alpha", "depth"];

    /// <summary>Adds all but the tweens, the widget first.</summary>
    public static void AddTo(Node node, Blueprint blueprint, bool isPlacedAsWidget)
    {
        var types = new List<Type>();
        var parts = blueprint.Parts.Select(part => part.Type).Where(type => !type.IsAssignableTo(typeof(Tween)));
        foreach (var type in blueprint.Kind.Concat(blueprint.Classes).Concat(parts))
            LayoutTypes.Include(types, type);

        // Include has already merged base classes with derived ones, so two widgets left here are
        // unrelated.
        var widgets = types.FindAll(IsWidget);
        if (widgets is [var one, var other, ..])
            throw blueprint.Source.Fault($"a node carries one widget, not {one.Name} and {other.Name}: put one of them below");

        if (ImpliedWidget(blueprint, types, widgets.FirstOrDefault(), isPlacedAsWidget) is { } implied)
            LayoutTypes.Include(types, implied);

        // The sort is stable: the widget leads and the rest keep their order.
        foreach (var type in types.OrderByDescending(IsWidget))
            Add(node, type, blueprint.Source);
    }

    public static Component Add(Node node, Type type, LayoutSource source) =>
        type.IsAbstract || type.GetConstructor(Type.EmptyTypes) is null
            ? throw source.Fault($"{type.Name} is abstract, or has no public constructor without parameters")
            : node.Add((Component)Activator.CreateInstance(type)!);

    static bool IsWidget(Type type) => type.IsAssignableTo(typeof(Widget));

    static Type? ImpliedWidget(Blueprint blueprint, List<Type> types, Type? named, bool isPlacedAsWidget)
    {
        var words = blueprint.Words.Concat(blueprint.Parts.SelectMany(part => part.Words)).ToList();
        // A picture word asks for a Sprite in place of a plain Widget, but not where a component
        // takes pictures itself.
        var takesSprite = named == typeof(Widget) || (named is null && !types.Exists(type => NodeWords.PictureOf(type) is not null));
        if (takesSprite && words.Exists(word => word.Text[0] == '='))
            return typeof(Sprite);

        if (named is not null)
            return null;

        // A control's text goes to a caption below it, so it does not call for a Label here.
        var isControl = types.Exists(type => type.IsAssignableTo(typeof(Button)) || type.IsAssignableTo(typeof(Bar)));
        if (!isControl && words.Exists(word => word.IsText))
            return typeof(Label);

        // NodeWords sets Touchable without a null check, so "touch" and touch handlers must bring
        // a widget.
        var needsOne = isPlacedAsWidget || isControl
            || blueprint.Parts.Exists(part => part.Type == typeof(FadeTween) || part.Type == typeof(HoldRepeat))
            || blueprint.Words.Exists(word => WidgetKeys.Contains(word.Text.Split('=')[0]) && blueprint.Classes.Count == 0)
            || words.Exists(word => word.Text == "touch" || LayoutHandler.IsForTouches(word));

        return needsOne ? typeof(Widget) : null;
    }
}
