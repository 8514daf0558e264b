using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Matches;

sealed class GetRankedGamesScript(DocumentReader documents, ContentFiles content) : Script<GetRankedGames, GetRankedGames.Answer>
{
    const string Opponents = "OpponentsMatchData";

    protected override async Task<GetRankedGames.Answer> Run(Player player, GetRankedGames request)
    {
        if (!content.IsDeveloper(player.Id))
            throw new Refusal(StatusCodes.Status404NotFound, Reason.UnknownCall, "That is for the people behind the game.");
        var kept = (await documents.Read(player, row => row.Player == request.UserId && (row.Type == RankedGames.Type || row.Type == Opponents)))
            .ToDictionary(static row => row.Type, static row => row.Text);
        var games = RankedGames.Read(kept.GetValueOrDefault(RankedGames.Type), Competition.OfWeek(player.Now).VersionId);
        return new GetRankedGames.Answer(
            [.. games.OfType<Record>().Select(Document.Of)], kept.TryGetValue(Opponents, out var opponents) ? new Document(opponents) : null);
    }
}
