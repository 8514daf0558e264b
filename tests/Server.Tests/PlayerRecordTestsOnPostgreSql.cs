namespace Brinewake.Server.Tests;

public sealed class PlayerRecordTestsOnPostgreSql : PlayerRecordTests
{
    protected override bool IsOnPostgreSql => true;
}
