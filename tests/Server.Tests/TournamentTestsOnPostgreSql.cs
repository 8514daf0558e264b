using Brinewake.Server.Storage;
using Brinewake.Server.Tournaments;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

public sealed class TournamentTestsOnPostgreSql : TournamentTests
{
    protected override bool IsOnPostgreSql => true;

    [Fact]
    public async Task Who_gives_up_while_the_database_is_away_can_do_it_again()
    {
        var (players, match) = await BeginWithFour();
        var (guest, tournament) = (players[1].Id, Get<IGrainFactory>().GetGrain<ITournament>(match));
        await PostgreSql!.Open(false);
        await Assert.ThrowsAnyAsync<Exception>(() => tournament.GiveUp(guest));
        await PostgreSql.Open(true);
        await tournament.GiveUp(guest);
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
        Assert.False(await database.Contenders.AnyAsync(row => row.Player == guest, TestContext.Current.CancellationToken));
    }
}
