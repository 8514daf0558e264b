using System.Globalization;

namespace Brinewake.Wire;

/// <summary>The room in which one game of a tournament is played. Only its two players get in.</summary>
public readonly record struct TournamentRoom(string MatchId, int Round, int Game)
{
    const string Start = "bw_pwf_elim_";

    public string Name => FormattableString.Invariant($"{Start}{MatchId}_r{Round}_g{Game}");

    /// <summary>None when the name is that of another room.</summary>
    public static TournamentRoom? Find(string name) =>
        name.StartsWith(Start, StringComparison.Ordinal) && name[Start.Length..].Split('_') is [var match, ['r', .. var round], ['g', .. var game]]
            && int.TryParse(round, NumberStyles.None, CultureInfo.InvariantCulture, out var roundNumber)
            && int.TryParse(game, NumberStyles.None, CultureInfo.InvariantCulture, out var gameNumber)
            && new TournamentRoom(match, roundNumber, gameNumber) is var room && room.Name == name // each game has one room, and no "r01" beside it
            ? room : null;

    /// <summary>Whether it calls itself one, also wrongly.</summary>
    public static bool IsMeant(string name) => name.StartsWith(Start, StringComparison.Ordinal);
}
