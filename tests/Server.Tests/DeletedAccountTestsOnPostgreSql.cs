namespace Brinewake.Server.Tests;

public sealed class DeletedAccountTestsOnPostgreSql : DeletedAccountTests
{
    protected override bool IsOnPostgreSql => true;
}
