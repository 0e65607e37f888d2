namespace Engine;

/// <summary>A joint of a model, in the world's handedness. At rest no bone is turned.</summary>
/// <param name="Parent">The index of the bone it hangs on, always a lower one; -1 for none.</param>
/// <param name="Offset">From its parent, at rest.</param>
/// <param name="Rest">From the model's origin, at rest.</param>
/// <param name="Size">Scales the parts on this bone, not the bones below it.</param>
public sealed record Bone(string Name, int Parent, Vector3 Offset, Vector3 Rest, Vector3 Size);

/// <summary>The stretch of a weapon that hurts, in metres along its y axis.</summary>
public readonly record struct ArmedStretch(float From, float To);

/// <summary>Which of a wearer's three exchangeable pieces a part belongs to; <see cref="All"/> is never exchanged.</summary>
public enum Slot { All, Head, Body, Cape }

/// <summary>A body, weapon, piece of armour or prop as its text describes it: bones, parts and lamps.</summary>
public sealed class Model : IAsset<Model>
{
    internal const string Extension = ".model";

    internal Model(string name) => Name = name;

    public static IReadOnlyList<string> Extensions { get; } = [Extension];

    public static string Folder => "models/";

    public string Name { get; }

    public IReadOnlyList<Bone> Bones => BoneList;

    /// <summary>Only weapons have one.</summary>
    public ArmedStretch? Armed { get; internal set; }

    /// <summary>Where along its y axis the left fist holds a two-handed weapon.</summary>
    public float? Second { get; internal set; }

    /// <summary>What the path by which it was loaded asks for.</summary>
    internal ModelLook Look { get; set; } = ModelLook.Plain;

    /// <summary>The slots that are worn over the wearer's own parts and not in their place, as a crown is over hair.</summary>
    internal HashSet<Slot> WornOver { get; } = [];

    /// <summary>The wearer's bones that it encloses, so that nothing of his own needs drawing there.</summary>
    internal HashSet<string?> Enclosed { get; } = [];

    internal List<Bone> BoneList { get; } = [];

    internal List<ModelPart> Parts { get; } = [];

    internal List<ModelLamp> Lamps { get; } = [];

    /// <summary>The model of that name in <c>content/models</c>; null, and logged once, when it is missing.</summary>
    public static Model? Load(string name) => Assets.Load<Model>(name);

    public static Model Read(AssetFile file) => ModelReader.Read(file.ReadText(), file.FileName, new ModelLook(file.Parameters));

    /// <exception cref="ContentException">The text is no model.</exception>
    public static Model Parse(string text, string file) => ModelReader.Read(text, file, ModelLook.Plain);

    /// <summary>The index of a bone, or -1.</summary>
    public int IndexOf(string bone)
    {
        for (var i = 0; i < BoneList.Count; i++)
        {
            if (BoneList[i].Name == bone)
                return i;
        }

        return -1;
    }
}

/// <summary>A light that a prop sheds on its surroundings; the place is in the world's handedness.</summary>
sealed record ModelLamp(string Colour, float Range, Vector3 Place);
