/*
 * Fixes the wire format of the messages, both the exact bytes written and what the decoder
 * accepts. Layouts holds known encodings; the round-trip test fills the wire types through Samples
 * and compares them as text, so that a mistake made alike in encoding and decoding needs Layouts
 * to show it. The union tests cover the pair of key and body around a message. The remaining tests
 * feed hand-written hex through Read, or raw bytes to Codec.Decode, and expect either a tolerant
 * result or a MessagePackSerializationException.
 */
using System.Reflection;
using MessagePack;
using Tolvan;
using TolvanGame;
using Battle = TolvanBattle;
using Chat = TolvanChat;
using Match = TolvanMatch;

namespace Shared.Tests;

public class CodecTests
{
    /// <summary>
    /// A default DateTime, 1 January of year 1, lies too far before 1970 for the shorter forms. It
    /// takes the twelve-byte timestamp: four bytes of nanoseconds, then a signed count of seconds.
    /// </summary>
    const string NeverSet = "c7 0c ff 00000000 fffffff1886e0900";

    /// <summary>
    /// Must stay above Layouts: static fields are initialised in the order they are written, and
    /// Layouts encodes this value.
    /// </summary>
    static readonly DateTime NewYear = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Spaces in the expected hex are only for reading. Members go by key, with nil where a key is
    /// unused: SkinSimpleInfo is 3001, nil, 2. A message becomes [key, body] with the key always as
    /// a four-byte integer, so RirerListReq is d2000005dd (1501) and then its body, which repeats
    /// the id as cd05dd. A half second is 500,000,000 nanoseconds shifted left by two bits,
    /// 77359400. Encoding a SyncInfoHero as SyncInfoPos writes just the base members. The entries
    /// are encoded when the class is initialised, so an exception here fails its tests together.
    /// </summary>
    static readonly (byte[] Written, string Expected)[] Layouts =
    [
        (Codec.Encode(new GoodsInfo { Type = eGoodsType.Gold, Cnt = 1500 }), "93 08 00 cd05dc"),
        (Codec.Encode(new SkinSimpleInfo { Id = 3001, SelColor = 2 }), "93 cd0bb9 c0 02"),
        (Codec.Encode(new BoostInfo { Id = 1, Category = 2, Cnt = 300, PeriodId = -1 }), "95 01 02 cd012c c0 ff"),
        (Codec.Encode(new QuestCompliteInfo { Category = 2, CondV1 = 300, CompletedStep = 1 }), "94 02 c0 cd012c 01"),
        (Codec.Encode(new RirerTakeInfo { RirerId = 7 }), "92 07 c0"),
        (Codec.Encode(new ServerLocationInfo { PingSpeed = 40 }), "95 00 c0 c0 00 c0"),
        (Codec.Encode(new IapInfo { MaxPrice = 1 }), "93 00 cb3ff0000000000000 cb0000000000000000"),
        (Codec.Encode(new SteamProductInfo { Price = 1.5m }), "95 c0 c0 c0 a3312e35 c0"),
        (Codec.Encode<SyncInfoPos>(new SyncInfoHero { PosX = 1, HitPoint = 9 }),
            "96 ca3f800000 ca00000000 ca00000000 ca00000000 ca00000000" + NeverSet),
        (Codec.Encode(NewYear), "d6 ff 5e0be100"),
        (Codec.Encode(NewYear.ToLocalTime().AddSeconds(0.5)), "d7 ff 77359400 5e0be100"),
        (Codec.Encode(TimeSpan.MaxValue), "cf 7fffffffffffffff"),
        (Codec.Encode(Array.Empty<byte>()), "c4 00"),
        (Codec.Encode(Result.MatchStop), "cc 96"),
        (Codec.Encode(Result.UserBlocked), "d1 fc0e"),

        (Codec.Encode<Protocol>(null), "c0"),
        (Codec.Encode<Protocol>(new Stranger()), "c0"),
        (Codec.Encode<Protocol>(new RirerListReq()), "92 d2000005dd 91 cd05dd"),
        (Codec.Encode(new RirerListReq()), "92 d2000005dd 91 cd05dd"),
        (Codec.Encode(new ErrorRes { Result = Result.MaintenanceNow }), "92 d200000063 92 63 fb"),
        (Codec.Encode(new WithdrawReq { Action = WithdrawAction.Withdraw }), "92 d200000194 92 cd0194 02"),
        (Codec.Encode(new Handshake2Req()), "92 d200000064 95 64 9401030001 c0 c0 00"),
        (Codec.Encode(new AuthReq { Market = MarketType.GooglePlay }),
            "92 d200000066 dc0011 66 c2 c0 00 c0 c0 c0 c0 02 00 c0 c0 c0 c2 c0 c0 c0"),
        (Codec.Encode(new AuthGoogleReq { AuthCode = "A", Language = "B" }),
            "92 d200000068 dc0012 68 c2 c0 00 c0 c0 c0 a141 c0 00 00 c0 c0 c0 c2 a142 c0 c0"),
        (Codec.Encode(new RefundAbusingAppleConsumeRes { Transactions = [], PurchasedData = [1] }),
            "92 d200000263 95 cd0263 00 90 c40101 c0"),
        (Codec.Encode(new ProtocolReq { Suid = 5, Ticks = 6, Retry = 1, Protocol = new MatchConnectReq() }),
            "94 05 06 01 92 d2000004b1 91 cd04b1"),
        (Codec.Encode(new Battle.CheckPing()), "92 d20000000b 91 0b"),
        (Codec.Encode(new Battle.OrbTakeQ { DoHeroIndex = 3, OrbId = 1201 }), "92 d200000579 93 cd0579 03 cd04b1"),
        (Codec.Encode(new Battle.FeverHitReference { HeroIndex = 3 }),
            "92 d200001326 97 cd1326 c0 03 ca00000000 ca00000000 c0 00"),
        (Codec.Encode(new Match.RoomLeaveQ()), "92 d2000000cb 91 cccb"),
        (Codec.Encode(new Match.FriendRoomAiSelectQ { AiSelect = 1 }), "92 d2000001a4 92 cd01a4 01"),
        (Codec.Encode(new Chat.ChannelLeaveQ()), "92 d20000012f 91 cd012f"),
        (Codec.Encode(new BattleZoneInfo { Objects = [new MapChestInfo { Index = 9 }, null] }),
            "93 00 c0 92 92 d200000004 91 09 c0"),
    ];

