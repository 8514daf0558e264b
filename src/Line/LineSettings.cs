namespace Brinewake.Line;

/// <summary>Where a line leads, and how it hands back what it hears.</summary>
public sealed record LineSettings
{
    /// <summary>Runs an action where its owner wants it, such as in the next frame of a game. Called from any thread.</summary>
    public required Action<Action> Post { get; init; }

    /// <summary>The addresses of the server's processes; any will do. A sign-in tells the others.</summary>
    public IReadOnlyList<string> Servers { get; init; } = [Protocol.OwnMachine];
    public required TimeProvider Time { get; init; }

    /// <summary>Whether the server says when it has dealt with something said on the open line. Only a run whose time waits for it cares.</summary>
    public bool IsConfirmed { get; init; }
}
