namespace Brinewake.Wire;

/// <summary>Says something to these players alone. Who is not there finds it in his inbox.</summary>
public sealed record SendMessage(string[] To, string Text) : ICall
{
    public static string Name => "message/send";
}
