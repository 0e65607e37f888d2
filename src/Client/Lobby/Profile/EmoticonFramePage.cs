using Brimzel.Design;

/// <summary>All sets of emoticons. Each picture plays at a tap, in the voice of the player's hero.</summary>
public sealed class EmoticonFramePage : View
{
    public Scroll emoticonScrollView = null!;
    public Grid emoticonGrid = null!;
    public OptionEmoticonPreview preview = null!;
    public Node cover = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.ChangeEmoticon];

    public override void StartProcess() => OnClickCover();

    public void PlayPreview(EmoticonImage image)
    {
        Ui.EndDoubleClick();
        cover.Active = true;
        preview.Show(image.Node.WorldPosition, image.EmoticonId, image.type, OnClickCover);
    }

    /// <summary>Ends the preview early.</summary>
    public void OnClickCover()
    {
        cover.Active = false;
        preview.Hide();
    }

    protected override void Redraw() =>
        Lists.Bind(emoticonGrid, EmoticonData.Instance.GetAll(), (EmoticonSetElement row, Emoticon set) => row.Set(set));
}
