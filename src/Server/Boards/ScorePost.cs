namespace Brinewake.Server.Boards;

/// <summary>
/// Brings stored scores to their boards. What comes while a message is on its way goes with the next one, so that a board of which a thousand
/// players tell in the same moment hears a few messages, and answers meanwhile.
/// </summary>
sealed class ScorePost(IGrainFactory grains, ILogger<ScorePost> log)
{
    readonly Lock gate = new();
    readonly Dictionary<BoardKey, List<Standing>> waiting = [];

    public void Send(BoardKey board, Standing standing)
    {
        lock (gate)
        {
            if (waiting.TryGetValue(board, out var next))
            {
                next.Add(standing);
                return;
            }
            waiting[board] = [];
        }
        _ = Deliver(board, [standing]);
    }

    async Task Deliver(BoardKey board, Standing[] standings)
    {
        while (standings.Length > 0)
        {
            try
            {
                await grains.GetGrain<IBoard>(board.ToString()).Put(standings);
            }
            catch (Exception exception)
            {
                // The next score of each player mends it.
                log.LogWarning("{Board} has missed {Count} scores: {Reason}", board, standings.Length, exception.Message);
            }
            standings = TakeNext(board);
        }
    }

    Standing[] TakeNext(BoardKey board)
    {
        lock (gate)
        {
            Standing[] next = [.. waiting[board]];
            waiting[board].Clear();
            if (next.Length == 0)
                waiting.Remove(board);
            return next;
        }
    }
}
