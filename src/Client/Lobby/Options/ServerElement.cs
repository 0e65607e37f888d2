/*
 * Fills a server row with the place's name and its ping, coloured by speed. A negative ping has no
 * time to show, so the text stays empty and the mark grey; that case is tested first, since it
 * would also pass the limit for green.
 */
using Tolvan;

/// <summary>A place where battles run, and how long a message takes to get there.</summary>
public sealed class ServerElement : ChoiceElement
{
    static readonly Color Green = Color.FromRgb(0x3EDC6B);

    public Sprite pingColor = null!;
    public Label speed = null!;

    public void Set(ServerLocationInfo location)
    {
        name.Text = GameTextManager.GetOptional(location.NameKey);
        speed.Text = location.PingSpeed < 0 ? "" : $"({location.PingSpeed}ms)";
        (pingColor.SpriteName, speed.Color) = location.PingSpeed switch
        {
            < 0 => ("Option_Ping_Grey", UiColors.Stone),
            <= GameConfig.PingSpeedFastMAX => ("Option_Ping_Green", Green),
            <= GameConfig.PingSpeedNormalMAX => ("Option_Ping_Yellow", UiColors.Gold),
            _ => ("Option_Ping_Red", UiColors.Enemy),
        };
    }
}
