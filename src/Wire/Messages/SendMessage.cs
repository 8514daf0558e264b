namespace Brinewake.Wire;

/// <summary>Says something to these players alone. It arrives at once, and waits in the inbox of who is not there.</summary>
public sealed record SendMessage(string[] To, string Text) : ICall<Done>
{
    public static string Name => "message/send";
}
