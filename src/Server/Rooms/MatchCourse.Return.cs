namespace Brinewake.Server.Rooms;

/// <summary>How a match is taken up with a player who was lost: his game learns it from the other one.</summary>
public sealed partial class MatchCourse
{
    /// <summary>No round of salvos takes less, and no other turn so long that it could bring more.</summary>
    static readonly TimeSpan shortestTurn = TimeSpan.FromSeconds(3.5);

    /// <summary>In which both fire in turn, each as often as the rules say.</summary>
    static readonly TimeSpan shortestRound = TimeSpan.FromSeconds(2.5);

    /// <summary>For each tile of a fleet. A win that comes sooner all the same only waits.</summary>
    static readonly TimeSpan shortestHit = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Whoever is back hears within this time how the match stands: a game tells it before its player's next turn. His own waits for 60 s, of
    /// which some pass on his way into the room.
    /// </summary>
    static readonly TimeSpan answerTakes = TimeSpan.FromSeconds(45);

    /// <summary>
    /// So long may one player let the other wait in a whole match after he has come back. Whoever comes again and again could hold it up for ever.
    /// </summary>
    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(3);

    /// <summary>
    /// Whether he has no way back: the other one's game takes no more from somebody who has surrendered, or he has held it up for too long. Nor
    /// does it wait on for somebody who was there all the time and comes anew as it gives him up.
    /// </summary>
    internal bool IsClosedTo(Meeting meeting, string player, long now) => SideOf(player) is { } side && (
        side.HasSurrendered || side.FindWait(now) >= longestWait.TotalMilliseconds
        || (side.AwaySince is null && meeting.HasShot && HasWaited(meeting, Facing(side).Player, now)));

    /// <summary>The player is missed: from now on the other one's game may go on without the room.</summary>
    internal void Miss(string player, long now)
    {
        if (SideOf(player) is not { } side)
            return;
        (side.AwaySince, side.BackSince, side.IsRefused) = (side.AwaySince ?? now, null, false);
        side.EndWait(now);
    }

    /// <summary>He has entered anew, and may be told once how the match stands.</summary>
    internal void Welcome(string player, long now)
    {
        if (SideOf(player) is not { } side)
            return;
        if (side.AwaySince is null && IsDue(side))
            side.WaitedFor += now - EvenAt; // he was there, and the other one begins to wait anew
        Miss(player, now);
        side.BackSince = now;
    }

    /// <summary>Whether he has come back in time, and nobody lets him in.</summary>
    internal bool IsKeptOut(Meeting meeting, string player, long now) =>
        SideOf(player) is { } side && MayPlayOn(meeting, side)
            && (side.IsRefused || now - side.BackSince >= answerTakes.TotalMilliseconds);

    /// <summary>
    /// Whether he has come back in time, and the other one's line has fallen before that one could tell him the match. He has waited for it, and
    /// nobody beats him any more.
    /// </summary>
    internal bool HasFoundNobody(Meeting meeting, string player, long now) =>
        SideOf(player) is { } side && IsJudged(meeting) && meeting is { IsSeen: true, IsOver: false, LostAt: > 0 }
            && meeting.Gone == Facing(side).Player && now - side.BackSince >= answerTakes.TotalMilliseconds;

    /// <summary>Nobody wins by keeping the other one out.</summary>
    internal Meeting KeepOut(Meeting meeting, string player)
    {
        if (meeting.IsCut || (!IsOfTournament && meeting.Gone is null && AreBothBack)) // it costs neither of them anything
            return meeting with { IsCut = true, KeptOut = player, IsForgotten = meeting.IsForgotten || AreBothBack };
        var other = Facing(SideOf(player)!);
        KeptOutBy = other.AwaySince is null ? other.Player : null;
        return meeting with { IsOver = true };
    }

