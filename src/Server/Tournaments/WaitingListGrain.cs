using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Content;
using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tournaments;

sealed class WaitingListGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, IGrainFactory grains, Contenders contenders, ContentFiles content,
    TimeProvider time, ILogger<WaitingListGrain> log) : Owner<WaitingListRecord>(Kind, databases, commits, time), IWaitingList
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "waiting list";

    /// <summary>So often it looks who is still there.</summary>
    static readonly TimeSpan round = TimeSpan.FromSeconds(5);

    Alarm alarm = null!;

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        alarm = new Alarm(this, Time, Look);
        SetAlarm();
    }

    public async Task<Reply> Join(string player, string setup, string summary)
    {
        await Start(); // who is promised a seat must not stand here a second time
        if (!Record.Waiters.Exists(waiter => waiter.Player == player) && await contenders.Find(player) is not { Tournament: not null })
        {
            Record.Setup = new Document(setup);
            Record.Waiters.Add(new WaitingListRecord.Waiter(player, new Document(summary)));
            await Store();
            await Tell(ServerSystemMessageType.EliminationMatchmakingUpdateAddParticipant, Record.Waiters[^1]);
        }
        await Look(player);
        return Show();
    }

    public async Task<Reply> Leave(string player)
    {
        await Start(); // else he would be put back when it is refused
        if (Record.Waiters.Find(waiter => waiter.Player == player) is { } leaving)
            await Remove(leaving);
        return Show();
    }

    public Task Wake()
    {
        if (!IsStored)
            DeactivateOnIdle();
        return Look();
    }

    Task Look() => Look(null);

    /// <summary>Lets go who has left, and begins with those who are surely there: a server that has just started takes all for present.</summary>
    /// <param name="caller">Who is here, since he calls.</param>
    async Task Look(string? caller)
    {
        SetAlarm(); // first, so that it looks again also when something fails here
        await Start();
        await TellBegun();
        var present = new List<string>();
        foreach (var waiter in Record.Waiters.ToList())
        {
            var state = await grains.GetGrain<IPresence>(waiter.Player).Show();
            if (waiter.Player == caller || state is { IsOnline: true, IsHeard: true })
                present.Add(waiter.Player);
            else if (!state.IsOnline)
                await Remove(waiter);
        }
        if (Record.Setup is { } setup && new PublicEliminationMatchSetupData(Json.AsRecord(Json.Read(setup.Text))) is var plan
            && present.Count >= plan.MaxPlayers)
            await Begin(plan, [.. present.Take(plan.MaxPlayers)]);
    }

    async Task Begin(PublicEliminationMatchSetupData plan, string[] players)
    {
        var bracket = new BracketRecord
        {
            MaxParticipants = plan.MaxPlayers, IsPublicMatch = true,
            Rules = TournamentRules.Write(plan.RuleType, plan.FleetSetupType, plan.KeepOneFieldDistance),
        };
        bracket.DrawFirstRound(players, Random.Shared.Next);
        var promised = Record.Waiters.FindAll(waiter => players.Contains(waiter.Player));
        Record.Starting = new WaitingListRecord.Start(Guid.NewGuid().ToString("N"), bracket.ToDictionary(), promised);
        Record.Waiters.RemoveAll(promised.Contains);
        await Store();
        await Start();
    }

    /// <summary>Begins what has been promised. When one of them plays elsewhere by now, the others wait on.</summary>
    async Task Start()
    {
        if (Record.Starting is not { } start)
            return;
        var plan = new TournamentPlan([.. start.Waiters.Select(static waiter => waiter.Player)], Json.Write(start.State));
        var reply = await grains.GetGrain<ITournament>(start.Id).Begin(plan);
        if (reply.Status != StatusCodes.Status200OK)
        {
            log.LogDebug("A public tournament waits on: {Reason}", reply.Text);
            Record.Waiters.InsertRange(0, start.Waiters);
        }
        else
        {
            foreach (var waiter in start.Waiters)
                await TellBegun(waiter.Player, start.Id, start.Waiters[0].Player);
            await EndCalls(start);
        }
        Record.Starting = null;
        await Store();
    }

    /// <summary>Who plays by now, here or elsewhere, waits no longer.</summary>
    async Task TellBegun()
    {
        foreach (var waiter in Record.Waiters.ToList())
        {
            if (await contenders.Find(waiter.Player) is not { Tournament: { } match, Host: var owner })
                continue;
            await TellBegun(waiter.Player, match, owner);
            Record.Waiters.Remove(waiter);
            await Store();
        }
    }

    Task TellBegun(string player, string match, string? owner) => Say(
        player, ServerSystemMessageType.EliminationMatchmakingUpdateMatchCreated, match, new Record { ["matchId"] = match, ["ownerId"] = owner });

    /// <summary>Whoever reads that they look for others would wait alone.</summary>
    Task EndCalls(WaitingListRecord.Start start) => grains.GetGrain<IChannel>(content.FindTournamentLobby() + ChannelName.InfoEnding).Say(
        null, start.Id, new ChatRecord
        {
            ChatMessageType = ChatMessageType.ChannelInfoEliminationMatchBegun,
            Message = Json.Write(new Record { ["players"] = start.Waiters.ConvertAll<object?>(static waiter => waiter.Player) }),
        }.ToJSON());

    async Task Remove(WaitingListRecord.Waiter leaving)
    {
        Record.Waiters.Remove(leaving);
        await Store();
        await Tell(ServerSystemMessageType.EliminationMatchmakingUpdateRemoveParticipant, leaving);
    }

    /// <summary>Tells all others of somebody who has come or gone. He himself learns it with his answer.</summary>
    Task Tell(ServerSystemMessageType type, WaitingListRecord.Waiter who)
    {
        var data = new Record { ["matchmakingId"] = Id.Split('/')[0], ["userSummary"] = Json.Read(who.Summary.Text) };
        var name = FormattableString.Invariant($"{Id} {who.Player} {type} {Now}");
        return Task.WhenAll(Record.Waiters.Where(waiter => waiter != who).Select(waiter => Say(waiter.Player, type, name, data)));
    }

    Task Say(string player, ServerSystemMessageType type, string name, Record data) =>
        grains.GetGrain<IInbox>(player).Say(null, name, Forms.Write(new SystemNotice(type.ToString(), data)));

    void SetAlarm()
    {
        if (Record.Waiters.Count > 0 || Record.Starting is not null)
            alarm.Set(Time.GetUtcNow() + round);
    }

    Reply Show() => Reply.Good(Forms.Write(Record.Waiters.ConvertAll(static waiter => waiter.Summary)));
}
