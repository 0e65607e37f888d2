/*
 * Turns a handler word of a layout into a live listener. Connect matches the word, takes the first
 * signal found on the given components, then the first component whose game classes declare the
 * method, and settles on the overload with the fewest parameters that can all be filled. Each
 * parameter becomes a function from the signal's value to an argument, and Call runs these
 * functions anew whenever the signal is raised. Whatever cannot be resolved while connecting is a
 * fault of the word.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// What <c>@event=Method(constant)</c> makes: a listener of a signal that calls a method of a class at or above its node.
/// </summary>
sealed partial class LayoutHandler(object target, MethodInfo method, Func<object?, object?>[] arguments)
{
    /// <summary>The short names of signals; any other signal goes by its own.</summary>
    static readonly Dictionary<string, string> Events = new()
    {
        ["click"] = nameof(Widget.Clicked),
        ["double"] = nameof(Widget.DoubleClicked),
        ["press"] = nameof(Widget.Pressed),
        ["drag"] = nameof(Widget.Dragged),
        ["over"] = nameof(Widget.DraggedOver),
        ["drop"] = nameof(Widget.Dropped),
        ["hover"] = nameof(Widget.Hovered),
        ["change"] = nameof(Toggle.Changed),
        ["finish"] = nameof(Tween.Finished),
        ["repeat"] = nameof(HoldRepeat.Stepped),
        ["submit"] = nameof(TextBox.Submitted),
        ["blur"] = nameof(TextBox.Blurred),
    };

    /// <summary>Whether the word listens to touches, so that its node needs a widget that takes them.</summary>
    public static bool IsForTouches(Word word) =>
        word.Text[0] == '@' && typeof(Widget).GetProperty(SignalName(Shape().Match(word.Text))) is not null;

    /// <param name="sources">The components that may have the signal, in the order in which they are asked.</param>
    /// <param name="owners">The nodes on which the method is looked for, in that order.</param>
    public static void Connect(Word word, Node node, IEnumerable<Component> sources, IEnumerable<Node> owners)
    {
        if (Shape().Match(word.Text) is not { Success: true, Groups: var groups } match)
            throw word.Fault("a handler is written @Method, @event=Method or @Method(constant)");

        var signalName = SignalName(match);
        var signal = sources.Select(source => LayoutMember.Find(source, signalName)?.Get(source)).FirstOrDefault(IsSignal)
            ?? throw word.Fault($"no component here has a signal {signalName}");

        // Null for a plain Signal, which has no type argument; Argument then has no told value to
        // offer.
        var raised = signal.GetType().GenericTypeArguments.FirstOrDefault();
        var constant = groups["constant"].Success ? groups["constant"].Value : null;
        var (target, methods) = FindMethods(groups["method"].Value, owners)
            ?? throw word.Fault($"no class at or above {node.Name} has a method {groups["method"].Value}");

        // Without a constant, Open() wins over Open(int); with one, Arguments turns Open() down
        // and Open(int) is next. The sort is stable, so among equals a derived class's method
        // stays before its base's.
        foreach (var method in methods.OrderBy(method => method.GetParameters().Length))
        {
            if (Arguments(word, method, constant, raised, node) is not { } arguments)
                continue;

            new LayoutHandler(target, method, arguments).ListenTo(signal, raised);
            return;
        }

        throw word.Fault($"the parameters of {target.GetType().Name}.{methods[0].Name} cannot be filled from here");
    }

    [GeneratedRegex(@"^@(?:(?<event>\w+)=)?(?<method>\w+)(?:\((?<constant>.+)\))?$")]
    private static partial Regex Shape();

    /// <summary>
    /// A word without an event, even one that does not match the pattern, counts as a click.
    /// </summary>
    static string SignalName(Match match) =>
        match.Groups["event"] is { Success: true, Value: var name } ? Events.GetValueOrDefault(name, name) : Events["click"];

    static bool IsSignal(object? value) =>
        value?.GetType().BaseType is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(SignalBase<>);

    /// <summary>
    /// The first component that has the method ends the search, and its overloads alone are
    /// candidates. The list is never empty, on which the last fault in Connect relies.
    /// </summary>
    static (Component Target, List<MethodInfo> Methods)? FindMethods(string name, IEnumerable<Node> owners)
    {
        foreach (var component in owners.SelectMany(owner => owner.Components.ToArray()))
        {
            var methods = new List<MethodInfo>();
            // Stops at the first class of the engine, so methods declared there are not found.
            // Each class is asked separately because a derived type does not report the private
            // methods of its bases.
            for (var type = component.GetType(); !LayoutTypes.IsOfEngine(type); type = type.BaseType!)
                methods.AddRange(type.GetMember(name, MemberTypes.Method, LayoutMember.Declared).Cast<MethodInfo>());

            if (methods.Count > 0)
                return (component, methods);
        }

        return null;
    }

    /// <summary>The constant goes to the first parameter; the others take what the signal tells, or who is calling.</summary>
    static Func<object?, object?>[]? Arguments(Word word, MethodInfo method, string? constant, Type? raised, Node node)
    {
        var parameters = method.GetParameters();
        if (constant is not null && parameters.Length == 0)
            return null;

        var arguments = Array.ConvertAll(parameters, parameter => parameter.Position == 0 && constant is not null
            ? Always(LayoutValues.Read(word, constant, parameter.ParameterType, node))
            : Argument(parameter, raised, node));

        // One parameter that nothing can fill rejects the whole overload.
        return arguments.Contains(null) ? null : Array.ConvertAll(arguments, argument => argument!);
    }

    /// <summary>
    /// Null means that nothing fits. The default value comes before the control's state, so a bool
    /// parameter with a default does not follow the toggle.
    /// </summary>
    static Func<object?, object?>? Argument(ParameterInfo parameter, Type? raised, Node node)
    {
        var type = parameter.ParameterType;
        if (raised is not null && type.IsAssignableFrom(raised))
            return told => told;

        if (type == typeof(Node))
            return Always(node);

        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Components.ToArray().FirstOrDefault(type.IsInstanceOfType) is { } component)
                return Always(component);
        }

        if (parameter.HasDefaultValue)
            return Always(parameter.DefaultValue);

        return StateOf(node, type);
    }

    /// <summary>A plain parameter takes the state of the control: whether a toggle is on, a bar's or a button's value.</summary>
    static Func<object?, object?>? StateOf(Node node, Type type)
    {
        // The state is read when the signal is raised, not when it is connected.
        if (type == typeof(bool) && node.Get<Toggle>() is { } toggle)
            return _ => toggle.IsOn;

        if (type == typeof(float) && node.Get<Bar>() is { } bar)
            return _ => bar.Value;

        return type == typeof(int) && node.Get<Button>() is { } button ? _ => button.Value : null;
    }

    static Func<object?, object?> Always(object? value) => _ => value;

    void ListenTo(object signal, Type? raised)
    {
        // T is known only at run time, so the generic method has to be closed over it by
        // reflection.
        if (signal is Signal plain)
            plain.Add(() => Call(null));
        else
            GetType().GetMethod(nameof(ListenToTelling), LayoutMember.Declared)!.MakeGenericMethod(raised!).Invoke(this, [signal]);
    }

    void ListenToTelling<T>(Signal<T> signal) => signal.Add(told => Call(told));

    /// <summary>
    /// DoNotWrapExceptions lets an exception of the method through as it is, without a
    /// TargetInvocationException around it.
    /// </summary>
    void Call(object? told) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Array.ConvertAll(arguments, argument => argument(told)), null);
}
