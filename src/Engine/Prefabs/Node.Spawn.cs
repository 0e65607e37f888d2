namespace Engine;

public sealed partial class Node
{
    /// <summary>The piece of layout that it was built from.</summary>
    internal Blueprint? Blueprint { get; set; }

    /// <summary>Builds a prefab: "Prefabs/Popup/CommonPopup", or just "CommonPopup" when no other file has that name.</summary>
    /// <exception cref="ContentException">The layout has a fault; nothing of it is left standing.</exception>
    public static Node Spawn(string prefab, Node? parent = null) => Prefab.For(prefab).Spawn(parent);

    /// <summary>Builds the prefab that is named after a class, and answers with its component.</summary>
    public static T Spawn<T>(Node? parent = null) where T : Component =>
        Spawn(typeof(T).Name, parent).Get<T>()
            ?? throw new InvalidOperationException($"The prefab {typeof(T).Name} lacks its class.");

    /// <summary>
    /// Builds this node's piece of layout again, with this node's name, place, size and active flag. Nothing else that code has
    /// done to it is copied, so a new cell never shows the leftovers of the first.
    /// </summary>
    public Node Clone(Node? parent = null)
    {
        var blueprint = Blueprint ?? throw new InvalidOperationException($"{this} was not built from a layout and cannot be cloned.");
        var copy = PrefabBuilder.Build(blueprint, parent, Parent, out _);
        (copy.Name, copy.Position, copy.Rotation, copy.Scale) = (Name, Position, Rotation, Scale);

        if (Get<Widget>() is { } widget)
            copy.Get<Widget>()?.SetSize(widget.GivenWidth, widget.GivenHeight);

        copy.Active = Active;
        return copy;
    }
}
