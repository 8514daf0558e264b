using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Brackets;

/// <summary>Lets only its players into the channel of a tournament, and only the two whom it concerns into the room of a game.</summary>
sealed class TournamentDoors(IDbContextFactory<ServerDatabase> databases)
{
    /// <summary>The kind under which tournaments are stored.</summary>
    public const string Kind = "tournament";

    /// <summary>Whether this player may hear the channel and post there.</summary>
    public async Task<bool> IsOpenTo(string player, string channel) => ChannelName.IsOpenTo(player, channel)
        && (ChannelName.TournamentOf(channel) is not { } match || (await Find(match))?.Players.Contains(player) == true);

    /// <summary>
    /// Tells for whom a room is kept free beside this player, by which rules they play, and whether he is the one who opens it; nothing when it
    /// belongs to no tournament. The room itself must not ask the tournament, which may be waiting for its answer.
    /// </summary>
    public async Task<(string Opponent, Record? Rules, bool IsFirst)?> FindGame(Player player, string room)
    {
        if (!TournamentRoom.IsMeant(room))
            return null;
        var place = TournamentRoom.Find(room);
        var bracket = place is { } named && await Find(named.MatchId) is { } match ? new BracketRecord(match.State) : null;
        var game = bracket?.GetMatchGameStateData(place!.Value.Round, place.Value.Game);
        return game?.ContainsPlayer(player.Id) == true && game.IsActive()
            ? (game.OpponentOf(player.Id), bracket!.Rules, game.Player1Id == player.Id)
            : throw new Refusal(StatusCodes.Status403Forbidden, Reason.NoSuchTournament, "This is no game for you.");
    }

    async Task<StoredTournament?> Find(string match)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Records.Where(row => row.Kind == Kind && row.Id == match)
            .Select(static row => row.Text).FirstOrDefaultAsync() is { } text ? Forms.Read<StoredTournament>(text) : null;
    }

    /// <summary>Of its record only what tells who may enter.</summary>
    sealed record StoredTournament(string[] Players, Record State);
}
