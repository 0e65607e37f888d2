/// <summary>The names of the material properties that the game drives, as a <see cref="Renderer"/> takes them.</summary>
public sealed class ShaderPropertyToID : Singleton<ShaderPropertyToID>
{
    public string Flow => "_Flow";
    public string SubFlowlow => "_SubFlow";
    public string MatCapA => "_MatCapA";
    public string MatCapB => "_MatCapB";
    public string MatCapC => "_MatCapC";
    public string MatRim => "_MatRim";
    public string RimFactor => "_RimFactor";
    public string Disappear => "_Disappear";
    public string Color => "_Color";
    public string Cloaking => "_Cloaking";
    public string Rim_Range => "_Rim_Range";
    public string Rim_Color => "_Rim_Color";
    public string ShineOpacity => "_ShineOpacity";
    public string RadialGage => "_RadialGage";
    public string Radial_A_Size => "_Radial_A_Size";
    public string Radial_B_Size => "_Radial_B_Size";
    public string MoveA_X => "_MoveA_X";
    public string MoveA_Y => "_MoveA_Y";
    public string MoveB_X => "_MoveB_X";
    public string MoveB_Y => "_MoveB_Y";
    public string Glow_Main_Color => "_Glow_Main_Color";
    public string GlobalTime => "_GlobalTime";
}
