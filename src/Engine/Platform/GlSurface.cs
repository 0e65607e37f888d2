using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The system's window with its OpenGL context. A process makes one and keeps it, because textures, meshes and shaders
/// are cached beyond the life of a game.
/// </summary>
sealed unsafe class GlSurface
{
    const string OffscreenDriver = "offscreen";
    const string DriverAdvice = "Update the graphics driver; on Debian, install libgl1, libegl1 and libgl1-mesa-dri.";

    static GlSurface? made;

    readonly SDL_GLContextState* context;

    GlSurface(WindowOptions options)
    {
        SystemHeap.GiveBackLargeBlocks();
        IsOffscreen = StartVideo(options);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);

        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var (width, height) = IsOffscreen ? (options.Width, options.Height) : SizeIn(Room(), options, frame: default);
        Window = SDL_CreateWindow(options.Title, width, height, Flags);
        context = Window == null ? null : SDL_GL_CreateContext(Window);
        if (context == null)
        {
            var reason = SDL_GetError();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            throw new PlatformException($"OpenGL 3.3 is not available ({reason}). {DriverAdvice}");
        }

        if (!IsOffscreen)
            LeaveRoomForFrame(options);

        SDL_ShowWindow(Window);

        // The loop paces itself: waiting for the display would stall it whenever the window is covered.
        SDL_GL_SetSwapInterval(0);
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    }

    public SDL_Window* Window { get; }

    public GL Gl { get; }

    public bool IsOffscreen { get; }

    /// <summary>Gives the surface to the calling thread, until <see cref="Release"/>.</summary>
    public static GlSurface Take(WindowOptions options)
    {
        made ??= new GlSurface(options);
        if (!SDL_GL_MakeCurrent(made.Window, made.context))
            throw new PlatformException($"OpenGL cannot be used on this thread ({SDL_GetError()}).");

        return made;
    }

    public void Release() => SDL_GL_MakeCurrent(Window, null);

    /// <summary>Keeps the title bar on the display. A system that tells no frame before it shows the window places it itself.</summary>
    void LeaveRoomForFrame(WindowOptions options)
    {
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(Window, &top, &left, &bottom, &right);
        var frame = new Vector2(left + right, top + bottom);
        if (frame == default)
            return;

        var room = Room();
        var (width, height) = SizeIn(room, options, frame);
        SDL_SetWindowSize(Window, width, height);
        SDL_SetWindowPosition(
            Window,
            room.x + left + (room.w - left - width - right) / 2,
            room.y + top + (room.h - top - height - bottom) / 2);
    }

    /// <summary>Where the system itself enlarges windows, the display's scale is 1.</summary>
    static (int Width, int Height) SizeIn(SDL_Rect room, WindowOptions options, Vector2 frame) =>
        options.SizeOn(SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()), new(room.w, room.h), frame);

    /// <summary>The part of the display that no task bar takes.</summary>
    static SDL_Rect Room()
    {
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room);
        return room;
    }

    /// <summary>Answers whether drawing will be offscreen.</summary>
    static bool StartVideo(WindowOptions options)
    {
        // SDL's own mapping between mouse and fingers would deliver each press twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_APP_NAME, options.Title);
        if (options.Offscreen)
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, OffscreenDriver, SDL_HintPriority.SDL_HINT_OVERRIDE);

        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            return options is { DisplayOptional: true, Offscreen: false }
                ? StartVideo(options with { Offscreen = true })
                : throw new PlatformException($"There is no display to open a window on ({SDL_GetError()}).");
        }

        // Finding no display, SDL falls back on drawing offscreen, and the player would wait for a window for ever.
        var offscreen = SDL_GetCurrentVideoDriver() == OffscreenDriver;
        var wanted = options.Offscreen || options.DisplayOptional || SDL_GetHint(SDL_HINT_VIDEO_DRIVER) == OffscreenDriver;
        if (offscreen && !wanted)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            throw new PlatformException("There is no display to open a window on.");
        }

        return offscreen;
    }
}
