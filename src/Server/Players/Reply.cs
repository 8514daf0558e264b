using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>How a call went: what the script returned, or why it was refused; and what the caller's line hears from now on.</summary>
[GenerateSerializer, Immutable]
public sealed record Reply(int Status, int Reason, string Text, string? Topics = null)
{
    public static Reply Good(string text) => new(StatusCodes.Status200OK, Wire.Reason.None, text);
    public static Reply Refused(int status, int reason, string message) => new(status, reason, message);

    /// <summary>What another grain answered, for a script that goes on with it. A refusal there ends the script, too.</summary>
    public T Read<T>() => Status == StatusCodes.Status200OK ? Forms.Read<T>(Text) : throw new Refusal(Status, Reason, Text);
}
