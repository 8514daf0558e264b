using Brinewake.Server;
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;

if (args.Contains("--help"))
{
    Console.WriteLine(ServerSettings.Explain());
    return 0;
}
try
{
    if (Array.IndexOf(args, "--Find") is >= 0 and var place)
    {
        foreach (var player in await NameSearch.Run(ServerProgram.OpenDatabase(args), args.ElementAtOrDefault(place + 1) ?? ""))
            Console.WriteLine(player);
        return 0;
    }
    await using var server = await ServerProgram.Start(args);
    Console.WriteLine(server.Services.GetRequiredService<ServerAddresses>().Own);
    await server.WaitForShutdownAsync();
    return 0;
}
catch (Exception exception) when (CannotStartException.Explain(exception) is { } reason)
{
    await Console.Error.WriteLineAsync(reason);
    return 1;
}
