using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Matches;

/// <summary>Costs a ticket. Who has left his last rated match has lost it, and is told so.</summary>
sealed class StartRatedMatch(MatchBook book, IDbContextFactory<ServerDatabase> databases)
    : Script<StartRatedMatch.Request, MatchAnswer>("StartBattleRatedMatch")
{
    public sealed record Request(Opponent Opponent) : Finds;

    /// <summary>What a game says of his rating is not needed: the server has its own.</summary>
    public sealed record Opponent(string Id, string? Name = null);

    protected override async Task<MatchAnswer> Run(Player player, Request request)
    {
        var left = await book.Begin(player, request);
        if (!book.IsRatedDay(player.Now))
            return MatchAnswer.Of(player) with { Error = "Rated matches are closed today." };
        if (!player.Spend(CurrencyId.BattleRatedGameTickets, 1))
            return MatchAnswer.Of(player) with { Error = "A rated match costs a ticket." }; // what he has left counts all the same
        var opponent = new OpenMatch.Opponent(request.Opponent.Id, request.Opponent.Name, await FindRating(player, request.Opponent.Id));
        player.Record.OpenMatch = new OpenMatch(player.Now.ToUnixTimeMilliseconds(), opponent);
        return MatchAnswer.Of(player) with { MustBeSanctioned = left is { Rated: not null } ? true : null };
    }

    async Task<int> FindRating(Player player, string opponent)
    {
        await using var database = await databases.CreateDbContextAsync();
        var text = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && row.Id == opponent)
            .Select(static row => row.Text).FirstOrDefaultAsync();
        return text is not null && opponent != player.Id
            ? book.FindRating(Forms.Read<PlayerRecord>(text)) : throw new FormatException("There is no such opponent.");
    }
}
