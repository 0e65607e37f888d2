/*
 * Starts an opening mission by noting it in the player's model and starting a game with two hero
 * records, one made from the player's current hero and one built from the mission's values.
 * Mission_1 later reads the same mission back to run the duel.
 */
using Brimzel.Design;
using Tolvan;

namespace Client;

/// <summary>The way into an opening mission: the player's hero with the weapon that it lends, and somebody to try it on.</summary>
static class MissionLaunch
{
    const int Map = 7;
    const int NoBattleMode = -1;
    /// <summary>
    /// Mission_1 looks the opponent up by this same number, so the two constants must change
    /// together.
    /// </summary>
    const short OpponentIndex = 2;
    const short WeaponLevel = 11;
    const short ArmorLevel = 25;
    const short OpponentArmorLevel = 23;

    public static void Start(MissionMode mission)
    {
        // Must be set before the game starts, because the mission's script reads it from here.
        ModelCenter.Player.currentMissionMode = mission;
        GameManager.Instance.StartGame(
            eGameMode.OpeningMission, Map, 0, NoBattleMode, eBattleMatchType.BattleRoyal, 0, [PlayerFor(mission), OpponentFor(mission)]);
    }

    static HeroInfo PlayerFor(MissionMode mission)
    {
        var player = ModelCenter.Player;
        var hero = player.CurrentHero;
        var record = ModelCenter.Hero.MakeMyHeroInfo(
            hero?.GetCurrentEquipSimpleInfos(), hero?.GetCurrentSkinSimpleInfos(), player.SelDroneId, selEmoticonId: 1);
        // Without a hero or any equipment the record is returned as it is, and no weapon is lent.
        if (hero?.GetCurrentEquipSimpleInfos() is not { Count: > 0 })
            return record;

        foreach (var item in record.EquipInfos!)
        {
            // Only the weapon is exchanged for the mission's; everything else worn keeps its id
            // and gets the armor level.
            if (Loadout.IsWeaponId(item.Id))
                (item.Id, item.Lv) = (mission.ConditionValue1, WeaponLevel);
            else
                item.Lv = ArmorLevel;
        }

        return record;
    }

    /// <summary>
    /// The armor is three consecutive ids: a ConditionValue3 of 100 gives 100, 101 and 102.
    /// Missions 3 to 6 meet the female hero, the others the male one.
    /// </summary>
    static HeroInfo OpponentFor(MissionMode mission) => new()
    {
        PlayerId = GameConfig.BotHeroSuid,
        PlayerIconInfo = new PlayerIconInfo { Nickname = GameTextManager.GetText(GameTextTag.ai_character_name_1) },
        HeroId = mission.Id is >= 3 and <= 6 ? GameConfig.MainTutorialHeroFeMaleId : GameConfig.MainTutorialHeroMaleId,
        Team = 1,
        HeroIndex = OpponentIndex,
        SyncInfo = new SyncInfoHero(),
        SelEmoticonId = 1,
        EquipInfos =
        [
            Item(mission.ConditionValue1, WeaponLevel),
            .. Enumerable.Range(mission.ConditionValue3, 3).Select(armor => Item(armor, OpponentArmorLevel)),
        ],
    };

    static EquipSimpleInfo Item(int id, short level) => new() { Id = id, Lv = level, SelColor = 1 };
}
