namespace Quarvel.Corvane;

/// <summary>Turrets before the bridge, between the funnels and behind them, and the barrels of each.</summary>
public readonly record struct GunLayout(int Fore, int Middle, int Aft, int Barrels);
