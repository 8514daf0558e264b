using Brinewake.Server.Content;
using Brinewake.Server.Friends;
using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Boards;

/// <summary>Makes the rows that games show of a part of a board.</summary>
sealed class BoardPages(IDbContextFactory<ServerDatabase> databases, ScoreBook book, ContentFiles content, TimeProvider time)
{
    /// <param name="version">Below 0 for the running period.</param>
    public BoardKey Find(Player player, string board, int version)
    {
        if (DivisionNumber.Read(board) is { } division && DivisionNumber.WeekOf(division) <= Competition.OfWeek(player.Now).VersionId)
            return new BoardKey(BoardKind.Division, division);
        var season = new RecordReader(content.Read<Record>("constants")).Part("BattleRatedGameSettings").Text("LeaderboardSeasonId");
        var name = board == season && board != LeaderboardId.BattleRatedMatchAlltime ? BoardKind.RatedSeason : board;
        var running = BoardKind.Find(name)?.FindVersion(player.Now) ?? throw new FormatException("There is no such board.");
        return version <= running ? new BoardKey(name, version < 0 ? running : version) : throw new FormatException("That is still to come.");
    }

    public async Task<LeaderboardRows> Make(BoardKey key, BoardPart part)
    {
        var rules = content.Read<Record>("payouts").GetValueOrDefault(key.Kind.Name) as List<object?>;
        return new LeaderboardRows((await MakeRows((key, part)))[0], part.Size) { PayoutRules = rules?.OfType<Record>().ToArray() };
    }

    /// <summary>Those of several boards, which one call can read only together.</summary>
    public async Task<LeaderboardRow[][]> MakeRows(params (BoardKey Key, BoardPart Part)[] parts)
    {
        var now = time.GetUtcNow();
        var ids = parts.SelectMany(static entry => entry.Part.Standings).Select(static standing => $"{standing.Player}").Distinct().ToList();
        var types = parts.Select(static entry => Descriptions.TypeOf(entry.Key.Kind.Description)).Append(SelfPortraits.Type).Distinct().ToList();
        var (reading, telling) = (ReadFaces(ids), ReadDocuments(ids, types));
        var (faces, documents) = (await reading, await telling);
        foreach (var (key, part) in parts)
            await ForgetMissing(key, part, faces);
        return [.. parts.Select(entry => entry.Part.Standings.Index().Where(row => faces.ContainsKey($"{row.Item.Player}"))
            .Select(row => MakeRow(row.Item, entry.Part.First + row.Index, now, Descriptions.TypeOf(entry.Key.Kind.Description), faces, documents))
            .ToArray())];
    }

    /// <summary>Who has ended his account is left out here, and the board forgets him, too.</summary>
    async Task ForgetMissing(BoardKey key, BoardPart part, Dictionary<string, Face> faces)
    {
        var missing = part.Standings.Select(static standing => standing.Player).Where(player => !faces.ContainsKey($"{player}")).ToArray();
        if (missing.Length > 0)
            await book.Find(key).Remove(missing);
    }

    static LeaderboardRow MakeRow(
        Standing standing, int rank, DateTimeOffset now, string description, Dictionary<string, Face> faces,
        Dictionary<(string, string), string> documents)
    {
        var player = $"{standing.Player}";
        return new LeaderboardRow(player, rank, standing.Points)
        {
            Name = faces[player].Name,
            PictureUrl = faces[player].PictureUrl,
            Extra = Document.Of(faces[player].Tell(now)),
            Data = documents.TryGetValue((player, description), out var data) ? new Document(data) : null,
            SummaryFriendData = documents.TryGetValue((player, SelfPortraits.Type), out var summary) ? new Document(summary) : null,
        };
    }

    async Task<Dictionary<string, Face>> ReadFaces(List<string> players)
    {
        await using var database = await databases.CreateDbContextAsync();
        var records = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && players.Contains(row.Id))
            .Select(static row => new { row.Id, row.Text }).ToListAsync();
        return records.ToDictionary(static row => row.Id, static row => Forms.Read<Face>(row.Text));
    }

    /// <summary>All are short, and a page has few.</summary>
    async Task<Dictionary<(string, string), string>> ReadDocuments(List<string> players, List<string> types)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Documents.Where(row => players.Contains(row.Player) && types.Contains(row.Type))
            .Select(static row => new { row.Player, row.Type, row.Text })
            .ToDictionaryAsync(static row => (row.Player, row.Type), static row => row.Text);
    }

    /// <summary>What a row needs of a player's record. Old ones lack some of it.</summary>
    sealed record Face(string? Name = null) : Merits;
}
