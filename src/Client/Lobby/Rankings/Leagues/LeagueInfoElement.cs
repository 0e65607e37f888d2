/*
 * Fills one row of the league list from a LeagueTwo record. Set does all the work: it copies looks
 * and names through the shared helpers, marks the row of the player's present league, and leaves
 * the gold and the chances to GoldOf and ChancesOf. It also keeps the league's id, by which
 * LeagueInfoPopup finds the row to scroll to.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

/// <summary>A league in the list of all: its frame, the gold of its free gifts, and the chances of training points in battle.</summary>
public sealed class LeagueInfoElement : Component
{
    public Sprite background = null!;
    public Node selector = null!;
    public Sprite leagueIcon = null!;
    public Sprite leagueIconShadow = null!;
    public Sprite nametag = null!;
    public Label leagueName = null!;
    public Label rewardText = null!;
    public Sprite playerframeSprite = null!;
    public BrimZelTooltip iconTooltip = null!;
    public Label adCountLabel = null!;
    public GoodsInfoCard goldCard = null!;

    public int leagueId { get; private set; }

    public void Set(LeagueTwo league)
    {
        leagueId = league.Id;
        leagueIcon.SpriteName = leagueIconShadow.SpriteName = league.LeagueEmblemResource;
        selector.Active = league.Id == (int)ModelCenter.League.League;
        playerframeSprite.SpriteName = league.LeagueIconFrameResource;
        iconTooltip.text = LeagueLook.FrameHint(league);
        background.SpriteName = LeagueLook.BackgroundOf(league);
        nametag.Color = DivisionInfo.ColorOf(league);
        leagueName.Text = LeagueStanding.NameOf(league);
        // Shows what is left out of the maximum: 5 allowed and 2 counted gives "3/5".
        adCountLabel.Text = $"{league.AdFreeGiftMaxViewCount - ModelCenter.Player.CurrentFreeRirer()}/{league.AdFreeGiftMaxViewCount}";
        rewardText.Text = ChancesOf(league);

        // Adds up the least amounts of the gold gifts; a gift without reward data has no type to
        // match and adds nothing.
        var gold = GoldOf(league);
        goldCard.Node.Active = gold > 0;
        if (gold > 0)
            goldCard.SetData(eGoodsType.FreeGold, 0, gold);
    }

    /// <summary>The gold among the first three free gifts of a day.</summary>
    static int GoldOf(LeagueTwo league) =>
        league.FreeGifts.Take(3)
            .Select(RewardData.Instance.GetData)
            .Where(gift => (eGoodsType?)gift?.Type == eGoodsType.FreeGold)
            .Sum(gift => gift!.RewardMin);

    /// <summary>
    /// Pairs names and cards by position and stops at the shorter list, so the order of ChestCards
    /// decides which rarity a chance belongs to. A chance of 0.125 reads "12.5%"; one of zero drops
    /// its name and its separator as well.
    /// </summary>
    static string ChancesOf(LeagueTwo league)
    {
        (GameTextTag Name, string End)[] rarities =
            [(GameTextTag.rarity_1, "/ "), (GameTextTag.rarity_2, "/ "), (GameTextTag.rarity_3, "/ "), (GameTextTag.rarity_4, "")];
        var chances = rarities.Zip(league.ChestCards, (rarity, card) =>
            card.Chance > 0 ? $"{GetText(rarity.Name)} {100 * card.Chance:0.#}%{rarity.End}" : "");
        return $"{GetText(GameTextTag.league_bonus_battletp_probability)} : {string.Concat(chances)}";
    }
}
