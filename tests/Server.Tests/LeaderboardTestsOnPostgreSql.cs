namespace Brinewake.Server.Tests;

public sealed class LeaderboardTestsOnPostgreSql : LeaderboardTests
{
    protected override bool IsOnPostgreSql => true;
}
