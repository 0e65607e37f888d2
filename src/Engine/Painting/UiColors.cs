using System.Buffers.Binary;

namespace Engine;

/// <summary>The colours of the screens: cut basalt, bone for text, and jade for what to do next.</summary>
public static class UiColors
{
    public static readonly Color Ink = Color.FromRgb(0x0A1114);
    public static readonly Color Basalt1 = Color.FromRgb(0x111B20);
    public static readonly Color Basalt2 = Color.FromRgb(0x1A272E);
    public static readonly Color Basalt3 = Color.FromRgb(0x26373F);
    public static readonly Color Basalt4 = Color.FromRgb(0x37505A);
    public static readonly Color Edge = Color.FromRgb(0x547280);
    public static readonly Color Stone = Color.FromRgb(0x9DB1B8);
    public static readonly Color Bone = Color.FromRgb(0xF3EEE2);
    public static readonly Color Jade = Color.FromRgb(0x25D3A4);
    public static readonly Color Gold = Color.FromRgb(0xFFC233);
    public static readonly Color Gem = Color.FromRgb(0x52C4FF);
    public static readonly Color Enemy = Color.FromRgb(0xE5533F);

    /// <summary>
    /// The tone in which a colour is painted. Pure ones, by which the game tells good from bad, would glare on basalt.
    /// A fade from or to one must be given the tone, or it jumps there.
    /// </summary>
    public static Color Painted(Color color)
    {
        uint? tone = (BinaryPrimitives.ReverseEndianness(color.Pack()) >> 8) switch
        {
            0xFF0000 => 0xFF6F5E,
            0x00FF00 or 0x0CFF00 => 0x3FDDB0,
            0x00F0FF or 0x00EAFF or 0x00FFFF => 0x6FCFFF,
            0x00D2FF => 0x52C4FF,
            0xFFFC00 or 0xFFEB04 => 0xFFD24D,
            0xFF00FF or 0xFF00FC => 0xC989FF,
            0xE500E2 => 0xA874E8,
            0xF000FF or 0xFF00F6 => 0x7A35D6,
            0x6000FF or 0x4E0059 => 0x4A1C9E,
            0x518000 => 0x0A3A2E,
            _ => null,
        };
        return tone is { } rgb ? Color.FromRgb(rgb) with { A = color.A } : color;
    }
}
