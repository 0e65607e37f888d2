/*
 * Parses one text layout into a page of sample controls, fills in what the layout leaves to code,
 * and puts the pointer over a button. Names tie the two halves together: Visit looks up "rows",
 * "list" and "plain", so renaming one of these nodes in Layout breaks the lookup. Visit takes no
 * shot itself.
 */
namespace Tour;

/// <summary>Every control and kind of list on one page, written as a layout.</summary>
sealed class ControlsStop : Stop
{
    /// <summary>
    /// Indentation makes a node the child of the one above it. The scroll named list refers to its
    /// thumb by name, although listThumb sits under track, outside the scroll, so the two names
    /// must change together.
    /// </summary>
    const string Layout = """
        panel page
          label title topleft 24,-24 "Controls" pageTitle
          grid tabs topleft 24,-80 horizontal cell=164x48
            toggle tab{i} 160x48 =Tab_Normal onSprite=Tab_Selected group=tabs "Tab {n}" x3
          table buttons topleft 24,-150 horizontal gap=8
            button main 200x64 =Btn_Enable_02 "Open"
            button plain 140x52 =Btn_Enable "Details"
            button price 140x52 =Btn_Enable_03 "1,500"
            button never 140x52 usable=false =Btn_Enable_02 "Not now"
          toggle music topleft 24,-240 =Check_Off isOn
            sprite checked =Check_On
            label caption right 12,0 left "Music"
          bar volume topleft 24,-320 400x16 =Bar_Back value=0.6
            sprite front =Bar_Front fill=2
            sprite thumb =Slider_Thumb
          textbox name topleft 24,-370 400x48 "Your name"
          scroll cards bottomleft 24,24 640x200 horizontal softness=16,0 +SnapList
            grid row cell=150x200
              button card 140x180 =CardFrame_Rare_02 "{n}" 40 gold x9
          sprite sheet right -24,0 w=520 h=fill-48 =Panel_Background
            scroll list fill=16,16,28,16 softness=0,12 thumb=listThumb
              grid rows cell=476x74
                sprite entry 476x68 =Row_Background
                  sprite icon left 12,0 48x48 =Gold
                  label name left 72,0 22
                  button take right -8,0 120x52 =Btn_Enable "Take"
            sprite track right -12,0 w=6 h=fill-32 =Scroll_Back
              sprite listThumb w=6 =Scroll_Thumb
        """;

    public override void Visit(Stage stage)
    {
        stage.Backdrop(UiColors.Basalt1);
        var page = Prefab.Parse(Layout).Spawn();
        page.Down<Toggle>()!.IsOn = true;
        // A hundred rows of 74 units come to 7400, far more than the panel can show, which gives
        // the scroll below something to move.
        Lists.Bind(page.Search("rows")!, Enumerable.Range(1, 100), (Node row, int gift) => row.Down<Label>()!.Text = $"Gift {gift}");
        page.Search("list")!.Get<Scroll>()!.Amount = 0.3f;
        Inject.Move(Ui.ToScreen(page.Search("plain")!.Get<Widget>()!.Bounds.Center));
    }
}
