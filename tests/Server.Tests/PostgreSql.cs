using Npgsql;

namespace Brinewake.Server.Tests;

/// <summary>
/// An empty database on the PostgreSQL that BRINEWAKE_POSTGRES names by a connection string. Without one, the trials that need it are skipped.
/// </summary>
public sealed class PostgreSql : IAsyncDisposable
{
    static readonly string? server = Environment.GetEnvironmentVariable("BRINEWAKE_POSTGRES");
    readonly string name = "trial_" + Guid.NewGuid().ToString("N");

    PostgreSql() => ConnectionString = new NpgsqlConnectionStringBuilder(server) { Database = name }.ConnectionString;

    public string ConnectionString { get; }

    public static async Task<PostgreSql> Create()
    {
        Assert.SkipWhen(string.IsNullOrEmpty(server), "There is no PostgreSQL: BRINEWAKE_POSTGRES names none.");
        var database = new PostgreSql();
        await Run($"create database {database.name}");
        return database;
    }

    /// <summary>Throws everybody out, or lets them in again, as when it restarts.</summary>
    public async Task Open(bool isOpen)
    {
        await Run($"alter database {name} allow_connections {isOpen}");
        if (!isOpen)
            await Run($"select pg_terminate_backend(pid) from pg_stat_activity where datname = '{name}'");
    }

    public async ValueTask DisposeAsync() => await Run($"drop database {name} with (force)");

    static async Task Run(string command)
    {
        await using var connection = new NpgsqlConnection(server);
        await connection.OpenAsync();
        await using var sql = new NpgsqlCommand(command, connection);
        await sql.ExecuteNonQueryAsync();
    }
}