    [Fact]
    public void ValuesAreWrittenAsTheServersExpectThem() =>
        Assert.All(Layouts, layout => Assert.Equal(layout.Expected.Replace(" ", ""), Convert.ToHexStringLower(layout.Written)));

    [Fact]
    public void EveryWireTypeComesBackWithAllItsMembers()
    {
        // The types are known only at run time, so the generic Copy has to be closed over each one
        // by reflection.
        var copy = typeof(Codec).GetMethod(nameof(Codec.Copy))!;
        var samples = new Samples();

        // Assert.All passes on an empty sequence, so the count guards against a filter that finds
        // too little.
        Assert.True(Samples.WireTypes.Count() > 800);
        Assert.All(Samples.WireTypes, type =>
        {
            var sent = samples.Make(type);
            var received = copy.MakeGenericMethod(type).Invoke(null, [sent]);
            Assert.Equal(Samples.Spell(sent), Samples.Spell(received));
        });
    }

    [Theory]
    [InlineData(typeof(Protocol))]
    [InlineData(typeof(ProtocolRes))]
    [InlineData(typeof(Battle.Protocol))]
    [InlineData(typeof(Match.Protocol))]
    [InlineData(typeof(Chat.Protocol))]
    [InlineData(typeof(ZoneObject))]
    public void EachMemberOfAUnionHasAKeyOfItsOwn(Type union)
    {
        // UnionKey is an instance member, so each concrete type is created just to ask for it. Two
        // equal keys would leave the decoder unable to tell the classes apart.
        var keys = Samples.WireTypes.Where(union.IsAssignableFrom)
            .Select(type => ((IUnionMember)Activator.CreateInstance(type)!).UnionKey)
            .ToList();

        Assert.NotEmpty(keys);
        Assert.Distinct(keys);
        Assert.DoesNotContain(0, keys);
    }

