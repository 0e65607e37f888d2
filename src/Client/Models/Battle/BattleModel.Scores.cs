using Tolvan;
using EquipmentModel = Brimzel.Character.EquipmentModel;

// The scoreboard of the battle, which outlives its scene for the result screens.
public partial class BattleModel
{
    const sbyte NoTeam = -1;

    /// <summary>By hero index, in the order in which the heroes were made.</summary>
    public Dictionary<short, BattleScore> BattleScores { get; } = [];

    /// <summary>Raised when the heroes of the scene are to report their kills and deaths.</summary>
    public static Signal Counting { get; } = new();

    public sbyte MyTeam { get; private set; } = NoTeam;

    public void MakeBattleScore(HeroInfo heroInfo)
    {
        if (BattleScores.ContainsKey(heroInfo.HeroIndex))
            return;

        BattleScores[heroInfo.HeroIndex] = new BattleScore(heroInfo) { rank = BattleScores.Count + 1 };
        if (heroInfo.PlayerId == OwnId)
            MyTeam = heroInfo.Team;
    }

    public void SetKillScore(short heroIndex, int killCount) => BattleScores.GetValueOrDefault(heroIndex)?.kill = killCount;

    public void SetDeathScore(short heroIndex, int deathCount) => BattleScores.GetValueOrDefault(heroIndex)?.death = deathCount;

    /// <summary>Takes the kills and deaths from the heroes of the scene, and ranks them.</summary>
    public void SaveBattleScore()
    {
        isLobbyEffectBattleReward = ShowsGains;
        Counting.Raise();
        SortRankBattleScore();
    }

    /// <summary>Ranks by kills alone; of equals, the hero made first.</summary>
    public void SortRankBattleScore()
    {
        foreach (var (place, score) in BattleScores.Values.OrderByDescending(score => score.kill).Index())
            score.rank = place + 1;
    }

    public void ClearBattleScores()
    {
        MyTeam = NoTeam;
        BattleScores.Clear();
    }

    /// <summary>A hero's line on the scoreboard.</summary>
    public sealed class BattleScore
    {
        public int rank;
        public long playerId;
        public PlayerIconInfo? playerIconInfo;
        public sbyte team;
        public EquipmentModel? weaponModel;
        public int kill;
        public int death;
        public HeroInfo? heroInfo;

        public BattleScore()
        {
        }

        public BattleScore(HeroInfo hero)
        {
            heroInfo = hero;
            playerId = hero.PlayerId;
            playerIconInfo = hero.PlayerIconInfo;
            team = hero.Team;
            if (hero.EquipInfos?.Find(IsKnownWeapon) is { } weapon)
                weaponModel = new EquipmentModel(eEquipParts.Weapon, weapon);
        }

        public bool IsMine() => playerId == OwnId;

        public bool IsMyTeam() => team == ModelCenter.Battle.MyTeam;

        static bool IsKnownWeapon(EquipSimpleInfo item) =>
            Loadout.IsWeaponId(item.Id) && GearData.Instance.GetData(item.Id) is not null;
    }
}
