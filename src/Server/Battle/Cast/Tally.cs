/*
 * Holds counters that other classes raise as the battle goes on, such as Deaths for deaths and
 * damage and Hits for skills used; it checks nothing itself.
 */
namespace Server;

/// <summary>What one hero has done in a battle. Achievements, quests and the reward are all read off it.</summary>
sealed class Tally
{
    public int Kills { get; set; }
    public int KillsThisLife { get; set; }
    public int Deaths { get; set; }
    public int Score { get; set; }
    public bool HasFirstBlood { get; set; }
    public int MonsterKills { get; set; }
    public int EventMonsterKills { get; set; }
    public int GiantKills { get; set; }
    public int Parries { get; set; }
    /// <summary>
    /// Raised once a use has passed the checks in Hits, whether or not the skill then fires.
    /// </summary>
    public int SkillsUsed { get; set; }
    public bool HasGuarded { get; set; }
    /// <summary>
    /// Counts only wounds to standing enemies.
    /// </summary>
    public float DamageDealt { get; set; }
    public int SecondsAlive { get; set; }
    public int Relics { get; set; }
    public int CreditsEarned { get; set; }
    public int CreditsSpent { get; set; }
    public int SeasonQuestCount { get; set; }
    public int ChestPrizes { get; set; }
    public (int EquipmentId, int Amount) BonusCard { get; set; }
    public HashSet<short> Chests { get; } = [];
    public List<int> Achievements { get; } = [];
}
