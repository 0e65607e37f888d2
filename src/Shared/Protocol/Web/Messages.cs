/*
 * Defines the web messages of the game as MessagePack objects, where each integer key is a
 * position in an array. A ProtocolReq envelope carries one request derived from Protocol, and its
 * two-argument constructor stamps it with a time that also tells envelopes apart; answers derive
 * from ProtocolRes. Requests number their own members from key 1 up and answers from key 2 up,
 * leaving the lower positions to their bases, while plain records start at 0. Abstract bases near
 * the end hold the members shared by sign-in and receipt messages, so a subclass has to fit its
 * keys around theirs.
 */
using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>
/// Adds no member, so all it can report travels in what ProtocolRes declares. A member added here
/// would have to start at key 2, like those of the other answers, to stay clear of the base.
/// </summary>
[MessagePackObject]
public sealed class ErrorRes : ProtocolRes;

/// <summary>
/// This type wraps a Protocol instead of deriving from it, so its keys start at 0 and it is written
/// as an array of four elements. A sender goes through the two-argument constructor, which stamps
/// the envelope; a deserializer goes through the empty one and fills the fields from the wire. The
/// constant and the static counter are private and not part of an instance, so neither is
/// serialized.
/// </summary>
[MessagePackObject]
public sealed class ProtocolReq
{
    /// <summary>
    /// Clears the sign bit and the lowest eight bits of a tick count. The low byte makes room for
    /// the counter, so the time part moves in steps of 256 ticks of 100 ns, or 25.6 microseconds.
    /// Dropping the sign bit loses nothing, because DateTime ticks are never negative and stay
    /// below 2 to the 62nd.
    /// </summary>
    const long TimeBits = 0x7FFFFFFFFFFFFF00;

    /// <summary>
    /// Shared by all envelopes of the process and changed only through Interlocked.Increment, so
    /// two threads can't draw the same number. Only the low byte of each number is used: it repeats
    /// after 256 draws, which keeps up to 256 envelopes within one 25.6 microsecond step distinct.
    /// When the int passes its maximum it wraps from 0x7FFFFFFF to 0x80000000, and the low byte
    /// simply runs on from FF to 00.
    /// </summary>
    static int sequence;

    [Key(0)] public long Suid;
    /// <summary>
    /// Holds local time, not UTC, and GetDiffMilliSec subtracts it from local time too; moving only
    /// one of the two to UtcNow would shift ages by the UTC offset. An age of 25,000 ticks gives
    /// 25,000 / 10,000 = 2 ms, as the division drops the rest. The counter byte moves the stamp by
    /// less than 256 ticks, far below one millisecond. Ages beyond the int range, about 24.8 days,
    /// are clamped: with Ticks still 0 the result is int.MaxValue.
    /// </summary>
    [Key(1)] public long Ticks;
    /// <summary>
    /// Neither constructor sets this, so a new envelope starts at 0. Raising it on an existing
    /// envelope leaves Ticks alone, since the stamp is made only during construction; repeated
    /// sends of one object therefore share Suid and Ticks and can differ here.
    /// </summary>
    [Key(2)] public byte Retry;
    /// <summary>
    /// Declared with the base type, so the formatter for Protocol has to write enough to find the
    /// concrete request again when reading. It is null after the empty constructor and stays null
    /// if the wire holds nil, so a receiver must check it before use.
    /// </summary>
    [Key(3)] public Protocol? Protocol;

    /// <summary>
    /// Tells MessagePack to build the object here and then assign the keyed fields. The other
    /// constructor would draw a number from the counter and make a new stamp, while a received
    /// envelope has to keep the Ticks its sender gave it.
    /// </summary>
    [SerializationConstructor]
    public ProtocolReq()
    {
    }

    public ProtocolReq(long suid, Protocol protocol)
    {
        Suid = suid;
        Protocol = protocol;
        // The only call to MakeUniqueTicks, so the stamp marks when the envelope was built, not
        // when it is sent. Traced on the low bits: a time ending in 0x1234 is masked to 0x1200,
        // counter value 0x105 is cut to the byte 0x05, and the OR gives 0x1205. The byte widens to
        // long without a sign, so it can't disturb the time bits above it.
        MakeUniqueTicks();
    }

    /// <summary>Milliseconds since the envelope was made.</summary>
    public int GetDiffMilliSec() => int.CreateSaturating((DateTime.Now.Ticks - Ticks) / TimeSpan.TicksPerMillisecond);

    /// <summary>A counter in the lowest byte keeps apart the envelopes of one instant.</summary>
    void MakeUniqueTicks() => Ticks = (DateTime.Now.Ticks & TimeBits) | (byte)Interlocked.Increment(ref sequence);
}

/// <summary>
/// Has the same members and keys as MaintenanceCheckV2Req, so the two requests differ on the wire
/// only by their type. The difference lies in the answers, whose layouts don't match.
/// </summary>
[MessagePackObject]
public sealed class MaintenanceCheckReq : Protocol
{
    [Key(1)] public string? ServerName;
    [Key(2)] public string? Language;
}

[MessagePackObject]
public sealed class MaintenanceCheckRes : ProtocolRes
{
    [Key(2)] public bool IsMaintenance;
    /// <summary>
    /// Not nullable, so an answer that sets no window carries DateTime's default of year 1 here and
    /// in EndTime. IsMaintenance is the member that states whether maintenance is on.
    /// </summary>
    [Key(3)] public DateTime StartTime;
    [Key(4)] public DateTime EndTime;
    [Key(5)] public string? ServerUrl;
    [Key(6)] public string? PatchUrl;
    [Key(7)] public string? Message;
}

/// <summary>
/// Splits the single ServerUrl of MaintenanceCheckRes into CommonUrl and GameUrl. That pushes
/// PatchUrl from key 6 to 7 and Message from 7 to 8, so one answer can't be read as the other:
/// position 6 would give GameUrl where the older layout expects PatchUrl.
/// </summary>
[MessagePackObject]
public sealed class MaintenanceCheckV2Res : ProtocolRes
{
    [Key(2)] public bool IsMaintenance;
    [Key(3)] public DateTime StartTime;
    [Key(4)] public DateTime EndTime;
    [Key(5)] public string? CommonUrl;
    [Key(6)] public string? GameUrl;
    [Key(7)] public string? PatchUrl;
    [Key(8)] public string? Message;
}

[MessagePackObject]
public sealed class Handshake2Req : Protocol
{
    /// <summary>
    /// Starts out as the array owned by HandshakeReq, so both handshakes announce the same version
    /// and there is one place to change it. The reference is shared, not copied: writing to an
    /// element through this field would change the default of every later handshake. Assign a new
    /// array instead.
    /// </summary>
    [Key(1)] public ushort[]? ProtocolVersion = HandshakeReq.PROTOCOL_VERSION;
    [Key(2)] public ushort[]? ClientVersion;
    [Key(3)] public string? Language;
    [Key(4)] public MarketType MarketType;
}

/// <summary>
/// Lines up key for key with HandshakeRes, apart from positions 2 and 4, which hold a VersionCheck
/// here and a bool there. A change to the common positions has to be made in both classes if they
/// are to stay parallel.
/// </summary>
[MessagePackObject]
public sealed class Handshake2Res : ProtocolRes
{
    [Key(2)] public VersionCheck ProtocolVersionCheck;
    [Key(3)] public ushort[]? ProtocolVersion;
    [Key(4)] public VersionCheck ClientVersionCheck;
    [Key(5)] public ushort[]? ClientVersion;
    [Key(6)] public uint Key1;
    [Key(7)] public uint Key2;
    [Key(8)] public uint Key3;
    [Key(9)] public uint Key4;
    [Key(10)] public string? ContentsForUpdate;
}

[MessagePackObject]
public sealed class HandshakeRes : ProtocolRes
{
    [Key(2)] public bool ProtocolVersionOK;
    [Key(3)] public ushort[]? ProtocolVersion;
    [Key(4)] public bool ClientVersionOK;
    [Key(5)] public ushort[]? ClientVersion;
    [Key(6)] public uint Key1;
    [Key(7)] public uint Key2;
    [Key(8)] public uint Key3;
    [Key(9)] public uint Key4;
    [Key(10)] public string? ContentsForUpdate;
}

[MessagePackObject]
public sealed class AliveReq : Protocol
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public string? Language;
}

[MessagePackObject]
public sealed class AliveRes : ProtocolRes
{
    [Key(2)] public int Seq;
    [Key(3)] public BannerType Type;
    [Key(4)] public string? Title;
    [Key(5)] public string? Sub;
    [Key(6)] public string? Message;
    /// <summary>
    /// A duration and not a point in time, so a client can count it down without comparing its own
    /// clock with the server's. ServerUTCNow beside it gives the server's clock for members that
    /// hold absolute times.
    /// </summary>
    [Key(7)] public TimeSpan RemainedTime;
    [Key(8)] public DateTime ServerUTCNow;
}

[MessagePackObject]
public sealed class CouponReq : Protocol
{
    [Key(1)] public string? Coupon;
}

[MessagePackObject]
public sealed class CouponRes : ProtocolRes
{
    /// <summary>
    /// Raw bytes: MessagePack writes them as one binary block and knows nothing of a structure
    /// inside. Whoever reads them has to know the inner format, and a change to that format won't
    /// show up in this class.
    /// </summary>
    [Key(2)] public byte[]? Data;
}

[MessagePackObject]
public sealed class EventListRes : ProtocolRes
{
    [Key(2)] public List<EventItem>? Events;
}

/// <summary>
/// A plain record nested in EventListRes. It has no message base, so its keys start at 0; the same
/// goes for the other nested records below.
/// </summary>
[MessagePackObject]
public sealed class EventItem
{
    [Key(0)] public string? Image;
    [Key(1)] public string? Uri;
    [Key(2)] public DateTime StartTime;
    [Key(3)] public DateTime EndTime;
}

[MessagePackObject]
public sealed class NoticeReq : Protocol
{
    [Key(1)] public string? Lang;
}

[MessagePackObject]
public sealed class NoticeRes : ProtocolRes
{
    [Key(2)] public string? Url;
    [Key(3)] public DateTime UpdateTime;
}

[MessagePackObject]
public sealed class ServerLocationRes : ProtocolRes
{
    [Key(2)] public List<ServerLocationInfo>? ServerLocations;
    [Key(3)] public sbyte ServerZone;
}

[MessagePackObject]
public sealed class KeyCountReq : Protocol
{
    [Key(1)] public string? Key;
    [Key(2)] public string? Language;
}

/// <summary>
/// SignInReq takes keys 1 to 6, so the members here begin at 7. Key 12 is skipped; MessagePack
/// fills such a gap with nil, and the array keeps its length. In each sign-in request that
/// implements IDeviceDescription the gap sits between DeviceInfo and Reserved, which keeps the
/// order of that block the same although its start differs.
/// </summary>
[MessagePackObject]
public sealed class AuthReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? Nickname;
    /// <summary>
    /// Market, Os, ClientVersion, DeviceInfo and Language are properties while their neighbours are
    /// fields, because a field can't implement an interface member. Through IDeviceDescription
    /// shared code can read them without knowing the key numbers, which differ between the sign-in
    /// types. Turning one into a field would break that.
    /// </summary>
    [Key(8)] public MarketType Market { get; set; }
    [Key(9)] public OsType Os { get; set; }
    [Key(10)] public string? ClientVersion { get; set; }
    [Key(11)] public string? DeviceInfo { get; set; }
    [Key(13)] public ReservedFlag Reserved;
    [Key(14)] public string? Language { get; set; }
    [Key(15)] public TimeSpan? UtcOffset;
    [Key(16)] public string? TransferCode;
}

/// <summary>
/// Derives from SignInRes directly instead of LinkedSignInRes, because it puts AccountType at key
/// 5, a position LinkedSignInRes uses for AllAccountTypes. The members that follow therefore sit
/// one key higher than there: BlockedSuid is 11 here and 10 there. A member added to the shared set
/// has to be added here by hand.
/// </summary>
[MessagePackObject]
public sealed class AuthRes : SignInRes, IAccountStanding
{
    [Key(5)] public AccountType AccountType;
    [Key(6)] public HashSet<AccountType>? AllAccountTypes { get; set; }
    [Key(7)] public AccountType LocalAccountType;
    [Key(8)] public string? LocalAccountId;
    [Key(9)] public string? LocalAccountName;
    [Key(10)] public byte[]? ExtraData;
    [Key(11)] public long BlockedSuid { get; set; }
    [Key(12)] public BlockType BlockType { get; set; }
    [Key(13)] public DateTime? BlockStartTime;
    /// <summary>
    /// Time left as a duration, which can be used without a synchronised clock, while
    /// BlockStartTime is an absolute time and may be null. BlockType tells what kind of block the
    /// two belong to.
    /// </summary>
    [Key(14)] public TimeSpan BlockRemainTime { get; set; }
    [Key(15)] public WithdrawState WithdrawState { get; set; }
    [Key(16)] public TimeSpan WithdrawRemainTime { get; set; }
    [Key(17)] public byte[]? SubMetaData;
}

