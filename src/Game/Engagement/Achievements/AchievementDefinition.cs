namespace Quarvel.Corvane;

/// <summary>One achievement. Without a count it comes with a moment of a match; with one, it is earned once that reaches the total.</summary>
public sealed record AchievementDefinition(AchievementType Type, int TotalSteps = 1, Func<Profile, int>? Count = null)
{
    /// <summary>Whether a platform hears of each step on the way, too.</summary>
    public bool IsIncremental { get; init; }

    public string Title => Texts.Of($"Achievements/{Type}");

    /// <summary>What has to be done for it.</summary>
    public string Task => Texts.Of($"Achievements/{Type} task", ("total", TotalSteps));

    public int StepsDone => Math.Clamp(Count?.Invoke(Profile.Instance) ?? 0, 0, TotalSteps);
}
