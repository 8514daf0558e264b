namespace Brinewake.Server.Tests;

public sealed class ChannelTestsOnPostgreSql : ChannelTests
{
    protected override bool IsOnPostgreSql => true;
}
