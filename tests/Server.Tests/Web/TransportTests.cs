/*
 * Tests the way between client and server below the game rules: envelopes and resends, damaged
 * bodies, crowds of connections, ports, stored files and web pages. Some tests go through a
 * session, while others post raw bytes or open sockets themselves, where a proper client would not
 * send what is needed. The tests with many connections run in real time and allow wide margins.
 * Log collects the server's messages, and several tests count or search its lines.
 */
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;
using TolvanGame;

namespace Server.Tests;

public sealed class TransportTests : ServerTest
{
    [Fact]
    public void ANewGuestGetsFromTheGateToTheLobby()
    {
        var guest = Connect();
        Assert.Equal($"{Servers.Address}/Api", guest.Ask<MaintenanceCheckRes>(new MaintenanceCheckReq()).ServerUrl);
        // The terms are fetched before signing in, as they must be readable without an account.
        // Their kinds and versions are then sent back as the confirmation.
        var terms = guest.Ask<TermsListAllRes>(new TermsListAllReq()).List!;
        guest.SignIn(new AuthReq());
        Assert.Matches("^[0-9A-Za-z]{22}$", guest.Pass);
        Assert.DoesNotContain(guest.Ask<TermsListRes>(new TermsListReq()).List!, term => term.IsConfirmed);
        var confirmed = terms.ConvertAll(term => new TermsKindVersion { Kind = term.Kind, Version = term.Version });
        guest.Send(new TermsConfirmReq { Confirms = confirmed });
        Assert.Equal([true, true], guest.Ask<TermsListRes>(new TermsListReq()).List!.Select(term => term.IsConfirmed));
        // Signing in alone gives no heroes yet. They are there after Join, together with the first
        // gear and armors.
        Assert.Empty(guest.Ask<PlayerInfoRes>(new PlayerInfoReq()).Heroes!);

        var snapshot = guest.Join().Ask<PlayerInfoRes>(new PlayerInfoReq());
        Assert.Equal((1, 3, Start), (snapshot.Gears!.Count, snapshot.Armors!.Count, snapshot.ServerUTCNow));
        Assert.Equal(GameConstants.DefaultCapeId, snapshot.Heroes![0].CapeId3);
        Assert.True(NicknameRules.IsWellFormed(snapshot.PlayerInfo!.Nickname!));

        var start = guest.Ask<StartInfoSetRes>(new StartInfoSetReq());
        // Looks through the answer by reflection, so a field added later is checked as well. Enums
        // are left out because they hold no parts, and a part that is null itself makes the test
        // fail.
        var parts = typeof(StartInfoSetRes).GetFields().Select(field => field.GetValue(start));
        foreach (var nested in parts.Where(value => value is not Enum))
            Assert.All(nested!.GetType().GetFields(), field => Assert.True(field.GetValue(nested) is not null, field.Name));

        Assert.True(guest.Ask<RankingTwoListRes>(new RankingTwoListReq()).IsRankingInit);
        Assert.Empty(Log);
    }

    [Fact]
    public void AResendGetsTheSameAnswerAndBuysNothingEvenAfterARestart()
    {
        var purchase = new ProtocolReq(Me.Id, new ProductBuyReq
        {
            ProductId = 1014,
            ProductSaleType = eProductSaleType.Common,
            PayMoneyType = eProductPayMoneyType.Cash,
            Price = 20,
        });
        // Answers are compared as encoded bytes, so that any difference shows, not only one in the
        // result code.
        var first = Codec.Encode(Me.Send(purchase));
        purchase.Retry++;
        Assert.Equal(first, Codec.Encode(Me.Send(purchase)));
        var account = Codec.Encode(Snapshot);

        Restart();
        // The answer must have outlived the restart. Were the order handled anew, the player would
        // pay a second time.
        Assert.Equal(first, Codec.Encode(Me.Send(purchase)));
        Assert.Equal(account, Codec.Encode(Snapshot));
        // 100 gems less one price of 20. Two purchases would leave 60.
        Assert.Equal(80, Gems);

        // Signing in has no account id yet, so it is sent under 0. Repeating it must not create a
        // second account.
        var signIn = new ProtocolReq(0, new AuthReq { AccountPass = Deployment.AccountIdToCreate, Duid = "second" });
        Assert.Equal(Codec.Encode(Me.Send(signIn)), Codec.Encode(Me.Send(signIn)));
    }

