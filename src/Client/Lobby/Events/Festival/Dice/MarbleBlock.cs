using Brimzel.Design;

/// <summary>A square of the dice trail: the start, a corner with a better prize or a plain one, as the layout has it.</summary>
public sealed class MarbleBlock : Component
{
    /// <summary>Plain squares have two colours in turn.</summary>
    public bool isBasicUIOtherVersion;

    public Sprite startBackground = null!;
    public Node startSelect = null!;
    public Sprite jackpotBackground = null!;
    public Sprite jackpotRewardIcon = null!;
    public Node jackpotSelect = null!;
    public Sprite basicBackground = null!;
    public Sprite basicRewardIcon = null!;
    public Label basicRewardCount = null!;
    public Node basicSelect = null!;

    /// <summary>Its place in the ring, from 1.</summary>
    public int BlockIndex { get; private set; }

    public void Set(int blockIndex, Reward? reward)
    {
        BlockIndex = blockIndex;
        StepOn(false);
        Select(false);
        if (reward == null)
            return;

        GoodsPicture.Show(basicRewardIcon, reward, Node.Ensure<BrimZelTooltip>());
        GoodsPicture.Show(jackpotRewardIcon, reward);
        basicRewardCount.Text = $"{reward.RewardMin:n0}";
    }

    /// <summary>The marker stands here on its way.</summary>
    public void StepOn(bool isOn)
    {
        startBackground.SpriteName = isOn ? "Block_Start_02" : "Block_Start_01";
        jackpotBackground.SpriteName = isOn ? "Block_Jackpot_02" : "Block_Jackpot_01";
        basicBackground.SpriteName = isOn ? "Block_Basic_03" : isBasicUIOtherVersion ? "Block_Basic_02" : "Block_Basic_01";
    }

    /// <summary>The marker rests here.</summary>
    public void Select(bool isSelected) => startSelect.Active = jackpotSelect.Active = basicSelect.Active = isSelected;
}
