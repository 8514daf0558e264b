namespace Brinewake.Server.Rooms;

/// <summary>One board of a match as a game tells it to a player who comes back. Tiles are numbered by rows.</summary>
sealed record MatchBoard(HashSet<int> Ships, HashSet<int> Hits, HashSet<int> Misses)
{
    /// <summary>More than any fleet takes, unzipped.</summary>
    const int LongestFleet = 64 * 1024;

    public IEnumerable<int> Shots => Hits.Concat(Misses);

    public static MatchBoard Read(Record match, int number)
    {
        var (board, player) = (Json.AsRecord(match[$"gd{number}"]), Json.AsRecord(match[$"pd{number}"]));
        var fleet = player.GetValueOrDefault("zpd_fs") ?? player["fs"];
        var (ships, _) = FleetRules.Read(
            fleet as Record ?? Json.AsRecord(Json.Read(StringCompressor.DecompressString(fleet as string ?? "", LongestFleet))));
        return new(
            [.. ships.SelectMany(TileNumbers.Of)], [.. MatchTalk.ReadPlaces(board["hits"])], [.. MatchTalk.ReadPlaces(board["misses"])]);
    }
}
