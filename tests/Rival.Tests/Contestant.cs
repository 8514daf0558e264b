using System.Diagnostics;

namespace Brinewake.Rival.Tests;

/// <summary>A player of tournaments with rules of his own. Whenever his game is killed he comes back and goes on.</summary>
sealed class Contestant : IDisposable
{
    /// <summary>Many times what a tournament takes: whoever is still in one then is held up for ever.</summary>
    static readonly TimeSpan longest = TimeSpan.FromMinutes(20);
    readonly Lock gate = new();
    readonly Func<RivalProcess> start;
    readonly string rules;
    readonly int speed;

    /// <summary>None while it starts.</summary>
    RivalProcess? game;

    /// <param name="speed">Above 8 they would not wait for each other, and above 2 not for a line that breaks.</param>
    public Contestant(Func<RivalProcess> start, string rules, int speed)
    {
        (this.start, this.rules, this.speed) = (start, rules, speed);
        Begin();
        Ask($"rules {rules}");
        Id = Ask("id").Trim('"');
    }

    public string Id { get; }

    /// <summary>His game ends in the middle of whatever it does. Others than the one who plays may call it.</summary>
    public void Kill()
    {
        lock (gate)
            game?.Kill();
    }

    /// <param name="order">Leads him into the tournament, or makes it. He says it again when he was killed before he was in.</param>
    /// <returns>Whether he has won; none when he was killed after he had left the tournament, and before he could tell.</returns>
    public bool? Play(string order)
    {
        var (watch, before, next) = (Stopwatch.StartNew(), Ask("left"), order);
        while (true)
        {
            var answer = TryAsk(next);
            if (answer is "\"won\"" or "\"out\"")
                return answer == "\"won\"";
            if (Ask("left") != before)
                return null;
            Assert.True(watch.Elapsed < longest, $"{Id}: {answer} {Ask("bracket")} {Ask("state")}");
            next = Ask("bracket") == "ok" ? order : "tournament";
        }
    }

    /// <summary>He has his own rules back, and the server has heard all that he has to tell.</summary>
    public void End()
    {
        Assert.Equal($"\"{rules}\"", Ask("rules"));
        var answer = "";
        // His line may have come back only now.
        Assert.True(SpinWait.SpinUntil(() => (answer = Ask("sync")) == "ok", TimeSpan.FromMinutes(1)), answer);
    }

    public void Dispose()
    {
        lock (gate)
        {
            game?.Dispose();
            game = null;
        }
    }

    /// <summary>Asked again when he is killed over it.</summary>
    string Ask(string line)
    {
        while (true)
        {
            if (TryAsk(line) is { } answer)
                return answer;
        }
    }

    /// <returns>None when he was killed over it; he is back then.</returns>
    string? TryAsk(string line)
    {
        try
        {
            return game!.Ask(line);
        }
        catch (IOException)
        {
            Dispose();
            Begin();
            return null;
        }
    }

    void Begin()
    {
        var begun = start();
        begun.Do($"speed {speed}");
        lock (gate)
            game = begun;
    }
}
