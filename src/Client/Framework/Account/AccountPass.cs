using System.Text;

namespace BrimzelClient;

/// <summary>Keeps an account id in a plain file of the current folder, for a developer's own tools. Sign-in never uses it.</summary>
public static class AccountPass
{
    public static readonly string path = "AccountPass.txt";

    static readonly Lock Gate = new();

    /// <summary>Null when the file cannot be read.</summary>
    public static string? Load()
    {
        try
        {
            lock (Gate)
                return File.ReadAllText(path);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            return null;
        }
    }

    public static void Save(string accountId)
    {
        lock (Gate)
            SafeFile.TryWrite(path, Encoding.UTF8.GetBytes(accountId));
    }
}