    [Fact]
    public void ARequestNamesTheAnswerThatSharesItsId()
    {
        // Sign-ins and receipts have bases of their own, which name no answer.
        var requests = Samples.WireTypes.Where(type => typeof(Protocol).IsAssignableFrom(type) && type.BaseType!.IsGenericType);

        Assert.True(requests.Count() > 150);
        // The answer type is the single type argument of the request's generic base class, and
        // Single throws if there are more.
        Assert.All(requests, type => Assert.Equal(
            ((Protocol)Activator.CreateInstance(type)!).ProtocolId,
            ((ProtocolRes)Activator.CreateInstance(type.BaseType!.GenericTypeArguments.Single())!).ProtocolId));
    }

    [Fact]
    public void AMessageInsideAMessageHasNoUnionAroundIt()
    {
        var written = Codec.Encode(new StartInfoSetRes { RirerListRes = new() });

        // The outer message has its key, 1007, in front of the body. The inner one appears as its
        // bare body [1501,0,null], because its type is already fixed by the member that holds it.
        Assert.StartsWith("[1007,[1007,0,null,null,[1501,0,null],null", MessagePackSerializer.ConvertToJson(written));
    }

    [Fact]
    public void ShortArraysLeaveTheStartingValues()
    {
        var marble = Read<EventMarbleInfo>("91 0c")!;
        // Only key 0 was sent, so CycleNo and BlockNo keep the 1 they start with instead of
        // falling to 0.
        Assert.Equal((12, 1, 1), (marble.ScheduleId, marble.CycleNo, marble.BlockNo));

        // DoTime starts at the moment of creation. Read runs before the bounds are computed, so
        // the upper bound cannot be earlier than the value.
        Assert.InRange(Read<GearBuffStackInfo>("91 02")!.DoTime, DateTime.UtcNow.AddMinutes(-1), DateTime.UtcNow);
        Assert.Null(Read<RefundAbusingProduct>("90")!.ProductId);
        Assert.Equal(Result.OK, Read<ErrorRes>("92 63 91 63")!.Result);
    }

    [Fact]
    public void WhatIsNotKnownIsSkipped()
    {
        // A list at the retired key, a map beyond the last key, and a byte behind the value.
        var skin = Read<SkinSimpleInfo>("94 07 920102 04 810102 c1")!;
        Assert.Equal((7, 4), (skin.Id, skin.SelColor));

        var zone = Read<BattleZoneInfo>("93 01 c0 93 92639101 9204c0 92049109")!;
        Assert.Null(zone.Characters);
        // The three objects are an unknown key 99 with a body, the known key 4 with nil, and key 4
        // with the body [9]. The first two become null but keep their places in the list.
        Assert.Equal([null, null, 9], zone.Objects!.Select(found => (found as MapChestInfo)?.Index));

        // This body has fifteen elements where the encoder writes seventeen; Language is the
        // fifteenth and is still read.
        var signIn = Read<AuthReq>("92 66 9f 66 c2 c0 00 c0 c0 c0 c0 02 00 c0 c0 a141 c0 a142")!;
        Assert.Equal("B", signIn.Language);

        // The value 2 fits in one byte but arrives as a four-byte integer; the width of the number
        // on the wire does not matter.
        Assert.Equal((Result)2, Read<Result>("d2 00000002"));
    }

    [Fact]
    public void TheKeyDecidesTheClassWhateverTheBodyClaims()
    {
        // The key is 11, CheckPing, while the id inside the body is 12, CheckPong.
        const string PingPosingAsPong = "92 0b 91 0c";

        var message = Assert.IsType<Battle.CheckPing>(Read<Battle.Protocol>(PingPosingAsPong));
        // ProtocolId is a member of the body, so it takes the received 12 even though the class
        // came from the key.
        Assert.Equal(Battle.ProtocolId.CheckPong, message.ProtocolId);
        // Asking for a concrete class still reads the key, and a key of another class yields null,
        // not an exception.
        Assert.Null(Read<Battle.CheckPong>(PingPosingAsPong));

        // The body carries id 1 instead of 1501, and the encryption level stays that of the class.
        Assert.Equal(EncryptionLevel.SessionKey, Read<RirerListReq>("92 cd05dd 91 01")!.Encrypted);
    }

