/// <summary>Switches its node's renderer among prepared materials.</summary>
public class MaterialsConverter : Component
{
    public Material[] materials { get; set; } = [];

    public Renderer mRenderer => field ??= Node.Ensure<Renderer>();

    /// <summary>An index without a material changes nothing.</summary>
    public void SetMaterial(int index)
    {
        if (index >= 0 && index < materials.Length)
            mRenderer.Material = materials[index];
    }

    public void Enable() => mRenderer.Enabled = true;

    public void Disable() => mRenderer.Enabled = false;
}

/// <summary>The converter of a body's part, which can take over the whole look of another.</summary>
public sealed class SkinnedMaterialsConverter : MaterialsConverter
{
    public void ChangeMeshMaterials(MaterialsConverter converter)
    {
        mRenderer.Mesh = converter.mRenderer.Mesh;
        mRenderer.Material = converter.mRenderer.Material;
        materials = converter.materials;
    }
}
