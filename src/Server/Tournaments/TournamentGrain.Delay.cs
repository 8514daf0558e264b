using Brinewake.Server.Presence;

namespace Brinewake.Server.Tournaments;

/// <summary>Nobody holds up a tournament: who lets the other one wait in the room of their game for too long has lost it.</summary>
sealed partial class TournamentGrain
{
    /// <summary>By so much one may keep the other one waiting. Lines that break, and games that begin anew, take far less.</summary>
    static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(2);

    /// <summary>Where nobody knows whose fault it is that no match begins, the lot decides in the end.</summary>
    static readonly TimeSpan longestTrouble = TimeSpan.FromMinutes(5);

    /// <summary>So long two strangers may leave their game alone when nobody sends one of them away.</summary>
    static readonly TimeSpan longestIdle = TimeSpan.FromMinutes(15);

    /// <summary>A server that runs looks after its tournaments more often. While it does not, nobody can play.</summary>
    static readonly TimeSpan longestSleep = TimeSpan.FromMinutes(5);

    /// <summary>After so long the host of friends has left them.</summary>
    static readonly TimeSpan longestAbsence = TimeSpan.FromHours(1);

    /// <summary>A game that waits at a closed room tries it more often. What lies between two such waits counts for nobody.</summary>
    static readonly TimeSpan longestPauseOfKnocks = TimeSpan.FromSeconds(3);

    /// <summary>When somebody has last tried to enter a room that nobody has opened, in unix milliseconds.</summary>
    readonly Dictionary<(string Game, string Player), long> knocks = [];

    long wokenAt;
    long awakeSince;

    public Task NoteKnock(int round, int number, string player)
    {
        var name = (KeyOf(round, number), player);
        var passed = TimeSpan.FromMilliseconds(Math.Min(Now - knocks.GetValueOrDefault(name), longestPauseOfKnocks.TotalMilliseconds));
        knocks[name] = Now;
        return Bracket.GetMatchGameStateData(round, number) is { } game && game.ContainsPlayer(player)
            ? NoteDelay(round, number, game.OpponentOf(player), passed, isAbsent: true) : Task.CompletedTask;
    }

    public async Task NoteDelay(int round, int number, string? awaited, TimeSpan delay, bool isAbsent)
    {
        if (Bracket.GetMatchGameStateData(round, number) is not { } game || !game.IsActive() || game.HasMissingParticipant()
            || (awaited is not null && !game.ContainsPlayer(awaited)) || (isAbsent && !Bracket.IsPublicMatch && !await CanCome(awaited!)))
            return;
        var total = Of(awaited) + delay;
        Record.Delays[NameOf(awaited)] = (long)total.TotalMilliseconds;
        var loser = awaited is null
            ? total >= longestTrouble ? Random.Shared.Next(2) == 0 ? game.Player1Id : game.Player2Id : null
            : total - Of(game.OpponentOf(awaited)) >= longestDelay ? awaited : null;
        if (loser is null)
        {
            await Store();
            return;
        }
        log.LogWarning("{Player} has held up game {Round}/{Game} of {Tournament} and loses it: {Delays}", loser, round, number, Id, Record.Delays);
        await FindRoom(round, number).GiveUp(loser);
        Decide(round, number, game.OpponentOf(loser), WayOut.GaveUp);
        Settle(round, number);
        await Change();

        string NameOf(string? player) => $"{KeyOf(round, number)} {player}";
        TimeSpan Of(string? player) => TimeSpan.FromMilliseconds(Record.Delays.GetValueOrDefault(NameOf(player)));
    }

    /// <summary>Friends settle it themselves. Among strangers, others wait for the winner of a game that nobody plays.</summary>
    async Task DecideIdleGames()
    {
        if (!Bracket.IsPublicMatch || Winner is not null)
            return;
        var hasChanged = false;
        var open =
            from inRound in Bracket.AllRounds.Index()
            from one in inRound.Item.Values.Index()
            where one.Item.IsActive()
            select (Round: inRound.Index + 1, Number: one.Index + 1, Game: one.Item);
        foreach (var (round, number, game) in open.ToList())
        {
            if (!IsIdle(Record.KnownSince.GetValueOrDefault(KeyOf(round, number), Record.BegunAt)))
                continue;
            var seen = await FindRoom(round, number).FindMeeting(game.Player1Id);
            if (seen is not null && (!IsIdle(seen.Number) || seen is { IsSeen: true, IsOver: false, Gone: null, IsCut: false }))
                continue;
            var (first, second) = (await ShowPresence(game.Player1Id), await ShowPresence(game.Player2Id));
            var loser = (seen is { IsOver: true } ? seen.Loser : seen?.Gone)
                ?? (first.ThereUntil < second.ThereUntil ? game.Player1Id : game.Player2Id);
            Decide(round, number, game.OpponentOf(loser), WayOut.GaveUp);
            Settle(round, number);
            hasChanged = true;
        }
        if (hasChanged)
            await Change();

        bool IsIdle(long since) => Now - Math.Max(since, awakeSince) >= longestIdle.TotalMilliseconds;
    }

    /// <summary>A beaten host may have lost interest, while his friends need him to send away who stays away.</summary>
    async Task ReplaceLostHost()
    {
        if (Bracket.IsPublicMatch || IsIn(Owner) || !IsNeeded(Owner) || !HasLeftFriends(await ShowPresence(Owner)))
            return;
        ReplaceHost();
        await Change();
    }

    bool HasLeftFriends(PresenceState host) => Now - Math.Max(host.ThereUntil, Record.BegunAt) >= longestAbsence.TotalMilliseconds;

    Task<PresenceState> ShowPresence(string player) => grains.GetGrain<IPresence>(player).Show();

    /// <summary>
    /// Friends may play on another day, but who looks at the bracket could come. The host sends away whoever stays away, and nobody can do that
    /// to him.
    /// </summary>
    async Task<bool> CanCome(string player)
    {
        var state = await ShowPresence(player);
        return (state.IsOnline && TournamentPresence.IsThere(state.Activity))
            || (player == Owner && HasLeftFriends(state));
    }
}
