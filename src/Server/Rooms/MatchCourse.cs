namespace Brinewake.Server.Rooms;

/// <summary>
/// How a match goes, by what its players tell each other. Of rated ones, which are fought in salvos, and of those of tournaments the room knows
/// by this who has lost.
/// It takes what the other player's game takes, and nothing else.
/// </summary>
public sealed class MatchCourse
{
    /// <summary>Of the largest board.</summary>
    const int RowLength = 15;
    const int MostShips = 10;

    /// <summary>In the game's numbers of its states.</summary>
    const int GameOver = 15;

    /// <summary>So long games wait for each other once both fleets are placed.</summary>
    static readonly TimeSpan patienceBefore = TimeSpan.FromSeconds(10);

    /// <summary>Nobody has more shots in a turn than ships, or than the rules with the most allow.</summary>
    const int MostInTurn = 10;

    public List<MatchSide> Sides { get; init; } = [];

    /// <summary>Whether a tournament waits for its end.</summary>
    public bool IsOfTournament { get; init; }

    /// <summary>When one of them began to wait for the other, at the latest, in unix milliseconds.</summary>
    public long EvenAt { get; set; }

    internal static MatchCourse Of(Meeting meeting, long now, bool isOfTournament = false) => new()
    {
        Sides = [new() { Player = meeting.Host }, new() { Player = meeting.Guest }], EvenAt = now, IsOfTournament = isOfTournament,
    };

    /// <summary>Takes what the player says, and gives what the match has become by it.</summary>
    internal Meeting Take(Meeting meeting, string player, RoomServiceEvent said, Document? content, long now)
    {
        if (Sides.Find(side => side.Player == player) is not { } own || Sides.Find(side => side != own) is not { } other)
            return meeting;
        var wasEven = own.Steps == other.Steps;
        try
        {
            switch (said)
            {
                case RoomServiceEvent.SendFleetSetup:
                    own.Ships ??= ReadFleet(Json.AsRecord(ReadScrambled(content)));
                    meeting = meeting with { IsSeen = other.Ships is not null };
                    break;
                case RoomServiceEvent.SendShot when IsOfTournament && meeting is { IsOver: false, Gone: null, IsCut: false }:
                    return Fall(meeting, own, other, ReadPlaces(new List<object?> { Read(content) }));
                case RoomServiceEvent.SendLoot:
                    own.HasHidden = true;
                    break;
                case RoomServiceEvent.SendShots when (meeting.IsRated || IsOfTournament) && meeting is { Gone: null, IsCut: false }:
                    var targets = ReadPlaces(Read(content));
                    if (own.Salvo is { } first && !first.SequenceEqual(targets))
                        return meeting.Leave(player, lostAt: 0); // he wants to take a salvo back
                    own.Salvo ??= targets;
                    break;
                case RoomServiceEvent.SendGameSnapshot:
                    return TakeUp(meeting, player, Json.AsRecord(ReadScrambled(content)), now);
                case RoomServiceEvent.SendDisconnectReason when own.Ships is not null && other.Ships is not null
                    && meeting is { IsRated: true, IsOver: false }:
                    return meeting.Leave(player, lostAt: 0); // however he calls it
            }
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return meeting;
        }
        if (own.Steps == other.Steps && !wasEven)
            EvenAt = now;
        return own.Salvo is null || other.Salvo is null ? meeting : LetFall(meeting);
    }

    /// <summary>Whether this player has done his part, and the other one has kept him waiting for longer than anybody must.</summary>
    internal bool HasWaited(Meeting meeting, string player, long now)
    {
        if (Sides.Find(side => side.Player == player) is not { } own || Sides.Find(side => side.Steps < own.Steps) is not { } other)
            return false;
        var patience = meeting.HasShot || other.Ships is null ? RatedSalvo.Patience : patienceBefore;
        return now - EvenAt >= (patience - Meeting.Together).TotalMilliseconds;
    }

    /// <summary>
    /// The shots of one player, where both fire in turn. Each turn but the first answers one of the other, so whoever has missed much more often
    /// than that has not waited for his turn, and the other one's game has taken no notice.
    /// </summary>
    static Meeting Fall(Meeting meeting, MatchSide shooter, MatchSide target, List<int> tiles)
    {
        if (target.Ships is not { } ships || shooter.Ships is null || target.Shots.Except(ships).Count() > MostInTurn * (shooter.Shots.Count + 1))
            return meeting;
        target.Shots.UnionWith(tiles);
        return target.IsSunk ? meeting with { IsOver = true, Loser = target.Player } : meeting;
    }

    Meeting LetFall(Meeting meeting)
    {
        foreach (var side in Sides)
        {
            var target = Sides.Find(other => other != side)!;
            target.Shots.UnionWith(side.Salvo!.Except(target.Shots).Take(IsOfTournament ? MostShips : RatedSalvo.Targets).ToList());
            side.Salvo = null;
        }
        var sunk = Sides.FindAll(static side => side.IsSunk);
        return sunk.Count == 0 ? meeting : meeting with { IsOver = true, Loser = sunk.Count == 1 ? sunk[0].Player : null };
    }

    /// <summary>The computer has played for the one who comes back. What was fired and has not fallen is fired again.</summary>
    Meeting TakeUp(Meeting meeting, string player, Record match, long now)
    {
        if (QVHelper.SafeIntCast(match["gst"]) == GameOver)
            return meeting;
        var returning = QVHelper.SafeIntCast(match["plid"]);
        foreach (var side in Sides)
        {
            var board = Json.AsRecord(match[side.Player == player ? $"gd{3 - returning}" : $"gd{returning}"]);
            foreach (var shots in new[] { "hits", "misses" })
                side.Shots.UnionWith(ReadPlaces(board.GetValueOrDefault(shots) ?? new List<object?>()));
            side.Salvo = null;
        }
        return meeting.Invite(player, now);
    }

    static object? Read(Document? content) => Json.Read(Json.Read(content?.Text ?? "") as string ?? "");
    static object? ReadScrambled(Document? content) => Json.Read(QVHelper.GetDecrypted(Json.Read(content?.Text ?? "") as string ?? ""));

    static HashSet<int> ReadFleet(Record fleet) => Json.AsList(fleet["li_u"]) is { Count: <= MostShips } ships
        ? [.. ships.Select(Json.AsRecord).SelectMany(UnitRecord.TilesOf).Select(NumberOf)]
        : throw new FormatException("No fleet has so many ships.");

    /// <summary>Each once, and without those that lie between tiles.</summary>
    static List<int> ReadPlaces(object? places)
    {
        var tiles =
            from place in Json.AsList(places).Select(Json.AsRecord)
            let x = QVHelper.SafeFloatCast(place.GetValueOrDefault("x", -1L))
            let y = QVHelper.SafeFloatCast(place.GetValueOrDefault("y", -1L))
            where x == MathF.Round(x) && y == MathF.Round(y) && x is >= 0 and < RowLength && y is >= 0 and < RowLength
            select NumberOf(((int)x, (int)y));
        return [.. tiles.Distinct()];
    }

    static int NumberOf((int X, int Y) tile) => tile.Y * RowLength + tile.X;
}
