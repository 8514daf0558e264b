/*
 * Runs the tests of DoorTests again with IsOnPostgreSql set to true.
 */
namespace Brinewake.Server.Tests;

public sealed class DoorTestsOnPostgreSql : DoorTests
{
    protected override bool IsOnPostgreSql => true;
}
