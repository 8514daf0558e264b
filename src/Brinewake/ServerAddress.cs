using Brinewake.Wire;

namespace Brinewake;

/// <summary>Where this game looks for its server: on its own machine, unless the environment names another address or "none".</summary>
static class ServerAddress
{
    const string Variable = "BRINEWAKE_SERVER";
    const string Nowhere = "none";

    public static string? Find(bool looksOnOwnMachine)
    {
        var address = Environment.GetEnvironmentVariable(Variable) ?? (looksOnOwnMachine ? Protocol.OwnMachine : Nowhere);
        if (address == Nowhere)
            return null;
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme.StartsWith("http", StringComparison.Ordinal))
            return address;
        Console.Error.WriteLine($"{Variable} is no address such as {Protocol.OwnMachine}; the game starts without a server.");
        return null;
    }
}
