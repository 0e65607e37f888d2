namespace Tolvan;

/// <summary>One open dialog of the framework: a copy of a template, whose children are found by their fixed names.</summary>
sealed class CommonDialog(Prefab template, Panel canvas)
{
    public Node Node { get; } = template.Spawn(canvas.Node);

    /// <param name="path">Its first name may lie at any depth.</param>
    public Node? Find(string path) =>
        path.Split('/', 2) is [var first, var rest] ? Node.Search(first)?.Find(rest) : Node.Search(path);

    public Node Child(string path) => Find(path) ?? throw new InvalidOperationException($"The template {Node.Name} has no {path}.");

    public T Get<T>(string path) where T : Component => Child(path).Get<T>()!;

    /// <param name="text">Null keeps the template's.</param>
    public void Write(string path, string? text)
    {
        if (text != null)
            Get<Label>(path).Text = text;
    }

    public void Write(string path, StringTag tag, params object[] arguments) =>
        Write(path, string.Format(TextManager.GetString(tag), arguments));

    /// <summary>Adds a copy of the line for each piece between the message's bars.</summary>
    public void WriteLines(string list, Prefab line, string? message)
    {
        foreach (var (index, piece) in (message ?? "").Split('|').Index())
        {
            var row = line.Spawn(Child(list));
            (row.Name, row.Get<Label>()!.Text) = ($"{index}", piece);
        }

        Arrange(list);
    }

    public void Arrange(string list)
    {
        Get<Table>(list).Reposition();
        Child(list).Up<Scroll>()?.ResetPosition();
    }

    public void Remove(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            Child(path).DestroyNow();
    }

    public void OnTap(string button, Action handler) => Get<Button>(button).Clicked.Add(_ => handler());

    /// <summary>Takes the back key until the dialog closes; without a handler the key does nothing meanwhile.</summary>
    public void OnBack(Action? handler) => ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(handler);

    /// <summary>Has the button close the dialog and then report.</summary>
    public void ClosesOnTap(string button, Action report) => OnTap(button, () => Close(report));

    public void ClosesOnBack(Action report) => OnBack(() => Close(report));

    /// <summary>Lets a button be used only while all of the toggles are on.</summary>
    public void UsableWhenAllOn(string button, params string[] toggles)
    {
        foreach (var toggle in toggles)
            Get<Toggle>(toggle).Changed.Add(_ => Get<Button>(button).Usable = toggles.All(IsOn));
    }

    /// <summary>False for a toggle that this dialog does not have.</summary>
    public bool IsOn(string toggle) => Find(toggle)?.Get<Toggle>()!.IsOn ?? false;

    /// <summary>The children can still be read while it reports: they go at the end of the frame.</summary>
    public void Close(Action report)
    {
        if (Node.Parent == null)
            return;

        ThreadSafeDispatcher.Instance.PopSystemBackKeyListener();
        Discard(Node);
        report();
    }

    public static void Discard(Node node)
    {
        node.Active = false;
        node.Attach(null);
        node.Destroy();
    }
}
