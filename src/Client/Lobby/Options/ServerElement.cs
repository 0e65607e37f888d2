using Tolvan;

/// <summary>A place where battles run, and how long a message takes to get there.</summary>
public sealed class ServerElement : ChoiceElement
{
    public Sprite pingColor = null!;
    public Label speed = null!;

    public void Set(ServerLocationInfo location)
    {
        name.Text = GameTextManager.GetText(location.NameKey ?? "");
        speed.Text = location.PingSpeed < 0 ? "" : $"({location.PingSpeed}ms)";
        pingColor.SpriteName = location.PingSpeed switch
        {
            < 0 => "Option_Ping_Grey",
            <= GameConfig.PingSpeedFastMAX => "Option_Ping_Green",
            <= GameConfig.PingSpeedNormalMAX => "Option_Ping_Yellow",
            _ => "Option_Ping_Red",
        };
    }
}
