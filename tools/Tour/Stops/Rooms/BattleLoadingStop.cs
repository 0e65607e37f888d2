/*
 * Shows loading screens without entering a battle: it fills the battle model with sample heroes,
 * opens the panel directly and shoots it at 40 percent. The model is cleared and filled before the
 * panel opens, so that nothing of the previous case remains. Sample derives a hero from its place
 * alone, without chance, so the heroes come out the same on each run.
 */
using static SceneLoadingPanel;

namespace Tour;

/// <summary>The loading screens of a free-for-all, the two team matches and a duel.</summary>
sealed class BattleLoadingStop : LobbyStop
{
    const int FirstPortrait = 101;

    static readonly string[] Names =
    [
        "Ashwalker", "Mira", "Thornback", "Old Flint", "Juniper", "Kestrel", "Bramble", "Sable", "Quill", "Tamsin", "Oakheart", "Wren",
    ];

    static readonly int[] Weapons = [10820, 10150, 10330, 10620, 10550, 10450, 10650, 10230];

    protected override void Visit()
    {
        Shoot("royal", eBattleMatchType.BattleRoyal, map: 1, heroes: 12, teams: 12);
        Shoot("teams", eBattleMatchType.TeamBattleRoyal, map: 3, heroes: 12, teams: 4);
        Shoot("deathMatch", eBattleMatchType.TeamDeathMatch, map: 4, heroes: 6, teams: 2);
        Shoot("duel", eBattleMatchType.SingleRoundMatch, map: 11, heroes: 2, teams: 2);

        void Shoot(string view, eBattleMatchType type, int map, int heroes, int teams)
        {
            ModelCenter.Battle.Clear();
            ModelCenter.Battle.SetBattleModeData(GameConfig.BattleModeId_NormalBattleRoyal, type);
            ModelCenter.Battle.SetCurrentBattleHeroInfos([.. Enumerable.Range(0, heroes).Select(place => Sample(place, teams))]);
            MapManager.Instance.SetMapInfo(map, 0);
            // Of the four cases the duel alone has two heroes, so their number picks the kind of
            // panel.
            DialogManager.Instance.ShowSceneLoadingPanel(heroes == 2 ? eSceneLoadingType.Arena : eSceneLoadingType.Game);
            DialogManager.Instance.SceneLoadingProgress(0.4f);
            play.Seconds(1);
            stage.Shoot(view);
        }
    }

    /// <summary>
    /// Place 5 among four teams gets id 6, weapon 10450, team 2 and league 3. Weapons and portraits
    /// start over when they run out, but Names does not, so a place must stay below 12. Place 0
    /// stands for the player: not a bot, and left without the extra dress.
    /// </summary>
    static Tolvan.HeroInfo Sample(int place, int teams)
    {
        var portraits = PlayerIconData.Instance.Rows.Where(icon => icon.Id >= FirstPortrait).ToList();
        var hero = Staging.StagedBattle.Fighter(
            (short)(place + 1), weapon: Weapons[place % Weapons.Length], team: (sbyte)(place % teams + 1), isBot: place > 0);
        hero.PlayerIconInfo = new() { Nickname = Names[place], League = (byte)(place % 4 + 2), SelPIcon = portraits[place % portraits.Count].Id };
        return place == 0 ? hero : hero.Dress(place);
    }
}
