/*
 * Calls on its summon area when a hero driven by this client steps in, then switches itself off.
 * SetSummonAreaTrigger must come first: it links the area, sizes the box and arms it. The area's
 * signal also disarms it, so a trigger set off on another client goes dark here too.
 */
namespace Brimzel.Map;

/// <summary>The volume that wakes a summon area's monsters, once.</summary>
public sealed class SummonAreaTrigger : MapObject, IContact
{
    public Renderer stone = null!;

    SummonArea? targetSummonArea;

    BoxCollider Box => field ??= Node.Ensure<BoxCollider>();

    public override eType GetObjType() => eType.SummonAreaTrigger;

    public void SetSummonAreaTrigger(int dataId, SummonArea summonArea)
    {
        targetSummonArea = summonArea;
        summonArea.OnChangedState.Add(TargetSummonArea_OnChangedState);
        if (SummonAreaTriggerData.Instance.GetData(dataId) is { } row)
            Box.Size = new Vector3(row.TriggerWidth, row.TirggerSize, row.TriggerHeight);

        Box.Enabled = true;
    }

    public void TargetSummonArea_OnChangedState()
    {
        Box.Enabled = false;
        stone.Set(Shader.ShineOpacity, 0);
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        // Only the client that controls the hero goes on, so the others do not propose places for
        // the same entry.
        if (!Box.Enabled || other.AsHero() is not { } hero || !hero.IsControlMe())
            return;

        Box.Enabled = false;
        targetSummonArea?.CreateMonster(hero);
    }
}
