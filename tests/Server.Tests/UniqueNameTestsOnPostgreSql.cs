namespace Brinewake.Server.Tests;

public sealed class UniqueNameTestsOnPostgreSql : UniqueNameTests
{
    protected override bool IsOnPostgreSql => true;
}
