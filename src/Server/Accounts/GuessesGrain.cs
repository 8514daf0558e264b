namespace Brinewake.Server.Accounts;

sealed class GuessesGrain(TimeProvider time) : Grain, IGuesses
{
    static readonly TimeSpan span = TimeSpan.FromHours(1);

    DateTimeOffset begun;
    int taken;

    public Task<bool> Take(int most)
    {
        var now = time.GetUtcNow();
        // Far ahead it can only have begun while the machine's clock went wrong.
        if ((now - begun).Duration() >= span)
        {
            (begun, taken) = (now, 0);
            DelayDeactivation(span); // else it would forget them sooner
        }
        if (taken >= most)
            return Task.FromResult(false);
        taken++;
        return Task.FromResult(true);
    }

    public Task GiveBack()
    {
        if (taken > 0)
            taken--;
        return Task.CompletedTask;
    }

    public Task Forget()
    {
        taken = 0;
        return Task.CompletedTask;
    }
}