    /// <summary>Whether the other one is back in time, and has yet to hear how the match stands, or to say that he plays on.</summary>
    internal bool IsAwaited(Meeting meeting, string player) => SideOf(player) is { } own && Facing(own) is var other
        && (MayPlayOn(meeting, other)
            || (other.AwaySince is null && meeting is { IsOver: false, BackUntil: > 0 } && meeting.Invited == other.Player));

    /// <summary>
    /// Who goes all the same is the one who has left. When he had been lost himself, and may know no match, it costs neither of them anything.
    /// </summary>
    internal Meeting LeaveAwaited(Meeting meeting, string player, long lostAt) => meeting.IsCut || SideOf(player) is { BackSince: not null }
        ? meeting.CutShort(player) with { IsForgotten = AreBothBack }
        : meeting with { Gone = player, LostAt = lostAt, BackUntil = 0 };

    /// <summary>
    /// Whether he is back himself, and would not wait for the other one, whose line has fallen before he could tell how the match stands.
    /// </summary>
    internal bool IsHasty(Meeting meeting, string player, long now) =>
        SideOf(player) is { BackSince: not null } own && Facing(own) is { AwaySince: { } since } other
            && meeting is { IsOver: false, LostAt: > 0 } && meeting.Gone == other.Player && now - since < answerTakes.TotalMilliseconds;

    /// <summary>
    /// Whether the computer, which has played for this lost player, can have been beaten. Once he is back, only the turn that was under way can
    /// still end the match.
    /// </summary>
    internal bool CanBeBeaten(string player, long now)
    {
        var side = SideOf(player)!;
        var until = Math.Min(now, (side.BackSince + (long)shortestTurn.TotalMilliseconds) ?? now);
        return side.AwaySince is { } since && until - since >= side.TilesAfloat * shortestHit.TotalMilliseconds;
    }

    /// <summary>
    /// Whether he has fired before he came anew, and the other one's next salvo can have sunk all that he has left. It has fallen in that one's game,
    /// and here it came too late.
    /// </summary>
    bool IsUnderLastSalvo(MatchSide returning) => returning.Salvo is not null && returning.TilesAfloat <= MostInSalvo(Facing(returning));

    /// <summary>Whether one of them is back, and does not play yet. Until he does, no honest game fires.</summary>
    bool IsAwaitingReturn(Meeting meeting, long now) =>
        IsJudged(meeting) && !meeting.IsOver && (now <= meeting.BackUntil || Sides.Exists(static side => side.BackSince is not null));

    /// <summary>Whether each of them waits for the other one to tell him how the match stands.</summary>
    bool AreBothBack => Sides.TrueForAll(static side => side.BackSince is not null);

    /// <summary>Who was told how the match stands and did not take it up in time has no right to hear it again.</summary>
    bool MayPlayOn(Meeting meeting, MatchSide side) => IsJudged(meeting) && side.BackSince is not null
        && meeting is { IsSeen: true, IsOver: false }
        && (meeting.Gone is null || (meeting.Gone == side.Player && meeting.LostAt > 0));

