namespace Tour;

/// <summary>A stop with tables, texts and the dialog service, over a plain backdrop.</summary>
abstract class DialogStop : Stop
{
    protected static DialogManager Dialogs => DialogManager.Instance;

    public sealed override void Visit(Stage stage)
    {
        stage.Backdrop(UiColors.Basalt3);
        DesignDataManager.LoadAtOnce();
        Node.Spawn(nameof(DialogManager));
        Show(stage);
    }

    protected abstract void Show(Stage stage);
}
