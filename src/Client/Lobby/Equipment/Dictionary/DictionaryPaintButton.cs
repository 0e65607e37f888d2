/*
 * Shows a row of colour swatches for one item and writes the picked one into its SelectColor1, a
 * bit mask in which bit i stands for _colorList[i]. SetData takes the item with its colours and
 * leaves the row closed, OnClickPaintButton opens or closes it, and OnClickColor stores a pick.
 * The mask is changed on the very model given to SetData, and nothing is sent from here.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;

/// <summary>The colours of a piece of armour, which fan out from a button in the colour that it has.</summary>
public sealed class DictionaryPaintButton : Component
{
    const float SwatchSeconds = 0.1f;

    public Sprite paintIcon = null!;
    public Node selectColor = null!;
    public Sprite[] colors = null!;
    public Tween[] tweeners = null!;

    List<EquipmentColor> _colorList = [];
    EquipmentModel? _equipmentModel;
    bool _isOpenColorList = true;

    public void SetData(EquipmentModel? equipmentModel)
    {
        if (equipmentModel is null)
            return;

        _equipmentModel = equipmentModel;
        _colorList = EquipmentColorData.Instance.GetDataAll(equipmentModel.Id);
        UpdateColorUI();
        if (_colorList.Count > 0)
        {
            // The highest set bit gives the colour: 4 gives index 2, and 0 is raised to 1, which
            // gives index 0. An index past the list becomes that of the last colour.
            var worn = BitOperations.Log2(Math.Max(1u, equipmentModel.SelectColor1));
            paintIcon.Color = ColorChangeTool.ColorOf(_colorList[Math.Min(worn, _colorList.Count - 1)]);
        }

        _isOpenColorList = false;
        // A fan-out still running would go on turning swatches on after they are hidden below.
        Stop(nameof(PlayColorListAnimation));
        Array.ForEach(tweeners, tween => tween.Node.Active = false);
    }

    public void UpdateColorUI()
    {
        if (_equipmentModel is not { } item)
            return;

        paintIcon.Node.Active = item.EquipParts != eEquipParts.Weapon;
        selectColor.Active = false;
        for (var i = 0; i < colors.Length; i++)
        {
            colors[i].Node.Active = paintIcon.Node.Active && i < _colorList.Count;
            if (!colors[i].Node.Active)
                continue;

            colors[i].Color = ColorChangeTool.ColorOf(_colorList[i]);
            // With several bits set the marker ends on the highest one shown: 5 marks index 0,
            // then 2.
            if ((item.SelectColor1 & (1 << i)) != 0)
                (selectColor.Active, selectColor.Position) = (true, colors[i].Node.Position);
        }
    }

    public void OnClickColor(Node swatch)
    {
        var picked = Array.FindIndex(colors, color => color.Color == swatch.Get<Sprite>()!.Color);
        paintIcon.Color = colors[picked].Color;
        EquipColorChange((ushort)(1 << picked));
        UpdateColorUI();
    }

    public void EquipColorChange(ushort color) => _equipmentModel!.SelectColor1 = color;

    public void OnClickPaintButton() => Run(PlayColorListAnimation(), nameof(PlayColorListAnimation));

    /// <summary>Shows no colours, until the next item.</summary>
    public void Clear()
    {
        _colorList = [];
        selectColor.Active = false;
        Array.ForEach(colors, color => color.Node.Active = false);
    }

    protected override void OnCreate()
    {
        Clear();
        paintIcon.Node.Active = false;
    }

    IEnumerator<Wait> PlayColorListAnimation()
    {
        _isOpenColorList = !_isOpenColorList;
        for (var i = 0; i < Math.Min(_colorList.Count, tweeners.Length); i++)
        {
            tweeners[i].Node.Active = _isOpenColorList;
            // Closing skips the wait, so the row vanishes at once, while opening five swatches
            // takes about half a second.
            if (!_isOpenColorList)
                continue;

            tweeners[i].Play();
            yield return Wait.Seconds(SwatchSeconds);
        }
    }
}
