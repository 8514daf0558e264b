namespace Brinewake.Server.Tests;

/// <summary>A game in a tournament, as far as tournaments go. It knows only what the server has told it.</summary>
sealed class Captain : IAsyncDisposable
{
    const string Version = "V 3.0";
    static readonly RoomOptions kept = new() { SeatKept = 20_000, RoomKept = 20_000 };
    readonly RoomGuest guest;
    readonly List<(string? Sender, string Text)> told = [];

    Captain(RoomGuest guest)
    {
        this.guest = guest;
        guest.Line.Noticed += notice =>
        {
            if (notice.Kind == NoticeKind.Message && Forms.Read<News<InboxEntry>>(notice.Text).Data.Message is var message)
                told.Add((message.From.Id, message.Content.Text));
        };
    }

    public string Id => guest.Id;
    public TestLine Game => guest.Game;
    public RoomGuest Guest => guest;

    /// <summary>The tournament as this game has last read it.</summary>
    public BracketRecord? Bracket { get; private set; }
    public bool IsComplete { get; private set; }

    public static async Task<Captain> Arrive(TestLine line) => new(await RoomGuest.Arrive(line));

    /// <summary>On a line that is open.</summary>
    public static Captain On(TestLine line) => new(new RoomGuest(line));

    public Task<Answer> Say(ChatMessageType type, string? text, params string[] to) =>
        Game.Call(new SendMessage(to, new ChatRecord { ChatMessageType = type, Message = text }.ToJSON()));

    public Task<Answer> Accept(Captain host) => Say(ChatMessageType.EliminationMatchInvitationAcception, null, host.Id);

    /// <summary>The rest of the players has accepted, and this one begins. He is the second player of the first game.</summary>
    public Task<Answer> Create(IEnumerable<string> players, RuleType rule = RuleType.Streak)
    {
        var ids = players.ToList();
        var bracket = new BracketRecord
        {
            MaxParticipants = ids.Count, Rules = new Record { ["ruleType"] = $"{rule}", ["fleetSetupType"] = "standard" },
        };
        bracket.DrawFirstRound(ids, static _ => 0);
        return Game.Call(new CreateEliminationMatch([.. ids.Select(static id => new CreateEliminationMatch.PlayerName(id))], bracket.ToDictionary()));
    }

    public async Task<BracketRecord?> Read(string match)
    {
        var answer = await Game.Call(new GetEliminationMatch(match));
        Take(answer.IsGood ? answer.Read<GetEliminationMatch.Answer>().Match : null);
        return Bracket;
    }

    public void Take(Record? match)
    {
        Bracket = match is null ? null : new BracketRecord(Json.AsRecord(match["matchState"]));
        IsComplete = match is not null && Equals(Json.AsRecord(match["status"])["status"], "COMPLETE");
    }

    /// <summary>Waits until the server itself has said something of this kind.</summary>
    public async Task<string> Hear(string part)
    {
        var heard = "";
        await Game.Until(() => told.Exists(one => one.Sender is null && (heard = one.Text).Contains(part, StringComparison.Ordinal)),
            () => $"Nobody has said {part}, but {string.Join("\n", told)}");
        return heard;
    }

    /// <summary>Waits for a message of this player, and gives its words.</summary>
    public async Task<string?> Receive(ChatMessageType type, string sender)
    {
        var said = new ChatRecord();
        await Game.Until(() => told.Exists(one =>
        {
            said.FromJSON(one.Text);
            return one.Sender == sender && said.ChatMessageType == type;
        }), () => $"No {type} has come, but {string.Join("\n", told)}");
        return said.Message;
    }

    public bool HasHeard(string part) => told.Exists(one => one.Sender is null && one.Text.Contains(part, StringComparison.Ordinal));

    /// <summary>Goes into the room of a game: the first player makes it, the second one tries until it is there.</summary>
    public async Task<Answer> Enter(TournamentRoom room, bool isFirst)
    {
        for (var tries = 0; ; tries++)
        {
            var answer = isFirst
                ? await guest.Enter(new CreateRoom(Version, room.Name, kept))
                : await guest.Enter(new JoinRoom(Version, room.Name) { IsNew = true });
            if (answer.IsGood || answer.Reason is not (Reason.NoSuchRoom or Reason.RoomNameTaken) || tries > 100)
                return answer;
            await Task.Delay(100, TestContext.Current.CancellationToken);
        }
    }

