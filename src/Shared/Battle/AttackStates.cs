using Tolvan;
using static eBehaviourState;

namespace Shared;

/// <summary>The states in which a fighter strikes: each attack and each skill has one of its own.</summary>
public static class AttackStates
{
    extension(eBehaviourState state)
    {
        public bool IsAttack => state is >= Attack1 and <= Attack8;

        public bool IsAttackOrSkill => state is >= Attack1 and <= SpecialSkill2;

        /// <summary>The attack or skill that is made in that state.</summary>
        public eAttackNum Attack => eAttackNum.Attack1 + (sbyte)(state - Attack1);
    }

    extension(eAttackNum attack)
    {
        /// <summary>The state in which that attack or skill is made.</summary>
        public eBehaviourState State => Attack1 + (short)(attack - eAttackNum.Attack1);
    }
}
