using Brinewake.Server.Players;

namespace Brinewake.Server.Scripts;

/// <summary>A script whose records have not moved to the wire yet. It goes with the last of them: write new ones as <see cref="Script{TRequest,TAnswer}"/>.</summary>
public abstract class NamedScript<TRequest, TAnswer>(string name, bool isScript = true) : SignedInCall(name)
{
    protected abstract Task<TAnswer> Run(Player player, TRequest request);

    internal override bool IsScript => isScript;

    internal sealed override async Task<string> Run(Player player, string request) =>
        Forms.Write(await Run(player, Forms.Read<TRequest>(request)));
}
