/// <summary>The rewards for playing through a season that counts battle stars; opened from the ranked mode's card.</summary>
public sealed class RankingTwoRewardInfoWindow : LobbyPopup;
