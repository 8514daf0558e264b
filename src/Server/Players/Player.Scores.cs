using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

public sealed partial class Player
{
    readonly HashSet<Score> addedScores = [];
    readonly HashSet<Score> changedScores = [];
    List<Score>? scores;
    Action? afterwards;

    /// <summary>His scores in all boards for which he has not been paid yet; those without an end are among them.</summary>
    public async Task<IReadOnlyList<Score>> ReadScores()
    {
        if (scores is not null)
            return scores;
        await using var database = await databases.CreateDbContextAsync();
        return scores = await database.Scores.AsNoTracking().Where(row => row.Player == id && !row.IsSettled).ToListAsync();
    }

    /// <summary>Stores, with this call, a score that has been changed or is new.</summary>
    public async Task WriteScore(Score score)
    {
        if ((await ReadScores()).Contains(score))
        {
            changedScores.Add(score);
            return;
        }
        scores!.Add(score);
        addedScores.Add(score);
    }

    /// <summary>Does something that stores nothing, when this call has been stored.</summary>
    public void Afterwards(Action tell) => afterwards += tell;

    internal void TellAfterwards() => afterwards?.Invoke();

    void StoreScores(ServerDatabase database)
    {
        database.Scores.AddRange(addedScores);
        database.Scores.UpdateRange(changedScores.Except(addedScores));
    }
}