/// <summary>
/// Empty because all its content is inherited: keys 2 to 4 from SignInRes, 5 to 15 from
/// LinkedSignInRes and 16 from PlatformSignInRes. The own type is still needed so that an answer
/// can be told from those of the other platforms.
/// </summary>
[MessagePackObject]
public sealed class AuthAppleRes : PlatformSignInRes;

/// <summary>
/// Adds two Game Center players and a name before the device block, so Market starts at 10 and the
/// skipped key is 14.
/// </summary>
[MessagePackObject]
public sealed class AuthAppleReq : SignInReq, IDeviceDescription
{
    [Key(7)] public GameCenterPlayer? TeamPlayer;
    /// <summary>
    /// Still occupies key 8. Removing it and closing the gap would move Name and all members after
    /// it, and a peer with the old numbering would read them from the wrong positions; if the field
    /// goes, the number has to stay unused.
    /// </summary>
    [Key(8)] public GameCenterPlayer? DeprecatedPlayer;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

/// <summary>
/// One member shorter at the front than AuthAppleReq, so the device block starts at 9 and the
/// skipped key is 13. The offsets differ per platform, so copying members between these classes
/// means renumbering them.
/// </summary>
[MessagePackObject]
public sealed class AuthGoogleReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? AuthCode;
    [Key(8)] public string? Name;
    [Key(9)] public MarketType Market { get; set; }
    [Key(10)] public OsType Os { get; set; }
    [Key(11)] public string? ClientVersion { get; set; }
    [Key(12)] public string? DeviceInfo { get; set; }
    [Key(14)] public ReservedFlag Reserved;
    [Key(15)] public string? Language { get; set; }
    [Key(16)] public TimeSpan? UtcOffset;
    [Key(17)] public string? TransferCode;
}

[MessagePackObject]
public sealed class AuthFacebookReq : SignInReq, IDeviceDescription
{
    /// <summary>
    /// Numeric here, while AuthKelvoReq declares a UserId of type string and AuthSteamReq uses an
    /// unsigned SteamId. These ids can't share one field type without a conversion.
    /// </summary>
    [Key(7)] public long UserId;
    [Key(8)] public string? AccessToken;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

[MessagePackObject]
public sealed class AuthSteamReq : SignInReq, IDeviceDescription
{
    /// <summary>
    /// Unsigned 64-bit, like SteamId in the Steam shop requests. Narrowing it to long would turn
    /// values above long.MaxValue negative.
    /// </summary>
    [Key(7)] public ulong SteamId;
    [Key(8)] public byte[]? SessionTicket;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

/// <summary>
/// Five members come before the device block, which moves Market to 12 and the skipped key to 16.
/// BundleId stands at the end with key 21 instead of beside the other Apple members: a new highest
/// key leaves the existing positions as they are, which is the way to extend any of these messages.
/// </summary>
[MessagePackObject]
public sealed class AuthAppleIdReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? IdentityToken;
    [Key(8)] public string? AuthCode;
    [Key(9)] public string? AppleId;
    [Key(10)] public string? Name;
    [Key(11)] public string? Email;
    [Key(12)] public MarketType Market { get; set; }
    [Key(13)] public OsType Os { get; set; }
    [Key(14)] public string? ClientVersion { get; set; }
    [Key(15)] public string? DeviceInfo { get; set; }
    [Key(17)] public ReservedFlag Reserved;
    [Key(18)] public string? Language { get; set; }
    [Key(19)] public TimeSpan? UtcOffset;
    [Key(20)] public string? TransferCode;
    [Key(21)] public string? BundleId;
}

/// <summary>
/// Derives from Protocol and not SignInReq, so it has neither password nor device members and its
/// Suid takes key 1, where the other sign-ins hold a bool. Its answer nevertheless shares the
/// SignInRes base.
/// </summary>
[MessagePackObject]
public sealed class AuthSuidReq : Protocol
{
    [Key(1)] public long Suid;
}

/// <summary>
/// Carries a shorter account standing than LinkedSignInRes: no start time of the block, no linked
/// account types and no local account. The members are fields and the class doesn't implement
/// IAccountStanding, so code that works through that interface won't accept this answer.
/// </summary>
[MessagePackObject]
public sealed class AuthSuidRes : SignInRes
{
    [Key(5)] public AccountType AccountType;
    [Key(6)] public long BlockedSuid;
    [Key(7)] public BlockType BlockType;
    [Key(8)] public TimeSpan BlockRemainTime;
    [Key(9)] public WithdrawState WithdrawState;
    [Key(10)] public TimeSpan WithdrawRemainTime;
}

[MessagePackObject]
public sealed class AuthTolvanIdReq : SignInReq, IDeviceDescription
{
    /// <summary>
    /// Separate from the AccountPass inherited at key 2; both can be present in one request, so a
    /// reader must take care which one it uses.
    /// </summary>
    [Key(7)] public string? NewAccountPass;
    [Key(8)] public string? Email;
    [Key(9)] public string? VerifyCode;
    [Key(10)] public string? Name;
    [Key(11)] public MarketType Market { get; set; }
    [Key(12)] public OsType Os { get; set; }
    [Key(13)] public string? ClientVersion { get; set; }
    [Key(14)] public string? DeviceInfo { get; set; }
    [Key(16)] public ReservedFlag Reserved;
    [Key(17)] public string? Language { get; set; }
    [Key(18)] public TimeSpan? UtcOffset;
    [Key(19)] public string? TransferCode;
}

/// <summary>
/// The first members follow the layout of AuthReq with Name in place of Nickname, so TransferCode
/// has key 16 in both. What belongs to this sign-in alone comes after it, at 17 to 20.
/// </summary>
[MessagePackObject]
public sealed class AuthKelvoReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? Name;
    [Key(8)] public MarketType Market { get; set; }
    [Key(9)] public OsType Os { get; set; }
    [Key(10)] public string? ClientVersion { get; set; }
    [Key(11)] public string? DeviceInfo { get; set; }
    [Key(13)] public ReservedFlag Reserved;
    [Key(14)] public string? Language { get; set; }
    [Key(15)] public TimeSpan? UtcOffset;
    [Key(16)] public string? TransferCode;
    [Key(17)] public string? UserId;
    [Key(18)] public string? SessionId;
    [Key(19)] public string? GcKey;
    [Key(20)] public string? SocialUrl;
}

/// <summary>
/// Extends LinkedSignInRes, whose last key is 15, so its own members begin at 16. PlatformSignInRes
/// uses 16 for SubMetaData; changing the base to that class would give two members the same key,
/// which MessagePack rejects.
/// </summary>
[MessagePackObject]
public sealed class AuthKelvoRes : LinkedSignInRes
{
    [Key(16)] public bool ReturnedHome;
    [Key(17)] public string? FromRegion;
    [Key(18)] public string? ToRegion;
    [Key(19)] public bool IsGuest;
}

/// <summary>
/// Repeats many sign-in members but derives from Protocol, with a numbering of its own: AccountPass
/// is key 1 here and 2 in SignInReq. LoginType says which account type the credentials are for,
/// since one class serves several, and members that don't apply can be left null.
/// </summary>
[MessagePackObject]
public sealed class AuthAndCreateTransferTokenReq : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? Duid;
    [Key(3)] public string? Adid;
    [Key(4)] public string? Telecom;
    [Key(5)] public MarketType Market;
    [Key(6)] public OsType Os;
    [Key(7)] public string? ClientVersion;
    [Key(8)] public string? DeviceInfo;
    [Key(9)] public string? Language;
    [Key(10)] public string? UserId;
    [Key(11)] public string? AccessToken;
    [Key(12)] public AccountType LoginType;
    [Key(13)] public GameCenterPlayer? TeamPlayer;
    [Key(14)] public GameCenterPlayer? DeprecatedPlayer;
}

[MessagePackObject]
public sealed class AuthAndCreateTransferTokenRes : ProtocolRes
{
    [Key(2)] public string? TransferToken;
    [Key(3)] public int TokenExpireTimeSecond;
}

[MessagePackObject]
public sealed class GameCenterPlayer
{
    [Key(0)] public string? Id;
    [Key(1)] public string? Alias;
    [Key(2)] public GameCenterSignature? Signature;
}

[MessagePackObject]
public sealed class GameCenterSignature
{
    [Key(0)] public string? PublicKeyUrl;
    [Key(1)] public string? Signature;
    [Key(2)] public long Timestamp;
    [Key(3)] public string? Salt;
}

/// <summary>
/// Kind and Version together name one document; Title and Content are for display. TermsConfirmReq
/// sends back only that pair, as TermsKindVersion, so a confirmation is tied to the version that
/// was shown and the text needn't travel again.
/// </summary>
[MessagePackObject]
public sealed class Terms
{
    [Key(0)] public int Kind;
    [Key(1)] public int Version;
    [Key(2)] public string? Title;
    [Key(3)] public string? Content;
    [Key(4)] public bool IsRequired;
    [Key(5)] public bool IsConfirmed;
}

[MessagePackObject]
public sealed class TermsKindVersion
{
    [Key(0)] public int Kind;
    [Key(1)] public int Version;
}

[MessagePackObject]
public sealed class TermsListAllReq : Protocol
{
    /// <summary>
    /// Uses the type Language, while many other messages hold the language as a string and
    /// ChatConnectReq and StartInfoSetReq as a byte. The forms are encoded differently, so check
    /// the type before copying a value or a member from one message to another.
    /// </summary>
    [Key(1)] public Language Language;
    [Key(2)] public PublisherType Publisher;
}

[MessagePackObject]
public sealed class TermsListAllRes : ProtocolRes
{
    [Key(2)] public List<Terms>? List;
    [Key(3)] public int AgeToCheck;
}

[MessagePackObject]
public sealed class TermsListReq : Protocol
{
    [Key(1)] public Language Language;
    [Key(2)] public PublisherType Publisher;
}

/// <summary>
/// Like TermsListAllRes with AgeCheckState inserted at key 3, which moves AgeToCheck from 3 to 4.
/// The two answers can't be read with each other's layout.
/// </summary>
[MessagePackObject]
public sealed class TermsListRes : ProtocolRes
{
    [Key(2)] public List<Terms>? List;
    [Key(3)] public AgeCheckState AgeCheckState;
    [Key(4)] public int AgeToCheck;
}

[MessagePackObject]
public sealed class TermsConfirmReq : Protocol
{
    [Key(1)] public List<TermsKindVersion>? Confirms;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public bool OverYearsOld;
    [Key(4)] public string? Email;
}

[MessagePackObject]
public sealed class AgeCheckConfirmMailReq : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? Email;
}

[MessagePackObject]
public sealed class AgeCheckCompleteReq : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? ConfirmCode;
}

[MessagePackObject]
public sealed class LinkAccountTransferReq : Protocol
{
    [Key(1)] public string? TransferToken;
}

[MessagePackObject]
public sealed class LinkAccountTransferRes : ProtocolRes
{
    [Key(2)] public AuthInfo? OriginAuth;
    [Key(3)] public AuthInfo? TransferAuth;
    [Key(4)] public byte[]? ExtraData;
}

/// <summary>
/// Second step after LinkAccountTransferReq: that answer gives an origin and a transfer AuthInfo,
/// and this request names the chosen Suid. The token is sent again, so each step carries what ties
/// it to the transfer.
/// </summary>
[MessagePackObject]
public sealed class LinkAccountTransferSelectReq : Protocol
{
    [Key(1)] public string? TransferToken;
    [Key(2)] public long SelectSuid;
}

[MessagePackObject]
public sealed class CreateTokenReq : Protocol
{
    [Key(1)] public eTokenKind Kind;
    [Key(2)] public string? ContentValue;
}

[MessagePackObject]
public sealed class CreateTokenRes : ProtocolRes
{
    [Key(2)] public string? Token;
    [Key(3)] public int TokenExpireTimeSecond;
}

[MessagePackObject]
public sealed class TolvanIdEmailReq : Protocol
{
    [Key(1)] public string? Email;
    [Key(2)] public string? Language;
}

[MessagePackObject]
public sealed class EmailRegisterReq : Protocol
{
    [Key(1)] public string? Email;
    [Key(2)] public Language Language;
    [Key(3)] public string? Country;
    [Key(4)] public MarketType Market;
}

[MessagePackObject]
public sealed class EmailConfirmReq : Protocol
{
    [Key(1)] public string? Key;
}

