using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>What a call was answered whose answer got lost. Unlike the call itself, the question never buys anything.</summary>
sealed class RepeatAnswerScript : Script<RepeatAnswer, RepeatAnswer.Answer>
{
    protected override async Task<RepeatAnswer.Answer> Run(Player player, RepeatAnswer request) =>
        new(await player.FindAnswer(request.Script, request.Id) is { Length: > 0 } told ? new Document(told) : null);
}
