/*
 * Moves the cursor, erases, scrolls and styles text by writing ANSI escape sequences. Each method
 * builds only the part after the introducer, and Send puts the introducer in front and writes it
 * out. Colours, styles and the saved position live in the terminal, not here, so they last beyond
 * the call until another sequence changes them.
 */
namespace G.Util;

/// <summary>Writes the control sequences of a text terminal to standard output.</summary>
public static class Terminal
{
    public static void Up(int n) => Send($"{n}A");
    public static void Down(int n) => Send($"{n}B");
    public static void Forward(int n) => Send($"{n}C");
    public static void Back(int n) => Send($"{n}D");
    /// <summary>
    /// The sign picks the direction, since the sequence takes no negative count: 3 sends 3E, three
    /// lines down, and -2 sends 2F, two lines up. Both end in the first column.
    /// </summary>
    public static void MoveLine(int n) => Send(n >= 0 ? $"{n}E" : $"{-n}F");
    public static void MoveHorizontal(int n) => Send($"{n}G");
    /// <summary>
    /// Rows and columns count from 1, so the top left corner is 1, 1.
    /// </summary>
    public static void Position(int row, int col) => Send($"{row};{col}H");
    public static void Move(int row, int col) => Send($"{row};{col}f");
    public static void SaveCursorPosition() => Send("s");
    public static void RestoreCursorPosition() => Send("u");
    public static void HideCursor() => Send("?25l");
    public static void ShowCursor() => Send("?25h");

    /// <summary>
    /// For this and EraseLine, 0 erases from the cursor to the end, 1 from the start to the cursor,
    /// and 2 the whole.
    /// </summary>
    public static void EraseDisplay(int n) => Send($"{n}J");
    public static void EraseLine(int n) => Send($"{n}K");
    public static void ScrollUp(int n) => Send($"{n}S");
    public static void ScrollDown(int n) => Send($"{n}T");

    public static void Reset() => Send("0m");
    public static void Bold(bool flag = true) => Send(flag ? "1m" : "21m");
    public static void Faint() => Send("2m");
    public static void Italic(bool flag = true) => Send(flag ? "3m" : "23m");
    public static void UnderLine(bool flag = true) => Send(flag ? "4m" : "24m");
    public static void BlinkSlow() => Send("5m");
    public static void BlinkRapid() => Send("6m");
    public static void BlinkOff() => Send("25m");
    public static void ImageNegative() => Send("7m");
    public static void ImagePositive() => Send("27m");
    public static void Conceal() => Send("8m");
    public static void Reveal() => Send("28m");
    public static void CrossedOut(bool flag = true) => Send(flag ? "9m" : "29m");
    /// <summary>
    /// Font 0 becomes code 10, the default font; 1 to 9 become 11 to 19, the alternative ones.
    /// </summary>
    public static void SetFont(int n = 0) => Send($"{n + 10}m");
    /// <summary>
    /// Code 22 ends bold and faint alike.
    /// </summary>
    public static void SetNormal() => Send("22m");
    /// <summary>
    /// Framed and Encircled share the ending code 54, so switching either off ends both.
    /// </summary>
    public static void Framed(bool flag = true) => Send(flag ? "51m" : "54m");
    public static void Encircled(bool flag = true) => Send(flag ? "52m" : "54m");
    public static void Overlined(bool flag = true) => Send(flag ? "53m" : "55m");

    /// <summary>
    /// Index 9 in bold gives 91;1m. Without bold, a bold set earlier stays on.
    /// </summary>
    public static void SetTextColor(int colorIndex, bool bold = false) => Send(TextColor(colorIndex) + (bold ? ";1m" : "m"));
    public static void SetTextColor(int red, int green, int blue) => Send($"38;2;{red};{green};{blue}m");
    public static void SetTextColor256(int colorIndex) => Send($"38;5;{colorIndex}m");
    /// <summary>
    /// Background codes lie 10 above those for text: index 1 goes from 31 to 41, index 9 from 91 to
    /// 101.
    /// </summary>
    public static void SetBackgroundColor(int colorIndex) => Send($"{TextColor(colorIndex) + 10}m");
    public static void SetBackgroundColor(int red, int green, int blue) => Send($"48;2;{red};{green};{blue}m");
    public static void SetBackgroundColor256(int colorIndex) => Send($"48;5;{colorIndex}m");
    public static void ResetColor() => Send("39;49m");
    public static void ResetTextColor() => Send("39m");
    public static void ResetBackgroundColor() => Send("49m");

    public static void EnableAux() => Send("5i");
    public static void DisableAux() => Send("4i");
    /// <summary>
    /// The terminal replies with the cursor position on standard input, which the caller has to
    /// read.
    /// </summary>
    public static void DeviceStatusReport() => Send("6n");

    /// <summary>The eight plain colours are 30 to 37, the eight bright ones 90 to 97.</summary>
    static int TextColor(int colorIndex) => colorIndex + (colorIndex < 8 ? 30 : 82);

    static void Send(string sequence) => Console.Out.Write("\e[" + sequence);
}
