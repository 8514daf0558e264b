namespace Quarvel.Corvane;

/// <summary>Gold, for adornments and what needs a token.</summary>
public sealed class GoldCurrency : Currency<GoldCurrency>;
