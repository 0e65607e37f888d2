namespace Client;

/// <summary>The practice ground, to which the lobby's pages send a hero to try what they wear.</summary>
static class PracticeGround
{
    /// <summary>Asks the player and lets that hero fight there. Not out of a room, whose others would wait.</summary>
    public static void Ask(Func<Tolvan.HeroInfo> hero)
    {
        if (ModelCenter.Battle.RequireNoRoom())
        {
            Popups.Confirm(GameTextTag.dictionary_practice, () => GameManager.Instance.StartGame(
                eGameMode.Practice, GameConfig.PracticeMapId, 0, GameConfig.BattleModeId_Training, eBattleMatchType.BattleRoyal, 0,
                [hero()]));
        }
    }
}
