namespace Brimzel.Tests;

/// <summary>What a player of an online test can be told to do.</summary>
enum Order
{
    SignIn,
    Queue,
    Look,
    Wait,

    /// <summary>Waits, but shows that somebody is there: who does nothing for long is sent away.</summary>
    Stir,

    Strike,
    LoseConnection,
    ComeBack,
    Leave,

    OpenParty,

    /// <summary>With the party's code.</summary>
    EnterParty,

    /// <summary>Looks up who the player's friends are by now.</summary>
    ReadFriends,

    /// <summary>From the home page to the card of friend play, and through it.</summary>
    PlayWithFriends,

    /// <summary>With the friend's number.</summary>
    Invite,

    /// <summary>With the member's number.</summary>
    KickOut,

    /// <summary>Takes the first of the observers' places.</summary>
    Watch,

    /// <summary>With the name of a widget.</summary>
    Tap,
    Type,

    /// <summary>From a result back into the room.</summary>
    LeaveResult,
    GoHome,

    EnterArena,
    GetReady,
    GetReadyForRound,
    AcceptRematch,
    DeclineRematch,

    OpenChat,

    /// <summary>With the text, escaped as in an address.</summary>
    Say,

    /// <summary>The same, to the players of all languages.</summary>
    CallAll,

    /// <summary>Sends what no text box would take.</summary>
    SayUnchecked,

    /// <summary>Calls a room out to all, with its number and the key of its server's name.</summary>
    AdvertiseRoom,

    ScrollUp,
    SpeakFrench,

    /// <summary>Asks whoever wrote the first line in view to be a friend.</summary>
    AskWriter,

    /// <summary>With the name of the one who asks.</summary>
    AcceptAsk,

    OpenFriends,
    RemoveFriend,
}
