using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory, with its origin at the lower left. The graphics device gets it when it is drawn.</summary>
public sealed class Texture : IAsset<Texture>, IDisposable
{
    public const int BytesPerPixel = 4;

    /// <summary>Pictures come from servers and other players; a larger one is refused before it takes any memory.</summary>
    const int LongestDecodedSide = 8192;

    const int PhotographSide = 320;

    /// <summary>Of each pixel's depth; 0 for colours.</summary>
    readonly int depthBits;

    byte[]? pixels;
    uint handle;
    bool allocated;
    (int Left, int Bottom, int Right, int Top)? changed;
    (bool Smooth, bool Repeat, bool Mipmaps)? sampling;

    public Texture(int width, int height, string name = "")
    {
        ArgumentOutOfRangeException.ThrowIfNegative(width);
        ArgumentOutOfRangeException.ThrowIfNegative(height);
        Width = width;
        Height = height;
        Name = name;
    }

    internal Texture(int width, int height, int depthBits) : this(width, height) => this.depthBits = depthBits;

    /// <summary>Whoever draws a texture after it was trimmed makes a copy that nobody disposes.</summary>
    ~Texture()
    {
        if (handle != 0)
            Dispatcher.Post(Dispose);
    }

    public static Texture White { get; } = new(1, 1, nameof(White)) { pixels = [255, 255, 255, 255] };

    static IReadOnlyList<string> IAsset<Texture>.Extensions => [".png", ".jpg", ".svg", Model.Extension];

    public string Name { get; set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Vector2 Size => new(Width, Height);

    public bool Smooth { get; set; } = true;

    public bool Repeat { get; set; }

    public bool Mipmaps { get; set; }

    /// <summary>Red, green, blue and straight alpha, bottom row first. Call <see cref="Apply()"/> after writing.</summary>
    public byte[] Pixels => pixels ??= new byte[Width * Height * BytesPerPixel];

    internal uint Handle => handle;

    SKImageInfo Layout => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <summary>Reads a PNG, JPEG or WebP; null when the bytes are none of these.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { Info: { Width: > 0 and <= LongestDecodedSide, Height: > 0 and <= LongestDecodedSide } })
            return null;

        var texture = new Texture(codec.Info.Width, codec.Info.Height, name);
        if (codec.GetPixels(texture.Layout, texture.Pixels) != SKCodecResult.Success)
            return null;

