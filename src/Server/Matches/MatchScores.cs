using Brinewake.Server.Boards;
using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

/// <summary>Brings what matches score onto the boards, and tells where the player stands there.</summary>
sealed class MatchScores(ScoreBook book, ContentFiles content)
{
    static readonly string[] computer =
    [
        LeaderboardId.SingleplayerAlltime, LeaderboardId.SingleplayerMonthly, LeaderboardId.SingleplayerWeekly, LeaderboardId.ChampSingleplayerWeekly,
    ];
    static readonly string[] friends = [LeaderboardId.SocialAlltime, LeaderboardId.SocialMonthly, LeaderboardId.SocialWeekly];
    static readonly string[] unranked = [LeaderboardId.QuickmatchAlltime, LeaderboardId.QuickmatchMonthly, LeaderboardId.QuickmatchWeekly];

    public async Task<MovedBoards> AddComputer(Player player, long score)
    {
        var (_, month) = Numbers(player);
        return new MovedBoards { SpWeekly = await Add(player, score, computer), SpMonthly = new BoardProgress(month) };
    }

    public Task AddFriends(Player player, long score) => Add(player, score, friends);

    public Task AddKnockout(Player player, long score) => Add(player, score, [LeaderboardId.EliminationAlltime]);

    /// <summary>Players without honor have a board of their own.</summary>
    public async Task<MovedBoards> AddQuick(Player player, long score, QuickKind kind)
    {
        string[] boards = player.Record.Statistics.GetValueOrDefault(PlayerRecord.Honor) == (long)HonorState.MostDishonorable
            ? [LeaderboardId.BanishedQuickmatchAlltime]
            : kind switch
            {
                QuickKind.Ranked => [LeaderboardId.ChampQuickmatchWeekly],
                QuickKind.Qualifying => [LeaderboardId.ChampQuickmatchQualification],
                _ => unranked,
            };
        var moved = await Add(player, score, boards);
        var (week, month) = Numbers(player);
        var ranked = await ScoreBook.Open(player, LeaderboardId.ChampQuickmatchWeekly);
        return new MovedBoards
        {
            // The others pay no gold, and no arrow tells of them.
            QmWeekly = boards is [LeaderboardId.ChampQuickmatchWeekly] ? moved : new BoardProgress(week) { Score = ranked.Points },
            QmMonthly = new BoardProgress(month),
        };
    }

    /// <summary>Scores of matches without a line, added up for a week. Those of an earlier one count for the boards that still run.</summary>
    public async Task AddEarlier(Player player, long score, int week)
    {
        var (now, _) = Numbers(player);
        week = Math.Min(week, now);
        var boards = computer.Where(board => new BoardKey(board, 0).Kind.Period switch
        {
            BoardPeriod.Week => week >= now,
            BoardPeriod.Month => week >= now || Competition.OfWeek(week).End > Competition.OfMonth(player.Now).Begin,
            _ => true,
        });
        await Add(player, score, [.. boards]);
    }

    /// <summary>The running competitions with the player's places in them.</summary>
    public async Task<RunningCompetitions> TellCompetitions(Player player)
    {
        var running = RunningCompetitions.At(player.Now);
        return new RunningCompetitions(
            await Enroll(running.WeeklyQm, LeaderboardId.ChampQuickmatchWeekly),
            await Enroll(running.MonthlyQm, LeaderboardId.ChampQuickmatchChampionship),
            await Enroll(running.WeeklySp, LeaderboardId.ChampSingleplayerWeekly),
            await Enroll(running.MonthlySp, LeaderboardId.ChampSingleplayerChampionship), await Enroll(running.SeasonBr, BoardKind.RatedSeason));

        async Task<Competition> Enroll(Competition competition, string board)
        {
            if (await ScoreBook.Find(player, board, competition.VersionId) is not { } score || await book.FindPlace(player, score) is not { } place)
                return competition;
            return competition with { Enrolled = true, LeaderboardEnrollment = new(score.Points, place.Rank) };
        }
    }

    /// <summary>How it has moved him on the last of them.</summary>
    async Task<BoardProgress> Add(Player player, long score, string[] boards)
    {
        var awards = content.Read<Awards>("awards");
        (var possible, player.Record.ScoresTakeUntil) = awards.Scores.Take(score, player.Record.ScoresTakeUntil, player.Now);
        foreach (var board in boards[..^1])
            await book.Add(player, board, possible);
        var row = await ScoreBook.Open(player, boards[^1]);
        var move = await book.Move(player, row, possible);
        return new BoardProgress(row.Version)
        {
            Score = row.Points,
            Progress = move is { Before: > 0 } ? move.Value.Before - move.Value.Rank : null,
            IsFirstEntry = move is { Before: 0 } ? true : null,
        };
    }

    static (int Week, int Month) Numbers(Player player) => (Competition.OfWeek(player.Now).VersionId, Competition.OfMonth(player.Now).VersionId);
}
