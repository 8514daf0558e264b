namespace Brinewake.Server.Tests;

public sealed class TournamentTestsOnPostgreSql : TournamentTests
{
    protected override bool IsOnPostgreSql => true;
}
