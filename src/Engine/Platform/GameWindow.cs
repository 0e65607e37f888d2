using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window. While it is open frames are drawn, and <see cref="Pump"/> brings in the player's input.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    internal const int SmallestWidth = 640;
    internal const int SmallestHeight = 360;

    readonly GlSurface surface;
    readonly string title;
    readonly SdlInput input = new();
    bool isLate;

    GameWindow(GlSurface surface, string title) => (this.surface, this.title) = (surface, title);

    /// <summary>The open window; null on the null device.</summary>
    public static GameWindow? Current { get; private set; }

    public bool IsOffscreen => surface.IsOffscreen;

    /// <summary>Nothing of it can be seen, as when it is minimised or covered.</summary>
    public bool IsHidden => (SDL_GetWindowFlags(Handle)
        & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    internal Vector2 DisplaySize
    {
        get
        {
            var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(Handle));
            return mode == null || IsOffscreen ? Screen.Size : new Vector2(mode->w, mode->h) * mode->pixel_density;
        }
    }

    internal bool FullScreen
    {
        get => (SDL_GetWindowFlags(Handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(Handle, value);
    }

    SDL_Window* Handle => surface.Window;

    /// <summary>Pixels to one of the units in which the system counts the window and the mouse.</summary>
    float Density => IsOffscreen ? 1 : SDL_GetWindowPixelDensity(Handle);

    /// <exception cref="PlatformException">There is no display or no OpenGL.</exception>
    public static GameWindow Open(WindowOptions options)
    {
        if (Current is not null)
            throw new InvalidOperationException("A window is already open.");

        var window = new GameWindow(GlSurface.Take(options), options.Title);
        Current = window;
        SDL_SetWindowMinimumSize(window.Handle, SmallestWidth, SmallestHeight);
        if (window.IsOffscreen)
            Screen.Follow(options.Width, options.Height);
        else
            window.FollowSize();

        Gpu.Attach(window.surface.Gl);
        return window;
    }

    /// <summary>Takes what the system has to tell; the input arrives in the next frame.</summary>
    public void Pump()
    {
        SDL_Event happening;
        while (SDL_PollEvent(&happening))
        {
            switch (happening.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    Game.Quit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED when !IsOffscreen:
                    FollowSize();
                    break;
                default:
                    input.Take(happening, Density);
                    break;
            }
        }
    }

    /// <summary>Shows an emblem at once, needing no shader or font, and makes it the window's icon.</summary>
    public void ShowCover(Texture emblem, Color background)
    {
        Gpu.DrawCover(emblem, background);
        Present();
        fixed (byte* pixels = emblem.Pixels)
        {
            var rowBytes = emblem.Width * Texture.BytesPerPixel;
            var format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
            var borrowed = SDL_CreateSurfaceFrom(emblem.Width, emblem.Height, format, (nint)pixels, rowBytes);
            var icon = SDL_DuplicateSurface(borrowed);
            SDL_FlipSurface(icon, SDL_FlipMode.SDL_FLIP_VERTICAL);
            SDL_SetWindowIcon(Handle, icon);
            SDL_DestroySurface(icon);
            SDL_DestroySurface(borrowed);
        }
    }

    /// <summary>Shows the frame that was drawn last.</summary>
    public void Present()
    {
        if (IsOffscreen)
        {
            // With nothing to wait for, unfinished frames would pile up in the driver.
            Gpu.Gl.Finish();
            return;
        }

        if (Gpu.Frame != Framebuffer.Window)
            Gpu.Frame.CopyTo(Framebuffer.Window);

        SDL_GL_SwapWindow(Handle);
    }

    /// <summary>Shows the frame that was drawn last, unless a processor needs longer than this for its last pixels.</summary>
    internal void Present(TimeSpan patience)
    {
        isLate = Gpu.IsSoftware && !Gpu.Finishes(patience);
        if (!isLate)
            Present();
    }

    /// <summary>Shows the frame that was late, before the next one is drawn.</summary>
    internal void PresentLate()
    {
        if (isLate)
            Present();

        isLate = false;
    }

    /// <summary>Goes back to the null device.</summary>
    public void Dispose()
    {
        if (Current != this)
            return;

        StopTextInput();
        SDL_HideWindow(Handle);
        Gpu.Detach();
        surface.Release();
        Current = null;
    }

    internal void Resize(int width, int height) => SDL_SetWindowSize(Handle, (int)(width / Density), (int)(height / Density));

    internal void ShowBadge(int count) => SDL_SetWindowTitle(Handle, count > 0 ? $"({count}) {title}" : title);

    /// <summary>Asks for the attention of a player who is in another window, until they come back.</summary>
    internal void Flash()
    {
        var isWatched = SDL_GetWindowFlags(Handle).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        SDL_FlashWindow(Handle, isWatched ? SDL_FlashOperation.SDL_FLASH_BRIEFLY : SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    internal void Raise() => SDL_RaiseWindow(Handle);

    internal string? Caption(Key key)
    {
        var printed = SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, true);
        return key is >= Key.A and <= Key.Z && SDL_GetKeyName(printed) is { Length: > 0 } name ? name : null;
    }

    internal void StartTextInput(Rect area)
    {
        var rect = new SDL_Rect
        {
            x = (int)(area.X / Density),
            y = (int)((Screen.Height - area.Y - area.Height) / Density),
            w = (int)(area.Width / Density),
            h = (int)(area.Height / Density),
        };
        SDL_SetTextInputArea(Handle, &rect, 0);
        SDL_StartTextInput(Handle);
    }

    internal void StopTextInput() => SDL_StopTextInput(Handle);

    void FollowSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        Screen.Follow(width, height);
    }
}
