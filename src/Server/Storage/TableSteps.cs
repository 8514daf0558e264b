using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Storage;

/// <summary>
/// Brings the tables of a database to today's shape: each file in Steps runs once, in the order of the names, on both kinds of database.
/// A file that has been published never changes; what comes later is another step. What only one of them can read names it at its end.
/// </summary>
static class TableSteps
{
    const string Folder = "Steps/";

    public static async Task Run(ServerDatabase database)
    {
        if (database.Database.IsSqlite())
            await database.Database.ExecuteSqlRawAsync("pragma journal_mode = wal"); // so that nobody who reads holds up a commit
        await using var transaction = await database.Database.BeginTransactionAsync();
        if (database.Database.IsNpgsql())
            await database.Database.ExecuteSqlRawAsync("select pg_advisory_xact_lock(7420)"); // several processes may start at once
        await database.Database.ExecuteSqlRawAsync("""create table if not exists "Steps" ("Name" text primary key)""");
        var done = await database.Database.SqlQueryRaw<string>("""select "Name" as "Value" from "Steps" """).ToHashSetAsync();
        var otherDatabase = database.Database.IsSqlite() ? "(PostgreSQL)" : "(SQLite)";
        var assembly = typeof(TableSteps).Assembly;
        if (done.Except(assembly.GetManifestResourceNames()).Order().FirstOrDefault() is { } later)
            throw new CannotStartException($"This program is older than its database, which has taken the step \"{later}\": start the newer one.");
        foreach (var name in assembly.GetManifestResourceNames().Order())
        {
            if (!name.StartsWith(Folder, StringComparison.Ordinal) || name.EndsWith(otherDatabase, StringComparison.Ordinal) || done.Contains(name))
                continue;
            using var text = new StreamReader(assembly.GetManifestResourceStream(name)!);
            await database.Database.ExecuteSqlRawAsync(await text.ReadToEndAsync());
            await database.Database.ExecuteSqlAsync($"""insert into "Steps" ("Name") values ({name})""");
        }
        await transaction.CommitAsync();
    }
}
