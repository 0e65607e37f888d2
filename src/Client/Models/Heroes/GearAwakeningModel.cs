namespace Brimzel.Character;

/// <summary>The grade of the weapon in a character's hand, and the two abilities that its awakening rolled.</summary>
public sealed class GearAwakeningModel
{
    public eEquipmentAwakening Awakening { get; set; }
    public byte Awakening1Type { get; set; }
    public float Awakening1Value { get; set; }
    public byte Awakening2Type { get; set; }
    public float Awakening2Value { get; set; }
}
