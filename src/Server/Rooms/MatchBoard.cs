namespace Brinewake.Server.Rooms;

/// <summary>One board of a match as a game tells it to a player who comes back. Tiles are numbered by rows.</summary>
/// <param name="GivenAway">Water that counts as no shot, and at which nobody can shoot any more.</param>
sealed record MatchBoard(HashSet<int> Ships, HashSet<int> Hits, HashSet<int> Misses, HashSet<int> GivenAway)
{
    public IEnumerable<int> Shots => Hits.Concat(Misses);

    /// <param name="rules">The other game builds no match with other fleets.</param>
    public static MatchBoard Read(Record match, int number, FleetRules? rules)
    {
        var board = Json.AsRecord(match[$"gd{number}"]);
        var (ships, composition) = FleetRules.ReadOf(Json.AsRecord(match[$"pd{number}"]));
        if (rules?.Allow(ships, composition) == false)
            throw new FormatException("This fleet may not fight.");
        HashSet<int> tiles = [.. ships.SelectMany(TileNumbers.Of)];
        return new(
            tiles, [.. ReadMarks(board["hits"])], [.. ReadMarks(board["misses"])],
            [.. ReadMarks(board.GetValueOrDefault("missesNoStats", new List<object?>())).Except(tiles)]);
    }

    /// <summary>Unlike a shot, a mark between two tiles is none that the game ignores: it puts it on one of them.</summary>
    static IEnumerable<int> ReadMarks(object? places) =>
        from place in Json.AsList(places).Select(Json.AsRecord)
        let x = QVHelper.SafeFloatCast(place["x"])
        let y = QVHelper.SafeFloatCast(place["y"])
        where !(x < 0 || y < 0 || x >= FleetRules.BoardSize || y >= FleetRules.BoardSize)
        select TileNumbers.Of((int)x, (int)y);
}
