/*
 * Answers what a client asks about the service rather than about progress in the game: where the
 * servers are, whether its protocol matches, which terms apply. Route finds each public method by
 * the type of its single request, so the overloads of Gate and Accept differ in nothing else that
 * matters. Web addresses are built from the visit's Origin, while ports and keys come from
 * LocalServers. Only OwnTerms and Confirm reach for Account and so need a session.
 */
using G.Util;
using TolvanGame;

namespace Server;

/// <summary>The gate, the handshake, terms, notices, and the addresses of the other servers.</summary>
sealed class ServiceDesk(Visit visit) : Desk(visit)
{
    const int MediumQuality = 1;
    /// <summary>
    /// Confirmations are compared with this for equality, so raising it makes every stored one
    /// stale and the player has to confirm again.
    /// </summary>
    const int TermsVersion = 1;

    /// <summary>
    /// Kind is also the key under which Confirm stores the accepted version on the account, so
    /// renumbering a row would detach it from what players have already accepted.
    /// </summary>
    static readonly (int Kind, GameTextTag Title, string Page)[] RequiredTerms =
    [
        (1, GameTextTag.option_termsandconditions, "terms.html"),
        (2, GameTextTag.option_personal_information, "privacy.html"),
    ];

    LocalServers Servers => Visit.Servers;

    string ApiAddress => Visit.Origin.AddressOf(WebServer.ApiPath);

    string PatchAddress => Visit.Origin.AddressOf(Site.PatchPath);

    public MaintenanceCheckRes Gate(MaintenanceCheckReq _) =>
        new() { ServerUrl = ApiAddress, PatchUrl = PatchAddress, Message = "" };

    public MaintenanceCheckV2Res Gate(MaintenanceCheckV2Req _) =>
        new() { CommonUrl = ApiAddress, GameUrl = ApiAddress, PatchUrl = PatchAddress, Message = "" };

    public Handshake2Res Handshake(Handshake2Req request)
    {
        // AsSpan turns a null version into an empty span, so a request without one is compared
        // instead of throwing.
        var agrees = request.ProtocolVersion.AsSpan().SequenceEqual(HandshakeReq.PROTOCOL_VERSION);
        var verdict = agrees ? VersionCheck.Ok : VersionCheck.UpdateRequired;
        // A client that must update gets zeros instead of the handshake key. The array has the
        // key's length, so the four reads below work in both cases.
        var key = agrees ? Servers.HandshakeKey : new uint[XXTea.KeyWords];
        return new()
        {
            ProtocolVersionCheck = verdict,
            ProtocolVersion = HandshakeReq.PROTOCOL_VERSION,
            ClientVersionCheck = verdict,
            ClientVersion = ConvertEx.ToVersion(GameIdentity.Version),
            Key1 = key[0],
            Key2 = key[1],
            Key3 = key[2],
            Key4 = key[3],
            ContentsForUpdate = "",
        };
    }

    /// <summary>
    /// With nothing accepted, all entries come out unconfirmed, which lets this answer do without
    /// an account.
    /// </summary>
    public TermsListAllRes AllTerms(TermsListAllReq request) => new() { List = TermsIn(request.Language, accepted: []) };

    public TermsListRes OwnTerms(TermsListReq request) =>
        new() { List = TermsIn(request.Language, Account.Access.Terms), AgeCheckState = AgeCheckState.NotRequired };

    public TermsConfirmRes Confirm(TermsConfirmReq request)
    {
        // Walks the required terms, not the client's list, so kinds that are not required never
        // reach the account.
        foreach (var (kind, _, _) in RequiredTerms)
        {
            // The comparison with true also covers a missing list. A null entry or another version
            // is passed over without a refusal, and terms confirmed earlier stay confirmed.
            if (request.Confirms?.Exists(term => term?.Kind == kind && term.Version == TermsVersion) == true)
                Account.Access.Terms[kind] = TermsVersion;
        }

        return new();
    }

    public AgeCheckConfirmMailRes MailParent(AgeCheckConfirmMailReq _) => throw new RefusedException(Result.NotImplemented);