    /// <summary>
    /// The cases are cut-off data, a map in place of an array, nil where a value is required,
    /// numbers outside the range of their type (0x8000 for Result), a foreign extension type in
    /// place of a timestamp, and headers that announce 2,147,483,647 entries with nothing behind
    /// them.
    /// </summary>
    [Theory]
    [InlineData(typeof(GoodsInfo), "")]
    [InlineData(typeof(GoodsInfo), "93 08 00")]
    [InlineData(typeof(GoodsInfo), "80")]
    [InlineData(typeof(GoodsInfo), "93 08 c0 00")]
    [InlineData(typeof(GoodsInfo), "93 ccc8 00 00")]
    [InlineData(typeof(Result), "cd 8000")]
    [InlineData(typeof(eProductSaleType), "d0 ff")]
    [InlineData(typeof(Battle.ProtocolId), "ce 00010000")]
    [InlineData(typeof(bool), "01")]
    [InlineData(typeof(DateTime), "c0")]
    [InlineData(typeof(DateTime), "d6 01 00000000")]
    [InlineData(typeof(SRankPointInfo), "c0")]
    [InlineData(typeof(RirerTakeInfo), "92 01 dd7fffffff")]
    [InlineData(typeof(ChatChannelInfo), "93 01 01 db7fffffff")]
    [InlineData(typeof(Battle.Protocol), "92 cd0385 92 cd0385 df7fffffff")]
    public void MalformedInputIsRefused(Type type, string bytes)
    {
        var read = typeof(CodecTests).GetMethod(nameof(Read), BindingFlags.Static | BindingFlags.NonPublic)!;

        // Without DoNotWrapExceptions reflection would throw a TargetInvocationException, and
        // Assert.Throws accepts the exact type only.
        Assert.Throws<MessagePackSerializationException>(
            () => read.MakeGenericMethod(type).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [bytes], null));
    }

    [Fact]
    public void AUnionOfThreeIsRefusedByName()
    {
        var error = Assert.Throws<MessagePackSerializationException>(() => Read<Match.Protocol>("93 65 91 65 00"));

        // The codec wraps the failure, so the text that names the union is on the inner exception.
        Assert.Equal("Invalid Union data was detected. Type:global::TolvanMatch.Protocol", error.InnerException?.Message);
    }

    /// <summary>
    /// The nesting starts either in the body itself or, in the second case, in an element behind
    /// CheckPing's only member, which has to be skipped. A stack overflow would end the whole test
    /// process instead of failing one test.
    /// </summary>
    [Theory]
    [InlineData("92 cd7fff")]
    [InlineData("92 0b 92 0b")]
    public void EndlessNestingDoesNotOverflowTheStack(string before)
    {
        byte[] nested = [.. Bytes(before), .. Enumerable.Repeat<byte>(0x91, 1_000_000)];

        Assert.Throws<MessagePackSerializationException>(() => Codec.Decode<Battle.Protocol>(nested));
    }

    [Fact]
    public void NestingIsLimited()
    {
        // Puts a nil inside the given number of one-element arrays, so exactly MaxDepth levels
        // must pass and one more must fail.
        static byte[] Nested(int depth) => [.. Enumerable.Repeat<byte>(0x91, depth), 0xc0];

        Assert.NotNull(Codec.Decode<object>(Nested(Codec.MaxDepth)));
        Assert.Throws<MessagePackSerializationException>(() => Codec.Decode<object>(Nested(Codec.MaxDepth + 1)));
    }

    [Fact]
    public void DamagedMessagesEndInAValueOrTheCodecsOwnError()
    {
        var whole = Codec.Encode((Battle.SyncAllA)new Samples().Make(typeof(Battle.SyncAllA)));
        // The fixed seed repeats the same damage on each run, so a failing round can be
        // reproduced.
        var random = new Random(1);

        for (var round = 0; round < 2000; round++)
        {
            var damaged = whole.ToArray();
            damaged[random.Next(damaged.Length)] = (byte)random.Next(256);

            var error = Record.Exception(() => Codec.Decode<Battle.Protocol>(damaged));
            // Damage may still leave a readable message, or write back the same byte, so no
            // exception is also a valid outcome.
            Assert.True(error is null or MessagePackSerializationException, $"{error}");
        }
    }

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    static T? Read<T>(string hex) => Codec.Decode<T>(Bytes(hex));

    /// <summary>
    /// Derives from Protocol but is not a known member of the union, so Layouts expects it to be
    /// written as nil.
    /// </summary>
    sealed class Stranger : Protocol;
}
