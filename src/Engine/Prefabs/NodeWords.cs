/*
 * Gives a node its components and offers it the words of its blueprint one by one. Apply lets the
 * placement take its words, adds the components, then runs through the node's own words and those
 * of its parts. A word is offered to the components in turn and then to the node, until a Try
 * method answers true; what nobody takes waits in leftOver. ApplyBelow must follow once the
 * children exist, and there a word that still finds no taker is a fault. References and handlers
 * go to the builder's Later, since they may point to nodes that are not built yet.
 */
using System.Globalization;

namespace Engine;

/// <summary>Applies the words of one blueprint to its node.</summary>
sealed class NodeWords(PrefabBuilder builder, Node node, Blueprint blueprint)
{
    /// <summary>What <c>=Name</c> sets: the first of these that a component has.</summary>
    static readonly string[] PictureMembers = [nameof(Sprite.SpriteName), nameof(Picture.TextureName), "Effect", "Source"];

    /// <summary>Words that nothing on the node itself takes: they are for its caption, or for a child that they name.</summary>
    readonly List<Word> leftOver = [];

    /// <summary>
    /// Follows the last "off" or "on" applied; it is only recorded here, and the node's active flag
    /// is not touched.
    /// </summary>
    public bool Shown { get; private set; } = true;

    /// <summary>In the order in which they are offered a word: the last added first, and so the widget last.</summary>
    IEnumerable<Component> Components => node.Components.ToArray().Where(component => component is not Tween).Reverse();

    public static LayoutMember? PictureOf(Type type) =>
        LayoutMember.Of(type).FirstOrDefault(member => member.CanSet && PictureMembers.Contains(member.Name));

    /// <summary>Adds the components, sets what the words say, and places the node.</summary>
    public void Apply()
    {
        var placement = new Placement();

        // The picture comes first, because a control derives its other faces from it.
        var words = blueprint.Words.Where(word => !placement.Take(word)).OrderByDescending(word => word.Text[0] == '=').ToList();

        // NeedsWidget may be read now because ToList above has already offered each word to the
        // placement; a lazy query would not have run yet.
        NodeComponents.AddTo(node, blueprint, placement.NeedsWidget);
        words.ForEach(word => Apply(word, null));
        blueprint.Parts.ForEach(Apply);

        placement.Apply(node, blueprint.CopyNumber);
        if (blueprint.Children.Count > 0)
            node.Get<Widget>()?.SettleFrame();
    }

    /// <summary>Hands the words that are left to the children, once these exist.</summary>
    public void ApplyBelow()
    {
        // In a button with the words "OK" and a colour, both end up in leftOver: the text creates
        // the caption here, and the loop then gives it the text and the colour.
        if (leftOver.Exists(word => word.IsText) && node.Find(Button.CaptionName) is null)
            Button.AddCaption(node);

        foreach (var word in leftOver)
        {
            if (!TryBelow(word))
                throw word.Fault($"{node.Name} has no such property{Having()}");
        }
    }

    /// <summary>
    /// The invariant culture reads "0.5" as one half on machines that write a decimal comma too.
    /// </summary>
    static bool IsNumber(Word word, out float number) => float.TryParse(word.Text, CultureInfo.InvariantCulture, out number);

    string Having() => node.Components.IsEmpty
        ? ""
        : $" (it has {string.Join(", ", Components.Select(part => part.GetType().Name))})";

    void Apply(BlueprintPart part)
    {
        if (!part.Type.IsAssignableTo(typeof(Tween)))
        {
            // Tests for an instance, not for the exact type, because a derived class may have
            // taken the part's place in the list.
            var component = Components.First(part.Type.IsInstanceOfType);
            part.Words.ForEach(word => Apply(word, component));
            return;
        }

        var tween = (Tween)NodeComponents.Add(node, part.Type, part.Start.Source);
        foreach (var word in part.Words)
            Apply(tween, word);

        // Any word of the part may turn out to be the name, so this has to wait for the loop. A
        // named tween keeps the Auto it has.
        if (tween.Name is null)
            tween.Auto = !part.Words.Exists(word => word.Text == "auto=false");
    }