[MessagePackObject]
public sealed class EmailConfirmRes : ProtocolRes
{
    [Key(2)] public bool IsConfirmed;
}

[MessagePackObject]
public sealed class EmailDeleteRes : ProtocolRes
{
    [Key(2)] public bool IsDeleted;
}

[MessagePackObject]
public sealed class WithdrawReq : Protocol
{
    [Key(1)] public WithdrawAction Action;
}

/// <summary>
/// State comes with RemainTime in the same way as WithdrawState and WithdrawRemainTime in the
/// sign-in answers, so a client can refresh its account standing without signing in again.
/// </summary>
[MessagePackObject]
public sealed class WithdrawRes : ProtocolRes
{
    [Key(2)] public WithdrawState State;
    [Key(3)] public TimeSpan RemainTime;
}

[MessagePackObject]
public sealed class ApnsRegisterReq : Protocol
{
    [Key(1)] public string? DeviceToken;
    [Key(2)] public string? Language;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public TimeSpan? UtcOffset;
}

/// <summary>
/// Matches ApnsRegisterReq key for key; only the meaning of key 1 differs, a device token there and
/// a registration id here. UtcOffset may be null, which stays distinct from an offset of zero.
/// </summary>
[MessagePackObject]
public sealed class FcmRegisterReq : Protocol
{
    [Key(1)] public string? RegistrationId;
    [Key(2)] public string? Language;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public TimeSpan? UtcOffset;
}

[MessagePackObject]
public sealed class FcmUnregisterReq : Protocol
{
    [Key(1)] public string? RegistrationId;
}

[MessagePackObject]
public sealed class GraphicsOptionGetReq : Protocol
{
    [Key(1)] public string? DeviceModel;
}

[MessagePackObject]
public sealed class GraphicsOptionGetRes : ProtocolRes
{
    [Key(2)] public int Level;
}

[MessagePackObject]
public sealed class GraphicsSettingReq : Protocol
{
    [Key(1)] public string? DeviceModel;
    [Key(2)] public int Level;
}

[MessagePackObject]
public sealed class UpdateAdidReq : Protocol
{
    [Key(1)] public string? Adid;
}

[MessagePackObject]
public sealed class GooglePurchasedProduct
{
    [Key(0)] public string? PackageName;
    [Key(1)] public string? OrderId;
    [Key(2)] public string? ProductId;
    [Key(3)] public string? Token;
    [Key(4)] public bool IsSubscribe;
}

/// <summary>
/// The answering half of GooglePurchasedProduct: OrderId and ProductId are repeated so a result can
/// be matched to the purchase it belongs to, with the outcome beside them. The keys are not the
/// same in both records, as PackageName takes 0 in the purchase and moves OrderId to 1.
/// </summary>
[MessagePackObject]
public sealed class GoogleConsumedProduct
{
    [Key(0)] public string? OrderId;
    [Key(1)] public string? ProductId;
    [Key(2)] public ConsumptionState ConsumptionState;
    /// <summary>
    /// A plain int that shares its name with the type PurchaseState used in StorePurchaseCancelRes.
    /// Inside this class the simple name means the field, so the number isn't checked against that
    /// type.
    /// </summary>
    [Key(3)] public int PurchaseState;
    [Key(4)] public DateTime? ExpiryTime;
    [Key(5)] public SubscribeOtherUser? SubscribeOtherUser;
}

/// <summary>
/// Used in both directions: ConsumeOneStoreReceiptReq sends a list of these and
/// ConsumeOneStoreReceiptRes returns one. Google and Samsung have separate purchased and consumed
/// records, but here ConsumptionState and the purchase data share a record, so a new key affects
/// the request and the answer at once.
/// </summary>
[MessagePackObject]
public sealed class OneStorePurchasedProduct
{
    [Key(0)] public string? OrderId;
    [Key(1)] public string? PackageName;
    [Key(2)] public string? ProductId;
    /// <summary>
    /// A raw long, unlike the DateTime members of the neighbouring records. The type says nothing
    /// about unit or epoch, so it can't be compared with those without a conversion.
    /// </summary>
    [Key(3)] public long PurchaseTime;
    [Key(4)] public string? PurchaseId;
    [Key(5)] public string? DeveloperPayload;
    [Key(6)] public int PurchaseState;
    [Key(7)] public int RecurringState;
    [Key(8)] public ConsumptionState ConsumptionState;
    [Key(9)] public string? PurchaseToken;
}

[MessagePackObject]
public sealed class SamsungStorePurchasedProduct
{
    [Key(0)] public string? PurchaseId;
    [Key(1)] public string? ItemId;
    [Key(2)] public string? PaymentId;
    [Key(3)] public bool IsSubscribe;
}

/// <summary>
/// Repeats the three ids of SamsungStorePurchasedProduct under the same keys 0 to 2, then differs
/// from 3 on: a bool in the purchase, a ConsumptionState here.
/// </summary>
[MessagePackObject]
public sealed class SamsungStoreConsumedProduct
{
    [Key(0)] public string? PurchaseId;
    [Key(1)] public string? ItemId;
    [Key(2)] public string? PaymentId;
    [Key(3)] public ConsumptionState ConsumptionState;
    [Key(4)] public int PurchaseState;
    [Key(5)] public DateTime? ExpiryTime;
    [Key(6)] public SubscribeOtherUser? SubscribeOtherUser;
}

[MessagePackObject]
public sealed class StoreKitTransaction
{
    [Key(0)] public string? ProductId;
    [Key(1)] public long TransactionId;
    [Key(2)] public int Quantity;
    [Key(3)] public TransactionState TransactionState;
    [Key(4)] public DateTime? ExpiryTime;
    /// <summary>
    /// Null unless the sender fills it in, as in the Google and Samsung results. When present it
    /// names another player by Suid and Nickname, with an expiry of its own beside the ExpiryTime
    /// of the transaction.
    /// </summary>
    [Key(5)] public SubscribeOtherUser? SubscribeOtherUser;
}

[MessagePackObject]
public sealed class SubscribeOtherUser
{
    [Key(0)] public long Suid;
    [Key(1)] public string? Nickname;
    [Key(2)] public DateTime ExpireTime;
}

[MessagePackObject]
public sealed class SubscribeInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public DateTime ExpireDate;
    [Key(2)] public MarketType Market;
    [Key(3)] public bool IsCancel;
    [Key(4)] public bool IsPaymentCheckRequired;
}

[MessagePackObject]
public sealed class LineItem
{
    [Key(0)] public int ItemId;
    [Key(1)] public int Quantity;
    [Key(2)] public long Amount;
    [Key(3)] public string? Description;
    [Key(4)] public string? Category;
}

[MessagePackObject]
public sealed class TransactionPurchaseReq : Protocol
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public string? PriceId;
}

[MessagePackObject]
public sealed class TransactionPurchaseRes : ProtocolRes
{
    [Key(2)] public string? TransactionId;
}

[MessagePackObject]
public sealed class StoreProductListReq : Protocol
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public Language Language;
}

[MessagePackObject]
public sealed class StoreProductListRes : ProtocolRes
{
    [Key(2)] public List<string>? PriceIds;
    [Key(3)] public List<StoreProduct>? Products;
}

[MessagePackObject]
public sealed class StorePurchaseInitReq : Protocol
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public string? PriceId;
    [Key(4)] public int ProductId;
}

/// <summary>
/// Seq links the steps of a purchase: it is returned here, and StorePurchaseCancelReq has to hand
/// it back at key 1 to say which started purchase it means. Being a long, it doesn't fit the int
/// Seq of AliveRes.
/// </summary>
[MessagePackObject]
public sealed class StorePurchaseInitRes : ProtocolRes
{
    [Key(2)] public long Seq;
}

[MessagePackObject]
public sealed class StorePurchaseCancelReq : Protocol
{
    [Key(1)] public long Seq;
    [Key(2)] public MarketType Market;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public string? PriceId;
    /// <summary>
    /// Lets one request type report both ways a purchase can end without success, a cancellation
    /// and a failure. The answer returns the state of the purchase, which need not be what the
    /// caller expected.
    /// </summary>
    [Key(5)] public bool IsFailed;
}

[MessagePackObject]
public sealed class StorePurchaseCancelRes : ProtocolRes
{
    [Key(2)] public PurchaseState State;
}

/// <summary>
/// Derives from ProtocolRes, although its request is a ReceiptReq. It therefore has no
/// PurchasedData, and code that handles answers as ReceiptRes won't see it.
/// </summary>
[MessagePackObject]
public sealed class ConsumeApplePreOrderRes : ProtocolRes
{
    [Key(2)] public bool IsRewardedNow;
}

/// <summary>
/// Has no arguments, so whose subscriptions are meant has to come from outside the message, such as
/// Suid in the envelope. The other requests without members work the same way.
/// </summary>
[MessagePackObject]
public sealed class SubscribeListReq : Protocol;

[MessagePackObject]
public sealed class SubscribeListRes : ProtocolRes
{
    [Key(2)] public List<SubscribeInfo>? SubscribeInfos;
}

[MessagePackObject]
public sealed class RefundAbusingGetListReq : Protocol;

[MessagePackObject]
public sealed class RefundAbusingGetListRes : ProtocolRes
{
    [Key(2)] public List<RefundAbusingProduct>? Products;
}

/// <summary>
/// Key 6 is skipped, and ProductBuyRes skips 7 to match. The answer repeats these members one
/// position higher, so request key n is answer key n + 1, for example Price at 8 and 9. Keep that
/// in mind when adding a member to both.
/// </summary>
[MessagePackObject]
public sealed class ProductBuyReq : Protocol
{
    [Key(1)] public eProductSaleType ProductSaleType;
    [Key(2)] public sbyte Slot;
    [Key(3)] public int ProductId;
    [Key(4)] public int EquipId;
    [Key(5)] public ushort EquipCnt;
    [Key(7)] public eProductPayMoneyType PayMoneyType;
    [Key(8)] public int Price;
}

[MessagePackObject]
public sealed class ProductBuyRes : ProtocolRes
{
    [Key(2)] public eProductSaleType ProductSaleType;
    [Key(3)] public sbyte Slot;
    [Key(4)] public int ProductId;
    [Key(5)] public int EquipId;
    [Key(6)] public ushort EquipCnt;
    [Key(8)] public eProductPayMoneyType PayMoneyType;
    [Key(9)] public int Price;
    /// <summary>
    /// Rewards come in two lists, and both have to be applied: GoodsInfo entries here and
    /// RirerTakeInfo entries in RirerTakes. Either may be null, so a reader must not assume a list
    /// because the purchase went through. The same pair recurs in several reward answers below.
    /// </summary>
    [Key(10)] public List<GoodsInfo>? Takes;
    [Key(11)] public List<RirerTakeInfo>? RirerTakes;
    /// <summary>
    /// From here on the members named My... give totals after the purchase rather than differences,
    /// so a client can overwrite its own values and needn't add anything up. Paid and free amounts
    /// are kept apart.
    /// </summary>
    [Key(12)] public long MyGold;
    [Key(13)] public int MyCash;
    [Key(14)] public int MyFreeCash;
    [Key(15)] public List<long>? MailIdxs;
    [Key(16)] public long MyFreeGold;
    [Key(17)] public byte FailCnt;
    [Key(18)] public short MyGachaMileage;
    [Key(19)] public eGoodsType SubGoodsType;
    [Key(20)] public int MyGoodsCnt;
}

[MessagePackObject]
public sealed class ProductListReq : Protocol;

/// <summary>
/// Sends the whole shop state of a player in one answer, with daily, special, cycle, total and
/// arena parts in separate lists. Key 11 is skipped. StartInfoSetRes nests this class, so a change
/// to its keys alters the login data as well.
/// </summary>
[MessagePackObject]
public sealed class ProductListRes : ProtocolRes
{
    [Key(2)] public DateTime DailyLimitDate;
    [Key(3)] public List<ProductDailyInfo>? ProductDailyInfos;
    [Key(4)] public List<ProductSpecialInfo>? ProductSpecialInfos;
    [Key(5)] public List<ProductBuyCycleHistoryInfo>? ProductBuyCycleHistoryInfos;
    [Key(6)] public List<ProductBuyTotalHistoryInfo>? ProductBuyTotalHistoryInfos;
    /// <summary>
    /// Maps a product id to a date. As a dictionary it holds at most one date per product, and a
    /// missing id is the way to say that there is none.
    /// </summary>
    [Key(7)] public Dictionary<int, DateTime>? FreeBuyProductIdDates;
    [Key(8)] public short DailyReplaceCnt;
    [Key(9)] public List<ProductGachaFailInfo>? ProductGachaFailInfos;
    [Key(10)] public bool IsInspection;
    [Key(12)] public byte Free1Ticket;
    [Key(13)] public List<ProductOpenInfo>? ProductOpenInfos;
    [Key(14)] public List<GoodsExchangeCycleHistoryInfo>? GoodsExchangeCycleHistoryInfos;
    [Key(15)] public DateTime ProductArenaLimitDate;
    [Key(16)] public List<ProductArenaInfo>? ProductArenaInfos;
}

