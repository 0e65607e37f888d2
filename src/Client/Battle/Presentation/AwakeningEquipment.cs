/// <summary>The glow of an awakened weapon.</summary>
public sealed class AwakeningEquipment : Component
{
    public Node? AwakeningEffect { get; set; }
    public Node? GreateAwakeningEffect { get; set; }

    /// <summary>
    /// Lights the node that matches the level and puts out the other; any other level puts out
    /// both, and a node that is null is skipped.
    /// </summary>
    public void ShowAwakeningEffect(eEquipmentAwakening awakening)
    {
        AwakeningEffect?.Active = awakening == eEquipmentAwakening.Normal;
        GreateAwakeningEffect?.Active = awakening == eEquipmentAwakening.Great;
    }

    /// <summary>
    /// A child that is not found leaves the earlier reference in place.
    /// </summary>
    public void SetEffect()
    {
        AwakeningEffect = Node.Find("Effect") ?? AwakeningEffect;
        GreateAwakeningEffect = Node.Find("GreatEffect") ?? GreateAwakeningEffect;
    }
}
