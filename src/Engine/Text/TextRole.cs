namespace Engine;

/// <summary>What a text is for; it gives a label its size, face, spacing and capitals unless the label names its own.</summary>
public enum TextRole
{
    None,
    Banner,
    PageTitle,
    PanelTitle,
    MainButton,
    Button,
    Name,
    Caption,
    Note,
    Body,
}

/// <summary>The type of one role.</summary>
readonly record struct RoleStyle(float Size, Face? Face, float Spacing = 0, bool Capitals = false)
{
    public static RoleStyle Of(TextRole role) => role switch
    {
        TextRole.Banner => new(84, Engine.Face.ExtraBold, 0.5f, Capitals: true),
        TextRole.PageTitle => new(32, Engine.Face.ExtraBold, 0.5f, Capitals: true),
        TextRole.PanelTitle => new(26, Engine.Face.ExtraBold, 0.5f, Capitals: true),
        TextRole.MainButton => new(26, Engine.Face.ExtraBold, 0.3f),
        TextRole.Button => new(19, Engine.Face.ExtraBold, 0.3f),
        TextRole.Name => new(20, Engine.Face.Bold),
        TextRole.Caption => new(16, Engine.Face.SemiBold),
        TextRole.Note => new(14, Engine.Face.SemiBold),
        TextRole.Body => new(16, Engine.Face.Body),
        _ => new(20, null),
    };

    /// <summary>The face of a text without a role: the larger, the heavier.</summary>
    public static Face FaceForSize(float size) => size switch
    {
        >= 24 => Engine.Face.ExtraBold,
        >= 17 => Engine.Face.Bold,
        _ => Engine.Face.SemiBold,
    };
}
