/*
 * Checks that a server can go on with a database written by an older one. While the settings are
 * made, MakeSettings fills an empty database from a stored SQL script, for SQLite or PostgreSQL.
 * The test then signs in as the player in it and compares her name, money and documents.
 */
using System.Data.Common;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>
/// A database that the server of 24 December 2026 has written, before there were friends, boards and tournaments, with a player who had won
/// and bought something.
/// </summary>
public class OlderDatabaseTests : ServerTest
{
    protected override string[] MakeSettings(DirectoryInfo folder)
    {
        string[] place = PostgreSql is null ? ["--Data", folder.FullName] : ["--Database", PostgreSql.ConnectionString];
        // SQLite takes an empty file for an empty database. The file is closed at once, so that
        // the connection can open it.
        if (PostgreSql is null)
            File.Create(Path.Combine(folder.FullName, "brinewake.db")).Dispose();
        using var database = ServerProgram.OpenDatabase(place);
        var connection = database.Database.GetDbConnection();
        // The script goes through a plain command, for which Entity Framework does not open the
        // connection.
        connection.Open();
        using var restoring = connection.CreateCommand();
        Fill(restoring, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Older", PostgreSql is null ? "SQLite.sql" : "PostgreSql.sql")));
        return [];
    }

    [Fact]
    public async Task Its_players_find_all_that_they_had()
    {
        var line = NewLine();
        // A wrong password is tried first, to show that the old password hash is really checked.
        Assert.Equal(Reason.WrongPassword, (await line.SignIn(new SignIn(IdentityKind.Email, "ida@example.org") { Token = "a deep sea" })).Reason);
        var answer = await line.SignIn(new SignIn(IdentityKind.Email, "ida@example.org") { Token = "a wide sea" });
        Assert.True(answer.IsGood, answer.Text);
        var ida = answer.Read<Welcome>();
        Assert.Equal("Skipper Ida", ida.PlayerName);
        var money = new[] { CurrencyId.Gold, CurrencyId.EventCoins, CurrencyId.BattleRatedGameTickets, CurrencyId.FreeBlueprints };
        // The amounts stand in the order of the currencies above: 425 of Gold, 980 of EventCoins
        // and so on.
        Assert.Equal([425, 980, 3, 995], money.Select(currency => ida.Currency[currency].Amount));
        var kept = (await line.Call(new GetAllPlayerData())).Read<Dictionary<string, GetAllPlayerData.Entry>>();
        foreach (var (document, thing) in new[]
        {
            ("PublicPlayerData", "\"medals\":[{"), ("PrivatePlayerData", "\"frames\":[{\"id\":2"), ("Blacklist", "Rude Rob"), ("PaintJobData", "zpd_allPaintJobs"),
        })
            Assert.Contains(thing, kept[document].Data!.Value.Text, StringComparison.Ordinal);
    }

    // The text is a file of ours.
#pragma warning disable CA2100
    static void Fill(DbCommand command, string text)
    {
        // The whole script runs as one command.
        command.CommandText = text;
        command.ExecuteNonQuery();
    }
#pragma warning restore CA2100
}
