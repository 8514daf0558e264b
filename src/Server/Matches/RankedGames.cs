using System.Globalization;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

/// <summary>The quick matches that have counted for the ranking of a player's week, for whoever looks for cheats.</summary>
static class RankedGames
{
    public const string Type = "CurrentRatedGames";
    const int Most = 50;

    public static async Task Note(Player player, FinishedMatch match)
    {
        var week = Competition.OfWeek(player.Now).VersionId;
        var games = Read(await player.ReadDocument(Type), week);
        games.Add(new Record
        {
            ["opponent"] = match.Opponent is { } opponent ? Forms.Read<Record>(Forms.Write(opponent)) : null,
            ["score"] = (long)match.Score,
            ["result"] = match.GameResult,
            ["date"] = player.Now.ToString("u", CultureInfo.InvariantCulture),
            ["count"] = games.Count + 1L,
            ["grantedMedals"] = match.GrantedMedals.Select(static medal => (object?)new Record { ["t"] = (long)medal.T, ["c"] = (long)medal.C }).ToList(),
            ["winStreak"] = (long?)match.WinStreak,
            ["turn"] = (long?)match.Turn,
        });
        await player.WriteDocument(Type, Json.Write(new Record { ["week"] = (long)week, ["games"] = games.TakeLast(Most).ToList() }));
    }

    /// <summary>Those of an earlier week count no more.</summary>
    public static List<object?> Read(string? text, int week) =>
        Json.TryReadRecord(text, out var kept) && new RecordReader(kept).Int("week", 0) == week ? new RecordReader(kept).List("games") : [];
}
