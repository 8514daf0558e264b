using Brinewake.Server;
using Brinewake.Server.Cluster;

await using var server = await ServerProgram.Start(args);
Console.WriteLine(server.Services.GetRequiredService<ServerAddresses>().Own);
await server.WaitForShutdownAsync();
