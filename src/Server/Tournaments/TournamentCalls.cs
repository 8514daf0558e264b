namespace Brinewake.Server.Tournaments;

static class TournamentCalls
{
    const int LongestId = 40;

    /// <summary>The tournament of an id that a game has sent.</summary>
    public static ITournament FindTournament(this IGrainFactory grains, string? id) =>
        id is { Length: > 0 and <= LongestId } && id.All(char.IsAsciiLetterOrDigit)
            ? grains.GetGrain<ITournament>(id) : throw new FormatException("This names no tournament.");
}
