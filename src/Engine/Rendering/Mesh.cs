using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Triangles that a <see cref="Renderer"/> draws: made from a model, or filled by the game as often as it likes.</summary>
public sealed class Mesh(string name)
{
    static readonly Swatch White = new(Vector3.One);

    Mesh? shadow;
    FaceSieve? sieve;

    /// <summary>A level square of one metre round its origin, seen from above.</summary>
    public static Mesh Square { get; } = MakeSquare();

    public string Name => name;

    /// <summary>The model it was made from, if from any.</summary>
    public Model? Source { get; internal set; }

    /// <summary>The model on whose bones the vertices hang, if on any.</summary>
    public Model? Rig { get; internal init; }

    /// <summary>Round the vertices, at rest.</summary>
    public Bounds3 Bounds { get; private set; } = Bounds3.Empty;

    public int VertexCount => Vertices.Count;

    public int TriangleCount => Indices.Count / 3;

    internal List<MeshVertex> Vertices { get; init; } = [];

    internal List<int> Indices { get; init; } = [];

    /// <summary>Counts the changes, so that the graphics card's copy can tell when it is old.</summary>
    internal int Version { get; private set; }

    /// <summary>A coarser copy that casts its shadow.</summary>
    internal Mesh Shadow => shadow ??= Silhouette.Of(this);

    internal FaceSieve Sieve => sieve ??= new FaceSieve(this);

    /// <summary>The mesh of a <see cref="MeshOrder"/> in words: <c>Mesh.Of("sword tier 3")</c>.</summary>
    public static Mesh? Of(string order) => MeshOrder.Parse(order).Make();

    /// <summary>Replaces everything by white triangles, lit as if level. No garbage once it has been this large.</summary>
    public void Set(ReadOnlySpan<Vector3> points, ReadOnlySpan<int> triangles)
    {
        Vertices.Clear();
        foreach (var point in points)
            Vertices.Add(new MeshVertex(point, Vector3.UnitY, White));

        Indices.Clear();
        Indices.AddRange(triangles);
        Changed();
    }

    public void Clear() => Set([], []);

    /// <summary>Makes its sieve now, on this thread, instead of in the frame in which it comes into view.</summary>
    internal void PrepareSieve() => sieve ??= FaceSieve.PaysFor(this) ? new FaceSieve(this) : null;

    internal void Changed()
    {
        var bounds = Bounds3.Empty;
        foreach (ref readonly var vertex in CollectionsMarshal.AsSpan(Vertices))
            bounds = bounds.With(vertex.Place);

        Bounds = bounds;
        Version++;
        (shadow, sieve) = (null, null);
    }

    static Mesh MakeSquare()
    {
        var square = new Mesh("square");
        square.Set([new(-.5f, 0, -.5f), new(-.5f, 0, .5f), new(.5f, 0, .5f), new(.5f, 0, -.5f)], [0, 1, 2, 0, 2, 3]);
        return square;
    }
}
