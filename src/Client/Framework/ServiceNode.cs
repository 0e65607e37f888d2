namespace Tolvan;

/// <summary>Finds the services that the device's modules reach by the name of their node.</summary>
static class ServiceNode
{
    /// <summary>The service on the root of that name, which is made at its first use and outlives scenes.</summary>
    public static T Of<T>(string name) where T : Component, new() =>
        (Node.Roots.FirstOrDefault(root => root.Name == name) ?? new Node(name) { OutlivesScenes = true }).Ensure<T>();
}