[MessagePackObject]
public sealed class ProductBuyCntTotalListReq : Protocol;

[MessagePackObject]
public sealed class ProductBuyCntTotalListRes : ProtocolRes
{
    /// <summary>
    /// Starts at key 3, so position 2 is written as nil. Moving the list to the free position would
    /// break readers that look for it at 3.
    /// </summary>
    [Key(3)] public List<ProductBuyCntInfo>? ServerTotalProductBuyCnts;
}

[MessagePackObject]
public sealed class ProductDailyReplaceReq : Protocol
{
    [Key(1)] public int UseCash;
}

/// <summary>
/// Returns the limit date, the daily products and the replace count, three members that
/// ProductListRes also has, so a client can swap just this part of its shop state. The keys are 3,
/// 4 and 5 here and 2, 3 and 8 there, so copy by member and not by position.
/// </summary>
[MessagePackObject]
public sealed class ProductDailyReplaceRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public DateTime DailyLimitDate;
    [Key(4)] public List<ProductDailyInfo>? ProductDailyInfos;
    [Key(5)] public short DailyReplaceCnt;
}

[MessagePackObject]
public sealed class ProductResultChangeReq : Protocol
{
    [Key(1)] public int ProductId;
}

/// <summary>
/// Carries both the rewards given up, in OldTakes, and the new ones, in Takes. A client has to undo
/// the first before it shows the second, or the replaced rewards would remain in its view.
/// </summary>
[MessagePackObject]
public sealed class ProductResultChangeRes : ProtocolRes
{
    [Key(2)] public int ProductId;
    [Key(3)] public List<GoodsInfo>? OldTakes;
    [Key(4)] public int UseCash;
    [Key(5)] public List<GoodsInfo>? Takes;
    [Key(6)] public List<RirerTakeInfo>? RirerTakes;
    [Key(7)] public int MyFreeCash;
    [Key(8)] public int MyCash;
}

[MessagePackObject]
public sealed class GoodsExchangeReq : Protocol
{
    [Key(1)] public int Id;
    [Key(2)] public int Count;
}

[MessagePackObject]
public sealed class GoodsExchangeRes : ProtocolRes
{
    [Key(2)] public int Id;
    [Key(3)] public int Count;
    [Key(4)] public long MailIdx;
    [Key(5)] public List<GoodsInfo>? GoodsInfos;
}

[MessagePackObject]
public sealed class ProductArenaBuyReq : Protocol
{
    [Key(1)] public byte ApId;
    [Key(2)] public int EquipId;
}

[MessagePackObject]
public sealed class ProductArenaBuyRes : ProtocolRes;

[MessagePackObject]
public sealed class ProductArenaRefreshReq : Protocol
{
    [Key(1)] public int UseCash;
}

/// <summary>
/// The arena counterpart of ProductDailyReplaceRes: it renews the arena date and list that
/// ProductListRes holds at keys 15 and 16 and leaves the rest of the shop alone.
/// </summary>
[MessagePackObject]
public sealed class ProductArenaRefreshRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public DateTime ArenaLimitDate;
    [Key(4)] public List<ProductArenaInfo>? ProductArenaInfos;
}

[MessagePackObject]
public sealed class ShopProductInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public string? Title;
    [Key(2)] public string? Price;
    [Key(3)] public string? Description;
}

[MessagePackObject]
public sealed class RirerListReq : Protocol;

[MessagePackObject]
public sealed class RirerListRes : ProtocolRes
{
    [Key(2)] public RirerState? RirerState;
}

[MessagePackObject]
public sealed class RirerTimeOpenReq : Protocol
{
    [Key(1)] public sbyte FreeOpenCycle;
}

[MessagePackObject]
public sealed class RirerTimeOpenRes : ProtocolRes
{
    [Key(2)] public sbyte FreeOpenedCycle;
    [Key(3)] public DateTime FreeOpenedDate;
    [Key(4)] public List<GoodsInfo>? Takes;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
}

[MessagePackObject]
public sealed class RirerEnergy1OpenReq : Protocol;

[MessagePackObject]
public sealed class RirerEnergy1OpenRes : ProtocolRes
{
    [Key(2)] public List<RirerRewardInfo>? RirerRewardInfos;
    [Key(3)] public int MyEnergy1;
    [Key(4)] public int UseEnergy1;
}

[MessagePackObject]
public sealed class RirerEnergy2OpenReq : Protocol;

[MessagePackObject]
public sealed class RirerEnergy2OpenRes : ProtocolRes
{
    [Key(2)] public List<RirerRewardInfo>? RirerRewardInfos;
    [Key(3)] public int MyEnergy2;
}

[MessagePackObject]
public sealed class RirerEnergy1StackBuyReq : Protocol
{
    [Key(1)] public int UseCash;
}

/// <summary>
/// Gives the number bought and the resulting total as two values. A client should take
/// MyEnergy1StackCnt as it stands; adding AddEnergy1StackCnt to it would count the purchase twice.
/// </summary>
[MessagePackObject]
public sealed class RirerEnergy1StackBuyRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public int AddEnergy1StackCnt;
    [Key(4)] public int MyEnergy1StackCnt;
    [Key(5)] public DateTime Energy1StackTime;
}

[MessagePackObject]
public sealed class RirerEnergy1TeamStackBuyReq : Protocol
{
    [Key(1)] public int UseCash;
}

[MessagePackObject]
public sealed class RirerEnergy1TeamStackBuyRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public int AddEnergy1TeamStackCnt;
    [Key(4)] public int MyEnergy1TeamStackCnt;
    [Key(5)] public DateTime Energy1TeamStackTime;
}

/// <summary>
/// A question only, answered with IsAble and the current ADInfo. AdRewardGetReq has the same layout
/// and differs by type alone, so mixing up the two types would compile and serialize without
/// complaint.
/// </summary>
[MessagePackObject]
public sealed class AdAbleCheckReq : Protocol
{
    [Key(1)] public byte AdType;
}

[MessagePackObject]
public sealed class AdAbleCheckRes : ProtocolRes
{
    [Key(2)] public ADInfo? ADInfo;
    [Key(3)] public bool IsAble;
}

[MessagePackObject]
public sealed class AdRewardGetReq : Protocol
{
    [Key(1)] public byte AdType;
}

[MessagePackObject]
public sealed class AdRewardGetRes : ProtocolRes
{
    [Key(2)] public ADInfo? ADInfo;
    [Key(3)] public int RewardCnt;
    [Key(4)] public int MyCnt;
}

[MessagePackObject]
public sealed class BoostListReq : Protocol;

[MessagePackObject]
public sealed class BoostListRes : ProtocolRes
{
    [Key(2)] public List<BoostInfo>? BoostInfos;
}

[MessagePackObject]
public sealed class PeriodBoostListReq : Protocol;

[MessagePackObject]
public sealed class PeriodBoostListRes : ProtocolRes
{
    [Key(2)] public List<PeriodBoostInfo>? PeriodBoostInfos;
}

[MessagePackObject]
public sealed class PeriodPackageListReq : Protocol;

[MessagePackObject]
public sealed class PeriodPackageListRes : ProtocolRes
{
    [Key(2)] public List<PeriodPackageInfo>? PeriodPackageInfos;
}

[MessagePackObject]
public sealed class PeriodPackageRewardReq : Protocol
{
    [Key(1)] public List<long>? PeriodPackageInfoIdxs;
}

[MessagePackObject]
public sealed class PeriodPackageRewardRes : ProtocolRes
{
    /// <summary>
    /// Groups the rewards by the index sent in PeriodPackageInfoIdxs, so a claim for several
    /// packages can be shown package by package. NextAbleDate is a single value for the whole
    /// answer. An index sent twice still gives one entry.
    /// </summary>
    [Key(2)] public Dictionary<long, List<GoodsInfo>>? IdxRewards;
    [Key(3)] public DateTime NextAbleDate;
}

[MessagePackObject]
public sealed class GachaMileageRewardReq : Protocol
{
    [Key(1)] public byte GachaMileageRewardId;
}

[MessagePackObject]
public sealed class GachaMileageRewardRes : ProtocolRes
{
    [Key(2)] public byte GachaMileageRewardId;
    [Key(3)] public GoodsInfo? GoodsInfo;
    [Key(4)] public short MyMileage;
}

[MessagePackObject]
public sealed class GachaBoardInfoReq : Protocol;

[MessagePackObject]
public sealed class GachaBoardInfoRes : ProtocolRes
{
    [Key(2)] public GachaBoardInfo? Info;
}

[MessagePackObject]
public sealed class GachaBoardOpenReq : Protocol
{
    [Key(1)] public sbyte Block;
}

[MessagePackObject]
public sealed class GachaBoardOpenRes : ProtocolRes
{
    [Key(2)] public sbyte Block;
    [Key(3)] public int Rewardid;
    /// <summary>
    /// An sbyte and not a bool, so it needs a comparison with a number instead of a direct
    /// condition. A change to bool would also change how the value is encoded.
    /// </summary>
    [Key(4)] public sbyte IsBestPrize;
    [Key(5)] public long MailIdx;
    [Key(6)] public List<GoodsInfo>? GoodsInfos;
}

[MessagePackObject]
public sealed class GachaBoardNextReq : Protocol;

[MessagePackObject]
public sealed class GachaBoardNextRes : ProtocolRes
{
    [Key(2)] public int BoardIndex;
}

[MessagePackObject]
public sealed class SteamProductListReq : Protocol
{
    [Key(1)] public ulong SteamId;
}

[MessagePackObject]
public sealed class SteamProductListRes : ProtocolRes
{
    [Key(2)] public List<SteamProductInfo>? Products;
}

[MessagePackObject]
public sealed class SteamProductInfo
{
    [Key(0)] public string? ProductId;
    [Key(1)] public string? Title;
    [Key(2)] public string? Currency;
    /// <summary>
    /// Nullable, so a product without a known price stays distinct from one that costs 0. Unlike
    /// ShopProductInfo, where the price is finished text, this is a number that needs Currency
    /// beside it to be displayed.
    /// </summary>
    [Key(3)] public decimal? Price;
    [Key(4)] public string? Description;
}

[MessagePackObject]
public sealed class SteamInitTransactionReq : Protocol
{
    [Key(1)] public ulong SteamId;
    [Key(2)] public string? Sku;
}

/// <summary>
/// OrderId is the link to the next step, as SteamFinalizeTransactionReq sends nothing else.
/// IsSucceeded must be checked first: the ids are plain longs and read as 0 when unset, while
/// ErrorCode and ErrorDesc describe a failure.
/// </summary>
[MessagePackObject]
public sealed class SteamInitTransactionRes : ProtocolRes
{
    [Key(2)] public bool IsSucceeded;
    [Key(3)] public long OrderId;
    [Key(4)] public long TransId;
    [Key(5)] public string? SteamUrl;
    [Key(6)] public int ErrorCode;
    [Key(7)] public string? ErrorDesc;
}

[MessagePackObject]
public sealed class SteamFinalizeTransactionReq : Protocol
{
    [Key(1)] public long OrderId;
}

[MessagePackObject]
public sealed class SteamFinalizeTransactionRes : ProtocolRes
{
    [Key(2)] public bool IsSucceeded;
    [Key(3)] public int ErrorCode;
    [Key(4)] public string? ErrorDesc;
    [Key(5)] public byte[]? PurchasedData;
}

[MessagePackObject]
public sealed class PlayerInfoReq : Protocol;

