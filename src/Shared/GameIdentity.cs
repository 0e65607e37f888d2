namespace Shared;

/// <summary>What the game calls itself in window titles, folders and pages.</summary>
public static class GameIdentity
{
    public const string Name = "Brimzel";
    public const string Version = "1.0.0";
}
