namespace Client;

/// <summary>Whoever poses in a page's picture. In a window without room for him between the panels he is left out of it.</summary>
public sealed class PageHost : Component
{
    const float WidthNeeded = 1100;

    static readonly Rect WholePicture = new(0, 0, 1, 1);
    static readonly Rect RightOfHim = new(0.58f, 0, 0.42f, 1);

    public Picture picture = null!;

    protected override void OnShow() => LateFrame();

    protected override void LateFrame() => picture.Uv = Ui.Size.X < WidthNeeded ? RightOfHim : WholePicture;
}
