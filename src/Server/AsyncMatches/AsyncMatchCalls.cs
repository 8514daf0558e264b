using Brinewake.Server.Players;

namespace Brinewake.Server.AsyncMatches;

static class AsyncMatchCalls
{
    /// <summary>Longer than any match becomes.</summary>
    public const int LongestState = 200_000;

    extension(IGrainFactory grains)
    {
        public async Task<AsyncMatchState> Ask(string match, Func<IAsyncMatch, Task<Reply>> ask)
        {
            if (string.IsNullOrWhiteSpace(match) || match.Length > 100)
                throw new FormatException("A match has a short name.");
            return (await ask(grains.GetGrain<IAsyncMatch>(match))).Read<AsyncMatchState>();
        }
    }
}
