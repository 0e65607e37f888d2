/*
 * Mirrors the device's notification tray as a short stack of cards. Announce finds or spawns the
 * one component and passes it each arrival, which sets the leaving time, plays the sound and
 * redraws. Clicks and expired times only tell the tray; the cards are rebuilt from Tray.Showing
 * when it reports a change, so the tray remains the source of what is shown.
 */
namespace Tolvan;

/// <summary>Shows the device's newest notifications as cards at the top of the window, in place of a phone's banners.</summary>
public sealed class NotificationCards : Component
{
    const int MostCards = 3;
    const float SecondsShown = 8;

    public Table cards = null!;
    public Sound? chime;

    /// <summary>
    /// Notification id to the Time.Real at which it is dismissed. Insistent ones have no entry and
    /// so stay until something else takes them away.
    /// </summary>
    readonly Dictionary<int, double> leaveAt = [];

    static NotificationTray Tray => Device.Current.Notifications;

    /// <summary>Makes the cards at the first notification; from then on they follow the tray.</summary>
    public static void Announce(LocalNotification notification) =>
        (Scenes.FindOne<NotificationCards>() ?? Node.Spawn<NotificationCards>()).OnArrived(notification);

    public void OnClickCard(NotificationCard card) => Tray.Dismiss(card.Notification.Id);

    public void OnClickButton(NotificationCard card, int index) => Tray.Press(card.Notification, card.Notification.Buttons[index]);

    protected override void OnCreate()
    {
        Node.OutlivesScenes = true;
        ListenForLife(Tray.Changed, Redraw);
    }

    protected override void Frame()
    {
        foreach (var (id, time) in leaveAt)
        {
            // Removing an entry during the enumeration is allowed for a Dictionary in current
            // .NET; adding one here would throw.
            if (Time.Real >= time && leaveAt.Remove(id))
                Tray.Dismiss(id);
        }
    }

    void OnArrived(LocalNotification notification)
    {
        // An id can arrive again: at 100 it is due to leave at 108, a repeat at 105 moves that to
        // 113, and an insistent repeat drops the old time altogether.
        if (Tray.MannerOf(notification) == NotificationManner.Insistent)
            leaveAt.Remove(notification.Id);
        else
            leaveAt[notification.Id] = Time.Real + SecondsShown;

        var signals = notification.Signals;
        // The chime is for notifications that name no sound; it does not step in when a named one
        // loads as null.
        if (signals.Sound && (signals.SoundName is { } name ? Assets.Load<Sound>(name) : chime) is { } sound)
            Audio.Play(sound);

        Redraw();
    }

    void Redraw()
    {
        // Reversed because the tray's last entry is taken as the newest: with five showing, the
        // fifth, fourth and third get cards, in that order.
        List<LocalNotification> newest = [.. Tray.Showing.Reverse().Take(MostCards)];
        cards.Node.Active = newest.Count > 0;
        Lists.Bind(cards, newest, (NotificationCard card, LocalNotification notification) => card.Show(notification));
    }
}

/// <summary>One notification among the <see cref="NotificationCards"/>.</summary>
public sealed class NotificationCard : Component
{
    public Sprite accent = null!;
    public Sprite icon = null!;
    public Sprite smallIcon = null!;
    public Label title = null!;
    public Label text = null!;
    public Button[] buttons = [];

    public LocalNotification Notification { get; private set; } = null!;

    public void Show(LocalNotification notification)
    {
        // Kept for the click handlers, which read the id and buttons from the card.
        Notification = notification;
        (title.Text, text.Text) = (notification.Title, notification.Text);
        accent.Color = Color.FromRgb((uint)notification.Accent);

        icon.Node.Active = SpriteAtlas.Has(notification.Icon);
        smallIcon.Node.Active = !icon.Node.Active;
        if (icon.Node.Active)
            icon.SpriteName = notification.Icon;

        foreach (var (index, button) in buttons.Index())
        {
            // Set both ways, since a card may be shown again with fewer buttons. Buttons beyond
            // the card's own array are not displayed.
            button.Node.Active = index < notification.Buttons.Count;
            if (button.Node.Active)
                button.Text = notification.Buttons[index].Title;
        }
    }
}
