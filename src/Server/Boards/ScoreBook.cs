using Brinewake.Server.Players;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Boards;

/// <summary>
/// Enters what players reach into their own rows, in the commit of the call that has brought it, and tells the boards afterwards.
/// </summary>
sealed class ScoreBook(IGrainFactory grains, ScorePost post, ILogger<ScoreBook> log)
{
    /// <summary>Another process may just have died.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    static readonly TimeSpan closing = TimeSpan.FromSeconds(10);

    public IBoard Find(BoardKey key) => grains.GetGrain<IBoard>(key.ToString());

    /// <summary>Adds points to the running period of a board.</summary>
    public async Task<Score> Add(Player player, string board, long points)
    {
        var score = await Open(player, board);
        await Set(player, score, score.Points + points);
        return score;
    }

    /// <summary>The player's row in the running period; a new one when he has none.</summary>
    public static Task<Score> Open(Player player, string board) => Open(player, board, new BoardKey(board, 0).Kind.FindVersion(player.Now));

    public static async Task<Score> Open(Player player, string board, int version) =>
        await Find(player, board, version) ?? new Score { Player = player.Id, Board = board, Version = version };

    public static async Task<Score?> Find(Player player, string board, int version) =>
        (await player.ReadScores()).FirstOrDefault(row => row.Board == board && row.Version == version);

    public async Task Set(Player player, Score score, long points)
    {
        (score.Points, score.At) = (points, player.Now.ToUnixTimeMilliseconds());
        await Write(player, score);
    }

    async Task Write(Player player, Score score)
    {
        await player.WriteScore(score);
        player.Afterwards(() => post.Send(KeyOf(score), StandingOf(score)));
    }

    /// <summary>
    /// Rows for nobody in place of those that have been paid: who stands below must not get the same place, and its prize, once more.
    /// </summary>
    public static IEnumerable<Score> KeepPaidPlaces(IEnumerable<Score> scores) =>
        scores.Where(static score => score.IsSettled).Select(static score => score.Of($"{Guid.NewGuid()}")).ToList();

    /// <summary>Takes him out of the boards in memory, when this call has been stored.</summary>
    public async Task Leave(Player player)
    {
        foreach (var score in await player.ReadScores())
            player.Afterwards(() => _ = Find(KeyOf(score)).Remove([Guid.Parse(player.Id)]));
    }

    /// <summary>
    /// Takes over the scores of a profile that ends: of two in one board the higher stays, and victories add up. Its places that were paid go
    /// to nobody.
    /// </summary>
    /// <param name="paid">His own in boards for which he has been paid: the other place there brings nothing more.</param>
    public async Task Merge(Player player, IReadOnlyList<Score> others, IReadOnlyCollection<Score> paid)
    {
        player.Scores.Rows = null; // his championships are counted without him
        var closed = paid.Select(KeyOf).ToHashSet();
        foreach (var other in others)
            other.IsSettled |= closed.Contains(KeyOf(other));
        foreach (var other in others.Where(static score => !score.IsSettled))
        {
            player.Afterwards(() => _ = Find(KeyOf(other)).Remove([Guid.Parse(other.Player)]));
            var own = await Find(player, other.Board, other.Version);
            var points = other.Points + (own is not null && KeyOf(other).Kind.CountsVictories ? own.Points : 0);
            if (own?.Points >= points)
                continue;
            own ??= new Score { Player = player.Id, Board = other.Board, Version = other.Version };
            (own.Points, own.At, own.Week) = (points, other.At, other.Week);
            await Write(player, own);
        }
        player.Also(database =>
        {
            database.RemoveRange(others);
            database.AddRange(KeepPaidPlaces(others));
        });
    }

    /// <summary>Adds points, and tells where they lead the player; none while the board cannot tell.</summary>
    public async Task<BoardMove?> Move(Player player, Score score, long points)
    {
        Standing? before = score.At > 0 ? StandingOf(score) : null;
        await Set(player, score, score.Points + points);
        return await Foresee(player, score, before);
    }

    /// <summary>Where the player stands with a score that this call stores, or has found; none while the board cannot tell.</summary>
    public async Task<BoardMove?> FindPlace(Player player, Score score) =>
        player.Moves.TryGetValue(score, out var known) && known.Points == score.Points ? known.Move : await Foresee(player, score, before: null);

    async Task<BoardMove?> Foresee(Player player, Score score, Standing? before)
    {
        var move = await Try(() => Find(KeyOf(score)).Foresee(before, StandingOf(score)), patience);
        player.Moves[score] = (score.Points, move);
        return move;
    }

    /// <summary>Where the player has ended in a closed board, which may have to be read first.</summary>
    public Task<BoardPlace?> FindFinalPlace(Score score) =>
        Try<BoardPlace?>(async () => await Find(KeyOf(score)).FindPlace(Guid.Parse(score.Player)), closing);

    static BoardKey KeyOf(Score score) => new(score.Board, score.Version);
    static Standing StandingOf(Score score) => new(Guid.Parse(score.Player), score.Points, score.At);

    /// <summary>No match and no login fails because somebody would have liked to show a place.</summary>
    async Task<T?> Try<T>(Func<Task<T?>> ask, TimeSpan patience)
    {
        try
        {
            return await ask().WaitAsync(patience);
        }
        catch (Exception exception)
        {
            log.LogWarning("A board does not answer: {Reason}", exception.Message);
            return default;
        }
    }
}
