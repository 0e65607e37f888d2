using Tolvan;

// The strangers met in battle, whom the player may want as friends.
public partial class FriendsModel
{
    /// <summary>The players of the last battles, newest first.</summary>
    public List<RecommendInfo> RecommendInfos { get; } = [];

    /// <summary>Recommendations last for one run, so loading them starts with none.</summary>
    public void LoadRecommendHeroInfos() => RecommendInfos.Clear();

    /// <summary>Recommendations last for one run, so nothing is written.</summary>
    public void SaveRecommendHeroInfos()
    {
    }

    /// <summary>Recommends the strangers among the heroes of a battle.</summary>
    public void SetRecommendHeroInfos(IEnumerable<HeroInfo>? newHeroInfos)
    {
        foreach (var hero in newHeroInfos ?? [])
        {
            var isFriend = IsFriend(hero.PlayerId, hero.PlayerIconInfo.Nickname);
            if (hero.PlayerId != ModelCenter.Player.PlayerId && !isFriend && !IsRecommended(hero))
                RecommendInfos.Insert(0, new RecommendInfo(hero.PlayerId, hero.PlayerIconInfo));
        }

        var limit = FactorREFData.Instance.data.FriendRecommendLimit;
        if (RecommendInfos.Count > limit)
            RecommendInfos.RemoveRange(limit, RecommendInfos.Count - limit);
    }

    /// <summary>Whether somebody met in battle is a friend. All bots share one id, so they are told apart by name.</summary>
    public bool IsFriend(long playerId, string? nickname) => playerId == GameConfig.BotHeroSuid
        ? gameFriendInfoList.Exists(friend => friend.friendGameInfo.PlayerIconInfo?.Nickname == nickname)
        : FindFriend(playerId) is not null;

    /// <inheritdoc cref="IsFriend"/>
    bool IsRecommended(HeroInfo hero) => RecommendInfos.Exists(known =>
        hero.PlayerId == GameConfig.BotHeroSuid ? known.nickname == hero.PlayerIconInfo.Nickname : known.playerId == hero.PlayerId);

    /// <summary>A player met in a battle.</summary>
    public sealed class RecommendInfo(long playerId, PlayerIconInfo icon)
    {
        public readonly DateTime AddTime = GameConfig.NowTime;
        public readonly long playerId = playerId;
        public readonly string? nickname = icon.Nickname;
        public readonly string? country = icon.Country;
        public readonly string? photoUrl = icon.PhotoUrl;
        public readonly int selPIcon = icon.SelPIcon;
        public readonly int selPIconFrame = icon.SelPIconFrame;
        public readonly short level = icon.Lv;
        public readonly int leagueId = icon.League;
        public int preferGearId;

        /// <summary>The player has asked them to be a friend.</summary>
        public bool isAlreadySend;
    }
}
