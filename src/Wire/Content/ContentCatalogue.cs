namespace Brinewake.Wire;

/// <summary>All that the server offers beside the program itself.</summary>
public sealed record ContentCatalogue(ContentFile[] Files)
{
    /// <summary>Where it lies, beside the files.</summary>
    public const string Name = "catalogue.json";
}
