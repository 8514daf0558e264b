namespace Brinewake.Server.Storage;

/// <summary>Whose profile somebody enters who proves to be this.</summary>
public sealed class Identity
{
    public required string Kind { get; init; }

    /// <summary>The hash of an anonymous id; an address or a platform's id as it is.</summary>
    public required string Key { get; init; }
    public required string Player { get; init; }
}
