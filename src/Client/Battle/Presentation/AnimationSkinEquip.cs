/// <summary>Marks a skin that moves by itself, and so is hung on its part whole instead of lending it a mesh.</summary>
public sealed class AnimationSkinEquip : Component
{
    public SkinnedMaterialsConverter skin = null!;
}
