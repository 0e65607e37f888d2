/*
 * Answers for a platform from a book of identities in the settings, one book for each platform and
 * store prefix. Nothing is cached: each question reads the book again, so turning to another
 * server also changes who is signed in. SignIn reuses the open session or shows the
 * IdentityChooser, whose answer SignInAs writes to the book before Open turns the entry into a
 * PlatformIdentity.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Tolvan;

/// <summary>Stands in for a platform's sign-in with identities kept on this device: each is a name and a random secret.</summary>
public sealed class LocalSignInService(string platform) : ISignInService
{
    /// <summary>
    /// Counted in hex digits of 4 bits, so 48 of them hold 192 random bits.
    /// </summary>
    const int SecretLength = 48;
    /// <summary>
    /// Counted from the moment of reading, so the end moves ahead each time Current is read.
    /// </summary>
    const int DaysOfAToken = 60;

    /// <summary>Dealt in turn, so that the identities of one device look different.</summary>
    static readonly string[] Portraits = [.. new[] { 101, 102, 103, 201, 202, 203, 204, 205 }.Select(icon => $"PlayerIcon_{icon}")];

    public static LocalSignInService Google { get; } = new("Google");

    public static LocalSignInService Facebook { get; } = new("Facebook");

    /// <summary>
    /// Null also when the book lacks the name or its secret cannot be decrypted.
    /// </summary>
    public PlatformIdentity? Current => Read() is { SignedIn: { } name } book ? Open(book, name) : null;

    /// <summary>Every identity of this device, the oldest first.</summary>
    public List<LocalProfile> Profiles =>
    [
        .. Read().Identities.Select((identity, index) => new LocalProfile(
            identity.Value.UserId, identity.Key, Portraits[index % Portraits.Length], identity.Value.Permissions ?? [])),
    ];

    /// <summary>
    /// Does not decrypt the secret, so it can name an identity for which Current is null.
    /// </summary>
    public LocalProfile? SignedIn => Read().SignedIn is { } name ? Profiles.Find(profile => profile.Name == name) : null;

    /// <summary>A server that has seen a secret could use it at another, so each server's players have their own.</summary>
    string Key => $"{Account.StorePrefix}Identities.{platform}";

    public void SignIn(IReadOnlyList<string> permissions, bool askAgain, Action<PlatformIdentity?, bool> answered)
    {
        // The open session keeps the permissions of its last sign-in; those asked for now are not
        // added.
        if (!askAgain && Current is { } known)
        {
            // Posted, because the interface promises the answer on a later frame.
            Dispatcher.Post(() => answered(known, false));
            return;
        }

        // A null name means cancelled. If the secret cannot be opened, the answer is no identity
        // and not cancelled.
        Node.Spawn<IdentityChooser>().Show(platform, Profiles, name =>
            answered(name == null ? null : SignInAs(name, permissions), name == null));
    }

    public void SignOut()
    {
        // Only the session ends; the identity stays in the book and can be picked again.
        if (Read() is { SignedIn: not null } book)
            Write(book with { SignedIn = null });
    }

    static PlatformIdentity? Open(Book book, string name) =>
        book.Identities.TryGetValue(name, out var entry) && Account.Decrypt(entry.Secret, Deployment.KeyText) is { } secret
            ? new()
            {
                Name = name,
                Token = secret,
                TokenEnds = DateTime.Now.AddDays(DaysOfAToken),
                UserId = entry.UserId,
                Permissions = entry.Permissions ?? [],
            }
            : null;

    PlatformIdentity? SignInAs(string name, IReadOnlyList<string> permissions)
    {
        var book = Read() with { SignedIn = name };
        // A known name keeps its user id and secret, so the same player comes back; typing an
        // existing name therefore signs in to it.
        var entry = book.Identities.GetValueOrDefault(name) ?? new Entry(
            RandomNumberGenerator.GetInt32(1, int.MaxValue).ToString(CultureInfo.InvariantCulture),
            Account.Encrypt(RandomNumberGenerator.GetHexString(SecretLength), Deployment.KeyText));
        // Replaces the earlier permissions instead of adding to them.
        book.Identities[name] = entry with { Permissions = permissions };
        Write(book);
        return Open(book, name);
    }

    Book Read() => StoredObject.Read<Book>(Key) ?? new Book([], null);

    void Write(Book book)
    {
        Utils.Save(Key, book);
        Settings.Flush();
    }

    sealed record Book(Dictionary<string, Entry> Identities, string? SignedIn);

    /// <summary>
    /// The secret is kept encrypted; permissions that are null are read as none.
    /// </summary>
    sealed record Entry(string UserId, string? Secret, IReadOnlyList<string>? Permissions = null);
}
