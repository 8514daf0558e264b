using Brinewake.Server.Players;

namespace Brinewake.Server.Scripts;

/// <summary>One of the services that every game has, such as a stored document. Its answer's members stand in "data" themselves.</summary>
public abstract class Service<TRequest, TAnswer>() : SignedInCall(TRequest.Name) where TRequest : ICall<TAnswer>
{
    protected abstract Task<TAnswer> Run(Player player, TRequest request);

    internal sealed override async Task<string> Run(Player player, string request) =>
        Forms.Write(await Run(player, Forms.ReadRequest<TRequest>(request)));
}
