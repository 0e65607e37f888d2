/// <summary>Shows a gift on the player's bar while the reward for a level waits on the profile page.</summary>
public sealed class MyUserLvUpRewardIcon : Component
{
    public Node gift = null!;

    protected override void OnShow()
    {
        Listen(ModelCenter.Player.ChangeNeedPlayerLvUpRewards, Check);
        Check();
    }

    void Check()
    {
        var (player, rewards) = (ModelCenter.Player, UserLevelData.Instance.GetExistRewardList()?.Count ?? 0);
        gift.Active = LobbySceneUIController.Instance is { CurrentPage: LobbyTarget.Home } lobby
            && lobby.Links.Has(LobbyTarget.Profile)
            && player.LevelRewarded < Math.Min(rewards, player.Level);
    }
}
