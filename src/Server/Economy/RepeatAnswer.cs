using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>What a call was answered whose answer got lost. Unlike the call itself, the question never buys anything.</summary>
sealed class RepeatAnswer() : NamedScript<RepeatAnswer.Request, RepeatAnswer.Answer>("RepeatAnswer")
{
    public sealed record Request(string Script, string Id);

    /// <summary>None when the call has never counted.</summary>
    public sealed record Answer(Document? Told);

    protected override async Task<Answer> Run(Player player, Request request) =>
        new(await player.FindAnswer(request.Script, request.Id) is { Length: > 0 } told ? new Document(told) : null);
}
