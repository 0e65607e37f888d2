namespace Engine;

/// <summary>Says which mesh is wanted of a model: <c>armour-warden on hero-male slot body tier 5 dye red dye2 dye3</c>.</summary>
public sealed record MeshOrder(string Model)
{
    static readonly Dictionary<MeshOrder, Mesh?> made = [];

    static MeshOrder() => Game.OnReset(made.Clear);

    public ModelStyle Style { get; init; } = ModelStyle.Plain;

    /// <summary>The body on whose bones a piece of armour hangs.</summary>
    public string? Wearer { get; init; }

    /// <summary>The one slot that is wanted. What the wearer never takes off comes with <see cref="Slot.Body"/>.</summary>
    public Slot Slot { get; init; } = Slot.All;

    /// <summary>Leaves the wearer's own parts out, for the picture of an item.</summary>
    public bool IsAlone { get; init; }

    /// <exception cref="ContentException">The words are no order.</exception>
    public static MeshOrder Parse(string words)
    {
        var line = new WordLine(words, $"model '{words}'");
        var order = new MeshOrder(line.Word());
        while (line.HasMore)
        {
            order = line.Word() switch
            {
                "on" => order with { Wearer = line.Word() },
                "slot" => order with { Slot = line.Choice<Slot>() },
                "alone" => order with { IsAlone = true },
                var option => order with { Style = order.Style.With(option, line) },
            };
        }

        return order;
    }

    /// <summary>The mesh, shared by all who order the same; null, and logged once, when a model is missing.</summary>
    public Mesh? Make()
    {
        if (made.TryGetValue(this, out var mesh))
            return mesh;

        if (Engine.Model.Load(Model) is { } model && Engine.Model.Load(Wearer ?? Model) is { } wearer)
            mesh = Make(model, wearer);

        return made[this] = mesh;
    }

    internal Mesh Make(Model model, Model wearer)
    {
        var mesher = new ModelMesher(wearer, Style);
        mesher.Add(model, IsInSlot);
        if (wearer != model && !IsAlone)
        {
            var covered = model.Parts.Select(part => part.Slot).Where(slot => slot != Slot.All).ToHashSet();
            mesher.Add(wearer, part => IsInSlot(part) && !covered.Contains(part.Slot));
        }

        var mesh = mesher.Finish(model.Name);
        mesh.Source = model;
        return mesh;
    }

    bool IsInSlot(ModelPart part) => Slot == Slot.All || part.Slot == Slot || (part.Slot == Slot.All && Slot == Slot.Body);
}
