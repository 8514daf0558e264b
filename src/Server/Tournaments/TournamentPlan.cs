namespace Brinewake.Server.Tournaments;

/// <summary>A tournament that shall begin.</summary>
/// <param name="Players">The owner first.</param>
/// <param name="State">Its <see cref="BracketRecord"/> as JSON, the first round drawn.</param>
[GenerateSerializer, Immutable]
public sealed record TournamentPlan(string[] Players, string State);
