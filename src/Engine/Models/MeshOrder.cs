using System.Collections.Concurrent;

namespace Engine;

/// <summary>Says which mesh is wanted of a model: <c>armour-warden on hero-male slot body tier 5 dye red dye2 dye3</c>.</summary>
public sealed record MeshOrder(string Model)
{
    static readonly ConcurrentDictionary<MeshOrder, Mesh?> Made = [];

    /// <summary>Meshes that stay only as long as something shows them.</summary>
    static readonly ConcurrentDictionary<MeshOrder, WeakReference<Mesh>> Trimmed = [];

    static MeshOrder() => Game.OnReset(() =>
    {
        Made.Clear();
        Trimmed.Clear();
    });

    public ModelStyle Style { get; init; } = ModelStyle.Plain;

    /// <summary>The body on whose bones a piece of armour hangs.</summary>
    public string? Wearer { get; init; }

    /// <summary>The one slot that is wanted. What the wearer never takes off comes with <see cref="Slot.Body"/>.</summary>
    public Slot Slot { get; init; } = Slot.All;

    /// <summary>Leaves the wearer's own parts out, for the picture of an item.</summary>
    public bool IsAlone { get; init; }

    /// <summary>The bones, between commas, whose parts are wanted: a head or a bust for a picture. Null is all of them.</summary>
    public string? Only { get; init; }

    /// <summary>What the words leave open is taken from the parameters of the model's path.</summary>
    /// <exception cref="ContentException">The words are no order.</exception>
    public static MeshOrder Parse(string words)
    {
        var line = new WordLine(words, $"model '{words}'");
        var name = line.Word();
        return Of(name, Assets.TryLoad<Model>(name)?.Look ?? ModelLook.Plain).With(line);
    }

    internal static MeshOrder Of(string name, ModelLook look) => new MeshOrder(name).With(new WordLine(look.Order, $"path '{name}'"));

    /// <summary>The mesh, shared by all who order the same; null, and logged once, when a model is missing.</summary>
    public Mesh? Make()
    {
        if (Made.TryGetValue(this, out var mesh))
            return mesh;

        if (Trimmed.TryRemove(this, out var old) && old.TryGetTarget(out mesh))
            return Made.GetOrAdd(this, mesh);

        if (Engine.Model.Load(Model) is { } model && Engine.Model.Load(Wearer ?? Model) is { } wearer)
            mesh = Make(model, wearer);

        return Made.GetOrAdd(this, mesh);
    }

    internal static void Trim()
    {
        foreach (var (order, mesh) in Made)
        {
            if (mesh is not null && Made.TryRemove(order, out _))
                Trimmed[order] = new WeakReference<Mesh>(mesh);
        }
    }

    internal Mesh Make(Model model, Model wearer)
    {
        var mesher = new ModelMesher(wearer, Style);
        mesher.Add(model, IsWanted);
        if (wearer != model && !IsAlone)
        {
            var covered = model.Parts.Select(part => part.Slot).Except([Slot.All, .. model.WornOver]).ToHashSet();
            mesher.Add(wearer, part => IsWanted(part) && !covered.Contains(part.Slot) && !model.Enclosed.Contains(part.Bone));
        }

        var mesh = mesher.Finish(model.Name);
        mesh.Source = model;
        return mesh;
    }

    MeshOrder With(WordLine options)
    {
        var order = this;
        while (options.HasMore)
        {
            order = options.Word() switch
            {
                "on" => order with { Wearer = options.Word() },
                "slot" => order with { Slot = options.Choice<Slot>() },
                "only" => order with { Only = options.Word() },
                "alone" => order with { IsAlone = true },
                var option => order with { Style = order.Style.With(option, options) },
            };
        }

        return order;
    }

    bool IsWanted(ModelPart part) => IsInSlot(part) && (Only is null || Only.Split(',').Contains(part.Bone));

    bool IsInSlot(ModelPart part) => Slot == Slot.All || part.Slot == Slot || (part.Slot == Slot.All && Slot == Slot.Body);
}
