/*
 * CustomScreenShot stops whatever is running and starts one coroutine for the chosen mode. Shots
 * collect as PNG bytes in memory, and Save alone writes them out before it destroys the node. In
 * drawing mode the screen is frozen on the plane and Frame lays red strokes over it, until
 * ForceStop takes the shot or Escape discards it.
 */
namespace Custom.Capture;

/// <summary>What the screenshot tool makes.</summary>
public enum eCaptureMode
{
    Normal,
    AutoShot,
    Draw,
}

/// <summary>A developer's screenshot tool: one shot, a burst, or a shot with red marks on it. It goes when it is done.</summary>
public sealed class Capture : Component
{
    const float SHOT_INTERVAL = 0.1f;
    /// <summary>
    /// With SHOT_INTERVAL a full burst lasts at least 300 × 0.1 = 30 seconds.
    /// </summary>
    const int MAX_SHOT = 300;
    const string PARENT_FOLDER = "Brimzel Screenshots";
    const float MessageSeconds = 1;

    // In units.
    const float PenWidth = 12;
    const float ShortestStroke = 6;

    public Picture plane = null!;
    public Label hint = null!;
    public Label counter = null!;

    readonly List<byte[]> _imgBytesList = [];
    /// <summary>
    /// One node for each press of the mouse, with its strokes as children; the top one is still
    /// being drawn, or is the next to be undone.
    /// </summary>
    readonly Stack<Node> lines = [];
    Vector2 lastPoint;
    bool _isDrawing;
    bool _isPlayingAutoShot;

    public eCaptureMode Mode { get; private set; }

    public ScreenshotFolder Folder { get; set; } =
        new(Path.Join(Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments), PARENT_FOLDER));

    public void CustomScreenShot(eCaptureMode mode)
    {
        Mode = mode;
        StopRoutines();
        Run(mode switch
        {
            eCaptureMode.AutoShot => Burst(),
            eCaptureMode.Draw => BeginDrawing(),
            _ => ShootAndSave(),
        });
    }

    /// <summary>Ends a burst or a drawing, and saves what there is.</summary>
    public void ForceStop()
    {
        // The burst must end first, or it would go on adding shots while Save runs.
        StopRoutines();
        if (_isDrawing)
            Run(ShootAndSave());
        else if (_isPlayingAutoShot)
            Run(Save());
        else
            Node.Destroy();
    }

    protected override void Frame()
    {
        if (!_isDrawing)
            return;

        var point = Ui.ToUnits(Input.Pointer);
        if (Input.IsDown(Key.MouseLeft))
        {
            lines.Push(new Node("line", plane.Node));
            lastPoint = point;
            DrawTo(point);
        }
        else if (Input.IsHeld(Key.MouseLeft))
        {
            // The stack is empty if the button was already down when drawing began, and DrawTo
            // needs a line to peek at. Shorter moves leave lastPoint alone, so slow ones add up
            // until they pass the limit.
            if (lines.Count > 0 && Vector2.Distance(point, lastPoint) > ShortestStroke)
                DrawTo(point);
        }
        else if (Input.IsUp(Key.Escape))
        {
            Node.Destroy();
        }
        else if (Input.IsUp(Key.Z) || Input.IsUp(Key.C))
        {
            Erase(Input.IsUp(Key.C) ? lines.Count : 1);
        }
    }

    protected override void OnDestroy() => plane.Texture?.Dispose();

    IEnumerator<Wait> ShootAndSave()
    {
        _isDrawing = false;
        _imgBytesList.Clear();
        yield return Wait.For(Shoot());
        yield return Wait.For(Save());
    }

    IEnumerator<Wait> Burst()
    {
        _isPlayingAutoShot = true;
        _imgBytesList.Clear();
        for (var shot = 1; shot <= MAX_SHOT; shot++)
        {
            counter.Text = $"{shot}";
            yield return Wait.Seconds(SHOT_INTERVAL);
            yield return Wait.For(Shoot());
        }

        yield return Wait.For(Save());
    }

    /// <summary>The plane shows the frozen screen, and keeps all touches from the game.</summary>
    IEnumerator<Wait> BeginDrawing()
    {
        yield return Wait.EndOfFrame;
        plane.Texture = Screen.Capture();
        plane.Node.Active = _isDrawing = true;
        hint.Text = "'Z' key : Back\n'C' Key : Clear\n'ESC' Key : Cancel";
    }

    IEnumerator<Wait> Shoot()
    {
        // Both labels are emptied before the frame is finished, which keeps them out of the
        // picture.
        hint.Text = counter.Text = "";
        yield return Wait.EndOfFrame;

        using var screen = Screen.Capture();
        if (screen != null)
            _imgBytesList.Add(screen.ToPng());
    }

    IEnumerator<Wait> Save()
    {
        // Export has written the files by the time the hint appears; the wait below only leaves it
        // readable.
        plane.Node.Active = _isPlayingAutoShot = false;
        (counter.Text, hint.Text) = ("", $"Saving to {Folder.Export(_imgBytesList)}");
        yield return Wait.Seconds(MessageSeconds);
        Node.Destroy();
    }

    void DrawTo(Vector2 point)
    {
        var way = point - lastPoint;
        var stroke = new Node("stroke", lines.Peek()).Add(new Picture { Texture = Texture.White, Color = Color.Red });
        // A move from (0, 0) to (30, 40) is 50 long, so its stroke is 56 by 12, centred on (15,
        // 20). The extra half width makes strokes overlap at bends, and turns a press without
        // movement into a 6 by 12 dot.
        stroke.Size = new Vector2(way.Length() + PenWidth / 2, PenWidth);
        stroke.Node.WorldPosition = new Vector3(lastPoint + way / 2, 0);
        stroke.Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        lastPoint = point;
    }

    void Erase(int count)
    {
        while (count-- > 0 && lines.TryPop(out var line))
            line.Destroy();
    }
}
