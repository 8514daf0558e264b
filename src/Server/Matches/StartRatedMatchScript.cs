using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Matches;

/// <summary>Costs a ticket. Who has left his last rated match has lost it, and is told so.</summary>
sealed class StartRatedMatchScript(MatchBook book, Referee referee, IDbContextFactory<ServerDatabase> databases)
    : Script<StartRatedMatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, StartRatedMatch request)
    {
        var left = await book.Begin(player, request);
        if (!book.IsRatedDay(player.Now))
            return MatchAnswer.Of(player) with { Error = "Rated matches are closed today." };
        if (await referee.FindNew(player) is not { IsRated: true } meeting)
            return MatchAnswer.Of(player) with { Error = "You have met nobody for a match." };
        if (!player.Spend(CurrencyId.BattleRatedGameTickets, 1))
            return MatchAnswer.Of(player) with { Error = "A rated match costs a ticket." }; // what he has left counts all the same
        var opponent = meeting.OpponentOf(player.Id);
        Referee.Open(player, meeting, new OpenMatch.Opponent(opponent, request.Opponent?.Name, await FindRating(opponent)));
        return MatchAnswer.Of(player) with { MustBeSanctioned = left is { Rated: not null } ? true : null };
    }

    async Task<int> FindRating(string opponent)
    {
        await using var database = await databases.CreateDbContextAsync();
        var text = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && row.Id == opponent)
            .Select(static row => row.Text).FirstOrDefaultAsync();
        return text is null ? book.Rules.Rating.First : book.FindRating(Forms.Read<PlayerRecord>(text)); // he may have ended his account
    }
}
