/*
 * Renders widgets in an offscreen window and judges the captured picture. A test places its
 * widgets with Add, in units counted from the middle of the screen, then calls Shoot, which runs
 * frames before it captures. At turns such units into a pixel, and Quarters boils a whole picture
 * down to four samples. Tests that depend on an exact number of frames call Frames and capture by
 * themselves.
 */
namespace Engine.Tests;

/// <summary>Draws widgets on a black screen and looks at the pixels.</summary>
public sealed class PaintingTests : GameTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each one has its own window, opened
    /// before the test body runs and closed in End.
    /// </summary>
    readonly GameWindow window = GameWindow.Open(new() { Offscreen = true });

    [LinuxTheory]
    [InlineData(540)]
    [InlineData(720)]
    [InlineData(1001)]
    public void ASlicedSpriteHasNoSeamsAtAnyScaleOrPlace(int height)
    {
        Screen.SetSize(height * 16 / 9, height);
        // The broken size and offset put the slice borders between pixels, where a seam would show
        // against the white sprite behind.
        Add(new Sprite { SpriteName = "Scrim", Size = new(301.3f, 120.7f), Material = WidgetMaterial.Grey }, 0.4f, 0.3f).Depth = 1;
        Add(new Sprite { SpriteName = "White", Size = new(400) });

        var picture = Shoot();
        // The samples run slantwise from (-149.5, -57.5) to (149, 57.3), just inside the half size
        // of 150.65 by 60.35. They cross the inner borders both ways, and a seam would add a
        // second colour.
        var across = Enumerable.Range(-299, 598).Select(step => At(picture, step / 2f, step / 5.2f));
        Assert.InRange(Assert.Single(across.Distinct()).R, 0.25f, 0.4f);
    }

    [LinuxTheory]
    [InlineData(FillDirection.Horizontal, false, 0.5f, "X. X.")]
    [InlineData(FillDirection.Horizontal, true, 0.5f, ".X .X")]
    [InlineData(FillDirection.Vertical, false, 0.5f, ".. XX")]
    [InlineData(FillDirection.Radial, false, 0.3f, ".X ..")]
    [InlineData(FillDirection.Radial, true, 0.7f, "X. XX")]
    public void FillsUncoverTheirQuarters(FillDirection direction, bool invert, float fill, string expected)
    {
        // Each sample lies on a diagonal, so a radial fill reaches them at 0.125, 0.375, 0.625 and
        // 0.875 of a turn from the top. 0.3 therefore lights only the upper right, and 0.7
        // inverted lights three, starting at the upper left.
        Add(new Sprite { SpriteName = "White", Size = new(100), FillDirection = direction, Invert = invert, Fill = fill });
        Assert.Equal(expected, Quarters());
    }

    [LinuxFact]
    public void PureColoursArePaintedInSofterTonesButNotSwatches()
    {
        Add(new Sprite { SpriteName = "White", Size = new(80), Color = Color.Red });
        Add(new Sprite { SpriteName = "White", Size = new(80), Gradient = true, GradientTop = Color.Red, GradientBottom = Color.Red }, 100);
        Add(new Label { Text = "I", FontSize = 200, Color = Color.Red }, 200);
        Add(new Label { Text = "[FF0000]I", FontSize = 200 }, 300);
        // The shadow falls 100 to the right of the label at 400, which is why the red is sampled
        // at 500.
        Add(new Label { Text = "I", FontSize = 200, EffectColor = Color.Red, Shadow = new(100, 0) }, 400);
        Add(new Sprite { SpriteName = "White", Size = new(80), Color = Color.Red, IsSwatch = true }, -100);

        var picture = Shoot();
        Assert.Equal(
            ["FF0000", "FF6F5E", "FF6F5E", "FF6F5E", "FF6F5E", "FF6F5E"],
            new[] { -100, 0, 100, 200, 300, 500 }.Select(x => At(picture, x, 0).ToHex()));
    }

    [LinuxFact]
    public void MaterialsReadTheirValues()
    {
        var picture = Add(new Picture { Size = new(100), Material = WidgetMaterial.Gauge });
        picture.Set("_RadialGage", 0.5f);
        Assert.Equal(".X .X", Quarters());

        // Depth -1 puts the grey behind the picture, so the next material is judged over a lit
        // ground instead of black.
        Add(new Sprite { SpriteName = "White", Color = new(0.4f, 0.4f, 0.4f), Size = new(100) }).Depth = -1;
        picture.Material = WidgetMaterial.Zones;
        picture.Set("_Radial_A_Size", 0.2f);
        picture.Set("_MoveA_X", -0.25f);
        picture.Set("_MoveA_Y", 0.25f);
        Assert.Equal(".X ..", Quarters());
    }

    [LinuxFact]
    public void APanelClipsAndFadesWhatIsBelowIt()
    {
        var panel = Add(new Panel { Size = new(200), Clips = true, Softness = new(0, 40), Alpha = 0.5f });
        new Node("white", panel.Node).Add(new Sprite { SpriteName = "White", Size = new(600) });

        var picture = Shoot();
        // The panel's edges lie 100 from the middle, so 98 is inside and 102 is cut off. At a
        // height of 80, 20 units of the 40 of softness remain, which halves the alpha of 0.5 to
        // 0.25.
        Assert.Equal(0.5f, At(picture, 98, 0).R, 0.02f);
        Assert.Equal(0, At(picture, 102, 0).R);
        Assert.Equal(0.25f, At(picture, 0, 80).R, 0.02f);
    }

    [LinuxFact]
    public void AFullAtlasStartsAfreshWithoutHarmToThePicture()
    {
        Add(new Label { Text = "Victory", Role = TextRole.Banner }, 0, 300);
        Add(new Sprite { SpriteName = "Btn_Enable" }, 0, -300);
        var large = Add(new Sprite { SpriteName = "League_13", Size = new(400) });
        var before = Shoot();

        // Sixty different sizes of one large sprite crowd the atlas. Afterwards the first size
        // returns, and the picture must equal the earlier one byte for byte.
        for (var side = 640; side < 700; side++)
        {
            large.Size = new Vector2(side);
            Frames(2);
        }

        large.Size = new Vector2(400);
        Assert.True(before.Pixels.AsSpan().SequenceEqual(Shoot().Pixels));
    }

    [LinuxFact]
    public void PhotographsStayInSightWhileTheyGrow()
    {
        string[] names = ["Sword_Normal", "Hammer_Normal", "Halberd_Normal"];
        var pictures = names.Select((name, place) => Add(new Sprite { SpriteName = name, Size = new(100) }, 300 * place - 300)).ToList();
        // One frame has to run before the question, as nothing has been drawn until then.
        do
            Frames(1);
        while (WidgetRenderer.IsPhotographing);

        pictures.ForEach(picture => picture.Size = new(200));
        Frames(1);

        // Captured after a single frame instead of through Shoot, whose second frame could hide a
        // gap right after the change of size.
        using var shown = Screen.Capture()!;
        Assert.All(pictures, picture => Assert.True(At(shown, picture.Node.Position.X, 0).R > 0.1f, picture.SpriteName));
    }

    [LinuxFact]
    public void SpritesAndLabelsAtRestTakeOneDrawAndMakeNoGarbage()
    {
        for (var i = 0; i < 100; i++)
        {
            Add(new Sprite { SpriteName = i % 2 == 0 ? "Btn_Enable" : "No such sprite" }, i * 5);
            Add(new Label { Text = $"[FF0000]{i}[-] gems", Outline = true }, i * 5);
        }

        Add(new TextBox { Text = "Aldric" }).Focus();
        // The first frames may allocate and log, so they run before the measurement. The fifty
        // sprites without a picture must share one warning.
        Frames(3);

        Assert.Equal(0, Garbage(() => Frames(5)));
        Assert.Equal(1, WidgetRenderer.Draws);
        Assert.Contains("No such sprite", Assert.Single(TakeLog(LogLevel.Warning)));
    }

    protected override void End() => window.Dispose();

    /// <summary>
    /// Returns the widget rather than its node, so that a test can go on setting it, as with Depth.
    /// </summary>
    static T Add<T>(T widget, float x = 0, float y = 0) where T : Widget =>
        new Node("widget") { Position = new(x, y, 0) }.Add(widget);

    static Texture Shoot()
    {
        Frames(2);
        return Screen.Capture()!;
    }

    static Color At(Texture picture, float x, float y)
    {
        var pixel = Ui.ToScreen(new Vector2(x, y));
        return picture.GetPixel((int)pixel.X, (int)pixel.Y);
    }

    /// <summary>Which quarters around the middle are lit: the upper two, then the lower two.</summary>
    static string Quarters()
    {
        var picture = Shoot();
        return $"{Lit(-25, 25)}{Lit(25, 25)} {Lit(-25, -25)}{Lit(25, -25)}";

        // Only the red channel counts, so a colour without red would pass for dark.
        char Lit(float x, float y) => At(picture, x, y).R > 0.2f ? 'X' : '.';
    }
}
