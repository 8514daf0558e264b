namespace Brinewake.Server.Scripts;

/// <summary>How a trial wants the next calls of this name to go.</summary>
public sealed record TrialRule(string Call)
{
    /// <summary>Refuses the call with this status and reason; without a status it runs as always.</summary>
    public int Status { get; init; }
    public int Reason { get; init; }

    /// <summary>How long its answer stays on the way.</summary>
    public double Seconds { get; init; }

    /// <summary>The call runs, but its answer never comes.</summary>
    public bool IsLost { get; init; }

    /// <summary>How many calls it holds for.</summary>
    public int Times { get; init; } = 1;

    internal Answer? Instead => Status == 0 ? null : Answer.Refused(Status, Reason, "A trial wants it so.");
}
