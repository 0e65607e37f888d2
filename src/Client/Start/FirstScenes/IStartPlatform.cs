namespace Client;

/// <summary>How the player has answered the system's request for a permission.</summary>
public enum PermissionAnswer
{
    Granted,
    Denied,
    DeniedForGood,
}

/// <summary>What the first scene asks of the system before the game may start.</summary>
public interface IStartPlatform
{
    bool HasStoreServices { get; }

    /// <summary>The system's API level; 0 when it is unknown.</summary>
    int SdkLevel { get; }

    /// <summary>Bytes of game data that lie beside the program; below 1 when there are none.</summary>
    long ExpansionFileSize { get; }

    void MakeStoreServicesAvailable(Action tried);

    bool CanReachExpansionFile();

    /// <summary>Makes sure that the file is there, and reports on the main thread.</summary>
    void FetchExpansionFile(DeviceCheckController listener);

    bool IsGranted(string permission);

    /// <summary>May answer on any thread.</summary>
    void RequestPermission(string permission, Action<PermissionAnswer> answered);

    void OpenSettings();

    void Restart();
}
