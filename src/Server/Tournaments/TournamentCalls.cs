using System.Globalization;

namespace Brinewake.Server.Tournaments;

static class TournamentCalls
{
    const int LongestId = 40;

    /// <summary>The tournament of an id that a game has sent.</summary>
    public static ITournament FindTournament(this IGrainFactory grains, string? id) =>
        id is { Length: > 0 and <= LongestId } && id.All(char.IsAsciiLetterOrDigit)
            ? grains.GetGrain<ITournament>(id) : throw new FormatException("This names no tournament.");

    /// <summary>The game of a tournament that a game has named by "round" and "game".</summary>
    public static (int Round, int Game) ReadPlace(Record? told)
    {
        var place = new RecordReader(told ?? []);
        return (Read(place.Text("round"), "Round"), Read(place.Text("game"), "Game"));
    }

    static int Read(string? name, string kind) =>
        name?.StartsWith(kind, StringComparison.Ordinal) == true && int.TryParse(name[kind.Length..], CultureInfo.InvariantCulture, out var number)
            ? number : throw new FormatException("This names no game of a tournament.");
}
