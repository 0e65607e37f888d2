/*
 * Keeps a list of hung effect nodes for each equipment part, so that a skin's effects can go when
 * its part changes. InitEffect has to run for a part before SetEffectParent does: it destroys what
 * the part wore and opens an empty list. SetEffectParent then picks the bone, enters the node in
 * that list and hangs it there.
 */
using Tolvan;

/// <summary>Hangs the effects of skins on a lobby hero, and takes them off with their skin.</summary>
public sealed class LobbyCharacterEffectModule : Component
{
    readonly Dictionary<eEquipParts, List<Node>> worn = [];

    // The template names these itself, since bones have the same names.
    public Node? root { get; set; }

    public Node? body { get; set; }

    public Node? head { get; set; }

    public Node? leftForearm { get; set; }

    public Node? rightForearm { get; set; }

    public Node? leftWeapon { get; set; }

    public Node? rightWeapon { get; set; }

    public void InitEffect(eEquipParts part)
    {
        foreach (var effect in worn.GetValueOrDefault(part, []))
            effect.DestroyNow();

        worn[part] = [];
    }

    public void SetEffectParent(eEquipParts part, LobbyCharacterEffectInfo info)
    {
        var point = info.pos switch
        {
            eEffectPos.Root => root,
            eEffectPos.Body => body,
            eEffectPos.Head => head,
            eEffectPos.ArmLeft => leftForearm,
            eEffectPos.ArmRight => rightForearm,
            eEffectPos.WeaponLeft => leftWeapon,
            eEffectPos.WeaponRight => rightWeapon,
            _ => null,
        };
        // A position without a bone leaves the node where it was, and off the list.
        if (point == null)
            return;

        // Only listed nodes are found by the next InitEffect for this part.
        worn.GetValueOrDefault(part)?.Add(info.Node);
        info.Node.Attach(point);
        info.Node.SetLayers(point.Layer);
        (info.Node.Position, info.Node.Rotation, info.Node.Scale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }
}
