/*
 * Gives the tournament tests their common steps: players arrive, a tournament begins, somebody
 * finds the game to be played, and the stored result is looked up. Gather comes first, since Begin
 * needs players who are there. Find takes the seats from the bracket that players[0] holds, not
 * from the server, so he has to read the match before, as BeginWithFour sees to. The database
 * helpers pass by the server's calls and look at the stored rows themselves.
 */
using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>What these tests do again and again.</summary>
public partial class TournamentTests
{
    /// <summary>They are there for everybody: their lines have said so.</summary>
    async Task<Captain[]> Gather(int count)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, count).Select(_ => Captain.Arrive(NewLine())));
        foreach (var player in players)
        {
            // An arrival alone is not enough: the presence grain must have heard of the player. No
            // count bounds this waiting, only the test's cancellation ends it.
            while (!(await Get<IGrainFactory>().GetGrain<IPresence>(player.Id).Show()).IsHeard)
                await Task.Delay(5, TestContext.Current.CancellationToken);
        }
        return players;
    }

    /// <summary>A tournament of four friends, as its host knows it.</summary>
    private protected async Task<(Captain[] Players, string Match)> BeginWithFour(RuleType rule = RuleType.Streak)
    {
        var players = await Gather(4);
        var match = await Begin(players, rule);
        // Find looks into his bracket, so it must be filled before anybody asks who plays whom.
        await players[0].Read(match);
        return (players, match);
    }

    /// <summary>The two of its first game sit in their room.</summary>
    async Task<(Captain First, Captain Second, TournamentRoom Room)> BeginFirstGame(RuleType rule = RuleType.Streak)
    {
        var (players, match) = await BeginWithFour(rule);
        var room = new TournamentRoom(match, 1, 1);
        var (first, second) = Find(players, room);
        await first.Meet(second, room);
        return (first, second, room);
    }

    static async Task<string> Begin(Captain[] players, RuleType rule = RuleType.Streak)
    {
        // The slice leaves out the host himself. Without these acceptances Create answers
        // GuestMissing.
        foreach (var guest in players[1..])
            Assert.True((await guest.Accept(players[0])).IsGood);
        var answer = await players[0].Create(players.Select(static player => player.Id), rule);
        Assert.True(answer.IsGood, answer.Text);
        return answer.Read<CreateEliminationMatch.Answer>().MatchId;
    }

    /// <summary>The first game that can be played now.</summary>
    static TournamentRoom? FindGame(BracketRecord bracket)
    {
        // Rounds and games count from 1, and an earlier round goes first. A place for which the
        // bracket gives null is passed over, so the same bounds do for small brackets.
        for (var round = 1; round <= 3; round++)
        {
            for (var game = 1; game <= 4; game++)
            {
                if (bracket.GetMatchGameStateData(round, game)?.IsActive() == true)
                    return new TournamentRoom(bracket.MatchId!, round, game);
            }
        }
        return null;
    }

    static (Captain First, Captain Second) Find(Captain[] players, TournamentRoom room)
    {
        // Both seats must be taken by somebody in the array, or First throws. The order is that of
        // the bracket: Player1Id, then Player2Id.
        var game = players[0].Bracket!.GetMatchGameStateData(room.Round, room.Game)!;
        return (players.First(player => player.Id == game.Player1Id), players.First(player => player.Id == game.Player2Id));
    }

    static async Task<string?> FindOpen(Captain player) =>
        (await player.Game.Call(new SubscribeToEliminationMatchChannels([]))).Read<SubscribeToEliminationMatchChannels.Answer>().OpenMatch?.MatchId;

    /// <summary>
    /// A statistic that is not in the answer counts as 0, so a player without a victory needs no
    /// case of his own.
    /// </summary>
    static async Task<long> ReadStatistic(Captain player, string name) =>
        (await player.Game.Call(new GetAllPlayerData())).Read<Dictionary<string, GetAllPlayerData.Entry>>()[GetAllPlayerData.State]
            .Statistics!.GetValueOrDefault(name);

    async Task<long> ReadScore(Captain player, string board)
    {
        // Without a row for this player and board the result is 0, just as for a stored 0.
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
        return await database.Scores.Where(row => row.Player == player.Id && row.Board == board).Select(static row => row.Points)
            .FirstOrDefaultAsync(TestContext.Current.CancellationToken);
    }

    bool HasHost(string match, string player)
    {
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        // Looks for the quoted id right after an opening square bracket, so it finds a player who
        // stands first in a list of the stored text. One who stands further back in it does not
        // count.
        return database.Records.Any(row => row.Kind == "tournament" && row.Id == match && row.Text.Contains($"[\"{player}\""));
    }

    bool HasTournament(string match)
    {
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        return database.Records.Any(row => row.Kind == "tournament" && row.Id == match);
    }

    /// <summary>The server's clock goes on, and these give signs meanwhile while they sit in a room.</summary>
    async Task Pass(int seconds, params Captain[] awake)
    {
        // The clock goes in steps of three seconds, so that those awake can give a sign in
        // between; one great leap would leave them silent all the while. Seconds are rounded up to
        // whole steps: 150 makes 50 steps, 10 makes 4 and so moves the clock by 12.
        for (var second = 0; second < seconds; second += 3)
        {
            Clock.Move(TimeSpan.FromSeconds(3));
            foreach (var player in awake)
            {
                // Who sits in no room gives no sign and is passed over. Where nobody sits
                // opposite, the visit told for the other is 0.
                if (player.Guest.Seat.View is { } view)
                    player.Guest.Say(new RoomMessage(view.Room, view.Self.Visit, view.Other?.Visit ?? 0) { Known = 0 });
            }
            await Rest(50);
        }
    }
}
