namespace Quarvel.Corvane;

/// <summary>Who a phone says its player is; without an id, why it does not.</summary>
public sealed record PhonePlayer(string? Id)
{
    public string? Name { get; init; }

    /// <summary>The id that has taken the place of the other one, where the platform has two.</summary>
    public string? NewerId { get; init; }

    /// <summary>What the platform has signed for this id.</summary>
    public string? Token { get; init; }
    public string? Failure { get; init; }
}
