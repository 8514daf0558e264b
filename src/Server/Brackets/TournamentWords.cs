using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Brackets;

/// <summary>
/// What games say of tournaments in the names of their players. Each kind is written anew from what makes sense in it, so that nobody hides
/// other words there.
/// </summary>
static class TournamentWords
{
    const string Own = "{player}";
    const string Other = "{opponent}";
    const string Kicked = "channelInfo_playerKicked";
    static readonly string[] notices =
        ["channelInfo_playerWonGame", "channelInfo_playerLeftGame", "channelInfo_playerAbandonedMatch", Kicked];
    static readonly string[] rejections =
        ["rejection_already_playing_match", "rejection_blocked_by_user", "rejection_incompatible_version", "rejection_user_not_able"];

    /// <summary>Why a game refuses an invitation by itself.</summary>
    public const string Blocked = "rejection_blocked_by_user";

    public static void Check(Player player, ChatRecord said, ContentFiles content)
    {
        switch (said.ChatMessageType)
        {
            case ChatMessageType.EliminationMatchInvitation:
                var match = new BracketRecord(Read(said));
                said.Message = Json.Write(match.HasKnownSize
                    ? new BracketRecord { MaxParticipants = match.MaxParticipants, Rules = TournamentRules.Tidy(match.Rules) }.ToDictionary()
                    : throw new FormatException("A tournament has four or eight players."));
                break;
            case ChatMessageType.EliminationMatchInvitationSystemRejection when !rejections.Contains(said.Message):
                throw new FormatException("This is no reason.");
            case ChatMessageType.ChannelNotification:
                said.Message = Json.Write(Tidy(player, new LocalizeMessageData(Read(said))).ToDictionary());
                break;
            case ChatMessageType.ChannelInfoEliminationMatchPromotion:
                var setup = content.FindTournament(Read(said).GetValueOrDefault("id") as string, player.Now)
                    ?? throw new Refusal(StatusCodes.Status404NotFound, Reason.NoSuchTournament, "This tournament is no longer offered.");
                said.Message = Json.Write(setup);
                break;
        }
    }

    /// <summary>Of whom it tells is the speaker himself, unless he has sent somebody away.</summary>
    static LocalizeMessageData Tidy(Player player, LocalizeMessageData told)
    {
        if (!notices.Contains(told.RawMessage))
            throw new FormatException("Nobody says such things here.");
        var tidy = new LocalizeMessageData(told.RawMessage!, "System", "<color=#E8760CFF>");
        var words = told.PlaceholdersAndReplacements ?? [];
        tidy.AddPlaceholder(Own, told.RawMessage == Kicked ? ChatText.Tidy(words.GetValueOrDefault(Own, "")) : player.Record.Name ?? "");
        if (words.TryGetValue(Other, out var opponent))
            tidy.AddPlaceholder(Other, ChatText.Tidy(opponent));
        return tidy;
    }

    static Record Read(ChatRecord said) =>
        Json.TryReadRecord(said.Message, out var record) ? record : throw new FormatException("These words are not readable.");
}
