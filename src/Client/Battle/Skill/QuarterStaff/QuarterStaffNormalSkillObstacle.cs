namespace Brimzel.Character;

/// <summary>The ring of the normal staff: an enemy who stays in it is thrown backwards, again and again.</summary>
public sealed class QuarterStaffNormalSkillObstacle : ObstacleObject, IContact
{
    /// <summary>The fixed steps inside after which a character is thrown back.</summary>
    public const int MAXSTACK = 10;

    const float PushSeconds = 0.1f;
    const float PushDistance = 1.5f;

    readonly Dictionary<short, int> _inAreaCount = [];

    public void Stay(Collider mine, Collider other)
    {
        if (Character.On(other) is not { IsLive: true } intruder || !intruder.IsControlMe()
            || HeroManager.Instance.IsSameTeam(Owner, intruder))
        {
            return;
        }

        var steps = _inAreaCount.GetValueOrDefault(intruder.Index) + 1;
        _inAreaCount[intruder.Index] = steps % MAXSTACK;
        if (steps == MAXSTACK)
            intruder.ForceMove(CharacterMove.Backward, PushSeconds, PushDistance, CharacterMove.EaseType.linear);
    }

    public void Exit(Collider mine, Collider other)
    {
        if (Character.On(other) is { } leaver && !other.CompareTag(eMapObjectTag.MyTeamHero))
            _inAreaCount.Remove(leaver.Index);
    }

    protected override void OnHide() => _inAreaCount.Clear();
}
