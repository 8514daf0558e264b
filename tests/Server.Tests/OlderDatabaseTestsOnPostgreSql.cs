/*
 * Runs the same test with the PostgreSQL script and database.
 */
namespace Brinewake.Server.Tests;

public sealed class OlderDatabaseTestsOnPostgreSql : OlderDatabaseTests
{
    protected override bool IsOnPostgreSql => true;
}
