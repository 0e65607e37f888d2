/*
 * Shows one step's reward in the look of its state and sends the request that claims it. Set must
 * run before a click, since OnClickReward sends the id of the step kept there. The state comes
 * from the caller, and nothing here changes it after a claim.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Brimzel.Shop;

/// <summary>A reward on the track of the boxes: waiting, ready, taken, or still out of reach.</summary>
public sealed class GachaMileageRewardItem : Component
{
    static readonly Color Greyed = new(0.3f, 0.3f, 0.3f);
    static readonly Vector3 Smaller = new(0.8f, 0.8f, 1);

    public BrimZelTooltip tooltip = null!;
    public Label number = null!;
    public Sprite background = null!;
    public Sprite icon = null!;
    public Node getButton = null!;
    public Node checkImage = null!;
    public Node lockImage = null!;

    Design.GachaMileage _data = null!;

    public enum eState
    {
        Recieved = 0,
        CanGet = 1,

        /// <summary>Reached, but the rewards before it come first.</summary>
        Open = 2,

        Lock = 3,
    }

    public void Set(Design.GachaMileage data, eState state, bool isLast)
    {
        _data = data;
        // Without a reward row the icon, tooltip text and background stay as they were, while
        // number and state are still drawn.
        if (RewardData.Instance.GetData(data.RewardIndex) is { } reward)
        {
            icon.SpriteName = Utils.GetGoodsSprite((eGoodsType)reward.Type, reward.ReferenceIndex);
            tooltip.SetTextKey(reward.InventoryNameKey);
            background.SpriteName = SlotOf(reward, state, isLast);
        }

        number.Text = $"{data.GachaMileageCondition:n0}";
        icon.Color = state == eState.Recieved ? Greyed : Color.White;
        // Taken and locked rewards shrink to 0.8 in width and height; the last keeps full size in
        // any state.
        tooltip.Node.Scale = state is (eState.Recieved or eState.Lock) && !isLast ? Smaller : Vector3.One;
        (getButton.Active, checkImage.Active, lockImage.Active) =
            (state == eState.CanGet, state == eState.Recieved, state == eState.Lock);
    }

    public void OnClickReward() => this.Send(
        new GachaMileageRewardReq { GachaMileageRewardId = (byte)_data.Id },
        answer => DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Inventory, answer.GoodsInfo));

    static string SlotOf(Reward reward, eState state, bool isLast)
    {
        // Tested before the state, so the last slot keeps this background even when taken.
        if (isLast)
            return "Reward_slot_last";

        // A missing row yields null, which is not true, and so falls to the Epic look.
        var isLegend = SelectableRewardData.Instance.GetData(reward.ReferenceIndex)?.ResourceName.Contains("Legend") == true;
        if (state == eState.Recieved)
            return isLegend ? "Reward_slot_Legend_gray" : "Reward_slot_Epic_gray";

        return isLegend ? "Reward_slot_Legend" : "Reward_slot_Epic";
    }
}
