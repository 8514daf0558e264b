namespace Brinewake.Server.Tests;

public sealed class AtticTestsOnPostgreSql : AtticTests
{
    protected override bool IsOnPostgreSql => true;
}