/// <summary>
/// The main player state, with keys 2 to 25 and 16 left out. Equipment, heroes and skins are also
/// available from EquipListRes, HeroListRes and SkinListRes with the same element types, so a
/// client can refresh one part later without loading all of this again.
/// </summary>
[MessagePackObject]
public sealed class PlayerInfoRes : ProtocolRes
{
    [Key(2)] public PlayerInfo? PlayerInfo;
    [Key(3)] public DateTime ServerUTCNow;
    [Key(4)] public List<MissionModeInfo>? MissionModeInfos;
    [Key(5)] public WeekendBZInfo? WeekendBZInfo;
    [Key(6)] public List<ADInfo>? ADInfos;
    [Key(7)] public List<MissionModeFinishGroupInfo>? MissionModeFinishGroupInfos;
    [Key(8)] public List<EquipInfo>? Gears;
    [Key(9)] public List<EquipInfo>? Armors;
    [Key(10)] public List<HeroEquipInfo>? Heroes;
    [Key(11)] public string? CountryCode;
    [Key(12)] public List<short>? EmoticonIds;
    [Key(13)] public List<SkinInfo>? SkinInfos;
    /// <summary>
    /// Null when there is no battle to return to; ReconnectMatchServerInfo works the same way for a
    /// match room. Each holds address, port and key, so a client can connect without asking for
    /// them separately.
    /// </summary>
    [Key(14)] public ReconnectBattleServerInfo? ReconnectBattleServerInfo;
    [Key(15)] public ReconnectMatchServerInfo? ReconnectMatchServerInfo;
    [Key(17)] public GachaMileageInfo? GachaMileageInfo;
    [Key(18)] public IapInfo? IapInfo;
    [Key(19)] public string? FacebookToken;
    [Key(20)] public PlayerAddInfo? PlayerAddInfo;
    [Key(21)] public EventChangeGetInGameBoxBonusInfo? EventChangeGetInGameBoxBonusInfo;
    [Key(22)] public EventChangeProductBuyBonusInfo? EventChangeProductBuyBonusInfo;
    [Key(23)] public EventChangeRankRewardInfo? EventChangeRankRewardInfo;
    [Key(24)] public EventChangeMonsterKillRewardInfo? EventChangeMonsterKillRewardInfo;
    [Key(25)] public List<ContentsOpenInfo>? ContentsOpenInfos;
}

[MessagePackObject]
public sealed class NicknameChangeReq : Protocol
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int UseCash;
}

/// <summary>
/// Repeats the request one key higher, Nickname from 1 to 2 and UseCash from 2 to 3, because
/// answers leave one more position to their base. Many change answers below are built like this, so
/// a client can apply the answer without keeping the request.
/// </summary>
[MessagePackObject]
public sealed class NicknameChangeRes : ProtocolRes
{
    [Key(2)] public string? Nickname;
    [Key(3)] public int UseCash;
}

[MessagePackObject]
public sealed class CountryChangeReq : Protocol
{
    [Key(1)] public string? Country;
    [Key(2)] public int UseCash;
}

[MessagePackObject]
public sealed class CountryChangeRes : ProtocolRes
{
    [Key(2)] public string? Country;
    [Key(3)] public int UseCash;
}

[MessagePackObject]
public sealed class NicknameRecommandReq : Protocol
{
    [Key(1)] public string? Language;
}

[MessagePackObject]
public sealed class NicknameRecommandRes : ProtocolRes
{
    [Key(2)] public List<string>? Recommands;
}

[MessagePackObject]
public sealed class PlayerLvUpRewardReq : Protocol
{
    [Key(1)] public List<short>? Lvs;
}

[MessagePackObject]
public sealed class PlayerLvUpRewardRes : ProtocolRes
{
    [Key(2)] public List<short>? Lvs;
    [Key(3)] public List<GoodsInfo>? GoodsInfos;
    [Key(4)] public List<RirerTakeInfo>? RirerTakes;
}

[MessagePackObject]
public sealed class GenderChangeReq : Protocol
{
    [Key(1)] public int HeroId;
}

[MessagePackObject]
public sealed class GenderChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
}

/// <summary>
/// A light alternative to PlayerInfoReq for balances and league. The answer has no lists, which
/// makes it cheaper to ask for after an action that changes only the money.
/// </summary>
[MessagePackObject]
public sealed class PlayerInfoSimpleReq : Protocol;

[MessagePackObject]
public sealed class PlayerInfoSimpleRes : ProtocolRes
{
    [Key(2)] public long Gold;
    [Key(3)] public long FreeGold;
    [Key(4)] public int Cash;
    [Key(5)] public int FreeCash;
    [Key(6)] public int DroneBatteryCnt;
    [Key(7)] public byte League;
}

[MessagePackObject]
public sealed class OtherPlayerInfoReq : Protocol
{
    /// <summary>
    /// The player can be named by id or by nickname, and nothing in the class keeps a caller from
    /// filling both or neither. An unset id is 0 and an unset name is null.
    /// </summary>
    [Key(1)] public long OtherPlayerId;
    [Key(2)] public string? OtherPlayerNickName;
}

[MessagePackObject]
public sealed class OtherPlayerInfoRes : ProtocolRes
{
    [Key(2)] public OtherPlayerInfo? OtherPlayerInfo;
    [Key(3)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(4)] public List<SkinSimpleInfo>? SkinInfos;
}

[MessagePackObject]
public sealed class EmoticonChangeReq : Protocol
{
    [Key(1)] public short EmoticonId;
}

[MessagePackObject]
public sealed class EmoticonChangeRes : ProtocolRes
{
    [Key(2)] public short EmoticonId;
}

[MessagePackObject]
public sealed class ReconnectBattleServerInfo
{
    [Key(0)] public string? BattleServer;
    [Key(1)] public int BattlePort;
    [Key(2)] public string? BattleKey;
    [Key(3)] public long BattleIdx;
}

[MessagePackObject]
public sealed class ReconnectMatchServerInfo
{
    [Key(0)] public string? MatchServer;
    [Key(1)] public int MatchPort;
    [Key(2)] public string? MatchKey;
    [Key(3)] public string? RoomCode;
}

[MessagePackObject]
public sealed class HeroListReq : Protocol
{
    /// <summary>
    /// Asks for the reconnect data along with the heroes. HeroListRes.ReconnectBattleServerInfo may
    /// be null, so a reader has to check it even after setting this flag.
    /// </summary>
    [Key(1)] public bool CheckReconnectBattle;
}

[MessagePackObject]
public sealed class HeroListRes : ProtocolRes
{
    [Key(2)] public List<HeroEquipInfo>? Heroes;
    [Key(3)] public ReconnectBattleServerInfo? ReconnectBattleServerInfo;
}

[MessagePackObject]
public sealed class HeroCreateReq : Protocol
{
    [Key(1)] public int HeroId;
    /// <summary>
    /// The lower-case names have no effect on the wire, since integer keys write positions and not
    /// names; renaming is harmless there, renumbering is not. Key 2 is skipped, so this first item
    /// id stays at 3.
    /// </summary>
    [Key(3)] public int gearId;
    [Key(4)] public int headId;
    [Key(5)] public int bodyId;
    [Key(6)] public int capeId;
}

[MessagePackObject]
public sealed class HeroCreateRes : ProtocolRes
{
    [Key(2)] public HeroEquipInfo? Hero;
    [Key(3)] public string? Nickname;
}

[MessagePackObject]
public sealed class MatchConnectReq : Protocol;

/// <summary>
/// Holds the same server, port and key as the start of ReconnectMatchServerInfo, but from key 2 on
/// instead of 0 because of the answer base. That record adds a RoomCode for returning to a room.
/// </summary>
[MessagePackObject]
public sealed class MatchConnectRes : ProtocolRes
{
    [Key(2)] public string? MatchServer;
    [Key(3)] public int MatchPort;
    [Key(4)] public string? MatchKey;
}

[MessagePackObject]
public sealed class ChatChannelListReq : Protocol;

[MessagePackObject]
public sealed class ChatChannelListRes : ProtocolRes
{
    [Key(2)] public List<ChatChannelInfo>? Channels;
}

[MessagePackObject]
public sealed class ChatConnectReq : Protocol
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
}

[MessagePackObject]
public sealed class ChatConnectRes : ProtocolRes
{
    [Key(2)] public byte LanguageType;
    [Key(3)] public byte Channel;
    [Key(4)] public string? ChatServer;
    [Key(5)] public int ChatPort;
    [Key(6)] public string? ChatKey;
}

[MessagePackObject]
public sealed class BattleCurrentReq : Protocol;

[MessagePackObject]
public sealed class BattleCurrentRes : ProtocolRes
{
    [Key(2)] public int UserCount;
    [Key(3)] public BattleModeCurrentInfo[]? BattleModeCurrentInfos;
}

[MessagePackObject]
public sealed class EquipListReq : Protocol;

[MessagePackObject]
public sealed class EquipListRes : ProtocolRes
{
    [Key(2)] public List<EquipInfo>? Gears;
    [Key(3)] public List<EquipInfo>? Armors;
}

[MessagePackObject]
public sealed class EquipChangeReq : Protocol
{
    [Key(1)] public int HeroId;
    [Key(2)] public eEquipParts Pos;
    [Key(3)] public int EquipId;
    [Key(4)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
    [Key(3)] public eEquipParts Pos;
    [Key(4)] public int EquipId;
    [Key(5)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipLvUpReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public short EquipLv;
}

/// <summary>
/// Returns the whole EquipInfo plus gold and player level, since raising an item touches all of
/// them. EquipLvUpReq carries the level along with the item, so the request also states which level
/// it is about.
/// </summary>
[MessagePackObject]
public sealed class EquipLvUpRes : ProtocolRes
{
    [Key(2)] public EquipInfo? Equip;
    [Key(3)] public long MyGold;
    [Key(4)] public long MyFreeGold;
    [Key(5)] public int PlayerExpe;
    [Key(6)] public short PlayerLv;
    [Key(7)] public int PeriodBoostBonus;
}

[MessagePackObject]
public sealed class EquipColorChangeReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public ushort SelColor;
    [Key(3)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipColorChangeRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public ushort SelColor;
    [Key(4)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipColorBuyReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public ushort BuyColor;
    [Key(3)] public int UseCash;
    [Key(4)] public int UsePaint;
}

[MessagePackObject]
public sealed class EquipColorBuyRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public ushort BuyColor;
    [Key(4)] public int UseCash;
    [Key(5)] public ushort HaveColor;
    [Key(6)] public byte SelSlot;
    /// <summary>
    /// Comes last at key 7 although the request has it at 4, so the usual step of one from request
    /// to answer doesn't hold for this member. HaveColor and SelSlot stand where a plain shift
    /// would have put it.
    /// </summary>
    [Key(7)] public int UsePaint;
}

[MessagePackObject]
public sealed class EquipTpToXCoinReq : Protocol
{
    /// <summary>
    /// One entry per equip id with a count, so several items can be converted in one request and an
    /// id can't occur twice. The answer repeats the map and adds both the XCoin gained and the new
    /// total.
    /// </summary>
    [Key(1)] public Dictionary<int, int>? EquipTpCnts;
}

[MessagePackObject]
public sealed class EquipTpToXCoinRes : ProtocolRes
{
    [Key(2)] public Dictionary<int, int>? EquipTpCnts;
    [Key(3)] public int GetXCoin;
    [Key(4)] public int MyXCoin;
    [Key(5)] public long MyGold;
    [Key(6)] public long MyFreeGold;
}

[MessagePackObject]
public sealed class EquipSelSlotChangeReq : Protocol
{
    [Key(1)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipSelSlotChangeRes : ProtocolRes
{
    [Key(2)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipCostumeChangeReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public byte SelCostume;
    [Key(3)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipCostumeChangeRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public byte SelCostume;
    [Key(4)] public byte SelSlot;
}

[MessagePackObject]
public sealed class EquipCostumeBuyReq : Protocol
{
    [Key(1)] public int GearCostumeId;
    [Key(2)] public int UseCash;
}

[MessagePackObject]
public sealed class EquipCostumeBuyRes : ProtocolRes
{
    [Key(2)] public int GearCostumeId;
    [Key(3)] public int UseCash;
    [Key(4)] public byte HaveCostume;
    [Key(5)] public byte SelSlot;
}

[MessagePackObject]
public sealed class SkinListReq : Protocol;

[MessagePackObject]
public sealed class SkinListRes : ProtocolRes
{
    [Key(2)] public List<SkinInfo>? SkinInfos;
}

[MessagePackObject]
public sealed class SkinChangeReq : Protocol
{
    [Key(1)] public int HeroId;
    /// <summary>
    /// Keyed by equipment part, which allows at most one skin per part. A part that is left out is
    /// different from a part that is present with some id, so send just the parts the request is
    /// about.
    /// </summary>
    [Key(2)] public Dictionary<eEquipParts, int>? SkinIds;
}

[MessagePackObject]
public sealed class SkinChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
    [Key(3)] public Dictionary<eEquipParts, int>? SkinIds;
}

[MessagePackObject]
public sealed class SkinColorChangeReq : Protocol
{
    [Key(1)] public int SkinId;
    [Key(2)] public ushort SelColor;
}

[MessagePackObject]
public sealed class SkinColorChangeRes : ProtocolRes
{
    [Key(2)] public int SkinId;
    [Key(3)] public ushort SelColor;
}

[MessagePackObject]
public sealed class ArmorSoulPutOnReq : Protocol
{
    [Key(1)] public int ArmorSoulId;
    [Key(2)] public int EquipId;
}

[MessagePackObject]
public sealed class ArmorSoulPutOnRes : ProtocolRes
{
    [Key(2)] public int ArmorSoulId;
    [Key(3)] public int EquipId;
}

[MessagePackObject]
public sealed class ArmorSoulListReq : Protocol;

[MessagePackObject]
public sealed class ArmorSoulListRes : ProtocolRes
{
    [Key(2)] public List<ArmorSoulInfo>? ArmorSouls;
}

[MessagePackObject]
public sealed class ArmorSoulMakeReq : Protocol
{
    [Key(1)] public int ArmorSoulId;
}

[MessagePackObject]
public sealed class ArmorSoulMakeRes : ProtocolRes
{
    [Key(2)] public int ArmorSoulId;
}

[MessagePackObject]
public sealed class EquipAwakeningReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public bool IsAwakeningRetry;
}

[MessagePackObject]
public sealed class EquipAwakeningRes : ProtocolRes
{
    /// <summary>
    /// Replaces the whole item instead of repeating the request, so the result of the awakening has
    /// to be read from Equip. EquipAwakeningAbilityRes does the same and still returns AbilitySlot,
    /// to show which slot was meant.
    /// </summary>
    [Key(2)] public EquipInfo? Equip;
}

[MessagePackObject]
public sealed class EquipAwakeningAbilityReq : Protocol
{
    [Key(1)] public int EquipId;
    [Key(2)] public byte AbilitySlot;
    [Key(3)] public long UseGold;
}

[MessagePackObject]
public sealed class EquipAwakeningAbilityRes : ProtocolRes
{
    [Key(2)] public EquipInfo? Equip;
    [Key(3)] public byte AbilitySlot;
    [Key(4)] public long UseGold;
}

[MessagePackObject]
public sealed class RankingTwoListReq : Protocol;

/// <summary>
/// Puts the schedule, the previous season and the player's own standing into one answer.
/// RankingTwoSchedule_Next is a second value of the same type as RankingTwoSchedule; both may be
/// null, so neither should be assumed outside a season.
/// </summary>
[MessagePackObject]
public sealed class RankingTwoListRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public DateTime TeamBattleStartTime;
    [Key(4)] public DateTime TeamBattleEndTime;
    [Key(5)] public RankingTwoPrevInfo? RankingTwoPrevInfo;
    [Key(6)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(7)] public RankingTwoInfo? RankingTwoInfoMy;
    [Key(8)] public List<RankingTwoInfoPoint>? RankingTwoInfoPoints;
    [Key(9)] public RankingTwoSchedule? RankingTwoSchedule_Next;
}

[MessagePackObject]
public sealed class RankingTwoWorldListReq : Protocol
{
    [Key(1)] public eWorldRankType RankType;
}

[MessagePackObject]
public sealed class RankingTwoWorldListRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(4)] public eWorldRankType RankType;
    [Key(5)] public int MyRanking;
    [Key(6)] public int MyRankPoint;
    [Key(7)] public SRankPointInfo[]? RankingPlayerInfos;
}

[MessagePackObject]
public sealed class RankingTwoMyWorldReq : Protocol;

/// <summary>
/// Gives the player's place and value on four boards at once, as pairs in the order points, wins,
/// kills and MVP. RankingTwoWorldListRes covers one board, chosen by RankType, and adds the list of
/// other players.
/// </summary>
[MessagePackObject]
public sealed class RankingTwoMyWorldRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(4)] public int Point_MyRanking;
    [Key(5)] public int Point_MyRankPoint;
    [Key(6)] public int Win1Cnt_MyRanking;
    [Key(7)] public int Win1Cnt_MyRankPoint;
    [Key(8)] public int KillCnt_MyRanking;
    [Key(9)] public int KillCnt_MyRankPoint;
    [Key(10)] public int MvpCnt_MyRanking;
    [Key(11)] public int MvpCnt_MyRankPoint;
}

