/// <summary>The system's clipboard, to which room numbers and player codes are copied.</summary>
public static class ClipboardHelper
{
    public static string ClipBoard
    {
        get => Device.Current.Clipboard;
        set => Device.Current.Clipboard = value;
    }
}
