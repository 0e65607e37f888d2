/*
 * Checks textures, drawing, the size of a new window and the handling of broken shaders. Tests
 * that need the graphics device open an offscreen window first and keep it for their whole length;
 * the others work on pixels or numbers alone. Drawn results are read back with Screen.Capture
 * after Frames has let the scene be drawn.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Tests;

public sealed class GraphicsTests : GameTest
{
    [Fact]
    public void TextureKeepsItsOriginAtTheLowerLeftThroughPngAndScaling()
    {
        var texture = new Texture(2, 3);
        // An alpha of 8 shows up any detour through premultiplied colour: 200 would shrink to 6
        // and come back as 191.
        var faint = Color.FromBytes(200, 100, 50, 8);
        texture.SetPixel(0, 0, Color.Red);
        texture.SetPixel(1, 2, faint);

        var png = texture.ToPng();
        using var file = SKBitmap.Decode(png);
        // Skia counts rows from the top, so the texture's lowest row is row 2 of 3 here.
        Assert.Equal(SKColors.Red, file.GetPixel(0, 2));
        Assert.Equal(texture.Pixels, Texture.Decode(png)!.Pixels);
        Assert.Equal(Color.Red, texture.Scaled(8, 12).GetPixel(0, 0));
        Assert.Null(Texture.Decode(png.AsSpan(0, 20)));
        Assert.Null(Texture.Decode([]));
    }

    [LinuxFact]
    public void PictureFollowsTheScreenAndShowsWhatWasWrittenIntoATextureLater()
    {
        Assert.Null(Screen.Capture());
        using var window = GameWindow.Open(new() { Offscreen = true });
        using var texture = new Texture(2, 2) { Smooth = false };
        texture.SetPixel(0, 0, Color.Red);
        new Node("picture", new Node("panel").Add<Panel>().Node).Add(new Picture { Texture = texture, Size = new(720) });
        Frames();

        Screen.SetSize(300, 300);
        // This pixel is written after the texture has been drawn once, so it only shows if the
        // change is sent to the device again.
        texture.SetPixel(1, 1, Color.Green);
        // Dropping the shader between two frames makes the second one obtain it again.
        Assert.True(Gpu.UnloadShader("widget STRAIGHT_ALPHA"));
        Frames();

        var picture = Screen.Capture()!;
        Assert.Equal(new Vector2(300), picture.Size);
        // Each of the two by two pixels covers 150 by 150 of the screen, so these points lie well
        // inside opposite corners.
        Assert.Equal((Color.Red, Color.Green), (picture.GetPixel(10, 10), picture.GetPixel(290, 290)));
    }

    [LinuxFact]
    public void ATextureThatNobodyHoldsLeavesTheGraphicsDeviceToo()
    {
        using var window = GameWindow.Open(new() { Offscreen = true });
        var copy = DrawTrimAndDraw();
        Assert.True(Gpu.Gl.IsTexture(copy));

        GC.Collect();
        GC.WaitForPendingFinalizers();
        Frames();
        Assert.False(Gpu.Gl.IsTexture(copy));

        // Without inlining, the texture's reference ends with this method; in the caller's frame
        // it could keep the object alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static uint DrawTrimAndDraw()
        {
            var texture = new Texture(2, 2);
            texture.Bind();
            texture.Dispose();
            // Binding after Dispose makes the texture live again, so the returned handle is one
            // that only the garbage collector can give up.
            texture.Bind();
            return texture.Handle;
        }
    }

    /// <summary>
    /// The wish is 1280 by 720 times the scale, shrunk at 16:9 into the room less the frame. At
    /// scale 1.5 the height left is 1032 - 56 = 976, and 976 * 16 / 9 gives 1735. The fourth and
    /// the last case show a lower bound of 640 by 360 times the scale, which holds even where the
    /// room is smaller.
    /// </summary>
    [Theory]
    [InlineData(1, 1920, 1040, 1280, 720)]
    [InlineData(2, 3840, 2100, 2560, 1440)]
    [InlineData(2, 1920, 1080, 1920, 1080)]
    [InlineData(2, 1024, 768, 1280, 720)]
    [InlineData(1, 1920, 1040, 1280, 720, 16, 39)]
    [InlineData(1.5f, 1920, 1032, 1735, 976, 22, 56)]
    [InlineData(1, 1366, 728, 1224, 689, 16, 39)]
    [InlineData(1, 1024, 728, 1008, 567, 16, 39)]
    [InlineData(1, 600, 400, 640, 360, 16, 39)]
    public void TheWindowOpensWithThePixelsOfItsDisplayAsFarAsThereIsRoomForItAndItsFrame(
        float scale, int roomWidth, int roomHeight, int width, int height, int frameWidth = 0, int frameHeight = 0)
    {
        var size = new WindowOptions().SizeOn(scale, new(roomWidth, roomHeight), new(frameWidth, frameHeight));
        Assert.Equal((width, height), size);
    }

    [LinuxTheory]
    [InlineData("void main() { nonsense }", "FragmentShader")]
    [InlineData("#include \"absent.glsl\"", "shaders/absent.glsl is missing")]
    public void BrokenShaderIsNamedAndNeverUsed(string fragment, string reason)
    {
        using var window = GameWindow.Open(new() { Offscreen = true });

        var program = ShaderProgram.FromText("torn", "void main() { gl_Position = vec4(0); }", fragment);

        // A program that failed to build refuses use instead of throwing, and the reason goes to
        // the log once, under the program's name.
        Assert.False(program.Use());
        var error = Assert.Single(TakeLog(LogLevel.Error));
        Assert.Contains("\"torn\"", error);
        Assert.Contains(reason, error);
    }
}
