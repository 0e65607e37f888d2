/// <summary>The ids of the material properties that the game drives, as a <see cref="Renderer"/> takes them.</summary>
public sealed class ShaderPropertyToID : Singleton<ShaderPropertyToID>
{
    /// <summary>
    /// Each id is looked up once, when the first use of Instance makes this object, and then stays
    /// fixed. ReleaseInstance, which a game reset also calls, drops the object, so the next use of
    /// Instance looks them all up again.
    /// </summary>
    public int Flow { get; } = ShaderProperty.Id("_Flow");
    /// <summary>
    /// The property's name differs from the shader's: the id belongs to "_SubFlow", and only the
    /// string decides which one is found.
    /// </summary>
    public int SubFlowlow { get; } = ShaderProperty.Id("_SubFlow");
    public int MatCapA { get; } = ShaderProperty.Id("_MatCapA");
    public int MatCapB { get; } = ShaderProperty.Id("_MatCapB");
    public int MatCapC { get; } = ShaderProperty.Id("_MatCapC");
    public int MatRim { get; } = ShaderProperty.Id("_MatRim");
    public int RimFactor { get; } = ShaderProperty.Id("_RimFactor");
    public int Disappear { get; } = ShaderProperty.Id("_Disappear");
    /// <summary>
    /// Inside this class the bare name Color means this int and not the Color type.
    /// </summary>
    public int Color { get; } = ShaderProperty.Id("_Color");
    public int Cloaking { get; } = ShaderProperty.Id("_Cloaking");
    public int Rim_Range { get; } = ShaderProperty.Id("_Rim_Range");
    public int Rim_Color { get; } = ShaderProperty.Id("_Rim_Color");
    public int ShineOpacity { get; } = ShaderProperty.Id("_ShineOpacity");
    public int RadialGage { get; } = ShaderProperty.Id("_RadialGage");
    public int Radial_A_Size { get; } = ShaderProperty.Id("_Radial_A_Size");
    public int Radial_B_Size { get; } = ShaderProperty.Id("_Radial_B_Size");
    /// <summary>
    /// A and B have separate ids for X and Y, so a move along both axes needs two of them.
    /// </summary>
    public int MoveA_X { get; } = ShaderProperty.Id("_MoveA_X");
    public int MoveA_Y { get; } = ShaderProperty.Id("_MoveA_Y");
    public int MoveB_X { get; } = ShaderProperty.Id("_MoveB_X");
    public int MoveB_Y { get; } = ShaderProperty.Id("_MoveB_Y");
    public int Halo { get; } = ShaderProperty.Id("_Halo");
    public int Hidden_Color { get; } = ShaderProperty.Id("_Hidden_Color");
    public int Glow_Main_Color { get; } = ShaderProperty.Id("_Glow_Main_Color");
    public int GlobalTime { get; } = ShaderProperty.Id("_GlobalTime");
}
