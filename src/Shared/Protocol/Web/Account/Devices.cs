using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Registers an Android device for push notices.</summary>
[MessagePackObject]
public sealed class FcmRegisterReq : Protocol<FcmRegisterRes>
{
    [Key(1)] public string? RegistrationId;
    [Key(2)] public string? Language;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public TimeSpan? UtcOffset;
}

/// <summary>Confirms the Android device's registration.</summary>
[MessagePackObject]
public sealed class FcmRegisterRes : ProtocolRes;

/// <summary>Ends the push notices of an Android device.</summary>
[MessagePackObject]
public sealed class FcmUnregisterReq : Protocol<FcmUnregisterRes>
{
    [Key(1)] public string? RegistrationId;
}

/// <summary>Confirms the end of the push notices.</summary>
[MessagePackObject]
public sealed class FcmUnregisterRes : ProtocolRes;

/// <summary>Registers an Apple device for push notices.</summary>
[MessagePackObject]
public sealed class ApnsRegisterReq : Protocol<ApnsRegisterRes>
{
    [Key(1)] public string? DeviceToken;
    [Key(2)] public string? Language;
    [Key(3)] public PublisherType Publisher;
    [Key(4)] public TimeSpan? UtcOffset;
}

/// <summary>Confirms the Apple device's registration.</summary>
[MessagePackObject]
public sealed class ApnsRegisterRes : ProtocolRes;

/// <summary>Reports the device's advertising id.</summary>
[MessagePackObject]
public sealed class UpdateAdidReq : Protocol<UpdateAdidRes>
{
    [Key(1)] public string? Adid;
}

/// <summary>Confirms the advertising id.</summary>
[MessagePackObject]
public sealed class UpdateAdidRes : ProtocolRes;
