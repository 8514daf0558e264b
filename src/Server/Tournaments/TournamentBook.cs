using Brinewake.Server.Boards;
using Brinewake.Server.Brackets;
using Brinewake.Server.Friends;
using Brinewake.Server.Players;

namespace Brinewake.Server.Tournaments;

/// <summary>What the scripts of tournaments have in common: what they show, and what a player is owed.</summary>
sealed class TournamentBook(Contenders contenders, ScoreBook scores, SelfPortraits portraits)
{
    /// <summary>Statistics of tournaments won, which games read by these names.</summary>
    const string WonOfFour = "eliminationWinsP4";
    const string WonOfEight = "eliminationWinsP8";

    /// <summary>The attribute by which a game forgets its tournament. It takes it off again.</summary>
    const string OverMark = "DELETE_LOCAL_ELIMINATIONMATCHDATA";

    /// <summary>Books what the player has won since his last call, and notes when his tournament has ended without him.</summary>
    /// <returns>Whether there was something.</returns>
    public async Task<bool> Settle(Player player)
    {
        if (await contenders.Find(player.Id) is not { } row || row is { WonOfFour: 0, WonOfEight: 0, IsOver: false })
            return false;
        await Count(WonOfFour, LeaderboardId.EliminationWinners4Players, row.WonOfFour);
        await Count(WonOfEight, LeaderboardId.EliminationWinners8Players, row.WonOfEight);
        if (row.IsOver)
            player.Record.Attributes[OverMark] = "1";
        player.Also(Contenders.Change(row, new() { Player = player.Id, Host = row.Host, Tournament = row.Tournament, At = row.At }));
        return true;

        async Task Count(string statistic, string board, int won)
        {
            if (won == 0)
                return;
            player.Record.Count(statistic, won);
            await scores.Add(player, board, won);
        }
    }

    /// <summary>The tournament as games read it.</summary>
    public async Task<Record> Show(Player reader, TournamentState state) => new()
    {
        ["matchId"] = state.MatchId,
        ["matchState"] = state.State,
        ["version"] = (long)state.Version,
        ["status"] = new Record { ["status"] = state.IsComplete ? "COMPLETE" : "PENDING" },
        ["players"] = await Describe(reader, state.Players),
    };

    /// <summary>In the same order. Of an account that has ended only the id is left.</summary>
    async Task<List<object?>> Describe(Player reader, string[] players)
    {
        var shown = (await portraits.Show(reader, players, [.. players.Select(static _ => new Presence.PresenceState(0))]))
            .ToDictionary(static player => player.ProfileId);
        return [.. players.Select(id => shown.GetValueOrDefault(id) is { } known
            ? new Record(Json.TryReadRecord(known.SummaryFriendData?.Text, out var summary) ? summary : []) { ["id"] = id, ["n"] = known.ProfileName }
            : new Record { ["id"] = id, ["n"] = "" })];
    }
}
