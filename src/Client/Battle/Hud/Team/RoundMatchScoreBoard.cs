using Brimzel.String.Notification;

/// <summary>The board of a match of rounds: the rounds each side has won, and a clock that runs only within a round.</summary>
public sealed class RoundMatchScoreBoard : ScoreBoard
{
    protected override void OnCreate()
    {
        var center = NotificationCenter.Instance;
        center.AddObserver(this, GameMessage.RoundReady, RoundReady);
        center.AddObserver(this, GameMessage.RoundStart, StartTimer);
        center.AddObserver(this, GameMessage.RoundEnd, RoundEnd);
    }

    void RoundReady() => timeText.CountDown(static () => null);

    void RoundEnd()
    {
        StopTimer();
        timeText.Node.Get<Label>()!.Color = Color.White;
    }
}
