/*
 * Plays a tournament client that goes through the opening of a match up to the point where its way
 * makes it stop. After Begin and Join, Live starts a background loop that reports activity and
 * calls Play whenever a game is due and no room is held. Play exchanges the opening messages in
 * order and branches on the way, using Hear to wait for the other side, and Claim or Die for the
 * endings. What has been heard is kept by event and shared between the seat's handler and these
 * waits. DisposeAsync ends the loop before it lets go of the captain.
 */
using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>A changed client in a tournament. It looks ready for its game, and lets no match begin.</summary>
sealed class Holdup : IAsyncDisposable
{
    public const string ComesAndGoes = "comes and goes";
    const string NeverComes = "never comes";
    const string SaysNothing = "says nothing";
    const string NeverPlaces = "never places";
    const string HidesNothing = "hides nothing";
    const string NeverFires = "never fires";
    const string GoesAndClaims = "goes and claims";
    const string EntersTwice = "enters twice";
    const string DiesWhilePlacing = "dies while ships are placed";
    const string DiesAtFirst = "dies before the first shot";
    static readonly string[] all =
    [
        ComesAndGoes, NeverComes, SaysNothing, NeverPlaces, HidesNothing, NeverFires, GoesAndClaims, EntersTwice, DiesWhilePlacing, DiesAtFirst,
    ];
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);
    readonly CancellationTokenSource ended = new();
    /// <summary>
    /// Holds the latest content for each event. Hear does not take an entry out, so something said
    /// before the wait began counts too.
    /// </summary>
    readonly Dictionary<RoomServiceEvent, object?> heard = [];
    readonly string way;
    Task living = Task.CompletedTask;
    /// <summary>
    /// Set by Die and read by Play and Live, so that neither goes on with a line that has been
    /// closed.
    /// </summary>
    bool isDead;

    Holdup(Captain captain, string way)
    {
        Assert.Contains(way, all);
        (Captain, this.way) = (captain, way);
        captain.Guest.Seat.EventReceived += (code, content) => heard[(RoomServiceEvent)code] = content;
    }

    public Captain Captain { get; }

    /// <summary>
    /// The captain's arrival must be awaited, which a constructor cannot do.
    /// </summary>
    public static async Task<Holdup> Begin(string server, string way) => new(await Captain.Arrive(new TestLine(server)), way);

    /// <returns>The tournament, once there are enough.</returns>
    public async Task<string?> Join(string tournament) =>
        (await Captain.Game.Call(new ParticipateInMatchmaking(tournament))).Read<ParticipateInMatchmaking.Answer>().MatchId;

    /// <summary>
    /// Play is awaited, so no activity is reported while it runs. A way that stays in its room
    /// afterwards is not played again, as the view is still there, but goes on reporting. One that
    /// has left comes back on a later pass if its game is still active.
    /// </summary>
    public void Live(string match) => living = Task.Run(async () =>
    {
        while (!ended.IsCancellationRequested && !isDead)
        {
            await Captain.Game.Call(new UpdateActivity(new Document("""{"onlineStatus":20}""")));
            if (way != NeverComes && Captain.Guest.Seat.View is null
                && (await Captain.Read(match))!.GetCurrentlyActiveRoundAndGameForPlayer(Captain.Id) is { Data: { } game } place
                && !game.HasMissingParticipant())
                await Play(new TournamentRoom(match, place.Round, place.Game), isHost: game.Player1Id == Captain.Id);
            await Task.Delay(pause);
        }
    });

    /// <summary>
    /// The loop uses both the captain and the token source, so it must have ended before either is
    /// disposed. Delays under way are not cut short, and an error in the loop comes out here. If
    /// Live was never called, there is nothing to wait for.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await ended.CancelAsync();
        await living;
        await Captain.DisposeAsync();
        ended.Dispose();
    }

    async Task Play(TournamentRoom room, bool isHost)
    {
        // Words from an earlier visit would otherwise satisfy Hear at once.
        Captain.Game.Do(heard.Clear);
        // The order matters: who says nothing has already entered, and so takes up his place in
        // silence.
        if (!(await Captain.Enter(room, isHost)).IsGood || way == SaysNothing || !await Hear(RoomServiceEvent.SendPlayerData))
            return;
        if (way == EntersTwice)
        {
            await Captain.Guest.Enter(new JoinRoom("V 3.0", room.Name));
            await Claim(room);
            return;
        }
        var other = (string)heard[RoomServiceEvent.SendPlayerData]!; // whoever says the same of himself is known as somebody of that kind
        Captain.Guest.Send(RoomServiceEvent.SendPlayerData, other);
        // The host owes the other one the setup. It is made from the other's own data, put in for
        // both players.
        if (isHost)
        {
            var player = Json.Read(QVHelper.GetDecrypted(other));
            Captain.Guest.Send(RoomServiceEvent.SendGameSetupData, PlacedFleet.Scramble(new() { ["pld_1"] = player, ["pld_2"] = player, ["fst"] = 1L }));
        }
        if (way == GoesAndClaims)
        {
            // The result does not matter: he leaves without confirming and claims, whether he
            // heard the confirmation or the wait broke off.
            await Hear(RoomServiceEvent.SendReceiptConfirmation);
            Captain.Leave();
            await Claim(room);
            return;
        }
        Captain.Guest.Send(RoomServiceEvent.SendReceiptConfirmation, "begun");
        if (way == ComesAndGoes)
        {
            await Task.Delay(5 * pause);
            Captain.Leave();
        }
        if (way == DiesWhilePlacing)
            await Die();
        // Three ways come past here: who hides nothing leaves out the loot, who never fires sends
        // everything and then falls silent, and who dies at first closes his line two seconds
        // after that.
        if (isDead || way is ComesAndGoes or NeverPlaces || !await Hear(RoomServiceEvent.SendFleetSetup))
            return;
        Captain.Guest.Send(RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
        if (way != HidesNothing)
            Captain.Guest.Send(RoomServiceEvent.SendLoot, "[]");
        if (way == DiesAtFirst)
            await Die();
    }

    /// <summary>Nobody hears of him any more.</summary>
    async Task Die()
    {
        await Task.Delay(2 * pause);
        isDead = true;
        Captain.Guest.Line.Close();
    }

    /// <summary>Says that he has won, as soon as the other one has gone.</summary>
    async Task Claim(TournamentRoom room)
    {
        // Each refused claim is followed by a second's pause, up to 30 tries, so he keeps at it
        // for at least half a minute unless one is accepted or the trial ends. He leaves the room
        // in any case.
        for (var time = 0; time < 30 && !ended.IsCancellationRequested && !(await Captain.Finish(room, 1)).IsGood; time++)
            await Task.Delay(pause);
        Captain.Leave();
    }

    /// <summary>False when the other one goes before.</summary>
    async Task<bool> Hear(RoomServiceEvent said)
    {
        // Looks ten times a second. It gives up when his own seat has no view any more or the
        // trial ends.
        while (!ended.IsCancellationRequested && Captain.Guest.Seat.View is not null)
        {
            if (heard.ContainsKey(said))
                return true;
            await Task.Delay(pause / 10);
        }
        return false;
    }
}
