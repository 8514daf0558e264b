using Orleans.Concurrency;

namespace Brinewake.Server.Players;

/// <summary>How a call went: what the script returned, or why it was refused.</summary>
[GenerateSerializer, Immutable]
public sealed record Reply(int Status, int Reason, string Text)
{
    public static Reply Good(string text) => new(StatusCodes.Status200OK, Wire.Reason.None, text);
}
