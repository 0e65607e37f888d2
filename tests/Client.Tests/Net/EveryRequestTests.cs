using System.Collections.Concurrent;
using Tolvan;
using TolvanGame;
using static TolvanGame.ProtocolId;

namespace Client.Tests;

/// <summary>
/// The game signs in and sends every request that it can send, while the server is killed twice over each: before it has heard
/// the request, and between booking and answering it.
/// </summary>
[Trait(Lane.Name, Lane.Online)]
public sealed partial class EveryRequestTests : WholeGameTest
{
    /// <summary>The game has a handler for these, but nothing that sends them.</summary>
    static readonly ProtocolId[] NeverSent =
    [
        AuthSuid, ConsumeOneStoreReceipt, PlayerInfoSimple, HeroList, EquipList, ChallengeWeeklyComplete,
        ChallengeWeeklyCntComplete, ChatChannelList, AdAbleCheck, SkinList, SkinColorChange, Error,
    ];

    /// <summary>The framework's own calls, but for those of parental consent and repurchase, which this server refuses.</summary>
    static readonly ProtocolId[] FrameworkCalls =
    [
        MaintenanceCheck, MaintenanceCheckV2, Handshake2, Auth, AuthGoogle, AuthFacebook, Alive, TermsListAll, TermsList,
        TermsConfirm, Withdraw, UpdateAdid, FcmRegister, ConsumeGoogleReceipt, RefundAbusingGetList, EventList,
    ];

    readonly ConcurrentDictionary<ProtocolId, Result> outcomes = [];
    readonly ConcurrentDictionary<long, byte[]> bookings = [];
    readonly ConcurrentQueue<ProtocolId> bookedTwice = [];
    readonly FaultyLine line;

    public EveryRequestTests()
    {
        var play = Play;
        line = new FaultyLine(() => play.Servers.Address, play.KillServers) { Plan = FaultyLine.KillTwice, Answered = Note };
    }

    [Fact]
    public void EachSucceedsIsBookedOnceAndLeavesTheModelsAsAFreshSignInFindsThem()
    {
        var player = Play.EnterLobby().PlayerId;
        Arrange(Stock);

        List<Errand> errands = [.. Services, .. Lists, .. Profile, .. Wardrobe, .. Shopping, .. Progress, .. Social, .. Later];
        errands.ForEach(Run);

        var sendable = Enum.GetValues<ProtocolId>().Where(id => WebManager.Instance.GetHandler(id) != null).Except(NeverSent);
        var survived = line.Faults.Where(done => done.Fault == Fault.KilledAfter).Select(done => done.Request);
        Assert.Empty(sendable.Concat(FrameworkCalls).Except(survived));

        // He has played on for a month, so no board for returning players awaits him.
        Arrange(account => account.Account.LastSeen = account.Now);
        var picture = ModelPicture.Take();
        Play.KillServers();
        Play.RestartClient();
        Assert.Equal(player, Play.EnterLobby().PlayerId);
        ModelPicture.AssertStill(picture, "After a restart of both");
    }

    protected override void End()
    {
        line.Dispose();
        base.End();
    }

    void Run(Errand errand)
    {
        if (errand.At is { } moment)
        {
            Play.Skip(moment() - GameConfig.NowTime);
            Play.Seconds(1.1);
            Reload();
        }

        if (errand.Given is { } given)
            Arrange(given);

        if (errand.Meanwhile is { } unseen)
            Play.Servers.Accounts.Change(Play.PlayerId, unseen);

        var (changed, earlier) = (ModelPicture.Take(), line.Faults.Count);
        line.Plan = FaultyLine.KillTwice;
        errand.Send();
        Play.Seconds(0.05);
        line.Plan = _ => Fault.None;

        var name = string.Join(", ", line.Faults.Skip(earlier).Select(done => done.Request).Distinct());
        var after = ModelPicture.Take();
        changed.SymmetricExceptWith(after);
        Assert.DoesNotContain(outcomes, outcome => outcome.Value != Result.OK);
        Assert.Empty(bookedTwice);
        Play.Until(() => !DialogManager.IsShowIndicator, seconds: 5, what: $"{name} to leave the screen free");
        Assert.True(errand.Shows?.Invoke() != false, $"{name} did not have its effect.");
        foreach (var subject in errand.Changes)
            Assert.True(changed.Any(value => value.StartsWith(subject)), $"{name} did not change {subject}.");

        Reload();
        ModelPicture.AssertStill(after, $"After {name}");
    }

    void Arrange(Action<Server.Player> change)
    {
        Play.Servers.Accounts.Change(Play.PlayerId, change);
        Reload();
    }

    /// <summary>Has the models overwritten by all that a start fetches.</summary>
    void Reload()
    {
        line.Plan = _ => Fault.None;
        ModelCenter.Player.MailInfos.Clear();
        List<Protocol> requests = [new PlayerInfoReq(), new StartInfoSetReq(), new MailListReq(), new RankingTwoListReq()];
        requests.ForEach(request => WebManager.Instance.Request(request));
        Play.Seconds(0.02);
        DialogManager.Instance.ClearPopupPool();
    }

    /// <summary>A resend must leave the player's account as the attempt before it did.</summary>
    void Note(ProtocolReq envelope, ProtocolRes answer)
    {
        var id = envelope.Protocol!.ProtocolId;
        outcomes[id] = answer.Result;
        if (envelope.Suid == 0 || envelope.Retry == 0)
            return;

        var account = Play.Servers.Accounts.Change(transaction => Codec.Encode(transaction.Find(envelope.Suid)));
        if (!bookings.GetOrAdd(envelope.Ticks, account).SequenceEqual(account))
            bookedTwice.Enqueue(id);
    }

    /// <summary>One thing that a player does.</summary>
    /// <param name="Changes">The beginnings of lines of the <see cref="ModelPicture"/> that must differ afterwards.</param>
    sealed record Errand(Action Send, params string[] Changes)
    {
        /// <summary>For a request that a screen sends itself.</summary>
        public Errand(Func<Protocol> request, params string[] changes)
            : this(() => { WebManager.Instance.Request(request()); }, changes)
        {
        }

        public Func<DateTime>? At { get; init; }

        /// <summary>What the account has come to beforehand, as the client knows.</summary>
        public Action<Server.Player>? Given { get; init; }

        /// <summary>What has happened to the account that the client has yet to hear of.</summary>
        public Action<Server.Player>? Meanwhile { get; init; }

        /// <summary>An effect that lies outside the picture.</summary>
        public Func<bool>? Shows { get; init; }
    }
}
