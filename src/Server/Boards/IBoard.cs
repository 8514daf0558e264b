using Brinewake.Server.Players;
using Orleans.Concurrency;

namespace Brinewake.Server.Boards;

/// <summary>The order of all scores in one period of a board, by the text of its <see cref="BoardKey"/>.</summary>
public interface IBoard : IGrainWithStringKey
{
    /// <param name="start">From 0.</param>
    Task<BoardPart> Read(int start, int count);

    /// <summary>The player with his neighbours on both sides; the top for who is not in it.</summary>
    Task<BoardPart> ReadAround(Guid player, int neighbours);

    /// <summary>These players alone, ranked among themselves.</summary>
    Task<BoardPart> ReadAmong(Guid[] players);
    Task<BoardPlace> FindPlace(Guid player);

    /// <summary>
    /// Where a score that is not stored yet will lead its player, who has had the other one. None while a long board is being read: no match
    /// waits for that.
    /// </summary>
    Task<BoardMove?> Foresee(Standing? before, Standing next);

    /// <summary>Takes scores that have been stored. What gets lost on the way comes with the next one.</summary>
    Task Put(Standing[] standings);

    /// <summary>Forgets players who have left.</summary>
    [OneWay]
    Task Remove(Guid[] players);
}
