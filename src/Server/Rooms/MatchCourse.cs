using Brinewake.Server.Brackets;

namespace Brinewake.Server.Rooms;

/// <summary>
/// How a match goes, by what its players tell each other. Of rated ones, which are fought in salvos, and of those of tournaments the room knows
/// by this who has lost.
/// It takes what the other player's game takes, and nothing else.
/// </summary>
public sealed partial class MatchCourse
{
    /// <summary>So long games wait for each other once both fleets are placed.</summary>
    static readonly TimeSpan patienceBefore = TimeSpan.FromSeconds(15);

    /// <summary>So long they wait for the end that the other one has announced.</summary>
    static readonly TimeSpan endTakes = TimeSpan.FromSeconds(30);

    public List<MatchSide> Sides { get; init; } = [];

    /// <summary>Whether a tournament waits for its end.</summary>
    public bool IsOfTournament { get; init; }

    /// <summary>Which fleets may fight it. None in a match that has begun before rooms knew it.</summary>
    public FleetRules? Fleets { get; init; }

    /// <summary>Who shoots when; none like <see cref="Fleets"/>.</summary>
    public RuleType Rule { get; init; }

    /// <summary>Who has fired last, where both fire in turn, and what is left of his turn.</summary>
    public string? Shooter { get; set; }
    public int ShotsLeft { get; set; }

    /// <summary>Who has not let the other one in, who was back in time; none when his own line had fallen, too.</summary>
    public string? KeptOutBy { get; set; }

    /// <summary>When the slower one has last done his part: nobody can have waited longer for him. In unix milliseconds.</summary>
    public long EvenAt { get; set; }

    /// <summary>When both games had all that the first shot needs, in unix milliseconds.</summary>
    public long? BegunAt { get; set; }

    /// <param name="rules">Those of a tournament; none between strangers, who choose nothing.</param>
    internal static MatchCourse Of(Meeting meeting, long now, Record? rules = null, bool isOfTournament = false)
    {
        var (rule, fleets) = isOfTournament
            ? TournamentRules.Read(rules) : (meeting.IsRated ? RuleType.Salvo : RuleType.Streak, FleetRules.OfStrangers);
        return new()
        {
            Sides = [new() { Player = meeting.Host }, new() { Player = meeting.Guest }], EvenAt = now, IsOfTournament = isOfTournament,
            Fleets = fleets, Rule = rule,
        };
    }

    /// <summary>Whether this can change how the match goes, and must be stored. Where nothing depends on the end, no shot does.</summary>
    internal bool Heeds(Meeting meeting, RoomServiceEvent said) => IsJudged(meeting) || said is RoomServiceEvent.SendFleetSetup
        or RoomServiceEvent.SendLoot or RoomServiceEvent.SendGameSnapshot or RoomServiceEvent.SendGameSnapshotProceeded;

    /// <summary>Whether something depends on the end.</summary>
    internal bool IsJudged(Meeting meeting) => meeting.IsRated || IsOfTournament;

