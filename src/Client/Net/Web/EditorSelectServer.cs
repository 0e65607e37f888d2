/// <summary>A developer's note of the server and the version that a scene is meant for.</summary>
public sealed class EditorSelectServer : SingletonBehaviour<EditorSelectServer>
{
    public WebManager.eServerType serverType { get; set; } = WebManager.eServerType.Development;
    public string applicationVersion { get; set; } = "1.0.0";
}
