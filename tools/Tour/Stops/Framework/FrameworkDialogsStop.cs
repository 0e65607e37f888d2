/*
 * Opens the framework's dialogs one by one on a single canvas and shoots each. The canvas is made
 * and sized once, and every dialog gets callbacks that do nothing, since only its look matters.
 * After each opening the local Shoot takes the picture and destroys the dialog, leaving the canvas
 * empty for the next. The terms are shown last, first on a wide screen and then on an upright one.
 */
using Tolvan;
using static Tolvan.UICommon;

namespace Tour;

/// <summary>The framework's own dialogs, one after the other.</summary>
sealed class FrameworkDialogsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        ThreadSafeDispatcher.Initialize();
        var canvas = Prefab.Parse("panel canvas depth=10").Spawn().Get<Panel>()!;
        ResetCanvasReferenceSize(canvas);
        // These three templates serve several dialogs, so they are looked up once.
        var (message, line, consent) = (Template("systemdialog"), Template("eulatext"), Template("parentalConsentDialog"));

        ShowTextInputDialog(message, line, canvas, "Your name", "What shall we call you?|It can be changed later.", (_, _) => { });
        Shoot("input");
        ShowRefundedItemsDialog(message, Template("refundItem"), canvas, [new("3/4/2026 10:00", "Pouch of gems", "$4.99", "")],
            _ => { });
        Shoot("refunds");
        ShowRequestPermission(Template("permissionDialog"), canvas, "Permission needed", "Brimzel needs access to storage.",
            _ => { });
        Shoot("permission");
        ShowServiceCheckDialog(Template("serviceDialog"), canvas, "We are oiling the gate.", "10:00 to 11:00", () => { });
        Shoot("maintenance");
        ShowVersionUpWindow(Template("updatemessage"), line, canvas, () => { }, true, "Two new maps|Faster matches", "");
        Shoot("update");
        OpenPromoEventWindow(Template("promoeventframe"), canvas, SpriteAtlas.ToTexture("Loading_Gate", 450)!, "", _ => { });
        Shoot("promotion");
        ShowRegisterEmailDialog(Template("registerEmailDialog"), message, line, canvas, (_, _) => { });
        Shoot("email");
        ShowLinkTransferCoderDialog(Template("linkTransferCodeDialog"), canvas, (_, _) => { });
        Shoot("transfer");
        OpenEULADialog(Template("eulabg"), consent, canvas, ["Terms of Service", "Privacy Policy", "News at night"], ["", "", ""],
            [true, false, false], true, 14, (_, _) => { }, (_, _, _, _, _) => { });
        Shoot("terms");
        // The other form of the dialog: two terms instead of three, none ticked beforehand, and
        // false and 0 in place of true and 14.
        OpenEULADialog(Template("eulabg"), consent, canvas, ["Terms of Service", "Privacy Policy"], ["", ""], [false, false],
            false, 0, (_, _) => { }, (_, _, _, _, _) => { });
        Shoot("twoTerms");
        OpenParantalConsentEmailDialog(consent, canvas, 14, (_, _) => { });
        Shoot("parent");
        OpenParantalConsentVerifyDialog(consent, canvas, 14, _ => { });
        Shoot("consent");
        ShowTerm("detail");

        // An upright screen has a layout of its own.
        Screen.SetSize(720, 1280);
        // A moment is played after the resize; then the backdrop and the canvas are fitted again,
        // before the detail window opens.
        stage.Play(0.1);
        stage.Backdrop();
        ResetCanvasReferenceSize(canvas);
        ShowTerm("detailUpright");

        void ShowTerm(string view)
        {
            ShowEULADetailWindow(
                Template("euladetail_l"), Template("euladetail_p"), canvas, "Terms of Service", "Play fair.\nBe kind.");
            // The text sits in an HTML panel that appears in its own time. A missing panel counts
            // as not visible.
            stage.Await(() => Scenes.FindOne<HtmlPanel>()?.Visible == true);
            Shoot(view);
        }

        void Shoot(string view)
        {
            stage.Play(0.5);
            stage.Shoot(view);
            // The dialog is expected as the canvas's first child. HTML pages are searched for and
            // destroyed separately; one left over would satisfy the wait in the second ShowTerm at
            // once.
            canvas.Node.Children[0].DestroyNow();
            Scenes.FindAll<HtmlPanel>().ForEach(page => page.Node.DestroyNow());
        }
    }

    /// <summary>
    /// A misspelt name passes the compiler, as the mark only silences the null warning.
    /// </summary>
    static Prefab Template(string name) => Prefab.Find(name)!;
}
