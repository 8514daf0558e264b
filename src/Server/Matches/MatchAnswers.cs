using Brinewake.Server.Boards;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

static class MatchAnswers
{
    extension(MatchAnswer)
    {
        /// <summary>What has become of his rating is told once.</summary>
        public static MatchAnswer Of(Player player)
        {
            var (lowered, isNew, recounted) = (player.Record.LoweredRating, player.Record.IsSeasonNew, player.Record.Recounted);
            (player.Record.LoweredRating, player.Record.IsSeasonNew, player.Record.Recounted) = (null, false, null);
            return new MatchAnswer(player.Record.Statistics, player.Balances)
            {
                LoweredRating = lowered, IsSeasonNew = isNew ? true : null, Recounted = recounted,
            };
        }
    }

    extension(PlayerRecord record)
    {
        /// <summary>His attributes with the division of this week, which he cannot remove.</summary>
        public Dictionary<string, string> TellAttributes(DateTimeOffset now) =>
            record.FindDivision(now) is { } division
                ? new(record.Attributes) { [LeaderboardId.DivisionAttribute] = division } : record.Attributes;

        /// <summary>That of this week.</summary>
        public string? FindDivision(DateTimeOffset now) => MatchAnswers.FindDivision(record, Competition.OfWeek(now).VersionId);

        /// <summary>Between the days of rated matches: the division in which he has played last, unless that is long ago.</summary>
        public string? FindLastDivision(DateTimeOffset now, RatedEvent rated)
        {
            var week = Competition.OfWeek(now).VersionId;
            return rated.IsOpen(now) ? null : FindDivision(record, week) ?? FindDivision(record, week - 1);
        }
    }

    static string? FindDivision(PlayerRecord record, int week) =>
        DivisionNumber.WeekOf(record.Division) == week ? DivisionNumber.NameOf(record.Division) : null;
}
