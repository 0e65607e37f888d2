using System.Reflection;

namespace Engine;

public sealed partial class Node
{
    // Replaced, never edited, so that a walk over it survives components that come and go.
    Component[] components = [];

    public ReadOnlySpan<Component> Components => components;

    /// <summary>Adds a component; on a shown node its create and show steps run before this returns.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <inheritdoc cref="Add{T}()"/>
    public T Add<T>(T component) where T : Component
    {
        component.Node = this;
        components = [.. components, component];
        TreeVersion++;
        component.OnAdded();
        component.Reconcile();
        return component;
    }

    /// <summary>The first component here of that class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    /// <summary>The component here, added when missing.</summary>
    public T Ensure<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest component here or above.</summary>
    public T? Up<T>() where T : class => Get<T>() ?? Parent?.Up<T>();

    /// <summary>The first component here or below, depth first.</summary>
    public T? Down<T>(bool hidden = true) where T : class
    {
        if (!hidden && !Shown)
            return null;

        var found = Get<T>();
        for (var i = 0; found is null && i < children.Count; i++)
            found = children[i].Down<T>(hidden);

        return found;
    }

    /// <summary>All components here and below: this node's first, then depth first.</summary>
    public List<T> All<T>(bool hidden = true) where T : class
    {
        var found = new List<T>();
        Collect(found, hidden);
        return found;
    }

    /// <summary>Appends what <see cref="All"/> answers to the caller's list.</summary>
    public void Collect<T>(List<T> into, bool hidden = true) where T : class
    {
        if (!hidden && !Shown)
            return;

        foreach (var component in components)
        {
            if (component is T found)
                into.Add(found);
        }

        foreach (var child in children)
            child.Collect(into, hidden);
    }

    /// <summary>Calls each public method of that name here that takes one text: how the device's services answer.</summary>
    /// <returns>Whether any component had one.</returns>
    public bool Send(string method, string text)
    {
        var heard = false;
        foreach (var component in components)
        {
            var found = component.GetType().GetMethod(method, BindingFlags.Instance | BindingFlags.Public, [typeof(string)]);
            if (found?.ReturnType != typeof(void))
                continue;

            heard = true;
            Guarded.Call(found.CreateDelegate<Action<string>>(component), text, $"{Name}.{method}");
        }

        return heard;
    }

    /// <summary>Whether components have come or gone since the caller's mark, which is moved to the present.</summary>
    internal bool ComponentsChangedSince(ref Component[]? mark)
    {
        var changed = mark != components;
        mark = components;
        return changed;
    }

    internal void Forget(Component component)
    {
        components = Array.FindAll(components, other => other != component);
        TreeVersion++;
    }
}
