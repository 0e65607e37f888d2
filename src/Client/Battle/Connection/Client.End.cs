/*
 * Closes a battle and keeps a spectator's view up to date. The end, the reward and the spectator's
 * result arrive as separate messages; each stores what must outlast the screen and touches the
 * scene only once the map is loaded. The sync messages then copy the watched heroes' state from
 * the server.
 */
namespace TolvanBattle;

// The end of the battle, and the watching of others. An end that comes while the map loads is left for the loader to find.
public sealed partial class Client
{
    static bool IsMapLoaded => MapManager.Instance.State == MapManager.eMapState.Loaded;

    public void Process(BattleEnd message)
    {
        // Set even while the map loads, so that a later BattleMembershipNull error no longer
        // throws the player back to the lobby.
        Net.SetProcessState(BattleNetManager.eProcessState.BattleEnd);
        // Without an own hero the team is null and the battle counts as lost.
        if (IsMapLoaded)
            Scene.BattleEnd(isWin: Heroes.MyHero?.HeroInfo.Team == message.WinTeam);
        else
            ModelCenter.Battle.BattleEndProtocol = message;
    }

    public void Process(BattleEndObserver message)
    {
        Net.SetProcessState(BattleNetManager.eProcessState.BattleEnd);
        // Saved whether or not the map is loaded, unlike BattleEnd, which is stored only when it
        // cannot be shown yet.
        ModelCenter.Battle.SaveBattleEndObserver(message);
        if (IsMapLoaded)
            Scene.BattleEnd(isWin: true);
    }

    public void Process(BattleReward message)
    {
        // Whoever returns is sent it again, in case it was lost. A duel brings one for each game.
        if (ModelCenter.Battle.BattleReward is not null && !MatchInfo.IsRoundMatch)
            return;

        // Booked before the map is checked: a reward that comes during loading must still reach
        // the models, though its screen is skipped.
        BattleRewards.Book(message);
        if (!IsMapLoaded)
            return;

        Scene.BattleReward(message);
        if (MatchInfo.IsRoundMatch)
            ModelCenter.Battle.CachingRoundCount = Scene.MatchInfo?.TotalScore() ?? 0;

        // The server gives a span in seconds, which is turned into a moment: 30 means half a
        // minute from now.
        Scene.ShowRoundResultUI(message, GameConfig.NowTime.AddSeconds(message.ArenaReMatchWaitSec));
    }

    public void Process(ReMatchBattle message) => Scene.ReMatchBattleStart();

    public void Process(ObserveHeroA message) => BattleScreen.battleWindow.spectatorMode.ObserveHero(message);

    public void Process(SyncForObserve message)
    {
        foreach (var unit in message.Units ?? [])
        {
            if (Heroes.FindHero(unit.HeroIndex) is not { } hero)
                continue;

            SetHitPoints(hero, unit.Hp, unit.HpMax);
            hero.SyncInfo.Stamina = unit.Stamina;
            hero.HeroInfo.SetStaminaMaxValue(unit.StaminaMax);
            hero.SpecialSkill?.IsSpecialSkillOn = unit.IsAbleSpecialSkillUse;
        }

        // The details below belong to the one hero being watched and are not in every message.
        if (message.HeroObserveInfo is not { } watched)
            return;

        var watchedHero = Heroes.FindHero(watched.HeroIndex);
        watchedHero?.HeroInfo.HaveCredit = watched.Credit;
        watchedHero?.SpecialSkill?.ChargeTime = watched.SpecialSkillChargeTime;
        watchedHero?.SpecialSkill?.SetUseTime(watched.SpecialSkillUseTime);
        BattleScreen.battleWindow.spectatorMode.UpdatePlayItemInfo(watched.PlayItems);
    }
}
