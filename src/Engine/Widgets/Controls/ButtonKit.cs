/*
 * Derives a button's disabled and pressed faces and its caption colour from the sprite name alone,
 * so renaming a sprite changes how Button and PressLook treat it.
 */
namespace Engine;

/// <summary>What the names of the kit's button sprites say about them.</summary>
static class ButtonKit
{
    public const string Hover = "Btn_Hover";

    const string Disabled = "Btn_Disable";

    public static bool HasFoot(string face) =>
        face.StartsWith("Btn_Enable", StringComparison.Ordinal) || face is "Btn_Square" or "Btn_Cancel" or "Btn_Buy" or Disabled;

    public static bool IsBright(string face) => face.StartsWith("Btn_Enable_0", StringComparison.Ordinal);

    /// <summary>
    /// Faces with a foot share one disabled sprite, returned without asking the atlas; for the
    /// others null makes Button turn the face grey.
    /// </summary>
    public static string? DisabledFace(string face) => HasFoot(face) ? Disabled : Existing($"{face}_Disable");

    public static string? PressedFace(string face) => Existing($"{face}_Press");

    /// <summary>Leaves a caption alone that has a colour of its own.</summary>
    public static void ColorCaption(Label? caption, string face)
    {
        // Alpha is levelled to 1 so that a faded caption still compares by colour; its own alpha
        // is put back below.
        if (caption?.Color.WithAlpha(1) is not { } color || !HasFoot(face))
            return;

        var readable = IsBright(face) ? UiColors.Ink : face == Disabled ? UiColors.Stone : UiColors.Bone;
        if (color == UiColors.Bone || color == UiColors.Ink || color == UiColors.Stone)
            caption.Color = readable.WithAlpha(caption.Alpha);
    }

    static string? Existing(string name) => SpriteAtlas.Has(name) ? name : null;
}
