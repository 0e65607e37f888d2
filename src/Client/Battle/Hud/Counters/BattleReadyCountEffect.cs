/*
 * On GameReady a routine shows one digit a second with its sound, then hides the counter, posts
 * BattleStart and calls PingPong.
 */
using Brimzel.String.Notification;

/// <summary>Counts three seconds down, and then tells everyone that the battle has begun.</summary>
public sealed class BattleReadyCountEffect : Component
{
    static readonly (string Digit, eSound Sound)[] Beats = [("3", eSound.UI4), ("2", eSound.UI3), ("1", eSound.UI2)];

    public Node counter = null!;
    public Label digit = null!;

    protected override void OnStart() => NotificationCenter.Instance.AddObserver(this, GameMessage.GameReady, GameReady);

    void GameReady() => Run(Effect(), nameof(Effect));

    IEnumerator<Wait> Effect()
    {
        // Outside battle mode the list is empty, so no digit shows and BattleStart follows after
        // the single frame's wait below.
        foreach (var beat in GameManager.Instance.IsBattleMode ? Beats : [])
        {
            digit.Text = beat.Digit;
            counter.Restart();
            UiSound.Play(beat.Sound);
            yield return Wait.Seconds(1);
        }

        counter.Active = false;
        yield return Wait.Frame;

        NotificationCenter.Instance.PostNotification(this, GameMessage.BattleStart);
        BattleNetManager.Instance.PingPong();
    }
}