    [Fact]
    public void BadBodiesGetAnErrorAndOneLineEach()
    {
        var other = Connect().Join();
        // A valid body that serves twice: cut short by four bytes as one of the cases, and whole
        // at the end, to show that the session has survived them all.
        var good = Me.BodyOf(new ProtocolReq(Me.Id, new AliveReq()));
        (byte[] Body, Result Code)[] cases =
        [
            ([], Result.ProtocolFormatError),
            (new byte[2_000_000], Result.ProtocolFormatError),
            ([0, 0, 0, 0, 0, 0xc1, 0xff], Result.DeserializationFailed),
            (good[..^4], Result.DecryptionFailed),
            (Me.BodyOf(new ProtocolReq(Me.Id, new PlayerInfoReq()), EncryptionLevel.Plain), Result.EncryptionLevelError),
            (Me.BodyOf(new ProtocolReq(0, new AuthSuidReq { Suid = other.Id })), Result.UnknownProtocol),
            (Me.BodyOf(new ProtocolReq(other.Id, new PlayerInfoReq())), Result.AuthenticationExpired),
        ];
        // Sends the bodies in order and compares the list of codes, so a failure shows which case
        // differs.
        Assert.Equal(cases.Select(each => each.Code), cases.Select(each => Assert.IsType<ErrorRes>(Me.Post(each.Body)).Result));
        // Seven bodies, seven lines: none goes unnoticed and none fills the log.
        Assert.Equal(cases.Length, Log.Count);
        Assert.Equal(Result.OK, Me.Post(good).Result);
    }

    [Fact]
    public async Task AGuessedSessionIsAnsweredLateWhoseverItIsAndHoldsNobodyUp()
    {
        var other = Connect().Join();
        // This body must be built before the sign-in from elsewhere, which ends the session it
        // belongs to.
        var formerSession = other.BodyOf(new ProtocolReq(other.Id, new AliveReq()));
        var elsewhere = Connect();
        elsewhere.Pass = other.Pass;
        elsewhere.SignIn(new AuthReq());
        // Two kinds of guess: one names another player's id under the session of Me, and the other
        // was genuine until its session ended. Both must be treated alike.
        byte[][] guesses = [Me.BodyOf(new ProtocolReq(other.Id, new AliveReq())), formerSession];

        var time = Stopwatch.StartNew();
        using var http = new HttpClient();
        // ToList starts all 100 posts at once, and the remainder alternates between the two
        // guesses. Without it nothing would be sent until WhenAll, and the request below would
        // meet no crowd.
        var answers = Enumerable.Range(0, 100)
            .Select(guess => http.PostAsync($"{Servers.Address}/Api", new ByteArrayContent(guesses[guess % guesses.Length])))
            .ToList();
        // An honest request must be answered while the guesses are still pending.
        Ask<AliveRes>(new AliveReq());
        await Task.WhenAll(answers);

        // Had they waited for one another, it would have been minutes.
        Assert.InRange(time.Elapsed.TotalSeconds, 1, 50);
        Assert.Equal(Result.AuthenticationExpired, other.Post(formerSession).Result);
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(LocalServers.MostConnections + 10, true)]
    public async Task ConnectionsThatAreSilentOrAlwaysAskKeepNobodyOut(int count, bool isAsking)
    {
        var address = new Uri(Servers.Address);
        // The connections are opened and kept before the newcomer starts. In the asking case there
        // are ten more than MostConnections, so room has to be made.
        var crowd = Enumerable.Range(0, count).Select(_ => Keep(new TcpClient(address.Host, address.Port))).ToList();
        var asking = isAsking ? crowd.ConvertAll(AskOnAndOn) : [];

        // Join blocks its thread, so it runs on another one while the loop below lets time pass.
        var newcomer = Task.Run(() => Connect().Join());
        // Each round waits 20 ms in real time and then calls Pass with 50 ms. The limit of 1500
        // rounds ends a hopeless wait after about 30 seconds.
        for (var waits = 0; await Task.WhenAny(newcomer, Task.Delay(20)) != newcomer; Pass(TimeSpan.FromMilliseconds(50)))
            Assert.InRange(waits++, 0, 1500);

        Assert.NotEqual(0, (await newcomer).Id);
        // Closing the connections breaks the asking loops out of their reads and writes. Only then
        // can the WhenAll below complete.
        crowd.ForEach(connection => connection.Dispose());
        await Task.WhenAll(asking);

        static async Task AskOnAndOn(TcpClient connection)
        {
            var (stream, answer) = (connection.GetStream(), new byte[1024]);
            try
            {
                // Asks ten times a second at most and never falls silent for long. A read of 0
                // bytes means that the server has closed the connection.
                do
                {
                    await Task.Delay(100);
                    await stream.WriteAsync("GET / HTTP/1.1\r\nHost: here\r\n\r\n"u8.ToArray());
                }
                while (await stream.ReadAsync(answer) > 0);
            }
            catch (Exception failure) when (failure is IOException or ObjectDisposedException)
            {
                // It has been sent away, or the test is over.
            }
        }
    }

