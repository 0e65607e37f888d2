namespace Engine;

/// <summary>The parameters of the path to a model, which make one of many things of the one source.</summary>
sealed class ModelLook(IReadOnlyDictionary<string, string> parameters)
{
    /// <summary>The parameters that are options of a <see cref="MeshOrder"/>, and mean the same.</summary>
    static readonly string[] OrderOptions = ["tier", "on", "slot", "only"];

    public static ModelLook Plain { get; } = new(new Dictionary<string, string>());

    /// <summary>Chooses among the parts under the model's <c>variant</c> lines.</summary>
    public string Variant => parameters.GetValueOrDefault("variant", "plain");

    /// <summary>The turn in which it is photographed.</summary>
    public Vector3 Pose => new WordLine(parameters.GetValueOrDefault("pose", "0,0,0").Replace(',', ' '), "pose").Triple();

    /// <summary>Its photograph is framed on what lies above this height, so that a long shaft does not make the head small.</summary>
    public float Above => parameters.TryGetValue("above", out var height) ? new WordLine(height, "above").Number() : float.MinValue;

    /// <summary>The words with which every order for this model begins.</summary>
    public string Order
    {
        get
        {
            var options = OrderOptions.Where(parameters.ContainsKey).Select(option => $"{option} {parameters[option]}");
            return $"{string.Join(' ', options)} dye {Dye("dye1")} {Dye("dye2")} {Dye("dye3")}";
        }
    }

    /// <summary>A parameter named after a colour repaints it, as in <c>steel=gold</c>. Dyes are left open for the order.</summary>
    public string Paint(string colour) =>
        colour.StartsWith("dye", StringComparison.Ordinal) ? colour : parameters.GetValueOrDefault(colour, colour);

    string Dye(string name) => parameters.GetValueOrDefault(name, name);
}
