/*
 * Begins a tournament among players whom the caller has gathered. It checks that the list of
 * players and the draw of the first round agree, builds a bracket of its own from them, and gives
 * this to a tournament grain whose id comes from the call. Then the caller joins the tournament's
 * channel and gets its history.
 */
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Tournaments;

/// <summary>The tournament itself finds out whether its players have accepted, and play in no other.</summary>
sealed class CreateEliminationMatchScript(IGrainFactory grains, TournamentDoors doors)
    : Script<CreateEliminationMatch, CreateEliminationMatch.Answer>
{
    protected override async Task<CreateEliminationMatch.Answer> Run(Player player, CreateEliminationMatch request)
    {
        var told = new BracketRecord(request.MatchData);
        var drawn = told.Round1?.Values.SelectMany(static game => new[] { game.Player1Id, game.Player2Id }).ToArray() ?? [];
        // The caller comes first and is dropped from the request's list, so it does not matter
        // whether his game names him there.
        string[] players = [player.Id, .. request.PlayerIds.Select(static one => one.Id).Where(id => id != player.Id)];
        // The drawn ids must be distinct, as many as the players, and all among them, which also
        // rules out a player named twice: A, B, B, C leaves three ids for four places. A missing
        // first round gives no ids and fails by its length.
        if (!told.HasKnownSize || players.Length != told.MaxParticipants || drawn.Length != players.Length
            || drawn.Distinct().Count() != players.Length || drawn.Except(players).Any() || !players.All(PlayerId.IsOne))
            throw new FormatException("A tournament has four or eight players, and each meets one other first.");
        var bracket = new BracketRecord
        {
            MaxParticipants = told.MaxParticipants, Rules = TournamentRules.Tidy(told.Rules), Round1 = [],
        };
        // Neighbours in the draw meet: A, B, C, D gives game 1 with A and B, and game 2 with C and
        // D. The number is taken before the game is added, so it starts at 1.
        foreach (var (first, second) in drawn.Chunk(2).Select(static pair => (pair[0], pair[1])))
            bracket.Round1.Add(EliminationMatchRoundAndGame.NameOfGame(bracket.Round1.Count + 1), new MatchGameStateData(first, second));
        await grains.StopWaiting(player);
        var id = player.NameMessage(); // the same call again finds the same tournament
        (await grains.GetGrain<ITournament>(id).Begin(new TournamentPlan(players, Json.Write(bracket.ToDictionary())))).Read<TournamentState>();
        var channel = ChannelName.OfTournament(id);
        return new CreateEliminationMatch.Answer(id, channel, await grains.TryJoin(doors, player, channel) ?? new ChannelHistory([]));
    }
}