    [Fact]
    public void NoRequestWithEmptyOrWildFieldsBreaksARule()
    {
        // The fixed seed makes a run repeatable, so a failing round can be reached again.
        var random = new Random(1);
        long[] numbers =
        [
            0, 1, 2, 3, -1, 101, 1014, GameConstants.DefaultWeaponId, GameConstants.DefaultHeadId, 10_001, int.MaxValue,
        ];
        // A withdrawal is final after seven days, and the 25 rounds of 0.7 days cover 17.5, so the
        // account would be gone midway.
        var kinds = Route.Requests.Where(kind => kind != typeof(WithdrawReq)).ToList();
        Give(eGoodsType.FreeCash, 5000);
        for (var round = 0; round < 25; round++, PassDays(0.7))
        {
            foreach (var kind in kinds)
            {
                var request = (Protocol)Activator.CreateInstance(kind)!;
                // Round 0 sends every request with its fields as constructed. Later rounds fill
                // those that the request type itself declares and leave inherited ones alone.
                foreach (var field in kind.GetFields().Where(field => round > 0 && field.DeclaringType == kind))
                    field.SetValue(request, Wild(field.FieldType));

                // Any result code will do, a refusal too. What counts is that the answer belongs
                // to the protocol of the request.
                Assert.Equal(request.ProtocolId, Me.Send(request).ProtocolId);
            }
        }

        // Whatever was bought or refused on the way, no balance may have fallen below zero.
        Assert.True(Gold >= 0 && Gems >= 0);

        object? Wild(Type type)
        {
            var number = random.Pick(numbers);
            // Enums come first, because GetTypeCode would report their underlying integer type.
            if (type.IsEnum)
                return Enum.ToObject(type, number);

            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            {
                // A list gets one element, made by the same rules, so nested types are filled as
                // well.
                var list = (System.Collections.IList)Activator.CreateInstance(type)!;
                list.Add(Wild(type.GenericTypeArguments[0]));
                return list;
            }

            // Narrow types keep only the low bits: 1014 becomes 246 as a byte and -10 as an sbyte.
            // This adds values that are not in the list.
            return Type.GetTypeCode(type) switch
            {
                TypeCode.SByte => (sbyte)number,
                TypeCode.Byte => (byte)number,
                TypeCode.Int16 => (short)number,
                TypeCode.UInt16 => (ushort)number,
                TypeCode.Int32 => (int)number,
                TypeCode.Int64 => number,
                TypeCode.Boolean => number > 1,
                TypeCode.String => $"{number}",
                _ => null,
            };
        }
    }

