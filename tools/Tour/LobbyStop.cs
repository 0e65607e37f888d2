namespace Tour;

/// <summary>A stop that plays the whole game: it enters the lobby, and goes on from there as a player does.</summary>
abstract class LobbyStop : Stop
{
    private protected Stage stage = null!;
    private protected Playthrough play = null!;

    /// <summary>The seconds after which a screen that was just opened has come to rest.</summary>
    protected virtual double Pause => 1;

    public sealed override void Visit(Stage stage)
    {
        (this.stage, play) = (stage, stage.Hold(new Playthrough()));
        Enter();
        Visit();

        // The stop outlives the game that it has played.
        (this.stage, play) = (null!, null!);
    }

    /// <summary>Overridden to change the account first.</summary>
    protected virtual void Enter() => play.EnterLobby();

    protected abstract void Visit();

    /// <summary>Takes a picture once the screen has come to rest.</summary>
    protected void Look(string view) => stage.Look(view, after: Pause);
}
