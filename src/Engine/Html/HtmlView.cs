/*
 * Turns the blocks of one page into widgets under root, for one fixed width; HtmlPanel makes a new
 * view when its text width changes. HtmlPanel calls Build with a small number until IsComplete,
 * and built and top carry the place reached from call to call. Each kind of block has its widgets
 * placed at top and yields the height by which Build moves on. Fields keep their state in the
 * HtmlElement: a tap on a checkbox or select changes the element, then Refresh copies it to the
 * widget.
 */
namespace Engine;

/// <summary>Stacks the blocks of a page as widgets, from the top left of a node downwards, a few at a time.</summary>
/// <param name="activate">Told of a tap on a link or a button.</param>
sealed class HtmlView(HtmlPage page, Node root, float width, Action<HtmlElement> activate)
{
    /// <summary>A picture whose address begins with this is a sprite of the atlas.</summary>
    const string SpriteScheme = "sprite:";
    const float Gap = 12;
    const float ItemGap = 4;
    const float RowGap = 2;
    const float IndentWidth = 28;
    const float FieldHeight = 48;
    const float TextAreaHeight = 144;
    const float WidestField = 640;
    const float NarrowestButton = 200;

    static readonly Color RunningText = Color.Lerp(UiColors.Stone, UiColors.Bone, 0.45f);
    static readonly Vector2 CellPadding = new(14, 7);
    static readonly float[] HeadingSizes = [32, 26, 21, 19, 18, 17];

    readonly Dictionary<HtmlElement, Widget> fields = [];
    int built;
    /// <summary>
    /// Distance used so far below the root, growing downwards; Place negates it, since y points up.
    /// </summary>
    float top;

    public float Width => width;

    public bool IsComplete => built == page.Blocks.Count;

    public void Build(int blocks)
    {
        // The end is capped at the last block: of 30 blocks, calls with 24 build 24, then 6, then
        // none.
        for (var end = Math.Min(built + blocks, page.Blocks.Count); built < end; built++)
        {
            var block = page.Blocks[built];
            top += built == 0 ? 0 : GapBetween(page.Blocks[built - 1], block);

            // Indents stop at half the width, so deep nesting leaves room: at width 300, an indent
            // of 6 asks for 168 and gets 150.
            var left = Math.Min(block.Indent * IndentWidth, width / 2);
            // The old top is read before the switch runs, so the methods called here may read top
            // through Place but must not change it: their change would be overwritten.
            top += block switch
            {
                HtmlParagraph paragraph => AddParagraph(paragraph, left),
                HtmlFigure figure => AddFigure(figure, left),
                HtmlField field => AddField(field.Element, left),
                HtmlRow row => AddRow(row, left),
                _ => Place(new Sprite { SpriteName = "Divider", Width = width - left }, left).Height,
            };
        }
    }

    /// <summary>
    /// Null for an element without a built widget, and also for a checkbox, button or select.
    /// </summary>
    public TextBox? BoxOf(HtmlElement element) => fields.GetValueOrDefault(element) as TextBox;

    /// <summary>Makes a field's widget show what its element says now.</summary>
    public void Refresh(HtmlElement element)
    {
        // An element whose block is not built yet has no widget and is passed over. The checkbox
        // case must precede the plain Sprite one, which would take it too.
        switch (fields.GetValueOrDefault(element))
        {
            case TextBox box:
                (box.Text, box.ReadOnly) = (element["value"] ?? element.Value, element["readonly"] is not null);
                break;
            case Sprite check when element.Type == "checkbox":
                check.SpriteName = element["checked"] is null ? "Check_Off" : "Check_On";
                break;
            case Sprite button:
                // A select shows the option that holds its value; a button, or a select whose
                // value fits no option, shows itself.
                var shown = element.Options.FirstOrDefault(option => option.Value == element.Value) ?? element;
                button.Node.Down<Label>()!.Text = shown.Tag == "input" ? shown.Value : shown.InnerText.Trim();
                break;
        }
    }

