/*
 * Runs the tests of MessageTests again with PostgreSQL as the database.
 */
namespace Brinewake.Server.Tests;

public sealed class MessageTestsOnPostgreSql : MessageTests
{
    protected override bool IsOnPostgreSql => true;
}
