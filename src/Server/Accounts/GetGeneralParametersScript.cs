using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Accounts;

/// <summary>Tells a game at its start what holds for all players, and what its player has.</summary>
// Waits for leaderboards: the results of finished tournaments, and the player's own figures,
// which come with the request.
sealed class GetGeneralParametersScript(ContentFiles content)
    : Script<GetGeneralParameters, GetGeneralParameters.Answer>
{
    protected override Task<GetGeneralParameters.Answer> Run(Player player, GetGeneralParameters request) =>
        Task.FromResult(new GetGeneralParameters.Answer(
            ReadProperties(), player.Record.Identities, Balance.OfAll(player.Record),
            content.Read<OfferPlan>("offers").At(player.Now, content.Read<AdornmentList>(AdornmentList.Name).Check())));

    Record ReadProperties() => new(content.Read<Record>("properties")
        .Select(static property => KeyValuePair.Create(property.Key, (object?)new Record { ["value"] = Pack(property.Value) })));

    /// <summary>Games take a table as a text within the text.</summary>
    static object? Pack(object? value) => value is Record or List<object?> ? Json.Write(value) : value;
}