    /// <summary>
    /// The first fitting arm wins: two bulleted paragraphs stand 4 apart even if the lower one is a
    /// heading, while a heading below anything else gets 24.
    /// </summary>
    static float GapBetween(HtmlBlock above, HtmlBlock below) => (above, below) switch
    {
        (HtmlRow upper, HtmlRow lower) when upper.Shares == lower.Shares => RowGap,
        (HtmlParagraph { Bullet: not null }, HtmlParagraph { Bullet: not null }) or (HtmlParagraph, HtmlField) => ItemGap,
        (_, HtmlParagraph { Heading: > 0 }) => 2 * Gap,
        _ => Gap,
    };

    float AddParagraph(HtmlParagraph paragraph, float left)
    {
        var label = AddText(paragraph.Text, left, width - left);
        // Heading counts from 1, which gives size 32, to 6, which gives 17; a higher one would run
        // off the table.
        if (paragraph.Heading > 0)
            (label.Face, label.FontSize, label.Color) = (Face.ExtraBold, HeadingSizes[paragraph.Heading - 1], UiColors.Bone);

        if (paragraph.Bullet is { } bullet)
        {
            var mark = new Label { Text = bullet, Role = TextRole.Body, Color = UiColors.Jade, Align = TextAlign.Right };
            // The mark ends 8 units short of the text: with the text at 28, it starts at 0 and is
            // 20 wide.
            Place(mark, left - IndentWidth).Width = IndentWidth - 2 * ItemGap;
        }

        return label.Height;
    }

    float AddRow(HtmlRow row, float left)
    {
        // Placed now but sized after the loop, when the tallest cell is known.
        var plate = Place(new Picture { Texture = Texture.White, Color = row.IsHead ? UiColors.Basalt4 : UiColors.Basalt2 }, left);
        // The table's width is taken before the loop, which moves left from cell to cell.
        var (tableWidth, height) = (width - left, 0f);
        foreach (var (column, cell) in row.Cells.Index())
        {
            var cellWidth = row.Shares[column] * tableWidth;
            var label = AddText(cell, left + CellPadding.X, cellWidth - 2 * CellPadding.X);
            label.Face = row.IsHead ? Face.Strong : Face.Body;
            label.Node.Position -= new Vector3(0, CellPadding.Y, 0);
            height = Math.Max(height, label.Height + 2 * CellPadding.Y);
            left += cellWidth;
        }

        plate.Size = new Vector2(tableWidth, height);
        return height;
    }

    float AddFigure(HtmlFigure figure, float left)
    {
        var (image, source) = (figure.Image, figure.Image["src"] ?? "");
        // The src is tried as a sprite of the atlas, then as a key into the page's pictures; if
        // neither has it, the alt text takes the place.
        Widget? widget = source.StartsWith(SpriteScheme, StringComparison.Ordinal) && SpriteAtlas.Has(source[SpriteScheme.Length..])
            ? new Sprite { SpriteName = source[SpriteScheme.Length..] }
            : page.Pictures.TryGetValue(source, out var texture) ? new Picture { Texture = texture } : null;
        if (widget is null)
        {
            var alternative = new Label { Text = image["alt"] ?? "", Markup = false, Role = TextRole.Note, Width = width - left };
            return Place(alternative, left).Height;
        }

        // One given side scales the other with it: a 200 by 100 picture with width 100 becomes 100
        // by 50. Two given sides are taken as they are, whatever the proportions.
        var size = (HtmlPage.Number(image["width"]), HtmlPage.Number(image["height"])) switch
        {
            ({ } wide, { } high) => new Vector2(wide, high),
            ({ } wide, null) => widget.Size * wide / widget.Width,
            (null, { } high) => widget.Size * high / widget.Height,
            _ => widget.Size,
        };
        // This only shrinks: 800 by 400 in a room of 400 becomes 400 by 200. The Max keeps a width
        // of zero from being a divisor.
        widget.Size = size * Math.Min(1, (width - left) / Math.Max(size.X, 1));

        if (image.Closest("a") is { } link)
            OnTap(widget, () => activate(link));
        return Place(widget, figure.Centred ? (left + width - widget.Width) / 2 : left).Height;
    }

