namespace Brinewake.Wire;

/// <summary>Asks what a call was answered whose answer got lost. Unlike the call itself, the question never buys anything.</summary>
public sealed record RepeatAnswer(string Script, string Id) : ICall<RepeatAnswer.Answer>
{
    public static string Name => "RepeatAnswer";

    /// <summary>None when the call has never counted.</summary>
    public sealed record Answer(Document? Told = null);
}
