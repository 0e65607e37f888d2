using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>One term of use.</summary>
[MessagePackObject]
public sealed class Terms
{
    /// <summary>Its row in the dialog: 1 the terms of use, 2 personal data, 3 advertising.</summary>
    [Key(0)] public int Kind;

    [Key(1)] public int Version;
    [Key(2)] public string? Title;

    /// <summary>The address of its full text.</summary>
    [Key(3)] public string? Content;

    [Key(4)] public bool IsRequired;
    [Key(5)] public bool IsConfirmed;
}

/// <summary>The version of a term that the player has accepted.</summary>
[MessagePackObject]
public sealed class TermsKindVersion
{
    [Key(0)] public int Kind;
    [Key(1)] public int Version;
}

/// <summary>Asks, before sign-in, for the terms that a new player must see.</summary>
[MessagePackObject]
public sealed class TermsListAllReq : Protocol<TermsListAllRes>
{
    [Key(1)] public Language Language;
    [Key(2)] public PublisherType Publisher;
}

/// <summary>All terms and the age limit.</summary>
[MessagePackObject]
public sealed class TermsListAllRes : ProtocolRes
{
    [Key(2)] public List<Terms>? List;

    /// <summary>The age that the player must confirm being over; 0 when nobody asks.</summary>
    [Key(3)] public int AgeToCheck;
}

/// <summary>Asks for the terms of the signed-in account.</summary>
[MessagePackObject]
public sealed class TermsListReq : Protocol<TermsListRes>
{
    [Key(1)] public Language Language;
    [Key(2)] public PublisherType Publisher;
}

/// <summary>The terms, those already accepted marked, and the state of the age check.</summary>
[MessagePackObject]
public sealed class TermsListRes : ProtocolRes
{
    [Key(2)] public List<Terms>? List;
    [Key(3)] public AgeCheckState AgeCheckState;
    [Key(4)] public int AgeToCheck;
}

/// <summary>Accepts terms and answers the question of age.</summary>
[MessagePackObject]
public sealed class TermsConfirmReq : Protocol<TermsConfirmRes>
{
    [Key(1)] public List<TermsKindVersion>? Confirms;
    [Key(2)] public PublisherType Publisher;
    [Key(3)] public bool OverYearsOld;

    /// <summary>A parent's address, when the player is under age.</summary>
    [Key(4)] public string? Email;
}

/// <summary>Confirms the accepted terms.</summary>
[MessagePackObject]
public sealed class TermsConfirmRes : ProtocolRes;

/// <summary>Sends the request for consent to a parent again.</summary>
[MessagePackObject]
public sealed class AgeCheckConfirmMailReq : Protocol<AgeCheckConfirmMailRes>
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? Email;
}

/// <summary>Whether the mail to the parent went out.</summary>
[MessagePackObject]
public sealed class AgeCheckConfirmMailRes : ProtocolRes;

/// <summary>Proves a parent's consent with the code that they received.</summary>
[MessagePackObject]
public sealed class AgeCheckCompleteReq : Protocol<AgeCheckCompleteRes>
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? ConfirmCode;
}

/// <summary>Whether the parent's code was right.</summary>
[MessagePackObject]
public sealed class AgeCheckCompleteRes : ProtocolRes;
