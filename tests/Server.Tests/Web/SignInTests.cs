/*
 * Tests who may use an account: signing in by pass, changing devices, linking outside identities,
 * and withdrawing. Each WebSession plays one device, and Me is the one already signed in. Signing
 * in changes the state of both the session and the server, so later steps build on earlier ones.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class SignInTests : ServerTest
{
    [Fact]
    public void ARehearsalLeavesEveryAccountAsItWas()
    {
        // A new day gives an opened account something to change.
        Clock.Now += TimeSpan.FromDays(1);
        var before = Everyone();
        Servers.Rehearse();
        Assert.Equal(before, Everyone());

        // Encodes the accounts to bytes at once. Holding the account objects would compare them
        // with themselves and hide a change.
        List<byte[]> Everyone() => Servers.Accounts.Change(transaction => transaction.Accounts.Select(Codec.Encode).ToList());
    }

    [Fact]
    public void OnlyAnotherDeviceEndsASession()
    {
        var hash = Me.Hash;
        // The sign-in on the left runs before Me.Hash is read, so this compares the hash before
        // and after: the same device keeps its session.
        Assert.Equal((Me.Id, hash), (Me.SignIn(new AuthReq()).Suid, Me.Hash));

        var second = Connect();
        second.Pass = "0000000000000000000000";
        Assert.Equal(Result.UserNotExist, second.SignIn(new AuthReq()).Result);
        Assert.False(Servers.Accounts.Admits(Me.Id, second.Pass));
        second.Pass = Me.Pass;
        Assert.True(Servers.Accounts.Admits(Me.Id, second.Pass));
        // The same pass from a second device is accepted, and this ends the first session, as the
        // next request from Me shows.
        Assert.Equal(Me.Id, second.SignIn(new AuthReq()).Suid);
        Assert.Equal(Result.AuthenticationExpired, Me.Send(new AliveReq()).Result);
        Assert.Equal(Result.OK, second.Send(new AliveReq()).Result);
    }

    [Fact]
    public void AResentSignInIsAnsweredAgainButNotWithAnotherPass()
    {
        var (phone, request) = (Connect(), new AuthReq { AccountPass = Deployment.AccountIdToCreate, Duid = "phone" });
        var envelope = new ProtocolReq(0, request);
        var answer = Codec.Encode(phone.Send(envelope));
        // Handling the request again would create another account, so equal bytes show that the
        // first answer was repeated.
        envelope.Retry++;
        Assert.Equal(answer, Codec.Encode(phone.Send(envelope)));

        // The envelope stays the same but now carries another pass, so the kept answer must not be
        // handed out.
        request.AccountPass = "0000000000000000000000";
        Assert.Equal(Result.UserNotExist, phone.Send(envelope).Result);
    }

    [Fact]
    public void AnIdentityIsLinkedTakenUpAndMovedOnlyAfterTheQuestion()
    {
        // An unknown identity is only asked about at first. It is linked once the request says so,
        // and after that it signs in plainly.
        Assert.Equal(Result.AuthenticationNeedToLink, Google(Me, "ada").Result);
        Assert.Equal([AccountType.GooglePlay], Google(Me, "ada", LinkOption.Link).AllAccountTypes!);
        Assert.Equal(Result.OK, Google(Me, "ada").Result);
        // The account already has a Google identity, so a second one is not added beside it.
        Assert.Equal(Result.AuthenticationNeedToLogoutAndClear, Google(Me, "bob", LinkOption.Link).Result);
        Assert.Equal(Result.AuthenticationFailed, Google(Me, "").Result);

        var linked = Connect().Join();
        // The same secret at another service is a different identity, so linking it does not clash
        // with the Google one.
        linked.SignIn(new AuthFacebookReq { AccessToken = "ada", Link = LinkOption.Link });
        Assert.Equal(Result.AuthenticationNeedToLogout, Google(linked, "ada", LinkOption.Local).Result);
        Assert.Equal(Me.Id, Google(linked, "ada", LinkOption.Auth).Suid);
        // The session has moved to the account of Me, but under a pass that differs from the one
        // Me holds.
        Assert.NotEqual(Me.Pass, linked.Pass);

        var guest = Connect().Join();
        // The guest's id is read first, because the tuple is evaluated from left to right and
        // signing in could change it.
        var (guestId, question) = (guest.Id, Google(guest, "ada"));
        Assert.Equal(Result.AuthenticationNeedToSelect, question.Result);
        Assert.Equal(Read(account => account.Info.Nickname), AuthInfos.GetAuthInfos(question.ExtraData!)!.Remote!.Nickname);
        // Choosing the local account moves the identity to the guest, so Me is left with no
        // account type.
        Assert.Equal(guestId, Google(guest, "ada", LinkOption.Local).Suid);
        Assert.Equal(AccountType.None, ((AuthRes)Me.SignIn(new AuthReq())).AccountType);
    }

    [Fact]
    public void AWithdrawalCanBeTakenBackForSevenDays()
    {
        var friend = Connect().Join();
        Me.Send(new WithdrawReq { Action = WithdrawAction.Withdraw });
        PassDays(5);
        Assert.Equal(TimeSpan.FromDays(2), ((AuthRes)Me.SignIn(new AuthReq())).WithdrawRemainTime);
        Assert.Equal(WithdrawState.None, Ask<WithdrawRes>(new WithdrawReq { Action = WithdrawAction.Cancel }).State);

        // A new withdrawal starts a full seven days again. After exactly seven it is final: it
        // cannot be cancelled, and others no longer find the player.
        Me.Send(new WithdrawReq { Action = WithdrawAction.Withdraw });
        PassDays(7);
        Assert.Equal(WithdrawState.Withdrawn, ((AuthRes)Me.SignIn(new AuthReq())).WithdrawState);
        AssertRefused(Result.UserNotExist, new WithdrawReq { Action = WithdrawAction.Cancel });
        Assert.Equal(Result.OtherPlayerInfoNull, friend.Send(new OtherPlayerInfoReq { OtherPlayerId = Me.Id }).Result);
    }

    [Fact]
    public void TheWayBackToABattleIsToldOnlyWhileItRuns()
    {
        Assert.Null(Snapshot.ReconnectBattleServerInfo);
        // Seats the player directly in the presence list, without a real battle. The battle number
        // must come back in the snapshot with the address and key of the battle server.
        Servers.Presence.InBattle[Me.Id] = new BattleSeat(77, GameConstants.BattleModeId_NormalBattleRoyal);
        var way = Snapshot.ReconnectBattleServerInfo!;
        Assert.Equal(("127.0.0.1", Servers.Battle.Key, 77), (way.BattleServer, way.BattleKey, way.BattleIdx));
    }

    static AuthGoogleRes Google(WebSession session, string secret, LinkOption choice = LinkOption.None) =>
        (AuthGoogleRes)session.SignIn(new AuthGoogleReq { AuthCode = secret, Link = choice });
}