    void Apply(Tween tween, Word word)
    {
        // "0>1" sets From and To, and "0.3" the duration. Keys, handlers and texts take the
        // general way; a bare word is tried as a flag or enumeration member first, and otherwise
        // names the tween.
        if (word.Text.Split('>') is [var from, var to] && !word.IsText)
        {
            TrySet(word, tween, "From", tween.Spelled(from));
            TrySet(word, tween, "To", tween.Spelled(to));
        }
        else if (IsNumber(word, out var seconds))
            tween.Duration = seconds;
        else if (!word.IsName || word.Text is "off" or "touch")
            Apply(word, tween);
        else if (!TryBareWord(word, tween))
            tween.Name = tween.Name is null ? word.Text : throw word.Fault($"the tween is named {tween.Name} already");
    }

    /// <param name="first">The component that the word stands behind, which is asked before the others.</param>
    void Apply(Word word, Component? first)
    {
        // Components leaves out tweens, so a tween gets the words behind it only by being put in
        // front here.
        var targets = first is null ? Components : Components.Prepend(first);
        if (word.Text is "off" or "on")
            Shown = word.Text == "on";
        else if (word.Text == "touch")
            node.Get<Widget>()!.Touchable = true;
        else if (word.Text[0] == '@')
            Connect(word, targets);
        else if (word.Text[0] == '=')
            SetPicture(word, targets);
        else if (!TryWord(word, node, targets))
            leftOver.Add(word);
    }

    void Connect(Word word, IEnumerable<Component> targets)
    {
        if (LayoutHandler.IsForTouches(word))
            node.Get<Widget>()!.Touchable = true;

        builder.Later(() => LayoutHandler.Connect(word, node, targets, builder.OwnersOf(node)));
    }

    void SetPicture(Word word, IEnumerable<Component> targets)
    {
        // The widget is preferred; without a picture member there, the last added component that
        // has one is taken.
        var target = targets.OrderByDescending(component => component is Widget)
            .FirstOrDefault(component => PictureOf(component.GetType()) is not null)
            ?? throw word.Fault($"{node.Name} shows no picture{Having()}: put a sprite beside or below it");

        TrySet(word, target, PictureOf(target.GetType())!.Name, word.Text[1..]);
    }

    bool TryBelow(Word word)
    {
        // "Icon.alpha=0.5" becomes "alpha=0.5" for the child Icon. The dot is looked for before
        // the equals sign only, so that the one in "width=0.5" does not count.
        if (word.Text.Split('=')[0].Split('.', 2) is [var name, _] && word.Text.Contains('=') && node.Search(name) is { } child)
            return TryWord(word with { Text = word.Text[(name.Length + 1)..] }, child, child.Components.ToArray().Reverse());

        return node.Find(Button.CaptionName) is { } caption && TryWord(word, caption, caption.Components.ToArray());
    }

    /// <summary>
    /// True means that the word was taken. Texts and numbers have one meaning each, a label's text
    /// or placeholder and the font size, and are tried as nothing else.
    /// </summary>
    bool TryWord(Word word, Node at, IEnumerable<Component> targets)
    {
        if (word.IsText && at.Get<Label>() is { } label)
            return SetText(word, label);

        if (word.IsText)
            return targets.Any(target => TrySet(word, target, nameof(TextBox.Placeholder), word.Text));

        if (IsNumber(word, out _))
            return targets.Any(target => TrySet(word, target, nameof(Label.FontSize), word.Text));

        if (word.Text.Split('=', 2) is not [var key, var value])
            return targets.Append<object>(at).Any(target => TryBareWord(word, target)) || TryColor(word, at);

        // In "Bar.value=3" a component of type Bar is the sole candidate: if it lacks the member,
        // no other is asked. Without such a component the dot leads into a member, in TrySet.
        if (key.Split('.', 2) is [var owner, var rest]
            && targets.FirstOrDefault(target => LayoutMember.Same(target.GetType().Name, owner)) is { } named)
        {
            return TrySet(word, named, rest, value);
        }

        return targets.Any(target => TrySet(word, target, key, value))
            || TryTurn(word, at, key, value)
            || TrySet(word, at, key, value);
    }

