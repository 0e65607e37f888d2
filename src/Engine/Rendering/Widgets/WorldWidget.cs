namespace Engine;

/// <summary>A widget that draws the renderers at and below its node, at its own depth. No camera of the world sees them.</summary>
public abstract class WorldWidget : Widget
{
    /// <summary>Adds the renderers to the view that is being drawn.</summary>
    /// <param name="ownSpace">Applied to each renderer before its node's own place.</param>
    private protected void AddRenderers(in Matrix4x4 ownSpace, in Matrix4x4 toView)
    {
        foreach (var renderer in Renderer.AllShown)
        {
            if (renderer.Host == this)
                WorldRenderer.Painter.Add(renderer, ownSpace * renderer.Node.WorldMatrix, toView);
        }
    }

    /// <summary>Sends all drawing to the frame again, but only within the widget's clip.</summary>
    private protected static void DrawWithinClip(Painter painter)
    {
        var clip = painter.PixelClip;
        Gpu.Frame.Bind();
        Gpu.Gl.Enable(Silk.NET.OpenGL.EnableCap.ScissorTest);
        Gpu.Gl.Scissor((int)clip.Min.X, (int)clip.Min.Y, (uint)clip.Width, (uint)clip.Height);
    }
}
