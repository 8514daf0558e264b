namespace Brinewake.Wire;

/// <summary>Something worth knowing, such as a streak that an unfinished match has ended.</summary>
public sealed record LogInformation(string Message, Record? Data = null) : GameReport(Message, Data), ICall<Done>
{
    public static string Name => "logging/LogInformation";
}
