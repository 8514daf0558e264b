namespace Quarvel.Corvane;

/// <summary>One theme: its colour over the moving sea, and its colour without.</summary>
public sealed record ColorThemeColor(string Description, Rgba OceanEnvironmentColor, Rgba DefaultEnvironmentColor);