    /// <summary>Both place their fleets and hide their loot: the first shot may fall.</summary>
    public async Task Meet(Captain other, TournamentRoom room, string? fleet = null)
    {
        var joining = other.Enter(room, isFirst: false);
        Assert.True((await Enter(room, isFirst: true)).IsGood);
        Assert.True((await joining).IsGood);
        await guest.Until(static guest => guest.Seat.View?.Other is not null);
        await Tell(other, RoomServiceEvent.SendFleetSetup, fleet ?? PlacedFleet.Text);
        await other.Tell(this, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
        await Tell(other, RoomServiceEvent.SendLoot, "[]");
        await other.Tell(this, RoomServiceEvent.SendLoot, "[]");
    }

    /// <summary>Meets for this side alone. False when the other one does not come in time.</summary>
    public async Task<bool> TryMeet(TournamentRoom room, bool isFirst, TimeSpan patience)
    {
        Game.Do(guest.Heard.Clear);
        var answer = isFirst
            ? await guest.Enter(new CreateRoom(Version, room.Name, kept))
            : await guest.Enter(new JoinRoom(Version, room.Name) { IsNew = true });
        if (!answer.IsGood)
            return false;
        if (await Wait(() => guest.Seat.View?.Other is not null, patience))
        {
            guest.Send(RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            guest.Send(RoomServiceEvent.SendLoot, "[]");
            if (await HasHeard(2, patience))
                return true;
        }
        Leave();
        return false;
    }

    /// <summary>Whether so many events of the match have come in time.</summary>
    public Task<bool> HasHeard(int events, TimeSpan patience) => Wait(() => guest.Heard.Count >= events, patience);

    public void Fire(params (int X, int Y)[] tiles)
    {
        foreach (var tile in tiles)
            guest.Send(RoomServiceEvent.SendShot, Shot(tile));
    }

    async Task<bool> Wait(Func<bool> condition, TimeSpan patience)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        while (watch.Elapsed < patience)
        {
            var holds = false;
            Game.Do(() => holds = condition());
            if (holds)
                return true;
            await Task.Delay(20, TestContext.Current.CancellationToken);
        }
        return false;
    }

    static string Shot((int X, int Y) tile) => Json.Write(new Record(PlacedFleet.Place(tile)) { ["i"] = 0L });

    public async Task Shoot(Captain other, params (int X, int Y)[] tiles)
    {
        var known = other.guest.Heard.Count;
        Fire(tiles);
        await other.guest.Until(guest => guest.Heard.Count >= known + tiles.Length);
    }

    public Task FireSalvo(Captain other, params (int X, int Y)[] tiles) => Tell(other, RoomServiceEvent.SendShots, PlacedFleet.Salvo(tiles));

    public async Task Tell(Captain hearer, RoomServiceEvent said, object content)
    {
        var known = hearer.guest.Heard.Count;
        guest.Send(said, content);
        await hearer.guest.Until(guest => guest.Heard.Count > known);
    }

    public async Task<Answer> Finish(TournamentRoom room, double result)
    {
        var answer = await Game.Call(new FinishKnockoutMatch
        {
            Score = 100, Rscore = 100, GameResultFactor = result, EliminationMatchId = room.MatchId,
            EliminationData = new EliminationMatchRoundAndGame(room.Round, room.Game, null).ToDictionary(),
        });
        if (answer.IsGood && answer.Read<MatchAnswer>().Match is { } match)
            Take(match);
        return answer;
    }

    public void Leave() => guest.Leave();

    /// <summary>Leaves, and waits until the room knows it: whoever enters right after finds it as it will be.</summary>
    public async Task Depart()
    {
        var left = guest.Seat.View!;
        Leave();
        Assert.True((await Game.Call(new LeaveRoom(left.Room, left.Self.Visit))).IsGood);
    }

    public ValueTask DisposeAsync() => guest.DisposeAsync();
}
