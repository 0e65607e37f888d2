/*
 * Shows both duellists on their stands while the battle loads. Fill looks up the player and the
 * opponent and sets up a model and an info slot for each, after which the two progress methods
 * move the bars.
 */
using Brimzel.Character;

/// <summary>The loading screen of a duel: the two heroes face each other.</summary>
public sealed class ArenaSceneLoadingPanel : BattleLoadingPanel
{
    const string Rim = "Texture/MatCap/MatCap_SolidRim_02";
    const float RimStrength = 0.2f;

    public Picture arena = null!;
    public Node myHero = null!;
    public Node enemyHero = null!;
    public ArenaLoadingInfo myInfo = null!;
    public ArenaLoadingInfo enemyInfo = null!;

    /// <summary>There is only one other player, whatever his index.</summary>
    public override void SetUserLoadingPecent(short heroIndex, sbyte percent) => enemyInfo.SetProgressValue(percent);

    public override void SetMyUserLoadingPecent(int percent)
    {
        myInfo.SetProgressValue(percent);
        // A bot's bar is finished here, once the player's own loading is done.
        if (percent == LoadingSlot.Done && enemyInfo.IsBot)
            enemyInfo.BotFinishProgress();
    }

    protected override void Fill(bool isReconnecting)
    {
        arena.Texture = MapManager.Instance.CurrentMapData is { } map ? MapPictures.Thumbnail(map) : null;
        Present(Battle.CurrentBattleMyHeroInfo, myHero, myInfo);
        // Takes the first entry that differs from the player's own; with no such entry Find gives
        // null and Present hides the slot.
        Present(Battle.CurrentBattleUserInfos.Find(hero => hero != Battle.CurrentBattleMyHeroInfo), enemyHero, enemyInfo);

        void Present(Tolvan.HeroInfo? hero, Node stand, ArenaLoadingInfo info)
        {
            // A missing hero hides the slot and creates no model.
            info.Node.Active = hero != null;
            if (hero == null)
                return;

            var model = HeroManager.CreateLobbyHero(stand, hero);
            model.Node.Get<HeroRenderController>()!.ChangeMatTextureRim(Assets.Load<Texture>(Rim), RimStrength);
            model.SetTeamIn();
            model.SetAnimState(LobbyHero.eAnimState.Team_Ready);
            info.Set(hero, isReconnecting);
        }
    }
}
