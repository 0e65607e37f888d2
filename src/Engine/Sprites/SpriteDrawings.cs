using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>
/// The sprites as recorded strokes, which can be drawn at any size in a fraction of a millisecond. Reading an SVG takes far
/// longer, so a worker reads them all once and keeps the recordings in a file beside the settings for later starts.
/// </summary>
sealed class SpriteDrawings(IReadOnlyDictionary<string, string> files)
{
    /// <summary>A still of a diorama, in place of a drawing.</summary>
    public const string StillExtension = ".jpg";

    /// <summary>The pixels of a still to a unit.</summary>
    const int StillScale = 2;

    /// <summary>How much is cut off a still's corners, in units.</summary>
    const int StillCut = 8;

    const string CacheFile = "sprites.cache";

    static readonly Lock Writing = new();
    static int endedGames;

    readonly Lock opening = new();
    Dictionary<string, Lazy<SKPicture?>>? pictures;

    static SpriteDrawings() => Game.OnReset(() =>
    {
        lock (Writing)
            endedGames++;
    });

    /// <summary>The recordings by name; the first call reads their file.</summary>
    public Dictionary<string, Lazy<SKPicture?>> Pictures()
    {
        lock (opening)
            return pictures ??= Open(Game.DataFolder == "" ? null : Path.Combine(Game.DataFolder, CacheFile));
    }

    public bool IsStill(string name) => Path.GetExtension(files[name]) == StillExtension;

    /// <summary>Premultiplied RGBA pixels, the top row first.</summary>
    public byte[] Draw(SpriteArt art, int width, int height, int inset)
    {
        using var bitmap = Render(art, width, height, inset, upsideDown: false);
        return bitmap.Bytes;
    }

    /// <summary>RGBA pixels as a texture holds them: straight alpha, the bottom row first, with the alias's tint.</summary>
    public unsafe byte[] DrawForTexture(SpriteArt art, int width, int height)
    {
        using var bitmap = Render(art, width, height, inset: 0, upsideDown: true);
        using var view = bitmap.PeekPixels();
        var pixels = new byte[bitmap.ByteCount];
        fixed (byte* target = pixels)
            view.ReadPixels(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul), (nint)target, bitmap.RowBytes);

        var tint = (Vector4)art.Tint;
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (byte)(pixels[i] * tint[i % Texture.BytesPerPixel]);
        return pixels;
    }

    SKBitmap Render(SpriteArt art, int width, int height, int inset, bool upsideDown)
    {
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        if (upsideDown)
            canvas.Scale(1, -1, 0, height / 2f);

        if (PictureOf(art.Name) is { } picture)
        {
            canvas.Translate(inset, inset);
            canvas.Scale((width - 2 * inset) / art.Size.X, (height - 2 * inset) / art.Size.Y);
            canvas.DrawPicture(picture);
        }
        else
        {
            Log.Once($"The sprite '{art.Name}' cannot be read.");
        }

        return bitmap;
    }

    SKPicture? PictureOf(string name) => Pictures()[name].Value;

    Dictionary<string, Lazy<SKPicture?>> Open(string? cache)
    {
        var stamp = Stamp();
        var recorded = ReadCache(cache, stamp);
        var all = files.ToDictionary(
            file => file.Key,
            file => new Lazy<SKPicture?>(() =>
                (recorded.TryGetValue(file.Key, out var bytes) ? SKPicture.Deserialize(bytes) : null) ?? ReadDrawing(file.Value)));

        var game = endedGames;
        if (recorded.Count == 0 && cache is not null)
            Task.Run(() => WriteCache(cache, stamp, all, game));
        return all;
    }

    /// <summary>Changes with any drawing and with Skia, whose recordings are not stable between versions.</summary>
    string Stamp() => $"{SkiaSharpVersion.Native} {FileStamp.Of(files.Values)}";

    static SKPicture? ReadDrawing(string file) => Path.GetExtension(file) == StillExtension ? ReadStill(file) : ReadSvg(file);

    static SKPicture? ReadStill(string file)
    {
        using var still = SKImage.FromEncodedData(file);
        if (still is null)
            return null;

        var area = SKRect.Create(still.Width / StillScale, still.Height / StillScale);
        var (far, low) = (area.Right - StillCut, area.Bottom - StillCut);
        using var builder = new SKPathBuilder();
        builder.AddPoly(
        [
            new(StillCut, 0), new(far, 0), new(area.Right, StillCut), new(area.Right, low),
            new(far, area.Bottom), new(StillCut, area.Bottom), new(0, low), new(0, StillCut),
        ]);

        using var outline = builder.Detach();
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(area);
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawImage(still, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return recorder.EndRecording();
    }

    static SKPicture? ReadSvg(string file)
    {
        try
        {
            using var svg = new SKSvg();
            using var recording = svg.FromSvg(File.ReadAllText(file))?.Serialize();
            return recording is null ? null : SKPicture.Deserialize(recording);
        }
        catch (Exception failure) when (failure is System.Xml.XmlException or IOException)
        {
            return null;
        }
    }

    static Dictionary<string, byte[]> ReadCache(string? cache, string stamp)
    {
        var recorded = new Dictionary<string, byte[]>();
        if (!File.Exists(cache))
            return recorded;

        try
        {
            using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(cache)));
            if (reader.ReadString() != stamp)
                return recorded;

            while (reader.BaseStream.Position < reader.BaseStream.Length)
                recorded[reader.ReadString()] = reader.ReadBytes(reader.ReadUInt16());
            return recorded;
        }
        catch (Exception failure) when (failure is FormatException || SafeFile.IsFileFailure(failure))
        {
            Log.Info($"The cache of the sprites is made anew: {failure.Message}");
            return [];
        }
    }

    void WriteCache(string cache, string stamp, Dictionary<string, Lazy<SKPicture?>> all, int game)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(stamp);
        foreach (var (name, picture) in all)
        {
            if (IsStill(name))
                continue;

            using var recording = picture.Value?.Serialize();
            if (recording is not { Size: <= ushort.MaxValue })
                continue;

            writer.Write(name);
            writer.Write((ushort)recording.Size);
            writer.Write(recording.AsSpan());
        }

        // The data folder of a game that has ended may be going at this very moment.
        lock (Writing)
        {
            if (game == endedGames)
                SafeFile.TryWrite(cache, bytes.ToArray());
        }
    }
}
