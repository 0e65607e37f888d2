/*
 * Signs players in by name from a book of identities kept in the device's settings. SignIn answers
 * with the current identity or lets IdentityChooser ask, and SignInAs then adds the name if it is
 * new, marks it as signed in and stores the book. The book is read afresh for each operation, so
 * nothing is held in memory.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Tolvan;

/// <summary>Stands in for a platform's sign-in with identities kept on this device: each is a name and a random secret.</summary>
public sealed class LocalSignInService(string platform) : ISignInService
{
    /// <summary>
    /// Counted in hex digits, so 48 of them hold 24 random bytes.
    /// </summary>
    const int SecretLength = 48;

    public PlatformIdentity? Current => Read() is { SignedIn: { } name } book ? Open(book, name) : null;

    /// <summary>A server that has seen a secret could use it at another, so each server's players have their own.</summary>
    string Key => $"{Account.StorePrefix}Identities.{platform}";

    /// <summary>
    /// The flag in the answer is true only when the player cancelled; null with false means the
    /// identity could not be opened.
    /// </summary>
    public void SignIn(IReadOnlyList<string> permissions, bool askAgain, Action<PlatformIdentity?, bool> answered)
    {
        if (!askAgain && Current is { } known)
        {
            Dispatcher.Post(() => answered(known, false));
            return;
        }

        Node.Spawn<IdentityChooser>().Show(platform, [.. Read().Identities.Keys], name =>
            answered(name == null ? null : SignInAs(name, permissions), name == null));
    }

    public void SignOut()
    {
        // The identities stay in the book and can be chosen again.
        if (Read() is { SignedIn: not null } book)
            Write(book with { SignedIn = null });
    }

    static PlatformIdentity? Open(Book book, string name) =>
        book.Identities.TryGetValue(name, out var entry) && Account.Decrypt(entry.Secret, Deployment.KeyText) is { } secret
            ? new() { Name = name, Token = secret, UserId = entry.UserId, Permissions = book.Permissions }
            : null;

    PlatformIdentity? SignInAs(string name, IReadOnlyList<string> permissions)
    {
        var book = Read() with { SignedIn = name, Permissions = permissions };
        // TryAdd leaves a known name's entry alone, so its user id and secret stay the same at
        // every sign-in.
        book.Identities.TryAdd(name, new Entry(
            RandomNumberGenerator.GetInt32(1, int.MaxValue).ToString(CultureInfo.InvariantCulture),
            Account.Encrypt(RandomNumberGenerator.GetHexString(SecretLength), Deployment.KeyText)));
        Write(book);
        return Open(book, name);
    }

    Book Read() => StoredObject.Read<Book>(Key) ?? new Book([], null, []);

    void Write(Book book)
    {
        Utils.Save(Key, book);
        Settings.Flush();
    }

    sealed record Book(Dictionary<string, Entry> Identities, string? SignedIn, IReadOnlyList<string> Permissions);

    sealed record Entry(string UserId, string? Secret);
}
