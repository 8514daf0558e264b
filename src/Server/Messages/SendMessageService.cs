using Brinewake.Server.Brackets;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Messages;

/// <summary>Who does not exist, or has blocked the sender, gets nothing; the others do.</summary>
sealed class SendMessageService(
    IGrainFactory grains, IDbContextFactory<ServerDatabase> databases, BlockLists blocks, Speech speech, Contenders contenders, ContentFiles content)
    : Service<SendMessage, Done>
{
    const int MostReceivers = 10;

    /// <summary>Games know it by these words.</summary>
    const string AskedJustNow = "You invited this player a moment ago.";

    static readonly ChatMessageType[] kinds =
    [
        ChatMessageType.ChallengeInvitation, ChatMessageType.ChallengeAcception, ChatMessageType.ChallengeInvitationDecline,
        ChatMessageType.ChallengeAcceptionDecline, ChatMessageType.ChallengeConnectToGamePermission,
        ChatMessageType.ChallengeInvitationDeclinedByBlock, ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions,
        ChatMessageType.WhisperMessage, ChatMessageType.SystemNotificationUserNotAllowedToChat,
        ChatMessageType.SystemNotificationUserHasChatDisabled, ChatMessageType.SystemNotificationUserIsBusy,
        ChatMessageType.EliminationMatchInvitation, ChatMessageType.EliminationMatchInvitationAcception,
        ChatMessageType.EliminationMatchInvitationDecline, ChatMessageType.EliminationMatchInvitationSystemRejection,
        ChatMessageType.EliminationMatchUpdatedStateInformation,
    ];

    protected override async Task<Done> Run(Player player, SendMessage request)
    {
        if (request.To.Length is 0 or > MostReceivers)
            throw new FormatException($"A message goes to 1 to {MostReceivers} players.");
        var said = speech.Read(player, request.Text, kinds);
        if (said.ChatMessageType == ChatMessageType.EliminationMatchUpdatedStateInformation)
            return new Done(); // the tournament tells its players itself, and nobody else is believed
        TournamentWords.Check(player, said, content);
        Speech.Take(player.Lately.Messages, player, request.To);
        if (said.ChatMessageType == ChatMessageType.EliminationMatchInvitationAcception)
            await contenders.Accept(player, request.To[0]);
        else if (said.ChatMessageType == ChatMessageType.EliminationMatchInvitationDecline)
            await contenders.Decline(player, request.To[0]);
        await using var database = await databases.CreateDbContextAsync();
        var receivers = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && request.To.Contains(row.Id))
            .Select(static row => row.Id).ToListAsync();
        var deaf = await blocks.FindWhoBlocks(player.Id, request.To);
        var hearing = receivers.Except(deaf).ToList();
        var (id, text) = (player.NameMessage(), Speech.Write(said));
        if (said.ChatMessageType == ChatMessageType.WhisperMessage)
        {
            Speech.Take(player.Lately.NewPartners, player, await FindStrangers(database, player.Id, hearing));
            if (player.Record.Voice == Voice.ToHimself)
                return new Done();
        }
        var bothered = said.ChatMessageType is ChatMessageType.ChallengeInvitation or ChatMessageType.EliminationMatchInvitation
            ? hearing.FindAll(to => !player.Lately.Questions.Take(player.Now - DateTimeOffset.UnixEpoch, to, id)) : [];
        if (bothered.Count > 0 && said.ChatMessageType == ChatMessageType.ChallengeInvitation)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooMuchSaid, AskedJustNow);
        hearing = [.. hearing.Except(bothered)];
        foreach (var reply in await Task.WhenAll(hearing.Select(to => grains.GetGrain<IInbox>(to).Say(player.Id, id, text))))
            reply.Read<Done>();
        if (said.ChatMessageType == ChatMessageType.ChallengeInvitation)
            await Task.WhenAll(receivers.Intersect(deaf).Select(blocker =>
                Decline(player.Id, blocker, id, ChatMessageType.ChallengeInvitationDeclinedByBlock)));
        else if (said.ChatMessageType == ChatMessageType.EliminationMatchInvitation)
            await Task.WhenAll(receivers.Except(hearing).Select(other => Decline(
                player.Id, other, id, ChatMessageType.EliminationMatchInvitationSystemRejection,
                bothered.Contains(other) ? AskedJustNow : TournamentWords.Blocked)));
        return new Done();
    }

    /// <summary>Those of these who have neither written to the player nor he to them.</summary>
    static async Task<IEnumerable<string>> FindStrangers(ServerDatabase database, string player, List<string> others) =>
        others.Except(await database.Writings.Where(static row => row.Kind == InboxGrain.Kind)
            .Where(row => (row.Player == player && others.Contains(row.Place)) || (row.Place == player && others.Contains(row.Player)))
            .Select(row => row.Player == player ? row.Place : row.Player).ToListAsync());

    /// <summary>Whoever challenges or invites somebody should not wait for him in vain.</summary>
    Task Decline(string challenger, string other, string id, ChatMessageType type, string? reason = null) =>
        grains.GetGrain<IInbox>(challenger).Say(other, $"{id} {other}", new ChatRecord
        {
            ChatMessageType = type, Message = reason, ReceiverId = challenger, Speaker = new Record { ["id"] = other },
        }.ToJSON());
}