    /// <summary>
    /// The computer has played for the one who comes back. What was fired and has not fallen is fired again. His game knows nothing but what it
    /// is told here, so a match that can't be true is kept from it.
    /// </summary>
    Meeting? TakeUp(Meeting meeting, MatchSide returning, Record match, long now)
    {
        if (returning.BackSince is not { } since)
            return IsJudged(meeting) ? null : meeting; // two who are back at once tell each other, and only one of them expects it
        var number = QVHelper.SafeIntCast(match["plid"]);
        if (number is not (1 or 2))
            return null; // the other game would look at other boards
        var state = MatchTalk.ReadState(match);
        var isEnd = state == MatchTalk.GameOver;
        if (isEnd && MayPlayOn(meeting, returning))
        {
            var sunk = Sides.FindAll(side => side.IsSunkBy(MatchBoard.Read(match, side == returning ? number : 3 - number, Fleets).Hits));
            if (sunk.Count == 0 || (sunk.Contains(returning) && !CanBeBeaten(returning.Player, now) && !IsUnderLastSalvo(returning)))
                return null;
            return meeting.IsCut ? meeting : End(meeting, sunk);
        }
        if (meeting.IsOver || isEnd)
            return meeting;
        if (IsJudged(meeting))
        {
            if (now - since >= answerTakes.TotalMilliseconds)
                return null; // his game may have given up, and he would be the one who does not play on
            var boards = Sides.ConvertAll(side => MatchBoard.Read(match, side == returning ? number : 3 - number, Fleets));
            if (IsInTurns && state is not (MatchTalk.FirstTurn or MatchTalk.SecondTurn))
                return null; // no game can go on from there
            var left = new RecordReader(match.GetValueOrDefault("rsDat") as Record ?? []).Int("s", 0);
            if (left > 0 && MatchTalk.ReadShotsLeft(match).Any(shots => shots != left))
                return null; // the two games would disagree whose turn it is
            if (!IsOfSameRules(match) || Sides.Zip(boards).Any(
                pair => !pair.First.CanBecome(pair.Second, FindMostShots(meeting, returning, Facing(pair.First), now))
                    || pair.First.CountForgotten(pair.Second) > MostInFlight(meeting, Facing(pair.First))))
                return null;
            foreach (var (side, board) in Sides.Zip(boards))
            {
                if (IsInTurns)
                    side.Shots.Clear(); // else what is fired again would be no shot here, and one in both games
                side.Shots.UnionWith(board.Shots.Concat(board.GivenAway));
                side.Salvo = null;
                side.Waiting.Clear();
                if (Fleets?.KeepsDistance == true)
                    side.GiveWaterAway();
            }
            var next = state == MatchTalk.SecondTurn ? 2 : 1;
            var shooter = next == number ? returning : Facing(returning);
            (Shooter, ShotsLeft, EvenAt) = (shooter.Player, left > 0 ? Math.Min(left, ShotsOf(shooter)) : ShotsOf(shooter), now);
        }
        Sides.ForEach(static side => (side.BackSince, side.AwaySince) = (null, null));
        returning.WaitedForSince = now;
        return meeting.Invite(returning.Player, now);
    }

    /// <summary>How often this side, or the computer in its place, can have fired while the other one's game went on without the room.</summary>
    int FindMostShots(Meeting meeting, MatchSide returning, MatchSide shooter, long now)
    {
        var isStreak = Rule == RuleType.Streak;
        // Once he is back only the turn that was under way goes on, and a streak may be long.
        var until = isStreak ? now : Math.Min(now, returning.BackSince!.Value + (long)shortestTurn.TotalMilliseconds);
        var played = (2 * shortestTurn.TotalMilliseconds) + until - returning.AwaySince!.Value;
        var rounds = played / (IsInTurns && !isStreak ? shortestRound : shortestTurn).TotalMilliseconds;
        return (int)(rounds * (meeting.IsRated ? RatedSalvo.Targets : isStreak ? MostInTurn : ShotsOf(shooter)));
    }

    /// <summary>What the room has seen, and the game that tells the match may not: the shots of one turn.</summary>
    int MostInFlight(Meeting meeting, MatchSide shooter) => meeting.IsRated ? RatedSalvo.Targets : Rule switch
    {
        RuleType.Streak => MostInTurn,
        RuleType.Chain or RuleType.Salvo => shooter.Fleet?.Count ?? 0, // one of his ships may have been sunk since
        _ => ShotsOf(shooter),
    };

    bool IsOfSameRules(Record match) => Fleets is null || (
        (RuleType)QVHelper.SafeIntCast(match["rtpe"]), (FleetSetupType)QVHelper.SafeIntCast(match["fstpe"]),
        QVHelper.SafeBoolCast(match.GetValueOrDefault("rx_kd"))) == (Rule, Fleets.Composition, Fleets.KeepsDistance);
}
