namespace Quarvel.Corvane.Ads;

/// <summary>An advertisement that somebody has seen, and what it brought.</summary>
public sealed record AdImpression(string Network, string Unit, string Format, double? Revenue)
{
    public const string Platform = "Brinewake";
    public const string Currency = "USD";
}