[MessagePackObject]
public sealed class RankingTwoRewardReq : Protocol
{
    [Key(1)] public int ScheduleId;
}

[MessagePackObject]
public sealed class RankingTwoRewardRes : ProtocolRes
{
    [Key(2)] public RankingTwoPrevInfo? RankingTwoPrevInfo;
    [Key(3)] public int RewardId;
    [Key(4)] public long MailIdx;
}

/// <summary>
/// Needs the reward type as well as the schedule, since one schedule can have more than one play
/// reward. RankingTwoRewardReq gets by with the schedule alone, and its answer points to a mail by
/// MailIdx where this one lists the goods directly.
/// </summary>
[MessagePackObject]
public sealed class RankingTwoPlayRewardReq : Protocol
{
    [Key(1)] public int ScheduleId;
    [Key(2)] public eRankingTwoPlayRewardType PlayRewardType;
}

[MessagePackObject]
public sealed class RankingTwoPlayRewardRes : ProtocolRes
{
    [Key(2)] public int ScheduleId;
    [Key(3)] public eRankingTwoPlayRewardType PlayRewardType;
    [Key(4)] public int RewardId;
    [Key(5)] public List<GoodsInfo>? Takes;
    [Key(6)] public List<RirerTakeInfo>? RirerTakes;
    [Key(7)] public int RewardedValue;
}

[MessagePackObject]
public sealed class LeagueTwoInfoReq : Protocol;

[MessagePackObject]
public sealed class LeagueTwoInfoRes : ProtocolRes
{
    [Key(2)] public LeagueTwoInfo? LeagueTwoInfo;
}

[MessagePackObject]
public sealed class LeagueTwoResultShowReq : Protocol;

[MessagePackObject]
public sealed class LeagueTwoResultShowRes : ProtocolRes;

[MessagePackObject]
public sealed class LeagueTwoRankListReq : Protocol;

[MessagePackObject]
public sealed class LeagueTwoRankListRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public int MyRanking;
    [Key(4)] public int MyRankPoint;
    [Key(5)] public SRankPointInfo[]? RankingPlayerInfos;
}

[MessagePackObject]
public sealed class QuestListReq : Protocol;

[MessagePackObject]
public sealed class QuestListRes : ProtocolRes
{
    [Key(2)] public List<QuestInfo>? QuestInfos;
}

/// <summary>
/// Can name one quest in QuestId or several in QuestIds. The answer has a place for each form,
/// Reward for the single id and QuestIdRewards for the list, so a client must read the one that
/// fits what it sent.
/// </summary>
[MessagePackObject]
public sealed class QuestCompleteReq : Protocol
{
    [Key(1)] public short QuestId;
    [Key(2)] public List<short>? QuestIds;
}

[MessagePackObject]
public sealed class QuestCompleteRes : ProtocolRes
{
    [Key(2)] public short QuestId;
    [Key(3)] public GoodsInfo? Reward;
    [Key(4)] public Dictionary<short, GoodsInfo>? QuestIdRewards;
}

[MessagePackObject]
public sealed class ChallengeListReq : Protocol;

/// <summary>
/// Daily and weekly challenges each have an end date, a list and a flag for the count reward. The
/// flags are at 6 and 8 with 7 skipped, so they don't follow the order of the lists above them.
/// </summary>
[MessagePackObject]
public sealed class ChallengeListRes : ProtocolRes
{
    [Key(2)] public DateTime DailyEndDate;
    [Key(3)] public List<ChallengeDailyInfo>? DailyInfos;
    [Key(4)] public DateTime WeeklyEndDate;
    [Key(5)] public List<ChallengeWeeklyInfo>? WeeklyInfos;
    [Key(6)] public bool IsWeeklyCntReward;
    [Key(8)] public bool IsDailyCntReward;
}

[MessagePackObject]
public sealed class ChallengeDailyCompleteReq : Protocol
{
    /// <summary>
    /// Sent together with the challenge id, so a receiver can notice when the slot no longer holds
    /// the challenge the client is looking at, for example after ChallengeDailyReplaceReq has put
    /// another one there.
    /// </summary>
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
}

[MessagePackObject]
public sealed class ChallengeDailyCompleteRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    [Key(3)] public int Id;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
    [Key(5)] public int PeriodBoostBonus;
}

[MessagePackObject]
public sealed class ChallengeDailyReplaceReq : Protocol
{
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
    [Key(3)] public int UseCash;
}

[MessagePackObject]
public sealed class ChallengeDailyReplaceRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    /// <summary>
    /// Sits where a repeated Id would be expected. It is the replacement for the challenge named in
    /// the request, so the client has to store it for the slot and can't treat the answer as a
    /// plain echo.
    /// </summary>
    [Key(3)] public int NewId;
    [Key(4)] public int UseCash;
}

[MessagePackObject]
public sealed class ChallengeWeeklyCompleteReq : Protocol
{
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
}

[MessagePackObject]
public sealed class ChallengeWeeklyCompleteRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    [Key(3)] public int Id;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
}

[MessagePackObject]
public sealed class ChallengeWeeklyCntCompleteReq : Protocol;

[MessagePackObject]
public sealed class ChallengeWeeklyCntCompleteRes : ProtocolRes
{
    [Key(2)] public List<GoodsInfo>? GoodsInfos;
}

[MessagePackObject]
public sealed class ChallengeDailyCntCompleteReq : Protocol;

[MessagePackObject]
public sealed class ChallengeDailyCntCompleteRes : ProtocolRes
{
    [Key(2)] public List<GoodsInfo>? GoodsInfos;
    [Key(3)] public int PlayerExpe;
    [Key(4)] public short PlayerLv;
}

[MessagePackObject]
public sealed class AchieveListReq : Protocol;

[MessagePackObject]
public sealed class AchieveListRes : ProtocolRes
{
    [Key(2)] public List<AchieveInfo>? AchieveInfos;
    [Key(3)] public List<GearAchieveInfo>? GearAchieveInfos;
}

/// <summary>
/// The caller sends the time of the latest entry it has, and the answer brings IsInit with the
/// list. FriendGameAskListReq and FriendSnsListReq use the same pattern. A client without any entry
/// sends DateTime's default, since the field can't be null.
/// </summary>
[MessagePackObject]
public sealed class FriendGameListReq : Protocol
{
    [Key(1)] public DateTime LastAddTime;
}

[MessagePackObject]
public sealed class FriendGameListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendGameInfo>? FriendGameInfos;
    [Key(4)] public DateTime GiftDate;
    [Key(5)] public List<long>? FriendGiftSends;
}

[MessagePackObject]
public sealed class FriendGameAskListReq : Protocol
{
    [Key(1)] public DateTime LastAskTime;
}

[MessagePackObject]
public sealed class FriendGameAskListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendGameAskInfo>? FriendGameAskInfos;
}

