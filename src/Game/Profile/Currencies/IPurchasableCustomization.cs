namespace Quarvel.Corvane;

/// <summary>An adornment that can be bought, alone or with others.</summary>
public interface IPurchasableCustomization
{
    int Id { get; }

    /// <summary>By which the server knows its kind: "Emblem", "Frame", "OuterFrame" or "Nameplate".</summary>
    string Type { get; }
    int Cost { get; }
}
