namespace Engine;

/// <summary>A behaviour on one state of a graph. The graph names its class, and each animator makes its own.</summary>
public abstract class StateHook
{
    public virtual void OnEnter(StateChange change) { }

    public virtual void OnExit(StateChange change) { }
}

/// <summary>The line <c>+Class member=value …</c> of a state, from which each animator makes its hook.</summary>
sealed class HookOrder(WordLine line)
{
    readonly string className = line.Word()[1..];
    readonly string[] settings = line.Rest();

    /// <summary>Null, and logged once, when there is no such class.</summary>
    public StateHook? Make()
    {
        if (LayoutTypes.Hook(className) is not { } type)
        {
            Log.Once($"Missing state hook: {className}");
            return null;
        }

        var hook = (StateHook)Activator.CreateInstance(type)!;
        foreach (var setting in settings)
        {
            if (setting.Split('=') is not [var name, var value] || LayoutMember.Find(hook, name) is not { CanSet: true } member)
                throw line.Unknown(setting);

            member.Set(hook, Read(value, member.Type));
        }

        return hook;
    }

    object Read(string value, Type type)
    {
        try
        {
            return LayoutValues.Convert(value, type, null)!;
        }
        catch (FormatException fault)
        {
            throw line.Error($"{value}: {fault.Message}");
        }
    }
}
