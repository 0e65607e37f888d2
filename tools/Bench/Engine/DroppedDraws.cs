using SDL;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>An unseen window whose driver takes every call but draws nothing, so that only the game's own work is measured.</summary>
sealed class DroppedDraws : IDisposable
{
    readonly GameWindow window = GameWindow.Open(new() { Offscreen = true });
    readonly GL gl = GL.GetApi(name => SDL3.SDL_GL_GetProcAddress(name));

    public DroppedDraws()
    {
        // The draws depend on a query that saw no pixel.
        var nothing = gl.GenQuery();
        gl.BeginQuery(QueryTarget.SamplesPassed, nothing);
        gl.EndQuery(QueryTarget.SamplesPassed);
        gl.BeginConditionalRender(nothing, ConditionalRenderMode.Wait);
    }

    public void Dispose()
    {
        gl.EndConditionalRender();
        window.Dispose();
    }
}
