using System.Diagnostics;

namespace Bench;

/// <summary>Time and garbage of a drawn frame with 12 animated heroes, 400 props and 600 widgets, rasterising apart.</summary>
sealed class FrameCost : Measurement
{
    const int Props = 400;
    const int Widgets = 600;
    const int Columns = 20;
    const int Frames = 1000;

    /// <summary>The runtime needs some seconds to compile what is hot with all its optimisations.</summary>
    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(4);

    public override string[] Names => ["frame.cpu", "frame.alloc"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        ProvingScene.Build();
        AddWidgets();
        for (var props = Scenes.FindOne<Scenery>()!.Plan!.Props.Count; props < Props; props++)
            new Node("urn") { Position = Maths.Heading(props * 7) * 6 }.Add(new Renderer { Model = "urn" });

        for (var clock = Stopwatch.StartNew(); clock.Elapsed < WarmUp;)
            Game.Step(FrameTime);

        var milliseconds = new double[Frames];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            Game.Step(FrameTime);
            milliseconds[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        report.Figure("frame.cpu", Median(milliseconds), "ms");
        report.Figure("frame.alloc", (double)bytes / Frames, "bytes");
    }

    /// <summary>Cells of a sprite and a label each, all in view.</summary>
    static void AddWidgets()
    {
        var panel = new Node("cells").Add<Panel>().Node;
        for (var index = 0; index < Widgets / 2; index++)
        {
            var place = new Vector3(index % Columns * 44 - 260, index / Columns * 44 - 310, 0);
            var cell = new Node("cell", panel) { Position = place };
            cell.Add(new Sprite { SpriteName = "Row_Background", Size = new(40) });
            new Node("number", cell).Add(new Label { Text = $"{index}", FontSize = 16 });
        }
    }
}
