using System.Globalization;

namespace Brinewake.Server.Boards;

/// <summary>One period of a board. Its text is the name of the grain that keeps its order.</summary>
readonly record struct BoardKey(string Board, int Version)
{
    public BoardKind Kind => BoardKind.Find(Board) ?? throw new ArgumentException($"There is no board {Board}.");
    public DateTimeOffset? End => Kind.FindEnd(Version);

    public static BoardKey Read(string text)
    {
        var at = text.LastIndexOf('/');
        return new BoardKey(text[..at], int.Parse(text.AsSpan(at + 1), CultureInfo.InvariantCulture));
    }

    public override string ToString() => FormattableString.Invariant($"{Board}/{Version}");
}
