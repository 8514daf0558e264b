namespace Brinewake.Server.Tests;

/// <summary>
/// Somebody who plays a tournament until he is out or has won, whatever happens to the server and to his own game. He has only what the server
/// tells him, and who wins a game is settled by the names of its players.
/// </summary>
sealed class KnockoutPlayer : IAsyncDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(8);
    readonly string[] servers;
    readonly string anonymousId = AnonymousId.New();
    readonly Random chance = new();
    Captain game = null!;
    string? match;
    string state = "";

    KnockoutPlayer(string[] servers) => this.servers = servers;

    public string Id => game.Id;

    public static async Task<KnockoutPlayer> Arrive(string[] servers)
    {
        var player = new KnockoutPlayer(servers);
        await player.Begin();
        return player;
    }

    /// <summary>Joins strangers, and waits until there are enough.</summary>
    public async Task Join(int size)
    {
        while (match is null)
        {
            var offer = await Ask(new GetPublicEliminationMatches());
            var id = offer?.Read<GetPublicEliminationMatches.Answer>().PublicMatches.Permanent
                .First(setup => Equals(setup["maxPlayers"], (long)size))["id"] as string;
            if (id is not null && await Ask(new ParticipateInMatchmaking(id)) is { } answer)
                match = answer.Read<ParticipateInMatchmaking.Answer>().MatchId;
            await MayFail();
            await Pause();
        }
    }

    /// <summary>Asks until all have accepted and the tournament stands.</summary>
    public async Task Invite(KnockoutPlayer[] guests)
    {
        while (match is null)
        {
            await Task.WhenAll(guests.Select(guest => guest.game.Accept(game)));
            await game.Create([Id, .. guests.Select(static guest => guest.Id)]);
            await FindMatch();
            await MayFail();
        }
    }

    /// <returns>The tournament, and who has won it.</returns>
    public async Task<(string Match, string Winner)> Play()
    {
        while (true)
        {
            if (match is null)
                await FindMatch();
            else if (await game.Read(match) is { } bracket)
            {
                if (game.IsComplete)
                    return (match, bracket.GetFinalMatchGameStateData()!.WinnerId!);
                if (bracket.GetCurrentlyActiveRoundAndGameForPlayer(Id) is { Data: { } mine } place)
                    await Play(new TournamentRoom(match, place.Round, place.Game), mine);
            }
            await Pause();
        }
    }

    public string Describe() => $"{Id}: {state}, {(game.Bracket is { } bracket ? Json.Write(bracket.ToDictionary()) : "no bracket")}";

    public ValueTask DisposeAsync() => game.DisposeAsync();

    async Task FindMatch() => match = (await Ask(new SubscribeToEliminationMatchChannels([])))
        ?.Read<SubscribeToEliminationMatchChannels.Answer>().OpenMatch?.MatchId;

    /// <summary>One match for this game. Whatever goes wrong in it, it is tried again as long as the bracket says so.</summary>
    async Task Play(TournamentRoom room, MatchGameStateData mine)
    {
        var isWinner = string.CompareOrdinal(Id, mine.OpponentOf(Id)) < 0;
        state = $"enters {room.Name}";
        if (!await game.TryMeet(room, isFirst: mine.Player1Id == Id, patience))
            return;
        state = $"plays in {room.Name}";
        await MayFail();
        var isDraw = (Id[0] + mine.OpponentOf(Id)[0] + (Environment.TickCount64 / 60_000)) % 10 == 0;
        if (isWinner)
            game.Fire(isDraw ? [(9, 0)] : PlacedFleet.All);
        if (isWinner || await game.HasHeard(isDraw ? 3 : 2 + PlacedFleet.All.Length, patience))
            state = $"was told {(await game.Finish(room, isDraw ? 0.5 : isWinner ? 1 : 0)).Reason} in {room.Name}";
        await Pause();
        game.Leave();
    }

    async Task<Answer?> Ask<T>(T request) where T : ICall => await game.Game.Call(request) is { IsGood: true } answer ? answer : null;

    /// <summary>His game crashes now and then, and he starts it again.</summary>
    async Task MayFail()
    {
        if (chance.Next(30) > 0)
            return;
        await game.DisposeAsync();
        await Begin();
    }

    async Task Begin()
    {
        while (true)
        {
            var line = new TestLine(servers);
            if ((await line.SignIn(anonymousId)).IsGood && (await line.Open()).IsGood)
            {
                game = Captain.On(line);
                return;
            }
            await line.DisposeAsync();
            await Pause();
        }
    }

    Task Pause() => Task.Delay(chance.Next(200, 600), TestContext.Current.CancellationToken);
}
