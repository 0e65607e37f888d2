/*
 * Builds a Model in one pass over its lines, with indentation as the nesting. Before each line is
 * read, every open bone indented as far or farther is closed, so the top of the stack is the bone
 * that the line belongs to. Bones marked as mirrored are repeated only on closing, when all that
 * hangs on them is known. Slot and variant lines instead set a state that holds, whatever the
 * indentation, until the next line of their kind.
 */
namespace Engine;

/// <summary>Reads the text of a model; <c>content/models/README.md</c> describes it.</summary>
sealed class ModelReader
{
    /// <summary>As many as the shader has room for.</summary>
    public const int MostBones = 40;

    /// <summary>A bone whose indented lines are being read, and what the model held when it began.</summary>
    readonly record struct OpenBone(int Indent, int Index, int FirstPart, bool IsMirrored);

    readonly Model model;
    readonly Stack<OpenBone> open = new();
    Slot slot;
    bool isInVariant = true;

    ModelReader(string name, ModelLook look) => model = new Model(name) { Look = look };

    /// <summary>
    /// Null outside all bones; the mesher then places the part from the model's origin.
    /// </summary>
    string? OpenBoneName => open.TryPeek(out var bone) ? model.Bones[bone.Index].Name : null;

    public static Model Read(string text, string file, ModelLook look)
    {
        var reader = new ModelReader(Path.GetFileNameWithoutExtension(file), look);
        foreach (var line in WordLine.Split(text, file))
        {
            reader.CloseBones(line.Indent);
            reader.ReadLine(line);
            line.End();
        }

        // Must come before the count, since closing can add mirrored bones: 25 bones of which 20
        // are mirrored make 45, which is too many.
        reader.CloseBones(0);
        return reader.model.Bones.Count <= MostBones
            ? reader.model
            : throw new ContentException(file, 1, $"more than {MostBones} bones");
    }

    void ReadLine(WordLine line)
    {
        if (line.Take("bone"))
            ReadBone(line);
        else if (line.Take("slot"))
            ReadSlot(line);
        else if (line.Take("variant"))
            ReadVariants(line);
        else if (line.Take("encloses"))
            ReadEnclosed(line);
        else if (line.Take("armed"))
            model.Armed = new ArmedStretch(line.Number(), line.Number());
        else if (line.Take("second"))
            model.Second = line.Number();
        else if (line.Take("light"))
            model.Lamps.Add(ReadLamp(line));
        else
            ReadPart(line);
    }

    void ReadSlot(WordLine line)
    {
        slot = line.Choice<Slot>();
        if (line.Take("over"))
            model.WornOver.Add(slot);
    }

    /// <summary>
    /// Without "all" or a matching word, the parts that follow are left out; bones, slots and lamps
    /// are read regardless. The |= takes each word from the line even after a match.
    /// </summary>
    void ReadVariants(WordLine line)
    {
        isInVariant = line.Take("all");
        while (line.HasMore)
            isInVariant |= line.Word() == model.Look.Variant;
    }

    void ReadEnclosed(WordLine line)
    {
        while (line.HasMore)
        {
            var bone = line.Word();
            model.Enclosed.UnionWith([bone, OtherSide(bone)]);
        }
    }

    /// <summary>
    /// The line is parsed even when its variant is not wanted, so that its words are used up and
    /// its mistakes still surface.
    /// </summary>
    void ReadPart(WordLine line)
    {
        var part = PartReader.Read(line) with { Slot = slot, Bone = OpenBoneName };
        if (isInVariant)
            model.Parts.Add(part with { Colour = model.Look.Paint(part.Colour), TopColour = model.Look.Paint(part.TopColour) });
    }

    static ModelLamp ReadLamp(WordLine line)
    {
        var colour = line.Word();
        if (!ModelStyle.IsColour(colour))
            throw line.Unknown(colour);

        return new ModelLamp(colour, line.Number(), line.Take("at") ? ArtSpace.ToWorld(line.Triple()) : Vector3.Zero);
    }

    /// <summary>
    /// "mirror" may stand before or after the size.
    /// </summary>
    void ReadBone(WordLine line)
    {
        var name = line.Word();
        var offset = line.NumberFollows ? ArtSpace.ToWorld(line.Triple()) : Vector3.Zero;
        var isMirrored = line.Take("mirror");
        var size = line.Take("size") ? line.Size() : Vector3.One;
        isMirrored |= line.Take("mirror");

        AddBone(name, open.TryPeek(out var parent) ? parent.Index : -1, offset, size);
        open.Push(new OpenBone(line.Indent, model.Bones.Count - 1, model.Parts.Count, isMirrored));
    }

    /// <summary>
    /// The parent must already be in the list, as its rest place is added to the offset; sizes do
    /// not enter into it.
    /// </summary>
    void AddBone(string name, int parent, Vector3 offset, Vector3 size) =>
        model.BoneList.Add(new Bone(name, parent, offset, parent < 0 ? offset : model.Bones[parent].Rest + offset, size));

    void CloseBones(int indent)
    {
        while (open.TryPeek(out var bone) && bone.Indent >= indent)
        {
            open.Pop();
            if (bone.IsMirrored)
                Mirror(bone);
        }
    }

    /// <summary>Repeats a bone, with everything read since it began, on the other side.</summary>
    void Mirror(OpenBone top)
    {
        // Taken before any bone is added. With body 0, armL 1 and handL 2, mirroring armL gives a
        // shift of 2: armR becomes 3 and stays on body, while handR becomes 4 and moves from
        // parent 1 to 3.
        var shift = model.Bones.Count - top.Index;
        foreach (var bone in model.BoneList[top.Index..])
        {
            var parent = bone.Parent >= top.Index ? bone.Parent + shift : bone.Parent;
            AddBone(OtherSide(bone.Name)!, parent, bone.Offset with { X = -bone.Offset.X }, bone.Size);
        }

        // The range is a copy, so the list can grow meanwhile. The mirroring is multiplied on the
        // right to act after the copy's own transform.
        foreach (var part in model.Parts[top.FirstPart..])
        {
            model.Parts.Add(part with
            {
                Bone = OtherSide(part.Bone),
                Rings = [.. part.Rings.Select(ring => ring with { Bone = OtherSide(ring.Bone) })],
                Copies = [.. part.Copies.Select(copy => copy * PartReader.OtherSide)],
            });
        }
    }

    /// <summary>
    /// Only a final capital L is changed: handL gives handR, while spine and null come back as they
    /// are, so a part on such a bone stays on it.
    /// </summary>
    static string? OtherSide(string? bone) => bone is [.., 'L'] ? bone[..^1] + 'R' : bone;
}
