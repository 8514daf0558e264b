/*
 * Runs the tests inherited from IdentityTests again, this time on PostgreSQL.
 */
namespace Brinewake.Server.Tests;

public sealed class IdentityTestsOnPostgreSql : IdentityTests
{
    protected override bool IsOnPostgreSql => true;
}
