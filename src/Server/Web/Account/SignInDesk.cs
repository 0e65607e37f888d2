using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>Signing in as a guest or with a platform's identity, and withdrawing.</summary>
sealed class SignInDesk(Visit visit) : Desk(visit)
{
    /// <summary>One a device; the oldest gives way.</summary>
    const int PassesKept = 16;

    static readonly TimeSpan WithdrawalPeriod = TimeSpan.FromDays(7);

    public AuthRes AsGuest(AuthReq request)
    {
        var own = AccountOf(request);
        var account = own ?? NewAccount().Account;
        return Admit(new AuthRes { AccountType = KindOf(account) }, account, request, needsPass: own is null);
    }

    public AuthGoogleRes WithGoogle(AuthGoogleReq request) => With<AuthGoogleRes>(AccountType.GooglePlay, request.AuthCode, request);

    public AuthFacebookRes WithFacebook(AuthFacebookReq request) =>
        With<AuthFacebookRes>(AccountType.Facebook, request.AccessToken, request);

    public WithdrawRes Withdraw(WithdrawReq request)
    {
        if (request.Action == WithdrawAction.Withdraw)
            Account.Access.WithdrawnAt ??= Now + WithdrawalPeriod;
        else if (request.Action == WithdrawAction.Cancel)
            Account.Access.WithdrawnAt = null;

        var (state, remaining) = WithdrawalOf(Account);
        return new() { State = state, RemainTime = remaining };
    }

    static AccountType KindOf(AccountRecord account) => account.Access.Identities.Keys.FirstOrDefault();

    static AuthInfo SummaryOf(AccountRecord account) => new()
    {
        AccountType = KindOf(account),
        Nickname = account.Info.Nickname,
        Gold = account.Info.Gold + account.Info.FreeGold,
        Cash = account.Info.Cash + account.Info.FreeCash,
        League = account.League.League,
    };

    static T Ask<T>(Result question, AccountRecord own, AccountRecord? linked = null) where T : PlatformSignInRes, new() => new()
    {
        Result = question,
        LocalAccountType = KindOf(own),
        LocalAccountName = own.Info.Nickname,
        ExtraData = linked is null ? null : Codec.Encode(new AuthInfos { Local = SummaryOf(own), Remote = SummaryOf(linked) }),
    };

    Player NewAccount() => Newcomers.Create(Transaction, Visit.Servers.IsSeasoning);

    /// <summary>The device's account; null when it asks for a new one.</summary>
    AccountRecord? AccountOf(SignInReq request)
    {
        if (request.AccountPass == Deployment.AccountIdToCreate)
            return null;

        var pass = Secrets.Digest(request.AccountPass);
        return Transaction.Accounts.FirstOrDefault(account => account.Access.Passes.Contains(pass)).OrRefuse(Result.UserNotExist);
    }

    /// <param name="secret">Is the identity: a name or a user id proves nothing.</param>
    T With<T>(AccountType kind, string? secret, SignInReq request) where T : PlatformSignInRes, new()
    {
        Require(!string.IsNullOrEmpty(secret), Result.AuthenticationFailed);
        var identity = Secrets.Digest(secret);
        var own = AccountOf(request);
        if (own is not null && (own.IsWithdrawn(Now) || IsLinked(own)))
            return Admit(new T(), own, request, needsPass: false);

        // A withdrawn account lets go of its identities.
        var linked = Transaction.Accounts.FirstOrDefault(account => IsLinked(account) && !account.IsWithdrawn(Now));
        if (linked is not null && (own is null || request.Link == LinkOption.Auth))
            return Admit(new T(), linked, request, needsPass: true);

        if (own is not null && QuestionFor(own, linked, kind, request.Link) is { } question)
            return Ask<T>(question, own, linked);

        if (linked is not null)
            Transaction.Open(linked.Id).Account.Access.Identities.Remove(kind);

        var account = (own is null ? NewAccount() : Transaction.Open(own.Id)).Account;
        account.Access.Identities[kind] = identity;
        return Admit(new T(), account, request, needsPass: own is null);

        bool IsLinked(AccountRecord candidate) => candidate.Access.Identities.GetValueOrDefault(kind) == identity;
    }

    /// <summary>What the player must decide before the identity can join the device's account; null once that is done.</summary>
    static Result? QuestionFor(AccountRecord own, AccountRecord? linked, AccountType kind, LinkOption choice)
    {
        if (linked is null)
        {
            if (own.Access.Identities.ContainsKey(kind))
                return Result.AuthenticationNeedToLogoutAndClear;

            // After the question above a client makes a fresh guest, and then says "Auth" rather than "Link".
            return choice is LinkOption.Link or LinkOption.Auth ? null : Result.AuthenticationNeedToLink;
        }

        if (own.Access.Identities.Count > 0)
            return Result.AuthenticationNeedToLogout;

        return choice == LinkOption.Local ? null : Result.AuthenticationNeedToSelect;
    }

    /// <summary>Opens the session. Another device gets another hash, which ends the session of the one before.</summary>
    T Admit<T>(T answer, AccountRecord account, SignInReq request, bool needsPass) where T : SignInRes, IAccountStanding
    {
        var player = Transaction.Open(account.Id);
        var access = account.Access;
        var device = Secrets.Digest(request.Duid);
        if (access.Device != device)
            (access.Device, access.SessionHash) = (device, Secrets.NewSessionHash());

        answer.AccountPass = needsPass ? Secrets.NewPass() : request.AccountPass;
        if (needsPass)
            access.Passes = [.. access.Passes.TakeLast(PassesKept - 1), Secrets.Digest(answer.AccountPass)];

        // Whoever is still in the lobby has not been away, however long ago he signed in.
        if (!Visit.Servers.Presence.InChat.ContainsKey(account.Id))
            player.WelcomeBack();

        account.LastSeen = Now;
        answer.Suid = account.Id;
        answer.Hash = access.SessionHash;
        answer.AllAccountTypes = [.. access.Identities.Keys];
        (answer.WithdrawState, answer.WithdrawRemainTime) = WithdrawalOf(account);
        return answer;
    }

    (WithdrawState State, TimeSpan Remaining) WithdrawalOf(AccountRecord account) => account.Access.WithdrawnAt switch
    {
        null => (WithdrawState.None, TimeSpan.Zero),
        { } end when end > Now => (WithdrawState.Withdrawing, end - Now),
        _ => (WithdrawState.Withdrawn, TimeSpan.Zero),
    };
}
