/// <summary>How a battle went for one hero: it chooses the pose, the camera and the banner.</summary>
public enum eResult
{
    Champion,
    Excellent,
    Good,
    Defeat,
}
