/*
 * Fills a mission card from a MissionMode row and switches it between two faces, the offer and the
 * cover of a finished mission. SetData picks the face from the player's record of done missions,
 * while Complete turns the card over directly and leaves that record alone. OpeningMissionWindow
 * binds the cards anew on each Redraw and reads complete.Active to tell which missions are still
 * open.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>An opening mission as a card: what it lends, and what it pays.</summary>
public sealed class OpeningMissionElement : Component
{
    public Sprite background = null!;
    public Label titleName = null!;
    public Sprite supportWeaponIcon = null!;
    public Sprite playItemIcon = null!;
    public Label playItemName = null!;
    public Sprite rewardFrame = null!;
    public Label rewardName = null!;
    public Sprite rewardTypeIcon = null!;
    public Sprite rewardThumbnail = null!;
    public Label rewardCount = null!;

    /// <summary>What the mission lends and pays, until it is done.</summary>
    public Node offer = null!;

    /// <summary>Lies over a mission that is done.</summary>
    public Node complete = null!;
    public Label completeTitleName = null!;
    public Sprite completeTypeIcon = null!;
    public Node? fx_OpeningMission_Success_Card;

    public MissionMode missionMode { get; private set; } = null!;

    public void SetData(MissionMode missionMode)
    {
        this.missionMode = missionMode;
        background.SpriteName = missionMode.ResourceName;
        titleName.Text = completeTitleName.Text = GameTextManager.GetText(missionMode.NameKey);
        // ConditionValue1 is an equipment id here. Both faces get its icon, so Complete can turn
        // the card over without another SetData.
        supportWeaponIcon.SpriteName = completeTypeIcon.SpriteName = EquipmentUtil.GetTitleIconSpriteName(missionMode.ConditionValue1);
        // Without a row for the item, its icon and name keep what they showed before.
        if (PlayItemData.Instance.GetData(missionMode.ConditionValue2) is { } item)
        {
            playItemIcon.SetPlayItemIcon(item);
            playItemName.Text = GameTextManager.GetText(item.NameKey);
        }

        ShowReward(RewardData.Instance.GetData(missionMode.RewardId));
        ShowDone(ModelCenter.Player.MissionModeInfos.Exists(done => done.Id == missionMode.Id));
    }

    /// <summary>Celebrates a win.</summary>
    public void Complete()
    {
        fx_OpeningMission_Success_Card?.Restart();
        ShowDone(true);
    }

    protected override void OnCreate() => fx_OpeningMission_Success_Card?.Active = false;

    void ShowDone(bool isDone)
    {
        complete.Active = isDone;
        offer.Active = !isDone;
    }

    void ShowReward(Reward? reward)
    {
        // A missing reward gives a null type, which also differs from Equip. It leaves here too,
        // with the reward's sprites and labels untouched.
        if (reward?.Type != (int)eGoodsType.Equip || EquipmentData.Instance.GetData(reward.ReferenceIndex) is not { } equipment)
            return;

        rewardFrame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(equipment.Id);
        rewardTypeIcon.SpriteName = EquipmentUtil.GetTitleIconSpriteName(equipment.Id);
        rewardName.Text = GameTextManager.GetText(equipment.NameKey);
        GoodsPicture.Show(rewardThumbnail, eGoodsType.Equip, equipment.Id);
        // Only the upper bound is shown: a RewardMax of 3 reads "x3".
        rewardCount.Text = $"x{reward.RewardMax}";
    }
}
