namespace Brinewake.Server.Scripts;

/// <summary>Lets a trial choose how calls are answered. Empty, and without a way to fill it, on a server for real players.</summary>
public sealed class TrialSwitch
{
    readonly Lock gate = new();
    readonly List<TrialRule> rules = [];
    int held;

    /// <summary>How many calls wait because a trial wants it so.</summary>
    public int Held => Volatile.Read(ref held);

    public void Add(TrialRule rule)
    {
        lock (gate)
            rules.Add(rule);
    }

    internal async Task Hold(TrialRule rule, TimeProvider time, CancellationToken caller)
    {
        Interlocked.Increment(ref held);
        try
        {
            await Task.Delay(rule.IsLost ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(rule.Seconds), time, caller);
        }
        finally
        {
            Interlocked.Decrement(ref held);
        }
    }

    internal TrialRule? Find(string call)
    {
        lock (gate)
        {
            var at = rules.FindIndex(rule => rule.Call == call);
            if (at < 0)
                return null;
            var rule = rules[at];
            if (rule.Times > 1)
                rules[at] = rule with { Times = rule.Times - 1 };
            else
                rules.RemoveAt(at);
            return rule;
        }
    }
}
