/// <summary>The stacks of one condition: its sign, and a pip for each.</summary>
public sealed class ConditionStackItem : Component
{
    /// <summary>
    /// Row ids in ConditionEffectData that give each stacking condition its icon and tooltip.
    /// </summary>
    static readonly Dictionary<eConditionType, int> Rows = new()
    {
        [eConditionType.Burn] = 101,
        [eConditionType.Frostbite] = 201,
        [eConditionType.Bleed] = 301,
        [eConditionType.ElectricShock] = 401,
        [eConditionType.Drained] = 501,
    };

    public eConditionType condtionType;
    public Sprite icon = null!;
    public Node[] stackGage = [];

    public void SetStackCount(int cur) => stackGage.ShowFirst(cur);

    protected override void OnCreate()
    {
        // A type missing from Rows looks up id 0. If no row comes back, the icon name and the
        // tooltip are blanked instead of failing.
        var row = ConditionEffectData.Instance.GetData(Rows.GetValueOrDefault(condtionType));
        icon.SpriteName = row?.IconName ?? "";
        Node.Ensure<BrimZelTooltip>().Explain(row);
    }
}