        texture.FlipRows(texture.Pixels);
        return texture;
    }

    /// <summary>A path that leads to a model gives its photograph, which only the main thread can take.</summary>
    static Texture IAsset<Texture>.Read(AssetFile file)
    {
        if (Path.GetExtension(file.FileName) == ".svg" && SpriteAtlas.Find(Path.GetFileNameWithoutExtension(file.FileName)) is { } art)
            return SpriteAtlas.ToTexture(art.Name, (int)art.Size.Y)!;

        if (!file.FileName.EndsWith(Model.Extension, StringComparison.Ordinal))
            return Decode(file.ReadBytes(), file.Name) ?? throw file.Error(1, "this is not a picture");

        var photo = Photo.Of(Model.Read(file), PhotographSide, PhotographSide);
        photo.Name = file.Name;
        return photo;
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <summary>Small, without transparency, and not quite exact.</summary>
    public byte[] ToJpeg() => Encode(SKEncodedImageFormat.Jpeg, 88);

    public Color GetPixel(int x, int y)
    {
        var pixel = PixelAt(x, y);
        return Color.FromBytes(pixel[0], pixel[1], pixel[2], pixel[3]);
    }

    public void SetPixel(int x, int y, Color color)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(PixelAt(x, y), color.Pack());
        Apply(x, y, 1, 1);
    }

    /// <summary>A copy of another size.</summary>
    public unsafe Texture Scaled(int width, int height)
    {
        var copy = new Texture(width, height, Name);
        fixed (byte* from = Pixels, to = copy.Pixels)
        {
            using var source = new SKPixmap(Layout, (nint)from);
            using var target = new SKPixmap(copy.Layout, (nint)to);
            source.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        return copy;
    }

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Tells that this part of <see cref="Pixels"/> was written, so that the next draw shows it.</summary>
    public void Apply(int x, int y, int width, int height) => changed = changed is { } old
        ? (Math.Min(old.Left, x), Math.Min(old.Bottom, y), Math.Max(old.Right, x + width), Math.Max(old.Top, y + height))
        : (x, y, x + width, y + height);

    /// <summary>Frees the graphics device's copy; drawing the texture again makes a new one.</summary>
    public void Dispose()
    {
        if (handle != 0 && Gpu.IsPresent)
            Gpu.Gl.DeleteTexture(handle);

        handle = 0;
        allocated = false;
        sampling = null;
    }

    /// <summary>A copy of the pixels with premultiplied alpha, the top row first.</summary>
    internal byte[] ToAtlasPixels()
    {
        byte[] copy = [.. Pixels];
        for (var i = 0; i < copy.Length; i += BytesPerPixel)
        {
            for (var channel = i; channel < i + 3; channel++)
                copy[channel] = (byte)(copy[channel] * copy[i + 3] / byte.MaxValue);
        }

        FlipRows(copy);
        return copy;
    }

    internal void Bind(int unit = 0)
    {
        var gl = Gpu.Gl;
        if (handle == 0)
            handle = gl.GenTexture();

        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, handle);

        var stale = !allocated || changed is not null || sampling != (Smooth, Repeat, Mipmaps);
        if (!stale)
            return;

        Upload(gl);
        SetSampling(gl);
    }

    /// <summary>Gives it another size and loses its content; whoever holds it keeps a valid one.</summary>
    public void Resize(int width, int height)
    {
        Width = width;
        Height = height;
        pixels = null;
        allocated = false;
    }

    unsafe void Upload(GL gl)
    {
        var (stored, format, type) = depthBits switch
        {
            0 => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
            <= 16 => (InternalFormat.DepthComponent16, PixelFormat.DepthComponent, PixelType.UnsignedShort),
            _ => (InternalFormat.DepthComponent32f, PixelFormat.DepthComponent, PixelType.Float),
        };

        fixed (byte* first = pixels)
        {
            if (!allocated)
            {
                gl.TexImage2D(TextureTarget.Texture2D, 0, stored, (uint)Width, (uint)Height, 0, format, type, first);
            }
            else if (changed is var (left, bottom, right, top) && first != null)
            {
                var corner = first + (bottom * Width + left) * BytesPerPixel;
                gl.PixelStore(PixelStoreParameter.UnpackRowLength, Width);
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, left, bottom, (uint)(right - left), (uint)(top - bottom), format, type,
                    corner);
                gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
            }
        }

        allocated = true;
        changed = null;
    }

    void SetSampling(GL gl)
    {
        var near = Smooth ? GLEnum.Linear : GLEnum.Nearest;
        var wrap = Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge;
        gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMagFilter, (int)near);
        gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureMinFilter, (int)(Mipmaps ? GLEnum.LinearMipmapLinear : near));
        gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapS, (int)wrap);
        gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapT, (int)wrap);
        if (Mipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);

        sampling = (Smooth, Repeat, Mipmaps);
    }

    Span<byte> PixelAt(int x, int y)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)x, (uint)Width, nameof(x));
        return Pixels.AsSpan((y * Width + x) * BytesPerPixel, BytesPerPixel);
    }

    unsafe byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        byte[] topFirst = [.. Pixels];
        FlipRows(topFirst);
        fixed (byte* first = topFirst)
        {
            using var image = new SKPixmap(Layout, (nint)first);
            using var file = image.Encode(format, quality)!;
            return file.ToArray();
        }
    }

    /// <summary>Picture files begin with the top row. Reversing all pixels and then each row swaps the rows in place.</summary>
    void FlipRows(byte[] bytes)
    {
        var all = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        all.Reverse();
        for (var row = 0; row < Height; row++)
            all.Slice(row * Width, Width).Reverse();
    }
}
