namespace Quarvel.Corvane.Chat;

/// <summary>Whatever people say, and what the chat itself tells them. Tournaments make theirs in <c>ChatMessage.Tournaments.cs</c>.</summary>
public sealed partial class ChatMessage : ChatRecord
{
    const int FirstChannelInfo = 400;
    const int LastChannelInfo = 499;

    /// <summary>Of what a speaker tells of himself. Longer ones may unfold into megabytes and hold up whoever reads them.</summary>
    const int LongestEntry = 2000;

    public ChatMessage() { }
    public ChatMessage(string? json) => FromJSON(json);
    public ChatMessage(Record? dict) => FromDictionary(dict);

    /// <summary>Who says it. His opponent may read along, so his fleet is taken out of the record.</summary>
    public HumanPlayerData? PlayerData { get; set => field = value?.StripFleetSetup(); }

    /// <summary>In which channel a view shows it; never written.</summary>
    public string? ChannelId { get; set; }

    public bool IsChannelInfo => (int)ChatMessageType is >= FirstChannelInfo and <= LastChannelInfo;

    public string FormatedDate
    {
        get
        {
            var culture = Localization.Current.Culture;
            return $"{Timestamp.ToString("t", culture)} - {Timestamp.ToString("d", culture)}";
        }
    }

    public override Record? Speaker { get => PlayerData?.ToDictionary(); set => PlayerData = value is null ? null : ReadSpeaker(value); }

    protected override int MostBlackListIds => RemoteConfigManager.MaxBlackListIdsInChatMessage;

    public static ChatMessage CreateChatMessage(ChatMessageType messageType, string? message, HumanPlayerData? playerData)
    {
        var said = Create(messageType, null, message, playerData);
        said.BlackListIds = Blacklist.Ids;
        return said;
    }

    public static ChatMessage CreateChallengeInvitation(string opponentId) => CreateOwn(ChatMessageType.ChallengeInvitation, opponentId);
    public static ChatMessage CreateChallengeAcception(string opponentId) => CreateOwn(ChatMessageType.ChallengeAcception, opponentId);
    public static ChatMessage CreateChallengeInvitationDecline(string opponentId) =>
        CreateOwn(ChatMessageType.ChallengeInvitationDecline, opponentId);
    public static ChatMessage CreateChallengeAcceptionDecline(string opponentId) => CreateOwn(ChatMessageType.ChallengeAcceptionDecline, opponentId);

    public static ChatMessage CreateStartGamePermission(string opponentId, string roomName) =>
        CreateOwn(ChatMessageType.ChallengeConnectToGamePermission, opponentId, roomName);

    /// <summary>Whoever can't be read has said nothing that anybody could answer.</summary>
    static HumanPlayerData? ReadSpeaker(Record told)
    {
        try
        {
            return new HumanPlayerData(new Record(told.Where(static entry => entry.Value is not string { Length: > LongestEntry })));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return null;
        }
    }

    /// <summary>The player's own words to one player.</summary>
    static ChatMessage CreateOwn(ChatMessageType type, string? receiverId, string? message = null) =>
        Create(type, receiverId, message, Profile.GetPlayerData(overrideData: BAASManager.OverrideProfileData, forceTotalWinAndLosses: true));

    static ChatMessage Create(ChatMessageType type, string? receiverId, string? message, HumanPlayerData? speaker) => new()
    {
        ChatMessageType = type, ReceiverId = receiverId, Message = message, PlayerData = speaker,
        Timestamp = Host.Current.Clock.Now.LocalDateTime,
    };
}
