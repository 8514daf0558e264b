using Brinewake.Wire;

namespace Brinewake;

/// <summary>
/// Where this game looks for its server: at the address with which it was published, or else on its own machine, unless the environment names
/// another one or "none".
/// </summary>
static class ServerAddress
{
    const string Variable = "BRINEWAKE_SERVER";
    const string Nowhere = "none";

    public static string? Find(bool looksByItself)
    {
        var usual = AppContext.GetData("Brinewake.Server") as string ?? Protocol.OwnMachine;
        var address = Environment.GetEnvironmentVariable(Variable) ?? (looksByItself ? usual : Nowhere);
        if (address == Nowhere)
            return null;
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme.StartsWith("http", StringComparison.Ordinal))
            return address;
        Console.Error.WriteLine($"{Variable} is no address such as {Protocol.OwnMachine}; the game starts without a server.");
        return null;
    }
}
