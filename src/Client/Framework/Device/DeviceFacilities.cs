namespace Tolvan;

/// <summary>How the device is connected.</summary>
public static class NetworkInfo
{
    public static bool IsActiveVPN() => Device.Current.Facts.UsesVpn;

    public static string GetNetworkOperatorName() => Device.Current.Facts.Operator;
}

/// <summary>The system's short line of text.</summary>
public static class Toast
{
    public static void ShowToast(string text) => Device.Current.Toast(text);
}

/// <summary>Hands a text, and perhaps a picture, to whatever the player shares things with.</summary>
public static class Share
{
    public static void OpenShareDialog(string title, string text, Texture? image = null) =>
        Device.Current.Share(title, text, image?.ToPng());

    /// <summary>A picture is handed over itself; of any other file the device can only pass on the path.</summary>
    public static void OpenShareDialog(string title, string text, string filePath, string fileType)
    {
        if (fileType == "image/png")
            Device.Current.Share(title, text, File.ReadAllBytes(filePath));
        else
            Device.Current.Share(title, $"{text}\n{filePath}");
    }

    public static Texture duplicateTexture(Texture image, int width, int height) => image.Scaled(width, height);
}

/// <summary>An application's page in the store.</summary>
public static class StorePage
{
    public static void OpenAppInStore(string applicationId) => Device.Current.OpenStorePage(applicationId);
}

/// <summary>The player's own pictures.</summary>
public static class Gallery
{
    const string StoragePermission = "android.permission.WRITE_EXTERNAL_STORAGE";

    /// <summary>Above this API level saving a picture needs no permission.</summary>
    const int LastLevelThatAsks = 28;

    /// <summary>0 on a device that has none.</summary>
    public static int GetAndroidSDKLevelInt() => Device.Current.Facts.ApiLevel;

    public static void CheckPermissionAndSaveImage(Texture image, string album, string fileName, Action<bool>? callback)
    {
        var png = image.ToPng();
        if (GetAndroidSDKLevelInt() > LastLevelThatAsks)
            Save(isAllowed: true);
        else
            Device.Current.RequestPermission(StoragePermission, Save);

        void Save(bool isAllowed)
        {
            if (isAllowed)
                Device.Current.SaveToGallery(png, album, fileName, callback);
            else
                callback?.Invoke(false);
        }
    }
}
