namespace Engine;

/// <summary>Lets the brightest parts of a picture shine beyond their edges: they are shrunk, blurred and added again.</summary>
sealed class Bloom
{
    /// <summary>The height of the blurred picture, whatever the window's, so that the shine is always as wide.</summary>
    const int Height = 180;

    const float Strength = .25f;

    readonly ShaderProgram bright = ShaderProgram.Load("world/picture", "BRIGHT");
    readonly ShaderProgram blur = ShaderProgram.Load("world/picture", "BLUR");
    readonly Framebuffer first = new(1, 1, FramebufferParts.Color);
    readonly Framebuffer second = new(1, 1, FramebufferParts.Color);

    public void Draw(Framebuffer picture)
    {
        var width = Math.Max(1, Height * picture.Width / picture.Height);
        first.Resize(width, Height);
        second.Resize(width, Height);

        WholePicture.Pass(bright, picture, first, new Vector2(.25f / width, .25f / Height));
        WholePicture.Pass(blur, first, second, new Vector2(1f / width, 0));
        WholePicture.Pass(blur, second, first, new Vector2(0, 1f / Height));

        picture.Bind();
        WholePicture.Lay(first.Color!, new Vector4(new Vector3(Strength), 0));
    }
}
