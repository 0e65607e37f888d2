public partial class Option
{
    /// <summary>The settings that act on something when they change.</summary>
    public enum eOptionType
    {
        FPSSetting,
        QualitySetting,
        AttackType,
        Language,
        BmgVolume,
        EffectVolume,
        VoiceVolume,
        ServerZone,
    }

    /// <summary>The quality of the picture; with none chosen, the server is asked.</summary>
    public enum eQuality
    {
        None = -1,
        High,
        Medium,
        Low,
    }

    /// <summary>30, 45 or 60 frames a second.</summary>
    public enum eFPS
    {
        Low,
        Medium,
        High,
    }

    /// <summary>The reminders a player can ask for; each value is also the id of its notification.</summary>
    [Flags]
    public enum eLocalPush
    {
        None = 0,
        BattleStarEventStart = 1,
        BattleStarEventReward = 2,
        RankingTwoEnd = 4,
    }

    /// <summary>Whether the joystick stays in its corner or comes to the thumb.</summary>
    public enum eJoystick
    {
        Fixed,
        Movement,
    }

    /// <summary>Whether an attack finds its target or is aimed by hand.</summary>
    public enum eAttackType
    {
        AutoTarget,
        Direction,
    }
}