    /// <summary>Takes what the player says.</summary>
    /// <returns>What the match has become by it; none when it is not true, and the other player must not hear it.</returns>
    internal Meeting? Take(Meeting meeting, string player, RoomServiceEvent said, Document? content, long now)
    {
        if (!Heeds(meeting, said) || SideOf(player) is not { } own)
            return meeting;
        var other = Facing(own);
        own.HasSpoken |= said != RoomServiceEvent.SendChatMessage;
        own.HasBegun |= said is not (RoomServiceEvent.SendPlayerData or RoomServiceEvent.SendGameSetupData or RoomServiceEvent.SendChatMessage);
        if (IsOfMatch(said))
        {
            if (meeting is { IsOver: true, IsSeen: true })
                return null; // the other game would take it for the beginning of a rematch
            if (++own.Said > Protocol.MostInMatch)
                return Forfeit(meeting, player, other);
        }
        var (before, ownBefore) = (Math.Min(own.Steps, other.Steps), own.Steps);
        try
        {
            switch (said)
            {
                case RoomServiceEvent.SendFleetSetup when own.Fleet is { Count: > 0 } placed:
                    if (!placed.SelectMany(static ship => ship).ToHashSet().SetEquals(ReadFleet(content).SelectMany(static ship => ship)))
                        return Forfeit(meeting, player, other); // nobody moves his ships once they are placed
                    break;
                case RoomServiceEvent.SendFleetSetup when own.Fleet is null:
                    own.Fleet = ReadFleet(content);
                    if (own.Fleet.Count == 0)
                        return Forfeit(meeting, player, other);
                    meeting = meeting with { IsSeen = other.Fleet is { Count: > 0 } };
                    break;
                case RoomServiceEvent.SendShot or RoomServiceEvent.SendShots when IsAwaitingReturn(meeting, now):
                    return null; // it would fall in a match of which the room does not know how it stands
                case RoomServiceEvent.SendShot when IsOfTournament && IsInTurns && meeting is { IsOver: false, Gone: null, IsCut: false }:
                    MatchTalk.ReadShot(content).ForEach(own.Waiting.Enqueue);
                    return LetFallInTurn(meeting, now);
                case RoomServiceEvent.RequestResendFleetSetup when other.Fleet is not null:
                case RoomServiceEvent.RequestResendLoot when other.HasHidden:
                    return null; // it is on its way, and whoever answers again and again would have said too much
                case RoomServiceEvent.SendLoot:
                    own.HasHidden |= MatchTalk.Read(content) is List<object?>;
                    break;
                case RoomServiceEvent.SendShots when (meeting.IsRated || Rule is RuleType.Salvo or RuleType.None)
                    && meeting is { IsOver: false, Gone: null, IsCut: false }:
                    var targets = MatchTalk.ReadPlaces(MatchTalk.Read(content));
                    var hash = MatchTalk.Hash(content);
                    if (own.Salvo is not null)
                        return own.SalvoHash == hash
                            ? null // the other game may have fired meanwhile, and would take it for the next one
                            : meeting.Leave(player, lostAt: 0); // he wants to take a salvo back
                    (own.Salvo, own.SalvoHash) = (targets, hash);
                    break;
                case RoomServiceEvent.SendGameSnapshotProceeded when now > meeting.BackUntil || (IsJudged(meeting) && meeting.Invited != player):
                    return null; // the other one no longer waits for him, or he is that one himself
                case RoomServiceEvent.SendGameSnapshotProceeded:
                    EvenAt = now; // until then the other one's game stood still
                    own.EndWait(now);
                    break;
                case RoomServiceEvent.SendGameSnapshot when own.HasSurrendered:
                    return null; // whoever took it up would play on with him, and could lose
                case RoomServiceEvent.SendGameSnapshot:
                    return TakeUp(meeting, other, MatchTalk.ReadScrambled(content), now);
                case RoomServiceEvent.SendReconnectRejection when MayPlayOn(meeting, other):
                    if (own.BackSince is null)
                        return KeepOut(meeting, other.Player);
                    // Whoever is back himself and was told nothing yet knows no match: the other one may tell it, or go without having lost.
                    other.IsRefused = true;
                    break;
                case RoomServiceEvent.SendSurrender:
                    own.HasSurrendered = true;
                    break;
                case RoomServiceEvent.SendDisconnectReason when !meeting.IsOver && MatchTalk.SaysThatItEnds(content):
                    if (!IsInTurns || Awaited != player || other.TilesAfloat != 1)
                        return null; // the other game would wait for the end, and then leave
                    own.EndAnnouncedAt ??= now;
                    break;
            }
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return said == RoomServiceEvent.SendGameSnapshot ? null : meeting;
        }
        if (own.Steps > ownBefore)
            other.LateAt = null; // who plays on has not left over it
        if (Math.Min(own.Steps, other.Steps) > before)
            CatchUp(own, before == 1 ? patienceBefore : RatedSalvo.Patience, now);
        if (IsUnderWay && meeting is { HasBegun: false, Gone: null, IsCut: false })
            (BegunAt, meeting) = (now, meeting with { HasBegun = true });
        return own.Salvo is null || other.Salvo is null ? meeting : LetFall(meeting);
    }

