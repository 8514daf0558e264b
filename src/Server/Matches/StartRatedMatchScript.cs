using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Costs a ticket. Who has left his last rated match has lost it, and is told so.</summary>
sealed class StartRatedMatchScript(MatchBook book, RatedBook ratings, Referee referee, ContentFiles content)
    : Script<StartRatedMatch, MatchAnswer>
{
    /// <summary>Two who have met in the last moment of the event begin after it, and their match counts.</summary>
    static readonly TimeSpan beginningTakes = TimeSpan.FromMinutes(1);

    protected override async Task<MatchAnswer> Run(Player player, StartRatedMatch request)
    {
        var left = await book.Begin(player, request);
        if (!content.OffersRatedMatches(player.Now) && !content.OffersRatedMatches(player.Now - beginningTakes))
            return MatchAnswer.Of(player) with { Error = "Rated matches are closed today." };
        if (await referee.FindNew(player) is not { IsRated: true } meeting || !meeting.IsOpenTo(player.Id))
            return MatchAnswer.Of(player) with { Error = "You have met nobody for a match." };
        if (!player.Spend(CurrencyId.BattleRatedGameTickets, 1))
            return MatchAnswer.Of(player) with { Error = "A rated match costs a ticket." }; // what he has left counts all the same
        await referee.Stake(player, meeting);
        var opponent = meeting.OpponentOf(player.Id);
        Referee.Open(player, meeting, new OpenMatch.Opponent(opponent, request.Opponent?.Name, await ratings.FindRating(opponent)));
        return MatchAnswer.Of(player) with { MustBeSanctioned = left is { Rated: not null } ? true : null };
    }
}
