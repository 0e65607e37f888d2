/*
 * Draws one level's card by comparing its level with two numbers of the player, Level and
 * LevelRewarded. Set sorts the card into locked, taken or lit, and background, colours and goods
 * state follow from that. It stores no state but Level, which the window reads to claim the
 * reward, so the card must be set again when the player's numbers change.
 */
using Brimzel.Design;

/// <summary>The card of one level on the track: what it gives, and whether that waits, was taken or is still locked.</summary>
public sealed class UserLevelRewardElement : Component
{
    public Color noramlExpColor = UiColors.Stone;
    public Color currentExpColor = UiColors.Jade;
    public Sprite background = null!;
    public Label levelText = null!;
    public GoodsInfoCard goods = null!;
    public Node onlyLevel1 = null!;
    /// <summary>
    /// Narrower than the lit state: at level 7 with rewards taken up to 5, cards 6 and 7 are lit,
    /// but only card 6 can offer its button.
    /// </summary>
    public Button rewardButton = null!;
    public Node outline = null!;
    public Label exp = null!;
    public Node splitBar = null!;
    public Node nextLevelArrow = null!;

    public short Level { get; private set; }

    static PlayerModel Player => ModelCenter.Player;

    /// <param name="isMaxLv">The last card of the track.</param>
    public void Set(UserLevel data, bool isMaxLv)
    {
        Level = data.Level;
        var isLocked = Player.Level < Level;
        // At level 7 with rewards taken up to 5, cards 1 to 5 are taken, 6 and 7 are lit, and 8
        // onwards are locked.
        var isTaken = !isLocked && Player.LevelRewarded >= Level;
        var isLit = !isLocked && !isTaken;

        background.SpriteName = (data.RewardIdEmphasis == 1, isLit) switch
        {
            (true, true) => "UserLevel_Special_Enable",
            (true, false) => "UserLevel_Special_Disable",
            (false, true) => "UserLevel_Normal_Enable",
            (false, false) => "UserLevel_Normal_Disable",
        };
        levelText.SetText(GameTextTag.home_level, Level);
        levelText.Color = isLit ? UiColors.Bone : noramlExpColor;
        exp.Text = $"{UserLevelData.Instance.CurrentLevelCumulativeExp(Level):n0}";
        exp.Color = isLit ? currentExpColor : noramlExpColor;
        // Frames the level that the player reaches next, which is still locked.
        outline.Active = Level == Player.Level + 1;
        // Left out on the first and the last card of the track.
        splitBar.Active = !isMaxLv && Level > 1;
        nextLevelArrow.Active = !isMaxLv && Level == Player.Level;

        // A level may have no reward; the goods are then hidden and onlyLevel1 shows in their
        // place.
        var reward = RewardData.Instance.GetData(data.RewardId);
        onlyLevel1.Active = reward == null;
        goods.Node.Active = reward != null;
        // Locked is tested before taken, and the call is made even for a null reward, whose card
        // is already hidden.
        goods.SetData(reward, isLocked ? GoodsInfoCard.eState.Lock
            : isTaken ? GoodsInfoCard.eState.Received
            : GoodsInfoCard.eState.Normal);
        (goods.valueLabel.Text, goods.valueLabel.Color) = ($"{reward?.RewardMin:n0}", levelText.Color);

        // Rewards are taken strictly in the order of the levels.
        rewardButton.Node.Active = reward != null && isLit && Level == Player.LevelRewarded + 1;
    }
}
