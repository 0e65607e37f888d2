/// <summary>Shows a gift on the player's bar while the reward for a level waits on the profile page.</summary>
public sealed class MyUserLvUpRewardIcon : View
{
    public Node gift = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.ChangeNeedPlayerLvUpRewards];

    protected override void Redraw()
    {
        var (player, rewards) = (ModelCenter.Player, UserLevelData.Instance.GetExistRewardList()?.Count ?? 0);
        gift.Active = LobbySceneUIController.Instance is { CurrentPage: LobbyTarget.Home } lobby
            && lobby.Links.Has(LobbyTarget.Profile)
            && player.LevelRewarded < Math.Min(rewards, player.Level);
    }
}
