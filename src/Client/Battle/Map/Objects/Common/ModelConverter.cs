namespace Brimzel.Map;

/// <summary>Switches its node's renderer among the models of an object's levels.</summary>
public sealed class ModelConverter : Component
{
    public string[] Models { get; set; } = [];

    public Renderer Renderer => field ??= Node.Ensure<Renderer>();

    /// <summary>An index without a model changes nothing.</summary>
    public void SetModel(int index)
    {
        if (index >= 0 && index < Models.Length)
            Renderer.Model = Models[index];
    }
}