[MessagePackObject]
public sealed class FriendGameAskReq : Protocol
{
    [Key(1)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGameAskRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGameAllowReq : Protocol
{
    [Key(1)] public bool IsAllow;
    [Key(2)] public List<long>? FriendPlayerIds;
}

[MessagePackObject]
public sealed class FriendGameAllowRes : ProtocolRes
{
    [Key(2)] public bool IsAllow;
    /// <summary>
    /// One Result per player id, because a request can name several friends and some may fail while
    /// others succeed. The outcome of the message as a whole therefore doesn't tell about a single
    /// friend. An id sent twice has one result.
    /// </summary>
    [Key(3)] public Dictionary<long, Result>? FriendPlayerId_Results;
    [Key(4)] public List<FriendGameInfo>? FriendGameInfos;
}

[MessagePackObject]
public sealed class FriendGameDelReq : Protocol
{
    [Key(1)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGameDelRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGameLinkAddReq : Protocol
{
    [Key(1)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGameLinkAddRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
    [Key(3)] public FriendGameInfo? FriendGameInfo;
}

[MessagePackObject]
public sealed class FriendConnectionListReq : Protocol
{
    [Key(1)] public List<long>? PlayerIds;
}

[MessagePackObject]
public sealed class FriendConnectionListRes : ProtocolRes
{
    [Key(2)] public Dictionary<long, ePlayerConnectionType>? PlayerId_ConnectionTypes;
}

[MessagePackObject]
public sealed class FriendSnsListReq : Protocol
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public DateTime LastAddTime;
}

[MessagePackObject]
public sealed class FriendSnsListRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public AccountType AccountType;
    [Key(4)] public List<FriendSnsInfo>? FriendSnsInfos;
}

[MessagePackObject]
public sealed class FriendSnsAddReq : Protocol
{
    [Key(1)] public AccountType AccountType;
    /// <summary>
    /// Friends are added by their string ids from the linked account, but FriendSnsDelReq removes
    /// them by numeric player id. The FriendSnsAddRes answer doesn't repeat AccountType, so a
    /// client has to remember which account type it asked for.
    /// </summary>
    [Key(2)] public List<string>? AccountIds;
}

[MessagePackObject]
public sealed class FriendSnsAddRes : ProtocolRes
{
    [Key(2)] public bool IsInit;
    [Key(3)] public List<FriendSnsInfo>? FriendSnsInfos;
}

[MessagePackObject]
public sealed class FriendSnsDelReq : Protocol
{
    [Key(1)] public AccountType AccountType;
    [Key(2)] public List<long>? PlayerIds;
}

[MessagePackObject]
public sealed class FriendSnsDelRes : ProtocolRes
{
    [Key(2)] public AccountType AccountType;
    [Key(3)] public List<long>? PlayerIds;
}

[MessagePackObject]
public sealed class FriendGiftSendReq : Protocol
{
    [Key(1)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGiftSendRes : ProtocolRes
{
    [Key(2)] public long FriendPlayerId;
}

[MessagePackObject]
public sealed class FriendGiftPushReq : Protocol
{
    [Key(1)] public sbyte FriendGiftPush;
}

[MessagePackObject]
public sealed class FriendGiftPushRes : ProtocolRes
{
    [Key(2)] public sbyte FriendGiftPush;
}

[MessagePackObject]
public sealed class PIconListReq : Protocol;

[MessagePackObject]
public sealed class PIconListRes : ProtocolRes
{
    [Key(2)] public List<PIconInfo>? PIcons;
    [Key(3)] public List<PIconFrameInfo>? PIconFrames;
}

[MessagePackObject]
public sealed class PIconSelectReq : Protocol
{
    [Key(1)] public int SelPIcon;
}

[MessagePackObject]
public sealed class PIconSelectRes : ProtocolRes
{
    [Key(2)] public int SelPIcon;
}

[MessagePackObject]
public sealed class PIconFrameSelectReq : Protocol
{
    [Key(1)] public int SelPIconFrame;
}

[MessagePackObject]
public sealed class PIconFrameSelectRes : ProtocolRes
{
    [Key(2)] public int SelPIconFrame;
}

[MessagePackObject]
public sealed class MailListReq : Protocol
{
    [Key(1)] public DateTime LastRecvDate;
}

[MessagePackObject]
public sealed class MailListRes : ProtocolRes
{
    [Key(2)] public List<MailInfo>? MailInfos;
}

[MessagePackObject]
public sealed class MailReadReq : Protocol
{
    [Key(1)] public List<long>? MailIdxs;
}

[MessagePackObject]
public sealed class MailReadRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
}

[MessagePackObject]
public sealed class MailTakeReq : Protocol
{
    [Key(1)] public List<long>? MailIdxs;
}

/// <summary>
/// MailIdxs says which mails were taken and may be compared with the list sent; Takes and
/// RirerTakes hold the goods for all of them together. The goods aren't split by mail, so they
/// can't be traced back to a single one.
/// </summary>
[MessagePackObject]
public sealed class MailTakeRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
    [Key(3)] public List<GoodsInfo>? Takes;
    [Key(4)] public List<RirerTakeInfo>? RirerTakes;
}

[MessagePackObject]
public sealed class MailDeleteReq : Protocol
{
    [Key(1)] public List<long>? MailIdxs;
}

[MessagePackObject]
public sealed class MailDeleteRes : ProtocolRes
{
    [Key(2)] public List<long>? MailIdxs;
}

[MessagePackObject]
public sealed class DroneListReq : Protocol;

[MessagePackObject]
public sealed class DroneListRes : ProtocolRes
{
    [Key(2)] public List<DroneInfo>? Drones;
}

[MessagePackObject]
public sealed class DroneSelectReq : Protocol
{
    [Key(1)] public int DroneId;
}

[MessagePackObject]
public sealed class DroneSelectRes : ProtocolRes
{
    [Key(2)] public int DroneId;
}

[MessagePackObject]
public sealed class DroneGiftReq : Protocol;

[MessagePackObject]
public sealed class DroneGiftRes : ProtocolRes
{
    [Key(2)] public int DroneId;
}

[MessagePackObject]
public sealed class BattleStarEventInfoReq : Protocol;

[MessagePackObject]
public sealed class BattleStarEventInfoRes : ProtocolRes
{
    [Key(2)] public bool IsEventSchedule;
    [Key(3)] public BattleStarEventInfo? BattleStarEventInfo;
}

[MessagePackObject]
public sealed class BattleStarEventRewardStepReq : Protocol
{
    [Key(1)] public short ScheduleId;
    [Key(2)] public byte RewardStep;
}

/// <summary>
/// Keeps the free rewards of a step apart from those of the pass, so either list can be empty or
/// null without affecting the other. ScheduleId goes with RewardStep because a step number alone
/// doesn't say which event it belongs to.
/// </summary>
[MessagePackObject]
public sealed class BattleStarEventRewardStepRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
    [Key(3)] public byte RewardStep;
    [Key(4)] public List<GoodsInfo>? FreeGoodsInfos;
    [Key(5)] public List<GoodsInfo>? PassGoodsInfos;
}

[MessagePackObject]
public sealed class BattleStarEventNewPopupReq : Protocol
{
    [Key(1)] public short ScheduleId;
}

[MessagePackObject]
public sealed class BattleStarEventNewPopupRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
}

[MessagePackObject]
public sealed class BattleStarEventRewardAdReq : Protocol
{
    [Key(1)] public short ScheduleId;
    [Key(2)] public byte RewardStep;
}

[MessagePackObject]
public sealed class BattleStarEventRewardAdRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
    [Key(3)] public byte RewardStep;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
}

[MessagePackObject]
public sealed class MonthlyCheckEventInfoReq : Protocol;

[MessagePackObject]
public sealed class MonthlyCheckEventInfoRes : ProtocolRes
{
    [Key(2)] public MonthlyCheckEventInfo? MonthlyCheckEventInfo;
}

[MessagePackObject]
public sealed class MonthlyCheckEventRewardReq : Protocol
{
    [Key(1)] public int MonthlyCheckEventId;
    [Key(2)] public sbyte DayCnt;
}

[MessagePackObject]
public sealed class MonthlyCheckEventRewardRes : ProtocolRes
{
    [Key(2)] public int MonthlyCheckEventId;
    [Key(3)] public sbyte DayCnt;
}

[MessagePackObject]
public sealed class CheckInRewardReq : Protocol
{
    [Key(1)] public byte CheckInRewardId;
    [Key(2)] public byte CheckInRewardDay;
}

[MessagePackObject]
public sealed class CheckInRewardRes : ProtocolRes
{
    [Key(2)] public byte CheckInRewardId;
    [Key(3)] public byte CheckInRewardDay;
    [Key(4)] public DateTime CheckInRewardedDate;
}

[MessagePackObject]
public sealed class PersonalCheckInRewardReq : Protocol;

/// <summary>
/// The request has no arguments, so this answer must tell which reward was given and on what date.
/// CheckInRewardRes can instead repeat the id and day that its request named.
/// </summary>
[MessagePackObject]
public sealed class PersonalCheckInRewardRes : ProtocolRes
{
    [Key(2)] public byte PersonalCheckInRewardedId;
    [Key(3)] public DateTime PersonalCheckInRewardedDate;
}

[MessagePackObject]
public sealed class SeasonQuestInfoReq : Protocol;

[MessagePackObject]
public sealed class SeasonQuestInfoRes : ProtocolRes
{
    [Key(2)] public SeasonQuestInfo? SeasonQuestInfo;
}

[MessagePackObject]
public sealed class SeasonQuestCompleteReq : Protocol
{
    [Key(1)] public int SeasonQuestId;
    [Key(2)] public int UseCash;
}

[MessagePackObject]
public sealed class SeasonQuestCompleteRes : ProtocolRes
{
    [Key(2)] public int SeasonQuestId;
    [Key(3)] public int UseCash;
    [Key(4)] public List<GoodsInfo>? Takes;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
    /// <summary>
    /// The quest that follows, of the same type as SeasonQuestInfoRes returns, so a client can go
    /// on without another request. It is nullable and must be checked, since there may be no
    /// further quest.
    /// </summary>
    [Key(6)] public SeasonQuestInfo? SeasonQuestInfo_Next;
    [Key(7)] public int PlayerExpe;
    [Key(8)] public short PlayerLv;
}

[MessagePackObject]
public sealed class RouletteInfoReq : Protocol;

[MessagePackObject]
public sealed class RouletteInfoRes : ProtocolRes
{
    [Key(2)] public RouletteInfo? RouletteInfo;
}

[MessagePackObject]
public sealed class RouletteDayGetReq : Protocol
{
    [Key(1)] public bool IsAd;
}

[MessagePackObject]
public sealed class RouletteDayGetRes : ProtocolRes
{
    [Key(2)] public int RouletteRewardId;
    /// <summary>
    /// The full wheel state after the spin, the same type that RouletteInfoRes carries. A client
    /// can replace its copy with this and needn't work out for itself what the spin has changed.
    /// </summary>
    [Key(3)] public RouletteInfo? RouletteInfo;
    [Key(4)] public long MailIdx;
}

[MessagePackObject]
public sealed class RouletteSpecialGetReq : Protocol;

[MessagePackObject]
public sealed class RouletteSpecialGetRes : ProtocolRes
{
    [Key(2)] public int SpecialRouletteScheduleId;
    [Key(3)] public int Day;
    [Key(4)] public int RewardId;
    [Key(5)] public RouletteInfo? RouletteInfo;
    [Key(6)] public long MailIdx;
}

[MessagePackObject]
public sealed class RouletteSpecialAttendAllReq : Protocol
{
    [Key(1)] public int UseCash;
}

[MessagePackObject]
public sealed class RouletteSpecialAttendAllRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public RouletteInfo? RouletteInfo;
}

[MessagePackObject]
public sealed class EventMarbleInfoReq : Protocol;

[MessagePackObject]
public sealed class EventMarbleInfoRes : ProtocolRes
{
    [Key(2)] public EventMarbleInfo? Info;
}

[MessagePackObject]
public sealed class EventMarbleRewardReq : Protocol;

[MessagePackObject]
public sealed class EventMarbleRewardRes : ProtocolRes
{
    [Key(2)] public sbyte DiceNo;
    /// <summary>
    /// The block holds one reward and the cycle a list, since finishing a round can pay more than
    /// landing on a block. Takes and RirerTakes use the general reward types of the other answers.
    /// </summary>
    [Key(3)] public GoodsInfo? GoodsInfoBlock;
    [Key(4)] public List<GoodsInfo>? GoodsInfosCycle;
    [Key(5)] public short CycleNo;
    [Key(6)] public short BlockNo;
    [Key(7)] public List<GoodsInfo>? Takes;
    [Key(8)] public List<RirerTakeInfo>? RirerTakes;
}

[MessagePackObject]
public sealed class NeedRewardEventRankInfo
{
    [Key(0)] public short EventRankScheduleId;
    [Key(1)] public EventRankInfo? MyEventRankInfo;
    [Key(2)] public MyEventRank? MyEventRank;
}

[MessagePackObject]
public sealed class TutorialDoReq : Protocol
{
    [Key(1)] public byte TutorialStep;
    /// <summary>
    /// Room for 32 flags, while TutorialStep is a byte and could count further. Bit 31 is an
    /// ordinary flag because the type is unsigned; a signed int would make the value negative.
    /// </summary>
    [Key(2)] public uint TutorialDoneBit;
}

[MessagePackObject]
public sealed class TutorialDoRes : ProtocolRes
{
    [Key(2)] public byte TutorialStep;
    [Key(3)] public uint TutorialDoneBit;
    [Key(4)] public GoodsInfo? RewardGoodsInfo;
}

[MessagePackObject]
public sealed class MissionModeCompleteReq : Protocol
{
    [Key(1)] public short Id;
}

[MessagePackObject]
public sealed class MissionModeCompleteRes : ProtocolRes
{
    [Key(2)] public short Id;
    [Key(3)] public GoodsInfo? Reward;
}

[MessagePackObject]
public sealed class MissionModeFinishGroupReq : Protocol
{
    [Key(1)] public byte FinishGroup;
}

[MessagePackObject]
public sealed class MissionModeFinishGroupRes : ProtocolRes
{
    [Key(2)] public byte FinishGroup;
    [Key(3)] public List<GoodsInfo>? GoodsInfos;
}

[MessagePackObject]
public sealed class WeekendBZSpecialChallengeCompleteReq : Protocol
{
    [Key(1)] public eWBZSpecialChallengeType WBZSpecialChallengeType;
}

[MessagePackObject]
public sealed class WeekendBZSpecialChallengeCompleteRes : ProtocolRes
{
    [Key(2)] public eWBZSpecialChallengeType WBZSpecialChallengeType;
    [Key(3)] public GoodsInfo? Reward;
}

[MessagePackObject]
public sealed class InvenItemListReq : Protocol;

[MessagePackObject]
public sealed class InvenItemListRes : ProtocolRes
{
    [Key(2)] public List<InvenItemInfo>? InvenItems;
}

