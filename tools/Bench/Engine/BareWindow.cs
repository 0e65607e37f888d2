/*
 * Opens a window with an OpenGL 3.3 core context, clears it once, swaps and prints the line at
 * which StartPicture stops its clock. It returns 1 when the window or its context cannot be made.
 */
using Brimzel;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>The least that a process can do to show a picture with OpenGL: the yardstick of the game's own start.</summary>
static unsafe class BareWindow
{
    public const string Command = "--bare-window";

    const uint ColorBuffer = 0x4000;

    public static int Show()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            // Where no display lets the first attempt succeed, the second one uses the offscreen
            // driver; the hint must precede it.
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
            SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        }

        // SDL reads these attributes when it creates the window and context.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        var window = SDL_CreateWindow("Bare"u8, Screen.DefaultWidth, Screen.DefaultHeight, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null || SDL_GL_CreateContext(window) == null)
            return 1;

        ((delegate* unmanaged<uint, void>)SDL_GL_GetProcAddress("glClear"u8))(ColorBuffer);
        SDL_GL_SwapWindow(window);
        Console.WriteLine(Launcher.FirstPictureLine);
        SDL_Quit();
        return 0;
    }
}
