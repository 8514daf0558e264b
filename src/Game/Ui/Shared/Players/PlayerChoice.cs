namespace Quarvel.Corvane.Interface;

/// <summary>For whom players are chosen, and how many he takes.</summary>
/// <param name="Chosen">Gets them in the order in which they were chosen, once the window has closed by its button.</param>
public record PlayerChoice(int MaxSelection, Action<IReadOnlyList<HumanPlayerData>>? Chosen);
