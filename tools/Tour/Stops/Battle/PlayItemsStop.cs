/*
 * Uses one item after another on the same opponent, films each as a row and saves a page after
 * every five. Between items the ground and the opponent are restored, so that no item shows the
 * traces of the one before.
 */
using static Staging.StagedBattle;

namespace Tour;

/// <summary>Each play item at its highest level, used at an opponent.</summary>
sealed class PlayItemsStop : Stop
{
    const float Apart = 2.6f;

    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Mode = eGameMode.OpeningMission, Match = eBattleMatchType.TeamDeathMatch }
            .Start(Fighter(1), Fighter(2, isBot: true).Dress(2));
        var (me, foe) = (battle.Me, battle[2]);
        var strips = new FilmStrips(stage);
        foe.ControlHeroIndex = me.Index;
        foe.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);

        // Items for private team use are taken at whatever level they have; the rest only at the
        // highest.
        var items = PlayItemData.Instance.Rows
            .Where(item => item.ItemLevel == GameConfig.MaxPlayItemLevel || ((ePlayItemType)item.ItemType).IsPrivateUseTeam());
        foreach (var (page, shown) in items.Chunk(5).Index())
        {
            foreach (var item in shown)
            {
                me.MoveController.SetForcePosition(-Apart / 2, 0, 90);
                foe.MoveController.SetForcePosition(Apart / 2 + 0.8f, 0, 270);
                me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, item.Id);
                me.FirePlayItem(ePlayItemPos.PlayItem1, Apart, 0, 90, isUseCameraRelativeInput: false);
                strips.FilmAsInBattle(new Vector3(1.1f, 0.6f, 0), 1.6);

                // Clears the ground, plays 8 seconds for lingering effects to end, and only then
                // refills the opponent's hit points.
                DungeonComponentManager.Instance.ResetRoundReady();
                stage.Play(8);
                foe.HitPoint = foe.Stat.HitPointMax;
            }

            strips.Shoot($"{page + 1}");
        }
    }
}
