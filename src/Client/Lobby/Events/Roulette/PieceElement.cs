/// <summary>A sector of the wheel. Angles are turns against the clock, from the arrow at the top.</summary>
public sealed class PieceElement : Component
{
    public Color _color_none_1;
    public Color _color_none_2;
    public Color _color_basic_1;
    public Color _color_basic_2;
    public Color _color_Rare;
    public Color _color_Epic;
    public Sprite background = null!;

    /// <summary>Sets off a rare or an epic piece.</summary>
    public Sprite background_Plasma = null!;
    public Sprite cover = null!;

    /// <summary>Parts two pieces of one colour.</summary>
    public Node line_left = null!;
    public Sprite thumbnail = null!;
    public Label itemName = null!;
    /// <summary>
    /// For a piece that is not special but has a reward state other than None.
    /// </summary>
    public Node effect_RouletteSector25_Set = null!;
    /// <summary>
    /// For a special piece, whatever its reward state.
    /// </summary>
    public Node effect_RouletteSector51_Set = null!;

    public PieceInfo pieceInfo { get; private set; }
    /// <summary>
    /// Not smaller than Angle_Right, as angles grow against the clock and the fill is left minus
    /// right.
    /// </summary>
    public float Angle_Left { get; private set; }
    public float Angle_Right { get; private set; }
    public float Angle_Center => (Angle_Left + Angle_Right) / 2;

    public void Set(int index, float left, float right, PieceInfo info)
    {
        // A piece may be set again after it was selected, so its effect is ended first.
        StopSelectEffect();
        (pieceInfo, Angle_Left, Angle_Right) = (info, left, right);
        // The whole piece is turned to its centre; the parts below are turned relative to that.
        Node.Angles = new Vector3(0, 0, Angle_Center);
        foreach (var sector in (ReadOnlySpan<Sprite>)[background, background_Plasma, cover])
        {
            // The fill is the piece's share of RADIAL360. With left 60 and right 0, the piece is
            // turned to 30 and the fill is 60 / RADIAL360.
            sector.Fill = (left - right) / RouletteController.RADIAL360;
            // Turns the sector back by half its width, to the right edge: 30 - 30 = 0 in that
            // example.
            sector.Node.Angles = new Vector3(0, 0, (right - left) / 2);
        }

        // Goes the other way by the same half, to the left edge: 30 + 30 = 60.
        line_left.Angles = new Vector3(0, 0, (left - right) / 2);
        background.Color = ColorOf(index % 2 == 0);
        background_Plasma.Node.Active = info.IsSpecial;
        ShowContent();
    }

    public void SetActiveCover(bool state) => cover.Node.Active = state;

    public void PlaySelectEffect()
    {
        // Both effects are switched off first, so that one left from before does not stay beside
        // the new one.
        StopSelectEffect();
        if (pieceInfo.IsSpecial)
            effect_RouletteSector51_Set.Active = true;
        else if (pieceInfo.rewardState != eRouletteRewardState.None)
            effect_RouletteSector25_Set.Active = true;
    }

    public void StopSelectEffect() => effect_RouletteSector25_Set.Active = effect_RouletteSector51_Set.Active = false;

    /// <summary>
    /// Normal, Rare and Epic have one colour each, so two neighbours can look alike. Basic and the
    /// remaining states alternate between two colours by the parity of the index.
    /// </summary>
    Color ColorOf(bool isEven) => pieceInfo.rewardState switch
    {
        eRouletteRewardState.Normal => GameConfig.NORMALCOLOR,
        eRouletteRewardState.Rare => _color_Rare,
        eRouletteRewardState.Epic => _color_Epic,
        eRouletteRewardState.Basic => isEven ? _color_basic_1 : _color_basic_2,
        _ => isEven ? _color_none_1 : _color_none_2,
    };

    void ShowContent()
    {
        var tooltip = thumbnail.Node.Ensure<BrimZelTooltip>();
        // Without reward data the piece gets a question mark, and the tooltip is emptied so that
        // it does not keep the text of an earlier reward.
        if (pieceInfo.rewardData is { } reward)
            GoodsPicture.Show(thumbnail, reward, tooltip);
        else
            (thumbnail.SpriteName, tooltip.text) = ("Icon_QuestionMark", "");

        // A negative value stands for no amount and leaves the label empty, while 0 is still
        // written as x0.
        itemName.Text = pieceInfo.referenceValue >= 0 ? $"x{pieceInfo.referenceValue:n0}" : "";
    }
}
