using Brinewake.Server.Players;
using Brinewake.Server.Rooms;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Tournaments;

/// <summary>
/// Who passes. The room of a game has seen most of it. Otherwise a defeat counts at once, and a win when the other one has had time to say
/// something else. What cannot be settled is played again.
/// </summary>
sealed partial class TournamentGrain
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);
    Alarm alarm = null!;

    public async Task<Reply> Take(ToldResult report)
    {
        var game = Bracket.GetMatchGameStateData(report.Round, report.Game);
        if (game?.ContainsPlayer(report.Player) != true)
            return Missing();
        if (await FindRoom(report.Round, report.Game).FindMeeting(report.Player) is not { } seen
            || !seen.CanHaveEndedFor(report.Player) || !seen.Has(game.OpponentOf(report.Player)))
            return Reply.Refused(StatusCodes.Status409Conflict, Reason.NoMatch, "Nobody has won or lost this game.");
        if (Record.Claims.Find(claim => claim.Player == report.Player && claim.Meeting == seen.Number) is { } known)
            return Show(hasCounted: known.Call is not null && known.Call == report.Call);
        Record.Claims.Add(new Claim(
            report.Round, report.Game, report.Player, seen.Number, report.Result, report.Call, Now, IsSettled: !game.IsActive()));
        if (game.IsActive() && await Judge(report.Round, report.Game, game))
            await Change(report.Player);
        else
        {
            await Store();
            SetAlarm();
        }
        return Show(hasCounted: true);
    }

    /// <summary>Settles all games of which somebody has told something.</summary>
    async Task Judge()
    {
        var hasChanged = false;
        foreach (var (round, number) in Record.Claims.Where(static claim => !claim.IsSettled)
            .Select(static claim => (claim.Round, claim.Game)).Distinct().ToList())
        {
            if (Bracket.GetMatchGameStateData(round, number) is { } game && game.IsActive())
                hasChanged |= await Judge(round, number, game);
        }
        if (hasChanged)
            await Change();
        else
            SetAlarm();
    }

    /// <returns>Whether something has been decided, if only that they play again.</returns>
    async Task<bool> Judge(int round, int number, MatchGameStateData game)
    {
        var claims = Record.Claims.FindAll(claim => claim.Round == round && claim.Game == number && !claim.IsSettled);
        var last = claims.Max(static claim => claim.Meeting);
        claims.RemoveAll(claim => claim.Meeting < last);
        var room = FindRoom(round, number);
        var seen = await room.FindMeeting(game.Player1Id, last);
        var isDue = claims.Exists(claim => Now - claim.At >= patience.TotalMilliseconds);
        var isLeftAlone = seen?.IsCut == true && isDue && claims.Count == 1; // both lines fell, and the other one has not said that he has won
        if (claims.Find(claim => claim.Result == 1 && (isLeftAlone || seen?.Gone == game.OpponentOf(claim.Player))) is { } won)
            seen = await room.TakeEnd(won.Player, last, result: 1);
        if (FindWinner(game, claims, seen, isDue) is { } winner)
        {
            Decide(round, number, winner, seen?.Gone == game.OpponentOf(winner) ? WayOut.GaveUp : WayOut.Beaten);
            Settle(round, number);
            return true;
        }
        if (seen?.IsOver != true && claims is [var only])
        {
            var hasLeft = only.Result == 1 && seen?.Gone == only.Player; // who leaves before the end has not won
            if (hasLeft)
                Settle(round, number);
            if (hasLeft || only.Result == 1 || !isDue)
                return false;
        }
        log.LogWarning("Game {Round}/{Game} of {Tournament} is played again after {Claims} and {Meeting}", round, number, Id, claims, seen);
        Record.KnownSince[KeyOf(round, number)] = Now; // else it would be idle at once, when the match was long
        Settle(round, number);
        return true;
    }

    /// <summary>While the room sees both fight on, whoever says that he has won is not believed.</summary>
    static string? FindWinner(MatchGameStateData game, List<Claim> claims, Meeting? seen, bool isDue)
    {
        if (seen?.IsOver == true)
            return seen.Loser is { } loser ? game.OpponentOf(loser) : null;
        if (claims.Find(static claim => claim.Result == 0) is { } beaten)
            return game.OpponentOf(beaten.Player);
        var winners = claims.FindAll(static claim => claim.Result == 1);
        if (seen?.Gone is { } gone) // a lost player may still come back, until the room says that it is over
            return seen.LostAt > 0 ? null : winners.Find(claim => claim.Player != gone)?.Player;
        return claims.Count == 1 && winners.Count == 1 && isDue && seen is null or { IsSeen: false } ? winners[0].Player : null;
    }

    void Settle(int round, int number)
    {
        for (var i = 0; i < Record.Claims.Count; i++)
        {
            if (Record.Claims[i] is var claim && claim.Round == round && claim.Game == number)
                Record.Claims[i] = claim with { IsSettled = true };
        }
    }

    void Decide(int round, int number, string winner, WayOut way)
    {
        var game = Bracket.GetMatchGameStateData(round, number)!;
        var isFirst = winner == game.Player1Id;
        game.GameState = way switch
        {
            WayOut.Kicked => isFirst ? MatchGameState.ResultPlayer1WonPlayer2Kicked : MatchGameState.ResultPlayer2WonPlayer1Kicked,
            WayOut.GaveUp => isFirst ? MatchGameState.ResultPlayer1WonPlayer2Surrendered : MatchGameState.ResultPlayer2WonPlayer1Surrendered,
            _ => isFirst ? MatchGameState.ResultPlayer1Won : MatchGameState.ResultPlayer2Won,
        };
        if (game == Bracket.GetFinalMatchGameStateData())
        {
            game.IsFinalGame = true;
            return;
        }
        var next = Bracket.GetMatchGameStateData(round + 1, (number + 1) / 2)!;
        if (number % 2 == 1)
            next.Player1Id = winner;
        else
            next.Player2Id = winner;
        if (next.HasMissingParticipant())
            return;
        next.GameState = MatchGameState.Matching;
        Record.KnownSince[KeyOf(round + 1, (number + 1) / 2)] = Now;
        if (Record.Left.Contains(next.OpponentOf(winner)))
            Decide(round + 1, (number + 1) / 2, winner, WayOut.GaveUp);
    }

    static string KeyOf(int round, int game) => FormattableString.Invariant($"{round}/{game}");

    /// <summary>All later games wait for their players from the beginning.</summary>
    void PrepareRounds()
    {
        Bracket.Round2 = Make(Bracket.MaxParticipants / 4);
        Bracket.Round3 = Bracket.MaxParticipants == 8 ? Make(1) : null;

        static OrderedDictionary<string, MatchGameStateData> Make(int games) => new(
            from game in Enumerable.Range(1, games)
            let waiting = new MatchGameStateData { GameState = MatchGameState.WaitingForPlayers }
            select KeyValuePair.Create(EliminationMatchRoundAndGame.NameOfGame(game), waiting));
    }

    void SetAlarm()
    {
        if (Record.Claims.Exists(static claim => !claim.IsSettled))
            alarm.Set(Time.GetUtcNow() + patience);
    }

    IRoom FindRoom(int round, int game) => grains.GetGrain<IRoom>(new TournamentRoom(Id, round, game).Name);
}
