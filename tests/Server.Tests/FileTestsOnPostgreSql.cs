namespace Brinewake.Server.Tests;

public sealed class FileTestsOnPostgreSql : FileTests
{
    protected override bool IsOnPostgreSql => true;
}