    static bool SetText(Word word, Label label)
    {
        if (word.Text[0] == '#')
            label.Node.Ensure<TaggedText>().Show(word.Text[1..]);
        else
            label.Text = LayoutText.Unquote(word.Text);

        return true;
    }

    /// <summary>The name of a colour is for the text, where the node has a caption.</summary>
    bool TryColor(Word word, Node at)
    {
        // Refusing the colour here leaves it in leftOver, from where ApplyBelow offers it to the
        // caption.
        var hasCaption = at == node && at.Get<Label>() is null && blueprint.Words.Exists(other => other.IsText);
        if (hasCaption || LayoutValues.NamedColor(word.Text) is not { } color || at.Get<Widget>() is not { } widget)
            return false;

        // Keeping the widget's alpha means that a colour word does not undo an "alpha=0.5" before
        // it.
        widget.Color = color with { A = widget.Alpha };
        return true;
    }

    static bool TryTurn(Word word, Node at, string key, string value)
    {
        if (key is not ("turn" or "yaw"))
            return false;

        // "turn=90" is read as "0,0,90" and "yaw=90" as "0,90,0"; a value with commas gives all
        // three angles under either key.
        at.Angles = LayoutValues.Read<Vector3>(word, value.Contains(',') ? value : key == "yaw" ? $"0,{value},0" : $"0,0,{value}");
        return true;
    }

    /// <summary>A word alone switches on the flag of that name, or picks that member of an enumeration.</summary>
    static bool TryBareWord(Word word, object target)
    {
        foreach (var member in LayoutMember.Of(target.GetType()).Where(member => member.CanSet))
        {
            // The first member that fits wins, and a type's own come before those of its bases.
            // "loop" fits a flag named Loop or Loops. IsName keeps numbers out, which
            // Enum.TryParse would accept.
            var type = Nullable.GetUnderlyingType(member.Type) ?? member.Type;
            if (type == typeof(bool)
                && (LayoutMember.Same(member.Name, word.Text) || LayoutMember.Same(member.Name, word.Text + "s")))
            {
                member.Set(target, true);
            }
            else if (type.IsEnum && word.IsName && Enum.TryParse(type, word.Text, ignoreCase: true, out var picked))
            {
                member.Set(target, picked);
            }
            else
            {
                continue;
            }

            return true;
        }

        return false;
    }

    /// <summary>Sets a member, or with "member.inner" one of that member's own; false when there is no such member.</summary>
    bool TrySet(Word word, object target, string key, string value)
    {
        var path = key.Split('.', 2);
        if (LayoutMember.Find(target, path[0]) is not { } member)
            return false;

        // This comes before the check of CanSet, because a read-only member can still hold an
        // object whose own members can be set.
        if (path.Length == 2)
            return !LayoutValues.IsReference(member.Type) && TrySetInside(word, target, member, path[1], value);

        if (!member.CanSet)
            return false;

        // The word counts as taken although a reference is set later, so a wrong name there shows
        // up as a fault only then.
        if (LayoutValues.IsReference(member.Type))
            builder.Later(Set);
        else
            Set();

        return true;

        // Checked covers the setter too: an exception it throws arrives wrapped by reflection and
        // becomes a fault with the inner message.
        void Set() => LayoutValues.Checked(word, () =>
        {
            member.Set(target, LayoutValues.Read(word, value, member.Type, node));
            return true;
        });
    }

    bool TrySetInside(Word word, object target, LayoutMember member, string key, string value)
    {
        var inner = member.Get(target) ?? Activator.CreateInstance(member.Type)!;
        if (!TrySet(word, inner, key, value))
            return false;

        // A struct was changed in its boxed copy, so it has to be written back to take effect; the
        // same goes for an object newly created above.
        if (member.CanSet)
            member.Set(target, inner);

        return true;
    }
}
