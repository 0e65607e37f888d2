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
}
