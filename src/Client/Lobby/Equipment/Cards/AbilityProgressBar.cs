using Brimzel.Character;
using Tolvan;

/// <summary>How far one awakened ability of an item has come towards the best it can be; a lock while the item has none.</summary>
public sealed class AbilityProgressBar : Component
{
    const string FOREGROUND_SPRITE_GREEN_NAME = "Awaken_Gauge_01";
    const string FOREGROUND_SPRITE_YELLOW_NAME = "Awaken_Gauge_02";

    static readonly Color PROGRESSBAR_TEXT_TINT = Color.White;
    static readonly Color PROGRESSBAR_TEXT_OUTLINE = Color.FromBytes(81, 128, 0);
    static readonly Color PROGRESSBAR_FILL_TEXT_TINT = Color.FromBytes(115, 48, 91);
    static readonly Color PROGRESSBAR_FILL_TEXT_OUTLINE = Color.FromBytes(255, 236, 148);

    public Bar progressBar = null!;
    public Sprite foreground = null!;
    public Label valueText = null!;
    public Node lockGroup = null!;
    public Label lockText = null!;

    public enum eState
    {
        Active,
        Lock,
        Hide,
    }

    /// <summary>Shows both abilities of an item; a legend has room for one.</summary>
    public static void ShowBoth(EquipmentModel item, AbilityProgressBar first, AbilityProgressBar second)
    {
        first.Set(eEquipmentAwakening.Normal, (eAbilityType)item.Awakening1Type, item.Awakening1Value);
        if (AwakeningTries.HighestGrade(item.EquipmentData) == eEquipmentAwakening.Great)
            second.Set(eEquipmentAwakening.Great, (eAbilityType)item.Awakening2Type, item.Awakening2Value);
        else
            second.HIde();
    }

    public void InitUI() => SetState(eState.Lock);

    public void HIde() => SetState(eState.Hide);

    public void SetState(eState state) =>
        (progressBar.Node.Active, lockGroup.Active) = (state == eState.Active, state == eState.Lock);

    /// <param name="awakening">The grade that opens the slot: the first or the second.</param>
    /// <param name="abilityType">None for a slot that is still shut.</param>
    /// <param name="current">A share: 0.05 stands for 5 percent.</param>
    public void Set(eEquipmentAwakening awakening, eAbilityType abilityType, float current, bool notify = true)
    {
        if (awakening != eEquipmentAwakening.None)
        {
            lockText.Text = GameTextManager.GetText(awakening == eEquipmentAwakening.Great
                ? GameTextTag.awakening_ability_slot_help2
                : GameTextTag.awakening_ability_slot_help1);
        }

        if (AwakeningAbilityData.Instance.GetDataFromAbilityType(abilityType) is not { } ability)
        {
            SetState(eState.Lock);
            return;
        }

        SetState(eState.Active);
        progressBar.Set(current / ability.AbilityValueMax, notify);
        var isFull = progressBar.Value >= 1;
        foreground.SpriteName = isFull ? FOREGROUND_SPRITE_YELLOW_NAME : FOREGROUND_SPRITE_GREEN_NAME;
        valueText.Color = isFull ? PROGRESSBAR_FILL_TEXT_TINT : PROGRESSBAR_TEXT_TINT;
        valueText.EffectColor = isFull ? PROGRESSBAR_FILL_TEXT_OUTLINE : PROGRESSBAR_TEXT_OUTLINE;
        valueText.Text = GameTextManager.GetText(ability.AbilityNameKey, (current * 100).ToString("0.0"));
    }
}
