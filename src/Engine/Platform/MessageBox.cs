using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The system's own box, for what must be said when there is no game to say it.</summary>
public static unsafe class MessageBox
{
    /// <summary>
    /// Returns when the player has closed it, and at once where there is no display. Each sentence has a line, for not every
    /// system breaks them.
    /// </summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text.Replace(". ", ".\n"), null);
}
