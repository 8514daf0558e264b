namespace Brinewake.Wire;

/// <summary>Buys a paint for one ship, once.</summary>
public sealed record UnlockPaintJob : Finds, ICall<Spent>
{
    public required long Cost { get; init; }
    public required string ColorId { get; init; }
    public int? Level { get; init; }
    public int Ubuid { get; init; }
    public required int Ut { get; init; }
    public int Ft { get; init; }
    public string? Unit { get; init; }

    /// <summary>So older games ask what became of a wish; newer ones ask for all that they buy by <see cref="RepeatAnswer"/>.</summary>
    public bool? OnlyIfSold { get; init; }

    public static string Name => "UnlockPaintJobWithFreeBlueprints";
}
