/// <summary>A numbered step of a strip that shows how far the player is. A layout may leave any of its parts out.</summary>
public sealed class OpeningMissionProgress : Component
{
    public Node? progressTodo;
    public Label? progressTodoLabel;
    public Node? progressCurrent;
    public Label? progressCurrentLabel;
    public Node? progressDone;
    public Label? progressDoneLabel;
    public Node? fx_OpeningMission_Success_Progress;

    public void SetNumber(string text)
    {
        progressTodoLabel?.Text = text;
        progressCurrentLabel?.Text = text;
        progressDoneLabel?.Text = text;
        fx_OpeningMission_Success_Progress?.Active = false;
    }

    public void SetTodo() => Show(progressTodo);

    public void SetCurrent() => Show(progressCurrent);

    /// <param name="isEffect">Celebrates a step that was done just now.</param>
    public void SetDone(bool isEffect)
    {
        if (isEffect)
            fx_OpeningMission_Success_Progress?.Restart();

        Show(progressDone);
    }

    void Show(Node? state)
    {
        progressTodo?.Active = progressTodo == state;
        progressCurrent?.Active = progressCurrent == state;
        progressDone?.Active = progressDone == state;
    }
}
