namespace Shared;

/// <summary>What a daily or weekly challenge counts: the meaning of its category, which only the servers read.</summary>
public enum ChallengeGoal
{
    None,
    PlayBattles,
    FinishInTopThree,
    WinBattles,
    DefeatHeroes,
    DefeatMonsters,
    CollectCredits,
    PlayTeamBattles,
}
