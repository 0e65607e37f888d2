/*
 * Fires a bot's special skill once on entering the state, then stays while the skill moves the
 * bot. Aim turns the skill's guide data into a point and an angle, using the bot's own target or
 * else the one AnyoneFor finds. OnUpdate chases the target during such a move and otherwise hands
 * back to the deciding state.
 */
namespace Brimzel.Character.AI;

/// <summary>A bot aims and fires its weapon's skill, and steers it at its target if it is one that can be steered.</summary>
public sealed class CharacterSpecialSkillState(Hero bot) : CharacterFsmState(bot)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        bot.StopMove(isNetSyncClear: false);

        var (aim, angle) = Aim(bot.SpecialSkill!.GetCurrentSkillData());
        bot.FireSpecialSkillForAI(aim.X, aim.Z, angle);
    }

    public override void OnUpdate()
    {
        // This case comes first, so a bot that cannot move stays in this state, even if its skill
        // has ended, until it can move again.
        if (!bot.IsCanMove)
            Mind.ResetPath();
        else if (!bot.IsSpecialSkillMove)
            Mind.ChangeState(CharacterAI.Deciding);
        else if (bot.AiTarget is { } target && Mind.ReadyToWalk())
            Mind.Chase(target);
    }

    (Vector3 Point, float Angle) Aim(Design.Skill skill)
    {
        var here = bot.Node.WorldPosition;
        if (skill.GuideUiPointerType < 1)
            return (here, 0);

        // The bot's current target is taken without a check of range or team. With nobody to aim
        // at, the skill goes off at the bot's own place, facing ahead.
        if ((bot.AiTarget ?? AnyoneFor(skill)) is not { } aimed)
            return (here, bot.Node.Yaw);

        var there = aimed.Node.WorldPosition;
        // A directional skill needs a point at its full radius, not at the target. From (0, 0, 0)
        // towards (3, 0, 4) with radius 10 that is (6, 0, 8); radius 0 counts as 1.
        if ((eGuideUIRotateType)skill.GuideUiRotate is eGuideUIRotateType.Direction or eGuideUIRotateType.DirectionArea)
            there = here + ((there - here).Normalized() * (skill.GuideUiRangeRadius == 0 ? 1 : skill.GuideUiRangeRadius));

        return (there, bot.YawTo(aimed));
    }

    /// <summary>The nearest in the skill's range of those it is meant for; any hero goes before any monster.</summary>
    Character? AnyoneFor(Design.Skill skill)
    {
        var meant = (eGuideUiTarget)skill.GuideUiTarget;
        if (meant == eGuideUiTarget.Me)
            return bot;

        return Nearest(HeroManager.Instance.AllHeros) ?? Nearest(HeroManager.Instance.Monsters.Values);

        // Drops teammates when the skill is meant for enemies, and the others when it is meant for
        // friends. MinBy gives null when nobody is left, which sends the search on from heroes to
        // monsters.
        Character? Nearest(IEnumerable<Character> candidates) => candidates
            .Where(other => other != bot && meant != (bot.IsMyTeam(other) ? eGuideUiTarget.Enemy : eGuideUiTarget.Friend))
            .Where(other => Utils.IsCanTargeting(other) && !Utils.IsHideTarget(bot, other))
            .Where(other => bot.IsWithin(skill.GuideUiRangeRadius, other))
            .MinBy(other => bot.SquaredDistanceTo(other));
    }
}
