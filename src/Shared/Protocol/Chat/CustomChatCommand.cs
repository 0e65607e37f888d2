using System.Text.Json;
using System.Text.Json.Serialization;
using Shared;

/// <summary>What one player's client can tell another's.</summary>
public enum ChatProtocolType
{
    None = -1,

    /// <summary>Without a payload.</summary>
    GameFriendAskReq = 1,

    /// <summary>With a truth value: whether the friend request was accepted.</summary>
    GameFriendAskRes = 2,

    InviteRoomReq = 3,
    InviteRoomRes = 4,
}

/// <summary>The answers to an invitation.</summary>
public enum eResInviteResult
{
    No = 0,
    Yes = 1,
    Busy = 2,
}

/// <summary>An invitation to the room with that code.</summary>
public sealed record InviteRoomReq(eInviteType inviteType, string? inviteEnterRoomBattleCode);

/// <summary>What the invited player says.</summary>
public sealed record InviteRoomRes(eResInviteResult result);

/// <summary>A command from client to client, which travels as the text of a chat message.</summary>
[JsonConverter(typeof(Form))]
public sealed record CustomChatCommand(ChatProtocolType protocolType, object? serializeObj = null)
{
    /// <exception cref="FormatException">The text is no command.</exception>
    public static CustomChatCommand Parse(string text) =>
        RecordSerializer.Read<CustomChatCommand>(Convert.FromBase64String(text)) ?? throw new FormatException("The command is empty.");

    public string ToText() => Convert.ToBase64String(RecordSerializer.Write(this));

    /// <summary>What a payload is follows from the kind of command. The sender names no class, so he cannot have one built.</summary>
    sealed class Form : JsonConverter<CustomChatCommand>
    {
        public override CustomChatCommand Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var fields = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(ref reader, options) ?? [];
            var kind = fields.TryGetValue(nameof(protocolType), out var number)
                ? number.Deserialize<ChatProtocolType>(options)
                : ChatProtocolType.None;
            Type? payload = kind switch
            {
                ChatProtocolType.GameFriendAskRes => typeof(bool),
                ChatProtocolType.InviteRoomReq => typeof(InviteRoomReq),
                ChatProtocolType.InviteRoomRes => typeof(InviteRoomRes),
                _ => null,
            };
            return new CustomChatCommand(kind, payload is not null && fields.TryGetValue(nameof(serializeObj), out var value)
                ? value.Deserialize(payload, options)
                : null);
        }

        public override void Write(Utf8JsonWriter writer, CustomChatCommand command, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteNumber(nameof(protocolType), (int)command.protocolType);
            writer.WritePropertyName(nameof(serializeObj));
            JsonSerializer.Serialize(writer, command.serializeObj, command.serializeObj?.GetType() ?? typeof(object), options);
            writer.WriteEndObject();
        }
    }
}
