/// <summary>How the window's shape compares with the one that the screens were drawn for.</summary>
public sealed class DisplayManager : SingletonBehaviour<DisplayManager>, IManager
{
    public const int MANUALWIDTH = 1280;
    public const int MANUALHEIGHT = 720;
    public const float MANUALRATIO = (float)MANUALWIDTH / MANUALHEIGHT;

    /// <summary>No window has a notch.</summary>
    public static bool isIPhoneX => false;

    public static float SCREENRATIO => (float)Screen.Width / Screen.Height;

    /// <summary>Above 1 in a window that is narrower than 16:9.</summary>
    public static float DIFFRATIO => MANUALRATIO / SCREENRATIO;

    /// <summary>A window can be resized at any time, so the ratios are worked out when asked for.</summary>
    public void Initialize()
    {
    }
}
