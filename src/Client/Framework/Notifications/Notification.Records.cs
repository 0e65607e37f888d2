namespace Tolvan;

// What a caller says of a notification.
public static partial class Notification
{
    /// <summary>How much a channel's notifications may disturb.</summary>
    public enum Importance
    {
        None,
        Min,
        Low,
        Default,
        High,
        Max,
    }

    /// <summary>What a notification shows, and how it announces itself.</summary>
    public sealed record Content(string Title, string Message, int Badge, Color Color)
    {
        public bool Sound { get; init; } = true;
        public bool Vibrate { get; init; } = true;
        public bool Lights { get; init; } = true;
        public string BigIcon { get; init; } = "";
        public string? SoundName { get; init; }
        public string Channel { get; init; } = "default";
        public IReadOnlyList<Action> Actions { get; init; } = [];
    }

    /// <summary>A button on a notification.</summary>
    /// <param name="handler">Its node's method "OnAction" is given the identifier when the button is pressed.</param>
    public sealed class Action(string identifier, string title, Component? handler)
    {
        public string Identifier { get; } = identifier;
        public string Title { get; } = title;
        public string Icon { get; init; } = "";
        public bool Foreground { get; init; } = true;
        public string Receiver { get; } = handler?.Node.Name ?? "";
        public string HandlerMethod { get; } = handler == null ? "" : "OnAction";

        internal NotificationButton ToButton() => new(Identifier, Title, Icon, Foreground, Receiver, HandlerMethod);
    }
}