    [Fact]
    public void NeitherFileNorLogHoldsASecretAndTheFileHasOneOwner()
    {
        // All three secrets begin with the same words, so one search for that beginning finds any
        // of them.
        Me.SignIn(new AuthGoogleReq { AuthCode = "secret-of-an-identity", Link = LinkOption.Link });
        Me.Send(new ConsumeGoogleReceiptReq { Products = [new() { ProductId = "brimzel.product.201", Token = "secret-token" }] });
        Me.Send(new CouponReq { Coupon = "secret-code" });
        // While the servers run, the folder belongs to them, and a second start on it must fail.
        Assert.Throws<IOException>(() => LocalServers.StartAsync(Folder).GetAwaiter().GetResult());
        Restart();

        // Latin1 turns each byte into one character, so binary files can be searched as text
        // without loss.
        var written = string.Concat(Directory.GetFiles(Folder).Select(file => File.ReadAllText(file, Encoding.Latin1)).Concat(Log));
        Assert.All([Me.Pass, Me.Device, "secret-"], secret => Assert.DoesNotContain(secret, written, StringComparison.Ordinal));
        if (!OperatingSystem.IsWindows())
        {
            // Only the owner may read or write the files. Windows has no such modes, hence the
            // condition.
            foreach (var file in Directory.GetFiles(Folder))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
    }

    [Fact]
    public async Task ServersThatRunAloneStandAtPortsThatAFirewallCanLetThrough()
    {
        var used = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(place => place.Port).ToHashSet();
        // Looks for a base port where it and the ports 100, 200 and 300 above it are free. The
        // highest possible is 32,299, below the range from which Linux by default serves outgoing
        // connections.
        var port = Enumerable.Range(0, 100).Select(_ => Random.Shared.Next(10_000, 32_000))
            .First(port => !Enumerable.Range(0, 4).Any(server => used.Contains(port + server * 100)));
        // Occupies the port meant for the match server, which must then move elsewhere and say so
        // in the log. Leaving the block frees it for the second start.
        using (var other = new TcpListener(IPAddress.Loopback, port + 100))
        {
            other.Start();
            Assert.NotEqual(port + 100, (await Ports()).Match);
        }

        Assert.Single(Log, line => line.Contains($"{port + 100} is not free"));
        Log.Clear();
        // From a base of 12000 the servers would stand at 12100, 12200 and 12300.
        Assert.Equal((port + 100, port + 200, port + 300), await Ports());

        async Task<(int Match, int Chat, int Battle)> Ports()
        {
            // The servers are disposed before the method returns, so the next call can have the
            // same ports and folder.
            await using var servers = await LocalServers.StartAsync(
                $"{Folder}/alone", $"http://127.0.0.1:{port}", alone: true, log: Log.Enqueue);
            return (servers.Match.Port, servers.Chat.Port, servers.Battle.Port);
        }
    }

    [Fact]
    public async Task PagesAndPatchFilesAreServedAndNothingBesideThem()
    {
        // Addresses that begin with a slash are completed with this base, and full ones from the
        // server's answers are used as they are.
        using var http = new HttpClient { BaseAddress = new Uri(Servers.Address) };
        (string Address, string Words)[] pages =
        [
            (Ask<NoticeRes>(new NoticeReq()).Url!, "<h1>Welcome"),
            (Ask<TermsListRes>(new TermsListReq()).List![1].Content!, "<h1>Privacy"),
            (Ask<NoticeRes>(new NoticeReq { Lang = "Korean" }).Url!, "<h1>Brimzel에"),
            (Tables.Factors.CommunityUrl, "<h1>Community"),
            ("/pages/help/Korean.html?reload=1", "<h1>도움말<"),
            ("/English_ToS.html", "<h1>Terms"),
            ("/management_view.php?type=PP", "<h1>Privacy"),
            ("/hc/en-us/articles/1", "Legendary 100%"),
            ("/pages/odds.html", "<td>Weapon</td><td>40%</td><td>55%</td><td>5%</td>"),
            ("/Korean/pages/odds.html", "<li>전설"),
            ("/hc/ko", "href=\"/Korean/pages/help.html"),
            ("/management_view.php?type=PP&ca_name=KOR", "<h1>개인정보"),
            ("/Finnish/pages/help.html", "<h1>Help<"),
            ("/hc/en-us/requests/new?ticket_form_id=1", "request_anonymous_requester_email"),
            ("/patch/Welcome.txt", "patcher"),
            ("/patch/Android/base/Welcome.txt", "patcher"),
            ("/cs/v2/test/ToS.html?random=0.5", "<h1>Terms"),
            ("/Download/test.html?0.5", "<h1>Test"),
            ("/youtubetest/youtube-test.html?gate", "state:0"),
            ("/brimzel/invite/english.html?cid=12345&market_type=2", "qzbrimzel://open?gameroom_id=12345\""),
            ("/brimzel/invite/english.html?cid=12345&market_type=2", $"<p>--server {Servers.Address}/Gate --link "),
            ("/brimzel/invite/team/korean.html?cid=AB12CD", "open?team_match_gameroom_id=AB12CD"),
            ("/brimzel/invite/friend/korean.html?cid=AB12CD", "친구"),
            ("/brimzel/invite/friend/english.html?cid=%3Cb%3E%22", "<b>&lt;b&gt;&quot;</b>"),
            ("/brimzel/invite/friend/english.html?cid=%3Cb%3E%22", "open?invite_friend_account_id=%3Cb%3E%22"),
        ];
        // GetStringAsync throws on an error status, so a missing page fails even before its words
        // are looked for. The words also tell the languages apart: Korean may be asked for by path
        // or query, and Finnish gets the English page. The id with markup in it must come out
        // escaped as text and percent-encoded in the link.
        foreach (var (address, words) in pages)
            Assert.Contains(words, await http.GetStringAsync(address));

        // The patch file must open with the key that Deployment names.
        Assert.NotNull(new G.Util.XXTea(Deployment.KeyText).Decrypt(await http.GetByteArrayAsync("/patch/Patch.bin")));

        // A raw socket, since a proper client would tidy these paths up.
        string[] outside = ["/pages/../BoxOdds.json", "/pages/..%2fBoxOdds.json", "/patch/..\\ServerData/Robot", "/patch//etc/passwd"];
        foreach (var path in outside)
        {
            using var socket = new TcpClient(IPAddress.Loopback.ToString(), http.BaseAddress.Port);
            socket.GetStream().Write(Encoding.ASCII.GetBytes($"GET {path} HTTP/1.1\r\nHost: here\r\n\r\n"));
            // The first line of a raw answer is the status line, so this looks at the status
            // alone.
            Assert.Contains(" 404 ", await new StreamReader(socket.GetStream()).ReadLineAsync());
        }
    }
}
