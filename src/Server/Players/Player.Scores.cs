using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

public sealed partial class Player
{
    readonly HashSet<Score> addedScores = [];
    readonly HashSet<Score> changedScores = [];
    Action? afterwards;
    bool isStored;

    public required KnownScores Scores { get; init; }

    /// <summary>His scores in all boards for which he has not been paid yet; those without an end are among them.</summary>
    public async Task<IReadOnlyList<Score>> ReadScores()
    {
        if (Scores.Rows is { } known)
            return known;
        await using var database = await databases.CreateDbContextAsync();
        return Scores.Rows = await database.Scores.AsNoTracking().Where(row => row.Player == id && !row.IsSettled).ToListAsync();
    }

    /// <summary>Stores, with this call, a score that has been changed or is new.</summary>
    public async Task WriteScore(Score score)
    {
        if ((await ReadScores()).Contains(score))
        {
            changedScores.Add(score);
            return;
        }
        Scores.Rows!.Add(score);
        addedScores.Add(score);
    }

    /// <summary>What boards have told during this call, and of how many points.</summary>
    internal Dictionary<Score, (long Points, BoardMove? Move)> Moves { get; } = [];

    /// <summary>Does something that stores nothing, when this call has been stored.</summary>
    public void Afterwards(Action tell) => afterwards += tell;

    internal void TellAfterwards()
    {
        isStored = true;
        Scores.Rows?.RemoveAll(static score => score.IsSettled);
        afterwards?.Invoke();
    }

    /// <summary>What this call has changed in vain must not be taken for true by the next one.</summary>
    internal void Close()
    {
        Room?.Dispose();
        if (!isStored)
            Scores.Rows = null;
    }

    void StoreScores(ServerDatabase database)
    {
        database.Scores.AddRange(addedScores);
        database.Scores.UpdateRange(changedScores.Except(addedScores));
    }
}