    public AgeCheckCompleteRes CheckAge(AgeCheckCompleteReq _) => throw new RefusedException(Result.NotImplemented);

    public AliveRes Alive(AliveReq _) => new() { ServerUTCNow = Now, Title = "", Sub = "", Message = "" };

    public NoticeRes Notice(NoticeReq request) =>
        new() { Url = PageAddress(request.Lang ?? Wording.English, "notice.html"), UpdateTime = Tables.House.NoticeDate };

    public EventListRes Promotions(EventListReq _) => new() { Events = [] };

    public GraphicsOptionGetRes SuggestQuality(GraphicsOptionGetReq _) => new() { Level = MediumQuality };

    /// <summary>
    /// Like the other Accept methods, acknowledges with an empty answer and stores nothing.
    /// </summary>
    public GraphicsSettingRes Accept(GraphicsSettingReq _) => new();

    public UpdateAdidRes Accept(UpdateAdidReq _) => new();

    public FcmRegisterRes Accept(FcmRegisterReq _) => new();

    public KeyCountRes Accept(KeyCountReq _) => new();

    public MatchConnectRes FindMatchServer(MatchConnectReq _) =>
        new() { MatchServer = Visit.Origin.Host, MatchPort = Servers.Match.Port, MatchKey = Servers.Match.Key };

    public ChatConnectRes FindChatServer(ChatConnectReq request) => new()
    {
        LanguageType = request.LanguageType,
        Channel = request.Channel,
        ChatServer = Visit.Origin.Host,
        ChatPort = Servers.Chat.Port,
        ChatKey = Servers.Chat.Key,
    };

    /// <summary>
    /// All zones carry the same host, port and key, so whichever one the client picks leads to the
    /// same battle server. StartSnapshot sends this answer too.
    /// </summary>
    public ServerLocationRes Locations(ServerLocationReq request) => new()
    {
        ServerZone = Zones.Known(request.ServerZone),
        ServerLocations =
        [
            .. Zones.All.Select(zone => new ServerLocationInfo
            {
                ServerZone = zone,
                NameKey = Zones.NameKeyOf(zone),
                PingUrl = Visit.Origin.Host,
                PingPort = (ushort)Servers.Battle.Port,
                ClientToBattleEncKey = Servers.Battle.Key,
            }),
        ],
    };

    /// <summary>
    /// InBattle has one seat for each player, and players of one battle must have equal seats, or
    /// Distinct would count too many battles. With 3 and 5 players in two battles of a mode for 8,
    /// the mode reports 8 users, 2 battles and 16 slots. A mode missing from the table reports 0
    /// slots.
    /// </summary>
    public BattleCurrentRes CountBattles(BattleCurrentReq _) => new()
    {
        UserCount = Servers.Presence.PlayerCount,
        BattleModeCurrentInfos =
        [
            .. Servers.Presence.InBattle.Values.GroupBy(seat => seat.BattleModeId).Select(mode => new BattleModeCurrentInfo
            {
                BattleModeId = mode.Key,
                UserCount = mode.Count(),
                BattleCount = mode.Distinct().Count(),
                UserSlotCount = mode.Distinct().Count() * (Tables.BattleMode.GetData(mode.Key)?.MaxPlayer ?? 0),
            }),
        ],
    };

    string PageAddress(string language, string page) =>
        Visit.Origin.AddressOf(Site.PathOf(Wording.Languages.Contains(language) ? language : Wording.English, page));

    /// <summary>
    /// A kind that is absent from accepted reads as version 0, which is not TermsVersion, and so
    /// shows as unconfirmed.
    /// </summary>
    List<Terms> TermsIn(Language language, Dictionary<int, int> accepted) =>
    [
        .. RequiredTerms.Select(term => new Terms
        {
            Kind = term.Kind,
            Version = TermsVersion,
            Title = Wording.Of(language.ToString(), term.Title),
            Content = PageAddress(language.ToString(), term.Page),
            IsRequired = true,
            IsConfirmed = accepted.GetValueOrDefault(term.Kind) == TermsVersion,
        }),
    ];
}
