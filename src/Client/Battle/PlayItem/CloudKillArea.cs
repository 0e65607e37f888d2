/*
 * Draws a poison cloud in the colours of its side and slows enemies inside it: Prepare stores team
 * and condition before the cloud is shown, OnShow colours it, and Stay applies the condition.
 */
namespace Brimzel.PlayItem;

using Character = Character.Character;

/// <summary>A cloud of poison, which also slows the enemies who walk in it.</summary>
public sealed class CloudKillArea : BuffAreaObject, IContact
{
    Design.ConditionEffect? _conditionEffectData;

    public sbyte ownerTeamIndex { get; private set; } = -1;

    public override void Prepare(Design.PlayItem item, sbyte ownerTeam) => Set(ownerTeam, (int)item.Variable2);

    public void Set(sbyte ownerTeamIndex, int buffId)
    {
        this.ownerTeamIndex = ownerTeamIndex;
        // May be null when the ID has no data; Stay then slows nobody.
        _conditionEffectData = ConditionEffectData.Instance.GetData(buffId);
    }

    public void Stay(Collider mine, Collider other)
    {
        if (isPlaying && _conditionEffectData is { } buff && Character.On(other) is { IsLive: true } walker && IsSlowed(walker))
            walker.BuffMgr.AddBuff(buff.Id);
    }

    protected override void OnShow()
    {
        // Needs the owner's team, so Prepare has to run before the cloud is shown.
        foreach (var part in ParticleSystemColorChange.Below(Node))
            part.ChangeColor(HeroManager.Instance.IsMyTeam(ownerTeamIndex));
    }

    /// <summary>
    /// Only a walker that this client controls is slowed here. One that already has the slowing
    /// state is passed over, so staying inside does not add the buff again at every contact.
    /// </summary>
    bool IsSlowed(Character walker) =>
        walker.IsControlMe() && !HeroManager.Instance.IsSameTeam(walker, ownerTeamIndex)
        && !walker.Has(eAbnormal.PlayItemAreaMoveSpeed) && !walker.Has(eAbnormal.HalberdLegendSkillTransform);
}
