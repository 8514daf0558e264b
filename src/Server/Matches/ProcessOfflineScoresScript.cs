using System.Globalization;
using Brinewake.Server.Boards;
using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>
/// Takes the scores against the computer that a game has added up for each week without a line. What it had sent before under an id that has
/// counted is left out.
/// </summary>
sealed class ProcessOfflineScoresScript(MatchScores scores, ContentFiles content) : Script<ProcessOfflineScores, ReportFinds.Answer>
{
    const string Computer = "lbt1";
    const string Description = "lbData1";

    /// <summary>Games keep a hundred of each week.</summary>
    const int MostSent = 2000;

    protected override async Task<ReportFinds.Answer> Run(Player player, ProcessOfflineScores request)
    {
        var weeks = RecordReader.Strict(request.Scores).Part(Computer);
        var sent = weeks.Entries.Keys.SelectMany(week => weeks.Part(week).Part("sent").Entries.Keys).Take(MostSent + 1).ToList();
        if (sent.Count > MostSent)
            throw new FormatException("Nobody plays so much without a line.");
        var booked = await player.FindBooked(FinishSingleplayer.Name, sent);
        foreach (var (name, _) in weeks.Entries)
        {
            var week = weeks.Part(name);
            var known = week.Part("sent").Entries.Where(one => booked.Contains(one.Key)).Sum(static one => QVHelper.SafeLongCast(one.Value));
            await scores.AddEarlier(player, Math.Max(0, week.Long("score", 0) - Math.Max(0, known)), ReadWeek(name));
        }
        if (request.Scores.GetValueOrDefault(Description) is Record described)
            await player.Describe(Descriptions.Computer, Document.Of(described));
        await player.TakeFinds(request, content);
        return new ReportFinds.Answer(player.Balances);
    }

    /// <summary>"v300". Older games did not always know the week.</summary>
    static int ReadWeek(string name) => name.StartsWith('v') && int.TryParse(name.AsSpan(1), CultureInfo.InvariantCulture, out var week)
        ? Math.Max(0, week) : throw new FormatException($"{name} is no week.");
}
