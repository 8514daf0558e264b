namespace Brinewake.Server.Tests;

public sealed class FriendTestsOnPostgreSql : FriendTests
{
    protected override bool IsOnPostgreSql => true;
}
