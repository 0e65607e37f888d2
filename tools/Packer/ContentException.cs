namespace Content;

/// <summary>A source that cannot be packed; the message begins with its file and line.</summary>
public sealed class ContentException(string message) : Exception(message);
