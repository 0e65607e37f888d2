/// <summary>One buff or condition: its sign on a good or a bad ground, the uses left, and a shadow for the time gone.</summary>
public sealed class ConditionInfoIcon : Component
{
    public Sprite _background = null!;
    public Sprite _icon = null!;
    public Sprite _cover = null!;
    public Label _time = null!;
    public Node? positiveEffect;
    public Node? negativeEffect;

    Buff? _buff;

    /// <summary>
    /// A condition of no side counts as bad or good nowhere, save this one transformation, which is
    /// treated as good.
    /// </summary>
    bool IsGood => Side == eConditionSide.GoodSide
        || (Side == eConditionSide.None && _buff?.ConditionType == eConditionType.HalberdLegendSkillTransform);

    /// <summary>
    /// Null until a buff is set, so that comparisons with a side are then false.
    /// </summary>
    eConditionSide? Side => (eConditionSide?)_buff?.ConditionData.Side;

    public void Set(Buff buff)
    {
        _buff = buff;
        _icon.SpriteName = buff.ConditionData.IconName;
        _cover.Fill = buff.FillAmount;
        _time.Text = buff.IsCounted ? buff.Count.ToString() : "";

        // A buff of neither side leaves the ground as it was.
        if (IsGood || Side == eConditionSide.EvilSide)
            _background.SpriteName = IsGood ? "Condition_Back_Good" : "Condition_Back_Bad";

        Node.Ensure<BrimZelTooltip>().Explain(buff.ConditionData);
        // Comes after _buff is stored, because OnShow chooses the effects from that field.
        Node.Active = true;
    }

    public void SetOrHide(Buff? buff)
    {
        if (buff != null)
            Set(buff);
        else
            Node.Active = false;
    }

    protected override void OnShow()
    {
        positiveEffect?.Active = IsGood;
        negativeEffect?.Active = Side == eConditionSide.EvilSide;
    }

    /// <summary>
    /// Read anew each frame, since the share changes while the buff runs; without a buff the shadow
    /// is empty.
    /// </summary>
    protected override void Frame() => _cover.Fill = _buff?.FillAmount ?? 0;
}
