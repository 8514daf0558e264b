namespace Brinewake.Server.Scripts;

/// <summary>Ends a script that cannot do what it was asked. Whatever it has changed is undone, and the game gets these numbers.</summary>
public sealed class Refusal(int status, int reason, string message) : Exception(message)
{
    public int Status => status;
    public int Reason => reason;
}
