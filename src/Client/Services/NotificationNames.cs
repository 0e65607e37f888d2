namespace Brimzel.String.Notification;

/// <summary>
/// The notifications of a battle's flow. <see cref="DeadHero"/> says in its <c>bValue</c> whether the hero is the player's own.
/// </summary>
public static class GameMessage
{
    public const string GameReady = nameof(GameReady);
    public const string BattleStart = nameof(BattleStart);
    public const string RoundReady = nameof(RoundReady);
    public const string RoundStart = nameof(RoundStart);
    public const string RoundEnd = nameof(RoundEnd);
    public const string DeadHero = nameof(DeadHero);
    public const string UpdateBuffState = nameof(UpdateBuffState);
    public const string UpdateDamageBuffStack = nameof(UpdateDamageBuffStack);
    public const string AttackLevelUp = nameof(AttackLevelUp);
    public const string UpdateGameCredit = nameof(UpdateGameCredit);
    public const string FinalStatePassUpdate = nameof(FinalStatePassUpdate);
    public const string RefreshPingUI = nameof(RefreshPingUI);
}

/// <summary>The notifications of the battle's controls. Those about a play item carry its slot, 1 or 2, in <c>sbValue</c>.</summary>
public static class DPadControl
{
    public const string FireUseGuideCancel = nameof(FireUseGuideCancel);
    public const string FireChangePlayItem = nameof(FireChangePlayItem);
    public const string FireSupplyRemovePlayItem = nameof(FireSupplyRemovePlayItem);
    public const string FireSupplyLeveUpPlayItem = nameof(FireSupplyLeveUpPlayItem);
    public const string ShowSpecialSkillStopButton = nameof(ShowSpecialSkillStopButton);
    public const string SpecialSkillCountUpdate = nameof(SpecialSkillCountUpdate);
    public const string ShowCoolTimeEffect = nameof(ShowCoolTimeEffect);
}
