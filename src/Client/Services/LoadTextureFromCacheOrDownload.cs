using System.ComponentModel;

/// <summary>Fetches pictures for the screens: banners are kept on the device by version, portraits in memory only.</summary>
public sealed class LoadTextureFromCacheOrDownload : SingletonBehaviour<LoadTextureFromCacheOrDownload>
{
    readonly Dictionary<string, Texture> cashedProfiles = [];
    readonly Dictionary<(eCacheType Type, int Id), Texture> cashedTextures = [];
    Texture? myProfileTexture;

    /// <summary>What a picture is for; the description names its folder.</summary>
    public enum eCacheType
    {
        None,

        [Description("Images/BannerPopup")]
        BannerPopup,

        [Description("Images/BannerPanel")]
        BannerPanel,
    }

    /// <summary>Nobody is called when there is no picture to be had. Without a type and an id nothing is kept.</summary>
    public void GetTexture(
        string url, Action<int, Texture> onFinished, eCacheType type = eCacheType.None, int id = 0, int version = 0)
    {
        if (type == eCacheType.None || id <= 0)
            Fetch(url, Deliver);
        else if (cashedTextures.TryGetValue((type, id), out var known))
            onFinished(id, known);
        else
            FetchThroughFile(url, FileOf(type, id, version), texture => Deliver(Remember(cashedTextures, (type, id), texture)));

        void Deliver(Texture? texture)
        {
            if (texture != null)
                onFinished(id, texture);
        }
    }

    /// <summary>Answers null when there is no picture to be had.</summary>
    public void GetProfileTexture(bool isMine, string url, Action<string, Texture?> onFinished)
    {
        if ((isMine ? myProfileTexture : null) is { } known || cashedProfiles.TryGetValue(url, out known))
        {
            onFinished(url, known);
            return;
        }

        Fetch(url, texture =>
        {
            if (isMine)
                myProfileTexture ??= texture;

            onFinished(url, Remember(cashedProfiles, url, texture));
        });
    }

    /// <summary>Forgets all but the player's own portrait.</summary>
    public void Clear()
    {
        cashedTextures.Clear();
        cashedProfiles.Clear();
    }

    static Texture? Remember<TKey>(Dictionary<TKey, Texture> cache, TKey key, Texture? texture) where TKey : notnull
    {
        if (texture != null)
            cache.TryAdd(key, texture);

        return texture;
    }

    static FileInfo FileOf(eCacheType type, int id, int version) =>
        new(Path.Combine(Game.DataFolder, Utils.StringValueOfEnum(type), $"{id}", $"{version}"));

    static void Fetch(string url, Action<Texture?> then) =>
        Download.Get(url, download => then(download.Succeeded ? Texture.Decode(download.Bytes) : null));

    /// <summary>Only what has arrived whole and is a picture is written, so that a bad download is tried again.</summary>
    static void FetchThroughFile(string url, FileInfo file, Action<Texture?> then)
    {
        if (ReadOrClear(file) is { } stored)
        {
            then(stored);
            return;
        }

        Download.Get(url, download =>
        {
            var texture = download.Succeeded ? Texture.Decode(download.Bytes) : null;
            if (texture != null)
                SafeFile.TryWrite(file.FullName, download.Bytes);

            then(texture);
        });
    }

    /// <summary>When the file is no picture or not there, its folder is emptied of other versions too.</summary>
    static Texture? ReadOrClear(FileInfo file)
    {
        try
        {
            if (file.Exists && Texture.Decode(File.ReadAllBytes(file.FullName)) is { } texture)
                return texture;

            if (file.Directory is { Exists: true } folder)
                folder.Delete(recursive: true);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"A stored picture could not be read or removed: {failure.Message}");
        }

        return null;
    }
}

/// <summary>Compares the kinds of cached pictures.</summary>
public sealed class eLoadTextureTypeComparer : EnumComparer<LoadTextureFromCacheOrDownload.eCacheType>;
