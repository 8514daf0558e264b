namespace Quarvel.Corvane.Interface;

/// <summary>
/// Something for which the start waits. It is given an action to call when it is done. One that asks the player may take as long as he does.
/// </summary>
public sealed record BootStep(string Status, Action<Action> Start, bool AsksPlayer = false);
