using Brinewake.Server.Boards;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Matches;

/// <summary>Brings ratings onto their boards: the best of all time, that of the season, and the present one of the week.</summary>
sealed class RatedBoards(ScoreBook book, IGrainFactory grains, ContentFiles content)
{
    /// <summary>After a match.</summary>
    public async Task Enter(Player player, int rating)
    {
        var calendar = new RatedCalendar(content);
        var week = Competition.OfWeek(player.Now).VersionId;
        var games = player.Record.Statistics.GetValueOrDefault(RatedCalendar.Rated);
        if (games >= calendar.RequiredMatches)
            player.Record.RatedWeek = week;
        var best = await ScoreBook.Open(player, LeaderboardId.BattleRatedMatchAlltime);
        if (rating > best.Points)
            await book.Set(player, best, rating);
        if (games > calendar.RequiredMatches && DivisionNumber.WeekOf(player.Record.Division) != week)
            player.Record.Division = await grains.GetGrain<IDivisions>($"{week}").Join(rating);
        await book.Set(player, await OpenWeekly(player, week), rating);
        if (calendar.HasSeason)
            await SetSeason(player, rating);
    }

    /// <summary>When a rating changes without a match, it changes only where the player stands already.</summary>
    public async Task Correct(Player player, int rating)
    {
        var week = Competition.OfWeek(player.Now).VersionId;
        var weekly = await OpenWeekly(player, week);
        if (weekly.Points > 0)
            await book.Set(player, weekly, rating);
        if ((await ScoreBook.Open(player, BoardKind.RatedSeason)).Points > 0)
            await SetSeason(player, rating);
    }

    async Task SetSeason(Player player, int rating)
    {
        var season = await ScoreBook.Open(player, BoardKind.RatedSeason);
        season.Week = player.Record.RatedWeek ?? 0;
        await book.Set(player, season, rating);
    }

    /// <summary>The division, which begins with the match after the qualification.</summary>
    static Task<Score> OpenWeekly(Player player, int week) => DivisionNumber.WeekOf(player.Record.Division) == week
        ? ScoreBook.Open(player, BoardKind.Division, player.Record.Division)
        : ScoreBook.Open(player, LeaderboardId.BattleRatedMatchQualificationWeekly);
}
