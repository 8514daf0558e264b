namespace Brinewake.Server.Accounts;

/// <summary>Limits that one guess touches together.</summary>
static class GuessLimits
{
    extension((IGuesses Guesses, int Most)[] limits)
    {
        /// <summary>Takes one of each, or none and is false: whoever waits and asks again has not guessed.</summary>
        public async Task<bool> TakeAll()
        {
            for (var taken = 0; taken < limits.Length; taken++)
            {
                if (await limits[taken].Guesses.Take(limits[taken].Most))
                    continue;
                await limits[..taken].GiveBackAll();
                return false;
            }
            return true;
        }

        public Task GiveBackAll() => Task.WhenAll(limits.Select(static limit => limit.Guesses.GiveBack()));
    }
}
