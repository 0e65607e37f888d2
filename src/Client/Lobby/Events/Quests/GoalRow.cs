using static GameConfig;

namespace Client;

/// <summary>A goal and its reward: an empty box while the player works on it, a tick and a button once it is reached.</summary>
public abstract class GoalRow : Component
{
    protected static readonly GoalColors InProgress =
        new(PROGRESS_BACK_BLUE, PROGRESS_TITLE_COMMON, PROGRESS_CONTENT_COMMON, Color.White, PROGRESS_CONTENT_BLUE);

    protected static readonly GoalColors Reached =
        new(COMPLETE_BACK_BLUE, COMPLETE_TITLE_BLUE, PROGRESS_CONTENT_BLUE, PROGRESS_CONTENT_BLUE, PROGRESS_CONTENT_BLUE);

    protected static readonly GoalColors Over =
        new(FINISHED_BACK, FINISHED_TITLE, FINISHED_CONTENT, FINISHED_CONTENT, FINISHED_CONTENT);

    public Sprite background = null!;
    public Label title = null!;
    public Sprite checkSprite = null!;
    public Node squareSprite = null!;
    public Node receiveButton = null!;
    public Node finishedGroup = null!;

    // A goal of one step has no bar.
    public Label? descriptionLabel;
    public Bar? progressBar;
    public Label? count;
    public Node? completeLabel;

    /// <summary>How opaque the tick of a goal is whose reward was taken.</summary>
    public float finishedTick = 0.5f;

    /// <summary>Where a goal stands.</summary>
    public enum eColorState
    {
        Progress,
        Complete,
        Finished,
    }

    protected void ShowProgress(long done, long goal)
    {
        progressBar!.Value = (float)done / goal;
        count!.Text = $"{done}/{goal}";
        (completeLabel!.Active, count.Node.Active) = (done >= goal, done < goal);
    }

    protected void ShowState(eColorState state, GoalColors? colors = null)
    {
        squareSprite.Active = state == eColorState.Progress;
        checkSprite.Node.Active = state != eColorState.Progress;
        checkSprite.Alpha = state == eColorState.Finished ? finishedTick : 1;
        receiveButton.Active = state == eColorState.Complete;
        finishedGroup.Active = state == eColorState.Finished;

        colors ??= state switch
        {
            eColorState.Progress => InProgress,
            eColorState.Complete => Reached,
            _ => Over,
        };
        (background.Color, title.Color) = (colors.Back, colors.Title);
        descriptionLabel?.Color = colors.Text;
        count?.Color = colors.Count;
        progressBar?.Front?.Color = colors.Bar;
    }

    /// <summary>What a row wears in one of its states.</summary>
    protected sealed record GoalColors(Color Back, Color Title, Color Text, Color Count, Color Bar);
}
