using static eBehaviourState;

namespace Brimzel.Character;

/// <summary>What each behaviour state allows and means.</summary>
public static class BehaviourStates
{
    extension(eBehaviourState state)
    {
        public bool AllowsSteering => state is Idle or Move or FastMove or GuardOn or SheathWeapon or UnSheathWeapon;

        public bool AllowsActions => state is Idle or Move or FastMove or Emotion;

        /// <summary>Every client moves the character by itself in this state, so received positions are not followed.</summary>
        public bool MovesByItself => state.IsAttackOrSkill
            || state is Dash or Grab or GuardingGrab or Blow or KnockBack or KnockDown or BeParried or HalberdNormalSkillTarget;
    }
}
