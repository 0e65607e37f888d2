namespace Engine;

/// <summary>The picture that the player sees, in pixels, with its origin at the lower left.</summary>
public static class Screen
{
    public const int DefaultWidth = 1280;
    public const int DefaultHeight = 720;

    static Screen() => Game.OnReset(() =>
    {
        Resized!.Set(null);
        if (GameWindow.Current is null)
            (Width, Height) = (DefaultWidth, DefaultHeight);
    });

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Raised with the new size, before the frame steps that first see it.</summary>
    public static Signal<Vector2> Resized { get; } = new();

    /// <summary>The size of the display that shows the window.</summary>
    public static Vector2 NativeSize => GameWindow.Current?.DisplaySize ?? new Vector2(DefaultWidth, DefaultHeight);

    public static bool FullScreen
    {
        get => GameWindow.Current?.FullScreen ?? false;
        set => GameWindow.Current?.FullScreen = value;
    }

    /// <summary>Asks for another size. A window on a display has it once the system agrees, a few frames later.</summary>
    public static void SetSize(int width, int height)
    {
        if (GameWindow.Current is { IsOffscreen: false } window)
            window.Resize(width, height);
        else
            Follow(width, height);
    }

    /// <summary>The frame that was drawn last; null on the null device.</summary>
    public static Texture? Capture()
    {
        if (!Gpu.IsPresent)
            return null;

        // Blending leaves any alpha behind, and the window shows none of it.
        var picture = Gpu.Frame.Read();
        var pixels = picture.Pixels;
        for (var alpha = Texture.BytesPerPixel - 1; alpha < pixels.Length; alpha += Texture.BytesPerPixel)
            pixels[alpha] = byte.MaxValue;

        return picture;
    }

    internal static void Follow(int width, int height)
    {
        // A minimised window has no size; the picture keeps the one it had.
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height))
            return;

        Width = width;
        Height = height;
        Resized.Raise(Size);
    }
}