    float AddField(HtmlElement element, float left)
    {
        var widget = fields[element] = element switch
        {
            { Tag: "select" } => AddButton(element, "Btn_Square", left, () => ChooseNext(element)),
            { Type: "submit" or "button" } => AddButton(element, "Btn_Enable", left, () => activate(element)),
            { Type: "checkbox" } => OnTap(Place(new Sprite(), left), () => Toggle(element)),
            _ => AddBox(element, left),
        };

        // Needs the entry in fields made above, and comes before the height is read because a
        // checkbox's sprite has no name until now.
        Refresh(element);
        return widget.Height;
    }

    TextBox AddBox(HtmlElement element, float left)
    {
        var box = Place(new TextBox(), left);
        box.Multiline = element.Tag == "textarea";
        box.Size = new Vector2(Math.Min(WidestField, width - left), box.Multiline ? TextAreaHeight : FieldHeight);
        box.Placeholder = element["placeholder"] ?? "";
        box.Secret = element.Type == "password";
        box.Limit = (int)(HtmlPage.Number(element["maxlength"]) ?? 0);
        box.Changed.Add(text => element.Value = text);
        return box;
    }

    Widget AddButton(HtmlElement element, string sprite, float left, Action tapped)
    {
        var size = new Vector2(element.Tag == "select" ? Math.Min(WidestField, width - left) : NarrowestButton, FieldHeight);
        var button = Place(new Sprite { SpriteName = sprite, Size = size }, left);
        // The button's pivot is its top left corner, so the label is moved to the centre of its
        // Rect, and 2 units higher.
        new Node("label", button.Node) { Position = new Vector3(button.Rect.Center + Vector2.UnitY * 2, 0) }
            .Add(new Label { Role = TextRole.Button, Markup = false, Size = size - 2 * CellPadding });
        return OnTap(button, tapped);
    }

    void ChooseNext(HtmlElement select)
    {
        var values = select.Options.Select(option => option.Value).ToList();
        // The last choice wraps to the first: with three values, (2 + 1) % 3 is 0. A value that is
        // not listed has index -1 and so also leads to the first. The count is tested because a
        // remainder by zero would throw.
        if (values.Count > 0 && select["readonly"] is null)
            select.Value = values[(values.IndexOf(select.Value) + 1) % values.Count];
        Refresh(select);
    }

    void Toggle(HtmlElement check)
    {
        // Remove tells whether the attribute was there, so one call both unticks and decides
        // whether to tick. Refresh looks only at its presence.
        if (check["readonly"] is null && !check.Attributes.Remove("checked"))
            check.Attributes["checked"] = "";
        Refresh(check);
    }

    Label AddText(HtmlText text, float left, float room)
    {
        var label = Place(new Label { Text = text.Markup, Role = TextRole.Body, Overflow = Overflow.GrowDown, Width = room }, left);
        label.Color = RunningText;
        label.Align = text.Centred ? TextAlign.Center : TextAlign.Left;
        if (text.Links.Count > 0)
            OnTap(label, () => FollowLinkUnderFinger(label, text));
        return label;
    }

    void FollowLinkUnderFinger(Label label, HtmlText text)
    {
        var letter = label.LetterAt(Finger.Current!.PointIn(label.Node));
        // Links hold letter positions in the shown text, without mark-up, and End is exclusive: 5
        // to 9 covers letters 5 to 8. Where no link fits, Find gives a default one whose Element
        // is null.
        if (text.Links.Find(link => letter >= link.Start && letter < link.End).Element is { } element)
            activate(element);
    }

    static Widget OnTap(Widget widget, Action tapped)
    {
        widget.Touchable = true;
        widget.Clicked.Add(_ => tapped());
        return widget;
    }

    T Place<T>(T widget, float left) where T : Widget
    {
        // With the pivot at the top left, left and top name the widget's corner whatever its size
        // becomes later. Top itself stays, so the parts of one block share it.
        widget.SetPivot(Pivots.TopLeft);
        return new Node(typeof(T).Name, root) { Position = new Vector3(left, -top, 0) }.Add(widget);
    }
}
