using System.Globalization;

namespace Brinewake.Server.Boards;

/// <summary>The number of a division, which tells its week, too, and the name by which games know its board.</summary>
static class DivisionNumber
{
    const int MostInWeek = 100_000;

    public static int Of(int week, int number) => (week * MostInWeek) + number;
    public static int WeekOf(int division) => division / MostInWeek;
    public static string NameOf(int division) => FormattableString.Invariant($"{BoardKind.Division}_{division}");

    /// <summary>None for the name of another board.</summary>
    public static int? Read(string board) => board.StartsWith(BoardKind.Division, StringComparison.Ordinal)
        && int.TryParse(board.AsSpan(BoardKind.Division.Length).TrimStart('_'), NumberStyles.None, CultureInfo.InvariantCulture, out var division)
        && board == NameOf(division) ? division : null;
}