[MessagePackObject]
public sealed class SelectableRewardItemUseReq : Protocol
{
    [Key(1)] public int Id;
    /// <summary>
    /// Several choices can be redeemed at once, each with its own count. The answer gives one
    /// result unit per choice with Result and GoodsInfo, so a failed choice doesn't hide the
    /// success of another; AfterCnt is a single number for the item.
    /// </summary>
    [Key(2)] public List<SelectableRewardItemUseReqUnit>? RewardIdCnts;
}

[MessagePackObject]
public sealed class SelectableRewardItemUseRes : ProtocolRes
{
    [Key(2)] public int Id;
    [Key(3)] public List<SelectableRewardItemUseResUnit>? Rewards;
    [Key(4)] public int AfterCnt;
}

[MessagePackObject]
public sealed class SelectableRewardItemUseReqUnit
{
    [Key(0)] public int RewardId;
    [Key(1)] public int Cnt;
}

[MessagePackObject]
public sealed class SelectableRewardItemUseResUnit
{
    [Key(0)] public int RewardId;
    [Key(1)] public int Cnt;
    [Key(2)] public Result Result;
    [Key(3)] public GoodsInfo? GoodsInfo;
}

[MessagePackObject]
public sealed class ReviewPopupReq : Protocol
{
    [Key(1)] public byte ReviewDone;
}

[MessagePackObject]
public sealed class ReviewPopupRes : ProtocolRes;

[MessagePackObject]
public sealed class StartInfoSetReq : Protocol
{
    [Key(1)] public sbyte ServerZone;
    [Key(2)] public byte Language;
}

/// <summary>
/// Bundles 21 complete answers at keys 2 to 22, so a start needs one round trip instead of one per
/// list. Each part is a full ProtocolRes object with its own base members, and each may be null, so
/// check a part before using it. Changing the keys of any nested answer changes this message too.
/// </summary>
[MessagePackObject]
public sealed class StartInfoSetRes : ProtocolRes
{
    [Key(2)] public ProductListRes? ProductListRes;
    [Key(3)] public PIconListRes? PIconListRes;
    [Key(4)] public RirerListRes? RirerListRes;
    [Key(5)] public DroneListRes? DroneListRes;
    [Key(6)] public ChallengeListRes? ChallengeListRes;
    [Key(7)] public QuestListRes? QuestListRes;
    [Key(8)] public PeriodBoostListRes? PeriodBoostListRes;
    [Key(9)] public BattleStarEventInfoRes? BattleStarEventInfoRes;
    [Key(10)] public BoostListRes? BoostListRes;
    [Key(11)] public MonthlyCheckEventInfoRes? MonthlyCheckEventInfoRes;
    [Key(12)] public ServerLocationRes? ServerLocationRes;
    [Key(13)] public PeriodPackageListRes? PeriodPackageListRes;
    [Key(14)] public FriendGameListRes? FriendGameListRes;
    [Key(15)] public FriendGameAskListRes? FriendGameAskListRes;
    [Key(16)] public SeasonQuestInfoRes? SeasonQuestInfoRes;
    [Key(17)] public ArmorSoulListRes? ArmorSoulListRes;
    [Key(18)] public RouletteInfoRes? RouletteInfoRes;
    [Key(19)] public LeagueTwoInfoRes? LeagueTwoInfoRes;
    [Key(20)] public InvenItemListRes? InvenItemListRes;
    [Key(21)] public GachaBoardInfoRes? GachaBoardInfoRes;
    [Key(22)] public EventMarbleInfoRes? EventMarbleInfoRes;
}

[MessagePackObject]
public sealed class MaintenanceCheckV2Req : Protocol
{
    [Key(1)] public string? ServerName;
    [Key(2)] public string? Language;
}

[MessagePackObject]
public sealed class HandshakeReq : Protocol
{
    /// <summary>
    /// The readonly modifier protects the reference but not the elements, and both handshake
    /// requests start with this very array. Treat it as constant: a write through any holder would
    /// be seen by all of them. As a static member it is not serialized itself.
    /// </summary>
    public static readonly ushort[] PROTOCOL_VERSION = [1, 3, 0, 1];

    [Key(1)] public ushort[]? ProtocolVersion = PROTOCOL_VERSION;
    [Key(2)] public ushort[]? ClientVersion;
    [Key(3)] public string? Language;
    [Key(4)] public MarketType MarketType;
}

[MessagePackObject]
public sealed class ServerLocationReq : Protocol
{
    [Key(1)] public sbyte ServerZone;
}

/// <summary>
/// Fills key 3, the position ReceiptReq leaves free between Publisher and Language. The other
/// receipt requests do the same with their own type of proof, so key 3 has to be read according to
/// the concrete class.
/// </summary>
[MessagePackObject]
public sealed class ConsumeAppleReceiptReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

[MessagePackObject]
public sealed class ConsumeAppleReceiptRes : ReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

[MessagePackObject]
public sealed class ConsumeAppleReceipt2Req : ReceiptReq
{
    /// <summary>
    /// Ids in place of the receipt text of ConsumeAppleReceiptReq, under the same key but as an
    /// array instead of a string. They are strings, while StoreKitTransaction.TransactionId is a
    /// long, so matching results to requests needs a conversion.
    /// </summary>
    [Key(3)] public List<string>? TransactionIds;
}

[MessagePackObject]
public sealed class ConsumeAppleReceipt2Res : ReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

[MessagePackObject]
public sealed class ConsumeGoogleReceiptReq : ReceiptReq
{
    [Key(3)] public List<GooglePurchasedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeGoogleReceiptRes : ReceiptRes
{
    [Key(2)] public List<GoogleConsumedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeOneStoreReceiptReq : ReceiptReq
{
    [Key(3)] public List<OneStorePurchasedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeOneStoreReceiptRes : ReceiptRes
{
    [Key(2)] public List<OneStorePurchasedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeSamsungReceiptReq : ReceiptReq
{
    [Key(3)] public List<SamsungStorePurchasedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeSamsungReceiptRes : ReceiptRes
{
    [Key(2)] public List<SamsungStoreConsumedProduct>? Products;
}

[MessagePackObject]
public sealed class RefundAbusingAppleConsumeReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

/// <summary>
/// Combines three levels: transactions at 2, PurchasedData at 3 from ReceiptRes and the refund
/// products at 4 from RefundReceiptRes. It thus equals ConsumeAppleReceiptRes plus one position at
/// the end.
/// </summary>
[MessagePackObject]
public sealed class RefundAbusingAppleConsumeRes : RefundReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

[MessagePackObject]
public sealed class RefundAbusingAppleConsume2Req : ReceiptReq
{
    [Key(3)] public List<string>? TransactionIds;
}

[MessagePackObject]
public sealed class RefundAbusingAppleConsume2Res : RefundReceiptRes
{
    [Key(2)] public List<StoreKitTransaction>? Transactions;
}

[MessagePackObject]
public sealed class RefundAbusingGoogleConsumeReq : ReceiptReq
{
    [Key(3)] public List<GooglePurchasedProduct>? Products;
}

[MessagePackObject]
public sealed class RefundAbusingGoogleConsumeRes : RefundReceiptRes
{
    [Key(2)] public List<GoogleConsumedProduct>? Products;
}

[MessagePackObject]
public sealed class ConsumeApplePreOrderReq : ReceiptReq
{
    [Key(3)] public string? Receipt;
}

[MessagePackObject]
public sealed class AuthGoogleRes : PlatformSignInRes;

[MessagePackObject]
public sealed class AuthFacebookRes : PlatformSignInRes;

[MessagePackObject]
public sealed class AuthSteamRes : PlatformSignInRes;

[MessagePackObject]
public sealed class AuthAppleIdRes : PlatformSignInRes;

[MessagePackObject]
public sealed class AuthTolvanIdRes : PlatformSignInRes;

/// <summary>
/// Has no payload of its own, as a completed step has nothing more to tell than the base can carry.
/// The empty answers that follow are separate types so that each request keeps an answer of its own
/// and can gain members without touching the others.
/// </summary>
[MessagePackObject]
public sealed class LinkAccountTransferSelectRes : ProtocolRes;

[MessagePackObject]
public sealed class TolvanIdEmailRes : ProtocolRes;

[MessagePackObject]
public sealed class AgeCheckConfirmMailRes : ProtocolRes;

[MessagePackObject]
public sealed class AgeCheckCompleteRes : ProtocolRes;

[MessagePackObject]
public sealed class GraphicsSettingRes : ProtocolRes;

[MessagePackObject]
public sealed class TermsConfirmRes : ProtocolRes;

[MessagePackObject]
public sealed class UpdateAdidRes : ProtocolRes;

[MessagePackObject]
public sealed class EmailRegisterRes : ProtocolRes;

[MessagePackObject]
public sealed class EmailDeleteReq : Protocol;

[MessagePackObject]
public sealed class VpnCheckReq : Protocol;

[MessagePackObject]
public sealed class VpnCheckRes : ProtocolRes;

[MessagePackObject]
public sealed class ApnsRegisterRes : ProtocolRes;

[MessagePackObject]
public sealed class FcmRegisterRes : ProtocolRes;

[MessagePackObject]
public sealed class FcmUnregisterRes : ProtocolRes;

[MessagePackObject]
public sealed class EventListReq : Protocol;

[MessagePackObject]
public sealed class KeyCountRes : ProtocolRes;

/// <summary>
/// Takes keys 1 to 6, and each subclass continues at 7. A member can't simply be added here: key 7
/// is in use in all of them, and a duplicate key within a hierarchy is an error in MessagePack. Put
/// new members at the end of the subclasses instead.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class SignInReq : Protocol
{
    [Key(1)] public bool NeedToRecoverFromQuarantine;
    [Key(2)] public string? AccountPass;
    [Key(3)] public LinkOption Link;
    [Key(4)] public string? Duid;
    [Key(5)] public string? Adid;
    [Key(6)] public string? Telecom;
}

/// <summary>
/// Occupies 2 to 4; AuthRes, AuthSuidRes and LinkedSignInRes go on at 5 with different members.
/// Code can read Suid, Hash and AccountPass through this type whatever the way of signing in.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class SignInRes : ProtocolRes
{
    [Key(2)] public string? AccountPass;
    [Key(3)] public long Suid;
    [Key(4)] public uint Hash;
}

/// <summary>
/// Holds keys 5 to 15, so subclasses start at 16. The properties serve IAccountStanding, which
/// AuthRes implements too although its numbering differs; shared code should go through the
/// interface to cover both.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class LinkedSignInRes : SignInRes, IAccountStanding
{
    /// <summary>
    /// A set, so each linked account type occurs once and the order has no meaning. It may be null,
    /// which a reader should handle before testing for membership.
    /// </summary>
    [Key(5)] public HashSet<AccountType>? AllAccountTypes { get; set; }
    [Key(6)] public AccountType LocalAccountType;
    [Key(7)] public string? LocalAccountId;
    [Key(8)] public string? LocalAccountName;
    [Key(9)] public byte[]? ExtraData;
    [Key(10)] public long BlockedSuid { get; set; }
    [Key(11)] public BlockType BlockType { get; set; }
    [Key(12)] public DateTime? BlockStartTime;
    [Key(13)] public TimeSpan BlockRemainTime { get; set; }
    [Key(14)] public WithdrawState WithdrawState { get; set; }
    [Key(15)] public TimeSpan WithdrawRemainTime { get; set; }
}

/// <summary>
/// Adds only SubMetaData, at the first key free after LinkedSignInRes. AuthKelvoRes branches off
/// one level higher, as it uses key 16 for something else.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class PlatformSignInRes : LinkedSignInRes
{
    [Key(16)] public byte[]? SubMetaData;
}

/// <summary>
/// Leaves key 3 open on purpose of its subclasses, each of which puts its proof of purchase there;
/// the inherited members lie on both sides of it. A further common member would need key 5, and a
/// subclass that leaves out key 3 would send nil in that position.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ReceiptReq : Protocol
{
    [Key(1)] public MarketType Market;
    [Key(2)] public PublisherType Publisher;
    [Key(4)] public string? Language;
}

/// <summary>
/// Reserves key 3 and leaves 2 to the subclasses for their list of results. PurchasedData has the
/// same type and key in all of them, so a caller can apply it without knowing which store answered.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ReceiptRes : ProtocolRes
{
    [Key(3)] public byte[]? PurchasedData;
}

/// <summary>
/// Appends key 4 after the PurchasedData of ReceiptRes, so the layout up to 3 stays that of a
/// normal receipt answer. The list has the element type of RefundAbusingGetListRes, so both can
/// update the same view.
/// </summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class RefundReceiptRes : ReceiptRes
{
    [Key(4)] public List<RefundAbusingProduct>? RefundAbusingProducts;
}
