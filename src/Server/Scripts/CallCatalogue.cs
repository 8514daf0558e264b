using System.Collections.Frozen;

namespace Brinewake.Server.Scripts;

/// <summary>All calls of this server by name. A class that derives from <see cref="Call"/> is found by itself.</summary>
public sealed class CallCatalogue(IServiceProvider services, ServerSettings settings)
{
    readonly Lazy<FrozenDictionary<string, Call>> calls = new(() => FoundClasses.Make<Call>(services)
        .Where(call => settings.Trials || !call.IsForTrials)
        .ToFrozenDictionary(static call => call.Name));

    public Call? Find(string name) => calls.Value.GetValueOrDefault(name);
}
