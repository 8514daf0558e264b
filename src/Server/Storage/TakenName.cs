namespace Brinewake.Server.Storage;

/// <summary>A name that only one player may have, whatever its case.</summary>
public sealed class TakenName
{
    /// <summary>The name in capitals.</summary>
    public required string Key { get; init; }
    public required string Player { get; init; }

    /// <summary>When it was taken, in unix milliseconds.</summary>
    public long At { get; init; }

    public static string KeyOf(string name) => name.Normalize(System.Text.NormalizationForm.FormKC).ToUpperInvariant();
}