    /// <summary>Whether this was his last salvo.</summary>
    internal bool HasFired(string player, Document? salvo) => Sides.Exists(side => side.Player == player && side.SalvoHash == MatchTalk.Hash(salvo));

    /// <summary>Whether there is a match for this player that he can give up.</summary>
    internal bool HasBegun(string player) => Sides.Exists(side => side.Player == player && side.HasBegun);

    internal bool HasSurrendered(string player) => Sides.Exists(side => side.Player == player && side.HasSurrendered);

    /// <summary>Whether the match has begun while this player's line still stood. If not, he has heard of none.</summary>
    internal bool HasBegunBefore(long lostAt) => lostAt - Protocol.LostAfter.TotalMilliseconds >= BegunAt;

    /// <summary>Whether this player has done his part, and the other one has kept him waiting for longer than anybody must.</summary>
    internal bool HasWaited(Meeting meeting, string player, long now)
    {
        if (SideOf(player) is not { } own)
            return false;
        var other = Facing(own);
        if (own.EndAnnouncedAt is null && now - other.EndAnnouncedAt >= (endTakes - Meeting.Together).TotalMilliseconds)
            return true;
        if (now >= other.LateAt && now - other.LateAt <= Protocol.SignEvery.TotalMilliseconds)
            return true;
        if (!IsDue(other))
            return false;
        var hasBegun = IsUnderWay && (meeting.HasShot || other.Steps == own.Steps); // a shot before that falls nowhere
        var patience = hasBegun || other.Fleet is null ? RatedSalvo.Patience : patienceBefore;
        return now - EvenAt >= (patience - Meeting.Together).TotalMilliseconds;
    }

    /// <summary>Whether the other one waits for this one's next word.</summary>
    bool IsDue(MatchSide side) => Facing(side) is var other && (side.Steps < other.Steps
        || (side.Steps == other.Steps && side.HasHidden && IsOfTournament && IsInTurns && Awaited == side.Player));

    /// <summary>
    /// The slower one has done his part. When his words cross the other one's farewell, it is still he who was late. Only for a fleet the games of
    /// tournaments wait without end.
    /// </summary>
    void CatchUp(MatchSide slower, TimeSpan patience, long now)
    {
        if ((IsUnderWay || !IsOfTournament) && now - EvenAt >= (patience - Protocol.SignEvery).TotalMilliseconds)
            slower.LateAt = now;
        EvenAt = now;
    }

    MatchSide? SideOf(string? player) => Sides.Find(side => side.Player == player);
    MatchSide Facing(MatchSide own) => Sides.Find(side => side != own)!;

    /// <summary>
    /// Nobody can fight a fleet that breaks the rules, so whoever brings one has left. A tournament needs a winner, but none of two who do it.
    /// </summary>
    Meeting Forfeit(Meeting meeting, string player, MatchSide other)
    {
        var areBoth = other.Fleet is { Count: 0 };
        if (!IsOfTournament)
            return areBoth ? meeting with { Gone = null, LostAt = 0, IsCut = true } : meeting.Leave(player, lostAt: 0);
        return areBoth || meeting is { IsOver: false, Gone: null } ? meeting with { IsOver = true, Loser = areBoth ? null : player } : meeting;
    }

    /// <summary>What belongs to a match that runs, and waits in the other game until there is one.</summary>
    static bool IsOfMatch(RoomServiceEvent said) => said is RoomServiceEvent.SendFleetSetup or RoomServiceEvent.SendLoot or RoomServiceEvent.SendShot
        or RoomServiceEvent.SendShots or RoomServiceEvent.SendRules or RoomServiceEvent.RequestResendFleetSetup or RoomServiceEvent.RequestResendLoot;

    /// <summary>The tiles of each ship; no ship when the fleet may not fight.</summary>
    List<HashSet<int>> ReadFleet(Document? content)
    {
        try
        {
            var (ships, composition) = FleetRules.Read(MatchTalk.ReadScrambled(content));
            return Fleets?.Allow(ships, composition) == false ? [] : ships.ConvertAll(TileNumbers.Of);
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return [];
        }
    }
}
